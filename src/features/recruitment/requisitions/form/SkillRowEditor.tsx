import { StyleSheet, View } from 'react-native';

import { Checkbox } from '@/component/basic/Checkbox';
import { Field } from '@/component/basic/Field';
import { Text } from '@/component/basic/Text';
import { SelectOrEnterDropdown } from '@/controls/dropdown/SelectOrEnterDropdown';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { showFlashMessage } from '@/core/messages';

import { SlidingRow } from '../../SlidingRow';
import { withValue } from '../../cells';
import { Ratings } from '../../Ratings';
import { hasSkill, isBlank, type AssessmentRow, type SkillOption } from '../skillRows';
import type { ExpertiseItem } from '../types';

interface SkillRowEditorProps {
  data: AssessmentRow;
  /** All rows of the group. */
  rows: AssessmentRow[];
  /** What one of them is called. */
  word: string;
  /** Told when one of them has the skill already. */
  taken: string;
  arrSkills: SkillOption[];
  arrRatingDetails: ExpertiseItem[];
  onChange: (change: (row: AssessmentRow) => AssessmentRow) => void;
  onRemove: () => void;
}

/** One skill that is asked for. */
export function SkillRowEditor(props: SkillRowEditorProps) {
  const { data, rows, word, taken, arrSkills, arrRatingDetails, onChange, onRemove } = props;
  const name = data.skillName.value;
  const title = name || `new ${word}`;
  const set = (field: keyof AssessmentRow) => (value: unknown) => onChange((row) => withValue(row, field, value));

  // What was typed is in no list, but can be seen, and picked in the other rows of the group.
  const typed = rows
    .map(({ skillName }) => skillName.value)
    .filter((one, i, all) => one && all.indexOf(one) === i && !arrSkills.some((skill) => skill.name === one));
  const options = [...arrSkills, ...typed.map((one) => ({ id: `typed ${one}`, name: one }))];

  const choose = (choice: SkillOption) => {
    if (hasSkill(rows, choice.name)) showFlashMessage(taken);
    else set('skillName')(choice.name);
  };

  // The last row can only become a blank one.
  const canRemove = rows.length > 1 || !isBlank(data);
  return (
    <SlidingRow label={title} onDelete={canRemove ? onRemove : undefined} style={styles.row}>
      {(bin) => (
        <>
          <View style={styles.line}>
            {arrSkills.length > 0 && (
              <SelectOrEnterDropdown
                options={options}
                selected={options.find((one) => one.name === name)}
                defaultText="Select/Enter Skill"
                noCaption
                searchKey="name"
                searchPlaceHolder="Search Skill"
                objectKeys={{ keyName: 'name', keyId: 'id' }}
                rowKeyExtractor={({ id }) => id}
                rowValueExtractor={(one) => one.name}
                onSelectItem={choose}
                style={styles.wide}
              />
            )}
            {bin}
          </View>
          <View style={styles.line}>
            <View style={styles.wide}>
              <Text kind="caption">Proficiency</Text>
              <Ratings
                label={`Proficiency in ${title}`}
                arrRatingDetails={arrRatingDetails}
                position="Position"
                value={data.position.value}
                onRatingSelected={(_value, { ExpertiseId, Position }) =>
                  onChange((row) => withValue(withValue(row, 'expertiseLevel', ExpertiseId), 'position', Position))
                }
              />
            </View>
            {data.skillType.value !== 'N' && (
              <Field
                label="Experience"
                keyboardType="numeric"
                value={String(data.yearOfExperience.value ?? '')}
                onChangeText={set('yearOfExperience')}
                style={styles.years}
              />
            )}
          </View>
          <Field
            label="Comments"
            multiline
            value={data.description.value ?? ''}
            onChangeText={set('description')}
            style={styles.comments}
          />
          <Checkbox label="Mandatory" checked={!!data.isRequired.value} onChange={set('isRequired')} />
        </>
      )}
    </SlidingRow>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: 14, paddingVertical: 12, gap: 10, backgroundColor: AppConstants.whiteColor },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  wide: { flex: 1, minWidth: 0 },
  years: { width: AppConstants.ScaledWidth[110] },
  comments: { borderColor: look.field, backgroundColor: look.field },
});
