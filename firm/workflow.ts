import { refuse, travel } from './kit';
import type { Person } from './people';
import type { Firm } from './state';

export interface Notice {
  firm: Firm;
  me: Person;
  id: number;
  comments: string;
  event?: number;
}

type Step = (notice: Notice) => void;
type Steps = Partial<Record<keyof typeof paths, Step>>;

/**
 * What a notice does to the request that it names, by its module and type: each area adds its own. A step refuses what
 * the person may not do (403) and what comes late or twice (409).
 */
export const workflow: Record<string, Steps> = {};

const paths = {
  NOTIFICATION: 'SendNotification',
  NOTIFICATIONONLY: 'SendEmailNotificationOnly',
  APPROVED: 'SendApprovalNotification',
  REJECTED: 'SendRejectionNotification',
  PULLBACK: 'SendPullbackNotification',
};

for (const [type, path] of Object.entries(paths) as [keyof typeof paths, string][]) {
  travel.post(`Notification/${path}`, ({ firm, me, body }) => {
    const step = body.NotificationType === type && workflow[body.ModulePageName]?.[type];
    if (!step) return refuse(400, 'There is no such step.');
    if (String(body.UpdatedBy) !== String(me.id)) return refuse(403, 'You can only act in your own name.');
    step({ firm, me, id: Number(body.RequestId), comments: body.Comments ?? '', event: body.EventId });
    return { Message: 'Notification sent.' };
  });
}
