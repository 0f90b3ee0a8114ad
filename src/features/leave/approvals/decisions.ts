import type { Id } from '@/core/types';

import { GetPendingLeavesAttachment, PostApproveRejectLeaveRequest } from '../requests/services';

/** For the records of approvals: how a request of this kind is decided, and how its document is got. */
export const decisionOn = (requestType: string) => (id: Id, comment: string, isApprove: boolean) =>
  PostApproveRejectLeaveRequest(requestType, id, comment, isApprove);

export const attachmentOf = (type: Parameters<typeof GetPendingLeavesAttachment>[1]) => (id: Id) =>
  GetPendingLeavesAttachment(id, type);
