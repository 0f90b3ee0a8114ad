import type { ServiceResult } from '../types';
import { accepted } from './accepted';
import { createKnown, mayBeStored, type Lookup } from './known';
import { failure, isUncertain } from './result';
import { useSending } from './useSending';

/** Whether the last attempt is there: a look of one's own, or a `Lookup` for something new. */
export type Look = (() => Promise<boolean>) | Lookup<any, void, boolean>;

/**
 * Sends what must not arrive twice. After an attempt without an answer, the next one looks first whether that has arrived:
 *
 *     const sendOnce = useSendOnce('work');
 *     await sendOnce(() => handIn(work), async () => !!(await load()).submission);
 *
 * For something new, of which there may be an equal older one, the look is a `Lookup`; it also notes what there is while
 * people type:
 *
 *     const lookup = { rows: loadNotes, id: ({ NotesID }) => NotesID, find: (added) => added.some(isSame) };
 *     useNote(() => sendOnce.note(lookup), text);
 *     await sendOnce(() => postNote(text), lookup);
 *
 * Where the user is to hear of it, or more is asked before sending, one looks at the beginning:
 *
 *     if (await sendOnce.hasArrived(look)) return showFlashMessage('…');
 *     await sendOnce(() => handIn(work), look);
 *
 * The name tells it from others on the same screen: under it, it outlasts the end of a session.
 */
export function useSendOnce(name: string | null) {
  const [sendOnce, begin] = useSending(name, createSendOnce);
  const beginning = ((...given: Parameters<SendOnce>) => {
    begin();
    return sendOnce(...given);
  }) as SendOnce;
  return Object.assign(beginning, sendOnce);
}

export type SendOnce = ReturnType<typeof createSendOnce>;

export function createSendOnce() {
  let isUnsure = false;
  const known = createKnown();

  /** Whether the last attempt was stored although nobody heard of it. */
  async function hasArrived(look: Look) {
    const isThere = isUnsure && !!(await (typeof look === 'function' ? look() : known.find(look, undefined)));
    isUnsure = false;
    if (isThere) known.forget();
    return isThere;
  }

  /** Resolves with the answer, or with nothing when the last attempt had arrived. */
  function sendOnce<Payload>(send: () => Promise<ServiceResult<Payload>>): Promise<ServiceResult<Payload>>;
  function sendOnce(send: () => Promise<ServiceResult>, look: Look): Promise<ServiceResult | undefined>;
  async function sendOnce(send: () => Promise<ServiceResult>, look?: Look) {
    if (look && (await hasArrived(look))) return undefined;
    const lookup = typeof look === 'object' ? look : undefined;
    if (lookup) await known.begin(lookup);
    const answer = await accepted(send()).catch((refusal) => {
      isUnsure = isUncertain(refusal);
      if (!isUnsure) known.release();
      if (!isUnsure || !lookup || known.isNoted()) throw refusal;
      isUnsure = false; // nothing that is there can be told from it
      known.forget();
      throw failure(0, { Message: mayBeStored });
    });
    known.forget();
    return answer;
  }

  return Object.assign(sendOnce, { hasArrived, note: known.note });
}
