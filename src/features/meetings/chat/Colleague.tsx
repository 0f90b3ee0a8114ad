import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import { EmployeePhoto } from '@/component/basic/EmployeePhoto';
import { PresenceDot } from '@/component/basic/PresenceDot';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import { isAvailable } from './conversation';
import type { Presence } from './types';

const { ScaledPixel } = AppConstants;

interface ColleagueProps {
  id: number | string;
  name: string;
  presence: Presence;
  /** Follows the name. */
  unit?: string;
  /** Under the name, cut at its end. */
  line: string;
  /** At the right of the name. */
  right?: ReactNode;
  /** Of the photo. */
  size?: 40 | 48;
  nameStyle?: StyleProp<TextStyle>;
  lineStyle?: StyleProp<TextStyle>;
}

/** A colleague in a list: photo and whether somebody is there, who it is, and a line. */
export const Colleague = ({
  id,
  name,
  presence,
  unit,
  line,
  right,
  size = 48,
  nameStyle,
  lineStyle,
}: ColleagueProps) => (
  <View style={styles.row}>
    <View>
      <EmployeePhoto employeeId={id} style={[styles.photo, { width: ScaledPixel[size], height: ScaledPixel[size] }]} />
      <PresenceDot isIn={isAvailable(presence)} style={styles.presence} />
    </View>
    <View style={styles.words}>
      <View style={styles.first}>
        <Text style={[styles.name, nameStyle]}>
          {name}
          {!!unit && ' '}
          {!!unit && (
            <View style={styles.unit}>
              <Text style={styles.unitName}>{unit}</Text>
            </View>
          )}
        </Text>
        {right}
      </View>
      <Text kind="small" numberOfLines={1} style={[styles.line, lineStyle]}>
        {line}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flex: 1, minWidth: 0, flexDirection: 'row', gap: 12 },
  photo: { borderRadius: ScaledPixel[24] },
  presence: {
    position: 'absolute',
    top: -1,
    right: -1,
    outlineStyle: 'solid',
    outlineWidth: 2,
    outlineColor: AppConstants.whiteColor,
  },
  words: { flex: 1, minWidth: 0, gap: 2 },
  first: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  name: { flex: 1, minWidth: 0, fontSize: AppConstants.inputSize, lineHeight: ScaledPixel[22] },
  unit: { paddingHorizontal: 6, borderRadius: 4, backgroundColor: '#f0f0f4' },
  unitName: {
    fontFamily: AppConstants.mediumFont,
    fontSize: AppConstants.labelSize,
    lineHeight: ScaledPixel[18],
    color: look.secondaryText,
  },
  line: { fontSize: AppConstants.infoSize, color: look.secondaryText },
});
