import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconButton } from '@/component/basic/IconButton';
import { Text } from '@/component/basic/Text';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { useAction } from '@/core/sending/useAction';
import { wait } from '@/core/wait';

import { withValue } from '../../cells';
import type { RatingScaleDetail } from '../types';
import { HRFields } from './HRFields';
import { blankRow, lacks, withoutRow, type HRIds, type RowList, type ShownFault } from './hrForm';
import type { HRRecord } from './hrTemplates';
import type { Lists } from './loadHRFeedback';
import type { HRField } from './recordFields';
import { hrSections } from './sections';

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
export function HRRows({ list, fields, rows, title, ids, fault, onChange, ...rest }: HRRowsProps) {
  const faulty = rows.find((row) => fields.some((field) => field.missing === fault?.words && lacks(row, field)));
  const [remove] = useAction(async (row: HRRecord) => {
    onChange(withoutRow(rows, row, list, ids));
    await wait(600); // the next row has its bin in the same place, where a second press would remove it too
  });
  return (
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
              label={`Delete ${hrSections[list].title} ${index + 1}`}
              size={AppConstants.ScaledPixel[22]}
              color={look.delete}
              onPress={() => remove(row)}
            />
          </View>
          <HRFields
            {...rest}
            fields={fields}
            record={row}
            fault={row === faulty ? fault : undefined}
            onChange={(member, value) =>
              onChange(rows.map((one) => (one === row ? withValue(row, member, value) : one)))
            }
          />
        </Fragment>
      ))}
      <IconButton
        icon="plus-circle-fill"
        label={`Add ${hrSections[list].title}`}
        size={AppConstants.ScaledPixel[28]}
        color={AppConstants.buttonColor}
        onPress={() => onChange([...rows, blankRow(list, ids)])}
        style={styles.add}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { paddingVertical: 4 },
  between: { height: 4, marginHorizontal: -16, marginTop: 14, backgroundColor: AppConstants.backgroundColor },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  add: { alignSelf: 'flex-end', marginTop: 4, marginRight: -8 },
});
