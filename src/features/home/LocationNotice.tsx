import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Button } from '@/component/basic/Button';
import { Picture } from '@/component/basic/Picture';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { window } from '@/core/scaling';
import { Modal } from '@/platform/modal';

interface LocationNoticeProps {
  visible: boolean;
  onContinue: () => void;
}

/** Says what the position is for, before the system asks whether the app may know it. */
export function LocationNotice({ visible, onContinue }: LocationNoticeProps) {
  return (
    <Modal
      animationType="fade"
      visible={visible}
      statusBarTranslucent
      navigationBarTranslucent
      aria-label="Allow Background Location"
      onRequestClose={() => {}}
    >
      <SafeAreaView style={styles.screen}>
        <View style={styles.middle}>
          <Picture
            source={require('@/images/location-pin.png')}
            width={window.height * 0.2}
            height={window.height * 0.15}
          />
          <Text role="heading" style={styles.title}>
            Allow Background Location
          </Text>
          <Text style={styles.text}>{AppConstants.ApplicationMessages.locationPermissionInfo}</Text>
        </View>
        <Button button_title="Continue" buttonStyle={styles.button} onPress={onContinue} />
        <Text style={styles.note}>You can change this later in the Settings app.</Text>
      </SafeAreaView>
    </Modal>
  );
}

const { ScaledPixel } = AppConstants;
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppConstants.whiteColor },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32, paddingBottom: 82 },
  title: {
    marginTop: 34,
    fontFamily: AppConstants.boldFont,
    fontSize: AppConstants.headerSize,
    lineHeight: ScaledPixel[28],
    textAlign: 'center',
  },
  text: {
    marginTop: 12,
    fontSize: AppConstants.inputSize,
    lineHeight: ScaledPixel[24],
    color: look.secondaryText,
    textAlign: 'center',
  },
  button: { marginHorizontal: 20 },
  note: {
    marginTop: 15,
    marginBottom: 15,
    fontSize: AppConstants.infoSize,
    lineHeight: ScaledPixel[20],
    color: look.secondaryText,
    textAlign: 'center',
  },
});
