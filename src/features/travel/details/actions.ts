import { rightsIn, yesOrNo } from '@/core/access';
import { TNEClaims } from '@/core/tne/claims';
import { removeFormat, toHundredths } from '@/core/money';
import { sameId } from '@/core/sameId';
import type { ClaimEntry, Id } from '@/core/types';

import type { TravelAdvance, TravelRequestView, TravelSchedule } from '../types';

const claims = {
  approveAuthority: TNEClaims.CNST_TRAVELREQUEST_APPROVAL_AUTH,
  canEditTravelReq: TNEClaims.CNST_EDIT_TRAVELREQUEST_DETAILS,
  isAdvanceAmountEditable: TNEClaims.CNST_VIEWTEAM_TRAVELREQUEST,
  isPaidAmountEditable: TNEClaims.CNST_ACCOUNT_PAID_AMOUNT,
  canISeeAckButton: TNEClaims.CNST_ACKNOWLEDGE_TRAVEL_REQUEST,
  showticketBooked: TNEClaims.CNST_TICKET_BOOKED,
  showAccommodationdone: TNEClaims.CNST_ACCOMMODATION_DONE,
  canIViewItineraryOptions: TNEClaims.CNST_VIEW_ITINERARYOPTIONS,
  canISeeNotifyMgrOption: TNEClaims.CNST_NOTIFY_MANAGER_FOR_OPTIONS,
};

export type Rights = Record<keyof typeof claims, boolean>;

/** What the signed-in user may do, unless others' claims are given. */
export const rightsOf = (granted?: ClaimEntry[]) => rightsIn(claims, granted);

/** What the user can do with the request as it is now. */
export function offersOf(request: TravelRequestView, rights: Rights, userId: Id) {
  const { IsSubmitted, IsApproved, IsRejected, IsCancelled, IsRequestCompleted, IsAcknowledged } = request;
  const isEnded = IsRejected || IsCancelled;
  const isMyTurn = !!request.CanIApproveReject;
  // A draft is also that of whoever raised it.
  const isOwn = sameId(request.SubmittedFor, userId) || (!IsSubmitted && sameId(request.SubmittedBy, userId));
  const isOwnAndUndecided = isOwn && !IsApproved && !request.IsL1Approved && !IsCancelled;
  return yesOrNo({
    edit:
      rights.canEditTravelReq &&
      !IsRejected &&
      !IsRequestCompleted &&
      (isOwnAndUndecided || (isMyTurn && !IsCancelled)),
    comment: rights.canEditTravelReq && isMyTurn && !IsRejected,
    cancel: IsSubmitted && !isEnded && !IsRequestCompleted && !rights.isPaidAmountEditable,
    decide: IsSubmitted && isMyTurn && rights.approveAuthority && !isEnded && !IsAcknowledged,
    acknowledge: IsSubmitted && IsApproved && rights.canISeeAckButton && !isEnded && !IsAcknowledged,
    pay: rights.isPaidAmountEditable && request.IsAdvRequired && !request.IsPaidRequest && !IsCancelled,
    bookTickets:
      rights.showticketBooked &&
      !rights.isPaidAmountEditable &&
      IsAcknowledged &&
      request.IsItineraryApproved &&
      !request.IsTicketBooked,
    bookStay:
      rights.showAccommodationdone &&
      !rights.isPaidAmountEditable &&
      request.IsAccommodationRequired &&
      IsAcknowledged &&
      !request.IsAccomodationDone,
    changeSanctioned: rights.isAdvanceAmountEditable && isMyTurn && !IsApproved && !IsRejected,
    changePaid: rights.isPaidAmountEditable && !request.IsPaidRequest,
    seeTickets: !rights.isPaidAmountEditable && request.IsTicketBooked,
  });
}

/** What the way to a journey's options is called; nothing for those who have no business there. */
export function itineraryButton(request: TravelRequestView, schedule: TravelSchedule, rights: Rights, userId: Id) {
  const { TravelIternary, IsApprovalPending, ApproverId } = schedule;
  const decidesOnIt = !!TravelIternary && [request.ReportingMgr, ApproverId].some((id) => sameId(id, userId));
  const maySee = rights.canISeeNotifyMgrOption || rights.canIViewItineraryOptions || decidesOnIt;
  if (!request.IsAcknowledged || !maySee) return '';
  const isSettled = (TravelIternary && !IsApprovalPending) || request.IsTicketBooked;
  return rights.canISeeNotifyMgrOption && !isSettled ? 'Add Itinerary Options' : 'View Itinerary Options';
}

/** The manager who is not the last to decide has an event of their own. */
export function decisionEvent(isApprove: boolean, { ReportingMgr, FunctionalMgr }: TravelRequestView, userId: Id) {
  const isReportingOnly = sameId(ReportingMgr, userId) && !sameId(FunctionalMgr, userId);
  return (isApprove ? 461 : 501) + Number(isReportingOnly);
}

/** The workflow in which a request is decided on. */
export const moduleOf = ({ TravelTypeId }: TravelRequestView, hasSeveralWorkflows: boolean) =>
  hasSeveralWorkflows && sameId(TravelTypeId, '152') ? 'TravelRequestInternational' : 'TravelRequest';

/** Amounts as they are typed. */
export interface AdvanceAmounts extends Pick<TravelAdvance, 'TravelAdvanceID' | 'AdvanceAmtRequired'> {
  AmountSanctioned: string;
  AmountPaid: string;
}

export interface AmountFault {
  words: string;
  /** The advance to look at. */
  id: Id;
}

const checks = {
  AmountSanctioned: {
    limit: 'AdvanceAmtRequired',
    /** Less than one whole unit is as good as nothing here. */
    isMissing: (amount: string) => !parseInt(amount.replaceAll(',', '')),
    missing: 'Please enter Advance Amount.',
    tooMuch: 'Advance Amount cannot be greater than Requested Amount',
  },
  AmountPaid: {
    limit: 'AmountSanctioned',
    isMissing: (amount: string) => !removeFormat(amount),
    missing: 'Please enter Paid Amount.',
    tooMuch: 'Paid Amount cannot be greater than Approved Amount',
  },
} as const;

/** What keeps the approved, or the paid, amounts from being sent. */
export function faultOf(amounts: AdvanceAmounts[], field: keyof typeof checks): AmountFault | undefined {
  const { limit, isMissing, missing, tooMuch } = checks[field];
  const isTooMuch = (one: AdvanceAmounts) =>
    !isMissing(one[field]) && toHundredths(one[field]) > toHundredths(one[limit]);
  const [empty, exceeding] = [amounts.findLast((one) => isMissing(one[field])), amounts.findLast(isTooMuch)];
  const wrong = exceeding ?? empty;
  return wrong && { words: empty ? missing : tooMuch, id: wrong.TravelAdvanceID };
}
