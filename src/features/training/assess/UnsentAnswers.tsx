import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Text } from '@/component/basic/Text';
import { PopupFrame } from '@/component/overlay/PopupFrame';

interface UnsentAnswersProps {
  trainingName: string;
  onTryAgain: () => void;
  onClose: () => void;
}

/** After a test was finished that could not be handed in. */
export const UnsentAnswers = ({ trainingName, onTryAgain, onClose }: UnsentAnswersProps) => (
  <PopupFrame title={trainingName} onClose={onClose}>
    <View style={styles.content}>
      <Text kind="value">
        Your answers could not be sent. They stay on this device, and go out when you open the trainings again.
      </Text>
      <Button button_title="Try again" onPress={onTryAgain} />
    </View>
  </PopupFrame>
);

const styles = StyleSheet.create({ content: { padding: 16, paddingTop: 4, gap: 20 } });
