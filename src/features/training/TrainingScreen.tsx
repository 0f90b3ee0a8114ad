import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { EmptyList } from '@/component/list/EmptyList';
import { RecordView } from '@/component/list/RecordView';
import { Screen } from '@/component/screen/Screen';
import { TabPages } from '@/component/screen/TabPages';
import { isAllowedClaim } from '@/core/access';
import { TrainingClaims } from '@/core/tne/claims';
import { whileBusy } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { inFull } from '@/core/sending/result';
import { useStore } from '@/core/store';
import { useRecord } from '@/core/useRecord';

import { AllTrainingsTab } from './AllTrainingsTab';
import { MyTrainingsTab } from './MyTrainingsTab';
import { RepetitiveTrainingsTab } from './RepetitiveTrainingsTab';
import { GetUserSetupDetails } from './services';
import { SuggestedTrainingsTab } from './SuggestedTrainingsTab';
import { TeamTrainingsTab } from './TeamTrainingsTab';
import { sendUnsent } from './unsent';

/** All trainings, in as many lists as the user may see. */
export function TrainingScreen() {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) void sendUnsent();
  }, [isFocused]);
  const setup = useRecord(async () => ({ claims: await whileBusy(() => inFull(GetUserSetupDetails())) }));
  const hasReportees = useStore((state) => !!state.hasReportees);
  const claims = setup.record?.claims;
  const mayOwn = isAllowedClaim(claims, TrainingClaims.CNST_VIEW_MY_TRAININGS);
  const mayTeam = isAllowedClaim(claims, TrainingClaims.CNST_VIEW_TEAM_TRAININGS);
  const pages = [
    { title: 'My\nTrainings', isShown: mayOwn, render: () => <MyTrainingsTab /> },
    { title: 'Repetitive\nTrainings', isShown: mayOwn, render: () => <RepetitiveTrainingsTab /> },
    { title: 'Suggested\nTrainings', isShown: mayOwn, render: () => <SuggestedTrainingsTab /> },
    { title: 'Team\nTrainings', isShown: mayTeam || hasReportees, render: () => <TeamTrainingsTab /> },
    { title: 'All\nTrainings', isShown: mayOwn, render: () => <AllTrainingsTab /> },
  ];
  return (
    <Screen
      header_title="Trainings"
      rightImage={require('@/images/b-msg.png')}
      rightLabel="Discussion Forum"
      onPressRight={() => RootNavigation.navigate(Routes.DiscussionForum)}
    >
      <RecordView of={setup}>
        {() =>
          mayOwn || mayTeam ? (
            <TabPages pages={pages.filter(({ isShown }) => isShown).map((page) => ({ key: page.title, ...page }))} />
          ) : (
            <EmptyList text="No records found." />
          )
        }
      </RecordView>
    </Screen>
  );
}
