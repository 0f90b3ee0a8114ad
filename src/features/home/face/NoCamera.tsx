import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Icon } from '@/component/basic/Icon';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { openCameraSettings, type CameraFault } from '@/platform/camera';

const words = {
  denied: 'Quorvane may not use your camera. Please allow it in the settings to check in with your face.',
  missing: 'Your camera cannot be used. Please close other apps that may be using it.',
  insecure: 'Browsers open the camera only at addresses that begin with "https://".',
};

interface NoCameraProps {
  fault: CameraFault;
  onRetry: () => void;
}

/** Stands where the camera's picture would be. */
export const NoCamera = ({ fault, onRetry }: NoCameraProps) => (
  <View style={styles.all}>
    <View style={styles.disc}>
      <Icon name="camera" size={40} color={AppConstants.buttonColor} />
    </View>
    <Text style={styles.text}>{words[fault]}</Text>
    <Button button_title="Try again" buttonStyle={styles.button} onPress={onRetry} />
    {fault === 'denied' && openCameraSettings && (
      <Button button_title="Open Settings" kind="plain" buttonStyle={styles.button} onPress={openCameraSettings} />
    )}
  </View>
);

const styles = StyleSheet.create({
  all: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 32,
    backgroundColor: AppConstants.whiteColor,
  },
  disc: {
    width: 88,
    height: 88,
    marginBottom: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 44,
    backgroundColor: look.paleViolet,
  },
  text: {
    marginBottom: 24,
    fontSize: AppConstants.inputSize,
    lineHeight: AppConstants.ScaledPixel[22],
    textAlign: 'center',
  },
  button: { alignSelf: 'stretch', marginBottom: 8 },
});
