import * as Network from 'expo-network';

import { onConnected } from './network';

jest.unmock('./network');
jest.mock('expo-network', () => ({ getNetworkStateAsync: jest.fn(), addNetworkStateListener: jest.fn() }));

const none = { isConnected: false, isInternetReachable: false };
const local = { isConnected: true, isInternetReachable: false };
const all = { isConnected: true, isInternetReachable: true };

test.each([
  ['the network is back', none, [all], 1],
  ['it is as before, and only its strength changes', all, [all, all], 0],
  ['a phone tells at first how it is', none, [none, all], 1],
  ['a guest has signed in to it', local, [local, all], 1],
  ['it goes and comes', all, [none, local, all, none], 2],
])('when %s', async (_, atFirst, later, times) => {
  jest.mocked(Network.getNetworkStateAsync).mockResolvedValue(atFirst);
  const listener = jest.fn();
  onConnected(listener);
  await Promise.resolve();
  const [tell] = jest.mocked(Network.addNetworkStateListener).mock.lastCall!;
  later.forEach((state) => tell(state));
  expect(listener).toHaveBeenCalledTimes(times);
});
