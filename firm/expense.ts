/*
 * Keeps the expense claims of each firm and answers the calls that list, show, store, decide and
 * pay them. Handlers on `travel` read claims or write their records and items, while handlers on
 * `workflow` move a claim on: to its approvers, through their approvals, to acknowledgement and
 * payment, or to an early end. Both work on the same objects, found through `claims(firm)`. The
 * order matters: items are decided or their payments entered by `Expense/UpdateExpensePayments`
 * first, and only then does a notice move the claim, after checking those items. The status shown
 * is never stored but worked out from the claim's flags.
 */
import dayjs from 'dayjs';

import { removeFormat, toHundredths, total } from '@/core/money';
import type {
  ExpenseItem,
  ExpensePaymentUpdate,
  ExpenseRequestRecord,
  ExpenseRequestView,
  PaymentDetails,
} from '@/features/expense/types';

import { addDocument } from './documents';
import { day, newId, perFirm, refuse, stamp, travel } from './kit';
import { limits, searched, textOf } from './lookups';
import { people, type Person } from './people';
import { may, needs } from './rights';
import { reportees, type Firm } from './state';
import { journeys } from './travel';
import { waiting } from './waiting';
import { workflow, type Notice } from './workflow';

/**
 * The outward list of expenses is held as `items`, and `viewOf` gives it back its outward name.
 * How far a claim has come lies only in the flags below, which `statusOf` turns into words.
 */
interface Claim extends Omit<ExpenseRequestRecord, 'ExpenseTypeList' | 'EditedBy'> {
  number: string;
  on: string;
  items: ExpenseItem[];
  /** Its first notice has come; until then it is a draft. */
  isWithApprover: boolean;
  /** How many of its approvers have approved it. */
  approvals: number;
  /**
   * Final once set: no step clears it, and `alive` and `stillOpenFor` refuse further changes.
   */
  end?: 'Rejected' | 'Cancelled';
  /**
   * Set after full approval; `stillToPay` lets nobody pay before it.
   */
  isAcknowledged?: boolean;
  isPaid?: boolean;
}

/**
 * Ids come as text in a query and as numbers in a record, so both are compared as text: 7 and '7'
 * are the same.
 */
const isSame = (one: unknown, other: unknown) => String(one) === String(other);

/**
 * Compares with whom the claim is for, not with who raised it. `refuse` ends the call, so callers
 * always get a person.
 */
const ownerOf = (firm: Firm, claim: Claim) =>
  firm.people.find(({ id }) => isSame(id, claim.SubmittedFor)) ?? refuse(404, 'There is no such employee.');

/** The manager, and the manager's manager if there is one. */
function approversOf(firm: Firm, claim: Claim) {
  // Worked out anew at each call, so a change of manager also changes who decides on claims that
  // are still open.
  const { manager } = ownerOf(firm, claim);
  const above = firm.people.find(({ id }) => id === manager)?.manager;
  // The order is the order of approval, and `claim.approvals` is used as an index into it.
  // Somebody without a manager gets an empty list, since no id equals undefined.
  return [manager, above].filter((id) => id !== undefined);
}

/**
 * With two approvers, two approvals are needed. With none, 0 >= 0 holds and the claim counts as
 * approved as soon as it is submitted.
 */
const isApproved = (firm: Firm, claim: Claim) =>
  claim.isWithApprover && claim.end !== 'Rejected' && claim.approvals >= approversOf(firm, claim).length;

/**
 * With 0 approvals it is the manager's turn, with 1 the next manager's. After the last approval
 * the index lies past the end and gives undefined, which is nobody's id.
 */
const isTurnOf = (firm: Firm, me: Person, claim: Claim) =>
  claim.isWithApprover && !claim.end && approversOf(firm, claim)[claim.approvals] === me.id;

/**
 * The order of the tests decides: a cancelled draft is 'Cancelled' and not a draft, and a paid
 * claim, which has approvals too, is 'Completed' before they are looked at.
 */
function statusOf(firm: Firm, claim: Claim) {
  if (claim.end) return claim.end;
  if (!claim.isWithApprover) return 'Saved As Draft';
  if (claim.isPaid) return 'Completed';
  // No approvals give 'Submitted', one or more give 'In-Process'. A claim without approvers goes
  // straight to 'In-Process'.
  return claim.approvals || isApproved(firm, claim) ? 'In-Process' : 'Submitted';
}

/**
 * `claims` is defined near the end of the file. That works because it is read only when a call
 * comes in, so nothing above its definition may use it while the module loads.
 */
const claimOf = (firm: Firm, id: number | string) =>
  claims(firm).find((claim) => isSame(claim.ExpenseId, id)) ?? refuse(404, 'Request not found.');

