import { rightsIn, yesOrNo } from '@/core/access';
import { TNEClaims } from '@/core/tne/claims';
import { amountToChange } from '@/core/money';
import { sameId } from '@/core/sameId';
import type { getTNEConfig } from '@/core/tne/tneConfig';
import type { ClaimEntry, Id } from '@/core/types';

import { isPart, lacksParts, partsOf } from '../parts';
import type { ExpenseItem, ExpenseRequestView } from '../types';

export type Config = ReturnType<typeof getTNEConfig>;

const claims = {
  approveAuthority: TNEClaims.CNST_EXPENSEREQUEST_APPROVER,
  canEditExpenseReq: TNEClaims.CNST_EDIT_EXPENSEREQUEST_DETAILS,
  canISeeAckButton: TNEClaims.CNST_Acknowledge_EXPENSEREQUEST,
  canIPayAmount: TNEClaims.CNST_EXPENSE_PAID_AMOUNT,
  approvedAmtEditable: TNEClaims.CNST_VIEW_MY_EXPENSEREQUEST,
};

export type Rights = Record<keyof typeof claims, boolean>;

/** What the signed-in user may do, unless others' claims are given. */
export const rightsOf = (granted?: ClaimEntry[]) => rightsIn(claims, granted);

/** The claim that was asked for, with all that belong to it if it is divided. */
export interface OpenedClaim {
  claim: ExpenseRequestView;
  /** How it was raised: "1" for oneself, "2" for somebody else, "3" for a part of a divided claim. */
  kind: string;
  /** The numbers of all parts but the cancelled ones. */
  partIds: string;
  /** Colleagues who are to share it have no part yet. */
  lacksParts: boolean;
}

export function openedClaim(records: ExpenseRequestView[], id: Id): OpenedClaim | undefined {
  const claim = records.find(({ ExpenseId }) => sameId(ExpenseId, id)) ?? records[0];
  if (!claim) return undefined;
  const numbers = new Set(partsOf(records).map(({ CustomExpenseId }) => CustomExpenseId));
  const kind = isPart(claim) ? '3' : sameId(claim.SubmittedFor, claim.SubmittedBy) ? '1' : '2';
  return { claim, kind, partIds: [...numbers].join(','), lacksParts: lacksParts(claim, records) };
}

/** Who looks at the claim, and by which rules of the firm. */
export interface Viewer {
  rights: Rights;
  config: Config;
  userId: Id;
}

function stageOf(claim: ExpenseRequestView, { rights, config }: Viewer) {
  const { IsApproved, IsRejected, IsAcknowledged, IsPaidRequest, IsL1Approved, CanIApproveReject } = claim;
  const isUnpaid = IsApproved && !IsRejected && !IsPaidRequest;
  return {
    isMyTurn: rights.approvedAmtEditable && !IsApproved && !IsRejected && CanIApproveReject,
    mayAcknowledge: rights.canISeeAckButton && isUnpaid && !IsAcknowledged,
    mayPay: rights.canIPayAmount && isUnpaid && IsAcknowledged,
    /** Some firms let accounts prepare the payment after the first approval. */
    seesPaymentEarly:
      config.DisplayPaymentDetails.Visible && IsL1Approved && rights.canISeeAckButton && rights.canIPayAmount,
  };
}

/** What the user can do with the claim as it is now. */
export function offersOf({ claim, kind, lacksParts }: OpenedClaim, viewer: Viewer) {
  const { rights, config, userId } = viewer;
  const { RequestStatus, CanIApproveReject, IsRejected } = claim;
  const stage = stageOf(claim, viewer);
  // A draft for a colleague is also that of whoever raised it.
  const isRaiser = kind === '2' && RequestStatus === 'Saved As Draft' && sameId(claim.SubmittedBy, userId);
  const isOwner = isRaiser || sameId(claim.SubmittedFor, userId);
  const isUndecided = !claim.IsApproved && !IsRejected && !claim.IsL1Approved;
  const changesOwn = rights.canEditExpenseReq && isOwner && isUndecided && RequestStatus !== 'Cancelled';
  const isDivided = kind === '3' && RequestStatus === 'Submitted';
  return yesOrNo({
    edit: isDivided ? changesOwn && lacksParts : changesOwn || CanIApproveReject,
    decide: rights.approveAuthority && claim.IsSubmitted && !claim.IsAcknowledged && !IsRejected && CanIApproveReject,
    acknowledge: config.ShowAcknowledgeBtn.Visible && stage.mayAcknowledge,
    pay: config.ShowAmountPaidBtn.Visible && stage.mayPay,
    cancel:
      config.CancelExpenseReqBtn.Visible &&
      ['Submitted', 'Saved As Draft'].includes(RequestStatus) &&
      !CanIApproveReject, // the firm says who may
  });
}

