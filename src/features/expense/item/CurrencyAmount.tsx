import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AmountInput } from '@/controls/AmountInput';
import { LookupField } from '@/controls/LookupField';
import AppConstants from '@/core/AppConstants';
import type { LookupItem } from '@/core/types';
import type { Fault } from '@/core/useForm';

interface CurrencyAmountProps {
  label: string;
  /** The currency; its label is only for screen readers. */
  currency: {
    label: string;
    items: LookupItem[];
    onPressEmpty: (() => void) | null;
    value: number;
    text: string;
    onChange: (id: number, item: LookupItem) => void;
    disabled: boolean;
    fault?: Fault;
  };
  value: string;
  onChangeText: (amount: string) => void;
  disabled: boolean;
  fault?: Fault;
  /** Behind the amount. */
  right?: ReactNode;
}

/** An amount with its currency before it. */
export const CurrencyAmount = ({ currency, value, ...amount }: CurrencyAmountProps) => (
  <View style={styles.row}>
    <View style={styles.currency}>
      <LookupField noCaption {...currency} />
    </View>
    <AmountInput {...amount} mandatory value={value} style={styles.amount} textStyle={!!value && styles.strong} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  currency: { width: AppConstants.ScaledWidth[96] },
  amount: { flex: 1 },
  strong: { fontFamily: AppConstants.mediumFont },
});
