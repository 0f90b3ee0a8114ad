import type { IconName } from '@/images/icons';

interface HRSection {
  /** What the firm calls it. */
  name: string;
  title: string;
  icon: IconName;
}

/** All sections that an HR interview can have, in their order. */
export const hrSections = {
  personalDetails: { name: 'Personal & Family Details', title: 'Personal Details', icon: 'user' },
  educationalDetails: { name: 'Educational Details', title: 'Educational Details', icon: 'graduation-cap' },
  employmentDetails: { name: 'Employment Details', title: 'Employment Details', icon: 'briefcase' },
  ctcDetails: { name: 'CTC & Fitment', title: 'CTC & Recommendations', icon: 'coins' },
  otherDetails: { name: 'Job Fitment', title: 'Other details', icon: 'sliders-horizontal' },
  hrSoftSkillsDetails: { name: 'Soft Skills / Competencies', title: 'Soft Skills', icon: 'users-three' },
  otherInformation: { name: 'Other Information', title: 'Other Information', icon: 'info-circle' },
  compatibilityMatrix: {
    name: 'Compatibility Matrix',
    title: 'Compatibility Matrix (Candidate Vs Velmora)',
    icon: 'columns',
  },
  personalityTraits: { name: 'Personality Traits', title: 'Personality Traits', icon: 'smiley' },
  miscellaneous: { name: 'Miscellaneous Section', title: 'Miscellaneous Section', icon: 'list-bullets' },
  additionalInfo: { name: 'Additional Info', title: 'Additional Info', icon: 'note-pencil' },
  panelFeedback: { name: 'Panel Interview Feedback', title: 'Panel Interview Feedback', icon: 'clipboard-text' },
} satisfies Record<string, HRSection>;

export type SectionKey = keyof typeof hrSections;
const keys = Object.keys(hrSections) as SectionKey[];

/** These come without being listed by the firm. */
const own: SectionKey[] = [
  'otherInformation',
  'compatibilityMatrix',
  'personalityTraits',
  'miscellaneous',
  'additionalInfo',
  'panelFeedback',
];

interface Templates {
  TemplateId?: number | string | null;
  PersonalityTemplateId?: number | string | null;
  MiscellaneousTemplateId?: number | string | null;
}

/** Those of one interview: what the firm lists for the candidate, and what comes with it and with the templates. */
export function sectionsOf(listed: readonly { SectionName: string }[], templates: Templates): SectionKey[] {
  const names = listed.map(({ SectionName }) => String(SectionName).toLowerCase());
  const isListed = (key: SectionKey) => !own.includes(key) && names.includes(hrSections[key].name.toLowerCase());
  const asks = (template: keyof Templates) => Number(templates[template]) > 0;
  const added: Partial<Record<SectionKey, boolean>> = {
    otherInformation: true,
    compatibilityMatrix: isListed('hrSoftSkillsDetails'),
    personalityTraits: asks('PersonalityTemplateId'),
    miscellaneous: asks('MiscellaneousTemplateId'),
    additionalInfo: asks('TemplateId'),
    panelFeedback: asks('TemplateId'),
  };
  return keys.filter((key) => added[key] ?? isListed(key));
}
