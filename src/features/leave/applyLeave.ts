import { dayChecks, noDays, type DayRange } from '@/controls/dayRange';
import type { PickedFile } from '@/controls/documents/attachments';
import { formatDate } from '@/core/dates';
import { accepted } from '@/core/sending/accepted';
import { notSent, wordsOf } from '@/core/sending/result';
import type { Id } from '@/core/types';
import type { Checks } from '@/core/useForm';

import { dictated, dictatedDays, given } from './formRules';
import { sendLeaveRequest, validateLeaveRequest } from './services';
import type { EmployeeLeaveType, LeaveApplication, LeaveValidationResult } from './types';

/** The form as it is filled in. */
export interface LeaveForm extends DayRange, Pick<LeaveApplication, 'reason' | 'address' | 'phone'> {
  type: EmployeeLeaveType | null;
  /** The days on which only half a day is taken. */
  halfDays: string[];
  /** The working days among which these were chosen. */
  chosenAmong: string[];
  document?: PickedFile;
}

export const emptyLeaveForm: LeaveForm = {
  ...noDays,
  type: null,
  halfDays: [],
  chosenAmong: [],
  reason: '',
  address: '',
  phone: '',
};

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

/** Which of these working days are half ones. A leave that is moved as a whole before it is sent takes them along. */
export function halfDaysOf({ halfDays, chosenAmong }: LeaveForm, workingDays: string[]) {
  const before = workingDays.length === chosenAmong.length ? chosenAmong : workingDays;
  return workingDays.filter((_, i) => halfDays.includes(before[i]));
}

const daysOff = ['WEEKLYOFF', 'HOLIDAY'];

/** What the firm says about one day. Any other refusal is judged with the whole leave. */
export function isWorkingDay([answer]: LeaveValidationResult[]) {
  return !!answer && !(String(answer.ISValid) === '0' && daysOff.includes(answer.Message ?? ''));
}

/** Lets the firm judge the whole leave and applies for it; rejects with what the firm has against it. */
export async function applyForLeave(employeeId: Id, form: LeaveForm, findWorkingDays: () => Promise<string[]>) {
  const judge = async () => {
    const { from, to } = form;
    const type = form.type!;
    const workingDays = await findWorkingDays();
    const halfDays = halfDaysOf(form, workingDays);
    const days = workingDays.map((day) => ({
      LeaveDate: formatDate(day, 'DD-MMM-YYYY', 'written'),
      IsHalfDay: halfDays.includes(day),
    }));
    const { payload } = await accepted(validateLeaveRequest(type.LeaveCode, from, to, days, employeeId));
    const answer = payload?.[0];
    if (String(answer?.ISValid) !== '1') throw { payload: answer };
    const daysCount = parseFloat(String(answer!.Noofdays));
    if (!days.length || !(daysCount > 0)) throw { payload: { Message: 'Please select valid dates' } };
    return { ...form, employeeId, type, days, daysCount };
  };
  // Whatever went wrong by then, nothing is stored.
  const leave = await judge().catch((refusal) => Promise.reject(notSent(wordsOf(refusal))));
  return sendLeaveRequest(leave);
}
