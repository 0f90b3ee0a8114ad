import { confirm } from '../messages';
import type { ServiceResult } from '../types';
import { accepted } from './accepted';
import { isUncertain } from './result';
import { useSending } from './useSending';

/**
 * Sends something new that nobody can look up afterwards. After an attempt that may have arrived all the same, the next one
 * asks first; it resolves with nothing when the user thinks better of it:
 *
 *     const sendOrAsk = useSendOrAsk('sending', 'HR may have your request already.');
 *     if (!(await sendOrAsk(() => post(request)))) return;
 */
export function useSendOrAsk(name: string, mayBeThere: string) {
  const [sendOrAsk, begin] = useSending(name, createSendOrAsk);
  return <Payload>(send: () => Promise<ServiceResult<Payload>>) => {
    begin();
    return sendOrAsk(send, mayBeThere);
  };
}

function createSendOrAsk() {
  let isUnsure = false;
  return async <Payload>(send: () => Promise<ServiceResult<Payload>>, mayBeThere: string) => {
    const question = `\nThe last attempt got no clear answer: ${mayBeThere}\nDo you want to send it again?`;
    if (isUnsure && !(await confirm('Confirm?', question))) return undefined;
    isUnsure = true;
    const answer = await accepted(send()).catch((refusal) => {
      isUnsure = isUncertain(refusal);
      throw refusal;
    });
    isUnsure = false;
    return answer;
  };
}
