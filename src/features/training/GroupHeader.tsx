import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { unbroken } from '@/platform/unbroken';

interface GroupHeaderProps {
  title: string;
  isOpen: boolean;
  /** Before the title. */
  left?: ReactNode;
  /** How many trainings are in it; none while they are not known. */
  count?: number;
  /** In the place of the number. */
  fault?: string;
}

/** The white bar that opens a group of trainings, whose cards follow on the grey ground. */
export const GroupHeader = ({ title, isOpen, left, count, fault }: GroupHeaderProps) => (
  <View style={styles.header}>
    {left}
    <Text kind="name" style={styles.title}>
      {unbroken(title)}
    </Text>
    {fault ? (
      <Text kind="small" style={styles.fault}>
        {fault}
      </Text>
    ) : (
      count !== undefined && (
        <View aria-label={`${count} trainings`} role="img" style={styles.count}>
          <Icon name="book-open" size={AppConstants.ScaledPixel[20]} color={look.secondaryText} />
          <Text kind="small" style={styles.number}>
            {count}
          </Text>
        </View>
      )
    )}
    <Icon name={isOpen ? 'caret-down' : 'caret-right'} size={AppConstants.ScaledPixel[18]} color={look.secondaryText} />
  </View>
);

/** For the rows of the list around it: the header is the card. */
export const openGround = { backgroundColor: 'transparent', boxShadow: 'none' } as const;

const styles = StyleSheet.create({
  header: {
    minHeight: AppConstants.ScaledHeight[56],
    paddingHorizontal: 16,
    paddingVertical: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.cardShadow,
  },
  title: { flex: 1, minWidth: 0 },
  count: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  number: { color: look.secondaryText },
  fault: { color: look.delete },
});
