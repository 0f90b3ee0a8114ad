/*
 * Pins down how plan rows become bars, legends, detail texts and scales. The rows repeat codes and
 * include negative balances and an unknown code, because the functions treat these differently:
 * bars keep the latest value, while sums and texts keep each positive row.
 */
import { evenTicks, ownBars, ownLeaves, ownLegend, teamBars, teamDetails } from './leavePlan';

/**
 * The colour defaults to the code, so the expected colours show which row they came from.
 */
const own = (LeaveDet: string, LeaveCode: string, NoofDays: number, ColorCode = LeaveCode) => ({
  LeaveDet,
  LeaveCode,
  NoofDays,
  ColorCode,
  LeaveName: `${LeaveCode} Leave`,
});

test('the own plan has a bar for each part, in the order of the codes', () => {
  const rows = [
    own('PendingLeave', 'A', 3),
    own('ApprovedLeave', 'A', 4),
    own('ApprovedLeave', 'B', 2),
    own('ApprovedLeave', 'A', 1.5, 'later'),
    own('BalanceLeave', 'A', 10),
    own('BalanceLeave', 'B', -3),
  ];
  const { bars, ticks, end } = ownBars(rows);
  // The second approved row for A replaces the first, giving 1.5 and not 5.5, and keeps its place
  // before B. The balance of -3 is drawn as 0. Sorting goes by code, not by name, so BalanceLeave
  // precedes PendingLeave.
  expect(bars.map(({ name, parts }) => [name, ...parts.map(({ value }) => value)])).toEqual([
    ['Availed-(Approved)', 1.5, 2],
    ['Balance', 10, 0],
    ['Availed-(Pending Approval)', 3],
  ]);
  expect([ticks, end]).toEqual([[0, 10], 10]);
  expect(ownLegend(rows)).toEqual([
    { name: 'A Leave', color: 'A' },
    { name: 'B Leave', color: 'B' },
  ]);
  // A sums its rows, repeats included: 3 + 4 + 1.5 + 10 = 18.5. B's negative balance is left out,
  // so 2 remains.
  expect(ownLeaves(rows)).toEqual([
    {
      name: 'A Leave',
      value: 18.5,
      color: 'A',
      lines: 'Availed-(Pending Approval) :  3\nAvailed-(Approved) :  4\nAvailed-(Approved) :  1.5\nBalance :  10',
    },
    { name: 'B Leave', value: 2, color: 'B', lines: 'Availed-(Approved) :  2' },
  ]);
});

test('the plan of the team has a bar for each person, by name', () => {
  const rows = [
    { EmpName: 'Noor', LeaveDet: 'BalanceLeave', NoOfDays: 20 },
    { EmpName: 'Amal', LeaveDet: 'Absent', NoOfDays: 2 },
    { EmpName: 'Amal', LeaveDet: 'BalanceLeave', NoOfDays: -1 },
    { EmpName: 'Noor', LeaveDet: 'ApprovedLeave', NoOfDays: 3 },
    { EmpName: 'Noor', LeaveDet: 'ApprovedLeave', NoOfDays: 5 },
    { EmpName: 'Kwame', LeaveDet: 'Sabbatical', NoOfDays: 90 },
  ];
  const { bars, end } = teamBars(rows);
  // Six values each, in the order of planParts. Noor's later 5 replaces the 3, and Kwame has no
  // bar as his only code is unknown.
  expect(bars.map(({ name, parts }) => [name, ...parts.map(({ value }) => value)])).toEqual([
    ['Amal', 0, 0, 0, 0, 0, 2],
    ['Noor', 5, 0, 0, 0, 20, 0],
  ]);
  // The longest bar is Noor's, 5 + 20 = 25, and the scale for 25 ends at 27.
  expect(end).toBe(27);
  expect(teamDetails(rows, 'Noor')).toBe('Availed-(Approved) : 5\nAvailed-(Approved) : 3\nBalance : 20');
});

test.each([
  [2.5, [0, 3]],
  [0, [0, 1]],
  [25, [0, 9, 18, 27]],
])('the scale for %d days', (days, ticks) => {
  expect(ownBars([own('Absent', 'A', days)]).ticks).toEqual(ticks);
});

// For 27 and 4 the steps 1, 2, 5 and 10 give 28, 14, 6 and 3 ticks; 3 is nearest to 4, so the
// scale stops at 20.
test.each([
  [30, 4, [0, 10, 20, 30]],
  [27, 4, [0, 10, 20]],
  [120, 7, [0, 20, 40, 60, 80, 100, 120]],
  [1, 2, [0, 1]],
])('even numbers up to %d, about %d of them', (end, count, ticks) => {
  expect(evenTicks(end, count)).toEqual(ticks);
});
