/*
 * After an update, the page's server may have no longer what a page from before it still has to fetch. Such a page loads
 * anew: once, not when the server can't be reached, and not while something that was typed would be lost.
 */
const place = 'loaded-anew-without';

const touched = new Set<HTMLElement>();
document.addEventListener('input', ({ target }) => touched.add(target as HTMLElement));
const holdsText = (field: HTMLElement) => Boolean((field as HTMLInputElement).value ?? field.textContent);
const wouldLose = () => [...touched].some((field) => field.isConnected && holdsText(field));

async function loadAnewWithout(piece: string) {
  const answer = await fetch(piece, { method: 'HEAD', cache: 'no-store' }).catch(() => undefined);
  const isGone = answer?.status === 404 || answer?.status === 410;
  if (!isGone || wouldLose() || sessionStorage.getItem(place) === piece) return;
  sessionStorage.setItem(place, piece);
  location.reload();
}

const onFailure = ({ target }: Event) => {
  if (target instanceof HTMLScriptElement) void loadAnewWithout(target.src);
};
window.addEventListener('error', onFailure, true); // it doesn't rise from the script to the window

export {};
