import { RequestCard } from '@/component/request/RequestCard';
import { SearchableAccordionList } from '@/component/list/SearchableAccordionList';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { useList } from '@/core/useList';

import { GetTeamAttendance } from './services';
import type { TeamAttendanceMember } from './types';

/** The people in the user's team, each with the way to their attendance. */
export function TeamAttendanceList() {
  const team = useList(GetTeamAttendance);
  return (
    <SearchableAccordionList
      list={team}
      sections={membersOf(team.rows)}
      keyword="EmployeeID"
      usePagination={false}
      renderHeader={({ EmployeeID, EmpName }) => <RequestCard employeeId={EmployeeID} name={EmpName} isOpen={false} />}
      onPressRow={({ EmployeeID, EmpName }) =>
        RootNavigation.navigate(Routes.TeamCalender, { empId: EmployeeID, username: String(EmpName) })
      }
    />
  );
}

/** One row for each person, in the order of their ids. */
const membersOf = (rows: TeamAttendanceMember[]) =>
  rows
    .filter(({ EmployeeID }, index) => rows.findIndex((row) => row.EmployeeID === EmployeeID) === index)
    .sort((a, b) => a.EmployeeID - b.EmployeeID);
