import { sameId } from '@/core/sameId';
import type { Id } from '@/core/types';

import { cells, withValue } from '../cells';
import { isMissing } from '../isMissing';
import { rowsText, rowText, type SkillType } from '../skillGroups';
import type { DomainItem, ExpertiseItem, MandatorySkill, RRSDomainDetail, RRSSkillDetail, SkillItem } from './types';

/** What a candidate has to bring, as the form holds it. */
export type AssessmentRow = ReturnType<typeof blankRow>;
export type AssessmentRows = Record<SkillType, AssessmentRow[]>;

export const blankRow = (type: SkillType) =>
  cells({
    /** Of a stored row. */
    rrsskillid: '' as Id,
    skillName: '',
    yearOfExperience: '',
    description: '',
    /** The id of the level, and its place on the scale. */
    expertiseLevel: '' as Id,
    isRequired: false,
    skillType: type,
    position: '' as Id,
  });

/** The forms have room for five levels. */
export const mapExpertise = (levels: readonly ExpertiseItem[]) => levels.slice(0, 5);

type Stored = Pick<RRSSkillDetail, 'YrsOfExp' | 'Description' | 'ExpertiseLevel' | 'Required'>;

function boundRow(row: Stored, id: Id, name: string, type: SkillType, levels: readonly ExpertiseItem[]) {
  const level = levels.find(({ ExpertiseId }) => sameId(ExpertiseId, row.ExpertiseLevel));
  return cells({
    rrsskillid: id,
    skillName: name ?? '',
    yearOfExperience: String(row.YrsOfExp ?? ''),
    description: row.Description ?? '',
    expertiseLevel: sameId(row.ExpertiseLevel, 0) ? '' : (row.ExpertiseLevel ?? ''),
    isRequired: row.Required === 'Y',
    skillType: type,
    position: level?.Position ?? 0,
  });
}

/** The stored skills and domains in their groups; `levels` are those of the requisition's organisation. */
export const bindRows = (
  skills: readonly RRSSkillDetail[],
  domains: readonly RRSDomainDetail[],
  levels: readonly ExpertiseItem[],
): AssessmentRows => {
  const ofType = (type: 'T' | 'N') =>
    skills
      .filter(({ SkillType }) => (SkillType === 'T') === (type === 'T'))
      .map((row) => boundRow(row, row.RRSSkillId, row.SkillNameText, type, levels));
  return {
    T: ofType('T'),
    N: ofType('N'),
    D: domains.map((row) => boundRow(row, row.TrrsDomainDetailsID, row.DomainNameText, 'D', levels)),
  };
};

// In the form, where no group is empty

const types = ['T', 'N', 'D'] as const;

const eachGroup = (change: (type: SkillType) => AssessmentRow[]) =>
  Object.fromEntries(types.map((type) => [type, change(type)])) as AssessmentRows;

export const blankRows = () => eachGroup((type) => [blankRow(type)]);

export const withBlanks = (groups: AssessmentRows) =>
  eachGroup((type) => (groups[type].length ? groups[type] : [blankRow(type)]));

/** The same rows for another requisition: with their ids they would be taken away from this one. */
export const asCopies = (groups: AssessmentRows) =>
  eachGroup((type) => groups[type].map((row) => withValue(row, 'rrsskillid', '')));

export const withoutRow = (groups: AssessmentRows, type: SkillType, index: number) =>
  withBlanks({ ...groups, [type]: groups[type].filter((_, i) => i !== index) });

export const withRow = (
  groups: AssessmentRows,
  type: SkillType,
  index: number,
  row: AssessmentRow,
): AssessmentRows => ({
  ...groups,
  [type]: groups[type].map((one, i) => (i === index ? row : one)),
});

export const hasSkill = (rows: readonly AssessmentRow[], name: string) =>
  rows.some(({ skillName }) => skillName.value === name);

// What a position title demands

export interface DemandedSkill {
  type: 'T' | 'N';
  name: string;
}

/** The service tells ids only, while rows hold names. */
export const demandedSkills = (mandatory: readonly MandatorySkill[], skills: readonly SkillItem[]): DemandedSkill[] =>
  mandatory.flatMap(({ SkillID, TypeValue }) => {
    const skill = skills.find((one) => sameId(one.SkillID, SkillID));
    return skill ? [{ type: TypeValue === 'T' ? 'T' : 'N', name: skill.SkillName }] : [];
  });

