/*
 * Pins down the rules for resigning, deciding and taking back, using plain objects in place of
 * screens and services. The form tests compare the message of the first failing check, so the
 * order of the checks counts as much as their conditions. The row tests pick rows by position, so
 * adding or moving a row in `letterRows` or `pullbackRows` can break them.
 */
import { firstFault } from '@/core/useForm';

import {
  emptyResignation,
  letterRows,
  pullbackRows,
  resignationChecks,
  reviewChecks,
  stepFor,
  type ResignationForm,
} from './resignation';
import type { ResignationDetail } from './types';

/**
 * Id 5 is an ordinary reason; 13 below equals `otherReason`, which makes the employee's own words
 * compulsory.
 */
const family = { ResignationId: 5, ResignationDescription: 'Family' };
const other = { ResignationId: 13, ResignationDescription: 'Other' };
/**
 * Passes each check, at the edge: both days are equal, and a single space counts as a comment
 * because only an empty text fails.
 */
const complete = { ...emptyResignation, reason: family, letter: '2026-03-11', requested: '2026-03-11', comments: ' ' };

// Each part overrides `complete`. An empty requested day also sorts before the letter day, so its
// own check has to come first to give the right message.
test.each<[Partial<ResignationForm>, string | undefined]>([
  [{ reason: null, letter: '' }, 'Please select primary resignation reason.'],
  [{ reason: other }, 'Please enter reason.'],
  [{ reason: other, other: 'The sea' }, undefined],
  [{ letter: '', requested: '' }, 'Please select resignation date.'],
  [{ requested: '' }, 'Please select requested relieving date.'],
  [{ requested: '2026-03-10' }, 'Requested Relieving Date should not be less than Resignation Letter Date.'],
  [{ comments: '' }, 'Please enter comments.'],
  [{}, undefined],
])('a resignation with %j', (part, words) => {
  expect(firstFault(resignationChecks({ ...complete, ...part }))?.[2]).toBe(words);
});

// The letter day is fixed at 2026-03-11, so that same day passes and the day before fails.
// Rejecting needs no day, updating needs no comment.
test.each([
  ['approve', '', 'Yes', 'Please provide Actual Relieving Date.'],
  ['approve', '2026-03-10', 'Yes', 'Actual Relieving Date should not be less than Resignation Letter Date.'],
  ['approve', '2026-03-11', '', 'Please enter Manager Comments.'],
  ['approve', '2026-03-11', 'Yes', undefined],
  ['reject', '', '', 'Please enter Manager Comments.'],
  ['reject', '', 'No', undefined],
  ['update', '', '', 'Please provide Actual Relieving Date.'],
  ['update', '2026-03-11', '', undefined],
] as const)('to %s with the last day "%s" and the comment "%s"', (step, lastDay, comments, words) => {
  expect(firstFault(reviewChecks({ lastDay, comments, addsLeaves: false }, '2026-03-11', step))?.[2]).toBe(words);
});

test.each([
  ['Pending', 'the manager above', 'decide'],
  ['Pending', 'HR', 'wait'],
  ['Pending', 'a colleague', 'read'],
  ['Pending', 'the leaver', 'read'],
  ['Approved', 'the manager above', 'read'],
  ['Approved', 'HR', 'update'],
  ['Approved', 'the leaver', 'read'],
  ['Rejected', 'HR', 'read'],
  ['Rejected', 'the manager above', 'read'],
])('what is %s, %s can only %s', (status, who, step) => {
  const isLeaver = who === 'the leaver'; // who works in HR, and has nobody above
  // The leaver gets both powers, so "read" shows that `stepFor` asks for the leaver first;
  // otherwise the answers would be "decide" and "update".
  const decides = isLeaver || who === 'the manager above';
  expect(stepFor(status, { isLeaver, decides, isHR: isLeaver || who === 'HR' })).toBe(step);
});

test('reason and type are found by ids of any kind, and told by the record when the list lacks them', () => {
  const resignation = { SeparationTypeId: '1', ResignationId: '13', ResignationDescription: 'Other (old)' };
  // The third row is false unless the reason is 13, hence the guard; the inner slice drops the
  // style.
  const valuesWith = (reasons: (typeof other)[]) =>
    letterRows({ unit: '', resignation: resignation as ResignationDetail, reasons })
      .slice(0, 3)
      .map((row) => row && row.slice(0, 2));
  expect(valuesWith([family, other])).toEqual([
    ['Separation Type *', 'Resignation'],
    ['Resignation Reason(Primary) *', 'Other'],
    ['Other *', undefined],
  ]);
  // Id 13 is not in this list, so the description falls back to the record's own.
  expect(valuesWith([family])[1]).toEqual(['Resignation Reason(Primary) *', 'Other (old)']);
});

test('the notice of a resignation that may be taken back', () => {
  const nothing = { period: '90', shortfall: '0' };
  const resignation = { NoticePeriodType: 'C', NoticePeriod: '2026-05-01T00:00:00' } as ResignationDetail;
  const notice = { NoticePeriod: 60, EmpNoticePeriodShortFall: null, EndofNoticePeriodDate: null };
  // Ten employee facts and six rows on the resignation come first, so the notice starts at index
  // 16. Joining turns null or undefined into an empty text.
  const noticeOf = (leaver: object) =>
    pullbackRows({ unit: '', ...leaver }, nothing)
      .slice(16, 19)
      .map(
        (row) =>
          row &&
          row
            .slice(0, 2)
            .join(': ')
            .replace(/\u00a0/g, ' '),
      );
  expect(noticeOf({})).toEqual(['End Of Notice Period: ', 'Notice Period : 90', 'Notice Period Shortfall : 0']);
  // The null shortfall stays empty and doesn't become "0": `nothing` counts only while there is no
  // notice at all.
  expect(noticeOf({ resignation, notice })).toEqual([
    'End Of Notice Period: 01-May-2026',
    'Notice Period  (In Calendar Days): 60',
    'Notice Period Shortfall  (In Calendar Days): ',
  ]);
});
