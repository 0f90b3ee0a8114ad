import './native';

// On iPhones, popups wait a moment before they open.
jest.mock('@/platform/modal', () => ({ Modal: jest.requireActual('react-native').Modal }));
