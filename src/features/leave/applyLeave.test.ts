import { firstFault } from '@/core/useForm';

import { dictatedLeave, halfDaysOf, isWorkingDay, leaveChecks, type LeaveForm } from './applyLeave';

const days = { from: '2026-03-20', to: '2026-03-23' };
const form: LeaveForm = {
  type: { LeaveCode: 'EL', LeaveName: 'Earned Leave' },
  ...days,
  halfDays: [],
  chosenAmong: [],
  reason: 'Wedding',
  address: '',
  phone: '',
};

test.each<[Partial<LeaveForm>, string | undefined]>([
  [{}, undefined],
  [{ from: days.to }, undefined],
  [{ type: null, reason: '' }, 'Please select leave type!'],
  [{ type: { LeaveCode: '', LeaveName: 'Leave Type' } }, 'Please select leave type!'],
  [{ reason: '  ', from: '' }, 'Please enter reason!'],
  [{ from: '', to: '' }, 'Please select from date!'],
  [{ to: '' }, 'Please select to date!'],
  [{ from: days.to, to: days.from }, 'To Date should be greater than or equal to From Date.'],
])('what keeps a leave with %j from being sent', (part, fault) => {
  expect(firstFault(leaveChecks({ ...form, ...part }))?.[2]).toBe(fault);
});

const [thursday, friday, nextThursday, nextFriday] = ['2026-03-19', '2026-03-20', '2026-03-26', '2026-03-27'];

test.each([
  ['stays', [thursday, friday], [friday]],
  ['goes along with a leave that is moved', [nextThursday, nextFriday], [nextFriday]],
  ['goes along by a day, too', [friday, nextThursday], [nextThursday]],
  ['stays in one that is made longer', [friday, nextThursday, nextFriday], [friday]],
  ['goes with its day', [thursday], []],
])('a half day %s', (_, workingDays, expected) => {
  const chosen = { ...form, halfDays: [friday], chosenAmong: [thursday, friday] };
  expect(halfDaysOf(chosen, workingDays)).toEqual(expected);
});

test.each([
  [{ ISValid: '1', Noofdays: 1 }, true],
  [{ ISValid: '0', Message: 'WEEKLYOFF', Noofdays: 0 }, false],
  [{ ISValid: 0, Message: 'HOLIDAY', Noofdays: 0 }, false],
  [{ ISValid: '0', Message: 'No balance', Noofdays: 0 }, true],
  [undefined, false],
])('the answer %j to a day', (answer, isWorking) => {
  expect(isWorkingDay(answer ? [answer] : [])).toBe(isWorking);
});

test.each<[string, Partial<LeaveForm>]>([
  ['apply leave from first june to third june', { from: '2026-06-01', to: '2026-06-03' }],
  ['apply leave', {}],
  ['enter reason i am not well', { reason: 'i am not well' }],
  ['enter leave reason i am not well', { reason: 'i am not well' }],
  ['enter mobile number 5550123456', { phone: '5550123456' }],
  ['enter address lotus house station road', { address: 'lotus house station road' }],
])('"%s"', (command, filledIn) => {
  jest.useFakeTimers({ now: new Date('2026-03-11T10:00:00') });
  expect(dictatedLeave(command)).toEqual(filledIn);
});
