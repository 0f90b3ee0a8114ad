import { StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';

import { Button } from '../basic/Button';
import { Picture } from '../basic/Picture';
import { Text } from '../basic/Text';

interface EmptyListProps {
  text?: string;
  /** For a list that could not be loaded. */
  retry?: (() => void) | null;
}

/** Fills the place of a list that has nothing to show. */
export function EmptyList({ text = 'No records to display', retry }: EmptyListProps) {
  return (
    <View style={styles.list}>
      <View style={styles.disc}>
        <Picture source={require('@/images/empty-list.png')} size={40} />
      </View>
      <Text style={styles.text}>{text}</Text>
      {retry && <Button small kind="outline" button_title="Try again" onPress={retry} buttonStyle={styles.retry} />}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16, gap: 16 },
  disc: {
    width: 88,
    height: 88,
    borderRadius: 44,
    backgroundColor: AppConstants.whiteColor,
    alignItems: 'center',
    justifyContent: 'center',
  },
  retry: { marginTop: 20, paddingHorizontal: 24 },
  text: { fontSize: AppConstants.inputSize, textAlign: 'center' },
});
