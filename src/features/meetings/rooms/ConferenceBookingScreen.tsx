import { useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { Screen } from '@/component/screen/Screen';
import { TabPages, type TabPagesHandle } from '@/component/screen/TabPages';
import { confirm } from '@/core/messages';
import { asksToLeave } from '@/core/useLeaveQuestion';

import { AllBookingsTab } from './AllBookingsTab';
import { BookRoomTab } from './BookRoomTab';
import { MyBookingsTab } from './MyBookingsTab';
import type { BookingListItem } from './types';

/** Rooms and online meetings: to book, one's own, and those of all. */
export function ConferenceBookingScreen() {
  const pages = useRef<TabPagesHandle>(null);
  /** What the form is for. Each "RESCHEDULE" fills it once; a new turn without a booking empties it. */
  const [{ booking, turn }, setMeeting] = useState<{ booking: BookingListItem | null; turn: number }>({
    booking: null,
    turn: 0,
  });
  const beginWith = (next: BookingListItem | null) => setMeeting({ booking: next, turn: turn + 1 });
  const { key } = useRoute();
  const edit = async (picked: BookingListItem) => {
    const question = '\nWhat you have entered under "Book Room" will be lost. Do you want to go on?';
    if (asksToLeave(key) && !(await confirm('Quorvane', question))) return;
    beginWith(picked);
    pages.current?.show(0);
  };

  return (
    <Screen header_title="Conference Room">
      <TabPages
        ref={pages}
        pages={[
          {
            key: 'book',
            title: 'Book\nRoom',
            render: () => <BookRoomTab meetingData={booking} turn={turn} onBookSuccess={() => beginWith(null)} />,
          },
          {
            key: 'own',
            title: 'My\nBookings',
            render: () => (
              <MyBookingsTab
                onEdit={edit}
                onDelete={(id) => {
                  if (booking?.ConfBookings_ID === id) beginWith(null);
                }}
              />
            ),
          },
          { key: 'all', title: 'All\nBookings', render: () => <AllBookingsTab /> },
        ]}
      />
    </Screen>
  );
}
