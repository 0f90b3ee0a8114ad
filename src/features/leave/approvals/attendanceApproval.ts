import { GetPendingAR, GetPendingWFH } from '../requests/services';
import type { PendingARItem, PendingWFHItem } from '../requests/types';
import { approvalScreen } from '@/component/request/ApprovalScreen';
import { dashed, shownDays } from '@/component/request/requestDetails';
import AppConstants from '@/core/AppConstants';

import { attachmentOf, decisionOn } from './decisions';

const { LeaveRequestTypes } = AppConstants;

export const PendingARDetailsScreen = approvalScreen<PendingARItem>({
  title: 'Pending AR Application',
  load: GetPendingAR,
  id: 'id',
  lines: (row) => [row.AttendanceCategory, shownDays(row.FromDate, row.ToDate)],
  details: [
    ['Regularization Category', 'AttendanceCategory'],
    ['Employee Id', 'EmploymentNumber'],
    ['From Date', 'FromDate', 'date'],
    ['To Date', 'ToDate', 'date'],
    ['AR Reason', 'Reason'],
    ['Attachment', 'SupportDocument', 'document'],
    ['Attendance Duration', 'AttendanceDuration'],
  ],
  loadDocument: attachmentOf('AR'),
  decide: decisionOn(LeaveRequestTypes.AR),
  selectsSeveral: true,
});

export const PendingWFHDetailsScreen = approvalScreen<PendingWFHItem>({
  title: 'Pending WFH Application',
  load: GetPendingWFH,
  id: 'TransID',
  lines: (row) => [dashed(row.REQUESTDURATION, shownDays(row.FromDate, row.ToDate))],
  details: [
    ['Employee ID', 'employmentnumber'],
    ['From Date', 'FromDate', 'date'],
    ['To Date', 'ToDate', 'date'],
    ['Attendance Duration', 'REQUESTDURATION'],
    ['WFH Reason', 'Reason'],
    ['Attachment', 'supportdocument', 'document'],
  ],
  loadDocument: attachmentOf('WFH'),
  decide: decisionOn(LeaveRequestTypes.WFH),
  selectsSeveral: true,
});
