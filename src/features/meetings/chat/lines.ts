import { readDate } from '@/core/dates';
import { fromEntities } from '@/core/entities';
import { sameId } from '@/core/sameId';

import type { ChatEntry } from './types';

/** The newest line that was known of a conversation: what comes after it is new. */
export interface Known {
  /** Without one, only the time counts. */
  id?: string;
  time: number;
}

/** A line of the room. */
export interface Line {
  id: string;
  by: string;
  text: string;
  time: string;
  /** Of the user's own: it has not gone out yet, or got lost on the way. */
  state?: 'waiting' | 'lost';
}

/** A line that was written or came in while the room was open. */
export interface LiveLine extends Line {
  known: Known;
  /** When this device had it, which tells the order. */
  at: number;
}

const timeOf = (date: string) => readDate(date, 'UTC').valueOf();

/** What is known by a history; `fallback` is the time of the conversation's last line, as far as that is known. */
export function knownBy(history: ChatEntry[] | undefined, fallback: number): Known {
  if (!history) return { time: fallback };
  const [newest] = history;
  return newest ? { id: String(newest.MessageID), time: timeOf(newest.CreatedDate) } : { time: 0 };
}

function newerThan({ id, time }: Known, history: ChatEntry[]) {
  const place = history.findIndex(({ MessageID }) => String(MessageID) === id);
  return place < 0 ? history.filter((entry) => timeOf(entry.CreatedDate) > time) : history.slice(0, place);
}

/** To compare texts: some firms store them trimmed, and write their signs as entities, the "&" of those too. */
const bare = (text: string) =>
  fromEntities(text.replace(/(amp|#38|#x26);/gi, ''))
    .replace(/\s+/g, ' ')
    .trim();

const entities = /&(\w+|#\d+|#x[\da-f]+);/gi;

/** A text as it was written. Where no sign is left that would be an entity, the firm has written all of them so. */
export function readable(text: string | null | undefined) {
  const given = String(text ?? '');
  return /[<>&]/.test(given.replace(entities, '')) ? given : fromEntities(given);
}

/**
 * What a room shows, the newest line first: the history and, as newer, what that lacks; each line once, though it may have
 * another id there. A lost line stays where it was written. `found` are the live lines that the history has.
 */
export function joinLines(history: ChatEntry[], live: LiveLine[]) {
  const taken = new Set<ChatEntry>();
  const isIn = (line: LiveLine) => {
    const isFree = (entry: ChatEntry) => !taken.has(entry);
    const isSame = (entry: ChatEntry) => sameId(entry.SenderID, line.by) && bare(entry.Message) === bare(line.text);
    const entry =
      history.find((one) => isFree(one) && sameId(one.MessageID, line.id)) ??
      newerThan(line.known, history).findLast((one) => isFree(one) && isSame(one));
    if (entry) taken.add(entry);
    return !!entry;
  };
  const found = live.filter(isIn);
  const lacking = live.filter((line) => !found.includes(line)).sort((a, b) => b.at - a.at);
  const lines: Line[] = lacking.filter(({ state }) => state !== 'lost');
  const lost = lacking.filter(({ state }) => state === 'lost');
  for (const { MessageID, SenderID, Message, CreatedDate } of history) {
    while (lost.length && lost[0].at > timeOf(CreatedDate)) lines.push(lost.shift()!);
    lines.push({ id: String(MessageID), by: String(SenderID), text: readable(Message), time: CreatedDate });
  }
  return { lines: [...lines, ...lost], found: found.map(({ id }) => id) };
}

/** Whether a history belongs to another conversation: others write in it, and this colleague does not. */
export const isForeign = (history: ChatEntry[], colleague: string, me: string) =>
  history.some(({ SenderID }) => ![colleague, me].includes(String(SenderID))) &&
  !history.some(({ SenderID }) => String(SenderID) === colleague);
