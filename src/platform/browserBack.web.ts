import { closeTopPopup } from './openPopups';

/**
 * Gives the browser's back button and swipe to the app. `goBack` tells whether there was a screen to go back to; when
 * there was none, the browser leaves the page. An open popup is closed first, as on phones.
 */
export function onBrowserBack(goBack: () => boolean) {
  // The app is one page to the browser: an entry on top of it takes each press, and is put back after it.
  const rearm = () => history.pushState('app', '');
  if (history.state !== 'app') rearm();
  addEventListener('popstate', () => (closeDialog() || closeTopPopup() || goBack() ? rearm() : history.back()));
}

/** A question knows the Escape key. Whether one is open, which may also be one that wants an answer. */
function closeDialog() {
  const dialog = document.querySelector('dialog');
  dialog?.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));
  return !!dialog;
}
