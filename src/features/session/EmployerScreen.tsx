import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Field } from '@/component/basic/Field';
import { Logo } from '@/component/basic/Logo';
import AppConstants from '@/core/AppConstants';
import { writeDevice } from '@/core/deviceStore';
import { log } from '@/core/log';
import { flashRefusal, showFlashMessage, whileBusy } from '@/core/messages';
import { Routes } from '@/core/routes';
import { statusOf } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import { store, updateNavigation } from '@/core/store';
import { plainDigits } from '@/core/text/digits';
import { wait } from '@/core/wait';

import { builtInRecords } from './builtInFirms';
import { keepRecords, refreshRecords } from './firmRecords';
import { MarkedScreen } from './MarkedScreen';

const { CustomerSettings, LastLoggedIn } = AppConstants.STORAGE_KEYS;

/** Where a first-time user names the firm. */
export function EmployerScreen() {
  const [customerNumber, setCustomerNumber] = useState('');

  const [onPressStart] = useAction(async () => {
    Keyboard.dismiss();
    if (!customerNumber) return showFlashMessage('Please enter customer number');
    try {
      await whileBusy(() => findFirmLike(plainDigits(customerNumber)));
      for (const key of [CustomerSettings, LastLoggedIn]) await writeDevice(key, {}); // another firm's
      store.dispatch(updateNavigation(Routes.Login));
    } catch (failure) {
      log('The firm was not found', failure);
      if (isRefused(failure)) showFlashMessage('Customer number is invalid');
      else flashRefusal(failure, AppConstants.ErrorMessage.failed);
    }
  });

  return (
    <MarkedScreen mark="below">
      <View style={styles.logo}>
        <Logo width={ScaledPixel[239]} />
      </View>
      <Field
        label="Enter Customer Number"
        noCaption
        value={customerNumber}
        onChangeText={setCustomerNumber}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="done"
        onSubmitEditing={onPressStart}
        style={styles.field}
        textStyle={styles.text}
      />
      <Button button_title="Get Started" onPress={onPressStart} buttonStyle={styles.button} />
    </MarkedScreen>
  );
}

/** Whether the firm's services answered and know no such customer. */
const isRefused = (failure: unknown) => statusOf(failure) > 0 && statusOf(failure) < 500;

/** Many a phone's keyboard adds a blank to what it suggests. */
async function findFirmLike(customerNumber: string) {
  const trimmed = customerNumber.trim();
  await findFirm(customerNumber).catch((failure) => {
    if (!isRefused(failure) || !trimmed || trimmed === customerNumber) throw failure;
    return findFirm(trimmed);
  });
}

/** Stores the firm's records: those that its services give, else the ones that the app has itself. */
async function findFirm(customerNumber: string) {
  try {
    await refreshRecords(customerNumber);
  } catch (failure) {
    const records = builtInRecords(customerNumber);
    if (!records) throw failure;
    keepRecords(records, customerNumber);
    await wait(500);
  }
}

const { ScaledHeight, ScaledPixel } = AppConstants;
const styles = StyleSheet.create({
  logo: { marginTop: ScaledHeight[128], marginBottom: ScaledHeight[52], alignItems: 'center' },
  field: { borderColor: '#c9c9d4' },
  text: { textAlign: 'center' },
  button: { marginTop: 16 },
});
