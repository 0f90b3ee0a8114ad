/*
 * Lets a user who is already known back into the app, with the password or with the sensor; both
 * ways end in openApp. The biometric prompt opens by itself once the sensor is available, and
 * after an error the row below the form can open it again. The password is judged by unlockFault
 * against the user in the store, and its answer is used at once, without waiting for a service.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Field } from '@/component/basic/Field';
import { Icon } from '@/component/basic/Icon';
import { Picture } from '@/component/basic/Picture';
import { Pressable } from '@/component/basic/Pressable';
import { Text } from '@/component/basic/Text';
import { BiometricPromptPopup } from '@/component/overlay/BiometricPromptPopup';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { showFlashMessage } from '@/core/messages';
import { Routes } from '@/core/routes';
import { useAction } from '@/core/sending/useAction';
import { store, updateNavigation, useStore } from '@/core/store';

import { FirmHeading } from './FirmHeading';
import { MarkedScreen } from './MarkedScreen';
import { unlockFault } from './unlock';
import { useSensor } from './useSensor';

/**
 * Changes the navigation and nothing else. It takes no arguments, so it can be handed to the
 * prompt as it is.
 */
const openApp = () => store.dispatch(updateNavigation(Routes.Application));

/** Where a launch of the locked app leads: by finger, face or password into the app. */
export function WelcomeBackScreen() {
  const user = useStore((state) => state.userInfo);
  const sensor = useSensor();
  // Starts as true, but the prompt also needs sensor.available. If the sensor is reported later
  // than the first render, the prompt appears at that moment without a press.
  const [isPromptOpen, setPromptOpen] = useState(true);
  const [password, setPassword] = useState('');

  const [onClickSubmit] = useAction(() => {
    Keyboard.dismiss();
    // unlockFault gives the text to show, or something falsy when the password is right. The
    // exclamation mark only quiets the compiler: this screen counts on being reached with a user
    // in the store.
    const fault = unlockFault(password, user!);
    if (fault) showFlashMessage(fault);
    else openApp();
  });
  // Works as a retry because an error has set the state to false; the change back to true mounts a
  // new prompt.
  const [authenticateWithTouchId] = useAction(() => setPromptOpen(true));

  return (
    <MarkedScreen mark="corner">
      <FirmHeading title="Welcome Back!" />
      <Text style={styles.name}>{user?.Name}</Text>

      <Text style={styles.caption}>Login using password</Text>
      <Field
        label="Enter password"
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={onClickSubmit}
        secureTextEntry
        autoComplete="current-password"
        autoCapitalize="none"
        autoCorrect={false}
        right={<Icon name="lock-key" size={ScaledPixel[22]} color={look.secondaryText} />}
      />
      <Button button_title="Submit" onPress={onClickSubmit} buttonStyle={styles.button} />

      {sensor.available && (
        <Pressable
          role="button"
          style={({ pressed }) => [styles.sensor, pressed && styles.pressed]}
          onPress={authenticateWithTouchId}
        >
          <View style={styles.sensorTexts}>
            <Text style={styles.sensorTitle}>Login using {sensor.type}</Text>
            <Text style={styles.sensorText}>
              {sensor.readsFace
                ? 'Scan your face on the front camera to continue'
                : 'Scan your fingerprint on the device scanner to continue'}
            </Text>
          </View>
          <View style={styles.disc}>
            <Picture source={require('@/images/fingerprint.png')} size={ScaledPixel[44]} />
          </View>
        </Pressable>
      )}
      {sensor.available && isPromptOpen && (
        <BiometricPromptPopup
          onSuccess={openApp}
          onError={(message) => {
            // Needed for the next attempt too. If the state stayed true, a press on the row would
            // set it to the same value and no new prompt would open.
            setPromptOpen(false);
            showFlashMessage(message);
          }}
        />
      )}
    </MarkedScreen>
  );
}

/**
 * Used by the styles while the module loads, and by the component only when it renders, which is
 * why it may stand below the component.
 */
const { ScaledHeight, ScaledPixel } = AppConstants;
/**
 * The disc is a circle because its radius is half its side, 40 to 80, and the picture of 44 sits
 * centred in it.
 */
const styles = StyleSheet.create({
  name: { marginTop: 4, fontSize: AppConstants.buttonSize, lineHeight: ScaledPixel[26] },
  caption: {
    marginTop: ScaledHeight[36],
    marginBottom: 10,
    fontFamily: AppConstants.mediumFont,
    fontSize: AppConstants.inputSize,
    lineHeight: ScaledPixel[20],
  },
  button: { marginTop: 12 },
  sensor: {
    marginVertical: ScaledHeight[40],
    padding: 20,
    paddingRight: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderRadius: 12,
    backgroundColor: look.paleViolet,
  },
  pressed: { opacity: 0.5 },
  sensorTexts: { flex: 1, gap: 4 },
  sensorTitle: { fontFamily: AppConstants.mediumFont, fontSize: AppConstants.inputSize, lineHeight: ScaledPixel[20] },
  sensorText: { fontSize: AppConstants.infoSize, lineHeight: ScaledPixel[18], color: look.secondaryText },
  disc: {
    width: ScaledPixel[80],
    height: ScaledPixel[80],
    borderRadius: ScaledPixel[40],
    backgroundColor: AppConstants.whiteColor,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
