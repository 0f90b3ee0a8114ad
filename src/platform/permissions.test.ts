import * as LocalAuthentication from 'expo-local-authentication';
import * as Location from 'expo-location';
import * as Network from 'expo-network';
import { Platform } from 'react-native';

import { authenticate } from './biometrics';
import { askForLocation, getPosition } from './location';

const { isOnline } = jest.requireActual<typeof import('./network')>('./network');

jest.mock('expo-local-authentication', () => ({
  SecurityLevel: { BIOMETRIC_STRONG: 3 },
  getEnrolledLevelAsync: jest.fn(),
  authenticateAsync: jest.fn(async () => ({ success: true })),
}));
jest.mock('expo-location', () => ({
  requestForegroundPermissionsAsync: jest.fn(),
  getForegroundPermissionsAsync: jest.fn(),
  hasServicesEnabledAsync: async () => true,
  getCurrentPositionAsync: async () => ({ coords: { latitude: 12.5, longitude: 77.25 } }),
}));
jest.mock('expo-network', () => ({ getNetworkStateAsync: jest.fn() }));
jest.mock('expo-tracking-transparency', () => ({ getTrackingPermissionsAsync: async () => ({ granted: true }) }));

test.each<[permission: object, answer: string]>([
  [{ granted: false, android: { accuracy: 'none' } }, 'denied'],
  [{ granted: true, android: { accuracy: 'coarse' } }, 'approximate'],
  [{ granted: true, android: { accuracy: 'fine' } }, 'granted'],
  [{ granted: true, ios: { accuracy: 'reduced' } }, 'approximate'],
  [{ granted: true, ios: { accuracy: 'full' } }, 'granted'],
])('the permission %j means "%s"', async (permission, answer) => {
  jest.mocked(Location.requestForegroundPermissionsAsync).mockResolvedValue(permission as any);
  jest.mocked(Location.getForegroundPermissionsAsync).mockResolvedValue(permission as any);
  expect(await askForLocation()).toBe(answer);
  expect(await getPosition(100)).toEqual(answer === 'granted' ? { latitude: 12.5, longitude: 77.25 } : answer);
});

test.each([
  [2, 'weak'],
  [3, 'strong'],
])('of the enrolled level %i, "%s" recognition opens the app', async (level, biometricsSecurityLevel) => {
  jest.mocked(LocalAuthentication.getEnrolledLevelAsync).mockResolvedValue(level);
  await authenticate('Scan');
  expect(LocalAuthentication.authenticateAsync).toHaveBeenLastCalledWith(
    expect.objectContaining({ biometricsSecurityLevel, disableDeviceFallback: true }),
  );
});

test.each<[os: 'android' | 'ios', state: Network.NetworkState, isOnline: boolean]>([
  ['android', { isConnected: true, isInternetReachable: false }, true], // Google has not confirmed it
  ['android', { isConnected: false, isInternetReachable: false }, false],
  ['ios', { isConnected: true, isInternetReachable: true }, true],
  ['ios', { isConnected: true, isInternetReachable: false }, false],
])('%s with %j: online is %s', async (os, state, expected) => {
  jest.replaceProperty(Platform, 'OS', os);
  jest.mocked(Network.getNetworkStateAsync).mockResolvedValue(state);
  expect(await isOnline()).toBe(expected);
});
