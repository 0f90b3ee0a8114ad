import type { TextStyle, ViewStyle } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

/** What a calendar tells of one day. */
export interface DayMarking {
  selected?: boolean;
  /** The ground of a selected day, which then has its corner too. */
  selectedColor?: string;
  textColor?: string;
  /** The coloured corner: a view without a size whose borders make a triangle. */
  legendStyle?: ViewStyle;
  /** What the corner's colour means, for a screen reader. */
  legend?: string;
  /** A line of worked time under the number. */
  showTime?: boolean;
  timeValue?: string;

  /** Only with it do the next three count. */
  isTasklane?: boolean;
  /** Has its corner, selected or not. */
  leave?: boolean;
  /** Takes `selectedColor`, or no colour, as its ground. */
  coloredBg?: boolean;
  /** The chosen day: with a ring around it. */
  bold?: boolean;

  /** A dot under the day. */
  marked?: boolean;
  dotColor?: string;
  disabled?: boolean;
  disableTouchEvent?: boolean;
  activeOpacity?: number;

  // Not drawn
  isMarked?: boolean;
  isWeekend?: boolean;
  timeColor?: string;
  legendColor?: string;
}

/** A small triangle in the corner of a day, as its `legendStyle`. */
export const corner = (color = 'transparent') =>
  ({
    position: 'absolute',
    left: 0,
    top: 0,
    borderRightWidth: AppConstants.ScaledPixel[10],
    borderTopWidth: AppConstants.ScaledPixel[10],
    borderRightColor: 'transparent',
    borderTopColor: color,
  }) as const;

/** A list, with several dots for a day, is drawn as no marking. */
export type MarkedDates = Record<string, DayMarking | readonly DayMarking[] | undefined>;

/** "disabled" is a day of a neighbouring month. */
export type DayState = 'disabled' | 'today' | '';

export const calendarTheme = {
  weekdayColor: AppConstants.darkGrayColor as string,
  textColor: AppConstants.headerColor as string,
  selectedBackground: AppConstants.selectedItemLightBlueColor as string,
  todayBackground: look.paleViolet,
  todayTextColor: AppConstants.buttonColor as string,
  disabledTextColor: AppConstants.lightGrayColor as string,
  dotColor: AppConstants.buttonColor as string,
  selectedDotColor: AppConstants.buttonColor as string,
  disabledDotColor: undefined as string | undefined,
  todayDotColor: undefined as string | undefined,
  dotStyle: undefined as ViewStyle | undefined,
  dayStyle: undefined as TextStyle | undefined,
};
export type CalendarTheme = typeof calendarTheme;

/** How a day is drawn: its own selected marking comes before being today. */
export function dayLook(marking: DayMarking, state: DayState, theme: CalendarTheme = calendarTheme) {
  const { selected, selectedColor, textColor } = marking;
  const isDisabled = marking.disabled ?? state === 'disabled';
  const day = {
    background: undefined as string | undefined,
    color: theme.textColor,
    dot: marking.dotColor ?? ((isDisabled && theme.disabledDotColor) || theme.dotColor),
    hasCorner: false,
    isBold: false,
  };

  if (selected) {
    day.background = selectedColor ?? theme.selectedBackground;
    day.hasCorner = !!selectedColor;
    day.dot = theme.selectedDotColor;
    day.color = textColor ?? day.color;
  } else if (isDisabled) {
    day.color = theme.disabledTextColor;
  } else if (state === 'today') {
    day.background = theme.todayBackground;
    day.color = theme.todayTextColor;
    day.dot = theme.todayDotColor ?? theme.dotColor;
    day.isBold = true;
  }

  if (marking.isTasklane) {
    if (marking.leave) day.hasCorner = true;
    if (marking.coloredBg) {
      day.background = selectedColor;
      day.dot = theme.selectedDotColor;
      day.color = textColor ?? day.color;
    }
    if (marking.bold) day.isBold = true;
  }
  return day;
}
