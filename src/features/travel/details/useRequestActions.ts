import { useState } from 'react';

import { changesFrom } from '@/core/changesFrom';
import { confirm, showFlashMessage, whileBusy } from '@/core/messages';
import { amountToChange, removeFormat } from '@/core/money';
import { RootNavigation } from '@/core/RootNavigation';
import { useAction } from '@/core/sending/useAction';
import { useChange } from '@/core/sending/useChange';
import { useStore } from '@/core/store';
import { getTNEConfig } from '@/core/tne/tneConfig';
import type { Id } from '@/core/types';
import type { Fault } from '@/core/useForm';
import { recordsIn } from '@/core/useList';
import type { CheckedRecord } from '@/core/useRecord';
import { useMarked } from '@/core/useMarked';
import { useTyped } from '@/core/useTyped';

import { askedIn } from '../form/askedIn';
import {
  PostAccommodationBookedRequest,
  PostAcknowledgeRequest,
  PostAdvancePaidRequest,
  PostApproveRequest,
  PostCancelRequest,
  PostRejectRequest,
  PostTicketBookedRequest,
  UpdateTravelAdvance,
} from '../services';
import type { TravelAdvance, TravelRequestView } from '../types';
import { decisionEvent, faultOf, moduleOf, type AdvanceAmounts, type offersOf } from './actions';

type AmountField = 'AmountSanctioned' | 'AmountPaid';

interface Handled {
  request: TravelRequestView;
  /** How it is loaded. */
  shown: CheckedRecord<TravelRequestView>;
  offers: ReturnType<typeof offersOf>;
  comments: string;
  clearComments: () => void;
  /** Shows the advance whose amount is wrong. */
  openAdvance: (id: Id) => void;
}

/** What can be done with a request, and the amounts that are typed for it. */
export function useRequestActions({ request, shown, offers, comments, clearComments, openAdvance }: Handled) {
  const { isAsShown } = shown;
  const userId = useStore((state) => state.userInfo?.EmployeeID ?? '');
  const { isMultipleWorkFlow } = useStore(getTNEConfig).MultipleWorkFlow;
  const [typed, setTyped] = useTyped<Record<Id, Partial<Record<AmountField, string>>>>(
    'amounts',
    {},
    offers.changeSanctioned || offers.changePaid,
  );

  const { mark, release, faultOf: amountFault } = useMarked<AmountField>();
  const [missing, setMissing] = useState<Fault>();
  if (missing && comments.trim()) setMissing(undefined);

  // Those that were switched off again are still in the list.
  const advances = request.IsAdvRequired ? recordsIn(request.ListTravelAdvance) : [];
  const storedOf = ({ AmountSanctioned, AmountPaid }: TravelAdvance) => ({
    AmountSanctioned: amountToChange(AmountSanctioned),
    AmountPaid: amountToChange(AmountPaid),
  });
  const amounts = advances.map((advance): AdvanceAmounts => {
    const { TravelAdvanceID, AdvanceAmtRequired } = advance;
    return { TravelAdvanceID, AdvanceAmtRequired, ...storedOf(advance), ...typed[TravelAdvanceID] };
  });

  const { TravelRequestId: id, SubmittedFor: owner, EmployerId: employer } = request;
  const module = moduleOf(request, isMultipleWorkFlow);

  const change = useChange(shown);

  const passes = (field: AmountField) => {
    const fault = faultOf(amounts, field);
    if (!fault) return true;
    openAdvance(fault.id);
    mark(fault.id, field);
    showFlashMessage(fault.words);
    return false;
  };
  const saveAmounts = () =>
    whileBusy(async () => {
      for (const one of amounts) {
        const [approved, paid] = [removeFormat(one.AmountSanctioned), removeFormat(one.AmountPaid)];
        await change(UpdateTravelAdvance(id, one.TravelAdvanceID, approved, paid), { isStep: true });
      }
    });

  const forgetTyped = () => {
    setTyped({});
    clearComments();
  };

  const approveRequest = async () => {
    if (!passes('AmountSanctioned') || !(await isAsShown(askedIn))) return;
    await saveAmounts();
    const event = decisionEvent(true, request, userId);
    await change(PostApproveRequest(id, module, owner, employer, comments, event, 0), {
      done: 'Request approved successfully.',
      isDone: (now) => !!now && !now.CanIApproveReject && !now.IsRejected && !now.IsCancelled,
    });
    forgetTyped();
  };
  const rejectRequest = async () => {
    if (!comments.trim()) {
      setMissing({});
      return showFlashMessage('Please enter Comments');
    }
    if (!(await confirm('Alert', '\nDo you want to reject this travel request?'))) return;
    if (!(await isAsShown(askedIn))) return;
    const event = decisionEvent(false, request, userId);
    await change(PostRejectRequest(id, module, owner, employer, comments, event, 0), {
      done: 'Request rejected successfully.',
      isDone: (now) => !!now?.IsRejected,
      reloads: false,
    });
    forgetTyped();
    RootNavigation.goBack();
  };

  const [run, isBusy] = useAction((action: () => Promise<unknown>) => action());
  return {
    advances,
    amounts,
    amountFault,
    typeAmount: (advance: TravelAdvance, field: AmountField, text: string) => {
      const { TravelAdvanceID: key } = advance;
      release(key, [field]);
      setTyped((last) => ({ ...last, [key]: changesFrom(storedOf(advance), { ...last[key], [field]: text }) }));
    },

    isBusy,
    commentFault: missing,
    decide: (isApprove: boolean) => run(isApprove ? approveRequest : rejectRequest),
    acknowledgeRequest: () =>
      run(() =>
        change(PostAcknowledgeRequest(id, owner, employer, 'Acknowledged', 472), {
          done: 'Request acknowledged successfully.',
          isDone: (now) => !!now?.IsAcknowledged,
        }),
      ),
    ticketBooked: () =>
      run(() =>
        change(PostTicketBookedRequest(id, owner, employer, 'Ticket Booked', 487), {
          done: 'Ticket booked successfully.',
          isDone: (now) => !!now?.IsTicketBooked,
        }),
      ),
    markAdvancePaid: () =>
      run(async () => {
        if (!passes('AmountPaid')) return;
        await saveAmounts();
        await change(PostAdvancePaidRequest(id, owner, employer, 'Advance Payment Done', 488), {
          done: 'Advance paid successfully.',
          isDone: (now) => !!now?.IsPaidRequest,
        });
        setTyped({});
      }),

    // For a popup, which tells why it failed and stays open then.
    cancelRequest: (reason: string) =>
      change(() => PostCancelRequest(id, module, owner, employer, reason, 511, 1), {
        done: 'Request cancelled successfully.',
        isDone: (now) => !!now?.IsCancelled,
      }),
    accommodationBooked: (details: string) =>
      change(() => PostAccommodationBookedRequest(id, owner, employer, details, 486), {
        done: 'Accommodation booked successfully.',
        isDone: (now) => !!now?.IsAccomodationDone,
      }),
  };
}
