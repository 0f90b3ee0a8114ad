const date = /\b\d{1,4}-\w{1,3}-\d{2,4}\b/g;

/** Phones break a line after a hyphen, but not after this one, which looks alike. */
export const unbroken = (text: string) => text.replace(date, (found) => found.replaceAll('-', '\u2011'));
