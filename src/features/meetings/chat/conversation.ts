import { formatDate, readDate } from '@/core/dates';
import { sameId } from '@/core/sameId';

import type { ChatConversation, ChatRoomParams, Presence } from './types';

export const isAvailable = (presence: Presence) => String(presence ?? '').toLowerCase() === 'in';

/** A name without what stands in parentheses after it, as "Ilse Marquardt (MH-0934)". */
export const shownName = (name: string | null | undefined) => String(name ?? '').replace(/\s?\(.*$/s, '');

/** The services write times in UTC, not all of them with a "Z". */
const onDevice = (time: string, format: string) => formatDate(readDate(time, 'UTC'), format, 'device');
const hourOf = (time: string) => onDevice(time, 'hh:mm A');

/** Empty for today. */
function dayOf(time: string, today: string) {
  const day = onDevice(time, 'YYYY-MM-DD');
  if (day === today) return '';
  const isYesterday = day === readDate(today, 'written').subtract(1, 'day').format('YYYY-MM-DD');
  return isYesterday ? 'Yesterday' : onDevice(time, 'DD/MM');
}

/** When a conversation's last line was written; `today` as "2026-03-16". */
export const listTime = (time: string, today: string) => dayOf(time, today) || hourOf(time);

/** When a line was written. */
export const lineTime = (time: string, today: string) => `${dayOf(time, today)} ${hourOf(time)}`.trim();

/** Whether the last line is the user's own, and whether it is new to the user. */
export function markOf({ SenderID, ReceiverID, IsRead }: ChatConversation, me: number | string | undefined) {
  return { isOwn: sameId(SenderID, me), isUnread: sameId(ReceiverID, me) && !Number(IsRead) };
}

/** Whom a room is with, however the list that it was opened from spells it. */
export const otherOf = ({ data }: ChatRoomParams) => ({
  id: String(data.EmployeeId ?? data.Employeeid ?? ''),
  name: data.EmployeeName ?? data.Employeename ?? '',
  unit: data.BusinessUnitName ?? '',
});
