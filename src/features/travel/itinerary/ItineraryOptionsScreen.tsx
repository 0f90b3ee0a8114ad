import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { CardSection } from '@/component/basic/CardSection';
import { Text } from '@/component/basic/Text';
import { EmptyList } from '@/component/list/EmptyList';
import { RecordView } from '@/component/list/RecordView';
import { CommentBox } from '@/component/request/CommentBox';
import { DetailColumns } from '@/component/request/DetailColumns';
import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import { Screen } from '@/component/screen/Screen';
import { arrDocumentExts } from '@/controls/documents/attachments';
import { useDocumentField } from '@/controls/documents/DocumentField';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes, type Given } from '@/core/routes';
import { inFull } from '@/core/sending/result';
import { useStore } from '@/core/store';
import { useList, type List } from '@/core/useList';
import { useRecord, type CheckedRecord } from '@/core/useRecord';

import { DeleteTravelDocument } from '../services';
import { isRoundTrip } from './itineraryOption';
import { loadItinerary } from './loadItinerary';
import { OfferList } from './OfferList';
import { controlsOf, rightsOf, scheduleText, wayBackOf, type Itinerary } from './options';
import { GetItineraryDocuments, InsertItineraryDocument } from './services';
import type { ItineraryDocument } from './types';
import { useItineraryActions } from './useItineraryActions';

/** The ways to travel that are offered for one schedule of a request, and what becomes of them. */
export function ItineraryOptionsScreen({ route }: Given<'ITINERARY_OPTIONS'>) {
  const { TravelRequest, TravelSchedule } = route.params;
  const documents = useList(
    () => GetItineraryDocuments(TravelRequest.TravelRequestId, TravelSchedule.TravelScheduleId!),
    { onFocus: true, isQuiet: true, clearOnFailure: true },
  );
  const itinerary = useRecord(() => loadItinerary(route.params), { onFocus: true });
  // Shown at once, so that no button moves away under the finger.
  const [isShown, setShown] = useState(false);
  if (!isShown && !documents.isLoading) setShown(true);
  const both = isShown ? itinerary : { ...itinerary, record: undefined, isLoading: true };
  return (
    <Screen header_title="Itinerary Options">
      <RecordView of={both}>
        {(record) => <Options itinerary={record} documents={documents} shown={itinerary} />}
      </RecordView>
    </Screen>
  );
}

interface OptionsProps {
  itinerary: Itinerary;
  documents: List<ItineraryDocument>;
  /** How the itinerary is loaded. */
  shown: CheckedRecord<Itinerary>;
}

function Options({ itinerary, documents, shown }: OptionsProps) {
  const { request, schedule, offers } = itinerary;
  const userId = useStore((state) => state.userInfo?.EmployeeID ?? 0);
  const [rights] = useState(rightsOf);
  const can = controlsOf(itinerary, rights, userId);
  const act = useItineraryActions(itinerary, can, shown);

  const [documentPicker, documentList] = useDocumentField({
    base: 'TravelAndExpenseURL',
    allowedExts: arrDocumentExts,
    maxSizeInMB: 4,
    value: documents.rows,
    onChange: documents.reloadAfterChange,
    link: ({ DocumentId }) => InsertItineraryDocument(request.TravelRequestId, schedule.TravelScheduleId!, DocumentId),
    remove: (id) => inFull(DeleteTravelDocument(id)),
    canDelete: can.deleteDocuments,
    asksToDelete: false,
  });

  const addOption = () =>
    RootNavigation.navigate(Routes.AddItineraryOption, {
      of: schedule.TravelScheduleId,
      objTravel: request,
      objSchedule: schedule,
      callBack: shown.reloadAfterChange,
    });

  return (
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
        <OfferList itinerary={itinerary} can={can} act={act} />
      ) : (
        <Nothing text="No itinenary options available" />
      )}

      <Note text="Review Itinerary options from the below provided document(s)." />
      {documents.rows.length ? (
        <CardSection style={styles.documents}>{documentList}</CardSection>
      ) : documents.failure || documents.isLoading ? (
        <EmptyList list={documents} />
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
  note: { color: look.secondaryText },
  documents: { paddingVertical: 6, paddingHorizontal: 14 },
  nothing: { paddingVertical: 14, paddingHorizontal: 16 },
  comments: { backgroundColor: AppConstants.whiteColor },
});
