/*
 * Checks which interviews levelsIn selects and how skillGroupsOf lines up ratings by level, using
 * a small fixed set of rows.
 */
import type { InterviewHistoryRow, SkillFeedbackRow } from '../types';
import { levelsIn, skillGroupsOf, type ComparedLevel } from './comparison';

const row = (LevelId: number, LevelType: string, InterviewStatus: string) =>
  ({ Interviewid: LevelId, LevelId, LevelType, InterviewStatus }) as InterviewHistoryRow;
/**
 * Statuses and level types differ in capitals on purpose of the comparison, which ignores case.
 */
const rows = [
  row(1, 'Technical', 'Approved'),
  row(2, 'Technical', 'completed'),
  row(3, 'HR', 'Completed'),
  row(4, 'hr', 'Approved'),
  row(5, 'Technical', 'Scheduled'),
  row(6, 'Technical', 'Cancelled'),
];

test('what is accepted is compared up to a level, and what waits is told whatever its level', () => {
  const idsIn = (upTo: number) => {
    const { technical, hr, awaited } = levelsIn(rows, upTo);
    return [technical, hr ? [hr] : [], awaited].map((found) => found.map(({ LevelId }) => LevelId));
  };
  // Without a limit, 1 to 4 are accepted: 1 and 2 are technical, and 3 comes before 4 as the HR
  // interview. Only 2, 3 and 5 are neither approved nor cancelled. A limit of 1 removes 2 and 3
  // from the first two lists but not from the third.
  expect(idsIn(0)).toEqual([[1, 2], [3], [2, 3, 5]]);
  expect(idsIn(1)).toEqual([[1], [], [2, 3, 5]]);
});

test('each rating stays with its level, also after a skill that was rated twice', () => {
  const skill = (SkillID: number | string, Rating: number) =>
    ({ SkillID, SkillType: 'T', SkillName: 'Contracts', Rating, Qualityassessment: '' }) as SkillFeedbackRow;
  const level = (position: number, ...skills: SkillFeedbackRow[]): ComparedLevel => ({
    row: rows[position],
    found: { scale: [], skills, domains: [] },
  });
  // The middle level has no details and must still hold its place as an empty list, and the text
  // '5' must meet the number 5.
  const groups = skillGroupsOf([level(0, skill(5, 1), skill(5, 2)), { row: rows[1] }, level(4, skill('5', 3))]);
  expect(groups.map(({ title }) => title)).toEqual(['Technical Skills']);
  expect(groups[0].skills[0].levels.map((found) => found.map(({ rating }) => rating))).toEqual([[1, 2], [], [3]]);
});
