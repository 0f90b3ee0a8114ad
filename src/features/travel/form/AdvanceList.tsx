import { useState } from 'react';

import { IconButton } from '@/component/basic/IconButton';
import { Text } from '@/component/basic/Text';
import { ListHeading } from '@/component/screen/ListHeading';
import { sectionIcon } from '@/component/screen/sectionIcon';
import { Sections } from '@/component/screen/Sections';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { confirm } from '@/core/messages';
import { formatAmountText } from '@/core/money';
import { failure } from '@/core/sending/result';
import type { FormFields } from '@/core/useForm';
import { useRecord } from '@/core/useRecord';

import { GetCurrency, GetPaymentModes } from '../services';
import type { TravelAdvance, TravelRequestDetails } from '../types';
import { AdvanceAmountPopup } from './AdvanceAmountPopup';
import { itemsOf } from './itemsOf';
import { itemOf } from './schedule';
import { withEntry } from './travelRequest';

async function loadChoices() {
  const [currencyTypes, paymentModes] = await Promise.all([itemsOf(GetCurrency)(), itemsOf(GetPaymentModes)()]);
  if (currencyTypes.length && paymentModes.length) return { currencyTypes, paymentModes };
  throw failure(0, { Message: 'Currencies and payment modes could not be loaded. Please try again.' });
}

/** The money that the owner needs before the journey. */
export function AdvanceList({ request: { form, change } }: { request: FormFields<TravelRequestDetails> }) {
  const choices = useRecord(loadChoices);
  const { currencyTypes = [], paymentModes = [] } = choices.record ?? {};
  /** The advance in the popup; an empty one is new. */
  const [objAdvance, setObjAdvance] = useState<Partial<TravelAdvance>>();

  const open = (advance: Partial<TravelAdvance>) => {
    if (choices.failure) choices.reload();
    setObjAdvance(advance); // the popup waits for its choices
  };
  const save = (advance: TravelAdvance) => {
    change((now) => ({ ListTravelAdvance: withEntry(now.ListTravelAdvance, advance, 'TravelAdvanceID') }));
    setObjAdvance(undefined);
  };
  const remove = async (advance: TravelAdvance) => {
    if (!(await confirm('Confirm?', '\nDo you want to delete the selected advance?'))) return;
    change((now) => ({ ListTravelAdvance: now.ListTravelAdvance.filter((one) => one !== advance) }));
  };

  return (
    <>
      <ListHeading title="Advance Amount" addTitle="Add Amount" onAdd={() => open({})} />
      {!form.ListTravelAdvance.length && <Text kind="small">No records to display</Text>}
      <Sections
        sections={form.ListTravelAdvance.map((advance) => {
          const currency = itemOf(currencyTypes, advance.CurrencyCodeId)?.LookupText ?? advance.Currency ?? '';
          const mode = itemOf(paymentModes, advance.PaymentModeId)?.LookupText ?? advance.PaymentMode ?? '';
          const title = `${currency} ${formatAmountText(advance.AdvanceAmtRequired)} - ${mode}`;
          return {
            key: advance.TravelAdvanceID,
            title,
            left: sectionIcon('money'),
            buttons: (
              <>
                <IconButton {...icon} icon="edit" label={`Edit ${title}`} onPress={() => open(advance)} />
                <IconButton
                  {...icon}
                  icon="trash"
                  color={look.delete}
                  label={`Delete ${title}`}
                  onPress={() => remove(advance)}
                />
              </>
            ),
          };
        })}
      />
      {objAdvance && choices.record && (
        <AdvanceAmountPopup
          {...{ currencyTypes, paymentModes, objAdvance }}
          onClose={() => setObjAdvance(undefined)}
          onSave={save}
        />
      )}
    </>
  );
}

const icon = { size: AppConstants.ScaledPixel[22], color: look.secondaryText };
