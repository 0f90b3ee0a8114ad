/** What closes the popups that are open on the page; the last one lies on top. */
const open: (() => void)[] = [];

/** Returns what is called when the popup begins to close, however it is closed. */
export function addPopup(close: () => void) {
  open.push(close);
  return () => void open.splice(open.lastIndexOf(close), 1);
}

/** Tells whether there was one; it may stay, when it wants an answer. */
export function closeTopPopup() {
  const close = open.at(-1);
  close?.();
  return !!close;
}
