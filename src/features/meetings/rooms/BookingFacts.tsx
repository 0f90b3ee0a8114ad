import { StyleSheet, View } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import { HtmlView } from '@/component/html/HtmlView';
import { DetailColumns } from '@/component/request/DetailColumns';
import AppConstants from '@/core/AppConstants';
import { openURL } from '@/core/text/links';
import { showFlashMessage } from '@/core/messages';

import { timesOf } from './bookings';
import { providerOf } from './providers';
import type { BookingListItem } from './types';

interface BookingFactsProps {
  booking: BookingListItem;
  /** One's own bookings have the way into the online meeting. */
  isOwn?: boolean;
}

/** All that is known of a booking. */
export function BookingFacts({ booking, isOwn }: BookingFactsProps) {
  const { start, end } = timesOf(booking);
  const provider = providerOf(booking.MeetingType);
  return (
    <DetailColumns
      items={[
        !!booking.FloorName && ['Floor', booking.FloorName, 'strong'],
        !!booking.RoomName && ['Room', booking.RoomName, 'strong'],
        provider &&
          (isOwn ? ['', <Join key="join" booking={booking} name={provider.name} />] : ['Virtual Room', provider.name]),
        provider && isOwn && ['Meeting Id', String(booking.MeetingID ?? '')],
        ['Start Date', start.day],
        ['End Date', end.day],
        ['Start time', start.time],
        ['End time', end.time],
        ['Booked By', booking.EmployeeName],
        ['Subject', booking.Subject],
        ['Meeting Agenda', <HtmlView key="agenda" html={booking.Agenda ?? ''} style={styles.agenda} />, 'long'],
        ['Participants', (booking.RequiredParticipants ?? '').replaceAll(';', '\n'), 'long'],
      ]}
      isLast
    />
  );
}

/** The camera leads there too. */
const Join = ({ booking, name }: { booking: BookingListItem; name: string }) => (
  <Pressable
    role="button"
    aria-label={name}
    hitSlop={6}
    onPress={() => openURL(booking.JoinUrl ?? '').catch(() => showFlashMessage('Can not open this url'))}
    style={({ pressed }) => [styles.join, pressed && styles.pressed]}
  >
    <Icon name="video-camera" size={AppConstants.ScaledPixel[26]} color={AppConstants.buttonColor} />
    <View>
      <Text kind="caption">Virtual Room</Text>
      <View style={styles.line}>
        <Text kind="name" style={styles.link}>
          {name}
        </Text>
      </View>
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  agenda: { fontSize: AppConstants.inputSize },
  join: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  pressed: { opacity: 0.5 },
  line: { alignSelf: 'flex-start', borderBottomWidth: 1.5, borderColor: AppConstants.buttonColor },
  link: { color: AppConstants.buttonColor },
});
