import { StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import { IconButton } from '../basic/IconButton';

interface MapControlsProps {
  onLocate: () => void;
  /** By 1 or -1. */
  onZoom: (by: number) => void;
}

/** Floats over the lower right corner of a map. */
export const MapControls = ({ onLocate, onZoom }: MapControlsProps) => (
  <View style={styles.card}>
    <IconButton label="My location" icon="crosshair" color={AppConstants.buttonColor} onPress={onLocate} />
    <View style={styles.line} />
    <IconButton label="Zoom in" icon="plus" onPress={() => onZoom(1)} />
    <View style={styles.line} />
    <IconButton label="Zoom out" icon="minus" onPress={() => onZoom(-1)} />
  </View>
);

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    right: 16,
    bottom: 16,
    borderRadius: 10,
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.floatingShadow,
  },
  line: { height: 1, marginHorizontal: 8, backgroundColor: look.hairline },
});
