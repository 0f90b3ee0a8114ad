import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

/** A white card above the trainings, with its heading. */
export const ChartPanel = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.panel}>
    <Text role="heading" kind="name">
      {title}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  panel: {
    marginBottom: 12,
    padding: 16,
    gap: 10,
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.cardShadow,
  },
});
