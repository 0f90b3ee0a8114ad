import AsyncStorage from '@react-native-async-storage/async-storage';
import { AESEncryptionKey, aesDecryptAsync, aesEncryptAsync, AESSealedData } from 'expo-crypto';
import * as SecureStore from 'expo-secure-store';

import { oneByOne } from './oneByOne';

/**
 * Texts by name, encrypted on the device. What is read is always what was last given to be written, and nothing where that
 * is damaged. Rejects while the device lets nobody read: later it may.
 */
export interface Storage {
  get(name: string): Promise<string | null>;
  set(name: string, text: string): Promise<void>;
}

const keyName = 'storage-key';
let key: AESEncryptionKey | undefined;

/**
 * Rejects while the key cannot be read, as before the phone was unlocked for the first time, and makes no new one then:
 * that would lose all that is stored.
 */
async function readKey() {
  const kept = await SecureStore.getItemAsync(keyName);
  if (kept) return AESEncryptionKey.import(kept, 'base64');
  const created = await AESEncryptionKey.generate();
  await SecureStore.setItemAsync(keyName, await created.encoded('base64'), {
    keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY, // background tasks read it too
  });
  return created;
}

const queue = oneByOne();

/** One after the other, so that the newest text is the one that stays. */
const inTurn = <T>(work: (key: AESEncryptionKey) => Promise<T>) => queue(async () => work((key ??= await readKey())));

export const storage: Storage = {
  get: (name) =>
    inTurn(async (key) => {
      const text = await AsyncStorage.getItem(name);
      if (text === null) return null;
      // `fromCombined` fails on Android. The first 16 characters are the 12 bytes of the initialisation vector.
      const decrypt = async () => aesDecryptAsync(AESSealedData.fromParts(text.slice(0, 16), text.slice(16), 16), key);
      const bytes = await decrypt().catch(() => null);
      return bytes && new TextDecoder().decode(bytes);
    }),
  set: (name, text) =>
    inTurn(async (key) => {
      const sealed = await aesEncryptAsync(new TextEncoder().encode(text), key);
      await AsyncStorage.setItem(name, await sealed.combined('base64'));
    }),
};

/** The same for what belongs to this run of the app: on the page, another window must not take it up. */
export const ownStorage = storage;

/** What any window of the page has written last; a phone has one window. */
export const sharedStorage: Storage | undefined = undefined;