/**
 * The root of a divided claim has no `RootExpenseId`, and the other parts carry the root's id. For
 * root 207 this takes in both 207 and 208.
 */
const isPartOf = (root: Claim) => (claim: Claim) => claim === root || claim.RootExpenseId === root.ExpenseId;

/** Those who may withdraw a claim: whom it is for, and who has raised it. */
const isOwn = (me: Person, { SubmittedFor, SubmittedBy }: Claim) =>
  [SubmittedFor, SubmittedBy].some((id) => isSame(id, me.id));

// Reading

const inLists: Record<string, (firm: Firm, me: Person, claim: Claim) => boolean> = {
  // One's own claims, and those raised for others unless they are parts of a divided claim.
  // Whoever raised 207 and its part 208 for a colleague sees 207 here; the colleague sees 208.
  E: (_, me, claim) => isSame(claim.SubmittedFor, me.id) || (isOwn(me, claim) && !claim.RootExpenseId),
  // Drafts stay hidden from managers. An approver sees the claim even where its owner is not among
  // the reportees, and goes on seeing it after deciding.
  M: (firm, me, claim) =>
    claim.isWithApprover &&
    (reportees(firm, me).includes(ownerOf(firm, claim)) || approversOf(firm, claim).includes(me.id)),
  A: (_, me, { isWithApprover }) => isWithApprover && may(me, 'TE021'),
  // Holds what is fully approved or rejected; claims still being decided and cancelled ones stay
  // out.
  F: (firm, me, claim) => may(me, 'TE022') && (isApproved(firm, claim) || claim.end === 'Rejected'),
};

/**
 * Whatever one of the lists would show may also be opened, so widening a list above widens the
 * right to read as well.
 */
const mayRead = (firm: Firm, me: Person, claim: Claim) =>
  isOwn(me, claim) || Object.values(inLists).some((isIn) => isIn(firm, me, claim));

// Counts with the same test as the 'PE' filter below, so that the number and that list agree.
waiting(
  'Travel & Expense',
  'Expense Request',
  (firm, me) => claims(firm).filter((claim) => isTurnOf(firm, me, claim)).length,
);

/**
 * 1240 with 'EUR' becomes 'EUR 1,240.00'. Without a currency, `trim` takes away the blank left in
 * front.
 */
const inWords = (currency: string | undefined, amount: number) =>
  `${currency ?? ''} ${amount.toLocaleString('en-GB', { minimumFractionDigits: 2, maximumFractionDigits: 2 })}`.trim();

travel.get('Expense/GetAllExpense', ({ firm, me, query }) => {
  const isIn = inLists[query.viewType] ?? refuse(400, 'There is no such list.');
  // The lists that go beyond one's own claims belong to one firm; asking for another firm's gives
  // an empty list, not an error.
  if (query.viewType !== 'E' && !isSame(query.employerId, firm.id)) return [];
  // 'PE' replaces the test of the chosen list by "my turn to decide", but the list must still be a
  // known one. The amount shown is the sum over all items, with the currency of the first.
  return claims(firm)
    .filter((claim) => (query.filterType === 'PE' ? isTurnOf(firm, me, claim) : isIn(firm, me, claim)))
    .map((claim) => {
      // In one's own list the name is left empty for claims that are for oneself, so only
      // colleagues are named there.
      const isForMe = query.viewType === 'E' && isSame(claim.SubmittedFor, me.id);
      return {
        ExpenseId: claim.ExpenseId,
        ClaimNumber: claim.number,
        AppliedOn: claim.on,
        RequestStatus: statusOf(firm, claim),
        RequestedBy: firm.people.find(({ id }) => isSame(id, claim.SubmittedBy))?.name ?? '',
        RequestedFor: isForMe ? '' : ownerOf(firm, claim).name,
        ConvertedAmount: inWords(
          claim.items[0]?.PaymentDetails.ReqCurrencyCodeText,
          total(claim.items.map(({ PaymentDetails }) => PaymentDetails.ConvertedAmount)),
        ),
      };
    });
});

const viewOf = (firm: Firm, me: Person, claim: Claim): ExpenseRequestView => {
  // Takes the working fields out, so that `record` holds only what goes out under its own name. A
  // field added to `Claim` must be taken out here too, or it is sent along.
  const { number, on, items, isWithApprover, approvals, end, isAcknowledged, isPaid, ...record } = claim;
  const owner = ownerOf(firm, claim);
  return {
    ...record,
    CustomExpenseId: number,
    RequestStatus: statusOf(firm, claim),
    EmployeeName: owner.name,
    EmploymentNumber: owner.number,
    EmpDesignation: owner.designation,
    DeptName: owner.unit,
    CustomTravelRequestId: journeys(firm).find(({ id }) => id === claim.TravelRequestId)?.number ?? null,
    CreatedBy: claim.SubmittedBy,
    ApprovalLevel: approvals,
    IsSubmitted: isWithApprover ? 1 : 0,
    IsL1Approved: approvals > 0,
    IsApproved: isApproved(firm, claim),
    IsRejected: end === 'Rejected',
    IsAcknowledged: !!isAcknowledged,
    IsPaidRequest: !!isPaid,
    CanIApproveReject: isTurnOf(firm, me, claim),
    ExpenseTypeList: items,
  };
};

