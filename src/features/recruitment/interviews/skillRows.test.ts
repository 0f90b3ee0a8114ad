import { withValue } from '../cells';
import type { FeedbackSkillRow } from './feedbackTemplates';
import {
  addingFaults,
  bindDomainData,
  bindSkillData,
  canRemove,
  missingSkill,
  newRow,
  skillFaults,
  skillString,
  withSkill,
} from './skillRows';
import type { DomainFeedbackRow, SkillFeedbackRow } from './types';

const stored = (SkillID: number, SkillType: string, rest: Partial<SkillFeedbackRow> = {}): SkillFeedbackRow => ({
  SkillID,
  SkillType,
  Qualityassessment: 'Good',
  Strength: '',
  AreaOfImprovement: '',
  Rating: 3,
  Comments: null,
  Required: 'N',
  isNew: false,
  SkillName: `Skill ${SkillID}`,
  ...rest,
});
const domain = (DomainId: number, kind: Partial<DomainFeedbackRow>) =>
  ({ ...stored(0, ''), SkillID: undefined, SkillType: undefined, DomainId, ...kind }) as DomainFeedbackRow;
const bare = ({ SkillType, ...row }: DomainFeedbackRow) =>
  (SkillType ? { ...row, SkillType } : row) as DomainFeedbackRow;

const ids = (rows: FeedbackSkillRow[]) => rows.map(({ skillID }) => skillID.value);

test.each([
  ['nothing', [], [''], ['']],
  ['technical skills alone', [stored(5, 'T')], [5], ['']],
  ['a kind that nobody knows', [stored(5, 'T'), stored(6, 'X')], [5], ['', 6]],
  ['soft skills alone', [stored(7, 'N')], [''], [7]],
])('%s is stored', (_, rows, technical, soft) => {
  const { T, N } = bindSkillData(rows, false);
  expect([ids(T), ids(N)]).toEqual([technical, soft]);
});

test('domains go by either name of their kind', () => {
  expect(ids(bindDomainData([bare(domain(1, { DomainType: 'D' }))], false))).toEqual([1]);
  expect(ids(bindDomainData([bare(domain(1, { SkillType: 'D' }))], false))).toEqual([1]);
  expect(ids(bindDomainData([bare(domain(1, { SkillType: 'X' }))], false))).toEqual(['']);
  expect(ids(bindDomainData([], true))).toEqual(['']);
});

test('the text carries the type of the group, and no sign of a text parts it', () => {
  const { T, N } = bindSkillData([stored(5, 'T', { Qualityassessment: 'a~b|c' })], false);
  const D = bindDomainData([bare(domain(9, { DomainType: 'D', isNew: true }))], false);
  expect(skillString({ T, N, D })).toBe('5~T~a-b/c~~~3~null~false|9~D~Good~~~3~null~true');
  expect(skillString({ T: N, N, D: N })).toBe('');
});

const choice = { id: 5, name: 'Skill 5' };
const choices = { T: [choice], N: [choice], D: [] };
const required = (rest: Partial<SkillFeedbackRow>) => stored(5, 'T', { Required: 'Y', ...rest });
const group = (...rows: SkillFeedbackRow[]) => ({ ...bindSkillData(rows, false), D: [newRow('D')] });

test.each([
  ['Please select Technical Skill Rating', required({ Rating: 0 })],
  ['Please enter Technical Skill Reason for Ratings', required({ Qualityassessment: ' ' })],
  [undefined, required({ Qualityassessment: 'Knows null checks' })],
  [undefined, stored(5, 'T', { Qualityassessment: '' })],
])('submitting says: %s', (words, row) => {
  // Nothing is asked of domains, since there are none.
  const faults = skillFaults(group(row, stored(7, 'N')), choices);
  expect(faults.map((fault) => fault.words)).toEqual(words ? [words] : []);
});

test('a group without any rating is named, and a text without a skill asks for it', () => {
  const groups = group(stored(5, 'T'));
  expect(skillFaults(groups, choices)).toEqual([{ type: 'N', words: 'Please rate a skill under "Soft Skills"' }]);
  expect(missingSkill(groups)).toBeUndefined();
  const described = { ...groups, N: [withValue(groups.N[0], 'qualitativeObservations', 'Listens')] };
  expect(missingSkill(described)).toEqual({ type: 'N', words: 'Please select Soft Skill' });
});

test.each([
  ['Please enter Technical Skill Reason for Ratings', 'Detail of Skill 5 is required.', { Qualityassessment: '' }],
  ['Please select Technical Skill Rating', 'Ratings for Skill 5 are required.', { Rating: 0 }],
  ['Please select Technical Skill Rating', 'Detail of Skill 5 is required.', { Rating: 0, Qualityassessment: '' }],
])('a group gets another row once the last ones are complete: %s %s', (first, last, row) => {
  const { T } = group(required(row));
  expect(addingFaults(T, 'T')).toEqual([first, 'Please fill all the required fields.', last]);
  expect(addingFaults([newRow('T')], 'T')).toEqual([]);
});

test('no skill is there twice, and what is demanded stays', () => {
  const rows = [...group(required({})).T, newRow('T')];
  expect(withSkill(rows, rows[1], { id: '5', name: 'Skill 5' })).toBeNull();
  expect(withSkill(rows, rows[1], { id: 6, name: 'Skill 6' })?.skillName.value).toBe('Skill 6');
  expect(rows.map((row) => canRemove(rows, row))).toEqual([false, true]);
  expect(canRemove([rows[1]], rows[1])).toBe(false);
});
