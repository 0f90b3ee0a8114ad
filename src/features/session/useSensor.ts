import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import AppConstants from '@/core/AppConstants';
import { readDevice } from '@/core/deviceStore';
import { onAppState } from '@/platform/appState';

import { findSensor } from './sensor';

const { DeviceAuthType } = AppConstants.STORAGE_KEYS;

/** The device's sensor, asked for whenever the user comes to the screen: it may have been set up meanwhile. */
export function useSensor() {
  const isFocused = useIsFocused();
  const [sensor, setSensor] = useState({ available: false, type: '' });
  useEffect(() => {
    if (!isFocused) return;
    const check = async () => {
      const found = await findSensor();
      setSensor(found ?? { available: false, type: (await readDevice<string>(DeviceAuthType)) ?? 'Fingerprint' });
    };
    void check();
    return onAppState((state) => {
      if (state === 'active') void check();
    });
  }, [isFocused]);
  return { ...sensor, readsFace: /face/i.test(sensor.type) };
}
