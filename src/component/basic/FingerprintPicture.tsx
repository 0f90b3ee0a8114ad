import { StyleSheet, View } from 'react-native';

import { look } from '@/core/look';

import { Picture } from './Picture';

/** The fingerprint on its two discs; `size` is that of the larger one. */
export const FingerprintPicture = ({ size }: { size: number }) => (
  <View style={[styles.disc, styles.outer, { width: size, height: size }]}>
    <View style={[styles.disc, styles.inner]}>
      <Picture source={require('@/images/fingerprint.png')} size={size * 0.42} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', borderRadius: 1000 },
  outer: { backgroundColor: look.paleViolet },
  inner: { width: '70%', height: '70%', backgroundColor: '#e3d8ff' },
});
