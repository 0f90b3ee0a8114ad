/** Where the boards of candidates look for what is searched. */
export const searchBy = [
  'BusinessUnit',
  'CandidateName',
  'CandidateNumber',
  'JobTitle',
  'RRSTitle',
  'SkillName',
  'RRSNumber',
] as const;

/** The services leave blanks around some texts. */
export const trimmed = (value: string | number | null | undefined) => String(value ?? '').trim();
