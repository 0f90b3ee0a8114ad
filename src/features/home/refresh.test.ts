import { formatDate, now } from '@/core/dates';
import { store, updateCurrentTripId, updateIsTrackingOn, updateLocationSchedule } from '@/core/store';
import { GetNotificationCount } from '@/features/approvals/services';

import { createHomeState } from './homeState';
import { createRefresh } from './refresh';
import { getPunchTimeDetails } from './services';

jest.mock('@/features/approvals/services', () => ({ GetNotificationCount: jest.fn() }));
jest.mock('./services', () => ({ getPunchTimeDetails: jest.fn() }));

async function refreshed(home = createHomeState()) {
  const refresh = createRefresh(home);
  refresh.start();
  await new Promise((resolve) => setTimeout(resolve));
  refresh.stop();
  return home.get();
}

test('the numbers are those of the firm, and stay when it does not tell them', async () => {
  const home = createHomeState();
  const hours = { ActualWorkHours: 'na', CurrentWeekHours: '21:47' };
  const rows = [
    ['Leave Applications', '3'],
    ['Travel Request', 5],
    ['Interviews', '0'],
    ['Something new', 2],
  ].map(([NotificationDesc, ForMe]) => ({ NotificationDesc, ForMe }));
  jest.mocked(getPunchTimeDetails).mockResolvedValueOnce({ type: 'SUCCESS', payload: hours });
  jest.mocked(GetNotificationCount).mockResolvedValueOnce({ type: 'SUCCESS', payload: rows as any });
  const shown = { daysWorksHrs: '00:00', weekWorkHrs: '21:47', notificationCount: 2 };
  expect(await refreshed(home)).toMatchObject(shown);

  jest.mocked(getPunchTimeDetails).mockRejectedValueOnce({});
  jest.mocked(GetNotificationCount).mockRejectedValueOnce({});
  expect(await refreshed(home)).toMatchObject(shown);
});

test.each([
  ['ahead', 1, 2, false, { isTrackingOn: false, currentTripId: 'trip' }],
  ['under way', -1, 1, false, { isTrackingOn: true, currentTripId: 'trip' }],
  ['over', -2, -1, true, { isTrackingOn: false, currentTripId: '', locationSchedule: null }],
])('a tracking schedule that is %s', async (_, from, to, isTrackingOn, expected) => {
  const at = (hours: number) => formatDate(now().add(hours, 'hour'), 'YYYY-MM-DD HH:mm:ss', 'device');
  store.dispatch(updateLocationSchedule({ employeeId: 1, startTime: at(from), endTime: at(to) }));
  store.dispatch(updateIsTrackingOn(isTrackingOn));
  store.dispatch(updateCurrentTripId('trip'));
  const home = createHomeState();
  home.set({ shouldTrackLocation: true });
  await refreshed(home);
  expect(store.getState()).toMatchObject(expected);
});
