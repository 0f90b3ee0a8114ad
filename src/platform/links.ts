import { Linking } from 'react-native';

/** Rejects when no app of the device takes the link. */
export async function openLink(url: string): Promise<void> {
  await Linking.openURL(url);
}

/** The device's own page about the app, with its permissions. */
export async function openAppSettings(): Promise<void> {
  await Linking.openSettings();
}
