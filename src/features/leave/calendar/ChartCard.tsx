import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import { Text } from '@/component/basic/Text';

interface ChartCardProps {
  /** What the colours mean. */
  legend: readonly { name: string; color: string }[];
  children: ReactNode;
}

/** The white card of a chart, with the legend below a line. */
export const ChartCard = ({ legend, children }: ChartCardProps) => (
  <View style={styles.card}>
    {children}
    <View style={styles.legend}>
      {legend.map(({ name, color }, index) => (
        <View key={name} style={[styles.entry, index % 2 > 0 && styles.second]}>
          <View style={[styles.dot, { backgroundColor: color }]} />
          <Text style={styles.name}>{name}</Text>
        </View>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: {
    flexShrink: 1,
    margin: 16,
    marginTop: 12,
    padding: 16,
    borderRadius: 12,
    backgroundColor: AppConstants.whiteColor,
    boxShadow: look.cardShadow,
  },
  legend: {
    marginTop: 8,
    paddingTop: 14,
    rowGap: 8,
    flexDirection: 'row',
    flexWrap: 'wrap',
    borderTopWidth: 1,
    borderColor: look.hairline,
  },
  entry: { width: '46%', paddingRight: 8, flexDirection: 'row', alignItems: 'center', gap: 8 },
  second: { width: '54%', paddingRight: 0 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  name: { flex: 1, fontSize: AppConstants.labelSize, lineHeight: AppConstants.ScaledPixel[16] },
});
