import type { IconName } from '@/images/icons';

/** Technical skills, soft skills, domains. */
export type SkillType = 'T' | 'N' | 'D';

interface SkillGroup {
  type: SkillType;
  title: string;
  /** What one of its rows is called. */
  word: string;
  /** Told when something is chosen that another row has already. */
  taken: string;
  icon: IconName;
}

/** In the order in which they are shown. */
export const skillGroups: readonly SkillGroup[] = [
  {
    type: 'T',
    title: 'Technical Skills',
    word: 'Technical Skill',
    taken: 'Technical Skill already selected',
    icon: 'wrench',
  },
  {
    type: 'D',
    title: 'Domain Knowledge',
    word: 'Domain Skill',
    taken: 'Domain already selected',
    icon: 'globe-hemisphere-west',
  },
  {
    type: 'N',
    title: 'Soft Skills',
    word: 'Soft Skill',
    taken: 'Soft Skill already selected',
    icon: 'users-three',
  },
];

/** In the texts that are sent, "~" parts the fields of a row, and "|" the rows. */
const plain = (value: unknown) =>
  String(value ?? '')
    .replace(/~/g, '-')
    .replace(/\|/g, '/');

export const rowText = (fields: readonly unknown[]) => fields.map(plain).join('~');
export const rowsText = (rows: readonly string[]) => rows.join('|');
