import { firstFault } from '@/core/useForm';

import {
  emptyRequest,
  newTrainer,
  requestChecks,
  toRequest,
  trainerChecks,
  withTrainer,
  type RequestForm,
} from './trainingRequest';

const noor = { EmployeeId: 1048, FullName: 'Noor Aldermann', EmploymentNumber: 'MH-1048' };
const ilse = { EmployeeId: 934, FullName: 'Ilse Marquardt', EmploymentNumber: 'MH-0934' };
const internal = { ...newTrainer, AddTrainerID: 'a', trainerTypeId: 1, trainerList: ilse };
const external = { ...newTrainer, AddTrainerID: 'b', trainerTypeId: 2, trainerName: 'Berg, Ltd' };

const complete: RequestForm = {
  ...emptyRequest,
  name: 'Welding',
  skill: { LookupId: 4501, LookupText: 'Beginner' },
  course: { LookupId: 8001, LookupText: 'Course' },
  start: '2026-03-05',
  end: '2026-03-04',
  trainers: [internal],
  units: [
    { CostCenterId: 64, CostCenterName: 'Warehouse', ParentUnitName: 'Operations' },
    { CostCenterId: 63, CostCenterName: 'Purchasing', ParentUnitName: 'Operations' },
  ],
  requester: noor,
  approver: ilse,
  participants: [noor, ilse],
  outline: 'Seams',
};

test.each<[string | undefined, Partial<RequestForm>]>([
  [undefined, {}],
  ['Please enter training name', { name: '', skill: emptyRequest.skill }],
  ['Please select Skill Level', { skill: emptyRequest.skill, course: emptyRequest.course }],
  ['Please Course Type', { course: emptyRequest.course, start: '' }],
  ['Please enter Start Date', { start: '', end: '' }],
  ['Please enter End Date', { end: '', trainers: [] }],
  ['Please add trainer', { trainers: [], units: [] }],
  ['Please enter vendor name', { trainers: [internal, external] }],
  ['Please enter estimated budget ', { trainers: [external], vendor: 'Berg', budget: '' }],
  ['Please enter Units', { trainers: [external], vendor: 'Berg', budget: '1,500', units: [], requester: null }],
  ['Please select requested by employee ', { requester: null, approver: null }],
  ['Please select approved by employee ', { approver: null, participants: [] }],
  ['Please select participants', { participants: [], outline: '' }],
  ['Please enter course outline', { outline: '' }],
])('says %j', (words, part) => {
  expect(firstFault(requestChecks('Unit')({ ...complete, ...part }))?.[2]).toBe(words);
});

test('sends what was asked for', () => {
  const trainers = withTrainer(withTrainer([internal], { ...external, trainerList: ilse }), {
    ...internal,
    trainerList: noor,
  });
  expect(Object.values(toRequest({ ...complete, trainers, vendor: 'Berg', budget: '1,500' }))).toEqual([
    934,
    '64,63',
    1,
    'Seams',
    '04-Mar-2026',
    '1500.00',
    'Berg',
    '1048,934',
    1048,
    4501,
    '05-Mar-2026',
    'Noor Aldermann,Berg, Ltd',
    8001,
    'Welding',
  ]);
  expect(toRequest(complete)).toMatchObject({ IsExternal: 0, EstimatedBudget: 0 });
});

test.each([
  ['\nPlease select trainer type', newTrainer],
  ['\nPlease select trainer', { ...newTrainer, trainerTypeId: 1, trainerName: 'Berg' }],
  ['\nPlease select trainer', { ...external, trainerName: '' }],
  [undefined, external],
])('says %j of a trainer', (words, trainer) => {
  expect(firstFault(trainerChecks(trainer))?.[2]).toBe(words);
});
