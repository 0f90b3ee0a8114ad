import { dayChecks, noDays, type DayRange } from '@/controls/dayRange';
import type { PickedFile } from '@/controls/documents/attachments';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { failure, isAccepted } from '@/core/sending/result';
import type { Checks } from '@/core/useForm';

import { dictated, dictatedDays, given } from './formRules';
import { sendLeaveRequest, validateLeaveRequest } from './services';
import type { EmployeeLeaveType, LeaveApplication, LeaveValidationResult } from './types';

/** The form as it is filled in. */
export interface LeaveForm extends DayRange, Pick<LeaveApplication, 'reason' | 'address' | 'phone'> {
  type: EmployeeLeaveType | null;
  /** The days on which only half a day is taken. */
  halfDays: string[];
  document?: PickedFile;
}

export const emptyLeaveForm: LeaveForm = { ...noDays, type: null, halfDays: [], reason: '', address: '', phone: '' };

export const wrongOrder = 'To Date should be greater than or equal to From Date.';
export const leaveDayChecks = (days: DayRange) => dayChecks(days, wrongOrder);

export const leaveChecks = (form: LeaveForm): Checks<LeaveForm> => [
  ['type', !form.type?.LeaveCode, 'Please select leave type!'],
  ['reason', !form.reason.trim(), 'Please enter reason!'],
  ...leaveDayChecks(form),
];

/** What a spoken command fills in. */
export const dictatedLeave = (command: string): Partial<LeaveForm> =>
  given({
    ...dictatedDays(command, 'apply leave'),
    reason: dictated(command, 'enter reason', 'enter leave reason'),
    phone: dictated(command, 'enter phone number', 'enter mobile number'),
    address: dictated(command, 'enter address'),
  });

export const leaveTypeLabel = ({ LeaveCode, LeaveName, balancedays }: EmployeeLeaveType) =>
  LeaveCode && balancedays ? `${LeaveName} (Bal: ${balancedays})` : LeaveName;

/** "05-Mar-2021 (Fri)". */
export const dayLabel = (day: string) => formatDate(day, 'DD-MMM-YYYY (ddd)', 'written');

const daysOff = ['WEEKLYOFF', 'HOLIDAY'];

/** What the firm says about one day. Any other refusal is judged with the whole leave. */
export function isWorkingDay([answer]: LeaveValidationResult[]) {
  return !!answer && !(String(answer.ISValid) === '0' && daysOff.includes(answer.Message ?? ''));
}

/** The firm says no to the days with status 200. */
const refusal = (why?: object) => failure(AppConstants.ErrorCodes.requestAlreadyDone, why);

/** Lets the firm judge the whole leave and applies for it; rejects with what the firm has against it. */
export async function applyForLeave(employeeId: number | string, form: LeaveForm, workingDays: string[]) {
  const { from, to, halfDays } = form;
  const type = form.type!;
  const entries = workingDays.map((day) => ({
    LeaveDate: formatDate(day, 'DD-MMM-YYYY', 'written'),
    IsHalfDay: halfDays.includes(day),
  }));
  const judged = await validateLeaveRequest(type.LeaveCode, from, to, entries, employeeId);
  if (!isAccepted(judged)) throw judged;
  const [answer] = judged.payload ?? [];
  if (String(answer?.ISValid) !== '1') throw refusal(answer);
  const daysCount = parseFloat(String(answer.Noofdays));
  if (!entries.length || !(daysCount > 0)) throw refusal({ Message: 'Please select valid dates' });
  return sendLeaveRequest({ ...form, employeeId, type, days: entries, daysCount });
}
