import { StyleSheet } from 'react-native';

import { Text } from '@/component/basic/Text';
import { RequestCard } from '@/component/request/RequestCard';
import AppConstants from '@/core/AppConstants';

import { timesOf } from './bookings';
import type { BookingListItem } from './types';

interface BookingHeaderProps {
  section: BookingListItem;
  isActive: boolean;
}

/** What a booking is about, and when it is. */
export function BookingHeader({ section, isActive }: BookingHeaderProps) {
  const { start, end } = timesOf(section);
  return (
    <RequestCard
      name={section.Subject}
      lines={[
        <>
          Date: <Text style={styles.value}>{start.day}</Text>, Time:{' '}
          <Text style={styles.value}>
            {start.time} - {end.time}
          </Text>
        </>,
      ]}
      isOpen={isActive}
    />
  );
}

const styles = StyleSheet.create({
  value: { fontFamily: AppConstants.mediumFont, color: AppConstants.headerColor },
});
