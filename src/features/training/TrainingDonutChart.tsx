import { StyleSheet, View } from 'react-native';

import { StatusDot } from '@/component/basic/StatusDot';
import { Text } from '@/component/basic/Text';
import { Donut } from '@/component/charts/Donut';
import AppConstants from '@/core/AppConstants';

export interface ChartSlice {
  key: string | number;
  value: string | number;
  color: string;
}

interface TrainingDonutChartProps {
  chartData: readonly ChartSlice[];
  onPress: (slice: ChartSlice) => void;
}

/** A thin ring with its legend at the right. */
export function TrainingDonutChart({ chartData, onPress }: TrainingDonutChartProps) {
  const slices = chartData
    .map((slice) => ({
      name: String(slice.key),
      value: parseInt(String(slice.value), 10) || 0,
      color: slice.color,
      onPress: () => onPress(slice),
    }))
    .filter(({ value }) => value > 0);
  return (
    <View style={styles.chart}>
      <View style={styles.ring}>
        {slices.length ? (
          <Donut thin size={ringSize} slices={slices} />
        ) : (
          <Text kind="small" style={styles.none}>
            No data to display
          </Text>
        )}
      </View>
      <View style={styles.legend}>
        {chartData.map(({ key, color }) => (
          <View key={key} style={styles.entry}>
            <StatusDot color={color} />
            <Text kind="small" style={styles.name}>
              {key}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const ringSize = AppConstants.ScaledPixel[120];

const styles = StyleSheet.create({
  chart: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  ring: { width: ringSize + 28, minHeight: ringSize + 28, alignItems: 'center', justifyContent: 'center' },
  none: { textAlign: 'center' },
  legend: { flex: 1, gap: 4 },
  entry: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1 },
});
