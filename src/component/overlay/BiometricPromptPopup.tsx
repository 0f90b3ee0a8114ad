import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { authenticate, stopAuthentication } from '@/platform/biometrics';

import { Button } from '../basic/Button';
import { FingerprintPicture } from '../basic/FingerprintPicture';
import { Text } from '../basic/Text';
import { PopupFrame } from './PopupFrame';

interface BiometricPromptPopupProps {
  /** The finger or the face was recognised. */
  onSuccess: () => void;
  /** Whatever else has ended the attempt, in words for the user; another one needs a new popup. */
  onError: (message: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** Asks for the finger or the face for as long as it is shown. */
export function BiometricPromptPopup({ onSuccess, onError, style }: BiometricPromptPopupProps) {
  const succeed = useEffectEvent(onSuccess);
  const fail = useEffectEvent(onError);
  useEffect(() => {
    let isShown = true;
    authenticate('Scan your finger print on the device scanner to continue').then(
      () => isShown && succeed(),
      (error) => isShown && fail(error.message),
    );
    return () => {
      isShown = false;
      void stopAuthentication();
    };
  }, []);

  const cancel = () => onError('You have cancelled the authentication.');
  return (
    <PopupFrame label="Authentication" onClose={cancel} style={[styles.box, style]}>
      <FingerprintPicture size={AppConstants.ScaledPixel[104]} />
      <Text role="heading" style={styles.title}>
        Authentication
      </Text>
      <Text style={styles.text}>{'Scan your finger print on the\ndevice scanner to continue'}</Text>
      <Button small kind="plain" button_title="BACK TO MAIN" onPress={cancel} buttonStyle={styles.button} />
    </PopupFrame>
  );
}

const styles = StyleSheet.create({
  box: { width: 300, alignItems: 'center', paddingTop: 28, paddingBottom: 12 },
  title: {
    marginTop: 20,
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.titleSize,
    lineHeight: AppConstants.ScaledPixel[20],
  },
  text: {
    marginTop: 10,
    fontSize: AppConstants.inputSize,
    lineHeight: AppConstants.ScaledPixel[22],
    textAlign: 'center',
  },
  button: { marginTop: 16 },
});
