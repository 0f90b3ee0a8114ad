import { sameId } from '@/core/sameId';
import type { Id } from '@/core/types';

import { rowsOf } from './loadFeedback';
import { getCandidateDetails, getShortlistId } from './services';

interface Candidate {
  CandidateId: Id;
  CandidateMappingID: Id;
}

/** Where somebody stands in the shortlist for this requisition: the first entry may be that of another one. */
export async function findShortlistId({ CandidateId, CandidateMappingID }: Candidate, employerId: Id) {
  const rows = await rowsOf(getCandidateDetails(employerId, null, CandidateId));
  const own = rows.find((row) => sameId(row.CandidateMappingID, CandidateMappingID));
  if (own) return own.ShortlistID as Id | null;
  const { payload } = await getShortlistId(CandidateId, employerId);
  return payload?.recordset?.[0]?.Shortlistid;
}
