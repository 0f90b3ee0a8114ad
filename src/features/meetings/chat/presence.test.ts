import { emitEvent } from '@/core/events';

import { listPresence, presenceOf } from './presence';
import type { ChatConversation } from './types';

jest.mock('@/core/signOut', () => ({ onSignOut: () => {} }));

const list = (Presence: string, Time: string) =>
  listPresence([{ Employeeid: 305, Presence, Time } as ChatConversation]);
const hear = (status: string) => emitEvent('chat StatusUpdated_305', { response: { status } });

test('what is heard of a colleague counts until the next line of the conversation, or the next day', () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 16, 9) });
  list('Out', '08:00');
  hear('In');
  list('Out', '08:00');
  expect(presenceOf(305)).toBe('In');
  list('Out', '09:00');
  expect(presenceOf(305)).toBe('Out');
  hear('In');
  jest.setSystemTime(new Date(2026, 2, 17, 9));
  list('Out', '09:00');
  expect(presenceOf(305)).toBe('Out');
  jest.useRealTimers();
});
