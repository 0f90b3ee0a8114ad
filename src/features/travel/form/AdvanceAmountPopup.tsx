import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import { AmountInput } from '@/controls/AmountInput';
import { LookupField } from '@/controls/LookupField';
import { formatAmountInput, removeFormat } from '@/core/money';
import type { LookupItem } from '@/core/types';
import { useForm, type Checks } from '@/core/useForm';

import type { TravelAdvance } from '../types';
import { newKey } from './travelRequest';

interface AdvanceAmountPopupProps {
  currencyTypes: LookupItem[];
  paymentModes: LookupItem[];
  /** The advance to change; without fields for a new one. */
  objAdvance: Partial<TravelAdvance>;
  onClose: () => void;
  onSave: (advance: TravelAdvance) => void;
}

interface AdvanceForm {
  CurrencyCodeId: number;
  AdvanceAmtRequired: string;
  PaymentModeId: number;
}

const advanceChecks = (form: AdvanceForm): Checks<AdvanceForm> => [
  ['AdvanceAmtRequired', !removeFormat(form.AdvanceAmtRequired), '\nPlease enter amount'],
  ['PaymentModeId', !form.PaymentModeId, '\nPlease select payment mode'],
];

/** Asks for an amount in advance, in which currency and how it is paid. */
export function AdvanceAmountPopup({
  currencyTypes,
  paymentModes,
  objAdvance,
  onClose,
  onSave,
}: AdvanceAmountPopupProps) {
  const { form, isTyped, passes, text, value } = useForm<AdvanceForm>(
    {
      CurrencyCodeId: objAdvance.CurrencyCodeId || currencyTypes[0].LookupId,
      AdvanceAmtRequired: formatAmountInput(objAdvance.AdvanceAmtRequired),
      PaymentModeId: objAdvance.PaymentModeId ?? 0,
    },
    { name: `advance ${objAdvance.TravelAdvanceID ?? ''}` },
  );

  const saveAdvanceAmount = () => {
    Keyboard.dismiss();
    if (!passes(advanceChecks, 'Error')) return;
    onSave({ ...objAdvance, ...form, TravelAdvanceID: objAdvance.TravelAdvanceID ?? newKey() });
  };

  return (
    <PopupFrame visible title="Advance Amount" onClose={onClose} isTyped={isTyped}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.fields}>
        <View style={styles.row}>
          <View style={styles.currency}>
            <LookupField
              label="Currency"
              noCaption
              items={currencyTypes}
              {...value('CurrencyCodeId')}
              text={objAdvance.Currency}
            />
          </View>
          <View style={styles.amount}>
            <AmountInput label="Advance Amount" mandatory {...text('AdvanceAmtRequired')} />
          </View>
        </View>
        <LookupField label="Advance Payment Mode" mandatory items={paymentModes} {...value('PaymentModeId')} />
        <Button button_title="Save" onPress={saveAdvanceAmount} />
      </ScrollView>
    </PopupFrame>
  );
}

const styles = StyleSheet.create({
  fields: { paddingHorizontal: 16, paddingBottom: 16, gap: 12 },
  row: { flexDirection: 'row', gap: 10 },
  currency: { flex: 2 },
  amount: { flex: 3 },
});
