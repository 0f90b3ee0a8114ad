import { sameId } from '@/core/sameId';
import type { Id } from '@/core/types';

import type { DomainFeedbackRow, InterviewHistoryRow, RatingScaleDetail, SkillFeedbackRow } from '../types';

const is = (text: unknown, ...words: string[]) => words.includes(String(text ?? '').toLowerCase());

/** Which interviews of a candidate are compared: up to a level, or all of them. */
export function levelsIn(rows: readonly InterviewHistoryRow[], upTo: number) {
  const accepted = rows.filter(
    ({ InterviewStatus, LevelId }) =>
      is(InterviewStatus, 'completed', 'approved') && (!(upTo > 0) || Number(LevelId) <= upTo),
  );
  return {
    technical: accepted.filter(({ LevelType }) => !is(LevelType, 'hr')),
    /** Of several, the first. */
    hr: accepted.find(({ LevelType }) => is(LevelType, 'hr')),
    /** What the recruiters have not accepted yet, whatever its level. */
    awaited: rows.filter(({ InterviewStatus }) => !is(InterviewStatus, 'approved', 'cancelled')),
  };
}

/** What one level has found; without its ratings, they could not be loaded. */
export interface ComparedLevel {
  row: InterviewHistoryRow;
  found?: { scale: RatingScaleDetail[]; skills: SkillFeedbackRow[]; domains: DomainFeedbackRow[] };
}

export interface ComparedRating {
  rating: Id | null;
  comment: string | null;
}

export interface ComparedSkill {
  id: Id;
  name: string;
  /** What each level has said of it, in the order of the levels: mostly one thing, or nothing. */
  levels: ComparedRating[][];
}

type Rated = ComparedRating & { id: Id; name: string };

/** All that any level has rated, in the order in which it came up. */
function compared(levels: readonly ComparedLevel[], ratedBy: (found: NonNullable<ComparedLevel['found']>) => Rated[]) {
  const skills: ComparedSkill[] = [];
  levels.forEach(({ found }, position) => {
    for (const { id, name, rating, comment } of found ? ratedBy(found) : []) {
      let skill = skills.find((one) => sameId(one.id, id));
      if (!skill) skills.push((skill = { id, name, levels: levels.map(() => []) }));
      skill.levels[position].push({ rating, comment });
    }
  });
  return skills;
}

const ratedSkill = ({ SkillID, SkillName, Rating, Qualityassessment }: SkillFeedbackRow): Rated => ({
  id: SkillID,
  name: SkillName,
  rating: Rating,
  comment: Qualityassessment,
});
const ofType = (type: string) => (found: NonNullable<ComparedLevel['found']>) =>
  found.skills.filter(({ SkillType }) => SkillType === type).map(ratedSkill);

/** The groups of skills that the levels have rated, without the empty ones. */
export const skillGroupsOf = (levels: readonly ComparedLevel[]) =>
  [
    { title: 'Technical Skills', skills: compared(levels, ofType('T')) },
    {
      title: 'Domain Knowledge',
      skills: compared(levels, ({ domains }) =>
        domains.map(({ DomainId, ...row }) => ratedSkill({ ...row, SkillID: DomainId, SkillType: 'D' })),
      ),
    },
    { title: 'Soft Skills', skills: compared(levels, ofType('N')) },
  ].filter(({ skills }) => skills.length > 0);
