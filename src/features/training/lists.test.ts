import { branchOf, chosenIn, isNarrowed, summaryOf, unitsIn, yearsAround } from './filter';
import { goalOf } from './goal';
import { groupsOf } from './groups';
import type { MyTrainingGraph, TrainingRecord } from './types';

const goal = (TrainingHours: unknown, Classroom: unknown, Online: unknown = 0) =>
  goalOf({ TrainingHours, Classroom, Online } as MyTrainingGraph);

test('tells how much of the goal is done and left', () => {
  expect(goal('2400', 65, '60')).toEqual({
    hours: { done: 2, left: 37 },
    doneText: '02 hours 05 minutes ',
    leftText: '37 hours 55 minutes',
    ticks: [0, 10, 20, 30, 40],
    end: 40,
  });
  expect(goal(122, 61)).toMatchObject({ doneText: '01 hour 01 minute ', leftText: '01 hour 01 minute ' });
  expect(goal(0, 0)).toMatchObject({ doneText: '00 hour 00 minute ', ticks: [], end: 1 });
  // Whoever has done more than the goal has nothing left.
  expect(goal(120, 600)).toMatchObject({ hours: { done: 10, left: 0 }, leftText: '00 hour 00 minute ', end: 10 });
});

test('puts trainings together by quarters, whatever their years', () => {
  const trainings = [
    { TrainingName: 'First Aid', Quarter: '3', Year: 2026 },
    { TrainingName: 'Contracts', Quarter: 1, Year: 2026 },
    { TrainingName: 'Second Aid', Quarter: 3, Year: 2025 },
  ] as TrainingRecord[];
  const found = (text?: string) =>
    groupsOf(trainings, text).map((one) => [one.Quarter, one.Year, one.ArrTraining.length]);
  expect(found()).toEqual([
    ['3', 2026, 2],
    [1, 2026, 1],
  ]);
  expect(found('AID')).toEqual([['3', 2026, 2]]);
  expect(found('law')).toEqual([]);
});

test('the filter knows its years, its units and whether it is in force', () => {
  expect(yearsAround(2026).map(({ LookupId }) => LookupId)).toEqual(
    '2027 2026 2025 2024 2023 2022 2021 2020 2019 2018 2017 2016'.split(' '),
  );
  const all = { trainingType: '', quarter: '1,2,3,4', year: '2026' };
  const inForce = [
    {},
    { businessUnit: '' },
    { businessUnit: '7' },
    { trainingType: '01' },
    { quarter: '1,3' },
    { year: '' },
  ];
  expect(inForce.map((own) => isNarrowed({ ...all, ...own }, '2026'))).toEqual([false, false, true, true, true, true]);

  const node = (Value: string, ...Node: object[]) => ({
    $: { Value, Text: `Unit ${Value}` },
    ...(Node.length && { Node }),
  });
  const tree = { Tree: { Node: [node('1', node('2', node('3')), node('4')), node('5')] } };
  const units = unitsIn(JSON.stringify(tree));
  expect(units.map(({ LookupId, level }) => `${LookupId}:${level}`)).toEqual(['1:0', '2:1', '3:2', '4:1', '5:0']);
  expect(branchOf(units, units[1]).map(({ LookupId }) => LookupId)).toEqual(['2', '3']);
  const repeated = unitsIn(JSON.stringify({ Tree: { Node: [node('', node('2', node('')), node('2')), node('5')] } }));
  expect(branchOf(repeated, repeated[0])).toEqual(repeated.slice(0, 4));
  expect(chosenIn(repeated, '')).toEqual([]);
  expect(unitsIn('')).toEqual([]);
  expect([0, 1, 3, 5].map((count) => summaryOf('Unit', units.slice(0, count), 5))).toEqual([
    '',
    'Unit 1',
    '3 Units Selected',
    'All Units Selected',
  ]);
});
