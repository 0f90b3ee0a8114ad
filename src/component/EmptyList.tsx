import { StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import { Icon } from './Icon';
import { Text } from './Text';

/** Fills the place of a list that has nothing to show. */
export function EmptyList({ text = 'No records to display' }: { text?: string }) {
  return (
    <View style={styles.list}>
      <View style={styles.disc}>
        <Icon name="book-open" size={40} color={AppConstants.buttonColor} />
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
    boxShadow: look.cardShadow,
  },
  text: { fontSize: AppConstants.inputSize, textAlign: 'center' },
});
