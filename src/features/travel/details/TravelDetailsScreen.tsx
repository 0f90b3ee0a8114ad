import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Button } from '@/component/basic/Button';
import { CardSection } from '@/component/basic/CardSection';
import { RecordView } from '@/component/list/RecordView';
import { CommentBox } from '@/component/request/CommentBox';
import { DecisionBar } from '@/component/request/DecisionBar';
import { DetailColumns } from '@/component/request/DetailColumns';
import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import { Screen } from '@/component/screen/Screen';
import { sectionIcon } from '@/component/screen/sectionIcon';
import { Sections } from '@/component/screen/Sections';
import { useTextPopup } from '@/controls/useTextPopup';
import AppConstants from '@/core/AppConstants';
import { formatAmountText } from '@/core/money';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes, type Given } from '@/core/routes';
import { sameId } from '@/core/sameId';
import { accepted } from '@/core/sending/accepted';
import { useAction } from '@/core/sending/useAction';
import { useStore } from '@/core/store';
import { recordsIn } from '@/core/useList';
import { useRecord, type CheckedRecord } from '@/core/useRecord';
import { useTyped } from '@/core/useTyped';

import { GetTravelTicketInfo } from '../itinerary/services';
import { modeIcon } from '../modeIcon';
import { GetTravelDetails } from '../services';
import type { TravelRequestView, TravelSchedule } from '../types';
import { itineraryButton, offersOf, rightsOf } from './actions';
import { Heading } from './Heading';
import {
  AdvanceDetails,
  requestDetails,
  routeOf,
  ScheduleDetails,
  StayDetails,
  TravellerDetails,
} from './requestSections';
import { TicketDocumentsPopup } from './TicketDocumentsPopup';
import { useCostCenter } from './useCostCenter';
import { useRequestActions } from './useRequestActions';

/** One request for a journey, and what the people who handle it can do with it. */
export function TravelDetailsScreen({ route }: Given<'TRAVEL_DETAILS'>) {
  const { TravelRequestId, EmployerId } = route.params.itemDetails;
  const travel = useRecord(() => accepted(GetTravelDetails(TravelRequestId, EmployerId)), { onFocus: true });
  const userId = useStore((state) => state.userInfo?.EmployeeID ?? '');
  const [rights] = useState(rightsOf);
  const canEdit = !!travel.record && offersOf(travel.record, rights, userId).edit;

  return (
    <Screen
      header_title="Travel Details"
      rightIcon={canEdit ? 'edit' : undefined}
      onPressRight={() =>
        RootNavigation.navigate(Routes.CreateTravelRequest, {
          Travel: travel.record,
          of: travel.record?.TravelRequestId,
        })
      }
    >
      <RecordView of={travel}>{(request) => <TravelRequest request={request} shown={travel} />}</RecordView>
    </Screen>
  );
}

type ListName = 'travellers' | 'advances' | 'schedules' | 'stays';

interface TravelRequestProps {
  request: TravelRequestView;
  shown: CheckedRecord<TravelRequestView>;
}

