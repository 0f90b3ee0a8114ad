import { at, call } from '@/core/sending/call';
import type { Id } from '@/core/types';

import type { HelpDeskCategory, HelpDeskRequest, SupportContact } from './types';

/** What people turn to HR with is nobody else's business. */
const node = { base: 'NodeURL', as: 'node', overlay: true, private: true } as const;

export const GetSupportContacts = () =>
  call<SupportContact[]>({
    ...node,
    get: 'helpdesk/GetSupportcontactdetails?',
    query: ({ Employerid }) => ({ employerId: Employerid }),
  });

export const GetHelpDeskCategory = (type: string) =>
  call<HelpDeskCategory[]>({
    ...node,
    get: 'helpdesk/GetHelpdeskCategory',
    query: ({ Employerid }) => ({ employerId: Employerid, categoryType: type }),
  });

/** `document` is the content as Base64 text. */
export const insertRequestHelpDesk = (
  requestedFor: string,
  details: string,
  type: string,
  categoryId: Id,
  document: string,
) =>
  call({
    ...node,
    post: 'helpdesk/InsertHelpdeskRequest',
    body: ({ EmployeeID, Employerid }) => ({
      EmployeeId: EmployeeID,
      RequestedFor: requestedFor,
      SupportDocument: document,
      RequestDetails: details,
      RequestStatus: 'Submitted',
      CreatedBy: EmployeeID,
      EmployerId: Employerid,
      RequestType: 'HelpDeskRequest',
      CategoryId: categoryId,
      CategoryType: type,
    }),
  });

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
