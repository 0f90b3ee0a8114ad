import { openKey } from './storage.web';

/** Files of any size, encrypted, by the address that they had. */
const place = 'files';
const oldAfter = 7 * 24 * 3_600_000;

const nameOf = (address: string) => `/${encodeURIComponent(address)}`;

async function readKey() {
  const text = new TextEncoder().encode(await openKey());
  return crypto.subtle.importKey('raw', await crypto.subtle.digest('SHA-256', text), 'AES-GCM', false, [
    'encrypt',
    'decrypt',
  ]);
}

export async function seal(address: string, content: Blob) {
  const files = await caches.open(place);
  for (const request of await files.keys()) {
    const at = (await files.match(request))?.headers.get('at');
    if (Date.now() - Number(at) > oldAfter) await files.delete(request);
  }
  const iv = crypto.getRandomValues(new Uint8Array(12));
  const sealed = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await readKey(), await content.arrayBuffer());
  await files.put(nameOf(address), new Response(new Blob([iv, sealed]), { headers: { at: String(Date.now()) } }));
}

export async function openSealed(address: string) {
  const found = await (await caches.open(place)).match(nameOf(address));
  if (!found) throw new Error('The file is not there any more');
  const bytes = await found.arrayBuffer();
  const iv = bytes.slice(0, 12);
  return new Blob([await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, await readKey(), bytes.slice(12))]);
}

export const forgetSealed = () => caches.delete(place);
