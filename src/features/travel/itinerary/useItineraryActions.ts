import { useState } from 'react';

import { confirm, showFlashMessage } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { sameId } from '@/core/sameId';
import { isRefused } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import { useChange } from '@/core/sending/useChange';
import type { Id } from '@/core/types';
import { useKept } from '@/core/useKept';
import type { CheckedRecord } from '@/core/useRecord';
import { useTyped } from '@/core/useTyped';

import { idOf, isApproved, isSelected, type controlsOf, type Itinerary, type Offer } from './options';
import {
  PostItineraryApprovedRequest,
  PostItineraryChangeNotification,
  PostItineraryDeleteRequest,
  PostItineraryNotifyRequest,
  PostItineraryRejectRequest,
  PostItineraryUpdateHistory,
  UpdateItineraryStatus,
} from './services';
import type { ItineraryChange } from './types';

const ask = (what: string) => confirm('Confirm?', `\nAre you sure, you want to ${what} this itinerary?`);

/**
 * What is decided about the options for a schedule. Whatever comes of it, all is loaded again: somebody else may have
 * been quicker.
 */
export function useItineraryActions(
  { request, schedule, offers }: Itinerary,
  can: ReturnType<typeof controlsOf>,
  shown: CheckedRecord<Itinerary>,
) {
  const scheduleId = schedule.TravelScheduleId!;
  const [comments, setComments] = useTyped('comments', '', can.comment);
  /** The option that the user has marked, which the firm does not know of until it is approved. */
  const [marked, setMarked] = useKept<number | null>('marked', null);
  const own = can.isSettled ? undefined : offers.find((offer) => sameId(idOf(offer), marked));
  const isMarked = (offer: Offer) => (own ? offer === own : isSelected(offer));

  const [run, isBusy] = useAction((action: () => Promise<unknown>) => action());
  const change = useChange(shown);
  /** The change that the user approves, until the others are told of it. */
  const [untold, setUntold] = useState<Id>();
  const approve = ({ TravelRequestId, TravelScheduleId, TravelItineraryID, ItineraryChangeId }: ItineraryChange) =>
    change(PostItineraryUpdateHistory(TravelRequestId, TravelScheduleId, TravelItineraryID, ItineraryChangeId), {
      isStep: true,
    }).catch((refusal) => {
      if (isRefused(refusal)) setUntold(undefined);
      throw refusal;
    });
  const notice = [request.EmployeeID, request.EmployerId, comments] as const;

  return {
    isBusy,
    comments,
    setComments,
    isMarked,
    mark: (offer: Offer) => setMarked(idOf(offer)),

    approveOption: () => {
      const option = offers.find(isMarked);
      if (!option) return showFlashMessage('Please select an Itinerary option');
      return run(async () => {
        await change(UpdateItineraryStatus(scheduleId, idOf(option), true), { isStep: true });
        await change(PostItineraryApprovedRequest(scheduleId, ...notice, 0, 1), {
          done: 'Selected Itinerary option has been approved.',
          isDone: (now) => !!now && isApproved(now),
        });
        setMarked(null);
        setComments('');
      });
    },
    needMoreOption: () =>
      run(async () => {
        await change(PostItineraryRejectRequest(scheduleId, ...notice, 0, 1));
        setComments('');
        RootNavigation.goBack();
      }),
    notifyManager: () =>
      run(async () => {
        await change(PostItineraryNotifyRequest(scheduleId, ...notice, 474, 1), {
          done: 'Itinerary options has been sent to Manager for review.',
        });
        setComments('');
      }),
    deleteItinerary: async (offer: Offer) => {
      if (!(await ask('delete'))) return;
      const isGone = (now?: Itinerary) => !now?.offers.some((one) => sameId(idOf(one), idOf(offer)));
      await run(() => change(PostItineraryDeleteRequest(scheduleId, idOf(offer)), { isDone: isGone }));
    },
    cancelItinerary: async (offer: Offer) => {
      if (!(await ask('cancel'))) return;
      await run(async () => {
        const isFree = (now?: Itinerary) =>
          !now?.offers.some((one) => sameId(idOf(one), idOf(offer)) && isSelected(one));
        await change(UpdateItineraryStatus(scheduleId, idOf(offer), false), { isDone: isFree });
        setMarked(null);
      });
    },
    untold,
    approveChange: (asked: ItineraryChange, onApproved: () => void) =>
      run(async () => {
        setUntold(asked.ItineraryChangeId);
        if (!asked.ApprovedDate) await approve(asked);
        await change(PostItineraryChangeNotification(request.TravelRequestId, request.SubmittedFor, '', 491, 1), {
          done: 'Itinerary Change has been approved',
        });
        setUntold(undefined);
        onApproved();
      }),
  };
}
