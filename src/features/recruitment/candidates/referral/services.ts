import { at, call } from '@/core/sending/call';
import type { Id } from '@/core/types';

import type { JobReferral } from '../../RecruitmentTemplates';
import type { CandidateSource, JobPosting, ReferralCandidate, ReferralListItem, ResumeUpload } from './types';

export { getDocumentPath, getWorkFlowDetails } from '../../interviews/services';

const quiet = { base: 'NodeURL', as: 'node', private: true } as const;
const node = { ...quiet, overlay: true } as const;

/** The service wants the employee under the name of the organisation: it looks for all positions open to them. */
export const getJobPostings = (postingType: string) =>
  call<JobPosting[]>({
    ...node,
    get: 'recruitment/getJobPostings',
    query: ({ EmployeeID }) => ({ employerId: EmployeeID, postingType }),
  });

export const getCandidateSources = (employerId: Id) =>
  call<CandidateSource[]>({ ...node, get: at`recruitment/getCandidateSources?employerId=${employerId}` });

export const getJobReferral = (employeeId: Id, employerId: Id, overlay = true) =>
  call<ReferralListItem[]>({
    ...node,
    overlay,
    get: at`recruitment/getJobReferral?employeeId=${employeeId}&employerId=${employerId}`,
  });

export const submitReferralDetails = (body: JobReferral, overlay = true) =>
  call({ ...node, overlay, post: 'recruitment/insertRRSJobReferral', body });

/** The friend is stored only if there is a payload. */
export const saveDetailsToShortlisting = (body: ReferralCandidate, overlay = true) =>
  call({ ...node, overlay, post: 'external/SaveCandidateDetails', body });

export const uploadFile = (body: ResumeUpload) => call({ ...quiet, post: 'recruitment/uploadFileMobile', body });
