/*
 * Holds the server calls of shortlisting: the board, one candidate's record sets, and the posting
 * of a decision. They share one set of call options and differ in path and payload.
 */
import { at, call } from '@/core/sending/call';
import type { Id } from '@/core/types';
import { getUserInfo } from '@/core/user';

import type { CandidateProfile } from '../types';
import type { Decision, ShortlistingDecision, ShortlistingItem, ShortlistingQuery } from './types';

const node = { base: 'NodeURL', as: 'node', overlay: true, private: true } as const;

export const getShortListingDashboard = ({ EmployerId, ...asked }: ShortlistingQuery & { EmployerId: Id }) =>
  call<ShortlistingItem[]>({
    ...node,
    get: '/recruitment/getShortLisingDashboard',
    // The employee's id is taken from the argument that `call` hands to this function, so callers
    // pass only the employer and the filters.
    query: ({ EmployeeID }) => ({ employerid: EmployerId, employeeid: EmployeeID, ...asked }),
  });

export const getShortListingCandidateDetails = (shortlistId: Id) =>
  call<{ recordsets: CandidateProfile }>({
    ...node,
    get: at`recruitment/getSelectCandidateDetails?shortlistid=${shortlistId}`,
  });

/**
 * The user's id is read at the moment of sending and is empty if no user is known; `mappingId` may
 * stay undefined.
 */
export function updateShortlistingApproval(shortlistId: Id, status: Decision, Comments: string, mappingId?: Id) {
  const updatedBy = getUserInfo()?.EmployeeID ?? '';
  const body: ShortlistingDecision = { shortlistId, status, updatedBy, Comments, mappingId };
  return call({ ...node, post: 'recruitment/updateShortlistingApproval', body });
}
