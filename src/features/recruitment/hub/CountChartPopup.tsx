/*
 * Draws named counts as horizontal bars in a popup, each as long as its share of the largest
 * count. The caller owns the visibility: `visible` and `onClose` pass straight through to the
 * frame.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Text } from '@/component/basic/Text';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

interface CountChartPopupProps {
  title: string;
  /**
   * Names serve as React keys, so they must differ within one chart.
   */
  rows: { name: string; count: number }[];
  visible: boolean;
  onClose: () => void;
}

/** The counts of a tile as bars. */
export function CountChartPopup({ title, rows, ...frame }: CountChartPopupProps) {
  // The 1 keeps the divisor above zero: with no rows, `Math.max` alone would give -Infinity, and
  // with only zeros each share would be 0 / 0.
  const most = Math.max(...rows.map(({ count }) => count), 1);
  return (
    <PopupFrame title={title} {...frame}>
      <ScrollView style={styles.chart} contentContainerStyle={styles.rows}>
        {rows.map(({ name, count }) => {
          // Decides whether the number stands inside its bar or to the right of it. With a largest
          // count of 50 the limit is 5, so 6 is written inside and 5 beside. A zero always stands
          // outside, as its bar has no width.
          const fits = count > Math.floor(most / 10);
          return (
            <View key={name} role="img" aria-label={`${name}: ${count}`} style={styles.row}>
              <Text kind="caption" style={styles.name}>
                {name}
              </Text>
              <View style={styles.area}>
                <View style={[styles.bar, { flex: count / most }]}>
                  {fits && <Text style={[styles.count, styles.inside]}>{count}</Text>}
                </View>
                {!fits && <Text style={styles.count}>{count}</Text>}
              </View>
            </View>
          );
        })}
      </ScrollView>
    </PopupFrame>
  );
}

const styles = StyleSheet.create({
  chart: { flexGrow: 0, borderTopWidth: 1, borderColor: look.hairline },
  rows: { padding: 16, gap: 6 },
  row: { minHeight: AppConstants.ScaledHeight[28], flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { width: '30%', textAlign: 'right', color: AppConstants.headerColor },
  area: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  bar: {
    height: AppConstants.ScaledHeight[20],
    justifyContent: 'center',
    backgroundColor: AppConstants.buttonColor,
  },
  count: {
    marginLeft: 10,
    fontFamily: AppConstants.mediumFont,
    fontSize: AppConstants.labelSize,
    lineHeight: AppConstants.ScaledPixel[16],
  },
  inside: { color: AppConstants.whiteColor },
});
