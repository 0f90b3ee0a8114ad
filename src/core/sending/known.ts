import { isOnline } from '@/platform/network';

import type { Id } from '../types';

/**
 * How something new is found again when its answer got lost: among the rows that have come since it was sent, never among
 * older ones that look alike.
 */
export interface Lookup<Row, Sent, Found> {
  rows: () => Promise<Row[]>;
  /** What a row is known by. Where rows have no ids, what they say: equal ones are counted then. */
  id: (row: Row) => Id;
  /** What stands for the answer: picked from the rows that are new, if one equals what was sent. */
  find: (added: Row[], sent: Sent) => Found | undefined | Promise<Found | undefined>;
}

/** Told where nobody knows what there was before, so that nothing can be taken for what was sent. */
export const mayBeStored = 'No answer has come, but it may be stored. Please look in the list first.';

/** A list that was asked for so long ago may have changed by another device. */
const oldAfter = 20_000;
/** Nobody waits longer for it before something is sent. */
const patience = 5000;

/** Which rows the firm had before something new was sent for the first time. */
export function createKnown() {
  let counts: Map<string, number> | undefined;
  let notedAt = -Infinity;
  let asking: Promise<void> | undefined;
  let isSent = false;

  function note<Row>({ rows, id }: Pick<Lookup<Row, any, any>, 'rows' | 'id'>) {
    if (isSent || Date.now() - notedAt < oldAfter) return asking;
    if (asking) return asking;
    const keep = (list: Row[]) => {
      if (isSent || asking !== asked) return; // what was sent may be among them, or be missing
      counts = new Map();
      for (const row of list) counts.set(String(id(row)), (counts.get(String(id(row))) ?? 0) + 1);
      notedAt = Date.now();
    };
    // Offline, each attempt would say so, while people only type.
    const asked: Promise<void> = isOnline()
      .then((canAsk) => (canAsk ? rows().then(keep) : undefined))
      .catch(() => {})
      .finally(() => {
        if (asking === asked) asking = undefined;
      });
    asking = asked;
    return asking;
  }

  return {
    /** Asks for the rows while people type, so that they don't wait for it later. It fails silently. */
    note,
    /** Before every try; only the first one changes anything. */
    async begin(lookup: Lookup<any, any, any>) {
      if (!isSent && !counts) {
        let timer: ReturnType<typeof setTimeout>;
        const isLate = new Promise((resolve) => {
          timer = setTimeout(resolve, patience);
        });
        await Promise.race([note(lookup), isLate]);
        clearTimeout(timer!);
      }
      isSent = true;
    },
    isNoted: () => !!counts,
    async find<Row, Sent, Found>({ rows, id, find }: Lookup<Row, Sent, Found>, sent: Sent) {
      if (!counts) return undefined;
      const left = new Map(counts);
      const isNew = (row: Row) => {
        const one = String(id(row));
        const count = left.get(one) ?? 0;
        left.set(one, count - 1);
        return count <= 0;
      };
      return find((await rows()).filter(isNew), sent);
    },
    /** The firm has said no: nothing of it is stored. */
    release: () => {
      isSent = false;
    },
    /** For the next one. */
    forget: () => {
      isSent = false;
      counts = undefined;
      notedAt = -Infinity;
      asking = undefined;
    },
  };
}

export type Known = ReturnType<typeof createKnown>;
