import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { keysOf } from '@/component/list/listRows';
import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import { useLater } from '@/core/useLater';
import type { List } from '@/core/useList';

import type { AppliedTrainingFilters, Choice } from './filter';
import { GroupHeader, openGround } from './GroupHeader';
import { groupsOf } from './groups';
import { openTraining } from './openTraining';
import type { TrainingActions } from './TrainingActions';
import { TrainingCard } from './TrainingCard';
import { TrainingFilterPopup } from './TrainingFilterPopup';
import { TrainingSearch } from './TrainingSearch';
import type { TrainingRecord } from './types';

interface QuarterListProps {
  trainings: List<TrainingRecord>;
  filter: {
    appliedFilters: AppliedTrainingFilters;
    onFilter: (filters: Partial<AppliedTrainingFilters>) => void;
    trainingTypes?: Choice[];
    showBusinessUnit?: boolean;
  };
  emptyText: string;
  /** For the user's own trainings. */
  actions?: TrainingActions;
  /** Above the search field. */
  notice?: ReactNode;
  /** Between the search field and the trainings, unless some are searched for. */
  charts?: ReactNode;
  /** Right above the trainings, when there are any. */
  legend?: ReactNode;
}

/** Trainings by quarters, with search and filter. */
export function QuarterList({ trainings, filter, emptyText, actions, notice, charts, legend }: QuarterListProps) {
  const [text, setText] = useState('');
  const groups = groupsOf(trainings.rows, useLater(text, 300));
  return (
    <View style={styles.tab}>
      <SearchableAccordionList
        list={{ ...trainings, rows: groups }}
        keyword="Quarter"
        usePagination={false}
        emptyText={emptyText}
        ListHeaderComponent={
          <>
            {notice}
            <TrainingSearch text={text} onChangeText={setText} />
            <View style={!!text && styles.hidden}>{charts}</View>
            {groups.length > 0 && legend}
          </>
        }
        rowStyle={openGround}
        renderHeader={({ Quarter, Year, ArrTraining }, _, isOpen) => (
          <GroupHeader title={`Quarter ${Quarter}, ${Year}`} count={ArrTraining.length} isOpen={isOpen} />
        )}
        renderContent={({ ArrTraining }) => {
          const keys = keysOf(ArrTraining, 'TrainingId');
          return (
            <View style={styles.cards}>
              {ArrTraining.map((training, i) => (
                <TrainingCard
                  key={keys[i]}
                  menuData={training}
                  actions={actions}
                  onPressViewDetail={() => openTraining(training)}
                />
              ))}
            </View>
          );
        }}
      />
      <TrainingFilterPopup
        {...filter}
        onFilter={(wanted) => {
          setText('');
          filter.onFilter(wanted);
          trainings.reload(); // the same filter once more asks for the latest
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ tab: { flex: 1 }, hidden: { display: 'none' }, cards: { paddingTop: 12 } });
