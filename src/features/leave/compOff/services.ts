import { at, call } from '@/core/call';
import { formatDate } from '@/core/dates';

import { daysClaimed, type CompOffClaim, type DayAttendance } from './claim';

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
