import { ScrollView, StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import { Pressable } from '../basic/Pressable';
import { Text } from '../basic/Text';
import { partLook } from './partLook';

export interface Bar {
  name: string;
  parts: { name: string; value: number; color: string }[];
}

interface StackedBarsProps {
  bars: readonly Bar[];
  /** The value at the right end. */
  end: number;
  /** Where the scale has a number. */
  ticks: readonly number[];
  /** How much of the width the names have: 0.4 is four tenths. */
  nameShare: number;
  onPress?: (bar: Bar) => void;
}

/** A row for each name, whose parts lie side by side. With many rows they scroll above the scale. */
export function StackedBars({ bars, end, ticks, nameShare, onPress }: StackedBarsProps) {
  const names = { width: `${nameShare * 100}%` } as const;
  return (
    <View style={styles.chart}>
      <ScrollView style={styles.bars} contentContainerStyle={styles.rows}>
        <View style={styles.lines}>
          <View style={names} />
          <View style={styles.area}>
            {ticks.map((tick) => (
              <View key={tick} style={[styles.line, tick === 0 && styles.firstLine, at(tick / end)]} />
            ))}
          </View>
        </View>
        {bars.map((bar, index) => (
          <View key={index} style={styles.row}>
            <Text style={[styles.name, names]}>{bar.name}</Text>
            <View style={styles.area}>
              <Pressable
                role={onPress ? 'button' : 'img'}
                aria-label={[bar.name, ...seen(bar).map(({ name, value }) => `${name}: ${value}`)].join(', ')}
                disabled={!onPress}
                onPress={() => onPress?.(bar)}
                hitSlop={5}
                style={[styles.bar, { width: `${(100 * sum(bar)) / end}%` }]}
              >
                {seen(bar).map(({ value, color }, part) => (
                  <View
                    key={part}
                    style={[styles.part, part > 0 && styles.next, { flex: value, backgroundColor: color }]}
                  >
                    {hasRoom(value, end) && (
                      <Text style={[styles.number, { color: partLook(color).text }]}>{value}</Text>
                    )}
                  </View>
                ))}
              </Pressable>
            </View>
          </View>
        ))}
      </ScrollView>
      <View style={styles.row}>
        <View style={names} />
        <View style={styles.area}>
          {ticks.map((tick) => (
            <View key={tick} style={[styles.tick, at(tick / end)]}>
              <Text
                style={[styles.tickText, tick === 0 && styles.first, tick === end && ticks.length < 6 && styles.last]}
              >
                {tick}
              </Text>
            </View>
          ))}
        </View>
      </View>
    </View>
  );
}

const seen = ({ parts }: Bar) => parts.filter(({ value }) => value > 0);
/** Each digit takes three hundredths of the scale, a point half of that. */
const hasRoom = (value: number, end: number) =>
  value / end > 0.03 * (String(value).length - (Number.isInteger(value) ? 0 : 0.5));
const sum = ({ parts }: Bar) => parts.reduce((total, { value }) => total + value, 0);
const at = (share: number) => ({ left: `${share * 100}%` }) as const;

const { ScaledHeight, ScaledPixel } = AppConstants;
const text = { fontSize: AppConstants.labelSize, lineHeight: ScaledPixel[14] };
const styles = StyleSheet.create({
  chart: { flexShrink: 1 },
  bars: { flexGrow: 0 },
  rows: { paddingBottom: 6 },
  row: { minHeight: ScaledHeight[30], paddingVertical: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  lines: { ...StyleSheet.absoluteFill, flexDirection: 'row', gap: 12 },
  area: { flex: 1 },
  line: { position: 'absolute', top: 0, bottom: 0, width: 1, marginLeft: -1, backgroundColor: look.hairline },
  firstLine: { marginLeft: 0, backgroundColor: '#c4c4ce' },
  name: { textAlign: 'right', ...text },
  bar: { height: ScaledHeight[20], flexDirection: 'row' },
  part: { alignItems: 'center', justifyContent: 'center' },
  next: { borderLeftWidth: 1, borderColor: AppConstants.whiteColor },
  number: { fontFamily: AppConstants.mediumFont, ...text },
  tick: { position: 'absolute', top: -ScaledPixel[7], width: 0, alignItems: 'center' },
  tickText: { width: 40, textAlign: 'center', color: look.secondaryText, ...text },
  first: { left: 20, textAlign: 'left' },
  last: { right: 20, textAlign: 'right' },
});
