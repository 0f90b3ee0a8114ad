import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { EmptyList } from '@/component/list/EmptyList';
import { keysOf } from '@/component/list/listRows';
import { KeyboardScroll } from '@/component/screen/KeyboardScroll';
import { findRows } from '@/core/text/findRows';
import { useLater } from '@/core/useLater';

import { openTraining } from './openTraining';
import { GetRepetitiveTrainingList } from './services';
import { useTrainingActions } from './TrainingActions';
import { TrainingCard } from './TrainingCard';
import { TrainingSearch } from './TrainingSearch';
import { useTrainings } from './useTrainings';

/** The user's trainings that come back from time to time. */
export function RepetitiveTrainingsTab() {
  const trainings = useTrainings(GetRepetitiveTrainingList);
  const [text, setText] = useState('');
  const wanted = useLater(text, 300);
  const [actions, popups] = useTrainingActions();
  const found = findRows(trainings.rows, ['TrainingName'], wanted);
  const keys = keysOf(found, 'TrainingId');
  return (
    <>
      <FlatList
        data={found}
        keyExtractor={(_, i) => keys[i]}
        renderItem={({ item }) => (
          <TrainingCard menuData={item} actions={actions} onPressViewDetail={() => openTraining(item)} />
        )}
        ListHeaderComponent={<TrainingSearch text={text} onChangeText={setText} />}
        ListEmptyComponent={<EmptyList list={trainings} />}
        renderScrollComponent={(props) => <KeyboardScroll {...props} />}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      />
      {popups}
    </>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1, padding: 16, paddingTop: 12 } });
