import type { IconName } from '@/images/icons';

/** Technical skills, soft skills, domains. */
export type SkillType = 'T' | 'N' | 'D';

interface SkillGroup {
  type: SkillType;
  title: string;
  /** What one of its rows is called. */
  word: string;
  icon: IconName;
}

/** In the order in which they are shown. */
export const skillGroups: readonly SkillGroup[] = [
  { type: 'T', title: 'Technical Skills', word: 'Technical Skill', icon: 'wrench' },
  { type: 'D', title: 'Domain Knowledge', word: 'Domain Skill', icon: 'globe-hemisphere-west' },
  { type: 'N', title: 'Soft Skills', word: 'Soft Skill', icon: 'users-three' },
];

/** In the texts that are sent, "~" parts the fields of a row, and "|" the rows. */
const plain = (value: unknown) =>
  String(value ?? '')
    .replace(/~/g, '-')
    .replace(/\|/g, '/');

export const rowText = (fields: readonly unknown[]) => fields.map(plain).join('~');
export const rowsText = (rows: readonly string[]) => rows.join('|');
