import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';

import { Pressable } from '../basic/Pressable';
import { calendarTheme, dayLook, type CalendarTheme, type DayState, type MarkedDates } from './dayLook';
import { pickedProps } from '../list/pickedProps';
import { Text } from '../basic/Text';

/** A day as calendars tell it: "2026-03-11". */
export interface CalendarDay {
  dateString: string;
}

interface CalendarDayCellProps {
  date: CalendarDay;
  /** The day's number. */
  children: ReactNode;
  state?: DayState;
  marking?: MarkedDates[string];
  theme?: CalendarTheme;
  onPress?: (day: CalendarDay) => void;
  onLongPress?: (day: CalendarDay) => void;
  tabIndex?: -1;
}

export function CalendarDayCell(props: CalendarDayCellProps) {
  const { date, children, state = '', marking: given, theme = calendarTheme, onPress, onLongPress } = props;
  const marking = given && 'length' in given ? {} : (given ?? {});
  const { background, color, dot, hasCorner, isBold } = dayLook(marking, state, theme);
  const time = marking.showTime && marking.timeValue;
  const name = [formatDate(date.dateString, 'D MMMM YYYY', 'written'), marking.legend, time].filter(Boolean).join(', ');

  return (
    <Pressable
      role="button"
      aria-label={name}
      aria-current={state === 'today' ? 'date' : undefined}
      {...(marking.isTasklane && pickedProps(!!marking.bold))}
      tabIndex={props.tabIndex}
      disabled={marking.disableTouchEvent}
      onPress={() => onPress?.(date)}
      onLongPress={onLongPress && (() => onLongPress(date))}
      style={({ pressed }) => [
        styles.cell,
        { backgroundColor: background },
        pressed && { opacity: marking.activeOpacity ?? 0.5 },
      ]}
    >
      {hasCorner && <View style={marking.legendStyle} />}
      {marking.isTasklane && marking.bold && <View style={styles.ring} />}
      <Text style={[styles.number, theme.dayStyle, { color }, isBold && styles.bold]}>{children}</Text>
      {marking.showTime && <Text style={styles.time}>{marking.timeValue}</Text>}
      {marking.marked && <View style={[styles.dot, theme.dotStyle, { backgroundColor: dot }]} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  cell: { flex: 1, paddingTop: 4, alignItems: 'center' },
  number: { fontSize: AppConstants.inputSize, lineHeight: AppConstants.ScaledPixel[20] },
  bold: { fontFamily: AppConstants.boldFont },
  ring: {
    ...StyleSheet.absoluteFill,
    margin: 1,
    borderWidth: 2,
    borderRadius: 6,
    borderColor: AppConstants.buttonColor,
    pointerEvents: 'none',
  },
  time: {
    height: AppConstants.ScaledPixel[12],
    fontSize: AppConstants.infolabelSize,
    lineHeight: AppConstants.ScaledPixel[12],
    color: AppConstants.blackColor,
  },
  dot: { width: 4, height: 4, marginTop: 1, borderRadius: 2 },
});
