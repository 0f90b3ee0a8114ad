import { firstFault } from '@/core/useForm';

import { arChecks, dayLimits, dictatedAR, emptyARForm, timesOf, withAttendanceDate, withCategory } from './applyAR';
import type { ARForm } from './applyAR';

const [day9, day10, day11, day12] = ['2026-03-09', '2026-03-10', '2026-03-11', '2026-03-12'];
const dayBased = { categoryid: 3, RegularizationCategory: 'On Duty', AttandanceCategoryType: 'Day Based' };
const timeBased = { categoryid: 2, RegularizationCategory: 'Night Shift', AttandanceCategoryType: 'Time Based' };

const oneDay: ARForm = { ...emptyARForm, category: dayBased, from: day10, to: day10, reason: 'Trade fair' };
const nightShift: ARForm = {
  ...oneDay,
  category: timeBased,
  attendanceDate: day10,
  from: day9,
  to: day10,
  fromTime: '23:00',
  toTime: '07:00',
};

test.each<[string | undefined, ARForm]>([
  ['Please select regularization category!', emptyARForm],

  [undefined, oneDay],
  ['Please select from date!', { ...oneDay, from: '', to: '' }],
  ['Please select a valid date range!', { ...oneDay, from: day11, to: day10 }],
  ['Please enter reason!', { ...oneDay, reason: '  ' }],

  [undefined, nightShift],
  [undefined, { ...nightShift, fromTime: '00:00', toTime: '07:00' }],
  ['Please select attendance date!', { ...nightShift, attendanceDate: '' }],
  ['Please select from date!', { ...nightShift, from: '', to: '' }],
  ['Please select from date time!', { ...nightShift, fromTime: '', toTime: '' }],
  ['Please select to date!', { ...nightShift, from: day9, to: '' }],
  ['Please select to date time!', { ...nightShift, fromTime: '23:00', toTime: '' }],
  ['Please select a valid date time range!', { ...nightShift, from: day10, to: day10 }],
  ['Please enter reason!', { ...nightShift, reason: '' }],
])('%s', (fault, form) => {
  expect(firstFault(arChecks(form))?.[2]).toBe(fault);
});

test.each([
  [nightShift, '23:00', '07:00', '8 Hrs and 0 Mins'],
  [{ ...nightShift, from: day10, fromTime: '09:15', toTime: '18:00' }, '09:15', '18:00', '8 Hrs and 45 Mins'],
  [oneDay, '00:00', '00:00', '0 Hrs and 0 Mins'],
  // Times that were chosen before the category do not count.
  [{ ...nightShift, category: dayBased }, '00:00', '00:00', '24 Hrs and 0 Mins'],
])('what is told of the times, case %#', (form, start, end, total) => {
  expect(timesOf(form)).toEqual({ start, end, total });
});

test.each([
  ['the first one', null, timeBased, day10],
  ['times after days', dayBased, timeBased, day10],
  ['other times', timeBased, timeBased, day9],
  ['days after times', timeBased, dayBased, day9],
])('the attendance date on choosing %s', (_, before, category, attendanceDate) => {
  const form = { ...oneDay, ...withAttendanceDate(day9), from: day10, to: day10, category: before };
  expect(withCategory(form, category)).toEqual({ category, attendanceDate, isAround: false });
});

test.each([
  [day10, { min: day9, max: day11 }, { min: day10, max: day11 }],
  [day11, { min: day10, max: day12 }, { min: day11, max: day12 }],
  [day12, { min: day11, max: day12 }, { min: day12, max: day12 }],
  ['2026-03-13', { min: day12, max: '2026-03-14' }, { min: '2026-03-13', max: '2026-03-14' }],
  [undefined, { max: day12 }, { max: day12 }],
])('the days to choose from around %s, if today is the 12th', (day, from, to) => {
  const form = { ...emptyARForm, ...(day && withAttendanceDate(day)) };
  expect(dayLimits(form, day12)).toEqual({ from, to });
});

test.each<[string, Partial<ARForm>]>([
  ['apply air from 1st march to 3rd march', { from: '2026-03-01', to: '2026-03-03' }],
  ['apply leave from 1st march to 3rd march', {}],
  ['enter ar reason out for visa interview', { reason: 'out for visa interview' }],
  ['enter attendance date 9th march', withAttendanceDate(day9)],
  ['enter attendance date', {}],
])('"%s"', (command, filledIn) => {
  jest.useFakeTimers({ now: new Date('2026-03-12T10:00:00') });
  expect(dictatedAR(command)).toEqual(filledIn);
});
