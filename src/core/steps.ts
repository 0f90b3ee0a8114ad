import { failure, isAccepted, mayBeDone, mayHaveArrived } from './result';

interface Done {
  what: string;
  first: unknown;
}

/** A look whether what was sent has arrived: resolves with what stands for the answer, or with nothing. */
type Look<Answer> = (sent: any) => Promise<Partial<Answer> | undefined>;
/** What is told, or such a look. */
type Lost<Answer> = string | Look<Answer>;

/**
 * What a form stores in several calls, such as a request and then its notice. A second press does only what is missing
 * or was edited since. One for each form: `const [steps] = useState(createSteps)`, or `useSending` where it has to outlast
 * the session together with what is typed.
 *
 *     const lost = 'It may be stored all the same. Please look under "My Requests" first.';
 *     const saved = await steps.do('request', body, (first) => save({ ...body, Id: first?.payload.Id ?? 0 }), lost);
 *     await steps.do('notice', null, () => notify(saved.payload.Id));
 */
export function createSteps() {
  const done = new Map<string, Done>();
  /** What was sent last and got no answer. */
  const unsure = new Map<string, unknown>();
  const keep = (name: string, what: unknown, answer: unknown) => {
    unsure.delete(name);
    done.set(name, { what: textOf(what), first: done.get(name)?.first ?? answer });
  };

  async function settle<Answer>(name: string, look: Look<Answer>) {
    if (!unsure.has(name)) return;
    const sent = unsure.get(name);
    const found = await look(sent);
    unsure.delete(name);
    if (found) keep(name, sent, found);
  }

  return {
    /**
     * Runs unless the same `what` was accepted under this name before. `run` is given the first answer that was, which
     * tells the id of what is to be changed now instead of stored anew; it is also what this resolves with. What is
     * refused, a conflict too, rejects. `lost` is for what got no answer although the firm may have stored it: words that
     * send the user to look, or a function that looks for it before it is sent again.
     */
    async do<Answer = any>(name: string, what: unknown, run: (first?: Answer) => Promise<Answer>, lost?: Lost<Answer>) {
      if (typeof lost === 'function') await settle(name, lost);
      const last = done.get(name);
      const first = last?.first as Answer | undefined;
      // A later change without an answer may have been stored over it.
      if (last?.what === textOf(what) && !unsure.has(name)) return first as Answer;

      const answer = await run(first).catch((refusal) => {
        if (mayHaveArrived(refusal)) unsure.set(name, what);
        const isLost = refusal?.type === 'FAILURE' && mayBeDone(refusal);
        throw isLost && typeof lost === 'string' ? failure(0, { Message: lost }) : refusal;
      });
      const isEnvelope = !!answer && typeof answer === 'object' && 'type' in answer;
      if (isEnvelope && !isAccepted(answer)) throw answer;
      keep(name, what, answer);
      return first ?? answer;
    },

    /** Whether a step was done, as for one of several records. */
    has: (name: string) => done.has(name),

    /** Looks for what got no answer, where more has to be asked before it is sent again. */
    settle,

    /** For a form that stays open for the next request. */
    forget: () => {
      done.clear();
      unsure.clear();
    },
  };
}

const textOf = (what: unknown) => JSON.stringify(what) ?? '';
