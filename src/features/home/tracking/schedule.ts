import type { Dayjs } from 'dayjs';

import { now, readDate, type DateValue } from '@/core/dates';
import type { StoreState } from '@/core/store';

type Schedule = NonNullable<StoreState['locationSchedule']>;

const form = 'YYYY-MM-DD HH:mm:ss';

export const writeSchedule = (employeeId: Schedule['employeeId'], start: Dayjs, end: Dayjs): Schedule => ({
  employeeId,
  startTime: start.format(form),
  endTime: end.format(form),
});

export const timesOf = ({ startTime, endTime }: Schedule) => ({
  start: readDate(startTime, 'device', form),
  end: readDate(endTime, 'device', form),
});

/** Where a time lies; schedules don't come round again. */
export function stageOf(schedule: Schedule, time: DateValue = now()): 'ahead' | 'running' | 'over' {
  const { start, end } = timesOf(schedule);
  const at = readDate(time, 'device');
  if (!end.isAfter(at)) return 'over';
  return start.isAfter(at) ? 'ahead' : 'running';
}

/** Today at a time such as "09:30". */
export const todayAt = (time: string) => readDate(`${now().format('YYYY-MM-DD')} ${time}`, 'device');

/** What a schedule is from and to, unless the user chooses. */
export const inAMinute = () => now().add(1, 'minute');
export const endOfDay = () => now().endOf('day');
