import { sameId } from '@/core/sameId';
import type { Id } from '@/core/types';
import { recordsIn } from '@/core/useList';

import { isMissing } from '../../isMissing';
import type { CandidateDetailsParams } from '../../interviews/types';
import type { CandidateProfile, Row, SkillRow } from '../types';

type Opened = Partial<CandidateDetailsParams['paramData']>;

/** What somebody may see and do who was given the candidate for a hiring manager; 0 stands for none in particular. */
export function rightsIn({ HiringMGREmployeeID, CandidateMappingID }: Opened, me: Id, profile: CandidateProfile) {
  const manager = isMissing(HiringMGREmployeeID) ? NaN : Number(HiringMGREmployeeID);
  const mapping = recordsIn(profile[12]).find((row) => sameId(row.CandidateMappingID, CandidateMappingID));
  return {
    seesPay: manager === 0 || manager === Number(me),
    canDecide: manager > 0 && mapping?.Status === 'Sent For Shortlisting',
  };
}

export interface SkillGroup {
  SkillName: string;
  Skills: SkillRow[];
}

/** The skills by their type: those that are whole numbers first, the lowest before the others, then as they come. */
export function skillGroupsOf(profile: CandidateProfile): SkillGroup[] {
  const groups = new Map<string, SkillRow[]>();
  for (const row of [profile[2], profile[9], profile[10]].flatMap((set) => recordsIn(set))) {
    const type = String(row.Type ?? '');
    groups.set(type, [...(groups.get(type) ?? []), row]);
  }
  const isNumber = (type: string) => /^(0|[1-9]\d*)$/.test(type);
  const types = [...groups.keys()];
  return [
    ...types.filter(isNumber).sort((a, b) => Number(a) - Number(b)),
    ...types.filter((type) => !isNumber(type)),
  ].map((SkillName) => ({ SkillName, Skills: groups.get(SkillName)! }));
}

/** What is known of the candidate beside all lists. */
export const personIn = (profile: CandidateProfile): Row | undefined => recordsIn(profile[0])[0];
