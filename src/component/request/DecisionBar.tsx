import { StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';

import { Button } from '../basic/Button';

interface DecisionBarProps {
  onDecide: (isApprove: boolean) => void;
  disabled?: boolean;
}

/** The two answers to a request, below its comment. */
export const DecisionBar = ({ onDecide, disabled }: DecisionBarProps) => (
  <View style={styles.bar}>
    <Button
      button_title="REJECT"
      disabled={disabled}
      buttonStyle={[styles.button, styles.reject]}
      onPress={() => onDecide(false)}
    />
    <Button button_title="APPROVE" disabled={disabled} buttonStyle={styles.button} onPress={() => onDecide(true)} />
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
  reject: { backgroundColor: AppConstants.pinkColor },
});
