import { storage } from '@/platform/storage';

import { log } from './log';

const prefix = '@UserStore:';

/** Records and lists come back as such, anything else as its text; nothing, {} and [] come back as undefined. */
export async function readDevice<T = any>(key: string, place = storage): Promise<T | undefined> {
  try {
    const text = await place.get(prefix + key);
    if (!text || text === 'null') return undefined;
    if (!/^\s*[{[]/.test(text)) return text as T;
    const value = JSON.parse(text);
    return Object.keys(value).length ? value : undefined;
  } catch (error) {
    log(`Could not read ${key}`, error);
    return undefined;
  }
}

/** Resolves to whether the value was written. Storing {} forgets it. */
export async function writeDevice(key: string, value: unknown): Promise<boolean> {
  if (!key) return false;
  try {
    await storage.set(prefix + key, typeof value === 'string' ? value : JSON.stringify(value ?? null));
    return true;
  } catch (error) {
    log(`Could not write ${key}`, error);
    return false;
  }
}

export const getAsyncData = <T = any>(key: string, callback?: (value: T | undefined) => void) =>
  void readDevice<T>(key).then(callback);

export const storeAsyncData = (key: string, value: unknown, callback?: (isWritten: boolean) => void) =>
  void writeDevice(key, value).then(callback);
