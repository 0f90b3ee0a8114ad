import type { Id, ServiceResult } from '../types';
import { accepted } from './accepted';
import { isUncertain } from './result';
import { askAgain, useSending } from './useSending';

/**
 * Sends something new that nobody can look up afterwards. After an attempt that may have arrived all the same, the next one
 * asks first, unless it is about something else; it resolves with nothing when the user thinks better of it:
 *
 *     const sendOrAsk = useSendOrAsk('sending', 'HR may have your request already.');
 *     if (!(await sendOrAsk(() => post(request), request.category))) return;
 */
export function useSendOrAsk(name: string, mayBeThere: string) {
  const [sendOrAsk, begin] = useSending(name, createSendOrAsk);
  return async <Payload>(send: () => Promise<ServiceResult<Payload>>, about: Id = '') => {
    await begin();
    return sendOrAsk(send, about, mayBeThere);
  };
}

function createSendOrAsk() {
  const unsure = new Set<Id>();
  const sendOrAsk = async <Payload>(send: () => Promise<ServiceResult<Payload>>, about: Id, mayBeThere: string) => {
    if (unsure.has(about) && !(await askAgain(mayBeThere))) return undefined;
    unsure.add(about);
    const answer = await accepted(send()).catch((refusal) => {
      if (!isUncertain(refusal)) unsure.delete(about);
      throw refusal;
    });
    unsure.delete(about);
    return answer;
  };
  return Object.assign(sendOrAsk, { hasSent: () => unsure.size > 0 });
}
