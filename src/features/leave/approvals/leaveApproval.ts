import { GetPendingLeaves } from '../requests/services';
import type { PendingLeaveItem } from '../requests/types';
import { approvalScreen } from '@/component/request/ApprovalScreen';
import { dashed, shownDays } from '@/component/request/requestDetails';
import AppConstants from '@/core/AppConstants';

import { attachmentOf, decisionOn } from './decisions';

export const PendingLeaveDetailsScreen = approvalScreen<PendingLeaveItem>({
  title: 'Pending Leave Application',
  load: GetPendingLeaves,
  id: 'TransId',
  lines: (row) => [dashed(row.LeaveCode, `${row.NoofDays} Day's`, shownDays(row.Fromdate, row.Todate))],
  details: [
    ['Leave Type', 'LeaveCode'],
    ['Employee Id', 'EmploymentNumber'],
    ['From Date', 'Fromdate', 'date'],
    ['To Date', 'Todate', 'date'],
    ['Attachment', 'SupportDocPath', 'document'],
    ['Reason', 'Reason'],
  ],
  loadDocument: attachmentOf('LEAVE'),
  decide: decisionOn(AppConstants.LeaveRequestTypes.LEAVE),
  selectsSeveral: true,
  comment: 'of screen',
});
