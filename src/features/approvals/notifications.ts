import AppConstants, { type KindOfWork } from '@/core/AppConstants';
import { Routes, type RouteName } from '@/core/routes';
import { waitingWork } from '@/core/waitingWork';

import type { NotificationCountItem } from './types';

export interface NotificationCategory {
  CategoryName: string;
  Notifications: NotificationCountItem[];
  DisplayOrder: NotificationCountItem['DisplayOrder'];
  TotalCount: number;
}

/** The work that waits, by category. */
export function serializeNotifications(rows: NotificationCountItem[]) {
  const categories = new Map<string, NotificationCategory>();
  for (const row of waitingWork(rows, AppConstants.ValidNotificationDesc)) {
    const { NotificationGroupName: CategoryName, DisplayOrder } = row;
    const category = categories.get(CategoryName) ?? { CategoryName, Notifications: [], DisplayOrder, TotalCount: 0 };
    category.Notifications.push(row);
    category.TotalCount += parseInt(row.ForMe, 10);
    categories.set(CategoryName, category);
  }
  return [...categories.values()].sort((a, b) => Number(a.DisplayOrder) - Number(b.DisplayOrder));
}

const { CNST_PENDING_TRAVEL_REQUEST, CNST_PENDING_EXPENSE_REQUEST, CNST_PENDING_ITINERARY_REQUEST } = AppConstants;

/** Where each kind of work is done, and what its screen is opened with. The firm's "Activity Approvals" are never listed. */
export const NotificationDescRoutes: Record<KindOfWork | 'Activity Approvals', [route: RouteName, params?: object]> = {
  'Leave Applications': [Routes.PendingLeaveDetails],
  'Attendance Regularization Requests': [Routes.PendingARDetails],
  'Work From Home Approvals': [Routes.PendingWFHDetails],
  'Optional Holiday Requests': [Routes.PendingOptionalHoliday],
  'Attendance Notifications': [Routes.PendingAttendanceDetails],
  'Voucher Applications': [Routes.HRHelpservice, { tabPosition: 2 }],
  'Leave Pullback Applications': [Routes.PullbackLeave],
  'AR Pullback Applications': [Routes.PullbackAR],
  'WFH Pullback Applications': [Routes.PullbackWFH],
  'Optional Holiday Pullback Applications': [Routes.PullbackOptionalHoliday],
  'Resignation Pullback Details': [Routes.PullbackResignationDetails],
  'Resignation Details': [Routes.PendingResignationDetails],
  'Travel Request': [Routes.Travel, { currentpage: 1, filterType: CNST_PENDING_TRAVEL_REQUEST }],
  'Expense Request': [Routes.Expense, { currentpage: 1, shouldFilter: true, filterType: CNST_PENDING_EXPENSE_REQUEST }],
  'Itinerary Request': [Routes.Travel, { currentpage: 1, filterType: CNST_PENDING_ITINERARY_REQUEST }],
  'Confidential Survey Request': [Routes.Survey],
  'Approve TimeSheet': [Routes.TimesheetApproval, { showHeader: true }],
  Interviews: [Routes.InterviewDashboard, { shouldFilter: true, isNotification: 'Y' }],
  'Hiring Approvals': [Routes.OfferApprovalDashboard, { shouldFilter: true }],
  'RRS Pending For approval': [Routes.RRSApproval],
  'Candidate For Shortlisting': [Routes.CandidateShortListing],
  'Activity Approvals': [Routes.ActivityApprovals],
  'RRS Pending For Allocation': [Routes.RRSDashboard],
  'Help Desk Requests': [Routes.PendingHelpDesk],
  'Comp-Off Request': [Routes.CompOffRequest],
  'Geo Attendance For Review': [Routes.GeoAttendanceNotification],
  'Update Timesheet': [Routes.DailyTimeSheet, { showHeader: true }],
  'Rejected Timesheet': [Routes.StatusTimeSheet, { showHeader: true, from: 'Rejected' }],
};
