// What only a phone has: the encrypted storage, the network, the keyboard, the microphone, and popups that wait.
jest.mock('@/platform/storage', () => {
  const texts = new Map<string, string>();
  const storage = {
    get: async (name: string) => texts.get(name) ?? null,
    set: async (name: string, text: string) => void texts.set(name, text),
  };
  return { storage, ownStorage: storage };
});
jest.mock('@/platform/network', () => ({ isOnline: async () => true, onConnected: () => () => {} }));
jest.mock('@/platform/keyboard', () => jest.requireActual('@/platform/keyboard.web'));
jest.mock('@/platform/speech', () => ({ canRecognizeSpeech: () => true, recognizeSpeech: jest.fn(() => () => {}) }));
jest.mock('@/platform/modal', () => ({ Modal: jest.requireActual('react-native').Modal }));
