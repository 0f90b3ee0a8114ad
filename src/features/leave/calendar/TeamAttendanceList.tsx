import { FlatList, Pressable, StyleSheet } from 'react-native';

import { EmptyList } from '@/component/list/EmptyList';
import { RequestCard } from '@/component/request/RequestCard';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { useList } from '@/core/useList';

import { GetTeamAttendance } from './services';
import type { TeamAttendanceMember } from './types';

/** The people in the user's team, each with the way to their attendance. */
export function TeamAttendanceList() {
  const { rows, isLoading, failure, reload } = useList(GetTeamAttendance);
  return (
    <FlatList
      data={membersOf(rows)}
      keyExtractor={({ EmployeeID }) => String(EmployeeID)}
      renderItem={({ item: { EmployeeID, EmpName } }) => (
        <Pressable
          role="button"
          onPress={() => RootNavigation.navigate(Routes.TeamCalender, { empId: EmployeeID, username: String(EmpName) })}
          style={styles.card}
        >
          <RequestCard employeeId={EmployeeID} name={EmpName} isOpen={false} />
        </Pressable>
      )}
      ListEmptyComponent={isLoading ? null : <EmptyList retry={failure && reload} />}
      style={styles.list}
      contentContainerStyle={styles.cards}
    />
  );
}

/** One row for each person, in the order of their ids. */
const membersOf = (rows: TeamAttendanceMember[]) =>
  rows
    .filter(({ EmployeeID }, index) => rows.findIndex((row) => row.EmployeeID === EmployeeID) === index)
    .sort((a, b) => a.EmployeeID - b.EmployeeID);

const styles = StyleSheet.create({
  list: { backgroundColor: AppConstants.backgroundColor },
  cards: { flexGrow: 1, paddingHorizontal: 16, paddingVertical: 12, gap: 12 },
  card: { borderRadius: 12, backgroundColor: AppConstants.whiteColor, boxShadow: look.cardShadow },
});
