import * as Notifications from 'expo-notifications';
import * as TaskManager from 'expo-task-manager';

import { onNoticePressed, prepareNotices } from './notifications';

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
}));

const data = { messageId: 'Login', userInfo: { deviceId: 'd' } };
const press = (identifier: string, actionIdentifier: string, content: object = { data }) =>
  ({ actionIdentifier, notification: { request: { identifier, content } } }) as Notifications.NotificationResponse;

test('a press is handed over once, however many ways it comes', async () => {
  const runTask = jest.mocked(TaskManager.defineTask).mock.calls[0][1] as (given: object) => Promise<void>;
  await runTask({ data: press('1', 'Yes', { dataString: JSON.stringify(data) }) }); // the app was closed
  await runTask({ data: { notification: null } }); // a push, nothing was pressed

  const pressed: unknown[] = [];
  jest.mocked(Notifications.getLastNotificationResponse).mockReturnValue(press('1', 'Yes'));
  onNoticePressed((notice) => pressed.push(notice));
  const [[listener]] = jest.mocked(Notifications.addNotificationResponseReceivedListener).mock.calls;
  listener(press('1', 'Yes'));
  listener(press('2', 'tap', { data: {} }));

  expect(pressed).toEqual([
    { ...data, action: 'Yes' },
    { action: undefined, messageId: '2', userInfo: null },
  ]);
});

test('an iPhone asks whether notices may be shown', async () => {
  await prepareNotices();
  expect(Notifications.requestPermissionsAsync).toHaveBeenCalled();
});
