import { useState } from 'react';

import { showFlashMessage, whileBusy } from '@/core/messages';
import { inFull } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import { useStore } from '@/core/store';
import type { Id } from '@/core/types';
import { recordsIn } from '@/core/useList';

import { ItineraryHistoryPopup, TicketInfoPopup } from './ItineraryPopups';
import type { Itinerary } from './options';
import { GetItineraryOptionHistory, GetTravelTicketInfo } from './services';
import type { ItineraryChange, TravelTicketInfo } from './types';

/** Shows the changes, and the tickets, of an option: `const [viewHistory, viewTicketInfo, popups] = useOptionPopups(…)`. */
export function useOptionPopups(
  { request, schedule }: Itinerary,
  untold: Id | undefined,
  onApprove: (change: ItineraryChange) => void,
) {
  const userId = useStore((state) => state.userInfo?.EmployeeID ?? 0);
  const [history, setHistory] = useState<ItineraryChange[]>([]);
  const [tickets, setTickets] = useState<TravelTicketInfo[]>([]);
  const [shown, setShown] = useState<'history' | 'tickets'>();
  const close = () => setShown(undefined);
  const ids = [request.TravelRequestId, schedule.TravelScheduleId!] as const;

  const [viewHistory] = useAction(async (option: number) => {
    const { payload } = await GetItineraryOptionHistory(...ids, option);
    const changes = recordsIn(payload?.ListViewTravelTicketHistory);
    if (!changes.length) return showFlashMessage('No history records available');
    setHistory(changes);
    setShown('history');
  });
  const [viewTicketInfo] = useAction(async (option: number) => {
    const { payload } = await whileBusy(() => inFull(GetTravelTicketInfo(...ids, option)));
    const bought = recordsIn(payload?.ListViewTravelTicketInfo);
    if (!bought.length) return showFlashMessage('No ticket information available');
    setTickets(bought);
    setShown('tickets');
  });

  const popups = (
    <>
      <ItineraryHistoryPopup
        history={history}
        employeeId={userId}
        managerId={request.ReportingMgr}
        untold={untold}
        popupVisible={shown === 'history'}
        onApprove={(change) => {
          close();
          onApprove(change);
        }}
        onClose={close}
      />
      <TicketInfoPopup ticketInfo={tickets} popupVisible={shown === 'tickets'} onClose={close} />
    </>
  );
  return [viewHistory, viewTicketInfo, popups] as const;
}
