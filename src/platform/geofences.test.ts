import { getFences } from './fences';
import { setGeofences } from './geofences';

const { ExpoLocation } = globalThis.expo.modules;
const isWatching = jest.spyOn(ExpoLocation, 'hasStartedGeofencingAsync');
const stop = jest.spyOn(ExpoLocation, 'stopGeofencingAsync');

const office = { identifier: 'office', latitude: 12.5, longitude: 77.25, radius: 200, extras: {} };

test('fences are watched until others take their place, or there are none', async () => {
  isWatching.mockResolvedValue(true);
  await setGeofences([office]);
  expect(await getFences()).toEqual([office]);
  expect(stop).not.toHaveBeenCalled();
  await setGeofences([]);
  expect(stop).toHaveBeenCalledTimes(1);

  isWatching.mockRejectedValue(new Error('Not authorized')); // as Android does
  await setGeofences([]);
});
