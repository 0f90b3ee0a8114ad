import { useState } from 'react';

import { Screen } from '@/component/screen/Screen';
import { TabPages } from '@/component/screen/TabPages';
import type { Given } from '@/core/routes';
import { useStore } from '@/core/store';

import { PanelInterviewList } from './PanelInterviewList';
import { RecruiterInterviewDashboardScreen } from './RecruiterInterviewDashboardScreen';

const recruitingRoles = ['manager', 'recruiter', 'recruitmentadmin'];

/** The interviews that the user holds; who recruits also sees how far the candidates have come. */
export function InterviewDashboardScreen({ route }: Given<'INTERVIEW_DASHBOARD'>) {
  const { isNotification, filter } = route.params ?? {};
  const role = useStore(({ userInfo }) => String(userInfo?.RoleName ?? '').toLowerCase());
  const [showSearch, setShowSearch] = useState(false);

  const panel = (offersOtherDate: boolean) => (
    <PanelInterviewList
      showSearch={showSearch}
      shouldFilter={offersOtherDate}
      notificationParam={isNotification ? 'Y' : null}
      interviewStatus={filter || null}
    />
  );
  return (
    <Screen header_title="Interview Dashboard" rightIcon="search" onPressRight={() => setShowSearch(!showSearch)}>
      {recruitingRoles.includes(role) ? (
        <TabPages
          pages={[
            { key: 'panel', title: 'Panel', render: () => panel(true) },
            {
              key: 'recruiter',
              title: 'Recruiter',
              render: () => <RecruiterInterviewDashboardScreen showSearch={showSearch} />,
            },
          ]}
        />
      ) : (
        panel(false)
      )}
    </Screen>
  );
}
