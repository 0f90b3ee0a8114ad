import { at, call } from '@/core/call';

import type { PendingRRSItem } from './types';

type Id = number | string;

const node = { base: 'NodeURL', as: 'node', overlay: true } as const;

export const GetPendingRRS = () =>
  call<{ recordsets: [PendingRRSItem[]] }>({
    ...node,
    get: ({ EmployeeID }) => at`recruitment/getPendingRRSForApproval?employeeId=${EmployeeID}`,
  });

const decideRRS = (post: string, transId: Id, comment: object) =>
  call<{ Message?: string }>({
    ...node,
    post,
    body: ({ EmployeeID, Employerid }) => ({
      transId,
      employeeId: EmployeeID,
      ...comment,
      employerId: Employerid,
      requestType: 'RecruitmentManagement',
    }),
  });

export const PostApproveRRSRequest = (id: Id, comments: string) =>
  decideRRS('recruitment/approveSelectedRRSRequest', id, { comments });

export const PostRejectRRSRequest = (id: Id, rejectionReason: string) =>
  decideRRS('recruitment/rejectSelectedRRSRequest', id, { rejectionReason });
