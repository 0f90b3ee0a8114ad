import { getNetworkStateAsync } from 'expo-network';
import { Platform } from 'react-native';

/**
 * Connected, and not known to be cut off from the internet. Android says so of every network in which Google has not
 * answered yet, or is blocked; the firm may well be reached there.
 */
export async function isOnline() {
  const { isConnected, isInternetReachable } = await getNetworkStateAsync();
  return Boolean(isConnected && (isInternetReachable !== false || Platform.OS === 'android'));
}
