import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { CalendarList } from '@/component/calendar/CalendarList';
import { useMonth } from '@/component/calendar/useMonth';
import { Donut } from '@/component/charts/Donut';
import { partLook } from '@/component/charts/partLook';
import { EmptyList } from '@/component/list/EmptyList';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { useList, type List } from '@/core/useList';
import { useToday } from '@/core/useToday';

import { ViewSwitch } from './ViewSwitch';
import { absences, countDays, markDays } from './attendanceMonth';
import { GetEmployeeAttendanceDetails } from './services';
import type { AttendanceDay } from './types';

interface AttendanceMonthCalendarProps {
  userId: number | string;
  /** A day was chosen on which nothing is entered yet, or today; as "2026-03-11". */
  onDateSelected: (day: string) => void;
}

const views = [
  { name: 'list', icon: 'list-bullets', label: 'Days of absence' },
  { name: 'chart', icon: 'chart-donut', label: 'Chart' },
] as const;

/** Somebody's attendance month by month: the calendar, and below it the days of absence or how many there were. */
export function AttendanceMonthCalendar({ userId, onDateSelected }: AttendanceMonthCalendarProps) {
  const today = useToday();
  const [month, turnTo] = useMonth();
  const days = useList(() => GetEmployeeAttendanceDetails(month, userId), {
    of: `${userId} ${month}`,
    onFocus: true, // something may have been applied for
  });
  const { height } = useWindowDimensions();
  const [view, setView] = useState<(typeof views)[number]['name']>('list');

  return (
    <ScrollView style={styles.page}>
      <CalendarList
        horizontal
        pagingEnabled
        hideExtraDays
        firstDay={1}
        current={`${today.slice(0, 7)}-01`} // left open, it goes on to the next month
        markedDates={markDays(days.rows, today)}
        onDayPress={({ dateString }) => onDateSelected(dateString)}
        onVisibleMonthsChange={turnTo}
      />
      <View style={styles.below}>
        <Legend />
        <ViewSwitch options={views} chosen={view} onChange={setView} />
        {/* A page that was scrolled stays where it is until the month has come. */}
        {days.isLoading && <View style={{ height }} />}
        {!days.isLoading && (view === 'list' ? <Absences days={days} /> : <Counts days={days.rows} />)}
      </View>
    </ScrollView>
  );
}

const meanings = [
  ['Leave', AppConstants.Leave],
  ['HalfDay', AppConstants.HalfDay],
  ['Optional Holiday', AppConstants.OptionalHoliday],
  ['Holiday', AppConstants.Holiday],
  ['Weekoff', AppConstants.WeekOff],
  ['Absent', AppConstants.Absent],
];

const Legend = () => (
  <View style={styles.legend}>
    {meanings.map(([name, color], index) => (
      <View key={name} style={[styles.meaning, index % 3 === 2 && styles.wide]}>
        <View style={[styles.square, { backgroundColor: color }]} />
        <Text style={styles.meaningText}>{name}</Text>
      </View>
    ))}
  </View>
);

function Absences({ days }: { days: List<AttendanceDay> }) {
  const found = absences(days.rows);
  if (!found.length) return <EmptyList list={days} />;
  return found.map(({ day, color, text }, index) => (
    <View key={index} style={styles.absence}>
      <View style={[styles.box, { backgroundColor: color }]}>
        <Text style={[styles.day, { color: partLook(color).text }]}>{day}</Text>
      </View>
      <Text style={styles.reason}>{text}</Text>
    </View>
  ));
}

const Counts = ({ days }: { days: AttendanceDay[] }) => {
  const slices = countDays(days);
  return <View style={styles.chart}>{slices.length > 0 && <Donut slices={slices} />}</View>;
};

const { ScaledPixel } = AppConstants;
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppConstants.whiteColor },
  below: { paddingHorizontal: 16, paddingBottom: 16 },
  legend: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
  meaning: { width: '28%', flexDirection: 'row', alignItems: 'center', gap: 8 },
  wide: { width: '44%' },
  square: { width: 10, height: 10, borderRadius: 2, borderWidth: 1, borderColor: 'rgba(0, 0, 0, 0.12)' },
  meaningText: { fontSize: AppConstants.infoSize, lineHeight: ScaledPixel[18] },
  absence: {
    paddingVertical: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderTopWidth: 1,
    borderColor: look.hairline,
  },
  box: {
    width: ScaledPixel[40],
    height: ScaledPixel[40],
    paddingHorizontal: 6,
    justifyContent: 'center',
    borderRadius: 7,
  },
  day: {
    fontFamily: AppConstants.mediumFont,
    fontSize: AppConstants.labelSize,
    lineHeight: ScaledPixel[14],
    textAlign: 'center',
  },
  reason: { flex: 1, fontSize: AppConstants.inputSize, lineHeight: ScaledPixel[20] },
  chart: { minHeight: 228, alignItems: 'center' },
});
