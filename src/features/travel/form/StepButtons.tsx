import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

interface StepButtonsProps {
  step: number;
  /** What the main button reads. */
  next: string;
  onNext: () => void;
  onBack: () => void;
  onSaveDraft: false | (() => void);
}

/** Below each step; the keyboard covers them. */
export function StepButtons({ step, next, onNext, onBack, onSaveDraft }: StepButtonsProps) {
  return (
    <View style={styles.bar}>
      <View style={styles.row}>
        <Button
          kind="outline"
          button_title="Back"
          does={`Back from ${step}`}
          onPress={onBack}
          buttonStyle={styles.button}
        />
        <Button button_title={next} does={`On from ${step}`} onPress={onNext} buttonStyle={styles.button} />
      </View>
      {onSaveDraft && <Button small kind="plain" button_title="Save as Draft" onPress={onSaveDraft} />}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    paddingHorizontal: 16,
    paddingVertical: 12,
    gap: 6,
    borderTopWidth: 1,
    borderColor: look.hairline,
    backgroundColor: AppConstants.whiteColor,
  },
  row: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
