import { StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';

import { Button } from '../basic/Button';

interface DecisionBarProps {
  onDecide: (isApprove: boolean) => void;
  disabled?: boolean;
  /** Other words than REJECT and APPROVE. */
  titles?: readonly [no: string, yes: string];
}

/** The two answers to a request, below its comment. */
export const DecisionBar = ({ onDecide, disabled, titles: [no, yes] = ['REJECT', 'APPROVE'] }: DecisionBarProps) => (
  <View style={styles.bar}>
    <Button
      button_title={no}
      disabled={disabled}
      buttonStyle={[styles.button, styles.reject]}
      onPress={() => onDecide(false)}
    />
    <Button button_title={yes} disabled={disabled} buttonStyle={styles.button} onPress={() => onDecide(true)} />
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
  reject: { backgroundColor: AppConstants.pinkColor },
});
