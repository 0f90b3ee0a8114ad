/*
 * Joins the features' tables and two entries of its own into one table, from a route's name to a
 * function that gives its component. Importing the table does not load the two screens named here,
 * since their require stands inside the function. Where two spreads hold the same route, the later
 * one wins without a word.
 */
import { Routes, type RouteName, type ScreenTable } from '@/core/routes';
import type { tabStacks } from '@/core/tabs';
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

/**
 * The names in all the tab lists: Required turns a missing entry for one of them into a type
 * error.
 */
type NameInTabs = (typeof tabStacks)[keyof typeof tabStacks][number];

/** The screens of each feature, one line a feature. */
export const screens: ScreenTable & Required<Pick<ScreenTable, NameInTabs>> = {
  // The cast is not checked, so both paths have to change together.
  [Routes.Tabs]: () => (require('./Tabs') as typeof import('./Tabs')).Tabs,
  [Routes.Information]: () =>
    (require('./voice/InformationScreen') as typeof import('./voice/InformationScreen')).InformationScreen,
  ...session,
  ...home,
  ...approvals,
  ...leave,
  ...timesheet,
  ...training,
  ...travel,
  ...expense,
  ...helpdesk,
  ...workplace,
  ...recruitment,
  ...meetings,
};

/** The screen behind a route of the navigator, evaluated when it is first opened. */
export const screenOf = (name: RouteName) => screens[name]!();
