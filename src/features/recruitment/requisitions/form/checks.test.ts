import { firstFault } from '@/core/useForm';

import { saveChecks, submitChecks } from './checks';
import { newRequisition, type Mode, type Requisition } from './requisition';

const user = { EmployeeID: 305 } as any;
const needed = {
  businessUnitid: '4',
  designationid: 'Analyst',
  noOfPositions: '2',
  hiringReasonID: 1,
  technology: 'SQL',
};
const form = (values: Partial<Requisition>) => ({ ...newRequisition(user, 31), ...needed, ...values });

test.each<[Partial<Requisition>, string | undefined]>([
  [{}, undefined],
  [{ businessUnitid: '0' }, 'Please select Division'],
  [{ noOfPositions: 'none' }, 'Enter number of positions'],
  [{ technology: ' ' }, 'Please enter Skill Stack'],
  [{ maxCTCInput: '62.000,50' }, 'Please enter the budget as 62,000.50'],
  [{ maxCTCInput: '62000,50' }, 'Please enter the budget as 62,000.50'],
  [{ maxCTCInput: '62000,500' }, 'Please enter the budget as 62,000.50'],
  [{ maxCTCInput: '62.000' }, 'Please enter the budget as 62,000.50'],
  [{ maxCTCInput: '62.50' }, undefined],
  [{ maxCTCInput: '62,000.50' }, undefined],
  [{ minYrsofExp: '5', maxYrsOfExp: '3' }, 'Max expereince should be grater than Min experience'],
  [{ minYrsofExp: '5', maxYrsOfExp: '5' }, undefined],
])('saving %j in Germany: %s', (values, words) => {
  jest.spyOn(Number.prototype, 'toLocaleString').mockReturnValue('1,5');
  expect(firstFault(saveChecks('Division')(form(values)))?.[2]).toBe(words);
});

const night = { startTime: '10:00 PM', endTime: '06:00 AM' };
const [may1, may2] = ['2026-05-01', '2026-05-02T00:00:00.000Z'];

test.each<[Partial<Requisition>, string, Mode, string | undefined]>([
  [{}, '', '', undefined],
  [{}, 'ClientName', '', 'Enter the client name'],
  [{}, 'ClientName', 'seu', undefined],
  [{}, 'EmploymentType', '', 'Please select Employment Type'],
  [{ employmentType: 0 }, 'EmploymentType', 'eu', undefined],
  [{ jobDescription: '<p>&nbsp;</p>' }, 'JobDescription', 'seu', 'Please enter job description'],
  [{ billingStartDate: may2, resourceRequiredFrom: '2026-05-02' }, 'DateOfHire', '', undefined],
  [
    { billingStartDate: may2, resourceRequiredFrom: may1 },
    '',
    '',
    'Please select Date Of Hire less than or equal to Allocation Start Date.',
  ],
  [
    { resourceRequiredFrom: may2, resourceRequiredTo: '2026-05-02' },
    '',
    '',
    'Required from date cannot be greater than or equal to required to date.',
  ],
  [{ startTime: '12:00 PM' }, 'ShiftTime', '', 'Please select shift end time '],
  [{ startTime: '12:00 AM', endTime: '12:00 AM' }, '', '', 'Time should not be same.'],
  [{ startTime: '11:00 AM', endTime: '12:30 PM' }, '', '', undefined],
  [night, '', 'eu', 'To time should not be less than From time.'],
  [night, '', 'seu', undefined],
  [{ minYrsofExp: '5', maxYrsOfExp: 5 }, '', '', 'Maximum experience should be greater than minimum experience'],
  [{ minYrsofExp: '5' }, '', '', undefined],
  [{}, 'AssessmentAreas', '', 'Please add atleast one skill details'],
])('handing in %j where "%s" is required, mode "%s": %s', (values, key, mode, words) => {
  const rules = { mode, config: { [key]: { required: true } }, businessUnit: 'Division' };
  expect(firstFault(submitChecks(rules)(form(values)))?.[2]).toBe(words);
});

test('a skill that the title demands has to be there', () => {
  const rules = { mode: '' as const, config: {}, businessUnit: '' };
  const lacking = form({ demanded: { skills: [{ type: 'T', name: 'SQL' }] } });
  expect(firstFault(submitChecks(rules)(lacking))?.[2]).toBe('Please add all mandatory skills');
});
