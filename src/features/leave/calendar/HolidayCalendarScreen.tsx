/*
 * Loads the firm's calendars, then the holidays of one of them, and lists these under a dropdown
 * that changes the calendar. Which calendar is current is worked out on each render from the pick
 * and the loaded rows, not stored separately. The holiday list is declared to come after the
 * calendar list because it needs an id from it, and a pick reloads it.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { DashedLine } from '@/component/basic/DashedLine';
import { EmptyList } from '@/component/list/EmptyList';
import { Screen } from '@/component/screen/Screen';
import { Text } from '@/component/basic/Text';
import { AnchoredDropdown } from '@/controls/dropdown/AnchoredDropdown';
import { emptyText } from '@/controls/DateField';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { look } from '@/core/look';
import { useList } from '@/core/useList';

import { GetCalendarList, GetHolidaysList } from './services';
import type { HolidayCalendarEntry, HolidayEntry } from './types';

/**
 * One shared object, because the dropdown's text style is chosen by comparing with it by identity;
 * a fresh literal with the same content would not match.
 */
const noCalendar: HolidayCalendarEntry = { CalendarId: 0, CalendarName: 'Select Calendar' };

/** The holidays of one of the firm's calendars. */
export function HolidayCalendarScreen() {
  const calendars = useList(GetCalendarList);
  const [picked, setPicked] = useState<HolidayCalendarEntry>();
  // The pick wins, then the first calendar loaded. While there are no rows, and also when the firm
  // has none, the placeholder with id 0 stands in.
  const calendar = picked ?? calendars.rows[0] ?? noCalendar;
  const holidays = useList(() => GetHolidaysList(calendar.CalendarId), { after: calendars, clearOnFailure: true });

  return (
    <Screen header_title="Holidays">
      <AnchoredDropdown
        options={calendars.rows}
        selected={calendar}
        rowKeyExtractor={({ CalendarId }) => String(CalendarId)}
        rowValueExtractor={({ CalendarName }) => CalendarName}
        onSelectItem={(item) => {
          setPicked(item);
          // setPicked changes the calendar only with the next render, so the new id reaches the
          // request through the loader made in that render, not the one made in this one.
          holidays.reload();
        }}
        inputTextStyle={calendar === noCalendar && emptyText}
        style={styles.choice}
      />
      <FlatList
        data={holidays.rows}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => <HolidayRow holiday={item} />}
        ItemSeparatorComponent={DashedLine}
        ListEmptyComponent={<EmptyList list={holidays} />}
        style={holidays.rows.length > 0 && styles.card}
        contentContainerStyle={holidays.rows.length === 0 && styles.empty}
      />
    </Screen>
  );
}

const HolidayRow = ({ holiday }: { holiday: HolidayEntry }) => (
  <View style={styles.row}>
    <Text style={styles.name}>{holiday.HolidayDesc}</Text>
    <Text style={styles.date}>{formatDate(holiday.HolidayDate, 'ddd, DD-MMM-YYYY', 'device')}</Text>
  </View>
);

const { ScaledPixel } = AppConstants;
const styles = StyleSheet.create({
  choice: { marginHorizontal: 16, marginTop: 12 },
  empty: { flexGrow: 1 },
  card: {
    flexGrow: 0,
    marginHorizontal: 16,
    marginVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.cardShadow,
  },
  row: { minHeight: 49, paddingVertical: 8, flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1, fontFamily: AppConstants.mediumFont, fontSize: AppConstants.inputSize, lineHeight: ScaledPixel[20] },
  date: { fontSize: AppConstants.infoSize, lineHeight: ScaledPixel[18], color: look.secondaryText },
});
