import AES from 'crypto-js/aes';
import Utf8 from 'crypto-js/enc-utf8';

import AppConstants from '../AppConstants';

/** How the firm's services and the saved password are encrypted: OpenSSL's salted format, as Base64 text. */
export const encryptText = (text: string, passphrase = AppConstants.PasswordSecretKey) =>
  AES.encrypt(text, passphrase).toString();

/** Throws when the text is damaged or was encrypted with another passphrase. */
export function decryptText(text: string, passphrase = AppConstants.PasswordSecretKey) {
  if (text === '') return '';
  // Anything else would come out as an empty text.
  if (!text?.startsWith('U2FsdGVkX1')) throw new Error('This text is not encrypted');
  const plain = AES.decrypt(text, passphrase);
  if (plain.sigBytes < 0) throw new Error('This text was encrypted with another passphrase');
  return plain.toString(Utf8);
}

/** A copy of a record from the firm's services with the named fields decrypted. */
export function decryptObject<T extends object>(record: T, fields: readonly string[]): T {
  const copy: any = { ...record };
  for (const field of fields) copy[field] = decryptText(copy[field], AppConstants.NodeEncryptionKey);
  return copy;
}
