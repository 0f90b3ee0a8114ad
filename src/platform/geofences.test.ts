import * as Location from 'expo-location';

import { getFences } from './fences';
import { setGeofences } from './geofences';

jest.mock('expo-task-manager', () => ({ defineTask: jest.fn() }));
jest.mock('expo-location', () => ({ hasStartedGeofencingAsync: jest.fn(), stopGeofencingAsync: jest.fn() }));

const office = { identifier: 'office', latitude: 12.5, longitude: 77.25, radius: 200, extras: {} };

test('fences are watched until others take their place, or there are none', async () => {
  jest.mocked(Location.hasStartedGeofencingAsync).mockResolvedValue(true);
  await setGeofences([office]);
  expect(await getFences()).toEqual([office]);
  expect(Location.stopGeofencingAsync).not.toHaveBeenCalled();
  await setGeofences([]);
  expect(Location.stopGeofencingAsync).toHaveBeenCalledTimes(1);

  jest.mocked(Location.hasStartedGeofencingAsync).mockRejectedValue(new Error('Not authorized')); // as Android does
  await setGeofences([]);
});
