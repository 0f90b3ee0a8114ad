import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Text } from '@/component/basic/Text';
import { PopupFrame } from '@/component/overlay/PopupFrame';

interface CopyQuestionProps {
  visible: boolean;
  /** After an answer, too. */
  onClose: () => void;
  onAnswer: (copiesDocument: boolean) => void;
}

export function CopyQuestion({ visible, onClose, onAnswer }: CopyQuestionProps) {
  const answer = (copiesDocument: boolean) => {
    onClose();
    onAnswer(copiesDocument);
  };
  return (
    <PopupFrame visible={visible} title="Please Confirm" onClose={onClose}>
      <View style={styles.content}>
        <Text>Do you want to copy Attachment as well?</Text>
        <View style={styles.buttons}>
          <Button kind="outline" button_title="No" onPress={() => answer(false)} buttonStyle={styles.button} />
          <Button button_title="Yes" onPress={() => answer(true)} buttonStyle={styles.button} />
        </View>
      </View>
    </PopupFrame>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16, gap: 20 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
