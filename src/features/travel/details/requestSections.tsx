import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { DocumentList } from '@/component/list/DocumentList';
import { DetailColumns, type DetailColumn } from '@/component/request/DetailColumns';
import { formatDate } from '@/core/dates';
import { downloadFile } from '@/core/files';
import { formatAmountText, toHundredths } from '@/core/money';
import type { Fault } from '@/core/useForm';
import { recordsIn } from '@/core/useList';

import { AmountInput } from '@/controls/AmountInput';
import type { TravelAccommodation, TravelAdvance, Traveller, TravelRequestView, TravelSchedule } from '../types';
import type { AdvanceAmounts } from './actions';

/** What was asked for, by whom, and where it stands. */
export function requestDetails(
  request: TravelRequestView,
  costCenter: string | undefined,
): (DetailColumn | false | undefined)[] {
  const isForClient = String(request.WorkTypeId) === '161';
  return [
    ['Request Id', request.CustomTravelReqId, 'strong'],
    ['Status', request.RequestStatus, 'strong'],
    ['Name', request.EmployeeName],
    ['Employee ID', request.EmploymentNumber],
    ['Designation', request.EmpDesignation],
    ['Grade', request.GradeName],
    ['Travel Type', request.TravelType],
    String(request.TravelTypeId) === '152' && ['Travel Country', request.CountryName],
    ['Travel Purpose', request.TravelPurpose],
    ['Bill To ', request.BillTo === 'Organisation' ? 'Organization' : request.BillTo],
    ['Work Type', request.WorkType],
    isForClient && ['Client Name', request.ClientName || '--'],
    isForClient && ['Contact Person', request.ClientContactName || '--'],
    isForClient && ['Contact Number', request.ClientContactNumber || '--'],
    isForClient && costCenter !== undefined && ['Cost Center', costCenter || '--'],
    ['Description', request.TravelDescription],
  ];
}

const plainDay = (day: string | null) => formatDate(day, 'YYYY-MM-DD', 'written');
const shownDay = (day: string | null) => formatDate(day, 'DD-MMM-YYYY', 'device');

interface TravellerDetailsProps {
  traveller: Traveller;
  /** Whether the traveller can still be changed below. */
  isInForm?: boolean;
}

export const TravellerDetails = ({ traveller, isInForm = false }: TravellerDetailsProps) => (
  <DetailColumns
    isLast
    items={[
      ['Name', traveller.FullName],
      ['Relation', traveller.Relation],
      ['Date of Birth', plainDay(traveller.BirthDate)],
      ['Gender', traveller.Gender],
      ['Passport No.', traveller.PassportNumber],
      ['Passport Expiry', plainDay(traveller.PassportExpiryDate)],
      ['Visa Type', traveller.VisaType],
      [isInForm ? 'Visa Expiry' : 'Visa Expiray', plainDay(traveller.VisaExpiryDate)],
      [
        'Documents',
        <DocumentList
          key="documents"
          items={recordsIn(traveller.ListDocumentInfo)}
          keyExtractor={({ DocumentId }) => DocumentId}
          valueExtractor={({ FileName }) => FileName}
          onPress={(document) => downloadFile('TravelAndExpenseURL', document)}
          canDownload={!isInForm}
        />,
        'wide',
      ],
    ]}
  />
);

interface AdvanceDetailsProps {
  advance: TravelAdvance;
  amounts: AdvanceAmounts;
  /** Which of the amounts can be typed. */
  changes: { AmountSanctioned: boolean; AmountPaid: boolean };
  faultOf: (field: 'AmountSanctioned' | 'AmountPaid') => Fault | undefined;
  updateExpenseType: (field: 'AmountSanctioned' | 'AmountPaid', text: string) => void;
}

export function AdvanceDetails({ advance, amounts, changes, faultOf, updateExpenseType }: AdvanceDetailsProps) {
  const { Currency } = advance;
  const amount = (field: 'AmountSanctioned' | 'AmountPaid', label: string, inputLabel: string): DetailColumn =>
    changes[field]
      ? [
          '',
          <AmountInput
            key={field}
            label={inputLabel}
            keepsCaption
            value={amounts[field]}
            onChangeText={(text) => updateExpenseType(field, text)}
            fault={faultOf(field)}
          />,
        ]
      : [label, toHundredths(advance[field]) ? `${Currency} ${formatAmountText(advance[field])}` : '--'];
  return (
    <DetailColumns
      isLast
      items={[
        ['Requested Amount', `${Currency} ${formatAmountText(advance.AdvanceAmtRequired)}`, 'strong'],
        amount('AmountSanctioned', 'Approved Amount', 'Advance Amount'),
        amount('AmountPaid', 'Paid Amount', 'Paid Amount'),
        ['Advance Payment Mode', advance.PaymentMode],
      ]}
    />
  );
}

interface ScheduleDetailsProps {
  schedule: TravelSchedule;
  /** What can be pressed below, by its words; an empty one is left out. */
  buttons: [title: string, onPress: () => void][];
}

const hasReturn = ({ BookReturnTicket }: TravelSchedule) => String(BookReturnTicket).toUpperCase() === 'Y';

/** "Aarhaven - Porto, Porto - Aarhaven" */
export const routeOf = (schedule: TravelSchedule) =>
  `${schedule.LeavingFrom} - ${schedule.LeavingTo}` +
  (hasReturn(schedule) ? `, ${schedule.ReturnLeavingFrom} - ${schedule.ReturnLeavingTo}` : '');

export const ScheduleDetails = ({ schedule, buttons }: ScheduleDetailsProps) => {
  const isReturn = hasReturn(schedule);
  const offered = buttons.filter(([title]) => title);
  return (
    <View>
      <DetailColumns
        isLast={!offered.length}
        items={[
          ['Depart On', shownDay(schedule.DepartOn)],
          ['Arrive On', shownDay(schedule.ArriveOn)],
          ['Travel Mode', schedule.TravelMode],
          ['Travel Class', schedule.TravelClass],
          ['Booking Preference', Number(schedule.BookingPrefId) === 2 ? 'Self' : 'Required Booking'],
          ['Comments', schedule.Reason],
          isReturn && ['Return Depart On', shownDay(schedule.ReturnDepartOn)],
          isReturn && ['Return Arrive On', shownDay(schedule.ReturnArriveOn)],
          isReturn && ['Return Travel Mode', schedule.ReturnTravelMode],
          isReturn && ['Return Travel Class', schedule.ReturnTravelClass],
        ]}
      />
      {offered.map(([title, onPress]) => (
        <Button key={title} small kind="outline" button_title={title} onPress={onPress} buttonStyle={styles.button} />
      ))}
    </View>
  );
};

export const StayDetails = ({ stay }: { stay: TravelAccommodation }) => (
  <DetailColumns
    isLast
    items={[
      ['From', shownDay(stay.StayFrom)],
      ['To', shownDay(stay.StayTo)],
      ['City Category', stay.CityCategory],
      ['Accommodation Type', stay.StayType],
      ['Accommodation Preference', stay.StayPrefDesc],
      ['Booking Preference', Number(stay.BookingPrefId) === 1 ? 'Booking Required' : 'Self'],
    ]}
  />
);

const styles = StyleSheet.create({ button: { marginTop: 12 } });
