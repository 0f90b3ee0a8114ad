import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Text } from '@/component/basic/Text';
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
  /** Behind the amount, such as its rate; where that is too narrow, below it. */
  note?: string | false;
}

/** An amount with its currency before it. */
export function CurrencyAmount({ currency, value, note, ...amount }: CurrencyAmountProps) {
  const isNarrow = useWindowDimensions().width < 360;
  const words = !!note && (
    <Text kind="caption" style={isNarrow ? styles.below : styles.behind}>
      {note}
    </Text>
  );
  return (
    <View>
      <View style={styles.row}>
        <View style={styles.currency}>
          <LookupField noCaption {...currency} text={currency.text || '--'} />
        </View>
        <AmountInput
          {...amount}
          mandatory
          value={value}
          right={!isNarrow && words}
          style={styles.amount}
          textStyle={!!value && styles.strong}
        />
      </View>
      {isNarrow && words}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  currency: { width: AppConstants.ScaledWidth[96] },
  amount: { flex: 1 },
  behind: { alignSelf: 'center', paddingRight: 8 },
  below: { alignSelf: 'flex-end', marginTop: 4 },
  strong: { fontFamily: AppConstants.mediumFont },
});
