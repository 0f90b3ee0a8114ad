import { defaultWish, kindOf, nameAndDesignation } from './celebration';

test.each([
  ['BirthDay', 'Kwame Bessong(Planner)', 'Birthday', 'Planner', 'Happy Birthday Kwame Bessong'],
  ['Anniversary', 'Priya Rao (Partner (HR))', 'Work Anniversary', 'Partner (HR)', 'Congratulations Priya Rao'],
  ['', 'Jonas Feldkamp', 'Work Anniversary', '', 'Congratulations Jonas Feldkamp'],
])('%s of %s', (Type, Name, kind, designation, wish) => {
  const entry = { Type, Name, EmployeeId: 1 };
  expect([kindOf(entry), nameAndDesignation(entry).designation, defaultWish(entry)]).toEqual([kind, designation, wish]);
});
