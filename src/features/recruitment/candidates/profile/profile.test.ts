import type { CandidateProfile, Row, SkillRow } from '../types';
import * as fields from './fields';
import { rightsIn, skillGroupsOf } from './profile';

const profileWith = (sets: Record<number, object[]>) =>
  Array.from({ length: 13 }, (_, i) => sets[i] ?? []) as unknown as CandidateProfile;

const open = 'Sent For Shortlisting';

test.each([
  [0, [open], true, false],
  ['305', [open], true, true],
  [102, [open], false, true],
  [305, ['Shortlisted', open], true, false], // the first of two rows counts
  [305, ['sent for shortlisting'], true, false],
  [null, [open], false, false],
  ['', [open], false, false],
])('for the hiring manager %j and a candidate who is %j', (HiringMGREmployeeID, states, seesPay, canDecide) => {
  const mappings = states.map((Status) => ({ CandidateMappingID: '751', Status }));
  const profile = profileWith({ 12: [{ CandidateMappingID: 750, Status: open }, ...mappings] });
  const opened = { HiringMGREmployeeID: HiringMGREmployeeID as string | number, CandidateMappingID: 751 };
  expect(rightsIn(opened, 305, profile)).toEqual({ seesPay, canDecide });
});

test('skills stand together by their type, those with numbers first', () => {
  const skill = (Type: SkillRow['Type'], skillNameText: string) => ({ Type, skillNameText });
  const groups = skillGroupsOf(
    profileWith({
      2: [skill('10', 'Law'), skill('Languages', 'Danish'), skill('010', 'Maps')],
      9: [skill(9, 'Cranes'), skill(null, 'Knots')],
      10: [skill(10, 'Stock')],
    }),
  );
  expect(groups.map(({ SkillName, Skills }) => [SkillName, ...Skills.map((one) => one.skillNameText)])).toEqual([
    ['9', 'Cranes'],
    ['10', 'Law', 'Stock'],
    ['Languages', 'Danish'],
    ['010', 'Maps'],
    ['', 'Knots'],
  ]);
});

const euro = [{ CurrencyId: 1, CurrencyName: 'EUR' }];

const sections = { ...fields, currency: [fields.currency] };

test.each<[Exclude<keyof typeof sections, 'pay' | 'text' | 'flag' | 'days' | 'localDay'>, string, Row, string]>([
  ['employment', 'From Date: ', { Fromdate: '2021-04-01T00:00:00.000Z' }, '01 Apr 2021'],
  ['employment', 'To Date: ', {}, '--'],
  ['offer', 'Joining Date: ', { Joiningdate: '2026-03-01T00:00:00+05:30' }, '01 Mar 2026'],
  ['passport', 'Visa Validity ', { visaValidity: '2027-06-15T12:00:00.000Z' }, '15-Jun-27'],
  ['expectations', 'Notice Period', {}, "-- Day's"],
  ['expectations', 'Buy Out', { buyOut: 'y' }, 'No'],
  ['skill', 'Experience: ', { SkillExpInMonths: 6 }, '-- 6 Months'],
  ['skill', 'Experience: ', { SkillExpInYears: 2 }, '2 Years'],
  ['currency', 'Currency ', { CurrentCTCCurrency: '1' }, 'EUR'],
  ['currency', 'Currency ', { CurrentCTCCurrency: 7 }, ''],
  ['person', 'Marital Status: ', { maritalStatus: '3' }, 'Widow'],
  ['person', 'Marital Status: ', { maritalStatus: 5 }, ''],
  ['person', 'Marital Status: ', { maritalStatus: 0 }, '--'],
])('in the %s, "%s" of %j is "%s"', (section, label, row, told) => {
  const [, field, tell = fields.text] = sections[section].find(([one]) => one === label)!;
  expect(tell(row[field], row, euro)).toBe(told);
});
