import { useState } from 'react';

import { Screen } from '@/component/screen/Screen';
import { TabPages } from '@/component/screen/TabPages';
import { hasTeam } from '@/core/access';
import type { Given } from '@/core/routes';
import { getUserInfo } from '@/core/user';

import { EmployeeAttendance } from './EmployeeAttendance';
import { TeamAttendanceList } from './TeamAttendanceList';

/** The user's own attendance and, for a manager, the way to that of the team. */
export function AttendanceScreen({ route }: Given<'ATTENDANCE'>) {
  const [user] = useState(() => getUserInfo()!);
  const [tab, setTab] = useState(0);
  const own = <EmployeeAttendance userId={user.EmployeeID} userName={user.Name} />;

  return (
    <Screen
      white
      header_title={hasTeam(user) ? 'Attendance' : 'My Attendance'}
      hideBack={!route.params} // it is the first screen of its tab
    >
      {hasTeam(user) ? (
        <TabPages
          onChange={setTab}
          canSwipe={tab > 0} // on the first page a finger turns the months
          pages={[
            { key: 'own', title: 'My Own', render: () => own },
            { key: 'team', title: 'My Team', render: () => <TeamAttendanceList /> },
          ]}
        />
      ) : (
        own
      )}
    </Screen>
  );
}