/** All parts of a divided claim, the raiser's own first, whichever was asked for. */
travel.get('Expense/ViewExpenseRequestDetails', ({ firm, me, query }) => {
  // The right to read is checked for the claim asked for; whoever may read one part gets all of
  // them.
  const claim = claimOf(firm, query.ExpenseRequestId);
  if (!mayRead(firm, me, claim)) return refuse(403, 'You are not allowed to see this request.');
  const root = claim.RootExpenseId ? claimOf(firm, claim.RootExpenseId) : claim;
  const parts = claims(firm).filter(isPartOf(root));
  // `filter` has made a new array, so sorting it leaves the order of the stored claims alone. The
  // root comes first because it is stored before its parts and so is expected to have the lowest
  // id.
  return parts.sort((one, other) => one.ExpenseId - other.ExpenseId).map((part) => viewOf(firm, me, part));
});

// Gives one row for each item of the claims for the same journey, drafts and ended claims
// included. The status in a row is that of the whole claim, not of the item.
travel.get('Expense/GetPreviousExpenseRequest', ({ firm, me, query }) =>
  claims(firm)
    .filter((claim) => isOwn(me, claim) && isSame(claim.TravelRequestId, query.travelId))
    .flatMap((claim) =>
      claim.items.map(({ ExpenseFromDate, ExpenseTypeText, PaymentDetails: payment }) => ({
        CustomExpenseId: claim.number,
        ExpenseFromDate,
        ExpenseType: ExpenseTypeText,
        RequestedAmount: inWords(payment.ReqCurrencyCodeText, removeFormat(payment.ConvertedAmount)),
        AmountApproved: inWords(payment.ReqCurrencyCodeText, removeFormat(payment.AmountApproved)),
        ExpenseStatus: statusOf(firm, claim),
      })),
    ),
);

/** What one unit is worth in euros. */
const worth: Record<string, number> = { EUR: 1, GBP: 1.15, USD: 0.92, INR: 0.011 };

travel.get('Expense/GetConvertedCurrency', ({ query }) => {
  // A missing code finds nothing in `worth` and is refused like an unknown one; small letters are
  // accepted.
  const [from, to] = [query.fromCurrency, query.toCurrency].map(
    (code) => worth[code?.toUpperCase()] ?? refuse(400, 'There is no such currency.'),
  );
  // Only the form is checked: four digits, a month such as Mar, two digits. The rate does not
  // depend on the day.
  if (!/^\d{4}-[A-Z][a-z]{2}-\d{2}$/.test(query.currencyDate)) return refuse(400, 'There is no such day.');
  // Both worths are in euros, so their quotient is the rate: USD to INR is 0.92 / 0.011 = 83.6364.
  // Six significant digits, rather than fixed decimals, keep small rates exact: the other way
  // round it is 0.0119565.
  return { ConvertedRate: Number((from / to).toPrecision(6)) };
});

travel.get('Expense/GetMedicalExpenseBal', ({ firm, me, query }) => {
  const isMeant = (type: unknown) => isSame(type, query.subExpenseTypeId);
  const limit = limits.find((row) => isSame(row.LevelID, query.levelWiseExpenseID) && isMeant(row.SubExpenseTypeID));
  // Claims use up the balance from the moment they are submitted, before any decision. Drafts do
  // not count, and a rejected or cancelled claim gives its amount back.
  const spent = claims(firm)
    .filter((claim) => isSame(claim.SubmittedFor, me.id) && claim.isWithApprover && !claim.end)
    .flatMap(({ items }) => items.filter((item) => isMeant(item.InsuranceTypeId)))
    .map(({ PaymentDetails }) => PaymentDetails.ConvertedAmount);
  // With a limit of 300 and 312.75 spent the balance is 0, not negative. An empty list says that
  // there is no limit for this type and level.
  return limit ? [{ BalanceAmount: Math.max(0, limit.MaxLimit - total(spent)) }] : [];
});

// Storing

const unpaid = {
  AmountPaid: 0,
  PaidCurrencyCodeId: 0,
  PaidCurrencyCodeText: '',
  PaidPaymentModeId: 0,
  PaidPaymentModeText: '',
  PaidRefNumber: null,
  BankTransCharges: null,
  Comments: null,
};

