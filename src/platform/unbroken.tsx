/** A date, or a number such as MH-1048. */
const whole = /\b(\d{1,4}-\w{1,3}-\d{2,4}|[A-Z]{2,4}-\d{3,})\b/g;

/** Phones break a line after a hyphen, but not after this one, which looks alike. */
export const unbroken = (text?: string | number | null) =>
  String(text ?? '').replace(whole, (found) => found.replaceAll('-', '\u2011'));
