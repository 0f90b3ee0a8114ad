import { useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { forgetPressed } from '@/core/finger';
import { banners, type FlashMessage } from '@/core/messages';
import { isAppActive, onAppState } from '@/platform/appState';
import { createQueue } from '@/platform/queue';
import { say } from '@/platform/reader';
import { FloatingLayer } from '@/platform/topLayer';

import { Pressable } from '../basic/Pressable';
import { Text } from '../basic/Text';

const places = createQueue<object>();

/**
 * Shows the messages of `showFlashMessage`, one after the other. What covers the app, as a popup, has a banner of its own
 * inside, for nothing else could be seen above it: the one that was added last shows the messages.
 */
export function FlashBanner() {
  const isLast = useMessagePlace();
  const isInFront = useSyncExternalStore(onAppState, isAppActive);
  const banner = useBanner();
  return isLast && isInFront && banner ? <Banner key={banner.text} banner={banner} /> : null;
}

/** Whether messages show there. What takes the place and shows none lets them wait. */
export function useMessagePlace() {
  const [place] = useState({});
  // Before anything is drawn, or the message would flicker.
  useLayoutEffect(() => {
    places.add(place);
    return () => places.remove(place);
  }, [place]);
  return useSyncExternalStore(places.subscribe, () => places.all().at(-1) === place);
}

/** The message that is on the screen. */
export const useBanner = () => useSyncExternalStore(banners.subscribe, banners.first);

const fadeTime = 300;

/** How long it stays from now on, in milliseconds, whatever has covered it meanwhile. */
function timeLeft(banner: FlashMessage) {
  banner.shownAt ??= Date.now() + fadeTime;
  return Math.max(0, banner.shownAt + (banner.isOld ? 1000 : 2000) - Date.now());
}

/** Whether people could begin to read it. Covered before that, it begins anew. */
const isReadable = ({ shownAt = Infinity }: FlashMessage) => shownAt <= Date.now();
function forgetUnread(banner: FlashMessage) {
  if (!isReadable(banner)) banner.shownAt = undefined;
}

function sayOnce(banner: FlashMessage) {
  if (!banner.isSaid) say(banner.text, 'high');
  banner.isSaid = true;
}

function Banner({ banner }: { banner: FlashMessage }) {
  const [opacity] = useState(() => new Animated.Value(isReadable(banner) ? 1 : 0));
  const [isOver] = useState(() => isReadable(banner) && !timeLeft(banner));

  useEffect(() => {
    if (isOver) return banners.remove(banner);
    sayOnce(banner);
    const fade = (toValue: number) => Animated.timing(opacity, { toValue, duration: fadeTime, useNativeDriver: false });
    const stay = Animated.sequence([Animated.delay(timeLeft(banner)), fade(0)]);
    fade(1).start();
    stay.start(({ finished }) => finished && banners.remove(banner));
    return () => {
      stay.stop();
      forgetUnread(banner);
    };
  }, [banner, opacity, isOver]);

  const hide = () => {
    if (!isReadable(banner)) return;
    forgetPressed();
    banners.remove(banners.first()!);
  };
  return (
    <FloatingLayer>
      <View pointerEvents="box-none" style={styles.middle}>
        {/* VoiceOver would go there, and be lost when it goes. */}
        <Pressable accessible={false} tabIndex={-1} onPress={hide}>
          <Animated.View role="alert" style={[styles.banner, { opacity }]}>
            <Text accessible={false} style={styles.text}>
              {banner.text}
            </Text>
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
