import { isAnythingTyped } from './openForms';

/*
 * After an update, the page's server may have no longer what a page from before it still has to fetch. Such a page loads
 * anew: once, not when the server can't be reached, and not over what is typed.
 */
const place = 'loaded-anew-without';

async function loadAnewWithout(piece: string) {
  const answer = await fetch(piece, { method: 'HEAD', cache: 'no-store' }).catch(() => undefined);
  const isGone = answer?.status === 404 || answer?.status === 410;
  if (!isGone || isAnythingTyped() || sessionStorage.getItem(place) === piece) return;
  sessionStorage.setItem(place, piece);
  location.reload();
}

const onFailure = ({ target }: Event) => {
  if (target instanceof HTMLScriptElement) void loadAnewWithout(target.src);
};
window.addEventListener('error', onFailure, true); // it doesn't rise from the script to the window
