import { approvalScreen } from '@/component/ApprovalScreen';
import AppConstants from '@/core/AppConstants';

import { decisionOn } from './decisions';
import { GetPullbackLeaveApproveRejectList } from './services';
import type { PullbackLeaveItem } from './types';

export const PullbackLeaveScreen = approvalScreen<PullbackLeaveItem>({
  title: 'Pullback Leave Application',
  load: GetPullbackLeaveApproveRejectList,
  id: 'RequestTransid',
  lines: (row) => [`${row.LeaveCode} - ${row.Duration} Day's`],
  details: [
    ['Employee Id', 'EmploymentNumber'],
    ['From Date', 'StartDate', 'date'],
    ['To Date', 'EndDate', 'date'],
    ['PullBack Applied By', 'PullbackAppliedBy'],
    ['PullBack Applied On', 'PullbackAppliedDate', 'date'],
    ['Leave Pullback Reason', 'CancellationComments'],
  ],
  decide: decisionOn(AppConstants.LeaveRequestTypes.PullbackLeave),
});
