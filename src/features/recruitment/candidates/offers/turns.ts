import { sameId } from '@/core/sameId';
import type { Id } from '@/core/types';

import type { ProcessStatus } from '../menu/types';
import type { HiringApprovalDetails } from './types';

/** The places of the three approvals among the sets. */
const hiringApproval = 1;
const offerApproval = 2;
const hiring = 3;

/** The level at which recruitment takes over. */
const recruitmentLevel = 3;

const first = (sets: ProcessStatus | undefined, place: number) => sets?.[place]?.[0];

/** Whether a step has begun and is not approved. */
const isOpen = (sets: ProcessStatus, place: number) => {
  const step = first(sets, place);
  return !!step && !step.IsApprove;
};

/** Whether this person leads recruitment and has the candidate now. */
export function isRecruitmentManager(sets: ProcessStatus, me: Id) {
  const approver = first(sets, offerApproval)?.ApprovedByID;
  return Number(first(sets, hiringApproval)?.RoutingLevel) === recruitmentLevel && sameId(approver, me);
}

export const hasCommentBox = (sets: ProcessStatus) => isOpen(sets, offerApproval);

/** Whether the one who hires the candidate can be reminded of it. */
export const canRemind = (record: HiringApprovalDetails, sets: ProcessStatus, isManager: boolean) =>
  isManager &&
  isOpen(sets, hiring) &&
  Number(record.RoutingLevel) === recruitmentLevel &&
  String(record.STATUS).toLowerCase() === 'pendingforaction';

/** As whom somebody decides, and whether it takes a remark: who is named in an open step needs none. */
export function approverIn(sets: ProcessStatus | undefined, me: Id) {
  const own = [hiringApproval, hiring].map((place) => {
    const step = first(sets, place);
    return step && sameId(step.ApprovedByID, me) ? step : undefined;
  });
  const last = own[1] ?? own[0];
  return { title: own[0] ? 'Hiring Approvals' : 'Offer Approvals', needsRemark: !last || !!last.IsApprove };
}
