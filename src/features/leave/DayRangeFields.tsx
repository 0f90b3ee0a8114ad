import { StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { DateField, type DateFieldProps } from '@/controls/DateField';

type Bound = Pick<DateFieldProps, 'value' | 'onChange' | 'fault'>;

interface DayRangeFieldsProps extends Pick<DateFieldProps, 'min' | 'max' | 'caption'> {
  from: Bound;
  to: Bound;
}

/** The first and the last day of a request. */
export const DayRangeFields = ({ from, to, ...both }: DayRangeFieldsProps) => (
  <View style={sideBySide.row}>
    <DateField label="From date" placeholder="DD-MMM-YYYY" style={sideBySide.day} {...both} {...from} />
    <DateField label="To date" placeholder="DD-MMM-YYYY" style={sideBySide.day} {...both} {...to} />
  </View>
);

/** On a narrow phone two days stand under each other, or their years would be cut off. */
export const sideBySide = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  day: { flex: 1, minWidth: AppConstants.ScaledWidth[150] },
  time: { flex: 1 },
});
