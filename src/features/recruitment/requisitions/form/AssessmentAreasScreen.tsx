import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { RecordView } from '@/component/list/RecordView';
import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import { Screen } from '@/component/screen/Screen';
import { useRecord } from '@/core/useRecord';
import { getUserInfo } from '@/core/user';

import { blankRows } from '../skillRows';
import { AssessmentAreas } from './AssessmentAreas';
import { loadSkillLists } from './load';

/** The assessment areas alone, to try what can be asked for; the form stores them. */
export function AssessmentAreasScreen() {
  const lists = useRecord(() => loadSkillLists(getUserInfo()!.Employerid));
  const [rows, setRows] = useState(blankRows);
  return (
    <Screen header_title="Assessment Areas">
      <RecordView of={lists}>
        {(loaded) => (
          <KeyboardScroll contentContainerStyle={styles.content}>
            <AssessmentAreas lists={loaded} rows={rows} onChange={setRows} />
          </KeyboardScroll>
        )}
      </RecordView>
    </Screen>
  );
}

const styles = StyleSheet.create({ content: { padding: 16 } });
