import { useEffect, useState } from 'react';
import { AccessibilityInfo, ActivityIndicator, StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { onEvent } from '@/core/events';
import { useLongWait } from '@/core/useLongWait';
import { BlockingLayer } from '@/platform/topLayer';

import { Text } from '../basic/Text';

/** What the app is busy with, as `loaderHandler` says; empty when it is free. */
export function useBusyTitle() {
  const [title, setTitle] = useState('');
  useEffect(
    () =>
      onEvent<{ isVisible: boolean; title?: string }>('changeLoadingEffect', (event) =>
        setTitle(event.isVisible ? event.title || 'Please wait...' : ''),
      ),
    [],
  );
  return title;
}

/** Keeps the app from being used while it is busy, and dims it when that takes longer. */
export function BusyOverlay() {
  const title = useBusyTitle();
  useEffect(() => {
    if (title) AccessibilityInfo.announceForAccessibility(title);
  }, [title]);

  if (!title) return null;
  return (
    <BlockingLayer label={title}>
      <Sign title={title} />
    </BlockingLayer>
  );
}

function Sign({ title }: { title: string }) {
  const isLong = useLongWait();
  return (
    <View style={[styles.layer, isLong && styles.dim]}>
      {isLong && (
        <View style={styles.box}>
          <ActivityIndicator aria-hidden size={32} color={AppConstants.whiteColor} />
          <Text style={styles.title}>{title}</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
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
