import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import { Picture } from '@/component/basic/Picture';
import AppConstants from '@/core/AppConstants';

interface MarkedScreenProps {
  /** Where the mark has room: large below a short form, or in the upper corner. */
  mark: 'below' | 'corner';
  children: ReactNode;
}

/** A form that is seen before the app opens, with the pale mark behind it. */
export function MarkedScreen({ mark, children }: MarkedScreenProps) {
  return (
    <KeyboardScroll style={styles.screen} contentContainerStyle={styles.content}>
      <View style={styles.background}>
        <Picture source={require('@/images/watermark.png')} {...places[mark]} />
      </View>
      {children}
    </KeyboardScroll>
  );
}

const { ScaledPixel } = AppConstants;
const places = {
  below: { size: ScaledPixel[640], style: { marginTop: ScaledPixel[362], marginLeft: -ScaledPixel[190] } },
  corner: {
    size: ScaledPixel[244],
    style: { alignSelf: 'flex-end', marginTop: -ScaledPixel[124], marginRight: -ScaledPixel[84] },
  },
} as const;
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppConstants.whiteColor },
  content: { flexGrow: 1, paddingHorizontal: ScaledPixel[20] },
  background: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
});
