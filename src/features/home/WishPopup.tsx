import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { IconButton } from '@/component/basic/IconButton';
import { Picture } from '@/component/basic/Picture';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { useSendOrAsk } from '@/core/sending/useSendOrAsk';
import { useList } from '@/core/useList';
import { useToday } from '@/core/useToday';

import { GetBirthdayAnniversaryDetails } from './wishes/services';
import type { CelebrationEntry } from './wishes/types';
import { Wishes } from './wishes/Wishes';

interface WishPopupProps {
  isVisible: boolean;
  /** Takes the birthdays and anniversaries of today, once they are loaded. */
  setBWList: (celebrations: CelebrationEntry[]) => void;
  onPopupClose: () => void;
}

/** Good wishes for those who celebrate today. Every opening starts with the first of them. */
export function WishPopup({ isVisible, setBWList, onPopupClose }: WishPopupProps) {
  const { width, height } = useWindowDimensions();
  const load = async () => {
    const result = await GetBirthdayAnniversaryDetails();
    if (Array.isArray(result.payload)) setBWList(result.payload);
    return result;
  };
  const { rows } = useList(load, { of: useToday() }); // the app may stay open for days
  // Here, since the popup may be closed before the next try.
  const sendOrAsk = useSendOrAsk('wishes', 'your wish may have arrived already.');
  return (
    <PopupFrame
      visible={isVisible}
      label="Birthdays and anniversaries"
      onClose={onPopupClose}
      style={{ width: width * 0.9, maxWidth: width * 0.9 }}
    >
      <View style={styles.badge}>
        <Picture source={require('@/images/home/confetti.png')} size={ScaledPixel[36]} />
      </View>
      <View style={styles.header}>
        <IconButton icon="times" label="Close" color={AppConstants.darkGrayColor} onPress={onPopupClose} />
      </View>
      {rows.length ? (
        <Wishes celebrations={rows} cardWidth={width * 0.9 - 2} sendOrAsk={sendOrAsk} onClose={onPopupClose} />
      ) : (
        <View style={[styles.empty, { height: height / 3 }]}>
          <Text>No records to display.</Text>
        </View>
      )}
    </PopupFrame>
  );
}

const { ScaledPixel } = AppConstants;
const badge = ScaledPixel[72];
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -badge / 2,
    alignSelf: 'center',
    width: badge,
    height: badge,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: badge / 2,
    backgroundColor: AppConstants.whiteColor,
  },
  header: { alignItems: 'flex-end', padding: 4, borderBottomWidth: 1, borderBottomColor: look.hairline },
  empty: { alignItems: 'center', justifyContent: 'center' },
});
