import AES from 'crypto-js/aes';
import Utf8 from 'crypto-js/enc-utf8';

import type { Storage } from './storage';

const keys = 'storage-keys';
let key: string | undefined;

/** The key lies in the page's database, which makes it once, however many tabs open at the same time. */
const readKey = () =>
  new Promise<string>((resolve, reject) => {
    const opening = indexedDB.open(keys);
    opening.onupgradeneeded = () => opening.result.createObjectStore(keys).put(createKey(), keys);
    opening.onerror = () => reject(opening.error);
    opening.onsuccess = () => {
      const reading = opening.result.transaction(keys).objectStore(keys).get(keys);
      reading.onerror = () => reject(reading.error);
      reading.onsuccess = () => resolve(reading.result);
    };
  });

const createKey = () => String(crypto.getRandomValues(new Uint8Array(32)));

/** A browser that keeps no database gets a key for as long as the page is open. */
export const openKey = () => readKey().catch(createKey);
let opened: Promise<string> | undefined;

/**
 * Each window goes its own way, like a phone of its own: two people can be signed in beside each other. A new window
 * takes up what was written last. Once the key is there, a text is written before `set` returns: a page that is closing
 * has no time to wait.
 */
export const storage = storageIn([sessionStorage, localStorage]);

/** The same for what no other window may take up. */
export const ownStorage = storageIn([sessionStorage]);

/** What any window has written last. */
export const sharedStorage = storageIn([localStorage]);

function storageIn(places: globalThis.Storage[]): Storage {
  const read = (name: string) => places.map((place) => place.getItem(name)).find((text) => text !== null) ?? null;
  return {
    async get(name) {
      if (!opened && read(name) === null) return null; // at the first visit nobody waits for a key
      key ??= await (opened ??= openKey());
      try {
        return AES.decrypt(read(name) ?? '', key).toString(Utf8) || null;
      } catch {
        return null; // written with another key
      }
    },
    async set(name, text) {
      key ??= await (opened ??= openKey());
      const encrypted = AES.encrypt(text, key).toString();
      for (const place of places) place.setItem(name, encrypted);
    },
  };
}
