import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

interface PresenceDotProps {
  /** Whether somebody is there. */
  isIn: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Green for who is there, a red ring for who is not. */
export const PresenceDot = ({ isIn, style }: PresenceDotProps) => (
  <View role="img" aria-label={isIn ? 'In' : 'Out'} style={[styles.dot, isIn ? styles.in : styles.out, style]} />
);

const styles = StyleSheet.create({
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: AppConstants.whiteColor },
  in: { backgroundColor: '#2e9e4f' },
  out: { borderWidth: 3, borderColor: look.badge },
});
