import { isAccepted, statusOf } from '@/core/sending/result';
import { getUserInfo } from '@/core/user';

import { PostAddWaiverComment } from '../services';
import type { Reason } from './waiver';

/**
 * Sends the reasons for all missed sessions at once. Rejects when one of them was not taken; the next try sends only
 * those again.
 */
export function createSender() {
  const stored = new Set<number>();
  /** Without an answer, so that the firm may have them. */
  const lost = new Set<number>();

  async function send(TrainingId: number, { id, reason, text }: Reason & { id: number }) {
    try {
      const result = await PostAddWaiverComment({
        TrainingId,
        EmployeeId: getUserInfo()!.EmployeeID,
        SessionId: id,
        Comment: text ?? null,
        WaiverCategoryCD: reason!,
      });
      if (!isAccepted(result) && !lost.has(id)) throw result;
      stored.add(id);
    } catch (refusal) {
      if (!statusOf(refusal)) lost.add(id);
      throw refusal;
    }
  }

  return async (trainingId: number, reasons: (Reason & { id: number })[]) => {
    const results = await Promise.allSettled(
      reasons.filter(({ id }) => !stored.has(id)).map((reason) => send(trainingId, reason)),
    );
    const refused = results.find(({ status }) => status === 'rejected');
    if (refused) throw (refused as PromiseRejectedResult).reason;
  };
}
