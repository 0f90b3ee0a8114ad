import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { confirm, showFlashMessage } from '@/core/messages';
import { sameId } from '@/core/sameId';
import { wordsOf } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import { useChange } from '@/core/sending/useChange';
import type { Changed } from '@/core/useList';

import { BookingFacts } from './BookingFacts';
import { deleteOnlineMeeting, isOffered, isOutOfReach, keepZoomToken } from './online';
import { providerOf, type Provider } from './providers';
import { goesOnWithout } from './questions';
import { deleteOfflineMeeting } from './services';
import type { BookingListItem } from './types';
import { useProviderLogin } from './useProviderLogin';

interface BookingDetailsProps {
  section: BookingListItem;
  /** Where it is shown. */
  list: Changed<BookingListItem[]>;
  onDeleteBooking: () => void;
  onEditBooking: (booking: BookingListItem) => void;
}

/** A booking of the user's own. */
export function BookingDetails({ section, list, onDeleteBooking, onEditBooking }: BookingDetailsProps) {
  const { askLogin, loginPopup } = useProviderLogin();
  const change = useChange(list);

  /** Resolves to whether the meeting is gone. After a login, the user presses again. */
  const deleteMeeting = async (id: string | number, provider: Provider) => {
    if (!provider.loginKey) await keepZoomToken();
    try {
      await deleteOnlineMeeting(id, provider.kind);
      return true;
    } catch (refusal: any) {
      if (refusal.notLogin && (await isOffered(provider))) {
        const question = `\nPlease login to ${provider.fullName} for delete selected booking.\nDo you want to login?`;
        if (await confirm('Login', question)) await askLogin(provider);
      } else if (refusal.notLogin || isOutOfReach(refusal, provider)) return goesOnWithout(provider);
      else showFlashMessage(wordsOf(refusal));
      return false;
    }
  };

  const [onPressDelete, isDeleting] = useAction(async () => {
    if (!(await confirm('Confirm?', '\nDo you want to delete this booking?'))) return;
    const provider = providerOf(section.MeetingType);
    if (provider && section.MeetingID && !(await deleteMeeting(section.MeetingID, provider))) return;
    await change(deleteOfflineMeeting(section.ConfBookings_ID), {
      done: 'Booking deleted successfully.',
      isDone: (now) => !now.some(({ ConfBookings_ID }) => sameId(ConfBookings_ID, section.ConfBookings_ID)),
    });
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
      {loginPopup}
    </>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12, paddingTop: 12 },
  button: { flex: 1 },
});
