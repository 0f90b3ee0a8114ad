import { isUncertain } from './result';

/**
 * For a change that can be seen: when its answer got lost, one looks at once whether it is done all the same, so that
 * nobody is told to try again what is not offered any more:
 *
 *     await orDone(accepted(acknowledge(id)), async () => (await load(id)).IsAcknowledged);
 */
export async function orDone<Answer>(answer: Promise<Answer>, look: () => Promise<unknown>) {
  return answer.catch(async (refusal) => {
    const isThere = isUncertain(refusal) && (await look().catch(() => false));
    if (!isThere) throw refusal;
    return undefined;
  });
}
