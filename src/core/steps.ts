import { failure, isAccepted, statusOf } from './result';

interface Done {
  what: string;
  first: unknown;
}

/**
 * What a form stores in several calls, such as a request and then its notice. A second press does only what is missing
 * or was edited since. One for each form: `const [steps] = useState(createSteps)`.
 *
 *     const lost = 'It may be stored all the same. Please look under "My Requests" first.';
 *     const saved = await steps.do('request', body, (first) => save({ ...body, Id: first?.payload.Id ?? 0 }), lost);
 *     await steps.do('notice', null, () => notify(saved.payload.Id));
 */
export function createSteps() {
  const done = new Map<string, Done>();
  return {
    /**
     * Runs unless the same `what` was accepted under this name before. `run` is given the first answer that was, which
     * tells the id of what is to be changed now instead of stored anew; it is also what this resolves with. What is
     * refused, a conflict too, rejects. `lost` is told when no answer came although the firm may have stored it.
     */
    async do<Answer = any>(name: string, what: unknown, run: (first?: Answer) => Promise<Answer>, lost?: string) {
      const now = JSON.stringify(what) ?? '';
      const last = done.get(name);
      const first = last?.first as Answer | undefined;
      if (last?.what === now) return first as Answer;

      const answer = await run(first).catch((refusal) => {
        const isLost = refusal?.type === 'FAILURE' && statusOf(refusal) === 0;
        throw isLost && lost ? failure(0, { Message: lost }) : refusal;
      });
      const isEnvelope = !!answer && typeof answer === 'object' && 'type' in answer;
      if (isEnvelope && !isAccepted(answer)) throw answer;
      done.set(name, { what: now, first: first ?? answer });
      return first ?? answer;
    },

    /** Whether a step was done, as for one of several records. */
    has: (name: string) => done.has(name),

    /** For a form that stays open for the next request. */
    forget: () => done.clear(),
  };
}
