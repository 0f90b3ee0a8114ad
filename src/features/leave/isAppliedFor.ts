import { formatDate } from '@/core/dates';
import { sameId } from '@/core/sameId';
import type { ServiceResult } from '@/core/types';
import { recordsIn } from '@/core/useList';
import { getUserInfo } from '@/core/user';

import type { DayRange } from './formRules';
import {
  GetPendingAR,
  GetPendingLeaves,
  GetPendingWFH,
  GetPullbackAR,
  GetPullbackLeave,
  GetPullbackWFH,
} from './requests/services';

type Id = number | string;

/** What the lists of requests tell, each in spellings of its own. */
interface Known {
  EmployeeId?: Id;
  Fromdate?: string;
  FromDate?: string;
  Todate?: string;
  ToDate?: string;
  Reason?: string;
  LeaveStatus?: string;
  requeststatus?: string;
}

/** The user's own requests, and those of the team that wait for the user. */
const lists: Record<'LEAVE' | 'AR' | 'WFH', Record<'own' | 'team', () => Promise<ServiceResult<Known[]>>>> = {
  LEAVE: { own: GetPullbackLeave, team: GetPendingLeaves },
  AR: { own: GetPullbackAR, team: GetPendingAR },
  WFH: { own: GetPullbackWFH, team: GetPendingWFH },
};

const dayOf = (value?: string) => formatDate(value, 'YYYY-MM-DD', 'device');

type Wanted = DayRange & { reason: string };

/** Whether the firm has such a request. */
export async function isAppliedFor(kind: keyof typeof lists, employeeId: Id, wanted: Wanted) {
  const isOwn = sameId(employeeId, getUserInfo()?.EmployeeID);
  const { payload } = await lists[kind][isOwn ? 'own' : 'team']();
  return recordsIn(payload).some((row) => (isOwn || sameId(row.EmployeeId, employeeId)) && fits(row, wanted));
}

/** One that was refused or taken back may be made again. */
export const fits = (row: Known, { from, to, reason }: Wanted) =>
  dayOf(row.Fromdate ?? row.FromDate) === from &&
  dayOf(row.Todate ?? row.ToDate) === to &&
  row.Reason?.trim() === reason.trim() &&
  !/reject|pullback|cancel/i.test(row.LeaveStatus ?? row.requeststatus ?? '');