/** What of an item the user can fill in, or see. */
export function itemOffersOf(item: ExpenseItem, claim: ExpenseRequestView, viewer: Viewer) {
  const { rights, config } = viewer;
  const { ApprovedAmount, DisplayPaymentDetails } = config;
  const { isMyTurn, mayAcknowledge, mayPay, seesPaymentEarly } = stageOf(claim, viewer);
  const isOpen = isOpenForDecision(item, config);
  const changesApproved = isMyTurn ? isOpen : ApprovedAmount.isEditable && (mayAcknowledge || mayPay);
  return yesOrNo({
    changesApproved,
    needsApproved: isMyTurn ? ApprovedAmount.Validations.Required || seesPaymentEarly : changesApproved,
    comment: rights.canEditExpenseReq && claim.CanIApproveReject && !claim.IsRejected && isOpen,
    seesPaymentEarly,
    seesPayment:
      item.Status === 'A' &&
      ((claim.IsAcknowledged && !DisplayPaymentDetails.Visible) || mayAcknowledge || seesPaymentEarly),
    changesPayment: rights.canIPayAmount && !claim.IsPaidRequest,
  });
}

/** In some firms, what was rejected once stays so. */
export const isOpenForDecision = ({ Status }: ExpenseItem, { ApproveRejectExpense }: Config) =>
  Status !== 'R' || !ApproveRejectExpense.isValidation;

/** What is typed and chosen for an item. Amounts are texts with commas. */
export interface ItemInput {
  /** The decision, until it is sent. */
  ApproveRejectFlag: '' | 'A' | 'R';
  /** What the item asked for then: the decision counts for nothing else. */
  decidedOn: string;
  ApprovedAmount: string;
  CurrencyCodeId: Id;
  PaidAmount: string;
  PaymentModeId: Id;
  PaymentRefNumber: string;
  BankTransCharges: string;
  AccountantNotes: string;
  /** The approver's. */
  Comments: string;
}

/** What stands in the fields of an item until something is typed. */
export function inputOf(
  { PaymentDetails: payment }: ExpenseItem,
  claim: ExpenseRequestView,
  rights: Rights,
): ItemInput {
  const approved = amountToChange(payment.AmountApproved);
  const isToPay = rights.canIPayAmount && !claim.IsPaidRequest;
  return {
    ApproveRejectFlag: '',
    decidedOn: '',
    ApprovedAmount: approved,
    CurrencyCodeId: sameId(payment.PaidCurrencyCodeId, 0) ? payment.ReqCurrencyCodeId : payment.PaidCurrencyCodeId,
    PaidAmount: amountToChange(payment.AmountPaid) || (isToPay ? approved : ''),
    PaymentModeId: sameId(payment.PaidPaymentModeId, 0) ? '' : payment.PaidPaymentModeId,
    PaymentRefNumber: payment.PaidRefNumber ?? '',
    BankTransCharges: amountToChange(payment.BankTransCharges),
    AccountantNotes: payment.Comments ?? '',
    Comments: '',
  };
}

/**
 * An item, for as long as it is the same one: what was typed for one that was taken out of the claim meanwhile must not
 * count for the next.
 */
export const keyOf = ({ PaymentDetails }: ExpenseItem) => String(PaymentDetails.ExpensePaymentId);

export type DecisionMark = 'Approved' | 'Rejected' | 'thumbs-up' | 'thumbs-down' | 'paid';

/** What the header of an item says about its decision. */
export function markOf(
  { Status }: ExpenseItem,
  flag: ItemInput['ApproveRejectFlag'],
  { IsSubmitted, IsPaidRequest, CanIApproveReject }: ExpenseRequestView,
): DecisionMark | undefined {
  if (!IsSubmitted) return undefined;
  if (CanIApproveReject && flag) return flag === 'A' ? 'Approved' : 'Rejected';
  if (Status === 'A') return !CanIApproveReject && IsPaidRequest ? 'paid' : 'thumbs-up';
  return Status === 'R' ? 'thumbs-down' : undefined;
}
