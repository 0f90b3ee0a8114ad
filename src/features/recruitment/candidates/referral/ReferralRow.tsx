import { Image, StyleSheet, View } from 'react-native';

import { Text } from '@/component/basic/Text';
import { RowBoundary } from '@/component/list/RowBoundary';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { look } from '@/core/look';

import { positionIn } from './referral';
import type { ReferralListItem } from './types';

interface ReferralRowProps {
  items: readonly ReferralListItem[];
  keyExtractor: (item: ReferralListItem, index: number) => string;
}

/** The friends whom the user has referred, each with the position. */
export const ReferralRow = ({ items, keyExtractor }: ReferralRowProps) =>
  items.map((item, index) => (
    <RowBoundary key={keyExtractor(item, index)} row={item}>
      <Referral item={item} />
    </RowBoundary>
  ));

const Referral = ({ item }: { item: ReferralListItem }) => (
  <View style={styles.card}>
    <Image source={require('@/images/user.png')} style={styles.photo} />
    <View style={styles.texts}>
      <Text kind="name">{`${item.CandidateFirstName} ${item.CandidateLastName}`}</Text>
      {!!item.RRSTitle && (
        <Text kind="small" numberOfLines={2}>
          {positionIn(item.RRSTitle)}
        </Text>
      )}
      <Text kind="small" style={styles.date}>
        {formatDate(item.ReferredOn, 'DD MMM YYYY hh:mm A', 'UTC')}
      </Text>
    </View>
  </View>
);

const size = AppConstants.ScaledPixel[40];

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 12,
    padding: 12,
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.cardShadow,
  },
  photo: { width: size, height: size, borderRadius: size / 2 },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  date: { color: look.secondaryText },
});