export const isBlank = ({ skillName, yearOfExperience, description, expertiseLevel }: AssessmentRow) =>
  [skillName, yearOfExperience, description, expertiseLevel].every(({ value }) => isMissing(value));

/** Whether a row holds nothing but its skill; firms keep a 0 where nothing was typed. */
const isUnfilled = ({ yearOfExperience, description, expertiseLevel }: AssessmentRow) =>
  [yearOfExperience, description, expertiseLevel].every(({ value }) => isMissing(value) || Number(value) === 0);

/**
 * A row for each skill that is still missing, in the place of those that nobody has begun. What the `last` title demanded
 * goes with it, unless somebody has filled it in.
 */
export const withDemanded = (
  groups: AssessmentRows,
  demanded: readonly DemandedSkill[],
  last: readonly DemandedSkill[] = [],
) =>
  eachGroup((type) => {
    const isIn = (skills: readonly DemandedSkill[], { skillName }: AssessmentRow) =>
      skills.some((skill) => skill.type === type && skill.name === skillName.value);
    const rows = groups[type].filter((row) => !isIn(last, row) || isIn(demanded, row) || !isUnfilled(row));
    const names = demanded.filter((skill) => skill.type === type && !hasSkill(rows, skill.name));
    const added = names.map(({ name }) => withValue(withValue(blankRow(type), 'skillName', name), 'isRequired', true));
    if (!added.length) return rows.length ? rows : [blankRow(type)];
    return [...rows.filter((row) => !isBlank(row)), ...added];
  });

export const lacksDemanded = (groups: AssessmentRows, demanded: readonly DemandedSkill[]) =>
  demanded.some(({ type, name }) => !hasSkill(groups[type], name));

// What is wrong with them

const words = {
  skillName: 'Please select Skill',
  yearOfExperience: 'Please Enter Experience ',
  expertiseLevel: 'Please select Proficiency',
};

/** What a row lacks, if anything. Nobody asks for how many years somebody has had a soft skill. */
export const rowFault = (row: AssessmentRow) =>
  (Object.keys(words) as (keyof typeof words)[]).find(
    (field) => isMissing(row[field].value) && (field !== 'yearOfExperience' || row.skillType.value !== 'N'),
  );

/** What is said before a group gets another row. */
export function groupFault(rows: readonly AssessmentRow[]) {
  const fault = rows.map(rowFault).find(Boolean);
  return fault && words[fault];
}

/** The first row that somebody has begun and not completed, in the order of the screen. */
export function firstFault(groups: AssessmentRows) {
  for (const type of ['T', 'D', 'N'] as const) {
    const fault = groupFault(groups[type].filter((row) => !isBlank(row)));
    if (fault) return { type, words: fault };
  }
}

export const isNamed = ({ skillName }: AssessmentRow) => !isMissing(skillName.value);
export const hasNamed = (groups: AssessmentRows) => types.some((type) => groups[type].some(isNamed));

// To be stored

const generateString = (rows: readonly AssessmentRow[], type: SkillType) =>
  rowsText(
    rows.map((row) =>
      rowText([
        row.rrsskillid.value,
        row.skillName.value,
        row.yearOfExperience.value || (type === 'N' && isNamed(row) ? '0' : ''),
        row.description.value,
        row.expertiseLevel.value,
        row.isRequired.value ? 'Y' : 'N',
        type,
      ]),
    ),
  );

/**
 * The two texts of a requisition. Blank rows tell the service that a stored requisition has lost its last skill; for a new
 * one without any there is nothing to tell.
 */
export const skillTexts = (groups: AssessmentRows, isNew: boolean) =>
  isNew && !hasNamed(groups)
    ? { skill: '', domain: '' }
    : {
        skill: rowsText([generateString(groups.T, 'T'), generateString(groups.N, 'N')]),
        domain: generateString(groups.D, 'D'),
      };

// What there is to choose from

export interface SkillOption {
  id: Id;
  name: string;
}

export const skillOptions = (
  skills: readonly SkillItem[],
  domains: readonly DomainItem[],
): Record<SkillType, SkillOption[]> => {
  const ofType = (type: number) =>
    skills
      .filter(({ TypeID }) => sameId(TypeID, type))
      .map(({ SkillID, SkillName }) => ({ id: SkillID, name: SkillName }));
  return {
    T: ofType(1),
    N: ofType(2),
    D: domains.map(({ Domainid, DomainName }) => ({ id: Domainid, name: DomainName })),
  };
};
