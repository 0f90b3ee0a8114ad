import { useState } from 'react';

import { showFlashMessage } from '@/core/messages';
import { ifAnswered, isDone } from '@/core/sending/isDone';
import { useAction } from '@/core/sending/useAction';
import type { ServiceResult } from '@/core/types';
import { useForm, type Checks } from '@/core/useForm';
import { getUserInfo } from '@/core/user';

import type { HiringApprovalDecision } from './types';
import { useClosing } from './useClosing';
import type { ShownOffer } from './useOffer';

interface Written {
  comment: string;
  /** Whether anything was typed, even if it is deleted again. */
  isTouched: boolean;
}

interface Answer {
  send: (body: HiringApprovalDecision) => Promise<ServiceResult>;
  done: string;
  failed?: string;
}

interface Options {
  /** What keeps the answer from being sent. */
  checks: (written: Written) => Checks<Written>;
  /** How long after it the screen closes. */
  closesAfter?: number;
  /** What the screen sends beside the rest. */
  also?: Partial<HiringApprovalDecision>;
}

/** A decision on the offer that is shown. It approves nothing that was not seen, and nothing twice. */
export function useOfferDecision(offer: ShownOffer, { checks, closesAfter = 0, also }: Options) {
  const { form, text, change, passes, reset } = useForm<Written>({ comment: '', isTouched: false });
  const [notice, setNotice] = useState('');
  const [isClosing, close] = useClosing(closesAfter);

  const [decide, isDeciding] = useAction(async ({ send, done, failed = 'Failed Submit Data' }: Answer) => {
    setNotice('');
    if (isClosing || !offer.ids || !passes(checks)) return;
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
    if (!(await isDone(send(body).then(ifAnswered), failed))) return offer.loaded.reloadAfterChange();
    showFlashMessage(done);
    reset();
    close();
  });

  return {
    decide,
    /** Nothing can be sent again after a success. */
    disabled: isDeciding || isClosing,
    notice,
    comment: {
      ...text('comment'),
      onChangeText: (comment: string) => change({ comment, isTouched: true }),
    },
  };
}
