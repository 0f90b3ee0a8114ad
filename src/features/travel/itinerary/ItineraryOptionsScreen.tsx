import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { CardSection } from '@/component/basic/CardSection';
import { Icon } from '@/component/basic/Icon';
import { IconButton } from '@/component/basic/IconButton';
import { Text } from '@/component/basic/Text';
import { EmptyList } from '@/component/list/EmptyList';
import { RecordView } from '@/component/list/RecordView';
import { CommentBox } from '@/component/request/CommentBox';
import { DetailColumns } from '@/component/request/DetailColumns';
import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import { Screen } from '@/component/screen/Screen';
import { Sections } from '@/component/screen/Sections';
import { arrDocumentExts } from '@/controls/attachments';
import { useDocumentField } from '@/controls/DocumentField';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { inFull } from '@/core/result';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes, type Given, type ParamsOf } from '@/core/routes';
import { sameId } from '@/core/sameId';
import { useStore } from '@/core/store';
import { recordsIn, useList } from '@/core/useList';
import { useRecord } from '@/core/useRecord';

import { DeleteTravelDocument, GetTravelDetails } from '../services';
import type { TravelSchedule } from '../types';
import { modeIcon } from '../details/requestSections';
import { isRoundTrip } from './itineraryOption';
import { OfferDetails } from './OfferDetails';
import {
  carriersOf,
  controlsOf,
  idOf,
  offersIn,
  rightsOf,
  scheduleText,
  wayBackOf,
  type Itinerary,
  type Offer,
} from './options';
import { GetItineraryDetails, GetItineraryDocuments, InsertItineraryDocument } from './services';
import { useItineraryActions } from './useItineraryActions';
import { useOptionPopups } from './useOptionPopups';

/** Request, schedule and options as they are now: one without the others would show what is settled as open. */
async function loadItinerary(given: ParamsOf<'ITINERARY_OPTIONS'>): Promise<Itinerary> {
  const { TravelRequest, TravelSchedule } = given;
  const id = TravelSchedule.TravelScheduleId!;
  const [details, options] = await Promise.all([
    inFull(GetTravelDetails(TravelRequest.TravelRequestId, TravelRequest.EmployerId)),
    GetItineraryDetails(TravelRequest.TravelRequestId, id),
  ]);
  const request = recordsIn([details.payload].flat())[0] ?? TravelRequest;
  const isIt = ({ TravelScheduleId }: TravelSchedule) => sameId(TravelScheduleId, id);
  const schedule = recordsIn(request.ListTravelSchedule).find(isIt) ?? TravelSchedule;
  return { request, schedule, offers: offersIn(recordsIn(options.payload)) };
}

/** The ways to travel that are offered for one schedule of a request, and what becomes of them. */
export function ItineraryOptionsScreen({ route }: Given<'ITINERARY_OPTIONS'>) {
  const itinerary = useRecord(() => loadItinerary(route.params), { onFocus: true });
  return (
    <Screen header_title="Itinerary Options">
      <RecordView of={itinerary}>
        {(record) => <Options itinerary={record} reload={itinerary.reloadAfterChange} />}
      </RecordView>
    </Screen>
  );
}

