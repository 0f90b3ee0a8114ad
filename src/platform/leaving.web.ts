import { isAnythingTyped } from './openForms';

/** Before a reload, a closed tab and a "Back" that leaves the page: the browser asks, in its own words. */
const ask = (event: Event) => {
  if (isAnythingTyped()) event.preventDefault();
};
window.addEventListener('beforeunload', ask);

/** Browsers give mail and phone links to another app and stay on the page, but say that they are about to leave it. */
export function handOver(link: string) {
  window.removeEventListener('beforeunload', ask);
  window.location.href = link;
  window.addEventListener('beforeunload', ask);
}
