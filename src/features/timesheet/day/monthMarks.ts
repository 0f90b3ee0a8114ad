import { corner, type DayMarking } from '@/component/calendar/dayLook';
import AppConstants from '@/core/AppConstants';
import { formatDate, readDate, type Zone } from '@/core/dates';
import { recordsIn } from '@/core/useList';

import type { TimesheetMonthData } from '../types';

const holidayColour = '#6290df';

/** The colours of the corners, as the calendar explains them. */
export const legends = [
  { name: 'Holiday  ', txtColor: holidayColour },
  { name: '  Opt. Holiday  ', txtColor: '#ae6fdf' },
  { name: '  Absent', txtColor: AppConstants.tkLeave },
];

const keyOf = (date: string | null | undefined, zone: Zone) => formatDate(date, 'YYYY-MM-DD', zone);

/** The days of a month, "2026-03", as the calendar shows them. */
export function markMonth(month: string, data: TimesheetMonthData, chosen: string, today: string) {
  const first = readDate(`${month}-01`, 'written');
  const marks: Record<string, DayMarking> = {};
  for (let day = first; day.month() === first.month(); day = day.add(1, 'day')) {
    const isWeekend = day.day() % 6 === 0;
    marks[day.format('YYYY-MM-DD')] = isWeekend
      ? { selected: true, selectedColor: AppConstants.tkWeekEnd, textColor: '#7d7c7a' }
      : {};
  }
  const [worked, ...off] = data.map((rows) => recordsIn<any>(rows));

  // Leaves and holidays take the place of the weekend's grey.
  for (const { LeaveDate, HolidayDate } of off.flat()) {
    const [legend, colour] = LeaveDate ? ['Absent', AppConstants.tkLeave] : ['Holiday', holidayColour];
    const legendStyle = corner(colour);
    marks[keyOf(LeaveDate || HolidayDate, 'device')] = { leave: true, isTasklane: true, legendStyle, legend };
  }
  for (const { TimeSheetDate, TaskDuration } of worked ?? []) {
    if (!TaskDuration || TaskDuration === 'null') continue;
    const key = keyOf(TimeSheetDate, 'UTC');
    const timeValue = `${TaskDuration}${Number(TaskDuration) > 1 ? 'Hrs' : 'Hr'}`;
    const own = key === today ? {} : { coloredBg: true, textColor: '#636361' };
    marks[key] = { ...marks[key], ...own, isTasklane: true, showTime: true, timeValue };
  }
  const isChosen = { selected: true, isTasklane: true, bold: true, coloredBg: true, textColor: '#000' };
  if (chosen in marks) Object.assign(marks[chosen], isChosen);
  // Each has a line for hours, so that all are equally high.
  for (const mark of Object.values(marks)) Object.assign(mark, { showTime: true, timeValue: mark.timeValue ?? '' });
  return marks;
}
