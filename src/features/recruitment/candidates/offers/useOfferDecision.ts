import { useState } from 'react';

import { ifAnswered, notSent } from '@/core/sending/result';
import type { Lookup } from '@/core/sending/known';
import { useSendOnce } from '@/core/sending/sendOnce';
import { useAction } from '@/core/sending/useAction';
import { useChange } from '@/core/sending/useChange';
import type { ServiceResult } from '@/core/types';
import { useForm, type Checks } from '@/core/useForm';
import { getUserInfo } from '@/core/user';

import type { HiringApprovalDecision } from './types';
import { useClosing } from './useClosing';
import type { ShownOffer } from './useOffer';

interface Written {
  comment: string;
}

interface Answer {
  send: (body: HiringApprovalDecision) => Promise<ServiceResult>;
  done: string;
  failed?: string;
  /** For what can be sent more than once: how to find it when its answer gets lost. */
  find?: (sent: HiringApprovalDecision) => Lookup<any, HiringApprovalDecision, ServiceResult>;
}

interface Options {
  /** What keeps the answer from being sent; `isTouched` is whether anything was typed, even if it is deleted again. */
  checks: (comment: string, isTouched: boolean) => Checks<Written>;
  /** How long after it the screen closes. */
  closesAfter?: number;
  /** What the screen sends beside the rest. */
  also?: Partial<HiringApprovalDecision>;
}

/** A decision on the offer that is shown. It approves nothing that was not seen, and nothing twice. */
export function useOfferDecision(offer: ShownOffer, { checks, closesAfter = 0, also }: Options) {
  const { form, text, passes, reset } = useForm<Written>({ comment: '' });
  const { onChangeText, ...comment } = text('comment');
  const [isTouched, setTouched] = useState(!!form.comment);
  const sendOnce = useSendOnce('sending');
  const change = useChange(offer.loaded);
  const [notice, setNotice] = useState('');
  const [isClosing, close] = useClosing(closesAfter);

  const [decide, isDeciding] = useAction(async ({ send, done, failed = 'Failed Submit Data', find }: Answer) => {
    setNotice('');
    if (isClosing || !offer.ids || !passes((now) => checks(now.comment, isTouched))) return;
    const changes = await offer.findChanges();
    if (changes.length) {
      const isPay = changes.some((label) => label.includes('CTC'));
      return setNotice(`${isPay ? 'The pay has' : 'The terms have'} changed. Nothing was sent.`);
    }
    const { candidateId, employerId, mappingId } = offer.ids;
    const body: HiringApprovalDecision = {
      RejectionApprovalComments: form.comment,
      RequestType: 'InitiateHiring',
      RequestTransId: candidateId,
      EmployeeId: getUserInfo()!.EmployeeID,
      Employerid: employerId,
      CandidateMappingID: mappingId,
      ...also,
    };
    const post = () => send(body).then(ifAnswered);
    const once = async () => (await sendOnce(body, post, find!(body))) ?? Promise.reject(notSent('Nothing was sent.'));
    await change(find ? once() : post(), { done, failed, reloads: false });
    reset();
    close();
  });

  return {
    decide,
    /** Nothing can be sent again after a success. */
    disabled: isDeciding || isClosing,
    notice,
    comment: {
      ...comment,
      onChangeText: (typed: string) => {
        setTouched(true);
        onChangeText(typed);
      },
    },
  };
}
