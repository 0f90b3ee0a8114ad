import { getNetworkStateAsync } from 'expo-network';

/** Connected, and not known to be cut off from the internet. */
export async function isOnline() {
  const { isConnected, isInternetReachable } = await getNetworkStateAsync();
  return Boolean(isConnected && isInternetReachable !== false);
}
