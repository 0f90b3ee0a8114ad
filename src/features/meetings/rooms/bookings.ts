import { formatDate, fromZone } from '@/core/dates';

import type { BookingListItem } from './types';

const momentOf = (day: string, time: string, zone: string | null) =>
  fromZone(`${formatDate(day, 'YYYY-MM-DD', 'device')}T${time}`, zone);

/** When a booking's first meeting begins and ends, and when its last one ends: the clocks may change in between. */
export const spanOf = ({ BookingStartDate, BookingEndDate, StartTime, EndTime, Timezone }: BookingListItem) => [
  momentOf(BookingStartDate, StartTime, Timezone),
  momentOf(BookingStartDate, EndTime, Timezone),
  momentOf(BookingEndDate, EndTime, Timezone),
];

/** The same on the device's clocks, as "17-Mar-2026" and "10:00"; what makes no sense stays as it came. */
export function timesOf(booking: BookingListItem) {
  const [start, end, last] = spanOf(booking);
  const { BookingStartDate, BookingEndDate, StartTime, EndTime } = booking;
  const told = (moment: typeof start, day: string, time: string) =>
    day && time && moment.isValid()
      ? { day: moment.format('DD-MMM-YYYY'), time: moment.format('HH:mm') }
      : { day: String(day ?? ''), time: String(time ?? '') };
  return {
    start: told(start, BookingStartDate, StartTime),
    end: { ...told(end, BookingStartDate, EndTime), day: told(last, BookingEndDate, EndTime).day },
  };
}
