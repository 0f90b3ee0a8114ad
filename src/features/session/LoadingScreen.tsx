import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Logo } from '@/component/basic/Logo';
import AppConstants from '@/core/AppConstants';
import { readDevice, writeDevice } from '@/core/deviceStore';
import { log } from '@/core/log';
import { followSignOut } from '@/core/signOut';
import { store, updateNavigation } from '@/core/store';
import { useLongWait } from '@/core/useLongWait';
import { wait } from '@/core/wait';

import { keepRecords, refreshRecords, startOver } from './firmRecords';
import { recordsWithoutService, screenAfterLaunch } from './launch';
import { findSensor } from './sensor';

const { DeviceAuthType, TouchIdEnabled } = AppConstants.STORAGE_KEYS;

/** How long a launch takes where the firm's services answer at once, and a little more. */
const usual = 4000;

/** Shown at every launch with a known firm, until it is known where the user goes on. */
export function LoadingScreen() {
  const isLong = useLongWait(usual);
  useEffect(() => {
    void launch();
  }, []);

  return (
    <View style={styles.screen}>
      <Logo width={AppConstants.ScaledPixel[232]} />
      {isLong && <ActivityIndicator aria-label="Loading" color={AppConstants.buttonColor} style={styles.waiting} />}
    </View>
  );
}

async function launch() {
  if (await followSignOut()) return;
  const { customerNumber } = store.getState();
  try {
    await refreshRecords(customerNumber);
  } catch (failure) {
    log("The firm's records could not be refreshed", failure);
    const records = recordsWithoutService(store.getState(), failure);
    if (!records) return startOver();
    keepRecords(records, customerNumber);
  }
  await wait(1000);

  const sensor = await findSensor();
  await writeDevice(DeviceAuthType, sensor?.type ?? 'Fingerprint');
  const device = { hasSensor: Boolean(sensor), unlock: await readDevice(TouchIdEnabled) };
  store.dispatch(updateNavigation(screenAfterLaunch(store.getState().userInfo, device)));
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: AppConstants.whiteColor },
  /** It leaves the logo in its place. */
  waiting: { position: 'absolute', top: '62%' },
});
