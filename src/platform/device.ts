import { getAndroidId, nativeApplicationVersion } from 'expo-application';
import { randomUUID } from 'expo-crypto';
import * as Device from 'expo-device';
import * as SecureStore from 'expo-secure-store';
import { Platform } from 'react-native';

export const isTablet = Device.deviceType === Device.DeviceType.TABLET;

export const platformName: 'iOS' | 'Android' = Platform.OS === 'ios' ? 'iOS' : 'Android';

export const brand = Device.brand ?? '';
export const appVersion = nativeApplicationVersion ?? '';
export const systemVersion = Device.osVersion ?? '';

/** The same for as long as the device lives. iOS has no such id, but its keychain outlives the app. */
export function getDeviceId() {
  if (Platform.OS === 'android') return getAndroidId();
  const kept = SecureStore.getItem('device-id');
  if (kept) return kept;
  const created = randomUUID();
  SecureStore.setItem('device-id', created, { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY });
  return created;
}
