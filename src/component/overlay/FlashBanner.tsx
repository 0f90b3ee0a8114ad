import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { AccessibilityInfo, Animated, StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { banners, type FlashMessage } from '@/core/messages';
import { createQueue } from '@/platform/queue';
import { FloatingLayer } from '@/platform/topLayer';

import { Pressable } from '../basic/Pressable';
import { useBusyTitle } from './BusyOverlay';
import { Text } from '../basic/Text';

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
  const shownAt = useRef(Infinity);

  useEffect(() => {
    if (isCovered) {
      // Its time begins once it can be read. After a second it was, and would be taken for what comes of the waiting.
      if (Date.now() - shownAt.current > 1000) banners.remove(banner);
      shownAt.current = Infinity;
      return;
    }
    shownAt.current = Date.now();
    const fade = (toValue: number) => Animated.timing(opacity, { toValue, duration: 300, useNativeDriver: false });
    const stay = Animated.sequence([fade(1), Animated.delay(2000), fade(0)]);
    stay.start(({ finished }) => finished && banners.remove(banner));
    return () => stay.stop();
  }, [banner, isCovered, opacity]);
  useEffect(() => AccessibilityInfo.announceForAccessibility(banner.text), [banner]);

  return (
    <FloatingLayer>
      <View pointerEvents="box-none" style={styles.middle}>
        <Animated.View style={[styles.banner, { opacity }]}>
          <Pressable role="alert" style={styles.press} onPress={() => banners.remove(banner)}>
            <Text style={styles.text}>{banner.text}</Text>
          </Pressable>
        </Animated.View>
      </View>
    </FloatingLayer>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  banner: { maxWidth: 400, borderRadius: 12, backgroundColor: '#385dda', boxShadow: look.floatingShadow },
  press: { paddingVertical: 16, paddingHorizontal: 24 },
  text: {
    color: 'white',
    fontFamily: AppConstants.mediumFont,
    fontSize: AppConstants.labelSize,
    textAlign: 'center',
  },
});
