import { Routes, type ScreenTable } from '@/core/routes';

import type { SurveyListItem } from './types';

const otherParticipation = () =>
  require('./surveys/OtherParticipation') as typeof import('./surveys/OtherParticipation');

export const screens = {
  [Routes.Team]: () => (require('./TeamScreen') as typeof import('./TeamScreen')).TeamScreen,
  [Routes.Profile]: () => (require('./MyProfileScreen') as typeof import('./MyProfileScreen')).MyProfileScreen,
  [Routes.UserImage]: () => (require('./UserImageScreen') as typeof import('./UserImageScreen')).UserImageScreen,
  [Routes.Documents]: () => (require('./DocumentsScreen') as typeof import('./DocumentsScreen')).DocumentsScreen,
  [Routes.News]: () => (require('./news/NewsScreen') as typeof import('./news/NewsScreen')).NewsScreen,
  [Routes.Survey]: () => (require('./surveys/SurveyScreen') as typeof import('./surveys/SurveyScreen')).SurveyScreen,
  [Routes.MyParticipation]: () =>
    (require('./surveys/MyParticipationScreen') as typeof import('./surveys/MyParticipationScreen'))
      .MyParticipationScreen,
  [Routes.EmployeeFeedBack]: () =>
    (require('./surveys/EmployeeFeedBack') as typeof import('./surveys/EmployeeFeedBack')).EmployeeFeedBack,
  [Routes.AllParticipation]: () => otherParticipation().AllParticiaption,
  [Routes.Participation]: () => otherParticipation().ParticipationComponent,
} satisfies ScreenTable;

declare module '@/core/routes' {
  interface RouteParams {
    USER_IMAGE: { empId?: number | string; empName?: string } | undefined;
    EMPLOYEE_FEEDBACK: { cellData: SurveyListItem };
  }
}
