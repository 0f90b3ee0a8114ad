import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';
import { Platform } from 'react-native';

/**
 * Connected, and not known to be cut off from the internet. Android says so of every network in which Google has not
 * answered yet, or is blocked; the firm may well be reached there.
 */
export async function isOnline() {
  const { isConnected, isInternetReachable } = await getNetworkStateAsync();
  return Boolean(isConnected && (isInternetReachable !== false || Platform.OS === 'android'));
}

/** How far a network reaches: nowhere, perhaps, or into the internet. */
const reachOf = ({ isConnected, isInternetReachable }: Partial<NetworkState> = {}) =>
  isConnected ? 1 + Number(!!isInternetReachable) : 0;

/**
 * Tells each time that there is a network again, or that it leads on into the internet now, until the returned function
 * is called. Phones tell of each change in a network, as of its strength, and iPhones of how it is at the beginning.
 */
export function onConnected(listener: () => void) {
  let reach: number | undefined;
  void getNetworkStateAsync().then((state) => {
    reach ??= reachOf(state);
  });
  const subscription = addNetworkStateListener((state) => {
    const before = reach;
    reach = reachOf(state);
    if (before !== undefined && reach > before) listener();
  });
  return () => subscription.remove();
}
