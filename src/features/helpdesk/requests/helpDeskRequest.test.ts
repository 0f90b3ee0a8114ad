import { firstFault } from '@/core/useForm';

import { contactsByUnit, emptyRequest, requestChecks, requestedFor, type HelpDeskForm } from './helpDeskRequest';
import type { SupportContact } from './types';

const category = (CategoryName: string) => ({ CategoryId: 4, CategoryType: 'Request', CategoryName, IsActive: 'Y' });

test.each<[string, Partial<HelpDeskForm>, sent: string, fault: string | undefined]>([
  ['nothing chosen', { details: 'Why?' }, '', 'Please select Category'],
  ['a category', { category: category('Payslip'), other: 'left over', details: ' ' }, 'Payslip', undefined],
  ['no details', { category: category('Payslip') }, 'Payslip', 'Please enter the Request details '],
  ['"other" within a word', { category: category('Mother care'), details: 'Why?' }, '', 'Please select Category'],
  [
    'own words',
    { category: category('OTHERS'), other: 'Parking permit', details: 'Why?' },
    'Parking permit',
    undefined,
  ],
  ['words that say nothing', { category: category('Others'), other: 'Select Category' }, '', 'Please select Category'],
])('what a request is for: %s', (_, part, sent, fault) => {
  const form = { ...emptyRequest, ...part };
  expect(requestedFor(form)).toBe(sent);
  expect(firstFault(requestChecks(form))?.[2]).toBe(fault);
});

test('contacts stand together by unit, with the numbered units first', () => {
  const units = ['Sales', '2000', 'Depot', 'Sales', '0300', '7'];
  const contacts = units.map((BusinessUnitName, EmployeeID) => ({ BusinessUnitName, EmployeeID }) as SupportContact);
  const grouped = contactsByUnit(contacts).map(([unit, people]) => [unit, ...people.map((one) => one.EmployeeID)]);
  expect(grouped).toEqual([
    ['7', 5],
    ['2000', 1],
    ['Sales', 0, 3],
    ['Depot', 2],
    ['0300', 4],
  ]);
});