function TravelRequest({ request, shown }: TravelRequestProps) {
  const userId = useStore((state) => state.userInfo?.EmployeeID ?? '');
  const [rights] = useState(rightsOf);
  const offers = offersOf(request, rights, userId);
  const costCenter = useCostCenter(request);

  const [open, setOpen] = useState<Partial<Record<ListName, readonly (string | number)[]>>>({});
  /** Opening a section closes those of the other lists. */
  const sections = (list: ListName) => ({
    open: open[list] ?? [],
    onChange: (keys: (string | number)[]) => setOpen({ [list]: keys }),
  });

  const [comments, setComments] = useTyped('comments', '', offers.comment);
  const [askText, textPopup] = useTextPopup();
  const { advances, amounts, amountFault, typeAmount, ...act } = useRequestActions({
    request,
    offers,
    comments,
    clearComments: () => setComments(''),
    shown,
    openAdvance: (id) => {
      const place = advances.findIndex(({ TravelAdvanceID }) => sameId(TravelAdvanceID, id));
      setOpen((last) => ({ ...last, advances: [place] }));
    },
  });

  const [tickets, setTickets] = useState<{ DocumentId: any; FileName: string }[]>([]);
  const [areTicketsShown, setTicketsShown] = useState(false);
  const [viewTravelTicket] = useAction(async ({ TravelScheduleId, TravelIternary }: TravelSchedule) => {
    const option = TravelIternary?.TravelItineraryId ?? 0;
    const { payload } = await GetTravelTicketInfo(request.TravelRequestId, TravelScheduleId!, option);
    setTickets(recordsIn(payload?.ListViewTravelTicketInfo).flatMap((ticket) => recordsIn(ticket.ListDocumentInfo)));
    setTicketsShown(true);
  });
  const openItinerary = (schedule: TravelSchedule) =>
    RootNavigation.navigate(Routes.ItineraryOptions, {
      TravelRequest: request,
      TravelSchedule: schedule,
      of: schedule.TravelScheduleId,
    });

  const stays = recordsIn(request.ListTravelAccmd);
  return (
    <>
      <KeyboardScroll showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <CardSection style={styles.card}>
          <DetailColumns isLast items={requestDetails(request, costCenter)} />
        </CardSection>

        <Heading title="Traveller List" />
        <Sections
          {...sections('travellers')}
          sections={recordsIn(request.ListTravellers).map((traveller, key) => ({
            key,
            title: traveller.FullName,
            left: sectionIcon('user'),
            render: () => <TravellerDetails traveller={traveller} />,
          }))}
        />

        {advances.length > 0 && (
          <>
            <Heading title="Advance Amount" />
            <Sections
              {...sections('advances')}
              sections={advances.map((advance, key) => ({
                key,
                title: `${advance.Currency} ${formatAmountText(advance.AdvanceAmtRequired)} - ${advance.PaymentMode}`,
                left: sectionIcon('money'),
                render: () => (
                  <AdvanceDetails
                    advance={advance}
                    amounts={amounts[key]}
                    changes={{ AmountSanctioned: offers.changeSanctioned, AmountPaid: offers.changePaid }}
                    faultOf={(field) => amountFault(advance.TravelAdvanceID, field)}
                    updateExpenseType={(field, text) => typeAmount(advance, field, text)}
                  />
                ),
              }))}
            />
          </>
        )}

        <Heading title="Travel Schedules" done={request.IsTicketBooked && ' Ticket Booked'}>
          {offers.bookTickets && (
            <Button small kind="outline" button_title="Ticket Booked" onPress={act.ticketBooked} />
          )}
        </Heading>
        <Sections
          {...sections('schedules')}
          sections={recordsIn(request.ListTravelSchedule).map((schedule, key) => ({
            key,
            title: routeOf(schedule),
            left: modeIcon(schedule.TravelModeId),
            render: () => (
              <ScheduleDetails
                schedule={schedule}
                buttons={[
                  [offers.seeTickets ? 'View Travel Ticket' : '', () => viewTravelTicket(schedule)],
                  [itineraryButton(request, schedule, rights, userId), () => openItinerary(schedule)],
                ]}
              />
            ),
          }))}
        />

        <Heading title="Accommodation" done={request.IsAccomodationDone && ' Accommodation Booked'}>
          {offers.bookStay && (
            <Button
              small
              kind="outline"
              button_title="Accommodation Booked"
              onPress={() =>
                askText({
                  title: 'Enter Accommodation Details',
                  placeholder: 'Enter Accommodation Details',
                  missing: 'Enter Accommodation Details',
                  send: act.accommodationBooked,
                })
              }
            />
          )}
        </Heading>
        <Sections
          {...sections('stays')}
          sections={
            stays.length
              ? stays.map((stay, key) => ({
                  key,
                  title: stay.StayPlace,
                  left: sectionIcon('home'),
                  render: () => <StayDetails stay={stay} />,
                }))
              : [{ key: 'none', title: 'Accommodation is not required' }]
          }
        />

        {offers.comment && (
          <CommentBox
            placeholder="Approver Comments"
            spellCheck
            value={comments}
            fault={act.commentFault}
            onChangeText={setComments}
            style={styles.comments}
          />
        )}
        {offers.cancel && (
          <Button
            kind="outline"
            button_title="CANCEL TRAVEL REQUEST"
            onPress={() =>
              askText({
                title: 'Enter Cancellation Details',
                placeholder: 'Enter Cancellation Reason',
                missing: 'Enter Cancellation Reason',
                send: act.cancelRequest,
              })
            }
          />
        )}
        {offers.decide && <DecisionBar onDecide={act.decide} disabled={act.isBusy} />}
        {offers.acknowledge && (
          <Button button_title="ACKNOWLEDGE TRAVEL REQUEST" disabled={act.isBusy} onPress={act.acknowledgeRequest} />
        )}
        {offers.pay && <Button button_title="ADVANCE PAID" disabled={act.isBusy} onPress={act.markAdvancePaid} />}
      </KeyboardScroll>
      {textPopup}
      <TicketDocumentsPopup arrFiles={tickets} popupVisible={areTicketsShown} onClose={() => setTicketsShown(false)} />
    </>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16, paddingTop: 12, gap: 12 },
  card: { paddingVertical: 8, paddingHorizontal: 12, borderRadius: 12 },
  comments: { backgroundColor: AppConstants.whiteColor },
});
