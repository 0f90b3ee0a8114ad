import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';

/** Short fields of a form side by side; where that is too narrow, one below the other. */
export const FieldRow = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>
    {Children.map(children, (field) => field && <View style={styles.field}>{field}</View>)}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  field: { flexGrow: 1, flexShrink: 1, flexBasis: AppConstants.ScaledWidth[140], gap: 10 },
});
