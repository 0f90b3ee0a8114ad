/**
 * Gives the browser's back button and swipe to the app. `goBack` tells whether there was a screen to go back to; when
 * there was none, the browser leaves the page.
 */
export function onBrowserBack(goBack: () => boolean) {
  // The app is one page to the browser: an entry on top of it takes each press, and is put back after it.
  const rearm = () => history.pushState('app', '');
  if (history.state !== 'app') rearm();
  addEventListener('popstate', () => (goBack() ? rearm() : history.back()));
}
