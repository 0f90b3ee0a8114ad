import { defaultWish, kindOf, nameAndDesignation } from './celebration';
import type { CelebrationEntry } from './types';

test.each([
  ['BirthDay', 'Kwame Bessong(Planner)', 'Birthday', 'Planner', 'Happy Birthday Kwame Bessong'],
  ['Anniversary', 'Priya Rao (Partner (HR))', 'Work Anniversary', 'Partner (HR)', 'Congratulations Priya Rao'],
  ['', 'Jonas Feldkamp', 'Work Anniversary', '', 'Congratulations Jonas Feldkamp'],
  [8, 'Jonas Feldkamp', 'Work Anniversary', '', 'Congratulations Jonas Feldkamp'],
])('%s of %s', (Type, Name, kind, designation, wish) => {
  const entry = { Type, Name, EmployeeId: 1 } as CelebrationEntry;
  expect([kindOf(entry), nameAndDesignation(entry).designation, defaultWish(entry)]).toEqual([kind, designation, wish]);
});
