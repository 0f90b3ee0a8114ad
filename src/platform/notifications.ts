import * as Notifications from 'expo-notifications';
import * as TaskManager from 'expo-task-manager';
import { Platform } from 'react-native';

import { oneByOne } from './oneByOne';
import { storage } from './storage';

export interface Notice {
  title: string;
  message: string;
  /** The texts of its buttons. */
  actions: string[];
  messageId: string;
  userInfo: Record<string, any> | null;
}

/** What the user pressed: a button, whose text is the `action`, or without one the notice itself. */
export interface PressedNotice {
  action?: string;
  messageId: string;
  userInfo: Record<string, any> | null;
}

type Listener = (pressed: PressedNotice) => unknown;

const channelId = 'channel_id_quorvane';
const task = 'notice-pressed';

let listener: Listener | undefined;

/** Presses that this run of the app has taken, and the work that each of them means. */
const taken = new Map<string, Promise<unknown>>();

/**
 * The same press comes on up to three ways: to the listener, to the task and as the last one at the start. Android ends the
 * code with the task, which so has to wait for the work wherever it was begun.
 */
function take(response: Notifications.NotificationResponse) {
  const press = `${response.notification.request.identifier} ${response.actionIdentifier}`;
  const work = taken.get(press) ?? handle(press, response);
  taken.set(press, work);
  return work;
}

async function handle(press: string, { notification, actionIdentifier }: Notifications.NotificationResponse) {
  const { identifier, content } = notification.request;
  Notifications.dismissNotificationAsync(identifier).catch(() => {});
  if (!(await isNew(press))) return;
  // What comes to the task still has the record as text.
  const data: Record<string, any> = content.data ?? JSON.parse((content as { dataString?: string }).dataString ?? '{}');
  await listener?.({
    action: actionIdentifier === Notifications.DEFAULT_ACTION_IDENTIFIER ? undefined : actionIdentifier,
    messageId: data.messageId ?? identifier,
    userInfo: data.userInfo ?? null,
  });
}

const memory = 'pressed-notices';
const inTurn = oneByOne();

/** Remembers it on the device as well, which may tell of it again when the app is opened next. */
const isNew = (press: string) =>
  inTurn(async () => {
    const known: string[] = JSON.parse((await storage.get(memory)) ?? '[]');
    if (known.includes(press)) return false;
    await storage.set(memory, JSON.stringify([...known, press].slice(-20)));
    return true;
  }).catch(() => true);

// On Android a pressed button reaches an app that is closed only through a task, which starts the code without a screen.
TaskManager.defineTask<Notifications.NotificationTaskPayload>(task, async ({ data }) => {
  if ('actionIdentifier' in data) await take(data);
});

/** Hands every press on a notice to the one listener, once. Call it while the app's code is loaded: a press can start it. */
export function onNoticePressed(newListener: Listener) {
  listener = newListener;
  Notifications.addNotificationResponseReceivedListener(take);
  const last = Notifications.getLastNotificationResponse();
  if (last) void take(last);
  Notifications.clearLastNotificationResponse();
}

/** Makes notices possible and asks the user for the permission; a refusal changes nothing else. */
export async function prepareNotices() {
  const hidden = { shouldShowBanner: false, shouldShowList: false, shouldPlaySound: false, shouldSetBadge: false };
  Notifications.setNotificationHandler({ handleNotification: async () => hidden }); // while the app is in front
  if (Platform.OS === 'android') {
    await Notifications.setNotificationChannelAsync(channelId, {
      name: 'channel_quorvane',
      description: 'A channel to categorise your notifications',
      importance: Notifications.AndroidImportance.HIGH,
      sound: null,
      enableVibrate: true,
      vibrationPattern: [0, 300],
      lockscreenVisibility: Notifications.AndroidNotificationVisibility.PRIVATE,
    });
    await Notifications.registerTaskAsync(task); // iOS refuses: it has such tasks only for pushes
  }
  await Notifications.requestPermissionsAsync({ ios: { allowAlert: true, allowBadge: true, allowSound: true } });
}

/** iPhones show no notice that has a null in it, however deep. */
const withoutNull = (data: object) => JSON.parse(JSON.stringify(data, (_, value) => value ?? undefined));

export async function showNotice({ title, message, actions, messageId, userInfo }: Notice) {
  const categoryIdentifier = actions.length ? actions.join('_') : undefined;
  if (categoryIdentifier) {
    const buttons = actions.map((action) => ({
      identifier: action,
      buttonTitle: action,
      // An iPhone gives a closed app no time for what "Yes" means. "No" means nothing to do.
      options: { opensAppToForeground: Platform.OS === 'ios' && action !== 'No' },
    }));
    await Notifications.setNotificationCategoryAsync(categoryIdentifier, buttons);
  }
  await Notifications.scheduleNotificationAsync({
    content: {
      title,
      body: message,
      data: withoutNull({ messageId, userInfo }),
      categoryIdentifier,
      color: '#0000ff',
      sound: true,
    },
    trigger: Platform.OS === 'android' ? { channelId } : null,
  });
}

/** Takes notices back that nobody has pressed. */
export async function removeNotices(messageIds: string[]) {
  for (const { request } of await Notifications.getPresentedNotificationsAsync()) {
    const { messageId } = request.content.data ?? {};
    if (messageIds.includes(String(messageId))) await Notifications.dismissNotificationAsync(request.identifier);
  }
}

export const getBadge = () => Notifications.getBadgeCountAsync();

export const setBadge = (count: number) => Notifications.setBadgeCountAsync(count);
