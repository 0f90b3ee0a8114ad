/*
 * Checks reading against a text sealed outside this code, and decryption of named fields on a
 * copy.
 */
import AppConstants from '../AppConstants';
import { decryptObject, decryptText, encryptText } from './cipher';

// printf 'Grüße' | openssl enc -aes-256-cbc -md md5 -pass pass:quiet-maple-river -a
const sealed = 'U2FsdGVkX1+fqLtrOtJirfQNrRo9ZArD16jkTOWB7HM=';

test('what the services encrypt is read; anything else is refused', () => {
  expect(decryptText(sealed, 'quiet-maple-river')).toBe('Grüße');
  expect(() => decryptText(sealed, 'another')).toThrow();
  expect(() => decryptText('plain', 'quiet-maple-river')).toThrow();
});

test('a record is copied with the named fields decrypted', () => {
  // `decryptObject` reads with this key, not with the default of `encryptText`, so it is passed
  // here.
  const given = {
    BaseURL: encryptText('https://firm.test', AppConstants.NodeEncryptionKey),
    NickName: '',
    LogoURL: 'x',
  };
  const copy = { ...given };
  expect(decryptObject(given, ['BaseURL', 'NickName'])).toEqual({ ...given, BaseURL: 'https://firm.test' });
  expect(given).toEqual(copy);
  // The record has no `RootURL`; the missing value is refused, not skipped.
  expect(() => decryptObject(given, ['RootURL'])).toThrow();
});
