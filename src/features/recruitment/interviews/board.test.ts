import { isHRLevel, levelsIn, stepsOf } from './board';

test.each([
  ['HR', true],
  ['HR 2', true],
  ['Second hr round', true],
  ['HRBP Round', true],
  ['Round Three', false],
  ['Client Round', false],
])('%s is of HR: %s', (level, isHR) => expect(isHRLevel(level)).toBe(isHR));

test('a candidate goes the way of the firm', () => {
  const levels = levelsIn(['CandidateId', 'CandidateMappingID', 'HR', 'L4', 'L1']);
  const row = {
    CandidateId: 1,
    CandidateMappingID: 2,
    HR: '2024-05-10T15:30:00+IST',
    HRStatus: 'Cancelled',
    HRRecommendation: 'Cleared',
    HRInterviewPanelName: 'Priya',
    L4: 'Saturday at nine',
    L4Status: 'Scheduled',
    InitiateHiringDate: '12-May-2024',
  };
  const steps = stepsOf(row, levels);
  expect(steps.map(({ label }) => label.replace(' : ', ''))).toEqual([
    'HR Interview',
    'L1 Interview',
    'Hiring Approval',
    'Offer Approval',
    'Initiate Hiring',
    'L4 Interview',
    'Joining Intimation',
  ]);
  const [hr, l1, , , hiring, l4] = steps;
  expect(hr).toMatchObject({ value: '10 May 2024, 03:30 pm IST', info: 'Status : Cancelled\nPanel Name : Priya' });
  expect(l4.value).toBe('Saturday at nine');
  expect([hr, hiring, l4].map(({ look }) => look.color)).toEqual(['#24cc2b', '#4e00ff', '#ff9a00']);
  expect([l1.isToCome, hiring.isToCome, hiring.info]).toEqual([true, false, undefined]);
});