/** The words for what is chosen by its type, each beside its id. */
const textsOf = (firm: Firm, item: object) =>
  Object.fromEntries(
    Object.entries(item)
      .filter(([key, id]) => /(Mode|Class|Category|Type|Name)Id$/.test(key) && id)
      .map(([key, id]) => [
        key === 'ProjectNameId' ? 'ProjectNameIdText' : key.replace(/Id$/, 'Text'),
        textOf(firm, id),
      ]),
  );

/** What the firm keeps of an item. An approver who edits a claim leaves the decisions on it as they are. */
function kept(firm: Firm, sent: any, SeqNo: number, before: ExpenseItem[], isByApprover: boolean): ExpenseItem {
  const { PaymentDetails: payment, IsCostCenterPresent, ...item } = sent;
  const { TotalExpenseAmount, BalanceAmount, ...amounts } = payment;
  // Items are recognised by the id of their payment, and only among those the claim already has.
  const known = before.find((one) => isSame(one.PaymentDetails.ExpensePaymentId, payment.ExpensePaymentId));
  // An item without an id is a new one and gets an id below; an id that this claim does not know
  // is refused.
  if (!known && payment.ExpensePaymentId) refuse(400, 'This expense belongs to another request.');
  // When the owner edits, this is undefined, so status and approved amount fall back to 'P' and 0
  // and the item must be decided again. The approvers' comments stay in both cases.
  const decided = isByApprover ? known : undefined;
  // Keeps the day and drops the time of day. Text that does not begin with a year, or is missing,
  // becomes empty.
  const date = (text: string) => (/^\d{4}-/.test(text) ? stamp(dayjs(text.slice(0, 10))) : '');
  // What stands later wins, so the texts, status, dates and ids worked out here replace any that
  // were sent under the same names.
  return {
    ...item,
    ...textsOf(firm, item),
    SeqNo,
    Status: decided?.Status ?? 'P',
    ApproverComments: known?.ApproverComments ?? null,
    ExpenseFromDate: date(item.ExpenseFromDate),
    ExpenseTillDate: date(item.ExpenseTillDate),
    PaymentDetails: {
      ...unpaid,
      ...amounts,
      BillDate: date(payment.BillDate),
      ExpensePaymentId: known?.PaymentDetails.ExpensePaymentId ?? newId(),
      AmountApproved: decided?.PaymentDetails.AmountApproved ?? 0,
      PaymentModeText: textOf(firm, payment.PaymentModeId),
      TxnCurrencyCodeText: textOf(firm, payment.TxnCurrencyCodeId),
      ReqCurrencyCodeText: textOf(firm, payment.ReqCurrencyCodeId),
    },
  };
}

/** Ends what somebody may not change, or not any more. */
function stillOpenFor(firm: Firm, me: Person, claim: Claim) {
  // Must come first: the second approver edits when there is already one approval, which the last
  // test would refuse.
  if (isTurnOf(firm, me, claim)) return;
  if (!isOwn(me, claim)) refuse(403, 'You are not allowed to change this request.');
  // Owner and raiser may change a claim, even a submitted one, until the first approval.
  if (claim.end || claim.approvals || isApproved(firm, claim)) refuse(409, 'This request can no longer be changed.');
}

travel.post('Expense/UpdateExpenseRequest', ({ firm, me, body }) => {
  // Who raised the claim and its id are taken out here, so that `Object.assign` below cannot
  // overwrite them.
  const { ExpenseTypeList, EditedBy, SubmittedBy, ExpenseId, ...sent }: ExpenseRequestRecord = body;
  const claim = claimOf(firm, ExpenseId);
  stillOpenFor(firm, me, claim);
  // The approvers follow from whom the claim is for, so that person stays fixed once it is stored.
  if (!isSame(sent.SubmittedFor, claim.SubmittedFor)) return refuse(403, 'This request is for somebody else.');
  const isByApprover = isTurnOf(firm, me, claim);
  // All items are checked before the claim is touched, so a refusal leaves it as it was. Items
  // missing from the list sent are dropped, and the rest are numbered anew from 1.
  const items = ExpenseTypeList.map((item, i) => kept(firm, item, i + 1, claim.items, isByApprover));
  // Changes the stored object itself. `IsSubmitted` is taken over here too, and `submit` reads it
  // when the notice comes.
  Object.assign(claim, sent, { items });
  return claim.ExpenseId;
});

