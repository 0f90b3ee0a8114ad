import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconButton } from '@/component/basic/IconButton';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';

import { withValue } from '../../cells';
import type { RatingScaleDetail } from '../types';
import type { HRField } from './recordFields';
import { HRFields } from './HRFields';
import { blankRow, withoutRow, type HRIds, type RowList, type ShownFault } from './hrForm';
import type { HRRecord } from './hrTemplates';
import type { Lists } from './loadHRFeedback';

interface HRRowsProps {
  list: RowList;
  fields: readonly HRField[];
  rows: HRRecord[];
  /** Above each row, with its number; some lists need none. */
  title?: string;
  ids: HRIds;
  lists: Lists;
  scale?: RatingScaleDetail[];
  fault?: ShownFault;
  onChange: (rows: HRRecord[]) => void;
}

/** A section with a row for each thing, to which more can be added. */
export const HRRows = ({ list, rows, title, ids, onChange, ...rest }: HRRowsProps) => (
  <View style={styles.rows}>
    {rows.map((row, index) => (
      <Fragment key={index}>
        {index > 0 && <View style={styles.between} />}
        <View style={styles.head}>
          <Text kind="name" role="heading">
            {title && `${title}  ${index + 1}`}
          </Text>
          <IconButton
            icon="trash"
            label={`Delete ${title ?? 'row'} ${index + 1}`}
            size={AppConstants.ScaledPixel[22]}
            color={look.delete}
            onPress={() => onChange(withoutRow(rows, row, list, ids))}
          />
        </View>
        <HRFields
          {...rest}
          record={row}
          onChange={(member, value) => onChange(rows.map((one) => (one === row ? withValue(row, member, value) : one)))}
        />
      </Fragment>
    ))}
    <IconButton
      icon="plus-circle-fill"
      label="Add row"
      size={AppConstants.ScaledPixel[28]}
      color={AppConstants.buttonColor}
      onPress={() => onChange([...rows, blankRow(list, ids)])}
      style={styles.add}
    />
  </View>
);

const styles = StyleSheet.create({
  rows: { paddingVertical: 4 },
  between: { height: 4, marginHorizontal: -16, marginTop: 14, backgroundColor: AppConstants.backgroundColor },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  add: { alignSelf: 'flex-end', marginTop: 4, marginRight: -8 },
});
