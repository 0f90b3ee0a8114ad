import { useState } from 'react';

import { Screen } from '@/component/screen/Screen';
import { TabPages } from '@/component/screen/TabPages';
import { hasTeam } from '@/core/access';
import { getUserInfo } from '@/core/user';

import { MyOwnTrackingScreen } from './MyOwnTrackingScreen';
import { TeamTrackingList } from './TeamTrackingList';

/** Where the user has been, and for managers where their team has. */
export function GeoLocationScreen() {
  const [isManager] = useState(() => hasTeam(getUserInfo()!));
  return (
    <Screen white header_title={isManager ? 'Geo Tracking' : 'My Tracking'}>
      {isManager ? <TabPages pages={pages} canSwipe={false} /> : <MyOwnTrackingScreen />}
    </Screen>
  );
}

const pages = [
  { key: 'own', title: 'My Own', render: () => <MyOwnTrackingScreen /> },
  { key: 'team', title: 'My Team', render: () => <TeamTrackingList /> },
];
