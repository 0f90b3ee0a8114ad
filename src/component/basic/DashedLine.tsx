import { StyleSheet, View } from 'react-native';

import { look } from '@/core/look';

/** Phones draw dashes only around a whole box: this shows its upper side. */
export const DashedLine = () => (
  <View style={styles.line}>
    <View style={styles.box} />
  </View>
);

const styles = StyleSheet.create({
  line: { height: 1, overflow: 'hidden' },
  box: { height: 4, borderWidth: 1, borderStyle: 'dashed', borderColor: look.dashedLine, marginHorizontal: -1 },
});
