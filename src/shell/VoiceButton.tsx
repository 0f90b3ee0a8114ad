import { Pressable, StyleSheet, View } from 'react-native';

import { Picture } from '@/component/Picture';
import AppConstants from '@/core/AppConstants';

/** The microphone in the middle of the tab bar. */
export function VoiceButton() {
  return (
    <Pressable role="button" aria-label="Voice command" style={styles.place}>
      <View style={styles.ring}>
        <View style={styles.disc}>
          <Picture source={require('@/images/voice-start.png')} size={AppConstants.ScaledPixel[35]} />
        </View>
      </View>
    </Pressable>
  );
}

const { ScaledPixel } = AppConstants;
const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  ring: {
    width: ScaledPixel[40],
    height: ScaledPixel[40],
    borderRadius: ScaledPixel[20],
    borderWidth: 1,
    borderColor: AppConstants.borderColor,
    backgroundColor: AppConstants.whiteColor,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disc: {
    width: ScaledPixel[35],
    height: ScaledPixel[35],
    borderRadius: ScaledPixel[18],
    backgroundColor: AppConstants.whiteColor,
    boxShadow: '0 1px 4px rgba(40, 24, 90, 0.2)',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
