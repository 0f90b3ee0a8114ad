import type { Notice, PressedNotice } from './notifications';
import { createQueue } from './queue';

/** A page has no lock screen: `DialogHost` shows its notices on the page, whether it is in front or not. */
export const notices = createQueue<Notice>();

let listener: ((pressed: PressedNotice) => unknown) | undefined;

export function onNoticePressed(newListener: (pressed: PressedNotice) => unknown) {
  listener = newListener;
}

export function pressNotice(notice: Notice, action?: string) {
  notices.remove(notice);
  listener?.({ action, messageId: notice.messageId, userInfo: notice.userInfo });
}

export async function prepareNotices() {}

export async function showNotice(notice: Notice) {
  notices.add(notice);
}

export async function removeNotices(messageIds: string[]) {
  const shown = notices.all().filter(({ messageId }) => messageIds.includes(messageId));
  shown.forEach(notices.remove);
}

export const getBadge = async () => 0;

export const setBadge = async (_count: number) => {};
