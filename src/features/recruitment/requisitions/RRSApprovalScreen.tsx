import { approvalScreen } from '@/component/request/ApprovalScreen';
import { getBuLabel } from '@/core/access';
import { formatDate } from '@/core/dates';
import { inParts } from '@/core/text/format';
import { RootNavigation } from '@/core/RootNavigation';
import { Routes } from '@/core/routes';
import { recordsIn } from '@/core/useList';

import { DetailLink } from '../DetailLink';
import { GetPendingRRS, PostApproveRRSRequest, PostRejectRRSRequest } from './services';
import { titleOf } from './titleOf';
import type { PendingRRSItem } from './types';

export const RRSApprovalScreen = approvalScreen<PendingRRSItem>({
  title: 'Pending RRS Approval',
  load: async () => recordsIn((await GetPendingRRS()).payload?.recordsets?.[0]),
  id: 'RRSId',
  photo: null,
  name: titleOf,
  inColumns: true,
  details: [
    [
      'RRS ID',
      ({ RRSId, RRSNumber }) => (
        <DetailLink
          title={String(RRSNumber)}
          onPress={() => RootNavigation.navigate(Routes.CreateRRS, { mode: 'vw', rrsId: RRSId })}
        />
      ),
    ],
    ['RRS Title', ({ RRSTitle }) => inParts(RRSTitle)],
    [getBuLabel, 'OrganizationUnit'],
    ['Client', 'ClientName'],
    ['Project', 'ProjectName'],
    ['Hiring Manager', 'HiringManagerName'],
    ['No of Position', 'NoOfPositions'],
    ['Location', 'JobLocationName'],
    ['Billing Type', 'BillingType'],
    ['Hiring reason', 'HiringReasonName'],
    ['Initiated On', ({ RRSCreationDate }) => formatDate(RRSCreationDate, 'DD-MMM-YYYY', 'written')],
  ],
  searchBy: [
    'RRSNumber',
    'RRSTitle',
    'OrganizationUnit',
    'ClientName',
    'ProjectName',
    'HiringManagerName',
    'NoOfPositions',
    'JobLocationName',
    'BillingType',
    'HiringReasonName',
  ],
  selectsSeveral: true,
  comment: 'of screen',
  decide: (id, comment, isApprove) =>
    isApprove ? PostApproveRRSRequest(id, comment) : PostRejectRRSRequest(id, comment),
});
