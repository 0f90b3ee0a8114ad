import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { EmployeePhoto } from '@/component/basic/EmployeePhoto';
import { EmptyList } from '@/component/list/EmptyList';
import { keysOf } from '@/component/list/listRows';
import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import AppConstants from '@/core/AppConstants';
import { whileBusy } from '@/core/messages';
import { findRows } from '@/core/text/findRows';
import type { ServiceResult } from '@/core/types';
import { useLater } from '@/core/useLater';
import { recordsIn } from '@/core/useList';

import { type AppliedTrainingFilters } from './filter';
import { GroupHeader, openGround } from './GroupHeader';
import { openTraining } from './openTraining';
import { GetAllMemberTrainingList, GetAllTeamMemberList } from './services';
import { TeamTrainingCard } from './TeamTrainingCard';
import { TrainingFilterPopup } from './TrainingFilterPopup';
import { TrainingSearch } from './TrainingSearch';
import type { TrainingRecord, TrainingTeamMember } from './types';
import { useTrainingFilter } from './useTrainingFilter';
import { useTrainings } from './useTrainings';

interface TeamTrainingMember extends TrainingTeamMember {
  TrainingList: TrainingRecord[];
  /** Why the trainings could not be loaded. */
  failure?: ServiceResult;
}

/** The trainings of the manager's people. */
export function TeamTrainingsTab() {
  const [filters, setFilters] = useTrainingFilter('teamTrainingFilters');
  const { team, members } = useTeam(filters);
  const [text, setText] = useState('');
  const shown = findRows(members, ['FullName'], useLater(text, 300));
  return (
    <View style={styles.tab}>
      <SearchableAccordionList
        list={team}
        sections={shown}
        keyword="EmployeeId"
        usePagination={false}
        ListHeaderComponent={<TrainingSearch text={text} onChangeText={setText} />}
        rowStyle={openGround}
        renderHeader={({ EmployeeId, FullName, EmploymentNumber, TrainingList, failure }, _, isOpen) => (
          <GroupHeader
            left={<EmployeePhoto employeeId={EmployeeId} style={styles.photo} />}
            title={`${FullName} (${EmploymentNumber})`}
            count={TrainingList.length}
            fault={failure && 'Not loaded'}
            isOpen={isOpen}
          />
        )}
        renderContent={(member) => {
          const keys = keysOf(member.TrainingList, 'TrainingId');
          return (
            <View style={styles.cards}>
              {member.failure && (
                <EmptyList list={{ isLoading: false, failure: member.failure, reload: team.reload }} />
              )}
              {member.TrainingList.map((training, i) => (
                <TeamTrainingCard
                  key={keys[i]}
                  menuData={training}
                  onPressViewDetail={() =>
                    openTraining(training, { teamMemberId: member.EmployeeId, teamMemberName: member.FullName })
                  }
                />
              ))}
            </View>
          );
        }}
      />
      {shown.length > 0 && (
        <TrainingFilterPopup
          appliedFilters={filters}
          onFilter={(wanted) => {
            setFilters(wanted);
            team.reload(); // the same filter once more asks for the latest
          }}
        />
      )}
    </View>
  );
}

/** Loads the members' trainings one after the other; each member is there as soon as theirs are. */
function useTeam({ quarter, year, trainingType }: AppliedTrainingFilters) {
  const of = [trainingType, year, quarter].join('/');
  const newest = useRef<object>(undefined);
  const [first, setFirst] = useState<{ of: string; members: TeamTrainingMember[] }>();
  const team = useTrainings(
    () =>
      whileBusy(async () => {
        const load = (newest.current = {});
        const members: TeamTrainingMember[] = [];
        for (const member of recordsIn((await GetAllTeamMemberList()).payload)) {
          if (newest.current !== load) break; // another filter was chosen meanwhile
          const trainings = await GetAllMemberTrainingList(member.EmployeeId, quarter, year, trainingType).then(
            ({ payload }) => ({ TrainingList: recordsIn(payload) }),
            (failure: ServiceResult) => ({ TrainingList: [], failure }),
          );
          members.push({ ...member, ...trainings });
          if (newest.current === load) setFirst({ of, members: [...members] });
        }
        return members;
      }),
    { of },
  );
  return { team, members: team.isLoading && first?.of === of ? first.members : team.rows };
}

const photoSize = AppConstants.ScaledPixel[40];

const styles = StyleSheet.create({
  tab: { flex: 1 },
  cards: { paddingTop: 12 },
  photo: { width: photoSize, height: photoSize, borderRadius: photoSize / 2 },
});
