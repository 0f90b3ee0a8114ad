import { formatDate, fromZone } from '@/core/dates';

import type { BookingListItem } from './types';

/** When a booking begins and ends on the device's clocks: "17-Mar-2026" and "10:00". */
export const timesOf = (booking: BookingListItem) => ({
  start: onDevice(booking.BookingStartDate, booking.StartTime, booking.Timezone),
  end: onDevice(booking.BookingEndDate, booking.EndTime, booking.Timezone),
});

function onDevice(day: string, time: string, zone: string | null) {
  const moment = fromZone(`${formatDate(day, 'YYYY-MM-DD', 'device')}T${time}`, zone);
  if (!day || !time || !moment.isValid()) return { day: String(day ?? ''), time: String(time ?? '') };
  return { day: moment.format('DD-MMM-YYYY'), time: moment.format('HH:mm') };
}
