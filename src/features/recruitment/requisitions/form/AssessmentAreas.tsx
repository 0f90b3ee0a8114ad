import { Fragment, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Icon } from '@/component/basic/Icon';
import { Text } from '@/component/basic/Text';
import { useFault } from '@/component/basic/useFault';
import { Sections } from '@/component/screen/Sections';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { showFlashMessage } from '@/core/messages';
import type { Fault } from '@/core/useForm';

import { skillGroups, type SkillType } from '../../skillGroups';
import { blankRow, firstFault, groupFault, withoutRow, withRow, type AssessmentRows } from '../skillRows';
import type { SkillLists } from './load';
import { SkillRowEditor } from './SkillRowEditor';

interface AssessmentAreasProps {
  lists: SkillLists;
  rows: AssessmentRows;
  /** Told how to change the rows that stand there by then. */
  onChange: (next: (rows: AssessmentRows) => AssessmentRows) => void;
  fault?: Fault;
}

/** What a candidate has to bring: technical skills, domains and soft skills, each with its level. */
export function AssessmentAreas({ lists, rows, onChange, fault }: AssessmentAreasProps) {
  const frame = useRef<View>(null);
  useFault(fault, frame);
  const [open, setOpen] = useState<(string | number)[]>([]);
  const [told, setTold] = useState(fault);
  const faulty = fault && (firstFault(rows)?.type ?? 'T');
  if (fault !== told) {
    setTold(fault);
    if (faulty) setOpen([faulty]);
  }

  const add = (type: SkillType) => {
    const words = groupFault(rows[type]);
    if (words) showFlashMessage(words);
    else onChange((now) => ({ ...now, [type]: [...now[type], blankRow(type)] }));
  };
  return (
    <View ref={frame} tabIndex={-1} style={styles.areas}>
      <Text role="heading" kind="title">
        ASSESSMENT AREAS<Text style={styles.star}> *</Text>
      </Text>
      <Sections
        isLow
        open={open}
        onChange={(keys) => setOpen(keys.slice(-1))}
        sections={skillGroups.map(({ type, title, word, taken, icon }) => ({
          key: type,
          title,
          left: <Icon name={icon} color={AppConstants.buttonColor} />,
          hasFault: faulty === type,
          render: () => (
            <View style={styles.rows}>
              {rows[type].map((row, index) => (
                <Fragment key={index}>
                  {index > 0 && <View style={styles.between} />}
                  <SkillRowEditor
                    data={row}
                    rows={rows[type]}
                    word={word}
                    taken={taken}
                    arrSkills={lists.options[type]}
                    arrRatingDetails={lists.levels}
                    onChange={(change) => onChange((now) => withRow(now, type, index, change(now[type][index])))}
                    onRemove={() => onChange((now) => withoutRow(now, type, index))}
                  />
                </Fragment>
              ))}
              <Button
                small
                kind="plain"
                icon="plus-circle"
                button_title="Add More Skills"
                onPress={() => add(type)}
                buttonStyle={styles.add}
              />
            </View>
          ),
        }))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  areas: { gap: 12 },
  star: { color: look.delete },
  /** Rows slide from edge to edge of the card, inside the line around a faulty one. */
  rows: { marginHorizontal: -14 },
  between: { height: 4, backgroundColor: AppConstants.backgroundColor },
  add: { alignSelf: 'flex-start', marginHorizontal: 4 },
});
