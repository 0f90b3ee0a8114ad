import { accepted } from '@/core/sending/accepted';
import { getUserInfo } from '@/core/user';

import { PostAddWaiverComment } from '../services';
import type { Reason } from './waiver';

/** Sends the reasons for all missed sessions at once. Rejects when one of them was not taken; the others may be stored. */
export async function sendWaivers(TrainingId: number, reasons: (Reason & { id: number })[]) {
  const results = await Promise.allSettled(
    reasons.map(({ id, reason, text }) =>
      accepted(
        PostAddWaiverComment({
          TrainingId,
          EmployeeId: getUserInfo()!.EmployeeID,
          SessionId: id,
          Comment: text ?? null,
          WaiverCategoryCD: reason!,
        }),
      ),
    ),
  );
  return results.map((result) => {
    if (result.status === 'rejected') throw result.reason;
    return result.value;
  })[0];
}
