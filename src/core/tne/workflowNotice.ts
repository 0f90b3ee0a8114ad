import type { Base } from '../client/processURL';
import { call } from '../sending/call';
import type { Id } from '../types';
import type { Credential } from '../user';

/** Moves a request on and tells the people concerned. What is left out is not sent. */
export interface WorkflowNotificationRequest {
  RequestId: Id;
  /** The workflow that it belongs to. */
  ModulePageName: string;
  NotificationType: keyof typeof paths;
  RequestRaisedFor: Id;
  /** The user's own when left out. */
  EmployerId?: Id;
  Comments?: string;
  EventId?: number;
  Level?: number;
}

const paths = {
  NOTIFICATION: 'Notification/SendNotification',
  /** Tells people of a request that moves no further by it. */
  NOTIFICATIONONLY: 'Notification/SendEmailNotificationOnly',
  APPROVED: 'Notification/SendApprovalNotification',
  REJECTED: 'Notification/SendRejectionNotification',
  PULLBACK: 'Notification/SendPullbackNotification',
};

/** A first submission starts the workflow; after a later one the people who have the request are only told. */
export const submissionType = (wasSubmitted: boolean) => (wasSubmitted ? 'NOTIFICATIONONLY' : 'NOTIFICATION');

export const sendWorkflowNotice = (
  notice: WorkflowNotificationRequest,
  { base = 'TravelAndExpenseURL', as = 'secure', overlay }: { base?: Base; as?: Credential; overlay?: boolean } = {},
) =>
  call({
    base,
    as,
    overlay,
    post: paths[notice.NotificationType],
    body: ({ EmployeeID, Employerid }) => ({
      RequestId: notice.RequestId,
      ModulePageName: notice.ModulePageName,
      NotificationType: notice.NotificationType,
      RequestRaisedFor: notice.RequestRaisedFor,
      EmployerId: notice.EmployerId ?? Employerid,
      UpdatedBy: EmployeeID,
      Comments: notice.Comments,
      EventId: notice.EventId,
      Level: notice.Level,
    }),
  });
