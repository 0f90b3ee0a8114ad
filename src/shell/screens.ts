import { Routes, type RouteName, type ScreenTable } from '@/core/routes';
import { screens as approvals } from '@/features/approvals/screens';
import { screens as expense } from '@/features/expense/screens';
import { screens as helpdesk } from '@/features/helpdesk/screens';
import { screens as home } from '@/features/home/screens';
import { screens as leave } from '@/features/leave/screens';
import { screens as meetings } from '@/features/meetings/screens';
import { screens as recruitment } from '@/features/recruitment/screens';
import { screens as session } from '@/features/session/screens';
import { screens as timesheet } from '@/features/timesheet/screens';
import { screens as training } from '@/features/training/screens';
import { screens as travel } from '@/features/travel/screens';
import { screens as workplace } from '@/features/workplace/screens';

/** The screens of each feature, one line a feature. */
const features: ScreenTable[] = [
  session,
  home,
  approvals,
  leave,
  timesheet,
  training,
  travel,
  expense,
  helpdesk,
  workplace,
  recruitment,
  meetings,
];

export const screens: ScreenTable = Object.assign(
  {
    [Routes.Tabs]: () => (require('./Tabs') as typeof import('./Tabs')).Tabs,
    [Routes.Information]: () =>
      (require('./voice/InformationScreen') as typeof import('./voice/InformationScreen')).InformationScreen,
  },
  ...features,
);

/** The screen behind a route of the navigator, evaluated when it is first opened. */
export const screenOf = (name: RouteName) => screens[name]!();
