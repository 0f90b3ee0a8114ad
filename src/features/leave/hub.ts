import type { ComponentType } from 'react';

import { Routes, type RouteName } from '@/core/routes';

import { ApplyARScreen } from './ApplyARScreen';
import type { ApplyScreenProps } from './ApplyForm';
import { ApplyLeaveScreen } from './ApplyLeaveScreen';
import { ApplyWFHScreen } from './ApplyWFHScreen';
import { ApplyCompOffScreen } from './compOff/ApplyCompOffScreen';
import { ApplyHolidayScreen } from './optionalHoliday/ApplyHolidayScreen';

interface RequestKind {
  title: string;
  /** The name under which the firm allows it. */
  allowedBy: string;
  /** The list of the user's own requests of this kind. */
  status: RouteName;
  Form: ComponentType<ApplyScreenProps>;
  /** Only firms that have set up years of optional holidays have it. */
  needsYears?: boolean;
  /** Managers apply for it in nobody else's name. */
  isOwnOnly?: boolean;
}

/** What can be applied for. */
const kinds: RequestKind[] = [
  { title: 'Leave', allowedBy: 'Leave', status: Routes.LeaveStatus, Form: ApplyLeaveScreen },
  { title: 'AR', allowedBy: 'Attendance Regularization', status: Routes.ARStatus, Form: ApplyARScreen },
  { title: 'WFH', allowedBy: 'Work From Home', status: Routes.WFHStatus, Form: ApplyWFHScreen },
  {
    title: 'OP Holiday',
    allowedBy: 'Optional Holiday',
    status: Routes.HolidayStatus,
    Form: ApplyHolidayScreen,
    needsYears: true,
    isOwnOnly: true,
  },
  {
    title: 'Comp Off',
    allowedBy: 'Request Comp-Off',
    status: Routes.CompOffStatus,
    Form: ApplyCompOffScreen,
    isOwnOnly: true,
  },
];

/** The kinds that the user may apply for; all of them while the firm has named none. */
export function allowedKinds(tabOptions: string[], hasYears: boolean, isForSelf = true) {
  const existing = kinds.filter(({ needsYears, isOwnOnly }) => (hasYears || !needsYears) && (isForSelf || !isOwnOnly));
  if (tabOptions.length) return existing.filter(({ allowedBy }) => tabOptions.includes(allowedBy));
  return existing.sort((a, b) => Number(!!a.needsYears) - Number(!!b.needsYears));
}
