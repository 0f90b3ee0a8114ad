/*
 * Draws one provider's allocation as columns side by side. The texts and colour names come ready
 * from tableOf, and the component only turns the names into shades and lays out the cells. A cell
 * with a colour of its own is filled with it, whereas the others get just a border in the colour
 * of their column.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/component/basic/Text';
import { getBuLabel } from '@/core/access';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { useStore } from '@/core/store';

import { tableOf, type Color } from './tableOf';
import type { AllocationColumn } from './types';

/**
 * The Record type makes the compiler ask for a shade as soon as Color gains a name.
 */
const shades: Record<Color, string> = {
  green: '#1d7f45',
  red: look.delete,
  purple: '#7a2fb5',
  blue: '#1f6fb8',
};

/** How a provider's people are shared out among the units. */
export function AllocationTable({ columns }: { columns: AllocationColumn[] }) {
  // Heads the first column in place of the RALabel that came with it.
  const buLabel = useStore(getBuLabel);
  return (
    <View style={styles.table}>
      {tableOf(columns, buLabel).map(({ label, color, cells }, i) => (
        <View key={i} style={i === 0 ? styles.units : styles.column}>
          <View style={styles.label}>
            <Text numberOfLines={2} style={styles.title}>
              {label}
            </Text>
          </View>
          {cells.map((cell, row) => (
            <View
              key={row}
              style={[
                styles.cell,
                { borderColor: shades[cell.color ?? color] },
                cell.color && { backgroundColor: shades[cell.color] },
              ]}
            >
              <Text numberOfLines={1} style={[styles.value, cell.color && styles.onColor]}>
                {cell.text}
              </Text>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const { ScaledPixel } = AppConstants;

/**
 * Labels share one height and cells another, so that rows line up although each column is laid out
 * on its own.
 */
const styles = StyleSheet.create({
  table: { flexDirection: 'row', gap: 4, paddingHorizontal: 12, paddingBottom: 12 },
  units: { flex: 2, minWidth: 0, gap: 4 },
  column: { flex: 1, minWidth: 0, gap: 4 },
  label: { height: ScaledPixel[32], justifyContent: 'flex-end' },
  title: { fontFamily: AppConstants.boldFont, fontSize: AppConstants.labelSize, lineHeight: ScaledPixel[16] },
  cell: { height: 28, justifyContent: 'center', paddingHorizontal: 6, borderWidth: 1, borderRadius: 6 },
  value: { fontSize: AppConstants.labelSize, color: look.secondaryText },
  onColor: { color: AppConstants.whiteColor },
});
