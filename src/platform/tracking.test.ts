import { Platform } from 'react-native';

import { isAppActive } from './appState';
import { stopPositions } from './tracking';

jest.mock('./appState', () => ({ isAppActive: jest.fn() }));
const { ExpoLocation } = globalThis.expo.modules;

test('a notice that Android has left of a recording goes once the app is in front', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.spyOn(ExpoLocation, 'hasStartedLocationUpdatesAsync').mockResolvedValueOnce(true);
  const start = jest.spyOn(ExpoLocation, 'startLocationUpdatesAsync');
  const stop = jest.spyOn(ExpoLocation, 'stopLocationUpdatesAsync');
  jest.mocked(isAppActive).mockReturnValue(false);
  await stopPositions();
  expect(start).not.toHaveBeenCalled();
  jest.mocked(isAppActive).mockReturnValue(true);
  for (let minute = 0; minute < 2; minute++) await stopPositions();
  expect(start).toHaveBeenCalledTimes(1);
  expect(stop).toHaveBeenCalledTimes(2);
});
