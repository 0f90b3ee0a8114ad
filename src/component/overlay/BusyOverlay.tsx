import { useEffect, useState } from 'react';
import { AccessibilityInfo, ActivityIndicator, StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { onEvent } from '@/core/events';
import { lastPressed } from '@/core/finger';
import { loaderHandler } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { useLongWait } from '@/core/useLongWait';
import { BlockingLayer } from '@/platform/topLayer';

import { Button } from '../basic/Button';
import { Pressable } from '../basic/Pressable';
import { Text } from '../basic/Text';
import { FlashBanner, useBanner } from './FlashBanner';

interface Busy {
  isVisible: boolean;
  title?: string;
  /** Whether it only loads what a screen shows. */
  isLoad?: boolean;
}

/** What the app is busy with, as `loaderHandler` says. */
function useBusy() {
  const [busy, setBusy] = useState<Busy>({ isVisible: false });
  useEffect(() => onEvent<Busy>('changeLoadingEffect', setBusy), []);
  return { title: busy.isVisible ? busy.title || 'Please wait...' : '', isLoad: !!busy.isLoad };
}

/** Empty when the app is free. */
export const useBusyTitle = () => useBusy().title;

/** Keeps the app from being used while it is busy, and dims it when that takes longer. */
export function BusyOverlay() {
  const { title, isLoad } = useBusy();
  useEffect(() => {
    if (title) AccessibilityInfo.announceForAccessibility(title);
  }, [title]);

  return title ? <Cover title={title} isLoad={isLoad} /> : null;
}

/** Until when the app was last dim. A wait that begins right after that is the same one for whoever looks. */
let dimUntil = -Infinity;
const wasDim = () => performance.now() - dimUntil < 100;

/** For how long people wait for a screen before they would rather go back, in milliseconds. */
const patience = 5000;

function Cover({ title, isLoad }: { title: string; isLoad: boolean }) {
  const [isSame] = useState(wasDim);
  const isLong = useLongWait() || isSame;
  useEffect(() => {
    if (!isLong) return;
    return () => {
      dimUntil = performance.now();
    };
  }, [isLong]);
  const isTooLong = useLongWait(patience) && isLoad;
  const message = useBanner();
  const [pressed] = useState(lastPressed);
  const goBack = () => {
    loaderHandler.hideLoads();
    RootNavigation.goBack();
  };
  return (
    <BlockingLayer label={title} onBack={isTooLong ? goBack : undefined} above={<FlashBanner />}>
      <View style={[styles.layer, isLong && styles.dim]}>
        {/*
          An impatient tap is one all the same: the next one presses nothing that has come there meanwhile. While something
          loads, it is one more on what was pressed before, as the arrow of a month, which takes the next one again.
        */}
        <Pressable
          tabIndex={-1}
          aria-hidden
          target={isLoad ? pressed : undefined}
          style={StyleSheet.absoluteFill}
          onPress={() => {}}
        />
        {isLong && !message && (
          <View style={styles.box}>
            <ActivityIndicator aria-hidden size={32} color={AppConstants.whiteColor} />
            <Text style={styles.title}>{title}</Text>
          </View>
        )}
        {isTooLong && <Button small kind="outline" button_title="Go back" onPress={goBack} />}
      </View>
    </BlockingLayer>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  dim: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  box: {
    minWidth: 112,
    maxWidth: 280,
    paddingHorizontal: 32,
    paddingTop: 20,
    paddingBottom: 16,
    gap: 12,
    alignItems: 'center',
    borderRadius: 12,
    backgroundColor: AppConstants.loaderBackground,
  },
  title: {
    color: AppConstants.whiteColor,
    fontFamily: AppConstants.mediumFont,
    fontSize: AppConstants.infoSize,
    lineHeight: 18,
    textAlign: 'center',
  },
});
