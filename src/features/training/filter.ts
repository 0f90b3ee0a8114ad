import type { OrganisationNode } from './types';

export interface Choice {
  LookupId: string;
  LookupText: string;
}

/** A unit of the firm among all of them, each before those below it. */
export interface BusinessUnitNode extends Choice {
  level: number;
}

/** What a list is narrowed down to: ids with commas between them. */
export interface AppliedTrainingFilters {
  trainingType: string;
  quarter: string;
  year: string;
  businessUnit?: string;
}

/** "1 Classroom, 2 Online" as choices. */
const choices = (texts: Record<string, string>): Choice[] =>
  Object.entries(texts).map(([LookupId, LookupText]) => ({ LookupId, LookupText }));

/** For one's own and the team's trainings. */
export const ownTypes = choices({
  '01': 'Mandatory',
  '02': 'Classroom',
  '03': 'Online',
  '05': 'Optional',
  '06': 'Completed',
});
/** For the trainings that the firm offers. */
export const offeredTypes = choices({ '01': 'Classroom', '02': 'Online' });

/** Whether these are wanted, as the lists of offered trainings ask for them. */
export const wantedKinds = ({ trainingType }: Pick<AppliedTrainingFilters, 'trainingType'>) => {
  const ids = trainingType.split(',');
  return [ids.includes('01'), ids.includes('02')] as const;
};

export const quarters = ['1', '2', '3', '4'].map((id) => ({ LookupId: id, LookupText: `Quarter ${id}` }));

/** From next year down to ten years ago. */
export const yearsAround = (year: number): Choice[] =>
  Array.from({ length: 12 }, (_, i) => String(year + 1 - i)).map((id) => ({ LookupId: id, LookupText: id }));

export const idsOf = (rows: readonly Choice[]) => rows.map(({ LookupId }) => LookupId).join(',');

export const chosenIn = <Row extends Choice>(options: readonly Row[], ids = '') => {
  const wanted = ids.split(',').filter(Boolean); // a unit may have no id
  return options.filter(({ LookupId }) => wanted.includes(LookupId));
};

/** Whether anything else is asked for than all trainings of this year. */
export const isNarrowed = ({ trainingType, quarter, year, businessUnit }: AppliedTrainingFilters, thisYear: string) =>
  !!trainingType || !!businessUnit || chosenIn(quarters, quarter).length < quarters.length || year !== thisYear;

/** What the closed field of a filter reads: "All Quarters Selected". */
export function summaryOf(heading: string, chosen: readonly Choice[], all: number) {
  if (!chosen.length) return '';
  if (chosen.length === all) return `All ${heading}s Selected`;
  return chosen.length === 1 ? chosen[0].LookupText : `${chosen.length} ${heading}s Selected`;
}

/** The units of the firm's tree, which comes as JSON within a text. */
export function unitsIn(text: string | null | undefined): BusinessUnitNode[] {
  const list = (nodes: OrganisationNode[] = [], level = 0): BusinessUnitNode[] =>
    nodes.flatMap(({ $, Node }) => [
      { LookupId: String($.Value ?? ''), LookupText: $.Text ?? '', level },
      ...list(Node, level + 1),
    ]);
  return list(text ? JSON.parse(text).Tree?.Node : []);
}

/** A unit with all below it: whatever follows it and lies deeper. Ids may repeat. */
export function branchOf(units: readonly BusinessUnitNode[], unit: BusinessUnitNode) {
  const below = units.slice(units.indexOf(unit) + 1);
  const end = below.findIndex(({ level }) => level <= unit.level);
  return [unit, ...(end < 0 ? below : below.slice(0, end))];
}
