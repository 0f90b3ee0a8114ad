import type { Dayjs } from 'dayjs';
import { StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { useToday } from '@/core/useToday';

import { CalendarDayCell, type CalendarDay } from './CalendarDayCell';
import { calendarTheme, type CalendarTheme, type MarkedDates } from './dayLook';
import { IconButton } from '../basic/IconButton';
import { Text } from '../basic/Text';

export interface MonthProps {
  markedDates?: MarkedDates;
  /** 0 is Sunday, 1 Monday. */
  firstDay?: number;
  /** Leaves the days of the neighbouring months blank. */
  hideExtraDays?: boolean;
  theme?: Partial<CalendarTheme>;
  onDayPress?: (day: CalendarDay) => void;
}

/** How many weeks the month has a part in, and how many of them come before the day's own. */
export const weeksOf = (month: Dayjs, firstDay = 0) => weeksAbove(month.endOf('month'), firstDay) + 1;
export const weeksAbove = (day: Dayjs, firstDay = 0) => Math.floor((daysBefore(day, firstDay) + day.date() - 1) / 7);

/** The days in the first week that belong to the month before. */
const daysBefore = (month: Dayjs, firstDay: number) => (month.date(1).day() - firstDay + 7) % 7;

interface MonthPageProps extends MonthProps {
  month: Dayjs;
  /** Out of sight, where neither a keyboard nor a screen reader should get to. */
  isAside?: boolean;
}

/** The days of one month. */
export function MonthPage({
  month,
  isAside,
  markedDates = {},
  firstDay = 0,
  hideExtraDays,
  theme,
  onDayPress,
}: MonthPageProps) {
  const today = useToday();
  const start = month.date(1).subtract(daysBefore(month, firstDay), 'day');
  return (
    <View style={styles.grid}>
      {Array.from({ length: weeksOf(month, firstDay) }, (_, week) => (
        <View key={week} style={[styles.week, week > 0 && styles.lineAbove]}>
          {Array.from({ length: 7 }, (_, weekday) => {
            const day = start.add(week * 7 + weekday, 'day');
            const dateString = day.format('YYYY-MM-DD');
            const isOutside = day.month() !== month.month();
            return (
              <View key={weekday} style={[styles.day, weekday > 0 && styles.lineBefore]}>
                {!(isOutside && hideExtraDays) && (
                  <CalendarDayCell
                    date={{ dateString }}
                    state={isOutside ? 'disabled' : dateString === today ? 'today' : ''}
                    marking={markedDates[dateString]}
                    theme={{ ...calendarTheme, ...theme }}
                    onPress={onDayPress}
                    tabIndex={isAside ? -1 : undefined}
                  >
                    {day.date()}
                  </CalendarDayCell>
                )}
              </View>
            );
          })}
        </View>
      ))}
    </View>
  );
}

interface MonthHeaderProps extends Pick<MonthProps, 'firstDay' | 'theme'> {
  month: Dayjs;
  hideArrows?: boolean;
  onArrow: (months: number) => void;
}

/** The month's name between the arrows, and the names of the weekdays. */
export const MonthHeader = ({ month, firstDay = 0, theme, hideArrows, onArrow }: MonthHeaderProps) => (
  <View>
    <View style={styles.titleRow}>
      {!hideArrows && <Arrow icon="caret-left" label="Previous month" onPress={() => onArrow(-1)} />}
      <Text role="heading" aria-live="polite" style={styles.title}>
        {month.format('MMMM YYYY')}
      </Text>
      {!hideArrows && <Arrow icon="caret-right" label="Next month" onPress={() => onArrow(1)} />}
    </View>
    <View style={styles.weekdays}>
      {Array.from({ length: 7 }, (_, i) => (
        <Text key={i} style={[styles.weekday, { color: theme?.weekdayColor ?? calendarTheme.weekdayColor }]}>
          {month.day(firstDay + i).format('ddd')}
        </Text>
      ))}
    </View>
  </View>
);

const Arrow = (props: { icon: 'caret-left' | 'caret-right'; label: string; onPress: () => void }) => (
  <IconButton {...props} color={AppConstants.buttonColor} />
);

/** With these, a month is as high as its hosts reckon: 340 for six weeks, 40 less for each week less. */
const line = { borderColor: AppConstants.borderColor };

const styles = StyleSheet.create({
  grid: { marginHorizontal: 16, borderWidth: 1, borderRadius: 7, overflow: 'hidden', ...line },
  week: { height: AppConstants.ScaledHeight[42], flexDirection: 'row' },
  lineAbove: { borderTopWidth: 1, ...line },
  day: { flex: 1 },
  lineBefore: { borderLeftWidth: 1, ...line },
  titleRow: { height: AppConstants.ScaledHeight[44], paddingHorizontal: 4, flexDirection: 'row', alignItems: 'center' },
  title: {
    flex: 1,
    fontFamily: AppConstants.mediumFont,
    fontSize: AppConstants.titleSize,
    textAlign: 'center',
  },
  weekdays: { height: AppConstants.ScaledHeight[25], marginHorizontal: 17, flexDirection: 'row', alignItems: 'center' },
  weekday: { flex: 1, fontFamily: AppConstants.mediumFont, fontSize: AppConstants.labelSize, textAlign: 'center' },
});
