import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { accepted } from '@/core/accepted';
import { confirm, showFlashMessage } from '@/core/messages';
import { useAction } from '@/core/useAction';

import { BookingFacts } from './BookingFacts';
import { deleteOfflineMeeting } from './services';
import type { BookingListItem } from './types';

interface BookingDetailsProps {
  section: BookingListItem;
  onDeleteBooking: () => void;
  onEditBooking: (booking: BookingListItem) => void;
}

/** A booking of the user's own. */
export function BookingDetails({ section, onDeleteBooking, onEditBooking }: BookingDetailsProps) {
  const [onPressDelete, isDeleting] = useAction(async () => {
    if (!(await confirm('Confirm?', '\nDo you want to delete this booking?'))) return;
    await accepted(deleteOfflineMeeting(section.ConfBookings_ID));
    showFlashMessage('Booking deleted successfully.');
    onDeleteBooking();
  });

  return (
    <>
      <BookingFacts booking={section} isOwn />
      <View style={styles.buttons}>
        <Button
          small
          kind="delete"
          button_title="DELETE"
          disabled={isDeleting}
          onPress={onPressDelete}
          buttonStyle={styles.button}
        />
        <Button
          small
          kind="outline"
          button_title="RESCHEDULE"
          disabled={isDeleting}
          onPress={() => onEditBooking(section)}
          buttonStyle={styles.button}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12, paddingTop: 12 },
  button: { flex: 1 },
});
