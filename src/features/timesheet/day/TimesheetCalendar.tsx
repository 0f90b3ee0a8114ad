import { useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/component/basic/Text';
import { CalendarList, type CalendarListHandle } from '@/component/calendar/CalendarList';
import { useMonth } from '@/component/calendar/useMonth';
import AppConstants from '@/core/AppConstants';
import { useStore } from '@/core/store';
import { useRecord } from '@/core/useRecord';
import { useToday } from '@/core/useToday';
import { onReturn } from '@/platform/appState';

import { getCalendarDetailsByMonth } from '../services';
import { legends, markMonth } from './monthMarks';
import { onTaskMeasured } from './taskTimer';

export interface TimesheetCalendarHandle {
  reloadData: () => void;
  /** Turns to the month of a day. */
  showMonth: (day: string) => void;
}

interface TimesheetCalendarProps {
  /** "2026-03-11" */
  selectedDate: string;
  /** A day was pressed, or stands for a month that was turned to. */
  onDateSelected: (day: string) => void;
  ref?: Ref<TimesheetCalendarHandle>;
}

/** They may have changed elsewhere, and grow with the running task. */
const onHours = (load: () => void) => {
  const stops = [onReturn(load), onTaskMeasured(load)];
  return () => stops.forEach((stop) => stop());
};

/** The months with the hours of each day, through which one picks the day. */
export function TimesheetCalendar({ selectedDate, onDateSelected, ref }: TimesheetCalendarProps) {
  const userId = useStore(({ userInfo }) => userInfo?.EmployeeID);
  const today = useToday();
  const [month, turnTo] = useMonth((day) => {
    if (selectedDate.startsWith(day.slice(0, 7))) return;
    onDateSelected(today.startsWith(day.slice(0, 7)) ? today : day); // the list may be open since another day
  });
  const [year, number] = month.split('-');
  const details = useRecord(Number(userId) > 0 ? () => getCalendarDetailsByMonth(`${number}/${year}`) : null, {
    of: `${userId} ${month}`,
    onFocus: true,
    follow: onHours,
    isQuiet: true,
  });
  const months = useRef<CalendarListHandle>(null);
  useImperativeHandle(ref, () => ({
    reloadData: details.reloadAfterChange,
    showMonth: (day) => months.current?.scrollToMonth(day),
  }));

  return (
    <View>
      <CalendarList
        ref={months}
        horizontal
        pagingEnabled
        hideExtraDays
        firstDay={1}
        theme={{ textColor: '#636361' }}
        // Left open overnight, it follows today into the next month.
        current={selectedDate === today ? today : undefined}
        markedDates={markMonth(month, details.record?.recordsets ?? [], selectedDate, today)}
        onDayPress={({ dateString }) => onDateSelected(dateString)}
        onVisibleMonthsChange={turnTo}
      />
      <TimesheetCalendarLegend legendsList={[legends]} />
    </View>
  );
}

/** Rows of names in the colours that they explain. */
export const TimesheetCalendarLegend = ({ legendsList }: { legendsList: (typeof legends)[] }) =>
  legendsList.map((row, index) => (
    <View key={index} style={styles.legend}>
      {row.map(({ name, txtColor }) => (
        <Text key={name} kind="small" style={[styles.name, { color: txtColor }]}>
          {name}
        </Text>
      ))}
    </View>
  ));

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', justifyContent: 'center', flexWrap: 'wrap', paddingHorizontal: 16, gap: 8 },
  name: { fontFamily: AppConstants.mediumFont },
});
