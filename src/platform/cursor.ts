/** For an amount whose commas the app sets while it is typed: phones leave the cursor where it was. */
export const keepCursor = () => {};
