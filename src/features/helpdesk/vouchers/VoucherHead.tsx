import { StyleSheet, View } from 'react-native';

import { Icon } from '@/component/basic/Icon';
import { Picture } from '@/component/basic/Picture';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { unbroken } from '@/platform/unbroken';

interface VoucherHeadProps {
  name: string;
  line?: string;
  isOpen: boolean;
}

/** The part of a voucher's card that is always seen. */
export const VoucherHead = ({ name, line, isOpen }: VoucherHeadProps) => (
  <View style={styles.head}>
    <Picture source={require('@/images/meal-voucher.png')} size={AppConstants.ScaledPixel[32]} />
    <View style={styles.texts}>
      <Text kind="name">{name}</Text>
      {!!line && (
        <Text kind="small" style={styles.line}>
          {unbroken(line)}
        </Text>
      )}
    </View>
    <Icon name={isOpen ? 'caret-down' : 'caret-right'} size={AppConstants.ScaledPixel[18]} color={look.secondaryText} />
  </View>
);

const styles = StyleSheet.create({
  head: {
    minHeight: AppConstants.ScaledHeight[64],
    padding: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
  },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  line: { color: look.secondaryText },
});
