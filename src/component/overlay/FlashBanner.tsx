import { useEffect, useState, useSyncExternalStore } from 'react';
import { AccessibilityInfo, Animated, StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { banners, setShown, wasRead, type FlashMessage } from '@/core/messages';
import { createQueue } from '@/platform/queue';
import { FloatingLayer } from '@/platform/topLayer';

import { Pressable } from '../basic/Pressable';
import { Text } from '../basic/Text';
import { useBusyTitle } from './BusyOverlay';

const places = createQueue<object>();

/**
 * Shows the messages of `showFlashMessage`, one after the other. Android draws a popup above everything in the app, so
 * a popup has a banner of its own inside: the one that was added last shows the messages.
 */
export function FlashBanner() {
  const [place] = useState({});
  useEffect(() => {
    places.add(place);
    return () => places.remove(place);
  }, [place]);
  const isLast = useSyncExternalStore(places.subscribe, () => places.all().at(-1) === place);
  const banner = useSyncExternalStore(banners.subscribe, banners.first);
  const isCovered = useBusyTitle() !== '';
  return isLast && banner ? <Banner key={banner.text} {...{ banner, isCovered }} /> : null;
}

function Banner({ banner, isCovered }: { banner: FlashMessage; isCovered: boolean }) {
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (isCovered) {
      // Its time begins once it can be read. After a second it was, and would be taken for what comes of the waiting.
      if (wasRead(banner)) banners.remove(banner);
      setShown(banner, false);
      return;
    }
    setShown(banner, true);
    const fade = (toValue: number) => Animated.timing(opacity, { toValue, duration: 300, useNativeDriver: false });
    const stay = Animated.sequence([fade(1), Animated.delay(2000), fade(0)]);
    stay.start(({ finished }) => finished && banners.remove(banner));
    return () => stay.stop();
  }, [banner, isCovered, opacity]);
  useEffect(() => AccessibilityInfo.announceForAccessibility(banner.text), [banner]);

  return (
    <FloatingLayer>
      <View pointerEvents="box-none" style={styles.middle}>
        <Pressable tabIndex={-1} onPress={() => banners.remove(banner)}>
          <Animated.View role="alert" style={[styles.banner, { opacity }]}>
            <Text style={styles.text}>{banner.text}</Text>
          </Animated.View>
        </Pressable>
      </View>
    </FloatingLayer>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  banner: {
    maxWidth: 400,
    paddingVertical: 16,
    paddingHorizontal: 24,
    borderRadius: 12,
    backgroundColor: '#385dda',
    boxShadow: look.floatingShadow,
  },
  text: {
    color: 'white',
    fontFamily: AppConstants.mediumFont,
    fontSize: AppConstants.labelSize,
    textAlign: 'center',
  },
});
