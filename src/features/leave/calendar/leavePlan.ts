import type { Bar } from '@/component/charts/StackedBars';
import { calculateXAxisValues } from '@/core/text/format';
import { total } from '@/core/money';

import type { LeavePlanItem, TeamLeavePlanItem } from './types';

/** The parts of a plan; the colours are those of the team's chart. */
export const planParts = [
  { code: 'ApprovedLeave', name: 'Availed-(Approved)', color: '#574f8b' },
  { code: 'PendingLeave', name: 'Availed-(Pending Approval)', color: '#bd5090' },
  { code: 'PlannedApprovedLeave', name: 'Planned-(Approved)', color: '#ff6461' },
  { code: 'PlannedPendingLeave', name: 'Planned-(Pending Approval)', color: '#ffa601' },
  { code: 'BalanceLeave', name: 'Balance', color: '#d2d2d2' },
  { code: 'Absent', name: 'Absent', color: '#ff0000' },
];

const nameOf = (code: string) => planParts.find((part) => part.code === code)?.name;

/** A balance may be negative, and would take its days from the others of the bar. */
const lengthOf = (days: number) => Math.max(0, Number(days));

/** The bars with the numbers of the scale below them. */
function chartOf(bars: Bar[]) {
  const largest = Math.max(0, ...bars.map(({ parts }) => total(parts.map(({ value }) => value))));
  let ticks: number[] = [];
  calculateXAxisValues(largest, (values) => (ticks = values));
  if (!ticks.length) ticks = [0, Math.ceil(largest) || 1]; // it has none for less than five days
  return { bars, ticks, end: ticks[ticks.length - 1] };
}

/** A bar for each part of the user's own plan, with the days of each kind of leave. */
export function ownBars(rows: LeavePlanItem[]) {
  const bars = new Map<string, Map<string, Bar['parts'][number]>>();
  for (const { LeaveDet, LeaveCode, LeaveName, NoofDays, ColorCode } of rows) {
    if (!bars.has(LeaveDet)) bars.set(LeaveDet, new Map());
    bars.get(LeaveDet)!.set(LeaveCode, { name: LeaveName, value: lengthOf(NoofDays), color: ColorCode });
  }
  return chartOf(
    [...bars]
      .sort(([code], [other]) => String(code).localeCompare(other))
      .map(([code, parts]) => ({ name: nameOf(code) ?? '', parts: [...parts.values()] })),
  );
}

/** The kinds of leave by their first row. */
export const ownLegend = (rows: LeavePlanItem[]) =>
  rows
    .filter(({ LeaveName }, index) => LeaveName && rows.findIndex((row) => row.LeaveName === LeaveName) === index)
    .map(({ LeaveName, ColorCode }) => ({ name: LeaveName, color: ColorCode }));

/** Each kind of leave that has days, with all of them: as a line for each row and as a sum. */
export function ownLeaves(rows: LeavePlanItem[]) {
  const withDays = rows.filter(({ NoofDays }) => Number(NoofDays) > 0);
  return [...new Set(withDays.map(({ LeaveName }) => LeaveName))].map((name) => {
    const own = withDays.filter(({ LeaveName }) => LeaveName === name);
    return {
      name,
      value: total(own.map(({ NoofDays }) => NoofDays)),
      color: own[own.length - 1].ColorCode,
      lines: own.map(({ LeaveDet, NoofDays }) => `${nameOf(LeaveDet) ?? LeaveDet} :  ${NoofDays}`).join('\n'),
    };
  });
}

/** A bar for each person of the team, with the parts of their plan. */
export function teamBars(rows: TeamLeavePlanItem[]) {
  const known = rows.filter(({ LeaveDet }) => nameOf(LeaveDet));
  const people = [...new Set(known.map(({ EmpName }) => EmpName))].sort((a, b) => String(a).localeCompare(b));
  return chartOf(
    people.map((person) => ({
      name: person,
      parts: planParts.map(({ code, name, color }) => {
        const latest = known.findLast(({ EmpName, LeaveDet }) => EmpName === person && LeaveDet === code);
        return { name, color, value: lengthOf(latest?.NoOfDays ?? 0) };
      }),
    })),
  );
}

/** What there is to say of one person's plan, the latest first. */
export const teamDetails = (rows: TeamLeavePlanItem[], person: string) =>
  rows
    .filter(({ EmpName, LeaveDet, NoOfDays }) => EmpName === person && nameOf(LeaveDet) && Number(NoOfDays) > 0)
    .map(({ LeaveDet, NoOfDays }) => `${nameOf(LeaveDet)} : ${NoOfDays}`)
    .reverse()
    .join('\n');

/** Even numbers up to the end of a scale, about as many as wanted: 0, 5, 10 … */
export function evenTicks(end: number, count: number) {
  const unit = 10 ** Math.floor(Math.log10(end / count));
  const upTo = (step: number) => Array.from({ length: Math.floor(end / step) + 1 }, (_, index) => index * step);
  const distance = (ticks: number[]) => Math.abs(ticks.length - count);
  return [1, 2, 5, 10]
    .map((times) => upTo(times * unit))
    .reduce((best, ticks) => (distance(ticks) <= distance(best) ? ticks : best));
}