travel.post('Expense/SaveExpenseRequest', ({ firm, me, body }) => {
  needs(me, 'TE023');
  const { ExpenseTypeList, EditedBy, ...sent }: ExpenseRequestRecord = body;
  if (!isSame(sent.SubmittedFor, me.id)) {
    // Claiming for a colleague needs the right and the colleague in one of the two searches;
    // without the right the list is empty and anybody else is refused.
    const colleagues = may(me, 'TE024') ? [...searched(firm, me, 'M'), ...searched(firm, me, 'A')] : [];
    if (!colleagues.some(({ id }) => isSame(id, sent.SubmittedFor))) {
      return refuse(403, 'You cannot claim for this colleague.');
    }
  }
  if (!ExpenseTypeList.length) return refuse(400, 'Please add atleast one expense.');
  // A part can be added only while its root may still be changed by the same person.
  if (sent.RootExpenseId) stillOpenFor(firm, me, claimOf(firm, sent.RootExpenseId));

  // `slice(4)` cuts off 'EXP-'. If the highest number is 236, the new claim becomes EXP-0237;
  // where the only claim is EXP-0042, the floor of 100 leads to EXP-0101.
  const last = Math.max(100, ...claims(firm).map(({ number }) => Number(number.slice(4))));
  // Starts as a draft, even if it was sent as submitted; the notice that follows moves it on. Id
  // and raiser stand after `...sent`, so they are set here whatever was sent.
  const claim: Claim = {
    ...sent,
    ExpenseId: newId(),
    SubmittedBy: me.id,
    number: `EXP-${String(last + 1).padStart(4, '0')}`,
    on: stamp(dayjs()),
    items: ExpenseTypeList.map((item, i) => kept(firm, item, i + 1, [], false)),
    isWithApprover: false,
    approvals: 0,
  };
  // Newest first; the lists above keep this order.
  claims(firm).unshift(claim);
  return claim.ExpenseId;
});

// Deciding and paying

const alive = (claim: Claim) => {
  if (claim.end) refuse(409, `This request was ${claim.end.toLowerCase()}.`);
};

/**
 * Shared by the decision on single items and by the notice that closes it, so both have the same
 * preconditions.
 */
function stillToDecideFor(firm: Firm, me: Person, claim: Claim) {
  needs(me, 'TE027');
  alive(claim);
  // Somebody who has already decided hears that, instead of being told they are no approver: with
  // one approval the manager has place 0, and 0 < 1. Others get -1 and go on to the next test.
  const place = approversOf(firm, claim).indexOf(me.id);
  if (place >= 0 && place < claim.approvals) refuse(409, 'You have already approved this request.');
  if (!isTurnOf(firm, me, claim)) refuse(403, 'Only the approver can decide on this request.');
}

/**
 * Guards both the entering of payments and the notice that closes them, so payments can be
 * corrected until that notice has come.
 */
function stillToPay(firm: Firm, me: Person, claim: Claim) {
  needs(me, 'TE029');
  alive(claim);
  if (claim.isPaid) refuse(409, 'This request is already paid.');
  if (!isApproved(firm, claim) || !claim.isAcknowledged) refuse(409, 'This request is not ready to be paid.');
}

function decide(item: ExpenseItem, row: ExpensePaymentUpdate, me: Person) {
  const payment = item.PaymentDetails;
  // A row without a decision leaves its item as it is.
  if (!row.ApproveReject) return;
  // Compared in hundredths, so that neither the format of the amounts nor fractions decide;
  // exactly the amount asked for is accepted.
  if (row.ApproveReject === 'A' && toHundredths(row.AmountApproved) > toHundredths(payment.ConvertedAmount)) {
    refuse(400, 'This is more than was asked for.');
  }
  item.Status = row.ApproveReject;
  // An approver may grant less than was asked for; a rejected item is always worth 0.
  payment.AmountApproved = row.ApproveReject === 'A' ? removeFormat(row.AmountApproved) : 0;
  // Who decides again before it is sent on replaces what was said at first.
  const others = (item.ApproverComments ?? '').split('<br/>').filter((line) => line && !line.startsWith(me.name));
  item.ApproverComments = [...others, `${me.name} : ${row.ApproverComments ?? ''}`].join('<br/>');
}

function pay(firm: Firm, payment: PaymentDetails, row: ExpensePaymentUpdate) {
  // The ceiling is what was approved, not what was asked for.
  if (toHundredths(row.AmountPaid) > toHundredths(payment.AmountApproved)) {
    refuse(400, 'This is more than was approved.');
  }
  // A currency id other than 0 is what marks the payment as entered when the closing notice is
  // checked.
  Object.assign(payment, {
    AmountPaid: removeFormat(row.AmountPaid),
    PaidCurrencyCodeId: Number(row.PaidCurrencyCodeId),
    PaidCurrencyCodeText: textOf(firm, row.PaidCurrencyCodeId),
    PaidPaymentModeId: Number(row.PaidPaymentModeId),
    PaidPaymentModeText: textOf(firm, row.PaidPaymentModeId),
    PaidRefNumber: row.PaidRefNumber,
    BankTransCharges: removeFormat(row.BankTransCharges),
    Comments: row.Comments,
  });
}

