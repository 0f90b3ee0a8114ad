import { useEffect, useSyncExternalStore } from 'react';

import { hearChat, onChatLost } from '@/core/chat/chatSocket';
import { now } from '@/core/dates';
import { emitEvent, onEvent } from '@/core/events';
import { onSignOut } from '@/core/signOut';

import type { ChatConversation, Presence } from './types';

/** What the firm has told over the connection that is open. */
const told = new Map<string, Presence>();
/** What the list of conversations said last, which counts after a break. */
const listed = new Map<string, Presence>();
/** When the conversation had its last line, and on which day that was listed. */
const marks = new Map<string, string>();
const followed = new Set<string>();

onChatLost(() => {
  const ids = [...told.keys()];
  told.clear();
  ids.forEach(tell);
});

onSignOut(() => {
  listed.clear();
  marks.clear();
});

const tell = (id: string, data?: unknown) => emitEvent(`ChatStatusUpdated_${id}`, { data });

/** Once for each colleague, however many places show them. */
function follow(id: string) {
  if (followed.has(id)) return;
  followed.add(id);
  hearChat<{ response?: { status?: Presence } } | null>(`StatusUpdated_${id}`, (data) => {
    told.set(id, data?.response?.status ?? '');
    tell(id, data);
  });
}

/** The list's word counts again with each new line of a conversation, and on another day: who was there may be on leave. */
export function listPresence(conversations: ChatConversation[]) {
  const today = now().format('YYYY-MM-DD');
  for (const { Employeeid, Presence, Time } of conversations) {
    const id = String(Employeeid);
    follow(id);
    const before = presenceOf(id);
    const mark = `${today} ${Time}`;
    if (marks.get(id) !== mark) told.delete(id);
    marks.set(id, mark);
    listed.set(id, Presence);
    if (presenceOf(id) !== before) tell(id);
  }
}

/** Whether a colleague is there; `given` is what is known otherwise. */
export const presenceOf = (id: number | string, given?: Presence) =>
  told.get(String(id)) ?? listed.get(String(id)) ?? given;

export function usePresence(id: number | string, given?: Presence): Presence {
  useEffect(() => follow(String(id)), [id]);
  return useSyncExternalStore(
    (onChange) => onEvent(`ChatStatusUpdated_${id}`, onChange),
    () => presenceOf(id, given),
  );
}
