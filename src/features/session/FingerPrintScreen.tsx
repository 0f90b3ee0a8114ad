import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { FingerprintPicture } from '@/component/basic/FingerprintPicture';
import { Text } from '@/component/basic/Text';
import { BiometricPromptPopup } from '@/component/overlay/BiometricPromptPopup';
import AppConstants from '@/core/AppConstants';
import { writeDevice } from '@/core/deviceStore';
import { look } from '@/core/look';
import { showFlashMessage } from '@/core/messages';
import { Routes } from '@/core/routes';
import { useAction } from '@/core/sending/useAction';
import { store, updateNavigation } from '@/core/store';

import { useSensor } from './useSensor';

const { BooleanStatus, ScaledHeight, ScaledPixel, STORAGE_KEYS } = AppConstants;

async function openApp(status: string) {
  await writeDevice(STORAGE_KEYS.TouchIdEnabled, { status });
  store.dispatch(updateNavigation(Routes.Application));
}

/** Offers a user who was never asked to lock the app with the finger or the face. */
export function FingerPrintScreen() {
  const { readsFace } = useSensor();
  const [isPromptOpen, setPromptOpen] = useState(false);
  const [turnOn] = useAction(() => setPromptOpen(true));

  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <Text role="heading" style={styles.title}>
        Login with your fingerprint
      </Text>
      <Text style={styles.text}>
        Login with your {readsFace ? 'face id' : 'fingerprint'} stored on your phone to get faster,easier access to your
        quorvane app
      </Text>
      <FingerprintPicture size={ScaledPixel[216]} />
      <View style={styles.buttons}>
        <Button button_title={readsFace ? 'TURN ON FACE ID' : 'TURN ON TOUCH ID'} onPress={turnOn} />
        <Button small kind="plain" button_title="Not right now" onPress={() => openApp(BooleanStatus.Disabled)} />
      </View>
      {isPromptOpen && (
        <BiometricPromptPopup
          onSuccess={() => {
            setPromptOpen(false);
            void openApp(BooleanStatus.Enabled);
          }}
          onError={(message) => {
            setPromptOpen(false);
            showFlashMessage(message);
          }}
        />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppConstants.whiteColor },
  content: { flexGrow: 1, alignItems: 'center', paddingHorizontal: 20, paddingBottom: 24 },
  title: {
    marginTop: ScaledHeight[98],
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.headerSize,
    lineHeight: ScaledPixel[28],
    textAlign: 'center',
  },
  text: {
    maxWidth: ScaledPixel[236],
    marginTop: 10,
    marginBottom: ScaledHeight[56],
    fontSize: AppConstants.inputSize,
    lineHeight: ScaledPixel[24],
    color: look.secondaryText,
    textAlign: 'center',
  },
  buttons: { alignSelf: 'stretch', marginTop: 'auto', paddingTop: 32, gap: 8 },
});
