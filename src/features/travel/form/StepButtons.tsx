import { useEffect, useState } from 'react';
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

/** Below each step; the keyboard covers them. A second quick press is not for the step that comes up meanwhile. */
export function StepButtons({ step, next, onNext, onBack, onSaveDraft }: StepButtonsProps) {
  const [shown, setShown] = useState(step);
  useEffect(() => {
    const timer = setTimeout(() => setShown(step), 500);
    return () => clearTimeout(timer);
  }, [step]);

  return (
    <View style={[styles.bar, shown !== step && styles.turning]}>
      <View style={styles.row}>
        <Button kind="outline" button_title="Back" onPress={onBack} buttonStyle={styles.button} />
        <Button button_title={next} onPress={onNext} buttonStyle={styles.button} />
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
  turning: { pointerEvents: 'none' },
  row: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
