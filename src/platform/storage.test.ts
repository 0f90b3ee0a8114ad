import { phone } from '../../test/native';
import { storage } from './storage';

const { ExpoSecureStore } = globalThis.expo.modules;

test('a phone that was locked when the app asked first is asked again, and gets no new key', async () => {
  phone.memory.set('secret storage-key', 'a'.repeat(43));
  jest
    .spyOn(ExpoSecureStore, 'getValueWithKeyAsync')
    .mockRejectedValueOnce(new Error('User interaction is not allowed.'));
  await expect(storage.set('root', 'lost')).rejects.toThrow();
  await storage.set('root', 'kept');
  expect(await storage.get('root')).toBe('kept');
  expect(phone.memory.get('secret storage-key')).toBe('a'.repeat(43));
});

test('what is damaged reads as nothing', async () => {
  phone.memory.set('text root', 'something else');
  expect(await storage.get('root')).toBeNull();
});
