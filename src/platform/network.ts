import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';
import { Platform } from 'react-native';

/**
 * Connected, and not known to be cut off from the internet. Android says so of every network in which Google has not
 * answered yet, or is blocked; the firm may well be reached there.
 */
export async function isOnline() {
  const { isConnected, isInternetReachable } = await getNetworkStateAsync();
  return Boolean(isConnected && (isInternetReachable !== false || Platform.OS === 'android'));
}

/** Tells each time that there is a network again, until the returned function is called. */
export function onConnected(listener: () => void) {
  const subscription = addNetworkStateListener(({ isConnected }) => isConnected && listener());
  return () => subscription.remove();
}
