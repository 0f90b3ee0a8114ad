import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Field } from '@/component/basic/Field';
import { Text } from '@/component/basic/Text';
import { FieldRow } from '@/component/screen/FieldRow';
import { FormScreen } from '@/component/screen/FormScreen';
import { AmountInput } from '@/controls/AmountInput';
import { DateField } from '@/controls/DateField';
import { LookupField } from '@/controls/LookupField';
import { belowRoot } from '@/core/belowRoot';
import { RootNavigation } from '@/core/RootNavigation';
import type { Given } from '@/core/routes';
import { sameId } from '@/core/sameId';
import type { Lookup } from '@/core/sending/known';
import { useSteps } from '@/core/sending/steps';
import { useAction } from '@/core/sending/useAction';
import { useNote } from '@/core/sending/useSending';
import { useStore } from '@/core/store';
import { useForm, type FormFields } from '@/core/useForm';
import { recordsIn, useList } from '@/core/useList';

import { GetCurrency } from '../services';
import { DurationField } from './DurationField';
import { FareSummaryPopup } from './FareSummaryPopup';
import { insertOnce } from './insertOnce';
import {
  emptyOption,
  isRoundTrip,
  isSameOption,
  optionChecks,
  optionToSend,
  ways,
  type OptionForm,
  type Way,
} from './itineraryOption';
import { GetItineraryDetails, PostItineraryInsertRequest } from './services';
import type { ItineraryOption } from './types';

const typed = { autoCorrect: false, autoCapitalize: 'none' } as const;

/** A way to travel that the desk offers for one schedule. */
export function AddItineraryOptionScreen({ route }: Given<'ADD_ITINERARY_OPTION'>) {
  const { objTravel, objSchedule, callBack } = route.params;
  const userId = useStore((state) => state.userInfo?.EmployeeID ?? 0);
  const currencies = useList(GetCurrency);
  const choices = belowRoot(currencies.rows);
  const fields = useForm<OptionForm>(emptyOption(objSchedule));
  const { form, change, passes, reset, text, value } = fields;
  const currency = choices.find(({ LookupId }) => sameId(LookupId, form.CurrencyCodeId));
  const [isSummaryOpen, setSummaryOpen] = useState(false);
  const isReturn = isRoundTrip(objSchedule);

  const lookup: Lookup<ItineraryOption, ReturnType<typeof optionToSend>, { payload: number }> = {
    rows: async () =>
      recordsIn((await GetItineraryDetails(objTravel.TravelRequestId, objSchedule.TravelScheduleId!)).payload),
    id: ({ TravelItineraryId }) => TravelItineraryId,
    find: (added, sent) => {
      const option = added.find((row) => isSameOption(row, sent));
      return option && { payload: option.TravelItineraryId };
    },
  };
  const steps = useSteps('steps');
  useNote(() => steps.note('option', lookup), form);
  const [save] = useAction(async () => {
    Keyboard.dismiss();
    if (!passes(optionChecks(isReturn))) return;
    const option = optionToSend(form, objTravel, objSchedule, currency, Number(userId));
    const store = () => PostItineraryInsertRequest(option);
    const { payload } = await steps.do('option', option, insertOnce('option', store), lookup);
    callBack?.({ ...option, TravelItineraryId: payload });
    reset();
    RootNavigation.goBack();
  });

  return (
    <FormScreen header_title="Add Itinerary Option">
      <WayFields fields={fields} way={ways[0]} />
      {isReturn && (
        <>
          <Heading title="Return Ticket Information" />
          <WayFields fields={fields} way={ways[1]} />
        </>
      )}
      <Heading title="Other Information" />
      <FieldRow>
        <LookupField
          label="Currency"
          placeholder="Select Currency"
          mandatory
          items={choices}
          onPressEmpty={currencies.failure && currencies.reload}
          {...value('CurrencyCodeId')}
        />
        <AmountInput label="Total Fare" mandatory {...text('TravelFare')} />
      </FieldRow>
      <FieldRow>
        <AmountInput label="Date Change Charges" mandatory {...text('DateChangeCharges')} />
        <AmountInput label="Cancellation Charges" mandatory {...text('CancellationCharges')} />
      </FieldRow>
      <FieldRow>
        <Field label="Baggage" mandatory {...typed} {...text('Baggage')} />
        <Field label="Ticketing Dead Line" mandatory {...typed} {...text('TurnAroundTime')} />
      </FieldRow>
      <Field label="Source Of Itinerary Info." {...typed} {...text('Comments')} />
      <Button
        kind="outline"
        icon="money"
        button_title="Fare Summary"
        onPress={() => {
          Keyboard.dismiss();
          setSummaryOpen(true);
        }}
      />
      <Button button_title="SAVE" onPress={save} />
      <FareSummaryPopup
        currency={currency?.LookupText ?? ''}
        arrSummary={form.FareSummaryList}
        popupVisible={isSummaryOpen}
        onClose={() => setSummaryOpen(false)}
        onSave={(FareSummaryList) => {
          setSummaryOpen(false);
          change({ FareSummaryList });
        }}
      />
    </FormScreen>
  );
}

const Heading = ({ title }: { title: string }) => (
  <Text role="heading" kind="title" style={styles.heading}>
    {title}
  </Text>
);

function WayFields({ fields, way }: { fields: FormFields<OptionForm>; way: Way }) {
  const { form, change, text, value } = fields;
  return (
    <>
      <FieldRow>
        <Field label="Source" mandatory {...typed} {...text(way.from)} />
        <Field label="Destination" mandatory {...typed} {...text(way.to)} />
      </FieldRow>
      <FieldRow>
        <DateField
          label="Departure Date"
          placeholder="Select Departure Date"
          mandatory
          withTime
          {...value(way.departure)}
        />
        <DateField label="Arrival Date" placeholder="Select Arrival Date" mandatory withTime {...value(way.arrival)} />
      </FieldRow>
      <FieldRow>
        <DurationField
          label="Total Duration"
          hours={form[way.hours]}
          minutes={form[way.minutes]}
          onChange={(part, typedText) => change({ [way[part]]: typedText })}
          fault={text(way.hours).fault}
        />
        <Field label="Carrier" mandatory {...typed} {...text(way.carrier)} />
      </FieldRow>
      <Field label="Via" {...typed} {...text(way.via)} />
      <FieldRow>
        <DateField label="Via Arrival Date" placeholder="Select Via Arrival Date" withTime {...value(way.viaArrival)} />
        <DateField
          label="Via Departure Date"
          placeholder="Select Via Departure Date"
          withTime
          {...value(way.viaDeparture)}
        />
      </FieldRow>
    </>
  );
}

const styles = StyleSheet.create({ heading: { marginTop: 10 } });
