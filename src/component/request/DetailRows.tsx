import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { unbroken } from '@/platform/unbroken';

import { DashedLine } from '../basic/DashedLine';
import { Text } from '../basic/Text';
import { DetailColumns } from './DetailColumns';

/** A label with its value, which is a text or something to press. */
export type DetailRow = readonly [label: string, value: ReactNode];

interface DetailRowsProps {
  /** What is false, null or undefined is left out: `[hasFile && ['Attachment', …]]`. */
  rows: readonly (DetailRow | false | null | undefined)[];
  /** Two in a line, each below its label. */
  inColumns?: boolean;
  /** What stands below the lines, such as a comment and buttons. */
  children?: ReactNode;
  labelStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

/** The open part of a card: a line for each label and value, with dashed lines around them. */
export function DetailRows({ rows, inColumns, children, labelStyle, style }: DetailRowsProps) {
  const shown = rows.filter((row): row is DetailRow => !!row);
  const isWide = shown.some(([label]) => label.length > 16);
  return (
    <View style={[styles.details, style]}>
      <View>
        <DashedLine />
        {inColumns ? (
          <DetailColumns items={shown} labelStyle={labelStyle} />
        ) : (
          shown.map(([label, value], index) => (
            <View key={index}>
              <View style={styles.row}>
                <Text style={[styles.label, isWide && styles.wideLabel, labelStyle]}>{label}</Text>
                {typeof value === 'object' ? (
                  <View style={styles.value}>{value}</View>
                ) : (
                  <Text style={[styles.value, styles.text]}>{typeof value === 'string' ? unbroken(value) : value}</Text>
                )}
              </View>
              <DashedLine />
            </View>
          ))
        )}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  details: { paddingHorizontal: 12, paddingBottom: 12, gap: 12 },
  row: { flexDirection: 'row', paddingVertical: 9 },
  label: {
    width: AppConstants.ScaledWidth[104],
    paddingRight: 8,
    fontSize: AppConstants.infoSize,
    lineHeight: AppConstants.ScaledPixel[18],
    color: look.secondaryText,
  },
  wideLabel: { width: AppConstants.ScaledWidth[124] },
  /** Browsers else give a long link more than its place. */
  value: { flex: 1, minWidth: 0, flexDirection: 'row' },
  text: {
    fontFamily: AppConstants.mediumFont,
    fontSize: AppConstants.infoSize,
    lineHeight: AppConstants.ScaledPixel[18],
  },
});
