import { base64Of } from './base64';
import { openSealed, seal } from './sealed.web';

const read = async (uri: string) => (await fetch(uri)).blob();

export const sizeOf = async (uri: string) => (await read(uri)).size;

/**
 * The content of a document, also once the page was loaded anew. Its address ends with the page, so that a copy is kept: for
 * a week, in which somebody may go on with the form.
 */
export async function readBase64(uri: string) {
  const content = await read(uri).catch(() => null);
  if (!content) return base64Of(await openSealed(uri));
  await seal(uri, content).catch(console.warn); // a browser that keeps nothing
  return base64Of(content);
}

export const compressVideo = undefined;
