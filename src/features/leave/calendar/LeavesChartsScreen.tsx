/*
 * Shows the user's own leave plan, and next to it the team's plan on a second tab when the user
 * has a team; without one the own chart stands alone, with no tabs.
 */
import { useState } from 'react';

import { Screen } from '@/component/screen/Screen';
import { TabPages } from '@/component/screen/TabPages';
import { hasTeam } from '@/core/access';
import { getUserInfo } from '@/core/user';

import { MyLeavePlanChart } from './MyLeavePlanChart';
import { TeamLeavePlanChart } from './TeamLeavePlanChart';

/** How many days of leave were taken, are planned and are left. */
export function LeavesChartsScreen() {
  // Read once when the screen mounts, so title and tabs stay consistent while it is open. The !
  // does not check anything at run time: a user has to be there already.
  const [user] = useState(() => getUserInfo()!);
  return (
    <Screen header_title={hasTeam(user) ? 'Leave Plan & Balance' : 'My Leave Plan'}>
      {hasTeam(user) ? (
        <TabPages
          pages={[
            { key: 'own', title: 'My Leave Plan', render: () => <MyLeavePlanChart /> },
            { key: 'team', title: 'Team Leave Plan', render: () => <TeamLeavePlanChart /> },
          ]}
        />
      ) : (
        <MyLeavePlanChart />
      )}
    </Screen>
  );
}