travel.post('Expense/UpdateExpensePayments', ({ firm, me, body }) => {
  const rows: ExpensePaymentUpdate[] = body;
  // The first row names the claim. An empty list names none and ends here with 404.
  const claim = claimOf(firm, rows[0]?.ExpenseId);
  // The call is a decision only if all its rows come from a manager; a single other row makes it a
  // payment, with the rights that needs.
  const isDecision = rows.every(({ IsManager }) => IsManager);
  if (isDecision) stillToDecideFor(firm, me, claim);
  else stillToPay(firm, me, claim);
  for (const row of rows) {
    const item = claim.items.find(({ PaymentDetails }) =>
      isSame(PaymentDetails.ExpensePaymentId, row.ExpensePaymentId),
    );
    // Each row must name the same claim as the first and an item of it.
    if (!item || !isSame(row.ExpenseId, claim.ExpenseId))
      return refuse(400, 'This expense belongs to another request.');
    // Only approved items are paid, and rows for others are passed over. The claim itself does not
    // move here: that takes a notice.
    if (isDecision) decide(item, row, me);
    else if (item.Status === 'A') pay(firm, item.PaymentDetails, row);
  }
  return { Message: 'Expenses updated.' };
});

type Move = (claim: Claim, notice: Notice) => void;
/**
 * Turns a move into a handler for notices by finding the claim the notice names; an unknown id
 * ends with 404 before the move starts.
 */
const step = (move: Move) => (notice: Notice) => move(claimOf(notice.firm, notice.id), notice);

/** Saving a draft sends this too; it stays one. */
const submit: Move = (claim, { firm, me }) => {
  if (claim.isWithApprover) refuse(409, 'This request is already submitted.');
  stillOpenFor(firm, me, claim);
  // Relies on the record being stored before the notice comes: `IsSubmitted` 0 leaves a draft, 1
  // hands it to the approvers.
  claim.isWithApprover = !!claim.IsSubmitted;
};

/**
 * Changes nothing; it only refuses the notice if the claim is a draft or the sender may not change
 * it any more.
 */
const tell: Move = (claim, { firm, me }) => {
  if (!claim.isWithApprover) refuse(409, 'This request is a draft.');
  stillOpenFor(firm, me, claim);
};

const approve: Move = (claim, { firm, me }) => {
  stillToDecideFor(firm, me, claim);
  // One approved item is enough, and the others may be rejected. The second approver finds the
  // first one's decisions still on the items and may approve without changing them.
  if (!claim.items.some(({ Status }) => Status === 'A')) refuse(409, 'No expense of this request is approved.');
  // Passes the turn on: from 0 to 1 the next approver is asked, and from 1 to 2 of two the claim
  // is approved.
  claim.approvals++;
};

const reject: Move = (claim, { firm, me }) => {
  stillToDecideFor(firm, me, claim);
  // A single approved or undecided item stands in the way; a claim rejected only in part goes on
  // through `approve`.
  if (claim.items.some(({ Status }) => Status !== 'R')) refuse(409, 'Not all expenses of this request are rejected.');
  claim.end = 'Rejected';
};

const cancel: Move = (claim, { firm, me }) => {
  if (!isOwn(me, claim)) refuse(403, 'You are not allowed to cancel this request.');
  alive(claim);
  // Drafts and submitted claims can be withdrawn until the first approval.
  if (claim.approvals || isApproved(firm, claim)) refuse(409, 'This request can no longer be cancelled.');
  claim.end = 'Cancelled';
};

// Each key is a kind of notice. The handlers check everything before they change the claim, so a
// refused notice leaves no trace on it.
workflow.ExpenseRequest = {
  NOTIFICATION: step(submit),
  NOTIFICATIONONLY: step(tell),
  APPROVED: step(approve),
  REJECTED: step(reject),
  PULLBACK: step(cancel),
};

/** Takes a colleague out of a divided claim. */
workflow.ExpenseRequestSplit = {
  PULLBACK: step((claim, notice) => {
    // The root cannot be withdrawn this way. For a part the rules of `cancel` hold, and the other
    // parts stay as they are.
    if (!claim.RootExpenseId) refuse(409, 'This is no part of another request.');
    cancel(claim, notice);
  }),
};

workflow.ExpenseRequestAcknowledged = {
  NOTIFICATIONONLY: step((claim, { firm, me }) => {
    needs(me, 'TE028');
    alive(claim);
    // Comes between approval and payment, and only once.
    if (!isApproved(firm, claim)) refuse(409, 'This request is not approved yet.');
    if (claim.isAcknowledged) refuse(409, 'This request is already acknowledged.');
    claim.isAcknowledged = true;
  }),
};

