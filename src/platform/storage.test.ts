import * as SecureStore from 'expo-secure-store';

const { storage } = jest.requireActual<typeof import('./storage')>('./storage');

jest.mock('expo-secure-store', () => ({ getItemAsync: jest.fn(async () => 'kept'), setItemAsync: jest.fn() }));
const mockTexts = new Map<string, string>();
jest.mock('@react-native-async-storage/async-storage', () => ({
  getItem: async (name: string) => mockTexts.get(name) ?? null,
  setItem: async (name: string, text: string) => void mockTexts.set(name, text),
}));
jest.mock('expo-crypto', () => ({
  AESEncryptionKey: { import: async () => ({}), generate: jest.fn() },
  AESSealedData: { fromParts: (start: string, rest: string) => start + rest },
  aesEncryptAsync: async (bytes: Uint8Array) => ({ combined: async () => `sealed ${new TextDecoder().decode(bytes)}` }),
  aesDecryptAsync: async (sealed: string) => {
    if (!sealed.startsWith('sealed ')) throw new Error('Damaged');
    return new TextEncoder().encode(sealed.slice(7));
  },
}));

test('a phone that was locked when the app asked first is asked again, and gets no new key', async () => {
  jest.mocked(SecureStore.getItemAsync).mockRejectedValueOnce(new Error('User interaction is not allowed.'));
  await expect(storage.set('root', 'lost')).rejects.toThrow();
  await storage.set('root', 'kept');
  expect(await storage.get('root')).toBe('kept');
  expect(SecureStore.setItemAsync).not.toHaveBeenCalled();
});

test('what is damaged reads as nothing', async () => {
  mockTexts.set('root', 'something else');
  expect(await storage.get('root')).toBeNull();
});
