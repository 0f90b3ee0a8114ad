import { buttonsFor, findInside, geofenceOf, isTracked, promptFor } from './attendanceRules';
import type { WorkLocation } from './types';

const latest = (TransDescription: string, AttendanceMode = 'mobile') => ({ TransDescription, AttendanceMode });
const none = undefined;

test.each([
  // the day's last punch, by hand, work locations -> check-in, check-out
  [none, true, false, [true, false]],
  [latest('Main gate Reader Out '), true, false, [true, false]],
  [latest('READER IN', 'turnstile'), true, false, [false, true]],
  [none, false, true, none], // the buttons stay as they are
  [latest('Reader Out'), false, true, [false, false]],
  [latest('Reader In', 'mobile-offline'), false, true, [false, true]],
  [latest('Reader In', 'Geo'), false, true, [false, true]],
  [latest('Reader In', 'turnstile'), false, true, [false, false]],
  [latest('Reader In'), false, false, [false, false]],
])('the buttons after %j, by hand: %s, at a work location: %s', (punch, isManual, hasLocations, shown) => {
  const buttons = buttonsFor(punch, isManual, hasLocations);
  expect(buttons && [buttons.checkIn, buttons.checkOut]).toEqual(shown);
});

test.each([
  // the day's last punch, by hand -> asked for inside, outside
  [none, false, 'in', none],
  [latest('Reader Out'), false, 'in', none],
  [latest('Reader In', 'turnstile'), true, none, 'out'],
  [latest('Reader In', 'geo'), false, none, 'out'],
  [latest('Reader In', 'mobile-offline'), false, none, none],
])('the question after %j, by hand: %s', (punch, isManual, inside, outside) => {
  expect(promptFor(punch, true, false, isManual)).toBe(inside);
  expect(promptFor(punch, false, true, isManual)).toBe(outside);
});

const location = (LocationId: number, Latitude: string, Radius: string, rest: Partial<WorkLocation> = {}) =>
  ({
    LocationId,
    Latitude,
    Longitude: '77',
    Radius,
    IsActive: 'Y',
    IsLocationTrackingOn: true,
    ...rest,
  }) as WorkLocation;

test('a work location is at least 200 metres wide, and the first one counts', () => {
  expect(['150', '350', 'wide'].map((radius) => geofenceOf(location(1, '12', radius)).radius)).toEqual([200, 350, 200]);
  const metre = 1 / 111_195;
  const locations = [location(1, '12', '150'), location(2, '12', '350'), location(3, '12', '900')];
  const at = (metres: number) => findInside(locations, { latitude: 12 + metres * metre, longitude: 77 })?.LocationId;
  expect([199, 201, 351, 901].map(at)).toEqual([1, 2, 3, undefined]);
});

test('only active work locations with tracking are watched', () => {
  const off = [{ IsActive: 'N' }, { IsLocationTrackingOn: false }].map((rest) => location(1, '12', '200', rest));
  expect([location(1, '12', '200'), ...off].map(isTracked)).toEqual([true, false, false]);
});
