/*
 * Draws the layer over the app while it listens: a dimmed ground, a panel with the words heard so
 * far and a row of bars that do not move, and a round button to stop. The words come in from
 * outside, and every way out leads to onStop. The panel and the button are both placed from the
 * bottom inset and the height of the tab bar, so they move together.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Picture } from '@/component/basic/Picture';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import { useZoomIn } from '@/component/overlay/useZoomIn';
import AppConstants from '@/core/AppConstants';
import { Modal } from '@/platform/modal';

interface ListeningPanelProps {
  /** The words heard so far. */
  text: string;
  /**
   * Called on a press beside the panel, on the button and on the system's request to close.
   * Nothing closes here by itself: the owner has to stop rendering the panel.
   */
  onStop: () => void;
}

/** Lies over the whole app while it listens. The microphone's button shines through, now to stop. */
export function ListeningPanel({ text, onStop }: ListeningPanelProps) {
  // The modal reaches under the system's navigation bar, so this inset has to be added by hand to
  // both bottom positions.
  const { bottom } = useSafeAreaInsets();
  const scale = useZoomIn(0);

  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={onStop} aria-label="Voice command">
      <Pressable tabIndex={-1} aria-hidden style={styles.dim} onPress={onStop} />
      <Animated.View style={[styles.panel, { bottom: bottom + tabBar + 24, transform: [{ scale }] }]}>
        <Text role="heading" style={styles.title}>
          Listening...
        </Text>
        {text !== '' && (
          <View style={styles.words}>
            <Text aria-live="polite" style={styles.text}>
              {text}
            </Text>
          </View>
        )}
        <View aria-hidden style={styles.wave}>
          {wave.map((height, i) => (
            <View key={i} style={[styles.bar, { height, opacity: 0.4 + height / 50 }]} />
          ))}
        </View>
      </Animated.View>
      <Pressable
        role="button"
        aria-label="Stop listening"
        onPress={onStop}
        style={({ pressed }) => [styles.ring, { bottom: bottom + (tabBar - ringSize) / 2 }, pressed && styles.pressed]}
      >
        <View style={styles.disc}>
          <Picture source={require('@/images/voice-stop.png')} size={ScaledPixel[35]} />
        </View>
      </Pressable>
    </Modal>
  );
}

/**
 * These stand below the component, but are read only when it renders, after the module has run.
 */
const { ScaledHeight, ScaledPixel } = AppConstants;
/**
 * The ring is centred on this height. If scaling left 54 and 64 as they are, its bottom would be
 * at (54 - 64) / 2 = -5 from the inset, so that it stands out by 5 above and below.
 */
const tabBar = ScaledHeight[54];
const ringSize = ScaledPixel[64];
/**
 * Heights of the bars, which also set their opacity: 6 gives 0.4 + 6 / 50 = 0.52, and from 30 on a
 * bar is fully opaque. The row is 52 high, so a bar above that would stick out. The list never
 * changes, which is why the index will do as a key.
 */
const wave = [6, 11, 19, 12, 27, 38, 25, 44, 29, 50, 36, 24, 42, 25, 12, 25, 17, 9, 14, 6];

const styles = StyleSheet.create({
  dim: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  panel: {
    position: 'absolute',
    left: 16,
    right: 16,
    maxHeight: '70%',
    paddingHorizontal: 16,
    paddingTop: 24,
    paddingBottom: 20,
    gap: 14,
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
  },
  title: {
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.titleSize,
    lineHeight: ScaledPixel[20],
    color: AppConstants.buttonColor,
    textAlign: 'center',
  },
  /** Of many words, the last ones stay in sight. */
  words: { flexShrink: 1, justifyContent: 'flex-end', overflow: 'hidden' },
  text: {
    flexShrink: 0,
    fontFamily: AppConstants.mediumFont,
    fontSize: AppConstants.headerSize,
    lineHeight: ScaledPixel[30],
    textAlign: 'center',
  },
  wave: { height: 52, marginTop: 10, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 5 },
  bar: { width: 4, borderRadius: 2, backgroundColor: AppConstants.buttonColor },
  ring: {
    position: 'absolute',
    alignSelf: 'center',
    width: ringSize,
    height: ringSize,
    borderRadius: ringSize / 2,
    backgroundColor: 'rgba(255, 255, 255, 0.5)',
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.5 },
  disc: {
    width: ScaledPixel[44],
    height: ScaledPixel[44],
    borderRadius: ScaledPixel[22],
    backgroundColor: AppConstants.whiteColor,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
