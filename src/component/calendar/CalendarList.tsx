import type { Dayjs } from 'dayjs';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import {
  Animated,
  Platform,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type LayoutChangeEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import AppConstants from '@/core/AppConstants';
import { now, readDate, type DateValue } from '@/core/dates';
import { look } from '@/core/look';
import { say } from '@/platform/reader';

import type { CalendarDay } from './CalendarDayCell';
import { MonthHeader, MonthPage, weeksAbove, weeksOf, type MonthProps } from './MonthPage';
import { Text } from '../basic/Text';

export interface CalendarListHandle {
  /** At once; without a month to the one that the list was opened with. */
  scrollToMonth: (month?: DateValue) => void;
  scrollToDay: (day: DateValue, offset?: number, animated?: boolean) => void;
}

interface CalendarListProps extends MonthProps {
  /** A day of the month to show; this month when left out. */
  current?: DateValue;
  hideArrows?: boolean;
  /** Side by side, under one header; otherwise one below the other, each with its own. */
  horizontal?: boolean;
  pagingEnabled?: boolean;
  pastScrollRange?: number;
  futureScrollRange?: number;
  /** How wide a month is when they lie side by side, and how high when one is below the other. */
  calendarWidth?: number;
  calendarHeight?: number;
  calendarStyle?: StyleProp<ViewStyle>;
  /** Its `height` is a key of `ScaledHeight`. Without one, months side by side are as high as their weeks need. */
  style?: ViewStyle & { height?: number };
  scrollEnabled?: boolean;
  showScrollIndicator?: boolean;
  scrollsToTop?: boolean;
  removeClippedSubviews?: boolean;
  onMonthChange?: (day: CalendarDay) => void;
  /** For each month in sight the day of the month that the list was opened with, or the last one of a shorter month. */
  onVisibleMonthsChange?: (days: CalendarDay[]) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  ref?: Ref<CalendarListHandle>;
}

/** The first and the last month in sight. */
interface Seen {
  first: number;
  last: number;
}

const clipsMonths = Platform.OS !== 'android';

/** Months to leaf through. Only those in sight and their neighbours are drawn; the others are a name. */
export function CalendarList({
  current,
  hideArrows,
  horizontal = false,
  pagingEnabled,
  pastScrollRange: past = 50,
  futureScrollRange: future = 50,
  calendarWidth,
  calendarHeight = 360,
  calendarStyle,
  style: { height: givenHeight, ...style } = {},
  scrollEnabled = true,
  showScrollIndicator = false,
  scrollsToTop = false,
  removeClippedSubviews = clipsMonths,
  onMonthChange,
  onVisibleMonthsChange,
  onLayout,
  ref,
  ...month
}: CalendarListProps) {
  const window = useWindowDimensions();
  const size = horizontal ? (calendarWidth ?? window.width) : calendarHeight;
  const list = useRef<ScrollView>(null);
  const [opening] = useState(() => calendarDay(current));
  const [shown, setShown] = useState(past);
  const [seen, setSeen] = useState<Seen>();
  const told = useRef<Seen>(undefined);
  const goal = useRef<number>(undefined);
  /** For which the list was placed last. */
  const placedFor = useRef(size);
  const [isHidden, setHidden] = useState(false);

  const monthAt = (index: number) => opening.add(index - past, 'month');
  const indexOf = (day: DateValue) => within(0, past + monthsBetween(opening, calendarDay(day)), past + future);

  const place = (index: number, beyond = 0) => {
    const offset = index * size + beyond;
    return horizontal ? { x: offset, y: 0 } : { x: 0, y: offset };
  };

  /** When the window changes its width, the months lie elsewhere; behind another screen only once that is gone. */
  const keepMonth = () => {
    if (told.current) list.current?.scrollTo({ ...place(told.current.first), animated: false });
  };
  const onResized = useEffectEvent(keepMonth);
  useEffect(() => onResized(), [size]);

  const follow = (offset: number, length: number) => {
    if (!length) return; // the screen lies hidden behind another one
    const isPlaced = placedFor.current === size;
    placedFor.current = size;
    if (!isPlaced) return keepMonth();
    setShown(Math.round(offset / size));
    if (Math.abs(offset - (goal.current ?? 0) * size) < 2) goal.current = undefined;
    // A month is in sight when a fifth of it is.
    const first = Math.ceil(offset / size - 0.8);
    const last = Math.max(Math.floor((offset + length) / size - 0.2), first);
    const before = told.current;
    if (before?.first === first && before.last === last) return;
    told.current = { first, last };
    setSeen(told.current);
    const days = range(first, last).map((index) => ({ dateString: monthAt(index).format(dayFormat) }));
    onVisibleMonthsChange?.(days);
    if (before && before.first !== first) onMonthChange?.(days[0]);
  };

  const show = (index: number, animated = false, beyond = 0) => {
    if (!animated) setSeen({ first: index, last: index });
    list.current?.scrollTo({ ...place(index, beyond), animated });
  };
  /** A press while the months still move counts on from where they will stop. */
  const leaf = (from: number, months: number) => {
    goal.current = within(0, (goal.current ?? from) + months, past + future);
    show(goal.current, true);
    if (Platform.OS === 'ios') say(monthAt(goal.current).format('MMMM YYYY'), 'high'); // it has no live texts
  };
  const scrollToMonth = (day?: DateValue) => show(day ? indexOf(day) : past);
  const scrollToDay = (day: DateValue, offset = 0, animated = false) =>
    show(indexOf(day), animated, offset + (horizontal ? 0 : 46 * weeksAbove(calendarDay(day), month.firstDay)));
  useImperativeHandle(ref, () => ({ scrollToMonth, scrollToDay }));

  const wanted = current ? calendarDay(current).format(dayFormat) : undefined;
  const held = useRef(wanted);
  useEffect(() => {
    if (isHidden) return; // behind another screen nothing can be scrolled in a browser
    if (wanted && wanted !== held.current) scrollToMonth(wanted);
    held.current = wanted;
  });

  const { first, last } = seen ?? { first: past, last: past };
  const weeks = Math.max(...range(first, last).map((index) => weeksOf(monthAt(index), month.firstDay)));
  const height = AppConstants.ScaledHeight[givenHeight ?? 340 - 40 * (6 - weeks)];
  const isAside = (index: number) => horizontal && (index < first || index > last);
  const header = (index: number) => (
    <MonthHeader month={monthAt(index)} hideArrows={hideArrows} onArrow={(months) => leaf(index, months)} {...month} />
  );

  return (
    <Grown height={horizontal || givenHeight !== undefined ? height : undefined} style={style}>
      {horizontal && header(shown)}
      <ScrollView
        ref={list}
        horizontal={horizontal}
        pagingEnabled={pagingEnabled}
        contentOffset={place(past)}
        scrollEnabled={scrollEnabled}
        showsHorizontalScrollIndicator={showScrollIndicator}
        showsVerticalScrollIndicator={showScrollIndicator}
        scrollsToTop={scrollsToTop}
        removeClippedSubviews={removeClippedSubviews}
        scrollEventThrottle={16}
        onTouchStart={() => (goal.current = undefined)}
        onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) =>
          horizontal
            ? follow(contentOffset.x, layoutMeasurement.width)
            : follow(contentOffset.y, layoutMeasurement.height)
        }
        onLayout={(event) => {
          const { width, height } = event.nativeEvent.layout;
          setHidden(!width);
          if (!told.current) {
            list.current?.scrollTo({ ...place(past), animated: false }); // browsers know no first place
            follow(past * size, horizontal ? width : height);
          }
          onLayout?.(event);
        }}
      >
        {range(0, past + future).map((index) => (
          <View
            key={index}
            aria-hidden={isAside(index)}
            style={[horizontal ? { width: size } : { height: size }, calendarStyle]}
          >
            {index >= first - 1 && index <= last + 1 ? (
              <>
                {!horizontal && header(index)}
                <MonthPage month={monthAt(index)} isAside={isAside(index)} {...month} />
              </>
            ) : (
              seen && <Text style={styles.name}>{monthAt(index).format('MMM YYYY')}</Text>
            )}
          </View>
        ))}
      </ScrollView>
    </Grown>
  );
}

/** Changes its height gently. */
function Grown({ height, style, children }: { height?: number; style: ViewStyle; children: ReactNode }) {
  const [shown] = useState(() => new Animated.Value(height ?? 0));
  useEffect(() => {
    const animation = Animated.timing(shown, { toValue: height ?? 0, duration: 200, useNativeDriver: false });
    animation.start();
    return () => animation.stop();
  }, [height, shown]);
  return (
    <Animated.View style={[style, height === undefined ? styles.all : { height: shown }]}>{children}</Animated.View>
  );
}

const dayFormat = 'YYYY-MM-DD';
/** The day as the calendar has it; today when there is none. */
const calendarDay = (day: DateValue) => readDate(readDate(day ?? now(), 'device').format(dayFormat), 'written');
const monthsBetween = (a: Dayjs, b: Dayjs) => b.startOf('month').diff(a.startOf('month'), 'month');
const within = (least: number, value: number, most: number) => Math.min(Math.max(value, least), most);
const range = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, i) => first + i);

const styles = StyleSheet.create({
  all: { flex: 1 },
  name: { margin: 16, textAlign: 'center', color: look.secondaryText },
});
