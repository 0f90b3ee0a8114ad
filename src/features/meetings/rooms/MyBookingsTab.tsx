import { useList } from '@/core/useList';

import { BookingDetails } from './BookingDetails';
import { BookingList } from './BookingList';
import { GetMyBookingList } from './services';
import type { BookingListItem } from './types';

interface MyBookingsTabProps {
  onEdit: (booking: BookingListItem) => void;
  /** Told the id of a booking that is no more. */
  onDelete: (id: number) => void;
}

export function MyBookingsTab({ onEdit, onDelete }: MyBookingsTabProps) {
  const list = useList(GetMyBookingList, { onFocus: true });
  return (
    <BookingList
      list={list}
      renderDetails={(booking) => (
        <BookingDetails
          section={booking}
          list={list}
          onEditBooking={onEdit}
          onDeleteBooking={() => onDelete(booking.ConfBookings_ID)}
        />
      )}
    />
  );
}
