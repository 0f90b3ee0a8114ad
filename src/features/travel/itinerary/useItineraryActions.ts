import { useState } from 'react';

import { confirm, showFlashMessage } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { sameId } from '@/core/sameId';
import { accepted } from '@/core/sending/accepted';
import { orDone } from '@/core/sending/orDone';
import { isRefused } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import type { Id } from '@/core/types';
import { useKept } from '@/core/useKept';
import { useTyped } from '@/core/useTyped';

import { loadItinerary } from './loadItinerary';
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
  reload: () => void,
) {
  const scheduleId = schedule.TravelScheduleId!;
  const [comments, setComments] = useTyped('comments', '', can.comment);
  /** The option that the user has marked, which the firm does not know of until it is approved. */
  const [marked, setMarked] = useKept<number | null>('marked', null);
  const own = can.isSettled ? undefined : offers.find((offer) => sameId(idOf(offer), marked));
  const isMarked = (offer: Offer) => (own ? offer === own : isSelected(offer));

  const [run, isBusy] = useAction(async (action: () => Promise<unknown>) => {
    await action().finally(reload);
  });
  /** What is done may be offered no more: after a lost answer, nobody could try it again. */
  const isNow = (isDone: (now: Itinerary) => boolean) => async () =>
    isDone(await loadItinerary({ TravelRequest: request, TravelSchedule: schedule }));
  /** The change that the user approves, until the others are told of it. */
  const [untold, setUntold] = useState<Id>();
  const approve = ({ TravelRequestId, TravelScheduleId, TravelItineraryID, ItineraryChangeId }: ItineraryChange) =>
    accepted(PostItineraryUpdateHistory(TravelRequestId, TravelScheduleId, TravelItineraryID, ItineraryChangeId)).catch(
      (refusal) => {
        if (isRefused(refusal)) setUntold(undefined);
        throw refusal;
      },
    );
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
        await accepted(UpdateItineraryStatus(scheduleId, idOf(option), true));
        await orDone(accepted(PostItineraryApprovedRequest(scheduleId, ...notice, 0, 1)), isNow(isApproved));
        showFlashMessage('Selected Itinerary option has been approved.');
        setMarked(null);
        setComments('');
      });
    },
    needMoreOption: () =>
      run(async () => {
        await accepted(PostItineraryRejectRequest(scheduleId, ...notice, 0, 1));
        setComments('');
        RootNavigation.goBack();
      }),
    notifyManager: () =>
      run(async () => {
        await accepted(PostItineraryNotifyRequest(scheduleId, ...notice, 474, 1));
        showFlashMessage('Itinerary options has been sent to Manager for review.');
        setComments('');
      }),
    deleteItinerary: async (offer: Offer) => {
      if (!(await ask('delete'))) return;
      const isGone = isNow(({ offers: left }) => !left.some((one) => sameId(idOf(one), idOf(offer))));
      await run(() => orDone(accepted(PostItineraryDeleteRequest(scheduleId, idOf(offer))), isGone));
    },
    cancelItinerary: async (offer: Offer) => {
      if (!(await ask('cancel'))) return;
      await run(async () => {
        const isFree = isNow(
          ({ offers: now }) => !now.some((one) => sameId(idOf(one), idOf(offer)) && isSelected(one)),
        );
        await orDone(accepted(UpdateItineraryStatus(scheduleId, idOf(offer), false)), isFree);
        setMarked(null);
      });
    },
    untold,
    approveChange: (change: ItineraryChange, onApproved: () => void) =>
      run(async () => {
        setUntold(change.ItineraryChangeId);
        if (!change.ApprovedDate) await approve(change);
        await accepted(PostItineraryChangeNotification(request.TravelRequestId, request.SubmittedFor, '', 491, 1));
        setUntold(undefined);
        showFlashMessage('Itinerary Change has been approved');
        onApproved();
      }),
  };
}
