import { at, call } from '@/core/sending/call';
import type { Id } from '@/core/types';

import type { CandidateAttachments, CandidateProfile } from './types';

const quiet = { base: 'NodeURL', as: 'node', private: true } as const;

/** All that is known of the candidate in an entry of the shortlist. */
export const getSelectCandidateDetails = (shortlistId: Id) =>
  call<{ recordsets: CandidateProfile }>({
    ...quiet,
    get: at`recruitment/getSelectCandidateDetails?shortlistid=${shortlistId}`,
  });

/** A file of the firm by its whole path, in Base64. */
export const getFileInBytes = (body: { filePath: string }) =>
  call<string>({ ...quiet, post: 'recruitment/getFileInBytes', changesNothing: true, body });

/** Where a candidate's photo lies; an empty path when there is none. */
export const getCandidateImage = (candidateId: Id) =>
  call<{ photoPath: string | null }[]>({
    ...quiet,
    get: ({ Employerid }) =>
      at`recruitment/getCandidateImage?shortlistid=null&employerId=${Employerid}&candidateId=${candidateId}&SourceId=null`,
  });

/** The folder in which the firm keeps documents of a kind, such as "CandidateShortlisting". */
export const documentType = (type: string) =>
  call<{ DocumentPath: string }[]>({ ...quiet, get: at`recruitment/getDocumentPath?documentType=${type}` });

export const GetCandidateAttachments = (candidateId: Id, shortlistId: Id | null) =>
  call<CandidateAttachments[]>({
    ...quiet,
    overlay: true,
    get: at`recruitment/getCandidateAttachments?candidateid=${candidateId}&shortlistId=${shortlistId}`,
  });
