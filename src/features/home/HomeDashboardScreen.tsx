import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Picture } from '@/component/basic/Picture';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import { Walkthrough, type WalkthroughHandle } from '@/component/screen/Walkthrough';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { RootNavigation } from '@/core/RootNavigation';
import { store, updateShowPermissionModal, updateShowVoiceInfo, useStore } from '@/core/store';

import type { CelebrationEntry } from './wishes/types';
import { edge } from './edge';
import { createHome } from './home';
import { HomeHeader } from './HomeHeader';
import { LocationNotice } from './LocationNotice';
import { LocationTrackingPopup } from './LocationTrackingPopup';
import { WishPopup } from './WishPopup';
import { WorkingDay } from './WorkingDay';

/** What everybody opens every morning: the working day, and all that the firm offers. */
export function HomeDashboardScreen() {
  const [home] = useState(createHome);
  const shown = useSyncExternalStore(home.subscribe, home.get);
  const navigation = useNavigation();
  useEffect(() => home.start(navigation), [home, navigation]);

  const settings = useStore((state) => state.userConfig.HomeScreen) ?? {};
  const showPermissionModal = useStore((state) => state.showPermissionModal);
  const [isTrackingOpen, setTrackingOpen] = useState(false);
  const [celebrations, setCelebrations] = useState<CelebrationEntry[]>([]);
  const [areWishesOpen, setWishesOpen] = useState(false);

  const walkthrough = useRef<WalkthroughHandle>(null);
  const explain = () => store.getState().showVoiceInfo && walkthrough.current?.start();
  useEffect(() => {
    if (!store.getState().showPermissionModal) explain();
  }, []);

  const goOn = () => {
    store.dispatch(updateShowPermissionModal(false));
    void shown.attendance?.reloadData();
    explain();
  };

  return (
    <View style={styles.screen}>
      <Walkthrough ref={walkthrough} onNeverAgain={() => store.dispatch(updateShowVoiceInfo(false))}>
        <HomeHeader notificationCount={shown.notificationCount} updateAvailable={shown.updateAvailable} />
        <ScrollView contentContainerStyle={[styles.content, celebrations.length > 0 && styles.aboveWishes]}>
          {settings.HeaderVisible && (
            <WorkingDay home={home} toggleTracking={() => setTrackingOpen((isOpen) => !isOpen)} />
          )}
          <View style={styles.tiles}>
            {shown.tiles.map(({ title, subTitle, image, screen }) => (
              <Pressable
                key={screen}
                role="button"
                style={({ pressed }) => [styles.half, styles.tile, pressed && styles.pressed]}
                onPress={() => RootNavigation.navigate(screen, { from: 'Home' })}
              >
                <Picture source={image} size={ScaledWidth[36]} />
                <View style={styles.tileText}>
                  <Text numberOfLines={1} style={styles.title}>
                    {title}
                  </Text>
                  <Text numberOfLines={2} style={styles.subTitle}>
                    {subTitle}
                  </Text>
                </View>
              </Pressable>
            ))}
            {shown.tiles.length % 2 === 1 && <View style={styles.half} />}
          </View>
        </ScrollView>
      </Walkthrough>
      {celebrations.length > 0 && (
        <Pressable
          role="button"
          aria-label="Birthdays and anniversaries"
          style={styles.wishes}
          onPress={() => setWishesOpen(true)}
        >
          <Picture source={require('@/images/home/confetti.png')} size={ScaledPixel[30]} />
        </Pressable>
      )}
      <WishPopup isVisible={areWishesOpen} setBWList={setCelebrations} onPopupClose={() => setWishesOpen(false)} />
      <LocationTrackingPopup
        visible={isTrackingOpen}
        RequestGeoAttendance={!!settings.RequestGeoAttendance}
        onClose={() => setTrackingOpen(false)}
        childRef={home.setTracking}
      />
      <LocationNotice visible={showPermissionModal} onContinue={goOn} />
    </View>
  );
}

const { ScaledHeight, ScaledPixel, ScaledWidth } = AppConstants;
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppConstants.backgroundColor },
  content: { paddingHorizontal: edge, paddingVertical: ScaledWidth[12], gap: ScaledWidth[10] },
  /** The last tiles can be scrolled clear of the button. */
  aboveWishes: { paddingBottom: 25 + ScaledPixel[56] },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: ScaledWidth[10] },
  /** Of a row; the last tile takes no more either. Narrower ones, which would cut their titles off, go under each other. */
  half: { flexGrow: 1, flexBasis: '40%', minWidth: ScaledWidth[150] },
  tile: {
    height: ScaledHeight[72],
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: ScaledPixel[14],
    paddingRight: 4,
    gap: ScaledPixel[12],
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.cardShadow,
  },
  pressed: { backgroundColor: look.paleViolet },
  tileText: { flex: 1 },
  title: { fontFamily: AppConstants.mediumFont, fontSize: AppConstants.inputSize, lineHeight: ScaledPixel[20] },
  subTitle: { fontSize: AppConstants.labelSize, lineHeight: ScaledPixel[16], color: look.secondaryText },
  wishes: {
    position: 'absolute',
    right: 25,
    bottom: 25,
    width: ScaledPixel[56],
    height: ScaledPixel[56],
    borderRadius: ScaledPixel[28],
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.floatingShadow,
  },
});
