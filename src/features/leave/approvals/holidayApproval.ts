import { GetPendingHoliday } from '../optionalHoliday/services';
import type { PendingHolidayItem } from '../optionalHoliday/types';
import { approvalScreen } from '@/component/request/ApprovalScreen';
import AppConstants from '@/core/AppConstants';

import { decisionOn } from './decisions';

export const PendingOptionalHolidayScreen = approvalScreen<PendingHolidayItem>({
  title: 'Pending Optional Holiday',
  load: GetPendingHoliday,
  id: 'TransId',
  lines: (row) => [row.HolidayName],
  details: [
    ['Employee Id', 'EmploymentNumber'],
    ['Holiday Date', 'Holidaydate', 'date'],
    ['Initiated On', 'InitiatedDate', 'date'],
    ['Initiated By', 'InitiatedBy'],
  ],
  decide: decisionOn(AppConstants.LeaveRequestTypes.Holiday),
});
