import { useState } from 'react';

import { changesFrom } from '@/core/changesFrom';
import { confirm, showFlashMessage, whileBusy } from '@/core/messages';
import { amountToChange, removeFormat } from '@/core/money';
import { RootNavigation } from '@/core/RootNavigation';
import { accepted } from '@/core/sending/accepted';
import { orDone } from '@/core/sending/orDone';
import { useSendOnce } from '@/core/sending/sendOnce';
import { useAction } from '@/core/sending/useAction';
import { useStore } from '@/core/store';
import { getTNEConfig } from '@/core/tne/tneConfig';
import type { Id, ServiceResult } from '@/core/types';
import type { Fault } from '@/core/useForm';
import { recordsIn, type Checked } from '@/core/useList';
import { useMarked } from '@/core/useMarked';
import { useTyped } from '@/core/useTyped';

import { askedIn } from '../form/askedIn';
import {
  GetTravelDetails,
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

interface Handled extends Checked<TravelRequestView> {
  request: TravelRequestView;
  offers: ReturnType<typeof offersOf>;
  comments: string;
  clearComments: () => void;
  /** Loads the request again. */
  reload: () => void;
  /** Shows the advance whose amount is wrong. */
  openAdvance: (id: Id) => void;
}

/** What can be done with a request, and the amounts that are typed for it. */
export function useRequestActions({ request, offers, comments, clearComments, reload, ...rest }: Handled) {
  const { isAsShown, openAdvance } = rest;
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

  /** It may be settled all the same, by somebody else or without an answer: the request is shown as it is now. */
  const tried = <Given extends unknown[]>(action: (...given: Given) => Promise<void>) => {
    return (...given: Given) =>
      action(...given).catch((failure) => {
        reload();
        throw failure;
      });
  };
  const isNow = (isDone: (now: TravelRequestView) => boolean | undefined) => async () => {
    const { payload } = await GetTravelDetails(id, employer);
    const [now] = recordsIn([payload].flat());
    return !!now && !!isDone(now);
  };
  const settle = async (sent: Promise<ServiceResult>, words: string, isDone: Parameters<typeof isNow>[0]) => {
    await orDone(accepted(sent), isNow(isDone));
    showFlashMessage(words);
  };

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
        await accepted(UpdateTravelAdvance(id, one.TravelAdvanceID, approved, paid));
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
    await settle(
      PostApproveRequest(id, module, owner, employer, comments, event, 0),
      'Request approved successfully.',
      (now) => !now.CanIApproveReject && !now.IsRejected && !now.IsCancelled,
    );
    forgetTyped();
    reload();
  };
  const rejectRequest = async () => {
    if (!comments.trim()) {
      setMissing({});
      return showFlashMessage('Please enter Comments');
    }
    if (!(await confirm('Alert', '\nDo you want to reject this travel request?'))) return;
    if (!(await isAsShown(askedIn))) return;
    const event = decisionEvent(false, request, userId);
    await settle(
      PostRejectRequest(id, module, owner, employer, comments, event, 0),
      'Request rejected successfully.',
      (now) => now.IsRejected,
    );
    forgetTyped();
    RootNavigation.goBack();
  };

  /** For a popup, which stays open when there was no answer. */
  const cancelOnce = useSendOnce('cancelling');
  const bookOnce = useSendOnce('booking');

  const [run, isBusy] = useAction((action: () => Promise<void>) => tried(action)());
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
      run(async () => {
        const sent = PostAcknowledgeRequest(id, owner, employer, 'Acknowledged', 472);
        await settle(sent, 'Request acknowledged successfully.', (now) => now.IsAcknowledged);
        reload();
      }),
    ticketBooked: () =>
      run(async () => {
        const sent = PostTicketBookedRequest(id, owner, employer, 'Ticket Booked', 487);
        await settle(sent, 'Ticket booked successfully.', (now) => now.IsTicketBooked);
        reload();
      }),
    markAdvancePaid: () =>
      run(async () => {
        if (!passes('AmountPaid')) return;
        await saveAmounts();
        const sent = PostAdvancePaidRequest(id, owner, employer, 'Advance Payment Done', 488);
        await settle(sent, 'Advance paid successfully.', (now) => now.IsPaidRequest);
        setTyped({});
        reload();
      }),

    // For a popup, which tells why it failed and stays open then.
    cancelRequest: tried(async (reason: string) => {
      await cancelOnce(
        null,
        () => PostCancelRequest(id, module, owner, employer, reason, 511, 1),
        isNow((now) => now.IsCancelled),
      );
      showFlashMessage('Request cancelled successfully.');
      reload();
    }),
    accommodationBooked: tried(async (details: string) => {
      await bookOnce(
        details,
        () => PostAccommodationBookedRequest(id, owner, employer, details, 486),
        isNow((now) => now.IsAccomodationDone),
      );
      showFlashMessage('Accommodation booked successfully.');
      reload();
    }),
  };
}
