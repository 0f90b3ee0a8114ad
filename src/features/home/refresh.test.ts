/*
 * Checks how a refresh of the home screen turns two service answers into displayed numbers, and
 * that failed calls leave those numbers alone. Both services are mocked, and the same home state
 * goes through two rounds.
 */
import { GetNotificationCount } from '@/features/approvals/services';

import { createHomeState } from './homeState';
import { createRefresh } from './refresh';
import { getPunchTimeDetails } from './services';

jest.mock('@/features/approvals/services', () => ({ GetNotificationCount: jest.fn() }));
jest.mock('./services', () => ({ getPunchTimeDetails: jest.fn() }));
jest.mock('./tracking/tracker', () => ({ catchUp: async () => {} }));

async function refreshed(home = createHomeState()) {
  const refresh = createRefresh(home);
  refresh.start();
  // One turn of the timer queue lets the mocked answers reach the state before the refresh is
  // stopped.
  await new Promise((resolve) => setTimeout(resolve));
  refresh.stop();
  return home.get();
}

test('the numbers are those of the firm, and stay when it does not tell them', async () => {
  const home = createHomeState();
  const hours = { ActualWorkHours: 'na', CurrentWeekHours: '21:47' };
  // Three rows are above zero and add up to 10, yet 2 is expected: the count is neither that sum
  // nor simply the rows above zero.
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
