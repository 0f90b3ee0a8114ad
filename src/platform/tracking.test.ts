import * as Location from 'expo-location';
import { Platform } from 'react-native';

import { isAppActive } from './appState';
import { stopPositions } from './tracking';

jest.mock('expo-task-manager', () => ({ defineTask: jest.fn() }));
jest.mock('expo-location', () => ({
  Accuracy: {},
  hasStartedLocationUpdatesAsync: jest.fn(),
  startLocationUpdatesAsync: jest.fn(),
  stopLocationUpdatesAsync: jest.fn(),
}));
jest.mock('./appState', () => ({ isAppActive: jest.fn() }));

test('a notice that Android has left of a recording goes once the app is in front', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.mocked(Location.hasStartedLocationUpdatesAsync).mockResolvedValueOnce(true).mockResolvedValue(false);
  jest.mocked(isAppActive).mockReturnValue(false);
  await stopPositions();
  expect(Location.startLocationUpdatesAsync).not.toHaveBeenCalled();
  jest.mocked(isAppActive).mockReturnValue(true);
  for (let minute = 0; minute < 2; minute++) await stopPositions();
  expect(Location.startLocationUpdatesAsync).toHaveBeenCalledTimes(1);
  expect(Location.stopLocationUpdatesAsync).toHaveBeenCalledTimes(2);
});
