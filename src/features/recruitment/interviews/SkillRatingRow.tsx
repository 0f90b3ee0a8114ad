import { StyleSheet, View } from 'react-native';

import { Text } from '@/component/basic/Text';
import { CommentBox } from '@/component/request/CommentBox';
import { AnchoredDropdown } from '@/controls/dropdown/AnchoredDropdown';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { showFlashMessage } from '@/core/messages';

import { SlidingRow } from '../SlidingRow';
import { withValue } from '../cells';
import { Ratings } from '../Ratings';
import type { SkillOption } from '../requisitions/skillRows';
import type { FeedbackSkillRow } from './feedbackTemplates';
import { canRemove, rowFault, withSkill } from './skillRows';
import type { RatingScaleDetail } from './types';

interface SkillRatingRowProps {
  row: FeedbackSkillRow;
  /** All rows of the group. */
  rows: FeedbackSkillRow[];
  /** What a row of the group is called. */
  word: string;
  /** Told when another row has the skill already. */
  taken: string;
  choices: SkillOption[];
  scale: RatingScaleDetail[];
  /** Whether what is missing is marked. */
  isChecked: boolean;
  onChange: (row: FeedbackSkillRow) => void;
  onRemove: () => void;
}

/** What the panel thinks of one skill. */
export function SkillRatingRow({
  row,
  rows,
  word,
  taken,
  choices,
  scale,
  isChecked,
  onChange,
  onRemove,
}: SkillRatingRowProps) {
  const name = row.skillName.value;
  const title = name || `new ${word}`;
  const fault = isChecked ? rowFault(row) : undefined;

  const choose = (choice: SkillOption) => {
    const changed = withSkill(rows, row, choice);
    if (changed) onChange(changed);
    else showFlashMessage(taken);
  };

  return (
    <SlidingRow label={title} onDelete={canRemove(rows, row) ? onRemove : undefined} style={styles.row}>
      {(bin) => (
        <>
          <View style={styles.head}>
            {row.isNew.value ? (
              <AnchoredDropdown
                options={choices}
                selected={name ? { id: row.skillID.value, name } : null}
                defaultText={`Select ${word}`}
                noCaption
                rowKeyExtractor={({ id }) => id}
                rowValueExtractor={(choice) => choice.name}
                onSelectItem={choose}
                style={[styles.choice, fault === 'skillID' && styles.faulty]}
              />
            ) : (
              <Text kind="name" role="heading" style={styles.name}>
                {name}
              </Text>
            )}
            {bin}
          </View>
          <View style={styles.ratings}>
            <Text kind="value" style={fault === 'rating' ? styles.missing : styles.label}>
              Ratings:
            </Text>
            <Ratings
              label={`Ratings of ${title}`}
              arrRatingDetails={scale}
              position="DetailsTransId"
              description="LevelDescription"
              value={row.rating.value}
              onRatingSelected={(rating) => onChange(withValue(row, 'rating', rating))}
            />
          </View>
          <CommentBox
            aria-label={`Detail of ${title}`}
            label="Detail - Strength and areas of improvement"
            placeholder=""
            maxLength={1000}
            value={row.qualitativeObservations.value ?? ''}
            onChangeText={(text) => onChange(withValue(row, 'qualitativeObservations', text))}
            style={fault === 'qualitativeObservations' && styles.faulty}
          />
        </>
      )}
    </SlidingRow>
  );
}

interface RatedSkillProps {
  row: FeedbackSkillRow;
  scale: RatingScaleDetail[];
}

/** The same to read. */
export const RatedSkill = ({ row, scale }: RatedSkillProps) => (
  <View style={styles.rated}>
    <View style={styles.head}>
      <Text kind="name" style={styles.name}>
        {row.skillName.value}
      </Text>
      <Ratings
        label={`Ratings of ${row.skillName.value}`}
        arrRatingDetails={scale}
        position="DetailsTransId"
        description="LevelDescription"
        value={row.rating.value}
      />
    </View>
    {!!row.qualitativeObservations.value && <Text kind="small">{row.qualitativeObservations.value}</Text>}
  </View>
);

const styles = StyleSheet.create({
  row: { paddingHorizontal: 14, paddingVertical: 12, gap: 8, backgroundColor: AppConstants.whiteColor },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  choice: { flex: 1 },
  name: { flex: 1, minWidth: 0 },
  ratings: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 8,
  },
  label: { color: look.secondaryText },
  missing: { color: look.delete },
  faulty: { borderColor: look.delete },
  rated: { paddingVertical: 8, gap: 2 },
});
