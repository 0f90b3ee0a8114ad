/*
 * Reads and writes a candidate's comments and reads the process status, with the same node
 * settings spread into every request.
 */
import { call } from '@/core/sending/call';
import type { Id } from '@/core/types';

import type { CandidateComment, CandidateCommentBody, ProcessStatus } from './types';

/**
 * Spread first in each request, so what is written after it wins: getCandidateComments replaces
 * overlay with its own argument.
 */
const node = { base: 'NodeURL', as: 'node', overlay: true, private: true } as const;

export const getCandidateComments = (shortlistId: Id | null, candidateId: Id, sourceId: Id | null, overlay = true) =>
  call<CandidateComment[]>({
    ...node,
    overlay,
    get: 'recruitment/getCandidateComments',
    // The employer comes from what call hands to this function, so the caller need not know it.
    query: ({ Employerid }) => ({
      shortlistid: shortlistId,
      employerid: Employerid,
      candidateId,
      SourceId: sourceId,
    }),
  });

export const insertCandidateComments = (body: CandidateCommentBody) =>
  call({ ...node, post: 'recruitment/insertCandidateComments', body });

export const getProcessStatus = (shortlistId: Id | null, candidateId: Id, mappingId: Id | null) =>
  call<{ recordsets: ProcessStatus }>({
    ...node,
    get: 'recruitment/getProcessStatus',
    query: ({ Employerid }) => ({
      employerid: Employerid,
      candidateid: candidateId,
      shortListid: shortlistId,
      mappingId,
    }),
  });
