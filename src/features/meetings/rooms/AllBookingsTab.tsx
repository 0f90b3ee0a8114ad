import { useList } from '@/core/useList';

import { BookingFacts } from './BookingFacts';
import { BookingList } from './BookingList';
import { GetAllBookingList } from './services';

/** Who in the firm has booked what. */
export function AllBookingsTab() {
  const list = useList(GetAllBookingList, { onFocus: true });
  return <BookingList list={list} renderDetails={(booking) => <BookingFacts booking={booking} />} />;
}
