import { failure } from '@/core/sending/result';
import type { Id } from '@/core/types';

import { rowsOf } from '../../interviews/loadFeedback';
import { isMissing } from '../../isMissing';
import { getEmployerIdFromCandidate, getHiringApprovalDetails, getMappingIdFromCandidateId } from './services';
import type { HiringApprovalDetails, OfferApprovalParams } from './types';

/** Which offer is meant; the organisation is looked up unless one has it. */
export type OpenedOffer = Pick<OfferApprovalParams['data'], 'candidateId' | 'candidateMappingID'> & {
  getEmployerID?: Id;
};

export interface OfferIds {
  candidateId: Id;
  employerId: Id;
  mappingId: Id;
}

export interface Offer {
  ids: OfferIds;
  record: HiringApprovalDetails;
  /** Another one each time that it is loaded. */
  turn: number;
}

const isNone = (id: Id | null | undefined) => isMissing(id) || Number(id) === 0;

/** The one offer that the candidate has. With several, nothing tells which is meant. */
async function findMapping(candidateId: Id) {
  const rows = await rowsOf(getMappingIdFromCandidateId(candidateId));
  if (rows.length === 1 && !isNone(rows[0].CandidateMappingID)) return rows[0].CandidateMappingID;
  const Message = rows.length
    ? 'This candidate has several offers. Please open the right one from the list.'
    : 'This candidate has no offer.';
  throw failure(0, { Message });
}

/** The organisation for which somebody is to be hired. */
export async function findEmployer(mappingId: Id) {
  const [row] = await rowsOf(getEmployerIdFromCandidate(mappingId));
  if (isNone(row?.EmployerId)) {
    throw failure(0, { Message: 'The position of this candidate could not be found.' });
  }
  return row.EmployerId;
}

export const loadRecord = async ({ candidateId, employerId, mappingId }: OfferIds) =>
  (await rowsOf(getHiringApprovalDetails(candidateId, employerId, mappingId)))[0];

let turns = 0;

/** The offer as it stands now; null when there is none that the user may see. */
export async function loadOffer({
  candidateId,
  candidateMappingID,
  getEmployerID,
}: OpenedOffer): Promise<Offer | null> {
  const mappingId = isNone(candidateMappingID) ? await findMapping(candidateId) : candidateMappingID;
  const employerId = isNone(getEmployerID) ? await findEmployer(mappingId) : getEmployerID!;
  const ids = { candidateId, employerId, mappingId };
  const record = await loadRecord(ids);
  return record ? { ids, record, turn: ++turns } : null;
}
