/* What a page fetches while nobody waits for it: with all of it, the page works offline, and as it is after an update. */

declare const require: { context: (folder: string, deep: boolean, files: RegExp) => Pictures };
type Pictures = { keys: () => string[] } & ((key: string) => { uri: string });
/** Fetches a piece of the code without running it. */
declare const __prefetchImport: (path: string) => void;

export async function fetchRest() {
  __prefetchImport('@/component/charts/DonutContent');
  __prefetchImport('@/component/html/HtmlContent');
  __prefetchImport('@/component/map/TripMapContent');
  __prefetchImport('@/controls/richText/richTextSurface');
  const pictures = require.context('../images', true, /\.png$/);
  for (const key of pictures.keys()) await fetchPicture(pictures(key).uri);
}

/** One after the other, so that all else comes first; one that fails keeps no other from coming. */
const fetchPicture = (address: string) =>
  new Promise((resolve) => {
    const picture = new Image();
    picture.onload = resolve;
    picture.onerror = resolve;
    picture.src = address;
  });
