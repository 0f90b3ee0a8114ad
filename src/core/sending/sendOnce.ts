import { confirm } from '../messages';
import type { Lookup } from './known';
import { failure } from './result';
import { createSteps, textOf, type Look } from './steps';
import { useSending } from './useSending';

/**
 * Sends what must not arrive twice. After an attempt without an answer, the next press first looks whether that has
 * arrived, as it was sent:
 *
 *     const sendOnce = useSendOnce('badge');
 *     useNote(() => sendOnce.note(badges), form);
 *     if (!(await sendOnce(form, () => postBadge(form), badges))) return;
 *
 * It resolves with the answer, or with what the look has found when nothing was changed since. Where something was, the
 * user says whether that is to be sent as well; it resolves with nothing when nothing was sent. With a look of one's own
 * there is no second one to send: the user is told once that the first has arrived, and the next press sends the change.
 *
 * The name tells it from others on the same screen: under it, it outlasts the end of a session.
 */
export function useSendOnce(name: string | null) {
  const [sendOnce, begin] = useSending(name, createSendOnce);
  const beginning = (async (...given: Parameters<SendOnce>) => {
    await begin();
    return sendOnce(...given);
  }) as SendOnce;
  return Object.assign(beginning, sendOnce);
}

export type SendOnce = ReturnType<typeof createSendOnce>;

const another = () => 'What you sent last has arrived. Do you want to send this as well?';
const unchanged = 'This has arrived already, as you sent it first. Your changes since were not sent.';
const one = 'this';

export function createSendOnce() {
  const steps = createSteps();

  /** Where something else has arrived than `what`: whether the user wants this one too. */
  async function isWanted<Sent>(what: Sent, { again = another }: Pick<Lookup<any, Sent>, 'again'>) {
    const last = await steps.settle(one);
    if (!last || last.text === textOf(what)) return true;
    if (!(await confirm('Confirm?', `\n${again(last.what, what)}`))) return false;
    steps.forget();
    return true;
  }

  /** `arrived` is told where `look` is no lookup, and something else has arrived than `what`. */
  async function sendOnce<Sent, Answer>(
    what: Sent,
    send: () => Promise<Answer>,
    look: Look<Sent>,
    arrived = unchanged,
  ) {
    if (typeof look === 'object') {
      if (!(await isWanted(what, look))) return undefined;
    } else if (((await steps.settle(one))?.text ?? textOf(what)) !== textOf(what)) {
      steps.forget();
      throw failure(409, { Message: arrived });
    }
    const answer = await steps.do<Answer>(one, what, send, look);
    steps.forget();
    return answer;
  }

  /** Whether this was stored by the last attempt, where more has to be asked before it is sent again. */
  async function hasArrived(what: unknown) {
    const isThere = (await steps.settle(one))?.text === textOf(what);
    if (isThere) steps.forget();
    return isThere;
  }

  const note = (lookup: Lookup<any, any>) => steps.note(one, lookup);
  return Object.assign(sendOnce, { hasArrived, hasSent: steps.hasSent, isWanted, note });
}
