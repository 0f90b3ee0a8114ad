import { publishLocalNotification } from '@/core/localNotifications';
import { onAppState } from '@/platform/appState';
import { setBadge } from '@/platform/notifications';

import { startNotices } from './notices';

jest.mock('@/platform/appState', () => ({ onAppState: jest.fn() }));
jest.mock('@/platform/notifications', () => {
  let badge = 0;
  return {
    getBadge: async () => badge,
    setBadge: jest.fn(async (count: number) => void (badge = count)),
    showNotice: async () => {},
    prepareNotices: async () => {},
    onNoticePressed: () => {},
  };
});

test('the number on the icon counts the notices since the app was last in front', async () => {
  await startNotices();
  const [[tell]] = jest.mocked(onAppState).mock.calls;
  for (const time of ['morning', 'evening']) {
    await publishLocalNotification('Check-In', time);
    tell('active');
    await new Promise((resolve) => setTimeout(resolve));
  }
  expect(jest.mocked(setBadge).mock.calls.flat()).toEqual([1, 0, 1, 0]);
});
