import { groupsOf } from './contacts';
import type { ChatContact } from './types';

test('colleagues stand under their units, without the user', () => {
  const units = ['Purchasing', 'Logistics', 'Accounts', 'Purchasing', 'Logistics'];
  const contacts = units.map((BusinessUnitName, i) => ({ EmployeeId: i, BusinessUnitName }) as ChatContact);
  const shown = (me: string) =>
    groupsOf(contacts, me).map(({ unit, people }) => [unit, ...people.map(({ EmployeeId }) => EmployeeId)].join(' '));
  expect(shown('0')).toEqual(['Purchasing 3', 'Logistics 1 4', 'Accounts 2']);
  expect(shown('2')).toEqual(['Purchasing 0 3', 'Logistics 1 4']);
});