workflow.ExpensePayment = {
  NOTIFICATIONONLY: step((claim, { firm, me }) => {
    stillToPay(firm, me, claim);
    // Rejected items need no payment; an approved one is open while its currency id is still 0.
    const isOpen = ({ Status, PaymentDetails }: ExpenseItem) => Status === 'A' && !PaymentDetails.PaidCurrencyCodeId;
    if (claim.items.some(isOpen)) refuse(409, 'The payment is not entered yet.');
    claim.isPaid = true;
  }),
};

// What the firm begins with

type Amount = [currency: number, amount: number];

/**
 * Days count from today, so -7 is a week ago. `spent` is what was paid on the spot and `requested`
 * what is claimed for it: 100 GBP spent, 115 EUR claimed. Without `spent` both are the same.
 */
const expense = (
  firm: Firm,
  ExpenseTypeId: number,
  [from, till]: [number, number],
  requested: Amount,
  { spent = requested, ...rest }: Partial<ExpenseItem> & { spent?: Amount; isMaxLimitExceed?: boolean } = {},
): ExpenseItem => {
  // This flag belongs to the payment, so it is kept out of the item's own fields.
  const { isMaxLimitExceed = false, ...item } = rest;
  return {
    SeqNo: 1,
    Status: 'P',
    ExpenseTypeId,
    ExpenseTypeText: textOf(firm, ExpenseTypeId),
    ExpenseFromDate: stamp(day(from)),
    ExpenseTillDate: stamp(day(till)),
    CostCenter: '',
    CostCenterDept: '',
    ProjectRegion: '',
    Comments: '',
    ApproverComments: null,
    DocumentList: [],
    ...item,
    ...textsOf(firm, item),
    PaymentDetails: {
      ...unpaid,
      ExpensePaymentId: newId(),
      PaymentModeId: 102,
      PaymentModeText: textOf(firm, 102),
      TxnCurrencyCodeId: spent[0],
      TxnCurrencyCodeText: textOf(firm, spent[0]),
      AmountTransaction: spent[1],
      BillDate: stamp(day(till)),
      ReqCurrencyCodeId: requested[0],
      ReqCurrencyCodeText: textOf(firm, requested[0]),
      ConvertedAmount: requested[1],
      isMaxLimitExceed,
      AmountApproved: 0,
    },
  };
};

/** Marks all items as far as the claim has come. */
function settle(firm: Firm, claim: Claim): Claim {
  // Derives the items' states from the claim's flags, so the two agree. A claim without approvals
  // or rejection keeps its items undecided.
  claim.items.forEach((item, i) => {
    const payment = item.PaymentDetails;
    item.SeqNo = i + 1;
    if (claim.end === 'Rejected') {
      item.Status = 'R';
      item.ApproverComments = `${people.tobias.name} : Please send the receipt, too`;
    } else if (claim.approvals) {
      item.Status = 'A';
      payment.AmountApproved = payment.ConvertedAmount;
      const words = inWords(payment.ReqCurrencyCodeText, removeFormat(payment.ConvertedAmount));
      item.ApproverComments = `${people.tobias.name} : All right Approved Amount : ${words}`;
    }
    // Must follow the approval above: `pay` refuses more than `AmountApproved`, which is 0 until
    // then.
    if (claim.isPaid) {
      pay(firm, payment, {
        AmountPaid: payment.AmountApproved,
        PaidCurrencyCodeId: payment.ReqCurrencyCodeId,
        PaidPaymentModeId: 101,
        PaidRefNumber: `SEPA-${claim.ExpenseId}-${item.SeqNo}`,
        Comments: '',
      } as ExpensePaymentUpdate);
    }
  });
  return claim;
}

/**
 * Without `rest` the claim is submitted and undecided. `rest` comes last to override that, and
 * `settle` then sees the final flags. The number follows from the id: 42 gives EXP-0042.
 */
const claim = (
  firm: Firm,
  [id, daysAgo]: [id: number, daysAgo: number],
  person: Person,
  Purpose: string,
  items: ExpenseItem[],
  rest: Partial<Claim> = {},
) =>
  settle(firm, {
    RootExpenseId: null,
    RequestRaisedBy: null,
    EmployeeID: null,
    ProjectID: null,
    ExpensePercentage: null,
    ExpenseId: id,
    IsAdvanceRequest: false,
    CostCenter: '',
    Purpose,
    SubmittedFor: person.id,
    SubmittedBy: person.id,
    IsSubmitted: 1,
    EmployerId: firm.id,
    TravelRequestId: 0,
    number: `EXP-${String(id).padStart(4, '0')}`,
    on: stamp(day(-daysAgo).hour(9)),
    items,
    isWithApprover: true,
    approvals: 0,
    ...rest,
  });

