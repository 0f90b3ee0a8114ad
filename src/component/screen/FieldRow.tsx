import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';

interface FieldRowProps {
  /** How wide the fields are against each other, where they are not alike: [2, 1]. */
  shares?: readonly number[];
  children: ReactNode;
}

/** Short fields of a form side by side; where that is too narrow, one below the other. */
export const FieldRow = ({ shares, children }: FieldRowProps) => (
  <View style={styles.row}>
    {Children.map(children, (field, i) => {
      const share = shares && { flexGrow: shares[i], flexBasis: basis * Math.min(1, shares[i] * 0.75) };
      return field && <View style={[styles.field, share]}>{field}</View>;
    })}
  </View>
);

const basis = AppConstants.ScaledWidth[140];

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  field: { flexGrow: 1, flexShrink: 1, flexBasis: basis, gap: 10 },
});
