import { StyleSheet, View } from 'react-native';

import { Field } from '@/component/basic/Field';
import { DetailColumns } from '@/component/request/DetailColumns';
import { FieldRow } from '@/component/screen/FieldRow';
import { AmountInput } from '@/controls/AmountInput';
import { LookupField } from '@/controls/LookupField';
import { belowRoot } from '@/core/belowRoot';
import { formatAmountText, toHundredths } from '@/core/money';
import { useStore } from '@/core/store';
import { getTNEConfig } from '@/core/tne/tneConfig';
import type { LookupItem } from '@/core/types';
import type { Fault } from '@/core/useForm';
import type { List } from '@/core/useList';

import type { PaymentDetails } from '../types';
import type { ItemInput } from './claimRules';

export interface PaymentChoices {
  currencies: List<LookupItem>;
  modes: List<LookupItem>;
}

interface PaymentFieldsProps extends PaymentChoices {
  input: ItemInput;
  faultOf: (field: keyof ItemInput) => Fault | undefined;
  onChange: (part: Partial<ItemInput>) => void;
}

/** How an approved item is paid. */
export function PaymentFields({ input, faultOf, onChange, currencies, modes }: PaymentFieldsProps) {
  const config = useStore(getTNEConfig);
  const typed = (field: 'PaidAmount' | 'PaymentRefNumber' | 'BankTransCharges' | 'AccountantNotes') => ({
    keepsCaption: true,
    value: input[field],
    onChangeText: (text: string) => onChange({ [field]: text }),
    fault: faultOf(field),
  });
  const plain = { autoCorrect: false, autoCapitalize: 'none' } as const;
  return (
    <View style={styles.fields}>
      <FieldRow>
        <LookupField
          label="Currency"
          placeholder="Select Currency"
          mandatory={config.Currency.isValidation}
          disabled={!config.Currency.isValidation}
          {...offered(currencies)}
          value={input.CurrencyCodeId}
          onChange={(CurrencyCodeId) => onChange({ CurrencyCodeId })}
          fault={faultOf('CurrencyCodeId')}
        />
        <AmountInput
          label="Paid Amount"
          mandatory={config.PaidAmount.isValidation}
          disabled={!config.PaidAmount.isValidation}
          {...typed('PaidAmount')}
        />
      </FieldRow>
      <LookupField
        label="Payment Mode"
        placeholder="Select Payment Mode"
        mandatory={config.PaymentMode.isValidation}
        {...offered(modes)}
        value={input.PaymentModeId}
        onChange={(id) => onChange({ PaymentModeId: String(id) })}
        fault={faultOf('PaymentModeId')}
      />
      <Field
        label="Payment Reference #"
        mandatory={config.PaymentReference.isValidation}
        {...plain}
        {...typed('PaymentRefNumber')}
      />
      <AmountInput label="Bank Transaction Charges" {...typed('BankTransCharges')} />
      <Field label="Accountant Notes" {...plain} {...typed('AccountantNotes')} />
    </View>
  );
}

const offered = (list: List<LookupItem>) => ({
  items: belowRoot(list.rows),
  onPressEmpty: list.failure && list.reload,
});

/** The payment as it is stored. */
export function StoredPayment({ payment }: { payment: PaymentDetails }) {
  const { PaidCurrencyCodeText: currency, AmountPaid, BankTransCharges } = payment;
  return (
    <DetailColumns
      items={[
        ['Currency', currency],
        ['Paid Amount', toHundredths(AmountPaid) > 0 ? `${currency} ${formatAmountText(AmountPaid)}` : '--', 'strong'],
        ['Payment Mode', payment.PaidPaymentModeText],
        ['Payment Reference #', payment.PaidRefNumber],
        ['Bank Transaction Charges', `${currency} ${formatAmountText(BankTransCharges)}`],
        ['Accountant Notes', payment.Comments || '--'],
      ]}
    />
  );
}

const styles = StyleSheet.create({ fields: { paddingVertical: 8, gap: 10 } });
