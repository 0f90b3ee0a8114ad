import { StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';

import { Button } from '../basic/Button';

interface DecisionBarProps {
  onDecide: (isApprove: boolean) => void;
  disabled?: boolean;
  /** Other words than REJECT and APPROVE. */
  titles?: readonly [no: string, yes: string];
  /** Whether the approving answer comes first. */
  yesFirst?: boolean;
  /** A third answer, after the others. */
  other?: { title: string; onPress: () => void };
}

/** The answers to a request, below its comment. */
export function DecisionBar({ onDecide, disabled, titles, yesFirst, other }: DecisionBarProps) {
  const [no, yes] = titles ?? ['REJECT', 'APPROVE'];
  const isTight = !!other || shareOf(no) + shareOf(yes) > 2;
  return (
    <View style={styles.bar}>
      {(yesFirst ? [true, false] : [false, true]).map((isApprove) => (
        <Button
          key={String(isApprove)}
          button_title={isApprove ? yes : no}
          disabled={disabled}
          buttonStyle={[{ flex: shareOf(isApprove ? yes : no) }, !isApprove && styles.reject, isTight && styles.tight]}
          onPress={() => onDecide(isApprove)}
        />
      ))}
      {other && (
        <Button
          kind="outline"
          button_title={other.title}
          disabled={disabled}
          buttonStyle={[styles.button, styles.tight]}
          onPress={other.onPress}
        />
      )}
    </View>
  );
}

/** A button with many words is wider than the others. */
const shareOf = (title: string) => Math.max(1, title.length / 10);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
  /** On narrow phones the words need all of its width. */
  tight: { paddingHorizontal: 2 },
  reject: { backgroundColor: AppConstants.pinkColor },
});
