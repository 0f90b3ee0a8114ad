import { recordsIn } from '@/core/useList';

import type { RRSRequest } from '../../RecruitmentTemplates';
import type { Id } from '../../types';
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

/**
 * The new requisitions, one for each position, that were asked for without an answer; none if the firm does not have them
 * all. What a copy was made of is as old as `source` and looks the same.
 */
export async function findRequisitions(sent: RRSRequest, source: Id) {
  const { payload } = await GetRRSList(sent.employerId.value);
  const positions = Number(sent.noOfPositions.value);
  const found = recordsIn(payload)
    .filter(({ RRSId, RRSStatus }) => RRSStatus === 'Pending' && Number(RRSId) > Number(source))
    .filter((row) => compared.every(([stored, given]) => textOf(row[stored]) === textOf(sent[given].value)))
    .sort((a, b) => Number(a.RRSId) - Number(b.RRSId))
    .slice(-positions);
  return found.length === positions ? found : [];
}