const [EUR, GBP] = [111, 112];
const train = { TravelModeId: 202, TravelClassId: 221 };
/**
 * Two is the longest chain `approversOf` can give, so this is full approval for anybody.
 */
const approved = { approvals: 2 };
const paid = { approvals: 2, isAcknowledged: true, isPaid: true };

/**
 * New claims are put into the array this gives, so it has to be the same one at each call for a
 * firm. The entries stand newest first, as `unshift` keeps them.
 */
export const claims = perFirm((firm): Claim[] => {
  const { noor, maximiliane, kwame, amal, ilse, idris, carys } = people;
  if (firm.customerNumber === '100') {
    const taxi = expense(firm, 703, [-3, -3], [EUR, 24.5], { ConveyanceModeId: 751, Distance: '12' });
    return [claim(firm, [42, 2], idris, 'Visit to a customer', [taxi])];
  }
  if (firm.customerNumber !== '2480') {
    const tools = expense(firm, 712, [-4, -4], [EUR, 61.2], { Comments: 'Two new gauges' });
    return [claim(firm, [17, 3], carys, 'Tools for the workshop', [tools])];
  }

  // Stored first, because an item below needs its id.
  const receipt = addDocument(firm, 'Receipt_Harrow_Street.pdf');
  // One bill divided between two claims: 400 and 600 of 1,000, matching their 40 and 60 per cent.
  const register = (share: number) =>
    expense(firm, 706, [-45, -45], [EUR, share], { OtherExpenseText: 'Subscription' });
  const half = { RequestRaisedBy: noor.id, SubmittedBy: noor.id, ...paid };
  return [
    claim(
      firm,
      [236, 3],
      maximiliane,
      'Packaging fair in Northmoor, with a stand of our own',
      [expense(firm, 702, [-8, -5], [EUR, 1240], { CityCategoryId: 402, City: 'Northmoor', StayTypeId: 411 })],
      approved,
    ),
    claim(
      firm,
      [233, 5],
      ilse,
      'Visit to Brightwater Foods',
      [expense(firm, 701, [-7, -7], [EUR, 84.9], { ...train, FromTo: 'Aarhaven - Brightwater' })],
      { approvals: 1 },
    ),
    claim(
      firm,
      [231, 8],
      noor,
      'Supplier visit in Brightwater',
      [
        expense(firm, 701, [-30, -28], [EUR, 214], { ...train, FromTo: 'Aarhaven - Brightwater' }),
        expense(firm, 702, [-30, -28], [EUR, 483], { CityCategoryId: 402, City: 'Brightwater', StayTypeId: 411 }),
        expense(firm, 704, [-29, -29], [EUR, 115], {
          spent: [GBP, 100],
          FoodTypeId: 803,
          Comments: 'Dinner with Harrow & Pell',
          DocumentList: [{ DocumentId: receipt.id, FileName: receipt.name }],
          isMaxLimitExceed: true,
        }),
        expense(firm, 703, [-28, -28], [EUR, 38.4], { ConveyanceModeId: 751, Distance: '14' }),
      ],
      { TravelRequestId: 103 },
    ),
    claim(firm, [228, 10], kwame, 'Safety shoes', [expense(firm, 712, [-12, -12], [EUR, 96.5])], {
      approvals: 2,
      isAcknowledged: true,
    }),
    claim(
      firm,
      [226, 13],
      noor,
      'Lunch with a supplier',
      [expense(firm, 704, [-14, -14], [EUR, 41.9], { FoodTypeId: 802 })],
      {
        isWithApprover: false,
        IsSubmitted: 0,
      },
    ),
    claim(
      firm,
      [224, 17],
      ilse,
      'New glasses',
      [
        expense(firm, 705, [-20, -20], [EUR, 312.75], {
          InsuranceTypeId: 742,
          Facility: 'Optics Dahl',
          Purpose: 'Glasses',
        }),
      ],
      { end: 'Rejected' },
    ),
    claim(firm, [219, 21], amal, 'Telephone in January', [expense(firm, 710, [-50, -22], [EUR, 58])], paid),
    claim(firm, [208, 39], ilse, 'Yearly subscription to the tender register', [register(400)], {
      ...half,
      RootExpenseId: 207,
      EmployeeID: ilse.id,
      ProjectID: 902,
      ExpensePercentage: 40,
    }),
    claim(firm, [207, 39], noor, 'Yearly subscription to the tender register', [register(600)], {
      ...half,
      EmployeeID: noor.id,
      ProjectID: 901,
      ExpensePercentage: 60,
    }),
    claim(
      firm,
      [198, 52],
      noor,
      '',
      [expense(firm, 707, [-54, -54], [EUR, 63.2], { ProjectNameId: 901, ProjectNumber: 'P-1180' })],
      { end: 'Rejected' },
    ),
  ];
});
