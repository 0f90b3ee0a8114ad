import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { DocumentList } from '@/component/list/DocumentList';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import { DetailRows, type DetailRow } from '@/component/request/DetailRows';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { downloadFile } from '@/core/files';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/types';
import { recordsIn } from '@/core/useList';

import type { ItineraryChange, TravelTicketInfo } from './types';

const day = (date: string | null | undefined) => formatDate(date, 'DD-MMM-YYYY', 'UTC');

interface ItineraryHistoryPopupProps {
  history: ItineraryChange[];
  employeeId: Id;
  /** The reporting manager, who may approve every change. */
  managerId: Id | null;
  /** An approved change that nobody was told of yet; it can be approved again for that. */
  untold?: Id;
  popupVisible: boolean;
  onApprove: (change: ItineraryChange) => void;
  onClose: () => void;
}

/** How days and fare of the chosen option were changed. */
export function ItineraryHistoryPopup({
  history,
  employeeId,
  managerId,
  untold,
  onApprove,
  ...popup
}: ItineraryHistoryPopupProps) {
  const mayApprove = ({ ApprovedDate, ApproverId, ItineraryChangeId }: ItineraryChange) =>
    (!ApprovedDate || sameId(ItineraryChangeId, untold)) &&
    [managerId, ApproverId].some((id) => sameId(id, employeeId));
  return (
    <CardsPopup
      {...popup}
      title="History"
      cards={history.map((change, index) => [
        ['Sr. No.', index + 1],
        ['Departure/Return', change.DateChangeType],
        ['Change Date', day(change.ChangeDate)],
        ['Old Date', day(change.OldDate)],
        ['Change Fare', `${change.CurrencyCodeText} ${change.ChangeFare}`],
        ['Old Fare', `${change.CurrencyCodeText} ${change.OldFare}`],
        ['Approver', change.ApproverName],
        [
          'Approved Date',
          mayApprove(change) ? (
            <Button small kind="outline" button_title="Approve" onPress={() => onApprove(change)} />
          ) : (
            day(change.ApprovedDate)
          ),
        ],
        ['Comments', change.ReasonForChange],
      ])}
    />
  );
}

interface TicketInfoPopupProps {
  ticketInfo: TravelTicketInfo[];
  popupVisible: boolean;
  onClose: () => void;
}

/** The tickets for the chosen option; it closes when a document is opened. */
export function TicketInfoPopup({ ticketInfo, ...popup }: TicketInfoPopupProps) {
  return (
    <CardsPopup
      {...popup}
      title="Ticket Information"
      cards={ticketInfo.map((ticket, index) => [
        ['Sr. No.', index + 1],
        ['Ticket Number', ticket.TicketNo],
        ['Purchase Date', day(ticket.PurchaseDate)],
        ['Validity in Days', ticket.ValidityInDays],
        ['Booking Ref. No.', ticket.BookingRefNo],
        ['Other Fees/Cost', ticket.OtherFeesCost],
        ['Final Ticket Price', ticket.FinalTicketPrice],
        ['Comments', ticket.BookingComments],
        [
          'Download',
          <DocumentList
            key="documents"
            items={recordsIn(ticket.ListDocumentInfo)}
            keyExtractor={({ DocumentId }) => DocumentId}
            valueExtractor={({ FileName }) => FileName}
            onPress={(document) => {
              downloadFile('TravelAndExpenseURL', document);
              popup.onClose();
            }}
            style={styles.documents}
          />,
        ],
      ])}
    />
  );
}

interface CardsPopupProps {
  title: string;
  cards: DetailRow[][];
  popupVisible: boolean;
  onClose: () => void;
}

function CardsPopup({ title, cards, popupVisible, onClose }: CardsPopupProps): ReactNode {
  const { height } = useWindowDimensions();
  return (
    <PopupFrame visible={popupVisible} title={title} onClose={onClose}>
      <ScrollView style={[styles.scroll, { maxHeight: 0.8 * height - 95 }]} contentContainerStyle={styles.cards}>
        {cards.map((rows, index) => (
          <View key={index} style={styles.card}>
            <DetailRows rows={rows} labelStyle={styles.label} style={styles.rows} />
          </View>
        ))}
      </ScrollView>
    </PopupFrame>
  );
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  cards: { paddingHorizontal: 16, paddingBottom: 16, gap: 12 },
  card: { borderWidth: 1, borderColor: AppConstants.borderColor, borderRadius: 12, overflow: 'hidden' },
  rows: { marginTop: -1, paddingBottom: 0, marginBottom: -1 },
  label: { width: AppConstants.ScaledWidth[124] },
  documents: { flex: 1, minWidth: 0, marginVertical: -12 },
});
