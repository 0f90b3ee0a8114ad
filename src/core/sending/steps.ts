import { whileBusy } from '../messages';
import { createKnown, mayBeStored, type Lookup } from './known';
import { failure, isAccepted, isUncertain } from './result';
import { useSending } from './useSending';

/**
 * How one finds out whether something has arrived although its answer got lost: a `Lookup` for something new, else a look
 * of one's own. Both are given what was sent, and resolve with what stands for the answer.
 */
export type Look<Sent> = Lookup<any, Sent> | ((sent: Sent) => Promise<unknown>);

interface Step {
  /** What is stored, and the first answer to it. Without a text, nobody knows which version it is. */
  done?: { what: any; text?: string; answer: any };
  /** What went out last, if it got no clear answer. */
  lost?: { what: unknown; find: () => Promise<unknown> };
  /** Whether something went out that got no clear answer yet. */
  isOpen?: boolean;
  /** What has no `Look` may be sent again. */
  isOnce?: boolean;
  known: ReturnType<typeof createKnown>;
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
export function useSteps(name: string | null): Steps {
  const [steps, begin] = useSending(name, createSteps);
  return {
    ...steps,
    do: async (...given) => {
      await begin();
      return steps.do(...given);
    },
  };
}

export type Steps = ReturnType<typeof createSteps>;

export function createSteps() {
  const steps = new Map<string, Step>();
  const stepOf = (name: string) => {
    const step = steps.get(name) ?? { known: createKnown() };
    steps.set(name, step);
    return step;
  };
  const keep = (step: Step, what: unknown, answer: unknown) => {
    step.known = createKnown(); // what was noted before says nothing of the next one
    step.done = { what, text: textOf(what), answer: step.done?.answer ?? answer };
  };

  /** Looks for what got no answer. Resolves with what is stored, and the first answer to it. */
  async function settle(name: string) {
    const step = stepOf(name);
    if (step.lost) {
      const { what, find } = step.lost;
      const found = await whileBusy(find);
      step.lost = undefined;
      step.isOpen = false;
      if (found) keep(step, what, found);
    }
    return step.done;
  }

  return {
    settle,

    /**
     * Runs unless the same `what` was accepted under this name before. `run` is given the first answer that was, which
     * tells the id of what is to be changed now instead of stored anew; it is also what this resolves with. What is
     * refused, a conflict too, rejects.
     */
    async do<Answer = any>(name: string, what: unknown, run: (first?: Answer) => Promise<Answer>, look?: Look<any>) {
      const done = await settle(name);
      if (done?.text === textOf(what)) return done.answer as Answer;

      const step = stepOf(name);
      const isNew = typeof look === 'object' && !done;
      // What is stored already may well be changed twice.
      const find = typeof look === 'object' ? isNew && (await step.known.begin(look)) : look;
      step.isOpen = true;
      step.isOnce ||= !!look;
      const start = async () => {
        const answer: any = await run(done?.answer);
        if (answer?.type && !isAccepted(answer)) throw answer;
        return answer;
      };
      const answer = await start().catch((refusal) => {
        step.isOpen = isUncertain(refusal);
        if (!step.isOpen) throw refusal;
        if (done) done.text = undefined;
        if (find) step.lost = { what, find: async () => find(what) };
        if (!isNew || find) throw refusal;
        step.known = createKnown(); // nothing that is there can be told from it
        throw failure(0, { Message: mayBeStored });
      });
      keep(step, what, answer);
      return step.done!.answer as Answer;
    },

    /** Notes what there is before something new is sent: for `useNote`. */
    note: (name: string, lookup: Lookup<any, any>) => (stepOf(name).done ? undefined : stepOf(name).known.note(lookup)),

    /** Whether anything is stored, or may be, that must not arrive twice. */
    hasSent: () => [...steps.values()].some(({ done, isOpen, isOnce }) => isOnce && (done || isOpen)),

    /** Whether a step was done, as for one of several records. */
    has: (name: string) => !!stepOf(name).done,

    /** For a form that stays open for the next request. */
    forget: () => steps.clear(),
  };
}

export const textOf = (what: unknown) => JSON.stringify(what) ?? '';
