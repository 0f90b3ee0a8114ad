import { formatDate } from '@/core/dates';
import { at, call } from '@/core/sending/call';
import type { Id } from '@/core/types';

import { daysClaimed, type CompOffClaim, type DayAttendance } from './claim';
import type { CompOffRequestItem, PendingCompOffItem } from './types';

const main = { base: 'BaseURL', as: 'main', overlay: true } as const;

/** What the firm wants to be checked before a day off is claimed. */
export const GetValidatedLeaveTypes = () =>
  call<{ ValidateCompOff?: boolean }[]>({
    ...main,
    get: ({ Employerid }) => at`CompOff/GetValidatedLeaveTypes/${Employerid}`,
  });

/** `day` is written "YYYY-MM-DD". */
export const GetCompOffDayAttendance = (day: string) =>
  call<DayAttendance[]>({
    ...main,
    get: ({ EmployeeID }) => at`CompOff/GetCompOffDayAttendance/${EmployeeID}/${day}`,
  });

export const GetCompensatoryOffLeaveCode = () =>
  call<{ LeaveCode: string }[]>({
    ...main,
    get: ({ Employerid }) => at`CompOff/GetCompensatoryOffLeaveCode/${Employerid}`,
  });

export const insertCompOffRequestByEmployee = (claim: CompOffClaim) =>
  call<{ Message?: string }>({
    ...main,
    post: 'CompOff/insertCompOffRequestByEmployee',
    body: ({ EmployeeID, Employerid }) => ({
      employeeId: EmployeeID,
      employerId: Employerid,
      WorkedOn: formatDate(claim.day, 'MM/DD/YYYY', 'written'),
      NoOfDays: String(daysClaimed(claim)),
      Reason: claim.reason,
      RequestType: 'CompOffRequest',
      WorkflowId: '',
      IsHalfDay: claim.isHalfDay ? '1' : '0',
    }),
  });

export const GetCompOffRequestByEmployee = () => ownClaims(true);

/** Without a sign, since people go on typing meanwhile. */
export const getClaimsUnseen = () => ownClaims(false);

const ownClaims = (overlay: boolean) =>
  call<CompOffRequestItem[]>({
    ...main,
    overlay,
    get: ({ EmployeeID, Employerid }) => at`CompOff/GetCompOffRequestByEmployee/${EmployeeID}/${Employerid}`,
  });

export const PullbackCompOffRequestByEmployee = (compOffId: Id, reason: string) =>
  call<{ Message?: string }>({
    ...main,
    post: 'CompOff/PullbackCompOffRequestByEmployee',
    body: ({ EmployeeID, Employerid }) => ({
      CompOffId: compOffId,
      PullbackReason: reason,
      employeeId: EmployeeID,
      employerId: Employerid,
    }),
  });

/** What waits for the approver. */
export const GetPendingCompOff = () =>
  call<PendingCompOffItem[]>({
    ...main,
    get: ({ EmployeeID }) => at`CompOff/GetPendingCompOffRequestsbyEmployee/${EmployeeID}`,
  });
