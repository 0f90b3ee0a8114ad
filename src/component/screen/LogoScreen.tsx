import { ActivityIndicator, StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { useLongWait } from '@/core/useLongWait';

import { Logo } from '../basic/Logo';

/** How long a launch takes where the firm's services answer at once, and a little more. */
const usual = 4000;

/** Stands in the place of a screen until it is known which one comes. */
export function LogoScreen() {
  const isLong = useLongWait(usual);
  return (
    <View style={styles.screen}>
      <Logo width={AppConstants.ScaledPixel[232]} />
      {isLong && <ActivityIndicator aria-label="Loading" color={AppConstants.buttonColor} style={styles.waiting} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: AppConstants.whiteColor },
  /** It leaves the logo in its place. */
  waiting: { position: 'absolute', top: '62%' },
});
