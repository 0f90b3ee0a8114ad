import { Fragment, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { DashedLine } from '@/component/basic/DashedLine';
import { IconButton } from '@/component/basic/IconButton';
import { Text } from '@/component/basic/Text';
import { useFault } from '@/component/basic/useFault';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { showFlashMessage } from '@/core/messages';

import type { SkillOption } from '../requisitions/skillRows';
import type { skillGroups } from '../skillGroups';
import type { FeedbackSkillRow } from './feedbackTemplates';
import { RatedSkill, SkillRatingRow } from './SkillRatingRow';
import { addingFaults, newRow, rowFault } from './skillRows';
import type { RatingScaleDetail } from './types';

interface SkillSectionProps {
  group: (typeof skillGroups)[number];
  rows: FeedbackSkillRow[];
  choices: SkillOption[];
  scale: RatingScaleDetail[];
  /** Whether what is missing is marked. */
  isChecked: boolean;
  /** Each new one brings the first row into view that lacks something. */
  fault?: object;
  onChange: (rows: FeedbackSkillRow[]) => void;
}

/** The skills of one kind, each with its rating; more can be added. */
export function SkillSection({ group: { type, word, taken }, rows, fault, onChange, ...rest }: SkillSectionProps) {
  const add = () => {
    const faults = addingFaults(rows, type);
    if (faults.length) faults.forEach(showFlashMessage);
    else onChange([...rows, newRow(type)]);
  };
  const faulty = useRef<View>(null);
  const firstFaulty = rows.find(rowFault) ?? rows[0];
  useFault(fault, faulty);
  return (
    <View style={styles.rows}>
      {rows.map((row, index) => (
        <View key={index} ref={row === firstFaulty ? faulty : undefined}>
          {index > 0 && <View style={styles.between} />}
          <SkillRatingRow
            {...rest}
            {...{ row, rows, word, taken }}
            onChange={(changed) => onChange(rows.map((one) => (one === row ? changed : one)))}
            onRemove={() => onChange(rows.filter((one) => one !== row))}
          />
        </View>
      ))}
      <IconButton
        icon="plus-circle-fill"
        label={`Add ${word}`}
        size={AppConstants.ScaledPixel[28]}
        color={AppConstants.buttonColor}
        onPress={add}
        style={styles.add}
      />
    </View>
  );
}

/** The same to read. */
export function RatedSkills({ rows, scale }: Pick<SkillSectionProps, 'rows' | 'scale'>) {
  const named = rows.filter(({ skillName }) => skillName.value);
  if (!named.length) {
    return (
      <Text kind="small" style={styles.none}>
        Nothing was rated here.
      </Text>
    );
  }
  return named.map((row, index) => (
    <Fragment key={index}>
      {index > 0 && <DashedLine />}
      <RatedSkill row={row} scale={scale} />
    </Fragment>
  ));
}

const styles = StyleSheet.create({
  /** Rows slide from edge to edge of the card, inside the line around a faulty one. */
  rows: { marginHorizontal: -14 },
  between: { height: 4, backgroundColor: AppConstants.backgroundColor },
  add: { alignSelf: 'flex-end', marginRight: 6 },
  none: { color: look.secondaryText },
});
