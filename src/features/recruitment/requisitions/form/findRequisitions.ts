import type { Lookup } from '@/core/sending/known';
import type { Id } from '@/core/types';
import { recordsIn } from '@/core/useList';

import type { RRSRequest } from '../../RecruitmentTemplates';
import { GetRRSList } from '../services';
import type { RRSDetailRow } from '../types';

/** What tells one requisition from another. */
const compared = [
  ['RRSTitle', 'rRSTitle'],
  ['ClientName', 'clientName'],
  ['ProjectName', 'projectName'],
  ['HiringReasonID', 'hiringReasonID'],
  ['HiringMGR', 'hiringManager'],
  ['CoreResponsibilities', 'coreResponsibilities'],
] as const satisfies readonly [keyof RRSDetailRow, keyof RRSRequest][];

const textOf = (value: unknown) => String(value ?? '').trim();

/** The first row of each result set tells of one requisition. */
export interface Made {
  payload?: { recordsets?: { RRSID: Id; RRSNumber: Id }[][] };
}

/** Finds requisitions that were asked for without an answer: one for each position, or none of them. */
export const findRequisitions = (employerId: Id): Lookup<RRSDetailRow, RRSRequest, Made> => ({
  rows: async () => recordsIn((await GetRRSList(employerId, false)).payload),
  id: ({ RRSId }) => RRSId,
  find: (added, sent) => {
    const positions = Number(sent.noOfPositions.value) || 1; // some firms let it out
    const found = added
      .filter((row) => compared.every(([stored, given]) => textOf(row[stored]) === textOf(sent[given].value)))
      .sort((a, b) => Number(a.RRSId) - Number(b.RRSId))
      .slice(-positions);
    if (found.length !== positions) return undefined;
    return { payload: { recordsets: found.map(({ RRSId, RRSNumber }) => [{ RRSID: RRSId, RRSNumber }]) } };
  },
});
