import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Logo } from '@/component/basic/Logo';
import { Text } from '@/component/basic/Text';
import { BackButton } from '@/component/screen/BackButton';
import AppConstants from '@/core/AppConstants';
import { closeChat } from '@/core/chat/chatSocket';
import { decryptObject } from '@/core/client/cipher';
import { readDevice, writeDevice } from '@/core/deviceStore';
import { log } from '@/core/log';
import { look } from '@/core/look';
import { loaderHandler } from '@/core/messages';
import { store, useStore } from '@/core/store';
import type { CustomerSettings as Settings } from '@/core/types';
import { isSucceeded } from '@/platform/otherWindows';

import { startOver } from './firmRecords';
import { MarkedScreen } from './MarkedScreen';
import { findSensor } from './sensor';
import { getCustomerSettings } from './services';
import { recall, type Remembered } from './signIn';
import { SignInForm, type SignInFormProps } from './SignInForm';

const { CustomerSettings, DeviceAuthType, LastLoggedIn } = AppConstants.STORAGE_KEYS;

export function LoginScreen() {
  const [form, setForm] = useState<SignInFormProps>();
  const isFirmCertain = useStore((state) => Boolean(state.lastUser));
  useEffect(() => {
    loaderHandler.hideAll();
    closeChat();
    void prepare().then(setForm);
  }, []);

  return (
    <MarkedScreen mark="corner">
      {!isFirmCertain && (
        <View style={styles.back}>
          <BackButton onPress={startOver} />
        </View>
      )}
      {form ? (
        <SignInForm {...form} />
      ) : (
        <ActivityIndicator aria-label="Loading" color={AppConstants.buttonColor} style={styles.waiting} />
      )}
      <View style={styles.maker}>
        <Text style={styles.by}>Product by </Text>
        <Logo width={AppConstants.ScaledPixel[92]} />
      </View>
    </MarkedScreen>
  );
}

async function prepare(): Promise<SignInFormProps> {
  const sensor = await findSensor();
  if (sensor) await writeDevice(DeviceAuthType, sensor.type);
  const settings = await refreshSettings();
  const remembered = isSucceeded(store.getState().lastUser) ? undefined : await readDevice<Remembered>(LastLoggedIn);
  return {
    hasSensor: Boolean(sensor),
    hasOffice365: Boolean(settings?.IsOffice365LoginEnabled),
    remembered: recall(remembered, Boolean(settings?.IsEmailLoginEnabled)),
  };
}

/** How the firm's people sign in, and its keys for the services that the app uses later; else as they were last. */
async function refreshSettings() {
  try {
    const { payload } = await getCustomerSettings(store.getState().customerNumber);
    const settings = decryptObject(payload, AppConstants.EncKeysCustomerConfig);
    await writeDevice(CustomerSettings, settings);
    return settings;
  } catch (error) {
    log("The firm's settings could not be refreshed", error);
    return readDevice<Settings>(CustomerSettings);
  }
}

const styles = StyleSheet.create({
  back: { position: 'absolute', top: 2, left: 6, zIndex: 1 },
  waiting: { marginTop: '70%' },
  maker: {
    marginTop: 'auto',
    paddingVertical: 10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
  },
  by: { fontSize: AppConstants.infoSize, color: look.secondaryText },
});
