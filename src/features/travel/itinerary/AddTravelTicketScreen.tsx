import { Field } from '@/component/basic/Field';
import { FieldRow } from '@/component/screen/FieldRow';
import { FormScreen } from '@/component/screen/FormScreen';
import { AmountInput } from '@/controls/AmountInput';
import { DateField } from '@/controls/DateField';
import { arrDocumentExts } from '@/controls/documents/attachments';
import { DocumentField } from '@/controls/documents/DocumentField';
import { showFlashMessage } from '@/core/messages';
import { amountToSend } from '@/core/money';
import { RootNavigation } from '@/core/RootNavigation';
import type { Given } from '@/core/routes';
import type { Lookup } from '@/core/sending/known';
import { useSteps } from '@/core/sending/steps';
import { useAction } from '@/core/sending/useAction';
import { useNote } from '@/core/sending/useSending';
import { useForm, type Checks } from '@/core/useForm';
import { recordsIn } from '@/core/useList';
import { useKept } from '@/core/useKept';

import { insertOnce } from './insertOnce';
import { digitsIn } from './itineraryOption';
import {
  DeleteTravelTicketDocument,
  GetTravelTicketInfo,
  InsertTravelTicketDocument,
  PostTravelTicketInsertRequest,
  PostTravelTicketNotification,
} from './services';
import type { DocumentInfo, TravelTicketInfo } from './types';

const emptyTicket = {
  TicketNo: '',
  PurchaseDate: '',
  ValidityInDays: '',
  BookingRefNo: '',
  OtherFeesCost: '',
  FinalTicketPrice: '',
  BookingComments: '',
};

const ticketChecks = (form: typeof emptyTicket): Checks<typeof emptyTicket> => [
  ['TicketNo', !form.TicketNo.trim(), '\nPlease enter ticket number'],
  ['PurchaseDate', !form.PurchaseDate, '\nPlease select purchase date'],
  ['ValidityInDays', !form.ValidityInDays.trim(), '\nPlease enter validity in days'],
  ['BookingRefNo', !form.BookingRefNo.trim(), '\nPlease enter booking reference number'],
];

/** Tickets have no ids. The firm may have taken away the blanks around what was typed. */
const markOf = ({ TicketNo, BookingRefNo }: Pick<TravelTicketInfo, 'TicketNo' | 'BookingRefNo'>) =>
  [TicketNo, BookingRefNo].map((text) => String(text ?? '').trim()).join(' / ');

/** The ticket that was bought for a chosen option. Its documents belong to the option as soon as they are uploaded. */
export function AddTravelTicketScreen({ route }: Given<'ADD_TRAVEL_TICKET'>) {
  const { TravelRequestId = 0, TravelScheduleId = 0, TravelItineraryId = 0, SubmittedFor = 0 } = route.params;
  const ids = [TravelRequestId, TravelScheduleId, TravelItineraryId] as const;
  const { form, change, passes, reset, text, value } = useForm(emptyTicket);
  const [documents, setDocuments] = useKept<DocumentInfo[]>('documents', []);

  const lookup: Lookup<TravelTicketInfo, typeof emptyTicket, object> = {
    rows: async () => recordsIn((await GetTravelTicketInfo(...ids)).payload?.ListViewTravelTicketInfo),
    id: markOf,
    find: (added, sent) => added.find((ticket) => markOf(ticket) === markOf(sent)),
  };
  const steps = useSteps('steps');
  useNote(() => steps.note('ticket', lookup), form);
  const [save] = useAction(async () => {
    if (!passes(ticketChecks, 'Error')) return;
    const store = () =>
      PostTravelTicketInsertRequest(
        ...ids,
        form.TicketNo,
        `${form.PurchaseDate} 00:00`,
        form.ValidityInDays,
        form.BookingRefNo,
        amountToSend(form.OtherFeesCost),
        amountToSend(form.FinalTicketPrice),
        form.BookingComments,
      );
    await steps.do('ticket', form, insertOnce('ticket', store), lookup);
    await steps.do('notice', null, () => PostTravelTicketNotification(TravelRequestId, SubmittedFor, '', 489, 1));
    showFlashMessage('Travel Itinerary Ticket saved successfully');
    reset();
    RootNavigation.goBack();
  });

  const typed = { autoCorrect: false, autoCapitalize: 'none' } as const;
  return (
    <FormScreen header_title="Add Ticket" button={{ title: 'Save', onPress: save }}>
      <Field label="Ticket Number" mandatory {...typed} {...text('TicketNo')} />
      <DateField label="Ticket Purchase Date" placeholder="Select Purchase Date" mandatory {...value('PurchaseDate')} />
      <Field
        label="Ticket Validity in Days"
        mandatory
        inputMode="numeric"
        maxLength={3}
        {...text('ValidityInDays')}
        onChangeText={(days) => change({ ValidityInDays: digitsIn(days) })}
      />
      <Field label="Booking Ref. No." mandatory {...typed} {...text('BookingRefNo')} />
      <FieldRow>
        <AmountInput label="Other Fees/Cost" {...text('OtherFeesCost')} />
        <AmountInput label="Final Price" {...text('FinalTicketPrice')} />
      </FieldRow>
      <Field label="Comments" {...typed} {...text('BookingComments')} />
      <DocumentField
        base="TravelAndExpenseURL"
        allowedExts={arrDocumentExts}
        maxSizeInMB={4}
        link={({ DocumentId }) => InsertTravelTicketDocument(...ids, DocumentId)}
        remove={DeleteTravelTicketDocument}
        asksToDelete={false}
        value={documents}
        onChange={setDocuments}
      />
    </FormScreen>
  );
}
