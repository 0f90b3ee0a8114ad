import { approvalScreen } from '@/component/request/ApprovalScreen';
import { dashed } from '@/component/request/requestDetails';
import { getBuLabel } from '@/core/access';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';

import { GetHelpDeskRequestList } from './services';
import type { HelpDeskRequest } from './types';

/** What waits for HR's help. */
export const PendingHelpDeskScreen = approvalScreen<HelpDeskRequest>({
  title: 'Help Desk Request',
  load: GetHelpDeskRequestList,
  id: 'HelpdeskRequestId',
  onFocus: true,
  searchBy: ['RequestStatus', 'CategoryType', 'EmploymentNumber', 'EmployeeName', 'BusinessUnit', 'RequestedFor'],
  lines: ({ CategoryType, RequestedFor }) => [dashed(CategoryType, RequestedFor)],
  details: [
    ['Employment Number: ', 'EmploymentNumber'],
    ['Employee Name: ', 'EmployeeName'],
    [() => `${getBuLabel()}: `, 'BusinessUnit'],
    ['Type: ', 'CategoryType'],
    ['Category: ', 'RequestedFor'],
    ['Initiated On: ', 'InitiatedOn', 'date'],
    ['Status: ', 'RequestStatus'],
    ['Status Date: ', 'RequestStatusDate', 'date'],
  ],
  action: {
    title: 'View Details',
    onPress: ({ HelpdeskRequestId, EmployeeId }) =>
      RootNavigation.navigate(Routes.PendingHRRequestDetails, { helpDeskReqId: HelpdeskRequestId, empId: EmployeeId }),
  },
});
