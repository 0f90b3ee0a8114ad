import { Screen } from '@/component/screen/Screen';
import type { Given } from '@/core/routes';

import { EmployeeAttendance } from './EmployeeAttendance';

/** The attendance of one person in the team. */
export const TeamCalenderScreen = ({ route }: Given<'TEAM_CALENDER'>) => (
  <Screen white header_title={route.params.username}>
    <EmployeeAttendance userId={route.params.empId} userName={route.params.username} />
  </Screen>
);
