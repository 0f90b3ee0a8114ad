import { closeTopPopup } from './openPopups';

/** Presses that can follow each other before the user touches the page again. */
const spare = 8;

/**
 * Gives the browser's back button and swipe to the app. `goBack` tells whether there was a screen to go back to; when
 * there was none, the browser leaves the page. An open popup is closed first, as on phones.
 */
export function onBrowserBack(goBack: () => boolean) {
  // The app is one page to the browser: each press takes one of the entries on top of it. They are made while the user
  // touches the page, since browsers skip others, and ahead, since a second press may come before the first is dealt with.
  let depth = depthOf(history.state);
  const fillUp = (to: number) => {
    while (depth < to) history.pushState({ depth: ++depth }, '');
  };
  fillUp(1);
  addEventListener('click', () => fillUp(spare), true);
  addEventListener('popstate', ({ state }) => {
    const before = depth;
    depth = depthOf(state);
    if (depth > before) return; // forward, where there is nothing
    if (closeDialog() || closeTopPopup() || goBack()) fillUp(1);
    else history.go(-depth || -1); // below all entries first, which comes here again
  });
}

const depthOf = (state: { depth?: number } | null) => state?.depth ?? 0;

/** A question knows the Escape key. Whether one is open, which may also be one that wants an answer. */
function closeDialog() {
  const dialog = document.querySelector('dialog');
  dialog?.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));
  return !!dialog;
}
