import { useEffect } from 'react';

import { LogoScreen } from '@/component/screen/LogoScreen';
import AppConstants from '@/core/AppConstants';
import { readDevice, writeDevice } from '@/core/deviceStore';
import { log } from '@/core/log';
import { followSignOut } from '@/core/signOut';
import { store, updateNavigation } from '@/core/store';
import { wait } from '@/core/wait';

import { keepRecords, refreshRecords, startOver } from './firmRecords';
import { recordsWithoutService, screenAfterLaunch } from './launch';
import { findSensor } from './sensor';

const { DeviceAuthType, TouchIdEnabled } = AppConstants.STORAGE_KEYS;

/** Shown at every launch with a known firm, until it is known where the user goes on. */
export function LoadingScreen() {
  useEffect(() => {
    void launch();
  }, []);

  return <LogoScreen />;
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
