import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { unbroken } from '@/platform/unbroken';

import { EmployeePhoto } from '../basic/EmployeePhoto';
import { Icon } from '../basic/Icon';
import { StatusDot } from '../basic/StatusDot';
import { Text } from '../basic/Text';

interface RequestCardProps {
  /** Whose photo is shown; left out, there is none. */
  employeeId?: number | string | null;
  name: ReactNode;
  /** How many lines the name may take; left out, all that it needs. */
  nameLines?: number;
  /** What is longer than a line takes more. */
  lines?: readonly ReactNode[];
  /** So that kind, days and dates fit into one, as in approvals. */
  smallLines?: boolean;
  /** Each line ends at the edge of the card, however long it is. */
  cutsLines?: boolean;
  /** A last line in the colour of texts, such as "Status: Pending". */
  note?: string;
  /** Draws the status as a dot. */
  status?: string | null;
  /** Draws a dot where the status itself does not tell its colour. */
  dotColor?: string;
  /** Stands there instead of a dot. */
  mark?: ReactNode;
  /** Which way the arrow points; left out, there is no arrow. */
  isOpen?: boolean;
  isSelected?: boolean;
}

/** Who and what: the part of a request's card that is always seen. The list draws the white card around it. */
export function RequestCard(props: RequestCardProps) {
  const {
    employeeId,
    name,
    nameLines,
    lines = [],
    smallLines,
    cutsLines,
    note,
    status,
    dotColor,
    mark,
    isOpen,
    isSelected,
  } = props;
  return (
    <View style={[styles.card, isSelected && styles.selected]}>
      {isSelected && (
        <View style={styles.check}>
          <Icon name="check-circle-fill" color={AppConstants.buttonColor} />
        </View>
      )}
      {employeeId !== undefined && (
        <EmployeePhoto employeeId={employeeId} style={[styles.photo, isSelected && styles.ring]} />
      )}
      <View style={styles.texts}>
        <View style={styles.firstLine}>
          <Text numberOfLines={nameLines} style={styles.name}>
            {name}
          </Text>
          {(status !== undefined || dotColor) && <StatusDot status={status} color={dotColor} style={styles.dot} />}
          {mark}
          {isOpen !== undefined && (
            <Icon
              name={isOpen ? 'caret-down' : 'caret-right'}
              size={AppConstants.ScaledPixel[18]}
              color={look.secondaryText}
            />
          )}
        </View>
        {lines.map((line, i) => (
          <Text
            key={i}
            numberOfLines={cutsLines ? 1 : undefined}
            style={[styles.line, smallLines && styles.small, isSelected && styles.onBlue]}
          >
            {typeof line === 'string' ? unbroken(line) : line}
          </Text>
        ))}
        {!!note && <Text style={[styles.line, styles.note]}>{note}</Text>}
      </View>
    </View>
  );
}

const photo = AppConstants.ScaledPixel[40];

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12, padding: 12, borderRadius: 12 },
  selected: { backgroundColor: AppConstants.selectedItemLightBlueColor },
  check: { height: photo, justifyContent: 'center' },
  photo: { width: photo, height: photo, borderRadius: photo / 2 },
  ring: {
    width: photo + 4,
    height: photo + 4,
    margin: -2,
    borderWidth: 2,
    borderRadius: photo / 2 + 2,
    borderColor: AppConstants.whiteColor,
  },
  texts: { flex: 1, justifyContent: 'center' },
  firstLine: { flexDirection: 'row', gap: 8, marginBottom: 2 },
  name: {
    flex: 1,
    minWidth: 0, // browsers else give a long word more than its place
    fontFamily: AppConstants.mediumFont,
    fontSize: AppConstants.inputSize,
    lineHeight: AppConstants.ScaledPixel[20],
  },
  line: { fontSize: AppConstants.infoSize, lineHeight: AppConstants.ScaledPixel[18], color: look.secondaryText },
  small: { fontSize: AppConstants.ScaledPixel[13] },
  /** The grey of other lines is too pale there. */
  onBlue: { color: look.textOnBlue },
  dot: { height: AppConstants.ScaledPixel[20], justifyContent: 'center' },
  note: { color: AppConstants.headerColor },
});
