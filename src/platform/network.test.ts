import { onConnected } from './network';

const { ExpoNetwork } = globalThis.expo.modules;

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
  jest.spyOn(ExpoNetwork, 'getNetworkStateAsync').mockResolvedValue(atFirst);
  const listener = jest.fn();
  onConnected(listener);
  await new Promise((resolve) => setTimeout(resolve));
  later.forEach((state) => ExpoNetwork.emit('onNetworkStateChanged', state));
  expect(listener).toHaveBeenCalledTimes(times);
});
