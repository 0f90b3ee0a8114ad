import { groupsOf, topOf } from './contacts';
import type { ChatContact } from './types';

test('colleagues stand under their units, without the user', () => {
  const units = ['Purchasing', 'Logistics', 'Accounts', 'Purchasing', 'Logistics'];
  const contacts = units.map((BusinessUnitName, i) => ({ EmployeeId: i, BusinessUnitName }) as ChatContact);
  const shown = (me: string) =>
    groupsOf(contacts, me).map(({ unit, people }) => [unit, ...people.map(({ EmployeeId }) => EmployeeId)].join(' '));
  expect(shown('0')).toEqual(['Purchasing 3', 'Logistics 1 4', 'Accounts 2']);
  expect(shown('2')).toEqual(['Purchasing 0 3', 'Logistics 1 4']);
});

test('of large units only the first people are drawn, and a closed one hides none of the next', () => {
  const people = [1, 2, 3].map((EmployeeId) => ({ EmployeeId }) as ChatContact);
  const groups = ['Purchasing', 'Logistics', 'Accounts'].map((unit) => ({ unit, people }));
  const top = (closed: string[]) =>
    topOf(groups, 5, closed).map(({ unit, total, people: { length } }) => `${unit} ${length}/${total}`);
  expect(top([])).toEqual(['Purchasing 3/3', 'Logistics 2/3']);
  expect(top(['Purchasing'])).toEqual(['Purchasing 3/3', 'Logistics 3/3', 'Accounts 2/3']);
});
