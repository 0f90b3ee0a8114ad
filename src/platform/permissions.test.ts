import { Platform } from 'react-native';

import { authenticate } from './biometrics';
import { askForLocation, getPosition } from './location';
import { isOnline } from './network';

const { ExpoLocalAuthentication, ExpoLocation, ExpoNetwork } = globalThis.expo.modules;

test.each<[permission: object, answer: string]>([
  [{ granted: false, android: { accuracy: 'none' } }, 'denied'],
  [{ granted: true, android: { accuracy: 'coarse' } }, 'approximate'],
  [{ granted: true, android: { accuracy: 'fine' } }, 'granted'],
  [{ granted: true, ios: { accuracy: 'reduced' } }, 'approximate'],
  [{ granted: true, ios: { accuracy: 'full' } }, 'granted'],
])('the permission %j means "%s"', async (permission, answer) => {
  jest.spyOn(ExpoLocation, 'requestForegroundPermissionsAsync').mockResolvedValue(permission);
  jest.spyOn(ExpoLocation, 'getForegroundPermissionsAsync').mockResolvedValue(permission);
  expect(await askForLocation()).toBe(answer);
  expect(await getPosition(100)).toEqual(answer === 'granted' ? { latitude: 12.5, longitude: 77.25 } : answer);
});

test.each([
  [2, 'weak'],
  [3, 'strong'],
])('of the enrolled level %i, "%s" recognition opens the app', async (level, biometricsSecurityLevel) => {
  jest.spyOn(ExpoLocalAuthentication, 'getEnrolledLevelAsync').mockResolvedValue(level);
  const ask = jest.spyOn(ExpoLocalAuthentication, 'authenticateAsync');
  await authenticate('Scan');
  expect(ask).toHaveBeenLastCalledWith(
    expect.objectContaining({ biometricsSecurityLevel, disableDeviceFallback: true }),
  );
});

test.each<[os: 'android' | 'ios', state: object, isOnline: boolean]>([
  ['android', { isConnected: true, isInternetReachable: false }, true], // Google has not confirmed it
  ['android', { isConnected: false, isInternetReachable: false }, false],
  ['ios', { isConnected: true, isInternetReachable: true }, true],
  ['ios', { isConnected: true, isInternetReachable: false }, false],
])('%s with %j: online is %s', async (os, state, expected) => {
  jest.replaceProperty(Platform, 'OS', os);
  jest.spyOn(ExpoNetwork, 'getNetworkStateAsync').mockResolvedValue(state);
  expect(await isOnline()).toBe(expected);
});
