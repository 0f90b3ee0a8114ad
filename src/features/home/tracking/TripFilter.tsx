import { StyleSheet, View } from 'react-native';

import { IconButton } from '@/component/basic/IconButton';
import { DateField } from '@/controls/DateField';
import { TimeField } from '@/controls/TimeField';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { useClock } from '@/core/useToday';

import type { Span } from './trips';

interface TripFilterProps {
  span: Span;
  onChange: (span: Span) => void;
  /** Whether a part of the day can be chosen. */
  hasTimes: boolean;
  onRefresh: () => void;
}

/** Floats over the map: which day is shown, and which part of it. */
export function TripFilter({ span, onChange, hasTimes, onRefresh }: TripFilterProps) {
  const { start, end } = span;
  const clock = useClock();
  // The time that was picked last stays when they exclude each other.
  const pickStart = (time: string) => onChange({ ...span, start: time, end: end > time ? end : '' });
  const pickEnd = (time: string) => onChange({ ...span, start: time > start ? start : '', end: time });
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <DateField
          label="Date"
          value={span.day}
          format="DD-MM-YYYY"
          onChange={(day) => onChange({ ...span, day })}
          style={styles.field}
        />
        <IconButton
          label="Refresh"
          icon="arrow-clockwise"
          color={AppConstants.buttonColor}
          onPress={onRefresh}
          style={styles.refresh}
        />
      </View>
      {hasTimes && (
        <View style={styles.row}>
          <View style={styles.hairline} />
          <TimeField label="Start Time" value={start} format="hh:mm A" onChange={pickStart} style={styles.field} />
          <View style={styles.line} />
          <TimeField
            label="End Time"
            value={end}
            format="hh:mm A"
            min={start || clock}
            onChange={pickEnd}
            style={styles.field}
          />
        </View>
      )}
    </View>
  );
}

const { ScaledHeight } = AppConstants;
const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    top: 12,
    left: 16,
    right: 16,
    paddingHorizontal: 2,
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.floatingShadow,
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  hairline: { position: 'absolute', top: 0, left: 14, right: 14, height: 1, backgroundColor: look.hairline },
  field: { flex: 1, minHeight: ScaledHeight[50], borderColor: 'transparent', backgroundColor: 'transparent' },
  refresh: { marginRight: 10 },
  line: { width: 1, height: 26, backgroundColor: look.hairline },
});
