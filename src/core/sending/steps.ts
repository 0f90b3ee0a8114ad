import { createKnown, mayBeStored, type Known, type Lookup } from './known';
import { failure, isAccepted, isUnanswered, isUncertain } from './result';
import { useSending } from './useSending';

interface Done {
  what: string;
  first: unknown;
}

/** A look whether a change has arrived: resolves with what stands for the answer, or with nothing. */
type Look<Answer> = (sent: any) => Promise<Partial<Answer> | undefined>;
/** For what got no answer: words that send the user to look, such a look, or a `Lookup` for something new. */
type Lost<Answer> = string | Look<Answer> | Lookup<any, any, Partial<Answer>>;

/**
 * What a form stores in several calls, such as a request and then its notice. A second press does only what is missing
 * or was edited since. One for each form; its name tells it from others on the same screen, and under it, it outlasts the
 * end of a session together with what is typed:
 *
 *     const steps = useSteps('request');
 *     const lookup = { rows: loadOwn, id: ({ Id }) => Id, find: (added, sent) => added.find((row) => isSame(row, sent)) };
 *     useNote(() => steps.note('request', lookup), form);
 *
 *     const saved = await steps.do('request', body, (first) => save({ ...body, Id: first?.Id ?? 0 }), lookup);
 *     await steps.do('notice', null, () => notify(saved.Id));
 */
export function useSteps(name: string | null) {
  const [steps, begin, startAnew] = useSending(name, createSteps);
  const beginning: Steps['do'] = (...given) => {
    begin();
    return steps.do(...given);
  };
  return { ...steps, do: beginning, startAnew };
}

export type Steps = ReturnType<typeof createSteps>;

export function createSteps() {
  const done = new Map<string, Done>();
  /** What was sent last and got no answer. */
  const unsure = new Map<string, unknown>();
  const known = new Map<string, Known>();
  const knownFor = (name: string) => {
    if (!known.has(name)) known.set(name, createKnown());
    return known.get(name)!;
  };
  const keep = (name: string, what: unknown, answer: unknown) => {
    unsure.delete(name);
    known.delete(name);
    done.set(name, { what: textOf(what), first: done.get(name)?.first ?? answer });
  };

  async function settle<Answer>(name: string, look: Exclude<Lost<Answer>, string>) {
    if (!unsure.has(name)) return;
    // Something new that is known by now is changed once more instead.
    if (typeof look === 'object' && done.has(name)) return;
    const sent = unsure.get(name);
    const found = await (typeof look === 'function' ? look(sent) : knownFor(name).find(look, sent));
    unsure.delete(name);
    if (found) keep(name, sent, found);
  }

  /** What is told of a failure; remembers whether one has to look before the next try. */
  function failed(name: string, what: unknown, refusal: any, lost?: Lost<any>) {
    const isNew = typeof lost === 'object' && !done.has(name);
    if (!isUncertain(refusal)) {
      if (isNew) knownFor(name).release();
      return refusal;
    }
    if (isNew && !knownFor(name).isNoted()) {
      known.delete(name); // nothing that is there can be told from it
      return failure(0, { Message: mayBeStored });
    }
    unsure.set(name, what);
    const isLost = refusal?.type === 'FAILURE' && isUnanswered(refusal);
    return isLost && typeof lost === 'string' ? failure(0, { Message: lost }) : refusal;
  }

  return {
    /**
     * Runs unless the same `what` was accepted under this name before. `run` is given the first answer that was, which
     * tells the id of what is to be changed now instead of stored anew; it is also what this resolves with. What is
     * refused, a conflict too, rejects.
     */
    async do<Answer = any>(name: string, what: unknown, run: (first?: Answer) => Promise<Answer>, lost?: Lost<Answer>) {
      if (lost && typeof lost !== 'string') await settle(name, lost);
      const last = done.get(name);
      const first = last?.first as Answer | undefined;
      // A later change without an answer may have been stored over it.
      if (last?.what === textOf(what) && !unsure.has(name)) return first as Answer;

      if (typeof lost === 'object' && !last) await knownFor(name).begin(lost);
      const answer = await run(first).catch((refusal) => {
        throw failed(name, what, refusal, lost);
      });
      const isEnvelope = !!answer && typeof answer === 'object' && 'type' in answer;
      if (isEnvelope && !isAccepted(answer)) throw failed(name, what, answer, lost);
      keep(name, what, answer);
      return first ?? answer;
    },

    /** Notes what there is before something new is sent: for `useNote`. */
    note: (name: string, lookup: Lookup<any, any, any>) => (done.has(name) ? undefined : knownFor(name).note(lookup)),

    /** Whether a step was done, as for one of several records. */
    has: (name: string) => done.has(name),

    /**
     * Looks for what got no answer, where more has to be asked before it is sent again. Resolves with the first answer, if
     * the step is done.
     */
    settle: async <Answer>(name: string, look: Exclude<Lost<Answer>, string>) => {
      await settle(name, look);
      return done.get(name)?.first as Answer | undefined;
    },

    /** For a form that stays open for the next request. */
    forget: () => {
      done.clear();
      unsure.clear();
      known.clear();
    },
  };
}

const textOf = (what: unknown) => JSON.stringify(what) ?? '';
