import { bankOf, profileSections, type ProfileFacts } from './profile';

test.each([
  ['Quay Bank', null, 'Quay Bank', ''],
  ['Quay Bank-Aarhaven', '', 'Quay Bank - Aarhaven', ''],
  ['Quay Bank-Aarhaven-QUAY0104', null, 'Quay Bank - Aarhaven', 'QUAY0104'],
  ['Quay Bank-Aarhaven-QUAY0104-old', 'QB1', 'Quay Bank - Aarhaven', 'QB1'],
  [null, null, '', ''],
])('the bank of %s with the branch %s', (BankName, BranchCode, name, code) => {
  expect(bankOf({ BankName, BranchCode })).toEqual({ name, code });
});

const rowsOf = (section: string, facts: Partial<ProfileFacts>) =>
  profileSections
    .find(({ name }) => name === section)!
    .rows({ profile: {}, buLabel: 'Division', shows: {}, ...facts })
    .filter((row) => !!row)
    .map(([label, value]) => `${label}: ${value ?? ''}`);

test.each([['MH-1048'], [['MH-1048', 'MH-0007']]])('the employee with the number %j', (EmploymentNumber) => {
  expect(rowsOf('Employee Summary', { profile: { EmploymentNumber } })[0]).toBe('Employee ID: MH-1048');
});

test('what the firm hides and what somebody does not have is left out', () => {
  expect(rowsOf('Employment Details', { profile: { DOJ: '2021-03-05T00:00:00' } })).toEqual([
    'Date of Joining: 05-Mar-2021',
    'Functional Manager: ',
    'Reporting Manager: ',
    'Employment Location: ',
  ]);
  expect(rowsOf('Employment Details', { profile: { NoticePeriod: 30 }, shows: { NoticePeriod: true } })).toContain(
    "Notice Period: 30 Day's",
  );
  expect(rowsOf('Passport & Visa Details', {})).toEqual(['Visa Type: ', 'Country: ', 'Visa Expiry Date: -']);
});
