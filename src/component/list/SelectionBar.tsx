import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

/** The white bar below a list, with the buttons for what was selected in it. */
export const SelectionBar = ({ children }: { children: ReactNode }) => <View style={styles.bar}>{children}</View>;

const styles = StyleSheet.create({
  bar: {
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: look.hairline,
    backgroundColor: AppConstants.whiteColor,
  },
});
