import { Screen } from '@/component/screen/Screen';

import { MyParticipationScreen } from './MyParticipationScreen';

export const SurveyScreen = () => (
  <Screen header_title="My Participation">
    <MyParticipationScreen />
  </Screen>
);
