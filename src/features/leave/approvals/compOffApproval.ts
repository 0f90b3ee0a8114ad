import { GetPendingCompOff } from '../compOff/services';
import type { PendingCompOffItem } from '../compOff/types';
import { approvalScreen } from '@/component/request/ApprovalScreen';
import { shownDay } from '@/component/request/requestDetails';
import { inFull, messageOf } from '@/core/sending/result';

import { decisionOn } from './decisions';

export const CompOffRequestScreen = approvalScreen<PendingCompOffItem>({
  title: 'Comp-Off Request',
  load: () => inFull(GetPendingCompOff()),
  id: 'CompOffId',
  photo: null,
  lines: ({ WorkedOnDate }) => (WorkedOnDate ? [`Worked On Date: ${shownDay(WorkedOnDate)}`] : []),
  status: 'Status',
  details: [
    ['Designation', 'Designation'],
    ['Organization Unit', 'OrganizationUnit'],
    ['Location', 'Location'],
    ['No. Of Days', 'NoOfDays'],
    ['Is Half Day', 'IsHalfDay'],
    ['Status', 'Status'],
    ['Reason', 'Reason'],
  ],
  searchBy: ['WorkedOnDate', 'Reason', 'NoOfDays', 'Status'],
  decide: decisionOn('CompOffRequest'),
  commentFor: 'both',
  comment: 'of row',
  commentHint: 'Comment',
  commentMissing: 'Please enter comment.',
  done: (answer) => messageOf(answer, ''),
  thenBack: true,
});
