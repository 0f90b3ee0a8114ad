import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { DashedLine } from '@/component/basic/DashedLine';
import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import type { List } from '@/core/useList';

import { BookingHeader } from './BookingHeader';
import type { BookingListItem } from './types';

interface BookingListProps {
  list: List<BookingListItem>;
  /** All that is below the header of the open one. */
  renderDetails: (booking: BookingListItem) => ReactNode;
}

export const BookingList = ({ list, renderDetails }: BookingListProps) => (
  <SearchableAccordionList
    list={list}
    keyword="ConfBookings_ID"
    renderHeader={(booking, _index, isOpen) => <BookingHeader section={booking} isActive={isOpen} />}
    renderContent={(booking) => (
      <View style={styles.details}>
        <DashedLine />
        {renderDetails(booking)}
      </View>
    )}
  />
);

const styles = StyleSheet.create({ details: { paddingHorizontal: 12, paddingBottom: 12 } });
