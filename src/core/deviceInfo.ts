import { appVersion, brand, getDeviceId, platformName, systemVersion } from '@/platform/device';

/** What the sign-in tells of the device. */
export const getDeviceInfo = () => ({
  DeviceId: getDeviceId(),
  DeviceInfo: `Mobile(${platformName}) (App version: ${appVersion}, OS Version: ${systemVersion}, Device: ${brand})`,
});
