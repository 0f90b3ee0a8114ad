import { GetPullbackHolidayApproveRejectList } from '../optionalHoliday/services';
import type { PullbackHolidayItem } from '../optionalHoliday/types';
import {
  GetPullbackARApproveRejectList,
  GetPullbackLeaveApproveRejectList,
  GetPullbackWFHApproveRejectList,
} from '../requests/services';
import type { PullbackARItem, PullbackLeaveItem, PullbackWFHItem } from '../requests/types';
import { approvalScreen } from '@/component/request/ApprovalScreen';
import { dashed } from '@/component/request/requestDetails';
import AppConstants from '@/core/AppConstants';

import { decisionOn } from './decisions';

// The firm names the same facts differently from list to list.

const { LeaveRequestTypes } = AppConstants;

export const PullbackLeaveScreen = approvalScreen<PullbackLeaveItem>({
  title: 'Pullback Leave Application',
  load: GetPullbackLeaveApproveRejectList,
  id: 'RequestTransid',
  lines: (row) => [dashed(row.LeaveCode, `${row.Duration} Day's`)],
  details: [
    ['Employee Id', 'EmploymentNumber'],
    ['From Date', 'StartDate', 'date'],
    ['To Date', 'EndDate', 'date'],
    ['PullBack Applied By', 'PullbackAppliedBy'],
    ['PullBack Applied On', 'PullbackAppliedDate', 'date'],
    ['Leave Pullback Reason', 'CancellationComments'],
  ],
  decide: decisionOn(LeaveRequestTypes.PullbackLeave),
});

export const PullbackARScreen = approvalScreen<PullbackARItem>({
  title: 'Pullback AR Application',
  load: GetPullbackARApproveRejectList,
  id: 'RequestTransid',
  details: [
    ['Employee Id', 'EmploymentNumber'],
    ['From Date', 'StartDate', 'date'],
    ['To Date', 'EndDate', 'date'],
    ['AR Duration', 'Duration'],
    ['PullBack Applied By', 'PullBackAppliedBy'],
    ['PullBack Applied On', 'CancellationAppliedDate', 'date'],
    ['Pullback Reason', 'CancellationReason'],
  ],
  decide: decisionOn(LeaveRequestTypes.PullbackAR),
});

export const PullbackWFHScreen = approvalScreen<PullbackWFHItem>({
  title: 'Pullback WFH Application',
  load: GetPullbackWFHApproveRejectList,
  id: 'RequestTransid',
  details: [
    ['Employee Id', 'EmploymentNumber'],
    ['From Date', 'StartDate', 'date'],
    ['To Date', 'EndDate', 'date'],
    ['Attendance Duration', (row) => dashed(row.NoofDays, row.Duration)],
    ['PullBack Applied By', 'PullBackAppliedBy'],
    ['PullBack Applied On', 'CancellationAppliedDate', 'date'],
    ['Pullback Reason', 'CancellationReason'],
  ],
  decide: decisionOn(LeaveRequestTypes.PullbackWFH),
});

export const PullbackOptionalHolidayScreen = approvalScreen<PullbackHolidayItem>({
  title: 'Pullback Holiday',
  load: GetPullbackHolidayApproveRejectList,
  id: 'RequestTransid',
  details: [
    ['Employee Id', 'EmploymentNumber'],
    ['Holiday Name', 'HolidayName'],
    ['Holiday Date', 'HolidayDate', 'date'],
    ['PullBack Applied By', 'PullbackAppliedBy'],
    ['PullBack Applied On', 'CancellationAppliedDate', 'date'],
    ['Pullback Reason', 'CancellationComments'],
  ],
  decide: decisionOn(LeaveRequestTypes.PullbackHoliday),
});
