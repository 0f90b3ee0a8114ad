import { at, call } from '@/core/call';

import type { HelpDeskRequest } from './types';

type Id = number | string;

const node = { base: 'NodeURL', as: 'node', overlay: true } as const;

export const GetHelpDeskRequestList = () =>
  call<HelpDeskRequest[]>({
    ...node,
    get: ({ EmployeeID, Employerid }) =>
      at`notification/GetHRHelpDeskNotification?employerId=${Employerid}&employeeId=${EmployeeID}`,
  });

export const GetHelpDeskRequestDetails = (requestId: Id, employeeId: Id) =>
  call<HelpDeskRequest[]>({
    ...node,
    get: at`notification/GetHelpdeskRequestDetails?helpdeskRequestId=${requestId}&employeeId=${employeeId}`,
  });

/** An answer with any payload means that the request was updated. */
export const PostUpdateHelpDeskRequest = (request: HelpDeskRequest, comments: string, status: string) =>
  call({
    ...node,
    post: 'notification/UpdateHelpDeskRequest',
    body: ({ EmployeeID, Employerid }) => ({
      HelpdeskRequestId: request.HelpdeskRequestId,
      EmployeeId: request.EmployeeId,
      RequestStatus: status,
      UpdatedBy: EmployeeID,
      HRComments: comments,
      RequestedFor: request.RequestedFor,
      SupportDocument: null,
      RequestDetails: request.RequestDetails,
      EmployerId: Employerid,
      RequestType: 'HelpdeskRequest',
      CategoryId: request.CategoryId,
      CategoryType: request.CategoryType,
    }),
  });
