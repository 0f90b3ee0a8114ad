import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';

interface FeedbackButtonsProps {
  store: (isSubmit: boolean) => void;
  isStoring: boolean;
  /** Recruiters who fill in for the panel hand in at once, and what is handed in would be open again after a "Save". */
  submitOnly?: boolean;
}

export const FeedbackButtons = ({ store, isStoring, submitOnly }: FeedbackButtonsProps) => (
  <View style={styles.buttons}>
    {!submitOnly && (
      <Button
        kind="outline"
        button_title="Save"
        disabled={isStoring}
        onPress={() => store(false)}
        buttonStyle={styles.button}
      />
    )}
    <Button button_title="Submit" disabled={isStoring} onPress={() => store(true)} buttonStyle={styles.button} />
  </View>
);

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', gap: 12 }, button: { flex: 1 } });
