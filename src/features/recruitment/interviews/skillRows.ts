import { sameId } from '@/core/sameId';
import type { Id } from '@/core/types';

import { cells, withValue } from '../cells';
import { isMissing } from '../isMissing';
import type { SkillOption } from '../requisitions/skillRows';
import { rowsText, rowText, skillGroups, type SkillType } from '../skillGroups';
import { feedbackTemplates, type FeedbackSkillRow } from './feedbackTemplates';
import type { DomainFeedbackRow, SkillFeedbackRow } from './types';

export type SkillGroups = Record<SkillType, FeedbackSkillRow[]>;

const wordsOf = (type: SkillType) => skillGroups.find((group) => group.type === type)!;

// From what is stored

/** A row for a skill that the panel chooses itself. */
export const newRow = (type: SkillType, isReadOnly = false) =>
  withValue(feedbackTemplates.skillObject(isReadOnly, true), 'skillType', type);

type Stored = Omit<SkillFeedbackRow, 'SkillID' | 'SkillType'>;

export const boundRow = (row: Stored, skillID: Id, skillType: string, isReadOnly: boolean): FeedbackSkillRow => ({
  ...cells({
    skillType,
    strength: row.Strength,
    areaOfImprovement: row.AreaOfImprovement,
    comments: row.Comments,
    isRequired: row.Required,
    isNew: row.isNew,
    skillName: row.SkillName,
  }),
  ...cells(
    {
      skillID,
      qualitativeObservations: isMissing(row.Qualityassessment) ? '' : row.Qualityassessment,
      rating: row.Rating,
    },
    isReadOnly,
  ),
});

/** The stored skills in their groups. A group without any begins with a row to fill in. */
export function bindSkillData(rows: readonly SkillFeedbackRow[], isReadOnly: boolean): Pick<SkillGroups, 'T' | 'N'> {
  const has = (type: string) => rows.some(({ SkillType }) => SkillType === type);
  const bound = has('T') || has('N') ? rows.map((row) => boundRow(row, row.SkillID, row.SkillType, isReadOnly)) : [];
  const isTechnical = ({ skillType }: FeedbackSkillRow) => skillType.value === 'T';
  return {
    T: [...(has('T') ? [] : [newRow('T', isReadOnly)]), ...bound.filter(isTechnical)],
    N: [...(has('N') ? [] : [newRow('N', isReadOnly)]), ...bound.filter((row) => !isTechnical(row))],
  };
}

/** The same for domains, whose kind has one of two names. */
export function bindDomainData(rows: readonly DomainFeedbackRow[], isReadOnly: boolean): FeedbackSkillRow[] {
  const kind = rows[0] && 'SkillType' in rows[0] ? 'SkillType' : 'DomainType';
  if (!rows.some((row) => row[kind] === 'D')) return [newRow('D', isReadOnly)];
  return rows.map((row) => boundRow(row, row.DomainId, (row.SkillType ?? row.DomainType)!, isReadOnly));
}

/** Firms write 0 for no skill, too. */
const isNamed = ({ skillID }: FeedbackSkillRow) => !isMissing(skillID.value) && Number(skillID.value) !== 0;

// To be stored

const fields = [
  'qualitativeObservations',
  'strength',
  'areaOfImprovement',
  'rating',
  'comments',
  'isNew',
] as const satisfies (keyof FeedbackSkillRow)[];

/** The rows of a group as the firm stores them; those without a skill are left out. */
export const generateString = (rows: readonly FeedbackSkillRow[], type: SkillType) =>
  rowsText(
    rows
      .filter(isNamed)
      .map((row) => rowText([row.skillID.value, type, ...fields.map((field) => String(row[field].value))])),
  );

export const skillString = (groups: SkillGroups) =>
  joined((['T', 'N', 'D'] as const).map((type) => generateString(groups[type], type)));

/** The texts of several groups as one. */
export const joined = (groups: readonly string[]) => rowsText(groups.filter(Boolean));

// Changing them

/** The row with another skill; null when one of the other rows has it already. */
export function withSkill(rows: readonly FeedbackSkillRow[], row: FeedbackSkillRow, { id, name }: SkillOption) {
  if (rows.some((other) => other !== row && sameId(other.skillID.value, id))) return null;
  return withValue(withValue(row, 'skillID', id), 'skillName', name);
}

const isDemanded = ({ isRequired }: FeedbackSkillRow) => isRequired.value === 'Y';

/** A group keeps one row at least, and what the requisition demands. */
export const canRemove = (rows: readonly FeedbackSkillRow[], row: FeedbackSkillRow) =>
  rows.length > 1 && !isDemanded(row);

// What is wrong with them

const isUnrated = ({ rating }: FeedbackSkillRow) => isMissing(rating.value) || Number(rating.value) === 0;
const hasNoText = ({ qualitativeObservations }: FeedbackSkillRow) => isMissing(qualitativeObservations.value);
const lacksText = (row: FeedbackSkillRow) => isDemanded(row) && hasNoText(row);

export type RowFault = 'skillID' | 'rating' | 'qualitativeObservations';

/** What a row lacks. One without a skill lacks it only when something else is there. */
export function rowFault(row: FeedbackSkillRow): RowFault | undefined {
  if (!isNamed(row)) return isUnrated(row) && hasNoText(row) ? undefined : 'skillID';
  if (isUnrated(row)) return 'rating';
  return lacksText(row) ? 'qualitativeObservations' : undefined;
}

const allRequired = 'Please fill all the required fields.';

/** Asks for the skill of a row that would else not be stored. */
export function missingSkill(groups: SkillGroups) {
  const group = skillGroups.find(({ type }) => groups[type].some((row) => rowFault(row) === 'skillID'));
  return group && { type: group.type, words: `Please select ${group.word}` };
}

/** What is told first of what the rows with a skill lack. */
export function groupFault(rows: readonly FeedbackSkillRow[], type: SkillType) {
  const { word } = wordsOf(type);
  const fault = rows.filter(isNamed).map(rowFault).find(Boolean);
  return fault && (fault === 'rating' ? `Please select ${word} Rating` : `Please enter ${word} Reason for Ratings`);
}

/** What keeps feedback from being submitted, a text for each group at most; nothing is asked where nothing can be chosen. */
export const skillFaults = (groups: SkillGroups, choices: Record<SkillType, SkillOption[]>) =>
  (['N', 'D', 'T'] as const).flatMap((type) => {
    const isEmpty = !groups[type].some(isNamed) && choices[type].length > 0;
    const words = isEmpty ? `Please rate a skill under "${wordsOf(type).title}"` : groupFault(groups[type], type);
    return words ? [{ type, words }] : [];
  });

/** What is told when a group has to be completed before it gets another row. */
export function addingFaults(rows: readonly FeedbackSkillRow[], type: SkillType) {
  const first = groupFault(rows, type);
  if (!first) return [];
  const each = rows.filter(isNamed).flatMap((row) => {
    const name = row.skillName.value || 'newly added skill';
    if (lacksText(row)) return [`Detail of ${name} is required.`];
    return isUnrated(row) ? [`Ratings for ${name} are required.`] : [];
  });
  return [first, allRequired, ...each];
}
