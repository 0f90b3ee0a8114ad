import * as Notifications from 'expo-notifications';
import * as TaskManager from 'expo-task-manager';

import { onNoticePressed, prepareNotices, showNotice } from './notifications';

jest.mock('expo-task-manager', () => ({ defineTask: jest.fn() }));
jest.mock('expo-notifications', () => ({
  DEFAULT_ACTION_IDENTIFIER: 'tap',
  addNotificationResponseReceivedListener: jest.fn(),
  getLastNotificationResponse: jest.fn(),
  clearLastNotificationResponse: jest.fn(),
  dismissNotificationAsync: async () => {},
  setNotificationHandler: jest.fn(),
  registerTaskAsync: () => Promise.reject(new Error('iOS has background tasks only for pushes')),
  requestPermissionsAsync: jest.fn(),
  setNotificationCategoryAsync: jest.fn(),
  scheduleNotificationAsync: jest.fn(),
}));

const data = { messageId: 'Login', userInfo: { deviceId: 'd' } };
const press = (identifier: string, actionIdentifier: string, content: object = { data }) =>
  ({ actionIdentifier, notification: { request: { identifier, content } } }) as Notifications.NotificationResponse;

/** A new start of the app's code on the same phone. */
function startApp(last: Notifications.NotificationResponse | null, listener: Parameters<typeof onNoticePressed>[0]) {
  jest.clearAllMocks();
  jest.mocked(Notifications.getLastNotificationResponse).mockReturnValue(last);
  jest.isolateModules(() => {
    jest.requireActual<typeof import('./notifications')>('./notifications').onNoticePressed(listener);
  });
  const runTask = jest.mocked(TaskManager.defineTask).mock.calls[0][1] as (given: object) => Promise<void>;
  const [[listen]] = jest.mocked(Notifications.addNotificationResponseReceivedListener).mock.calls;
  return { runTask, listen };
}

test('a press is taken once, however many ways it comes, and keeps the code awake until its work is done', async () => {
  const pressed: unknown[] = [];
  let finish = () => {};
  const { runTask, listen } = startApp(press('1', 'Yes'), (notice) => {
    pressed.push(notice);
    return new Promise<void>((resolve) => (finish = resolve));
  });
  let isOver = false;
  const task = runTask({ data: press('1', 'Yes', { dataString: JSON.stringify(data) }) }).then(() => (isOver = true));
  await runTask({ data: { notification: null } }); // a push, nothing was pressed
  listen(press('1', 'Yes'));
  await new Promise((resolve) => setTimeout(resolve));
  expect([pressed, isOver]).toEqual([[{ ...data, action: 'Yes' }], false]);
  finish();
  await task;

  const later: unknown[] = [];
  startApp(press('1', 'Yes'), (notice) => later.push(notice)).listen(press('2', 'tap', { data: {} }));
  await new Promise((resolve) => setTimeout(resolve));
  expect(later).toEqual([{ action: undefined, messageId: '2', userInfo: null }]);
});

test('an iPhone asks whether notices may be shown', async () => {
  await prepareNotices();
  expect(Notifications.requestPermissionsAsync).toHaveBeenCalled();
});

test('what an iPhone cannot keep with a notice is left out', async () => {
  const userInfo = { latitude: 12.5, faceAuthEnabled: null };
  await showNotice({ title: 'Check-In', message: '', actions: ['Yes', 'No'], messageId: 'Login', userInfo });
  const [[{ content }]] = jest.mocked(Notifications.scheduleNotificationAsync).mock.calls;
  expect(content.data).toEqual({ messageId: 'Login', userInfo: { latitude: 12.5 } });
});
