import { isAvailable, lineTime, listTime, markOf, shownName } from './conversation';
import type { ChatConversation } from './types';

test.each([
  ['Ilse Marquardt (MH-0934)', 'Ilse Marquardt'],
  ['Ilse Marquardt', 'Ilse Marquardt'],
  ['Ilse(MH-0934)', 'Ilse'],
  ['Ilse (Purchasing) (MH-0934)', 'Ilse'],
  [null, ''],
])('%s is shown as "%s"', (name, shown) => expect(shownName(name)).toBe(shown));

test.each([
  ['IN', true],
  ['In', true],
  ['Out', false],
  ['', false],
  [undefined, false],
])('presence %s', (presence, isThere) => expect(isAvailable(presence)).toBe(isThere));

test.each([
  ['2026-03-16T01:00', '01:00 AM', '01:00 AM'],
  ['2026-03-15T23:59', 'Yesterday', 'Yesterday 11:59 PM'],
  ['2026-03-14T23:59', '14/03', '14/03 11:59 PM'],
])('on 16 March, %s on the clocks of the device reads "%s"', (local, inList, inRoom) => {
  const utc = new Date(local).toISOString();
  for (const time of [utc, utc.replace('Z', '')]) {
    expect([listTime(time, '2026-03-16'), lineTime(time, '2026-03-16')]).toEqual([inList, inRoom]);
  }
});

test.each([
  [
    { SenderID: '1048', ReceiverID: '305', IsRead: false },
    { isOwn: true, isUnread: false },
  ],
  [
    { SenderID: 305, ReceiverID: '1048', IsRead: false },
    { isOwn: false, isUnread: true },
  ],
  [
    { SenderID: 305, ReceiverID: 1048, IsRead: 1 },
    { isOwn: false, isUnread: false },
  ],
])('of %j the mark is %j', (last, mark) => {
  expect(markOf(last as ChatConversation, 1048)).toEqual(mark);
});