function Options({ itinerary, reload }: { itinerary: Itinerary; reload: () => void }) {
  const { request, schedule, offers } = itinerary;
  const userId = useStore((state) => state.userInfo?.EmployeeID ?? 0);
  const [rights] = useState(rightsOf);
  const can = controlsOf(itinerary, rights, userId);
  const { isMarked, ...act } = useItineraryActions(itinerary, can.isSettled, reload);
  const [open, setOpen] = useState<(string | number)[]>([]);

  const ids = { TravelRequestId: request.TravelRequestId, TravelScheduleId: schedule.TravelScheduleId! };
  const { TravelRequestId, TravelScheduleId } = ids;
  const documents = useList(() => GetItineraryDocuments(TravelRequestId, TravelScheduleId), { onFocus: true });
  const [documentPicker, documentList] = useDocumentField({
    base: 'TravelAndExpenseURL',
    allowedExts: arrDocumentExts,
    maxSizeInMB: 4,
    value: documents.rows,
    onChange: documents.reloadAfterChange,
    link: ({ DocumentId }) => InsertItineraryDocument(TravelRequestId, TravelScheduleId, DocumentId),
    remove: (id) => inFull(DeleteTravelDocument(id)),
    canDelete: can.deleteDocuments,
    asksToDelete: false,
  });

  const [viewHistory, viewTicketInfo, popups] = useOptionPopups(itinerary, (change) =>
    act.approveChange(change, () => setOpen([])),
  );

  const addOption = () =>
    RootNavigation.navigate(Routes.AddItineraryOption, {
      objTravel: request,
      objSchedule: schedule,
      callBack: reload,
    });

  const section = (offer: Offer) => {
    const id = idOf(offer);
    const isChosen = isMarked(offer);
    const isSettled = isChosen && can.isSettled;
    const title = carriersOf(offer);
    const line = offer.length > 1 ? 'Round Trip' : 'One Way';
    const change = { ...ids, TravelItineraryId: id, SubmittedFor: request.SubmittedFor };
    return {
      key: id,
      title,
      line,
      isSelected: isChosen,
      mark: can.select ? (
        <IconButton
          icon={isChosen ? 'check-circle-fill' : 'circle'}
          label={`${isChosen ? 'Selected' : 'Select'} ${title} ${line}`}
          color={AppConstants.buttonColor}
          onPress={() => act.mark(offer)}
        />
      ) : (
        <View style={styles.settled}>
          <Icon
            name={isChosen ? 'check-circle-fill' : 'circle'}
            label={isChosen ? 'Selected' : 'Not selected'}
            color={AppConstants.lightGrayColor}
          />
        </View>
      ),
      left: modeIcon(schedule.TravelModeId),
      buttons: can.delete && (
        <IconButton
          icon="trash"
          label={`Delete ${title} ${line}`}
          color={look.delete}
          onPress={() => act.deleteItinerary(offer)}
        />
      ),
      render: () => (
        <OfferDetails
          offer={offer}
          isMarked={isChosen}
          buttons={[
            isSettled && ['History', () => viewHistory(id)],
            isSettled && ['Ticket Information', () => viewTicketInfo(id)],
            isSettled && can.cancel && ['Cancel', () => act.cancelItinerary(offer), 'delete'],
            isSettled &&
              can.change && [
                'Modify',
                () =>
                  RootNavigation.navigate(Routes.ModifyItineraryOption, {
                    ...change,
                    ReportingManagerId: request.ReportingMgr,
                  }),
              ],
            isSettled && can.change && ['Add Ticket', () => RootNavigation.navigate(Routes.AddTravelTicket, change)],
          ]}
        />
      ),
    };
  };

  return (
    <>
      <KeyboardScroll showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {can.prepare && (
          <View style={styles.preparation}>
            <DetailColumns
              isLast
              items={[
                ['Travel Schedule', scheduleText(schedule), 'wide'],
                isRoundTrip(schedule) && ['Return Travel Schedule', scheduleText(wayBackOf(schedule)), 'wide'],
              ]}
            />
            {documentPicker}
            <Button kind="outline" icon="plus" button_title="Add Itinerary Option" onPress={addOption} />
          </View>
        )}
        <Text role="heading" kind="title">
          Itinerary Options
        </Text>
        <Note
          text={
            can.isChosen
              ? 'Selected Itinerary option and provided option(s) are shown below.'
              : 'Review and select one Itinerary option from the below provided option(s).'
          }
        />
        {offers.length ? (
          <Sections sections={offers.map(section)} open={open} onChange={setOpen} />
        ) : (
          <Nothing text="No itinenary options available" />
        )}

        <Note text="Review Itinerary options from the below provided document(s)." />
        {documents.isLoading || documents.failure ? (
          <EmptyList list={documents} />
        ) : documents.rows.length ? (
          <CardSection style={styles.documents}>{documentList}</CardSection>
        ) : (
          <Nothing text="No itinenary documents available" />
        )}

        {can.comment && (
          <CommentBox
            placeholder="Approver Comments"
            spellCheck
            value={act.comments}
            onChangeText={act.setComments}
            style={styles.comments}
          />
        )}
        {can.approve && (
          <Button button_title="Approve Selected Option" disabled={act.isBusy} onPress={act.approveOption} />
        )}
        {can.askForMore && (
          <Button kind="outline" button_title="Need More Options" disabled={act.isBusy} onPress={act.needMoreOption} />
        )}
        {can.notify && (
          <Button
            kind={can.approve ? 'outline' : 'filled'}
            button_title="Notify Manager for Options"
            disabled={act.isBusy}
            onPress={act.notifyManager}
          />
        )}
      </KeyboardScroll>
      {popups}
    </>
  );
}

const Note = ({ text }: { text: string }) => (
  <Text kind="small" style={styles.note}>
    {text}
  </Text>
);

const Nothing = ({ text }: { text: string }) => (
  <CardSection style={styles.nothing}>
    <Text kind="value">{text}</Text>
  </CardSection>
);

const styles = StyleSheet.create({
  content: { padding: 16, paddingTop: 12, gap: 12 },
  /** Reaches to the header and to the edges. */
  preparation: {
    margin: -16,
    marginTop: -12,
    marginBottom: 4,
    padding: 16,
    paddingTop: 0,
    gap: 12,
    backgroundColor: AppConstants.whiteColor,
  },
  settled: {
    width: AppConstants.ScaledWidth[44],
    height: AppConstants.ScaledHeight[44],
    alignItems: 'center',
    justifyContent: 'center',
  },
  note: { color: look.secondaryText },
  documents: { paddingVertical: 6, paddingHorizontal: 14 },
  nothing: { paddingVertical: 14, paddingHorizontal: 16 },
  comments: { backgroundColor: AppConstants.whiteColor },
});
