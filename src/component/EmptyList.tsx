import { StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';

import { Picture } from './Picture';
import { Text } from './Text';

/** Fills the place of a list that has nothing to show. */
export function EmptyList({ text = 'No records to display' }: { text?: string }) {
  return (
    <View style={styles.list}>
      <View style={styles.disc}>
        <Picture source={require('@/images/empty-list.png')} size={40} />
      </View>
      <Text style={styles.text}>{text}</Text>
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
  text: { fontSize: AppConstants.inputSize, textAlign: 'center' },
});
