import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { unbroken } from '@/platform/unbroken';

import { DashedLine } from '../basic/DashedLine';
import { Text } from '../basic/Text';

/**
 * A label with its value, which is a text or something to press; a field has a label of its own, so none here. "wide"
 * gives it the whole width, "long" too, in the size of texts to read; "strong" is for a figure that matters, "sum" for
 * the one to decide by. The star at the end of a label such as "Reason *" is red.
 */
export type DetailColumn = readonly [label: string, value: ReactNode, kind?: 'wide' | 'long' | 'strong' | 'sum'];

interface DetailColumnsProps {
  /** In their order, two in a line. What is false, null or undefined is left out, and the next one moves up. */
  items: readonly (DetailColumn | false | null | undefined)[];
  /** Whether the dashed line below the last ones is left out, as where a card ends. */
  isLast?: boolean;
  labelStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

/** Details in two columns, each label above its value. */
export function DetailColumns({ items, isLast, labelStyle, style }: DetailColumnsProps) {
  const lines = inLines(items.filter((item): item is DetailColumn => !!item));
  return (
    <View style={style}>
      {lines.map((line, index) => (
        <View key={index}>
          <View style={styles.line}>
            {line.map(([label, value, kind], column) => (
              <View key={column} style={styles.item}>
                {!!label && (
                  <Text kind="caption" style={labelStyle}>
                    {withRedStar(label)}
                  </Text>
                )}
                {typeof value === 'object' ? (
                  value
                ) : (
                  <Text style={[styles.value, kind && styles[kind]]}>
                    {typeof value === 'string' ? unbroken(value) : value}
                  </Text>
                )}
              </View>
            ))}
            {line.length === 1 && !isWide(line[0]) && <View style={styles.item} />}
          </View>
          {!(isLast && index === lines.length - 1) && <DashedLine />}
        </View>
      ))}
    </View>
  );
}

/** Some labels are the firm's own words, whatever it sends. */
function withRedStar(label: string) {
  const [words, star] = String(label).split(/ (\*)$/);
  return star ? [words, <Text key="star" style={styles.star}>{`\u00a0${star}`}</Text>] : words;
}

/** About as much as two lines of half the width take. */
const halfWidth = 44;

const isWide = ([, value, kind]: DetailColumn) =>
  kind === 'wide' || kind === 'long' || (typeof value === 'string' && value.length > halfWidth);

function inLines(items: DetailColumn[]) {
  const lines: DetailColumn[][] = [];
  for (const item of items) {
    const last = lines.at(-1);
    if (last?.length === 1 && !isWide(last[0]) && !isWide(item)) last.push(item);
    else lines.push([item]);
  }
  return lines;
}

const { ScaledPixel } = AppConstants;

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 12, paddingVertical: 8 },
  /** Browsers else give a long word more than its place. */
  item: { flex: 1, minWidth: 0 },
  value: { fontFamily: AppConstants.mediumFont, fontSize: AppConstants.infoSize, lineHeight: ScaledPixel[18] },
  star: { color: look.delete },
  wide: {},
  long: { fontFamily: AppConstants.regularFont, fontSize: AppConstants.inputSize, lineHeight: ScaledPixel[22] },
  strong: { fontFamily: AppConstants.boldFont, fontSize: AppConstants.titleSize, lineHeight: ScaledPixel[22] },
  sum: { fontFamily: AppConstants.boldFont, fontSize: ScaledPixel[28], lineHeight: ScaledPixel[34] },
});
