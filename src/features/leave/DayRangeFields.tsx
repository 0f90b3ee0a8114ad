import { StyleSheet, View } from 'react-native';

import { DateField, type Day } from '@/controls/DateField';

import type { DayRange } from './formRules';

interface DayRangeFieldsProps {
  days: DayRange;
  onChange: (days: DayRange) => void;
  min?: Day;
  max?: Day;
}

/** The first and the last day of a request. */
export const DayRangeFields = ({ days, onChange, ...limits }: DayRangeFieldsProps) => (
  <View style={styles.row}>
    <DateField
      label="From date"
      placeholder="DD-MMM-YYYY"
      value={days.from}
      onChange={(from) => onChange({ ...days, from })}
      style={styles.field}
      {...limits}
    />
    <DateField
      label="To date"
      placeholder="DD-MMM-YYYY"
      value={days.to}
      onChange={(to) => onChange({ ...days, to })}
      style={styles.field}
      {...limits}
    />
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 10 }, field: { flex: 1 } });
