import { StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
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
  <View style={sideBySide.row}>
    <DateField
      label="From date"
      placeholder="DD-MMM-YYYY"
      value={days.from}
      onChange={(from) => onChange({ ...days, from })}
      style={sideBySide.day}
      {...limits}
    />
    <DateField
      label="To date"
      placeholder="DD-MMM-YYYY"
      value={days.to}
      onChange={(to) => onChange({ ...days, to })}
      style={sideBySide.day}
      {...limits}
    />
  </View>
);

/** On a narrow phone two days stand under each other, or their years would be cut off. */
export const sideBySide = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  day: { flex: 1, minWidth: AppConstants.ScaledWidth[150] },
  time: { flex: 1 },
});
