import CryptoJS from 'crypto-js';

import { appSettings } from './app-settings.mjs';

const passphrase = appSettings().EXPO_PUBLIC_NODE_ENCRYPTION_KEY;

/** The record as the firms' services send it: every text in it encrypted. */
export const encrypted = <T extends Record<string, string>>(record: T) =>
  Object.fromEntries(
    Object.entries(record).map(([name, text]) => [name, text && CryptoJS.AES.encrypt(text, passphrase).toString()]),
  ) as T;
