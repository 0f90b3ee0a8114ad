/*
 * Maps the two hub routes to functions that require their screen's module only when called.
 */
import { Routes, type ScreenTable } from '@/core/routes';

export const hubScreens = {
  [Routes.RecruitmentDashboard]: () =>
    (require('./RecruitmentDashboard') as typeof import('./RecruitmentDashboard')).RecruitmentDashboard,
  [Routes.Recruitment]: () =>
    (require('./RecruitmentMenuScreen') as typeof import('./RecruitmentMenuScreen')).RecruitmentMenuScreen,
} satisfies ScreenTable;
