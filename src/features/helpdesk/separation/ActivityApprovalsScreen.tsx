import { approvalScreen } from '@/component/request/ApprovalScreen';

import { GetActivityApprovalList, PostApproveActivity, PostRejectActivity } from './services';
import type { SeparationActivity } from './types';

/** What a department does before somebody leaves, for who is in charge of it. */
export const ActivityApprovalsScreen = approvalScreen<SeparationActivity>({
  title: 'Activity Approval',
  load: GetActivityApprovalList,
  id: 'ActivityDetailId',
  photo: null,
  name: ({ employeeName }) => employeeName,
  details: [
    ['Employment Number: ', 'EmploymentNumber'],
    ['Activity Name: ', 'ActivityName'],
    ['Activity Description: ', 'ActivityDescription'],
    ['Due Date: ', 'DueDate'],
    ['Activity Owner: ', 'ActivityOwnerName'],
    ['Initiated On: ', 'InitiatedOn'],
  ],
  comment: 'of screen',
  decide: (id, comment, isApprove) => (isApprove ? PostApproveActivity : PostRejectActivity)(id, comment),
  done: ({ payload }, isApprove) => (payload ? `Activity ${isApprove ? 'approved' : 'rejected'} successfully` : ''),
});
