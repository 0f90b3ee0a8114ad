import { at, call } from '@/core/sending/call';
import type { Id } from '@/core/types';

import type { ProcessStatus } from '../menu/types';
import type {
  HiringApprovalComment,
  HiringApprovalDecision,
  HiringApprovalDetails,
  InitiateHiringComment,
  InitiateHiringReminder,
  OfferApprovalItem,
  UpdatedHiringComment,
} from './types';

const quiet = { base: 'NodeURL', as: 'node', private: true } as const;
const node = { ...quiet, overlay: true } as const;
/** Two services take the other credential, although they belong to the same house. */
const main = { ...quiet, as: 'main' } as const;

/** What waits for the user's decision. */
export const getOfferList = () =>
  call<{ recordset: OfferApprovalItem[] }>({
    ...node,
    get: ({ EmployeeID }) => at`recruitment/getHiringApprovalNotifications?employeeId=${EmployeeID}`,
  });

// One offer

export const getHiringApprovalDetails = (candidateId: Id, employerId: Id, mappingId: Id) =>
  call<HiringApprovalDetails[]>({
    ...node,
    get: 'recruitment/getHiringApprovalDetails',
    query: { candidateId, employerId, mappingId },
  });

/** A row for each position that the candidate has an offer for. */
export const getMappingIdFromCandidateId = (candidateId: Id) =>
  call<{ CandidateMappingID: Id }[]>({
    ...node,
    get: at`recruitment/getMappingIdFromCandidateId?candidateId=${candidateId}`,
  });

export const getEmployerIdFromCandidate = (mappingId: Id) =>
  call<{ EmployerId: Id }[]>({
    ...quiet,
    get: at`recruitment/getEmployerIdFromCandidate?candidatemappingid=${mappingId}`,
  });

/** How far the candidate is, in any organisation; the notes' own call asks in the user's. */
export const getProcessStatus = (
  employerId: Id,
  candidateId: Id,
  sourceId: Id | null,
  shortlistId: Id | null,
  mappingId: Id,
) =>
  call<{ recordsets: ProcessStatus }>({
    ...node,
    get: 'recruitment/getProcessStatus',
    query: {
      employerid: employerId,
      candidateid: candidateId,
      SourceId: sourceId,
      shortListid: shortlistId,
      mappingId,
    },
  });

/** The plain amount of a cipher. */
export const decrypt = (cipher: string) =>
  call<string | number | null>({ ...main, base: 'BaseURL', get: at`recruitment/decrypt/${cipher}` });

/** The names of the files in a folder. */
export const downloadCandidateDocuments = (folder: string) =>
  call<string[]>({ ...main, get: at`recruitment/DownloadCandidateDocuments?downloadFile=${folder}` });

// What was said about it

export const getInitiateHiringComments = (candidateId: Id) =>
  call<InitiateHiringComment[]>({
    ...quiet,
    get: ({ Employerid }) =>
      at`recruitment/getInitiateHiringComments?candidateid=${candidateId}&employerid=${Employerid}`,
  });

export const getHiringApprovalComments = (candidateId: Id, requestType: string) =>
  call<HiringApprovalComment[]>({
    ...quiet,
    get: at`recruitment/getHiringApprovalComments?candidateid=${candidateId}&RequestType=${requestType}`,
  });

export const getUpdatedHiringComments = (candidateId: Id) =>
  call<UpdatedHiringComment[]>({
    ...main,
    get: ({ Employerid }) =>
      at`/recruitment/getUpdatedHiringComments?candidateid=${candidateId}&employerid=${Employerid}`,
  });

// Deciding

const decide = (post: string) => (body: HiringApprovalDecision) => call({ ...quiet, post, body });
export const insertHiringApprovalComment = decide('recruitment/insertHiringApprovalComment');
export const insertHiringRejectionComment = decide('recruitment/insertHiringRejectionComment');
export const insertHiringUpdateComment = decide('recruitment/insertHiringUpdateComment');

export const updateInitiateHiringByEmail = (body: InitiateHiringReminder) =>
  call({ ...quiet, post: 'recruitment/updateInitiateHiringByEmail', body });
