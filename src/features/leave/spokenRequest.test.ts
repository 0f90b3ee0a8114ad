/*
 * Pins what `spokenRequest` makes of whole sentences: the days, the reason, and the kind of leave
 * or the duration.
 */
import { spokenRequest } from './spokenRequest';

/**
 * Both days hold this bare pattern, not an empty text, when the sentence names no date.
 */
const none = 'DD-MMM-YYYY';

// Days are counted from the clock with today included, so "for 3 days" ends on 13 March; a running
// clock would shift the expected days.
beforeAll(() => void jest.useFakeTimers({ now: new Date('2026-03-11T10:00:00') }));

// A reason is cut where a duration follows: "as fever for two days" leaves " as fever ", blanks
// included.
test.each([
  [
    'Leave',
    'apply leave for 3 days because of fever',
    ['11-Mar-2026', '13-Mar-2026', 'because of fever', { LeaveName: 'Leave Type', LeaveCode: '' }],
  ],
  [
    'Leave',
    'apply earned leaves for 2 days as fever for two days',
    ['11-Mar-2026', '12-Mar-2026', ' as fever ', { LeaveName: 'Earned Leave', LeaveCode: 'EL' }],
  ],
  [
    'Leave',
    'apply lwp because the platform moves',
    [none, none, 'because the platform moves', { LeaveName: 'Leave Without Pay', LeaveCode: 'LP' }],
  ],
  [
    'WFH',
    'apply wfh from 5 june to 6 june full day because of a family function',
    ['05-Jun-2026', '06-Jun-2026', 'because of a family function', { id: 1, text: 'Full Day', value: 'FL' }],
  ],
  [
    'WFH',
    'apply wfh two half days due to heavy rain',
    [none, none, 'due to heavy rain', { id: 3, text: 'Second Half', value: 'SH' }],
  ],
  ['AR', 'apply ar due to heavy rain', [none, none, 'due to heavy rain', { id: 0, value: 'AR Duration' }]],
] as const)('%s: "%s"', (form, sentence, [fromDate, toDate, leaveReason, choice]) => {
  expect(spokenRequest(form, sentence)).toEqual({
    currentPageTitle: form,
    fromDate,
    toDate,
    leaveReason,
    [form === 'Leave' ? 'leaveType' : 'leaveDuration']: choice,
  });
});
