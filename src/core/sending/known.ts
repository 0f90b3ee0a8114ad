import { isOnline } from '@/platform/network';

import { whileBusy } from '../messages';
import type { Id } from '../types';

/**
 * How something new is found again when its answer got lost: among the rows that have come since it was sent, never among
 * older ones that look alike.
 */
export interface Lookup<Row, Sent, Found = unknown> {
  rows: () => Promise<Row[]>;
  /** What a row is known by. Where rows have no ids, what they say: equal ones are counted then. */
  id: (row: Row) => Id;
  /** What stands for the answer: picked from the rows that are new, if one equals what was sent. */
  find: (added: Row[], sent: Sent) => Found | false | undefined | Promise<Found | false | undefined>;
  /** Tells the lists apart, where each form has another one, such as that of its day. */
  of?: string;
  /** What `sendOnce` asks when that has arrived, and the form was changed since: whether the new one is wanted too. */
  again?: (sent: Sent, now: Sent) => string;
}

/** Told where nobody knows what there was before, so that nothing can be taken for what was sent. */
export const mayBeStored = 'No answer has come, but it may be stored. Please look in the list first.';

/** A list that was asked for so long ago may have changed by another device. */
const oldAfter = 20_000;
/** Nobody waits for it any longer before something is sent. */
const soon = (asked: Promise<void>) =>
  new Promise<void>((resolve) => {
    const timer = setTimeout(resolve, 5000);
    void asked.then(() => {
      clearTimeout(timer);
      resolve();
    });
  });

/** Which rows the firm has before something new is sent. */
export function createKnown() {
  let noted: { of?: string; at: number; counts: Map<string, number> } | undefined;
  let asking: Promise<void> | undefined;

  async function count({ rows, id, of }: Lookup<any, any>) {
    if (!(await isOnline())) return; // each attempt would say so, while people only type
    const [at, counts] = [Date.now(), new Map<string, number>()];
    for (const row of await rows()) counts.set(String(id(row)), (counts.get(String(id(row))) ?? 0) + 1);
    noted = { of, at, counts };
  }
  const isNoted = (of?: string) => !!noted && noted.of === of;

  /** Asks for the rows while people type, so that they don't wait for it later. It fails silently. */
  function note(lookup: Lookup<any, any>) {
    if (isNoted(lookup.of) && Date.now() - noted!.at < oldAfter) return;
    asking ??= count(lookup)
      .catch(() => {})
      .finally(() => (asking = undefined));
    return asking;
  }

  /** Before it is sent: resolves with how to find it afterwards, or with nothing when nobody knows what there was. */
  async function begin<Row, Sent>(lookup: Lookup<Row, Sent>) {
    const asked = isNoted(lookup.of) ? asking : note(lookup);
    if (asked) await whileBusy(() => soon(asked));
    if (!isNoted(lookup.of)) return undefined;
    const { counts } = noted!;
    return async (sent: Sent) => {
      const left = new Map(counts);
      const isNew = (row: Row) => {
        const one = String(lookup.id(row));
        const count = left.get(one) ?? 0;
        left.set(one, count - 1);
        return count <= 0;
      };
      return lookup.find((await lookup.rows()).filter(isNew), sent);
    };
  }

  return { note, begin };
}
