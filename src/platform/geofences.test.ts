import { getFences } from './fences';
import { setGeofences } from './geofences';

jest.mock('expo-task-manager', () => ({ defineTask: jest.fn() }));
jest.mock('expo-location', () => ({
  hasStartedGeofencingAsync: () => Promise.reject(new Error('Not authorized to use background location services')),
}));

test('fences are known before the user has allowed Android to watch them', async () => {
  const office = { identifier: 'office', latitude: 12.5, longitude: 77.25, radius: 200, extras: {} };
  await setGeofences([office]);
  expect(await getFences()).toEqual([office]);
});
