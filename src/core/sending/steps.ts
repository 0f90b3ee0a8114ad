import { whileBusy } from '../messages';
import { createKnown, mayBeStored, type Lookup } from './known';
import { failure, isAccepted, isUncertain } from './result';
import { useSending } from './useSending';

/**
 * How one finds out whether something has arrived although its answer got lost: a `Lookup` for something new, else a look
 * of one's own. Both are given what was sent, and resolve with what stands for the answer.
 */
export type Look<Sent> = Lookup<any, Sent> | ((sent: Sent) => Promise<unknown>);

/** Something that is to be stored once, whatever becomes of the answers. */
export function createStep() {
  /** What the firm has; without a text, nobody knows which of its versions. */
  let done: { what: any; text?: string; answer: any } | undefined;
  /** The last attempt, if it got no clear answer. */
  let lost: { what: unknown; find: () => Promise<unknown> } | undefined;
  const known = createKnown();

  const keep = (what: unknown, answer: unknown) => {
    known.forget();
    done = { what, text: textOf(what), answer: done?.answer ?? answer };
  };

  /** Looks for the last attempt. Resolves with what is stored, and the first answer to it. */
  async function settle() {
    if (lost) {
      const { what, find } = lost;
      const found = await whileBusy(find);
      lost = undefined;
      if (found) keep(what, found);
    }
    return done;
  }

  return {
    settle,

    async do<Sent, Answer>(what: Sent, run: (first?: Answer) => Promise<Answer>, look?: Look<Sent>): Promise<Answer> {
      await settle();
      if (done?.text === textOf(what)) return done.answer;

      const isNew = typeof look === 'object' && !done;
      // What is stored already may well be changed twice.
      const find = typeof look === 'object' ? isNew && (await known.begin(look)) : look;
      const start = async () => {
        const answer: any = await run(done?.answer);
        if (answer?.type && !isAccepted(answer)) throw answer;
        return answer;
      };
      const answer = await start().catch((refusal) => {
        if (!isUncertain(refusal)) throw refusal;
        if (done) done.text = undefined;
        if (find) lost = { what, find: async () => find(what) };
        if (!isNew || find) throw refusal;
        known.forget(); // nothing that is there can be told from it
        throw failure(0, { Message: mayBeStored });
      });
      keep(what, answer);
      return done!.answer;
    },

    /** Notes what there is before something new is sent: for `useNote`. */
    note: (lookup: Pick<Lookup<any, any>, 'rows' | 'id' | 'of'>) => (done ? undefined : known.note(lookup)),

    isDone: () => !!done,

    forget: () => {
      done = undefined;
      lost = undefined;
      known.forget();
    },
  };
}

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
  const steps = new Map<string, ReturnType<typeof createStep>>();
  const step = (name: string) => {
    if (!steps.has(name)) steps.set(name, createStep());
    return steps.get(name)!;
  };

  return {
    /**
     * Runs unless the same `what` was accepted under this name before. `run` is given the first answer that was, which
     * tells the id of what is to be changed now instead of stored anew; it is also what this resolves with. What is
     * refused, a conflict too, rejects.
     */
    do: <Answer = any>(name: string, what: unknown, run: (first?: Answer) => Promise<Answer>, look?: Look<any>) =>
      step(name).do(what, run, look),

    /** Notes what there is before something new is sent: for `useNote`. */
    note: (name: string, lookup: Pick<Lookup<any, any>, 'rows' | 'id' | 'of'>) => step(name).note(lookup),

    /** Whether a step was done, as for one of several records. */
    has: (name: string) => step(name).isDone(),

    /**
     * Looks for what got no answer, where more has to be asked before it is sent again. Resolves with the first answer, if
     * the step is done.
     */
    settle: async (name: string) => (await step(name).settle())?.answer,

    /** For a form that stays open for the next request. */
    forget: () => steps.clear(),
  };
}

export const textOf = (what: unknown) => JSON.stringify(what) ?? '';
