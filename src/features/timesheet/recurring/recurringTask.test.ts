import { datesOf, fullDates, hoursWith, monthsOf, spokenDays } from './recurringTask';

test('a task repeats on the chosen weekdays, all of the first before the next', () => {
  expect(datesOf({ from: '2026-03-17', to: '2026-03-30', days: ['Monday', 'Wednesday'] })).toEqual([
    '23-Mar-2026',
    '30-Mar-2026',
    '18-Mar-2026',
    '25-Mar-2026',
  ]);
  expect(datesOf({ from: '2026-03-17', to: '2026-03-19', days: ['Sunday'] })).toEqual([]);
  expect(monthsOf({ from: '2025-12-31', to: '2026-02-01' })).toEqual(['12/2025', '01/2026', '02/2026']);
});

test('a day takes exactly 24 hours', () => {
  const worked = [
    { TimeSheetDate: '2026-03-18T00:00:00.000Z', TaskDuration: '20.00' },
    { TimeSheetDate: '2026-03-25T00:00:00.000Z', TaskDuration: 20.5 },
  ];
  expect(fullDates(['18-Mar-2026', '25-Mar-2026', '23-Mar-2026'], worked, '4')).toEqual(['25-Mar-2026']);
});

test('hours are added exactly', () =>
  expect(hoursWith('18-Mar-2026', [{ TimeSheetDate: '2026-03-18T00:00:00.000Z', TaskDuration: 1.1 }], '2.2')).toBe(
    3.3,
  ));

test('weekdays are heard once, in the order in which they are said', () =>
  expect(spokenDays('repeat task from wednesday 6 January on monday and wednesday')).toEqual(['Wednesday', 'Monday']));
