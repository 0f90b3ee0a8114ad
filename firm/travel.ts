/*
 * Takes a travel request from draft to completed journey and answers the reads about it. The
 * insert handler stores a draft, a workflow notice submits it, and the approvers then decide one
 * after another; after that, further notices acknowledge it, book tickets and stay and record the
 * payment. These steps share one Journey object per request, held in the firm's journeys list and
 * changed in place. Status, turn and approval are not stored but worked out from its counter and
 * flags when asked for. The last part builds the requests with which a firm starts.
 */
import dayjs from 'dayjs';

import { removeFormat } from '@/core/money';
import type { ItineraryChange, ItineraryOption, TravelTicketInfo } from '@/features/travel/itinerary/types';
import type { TravelAccommodation, TravelAdvance, TravelRequestDetails, TravelSchedule } from '@/features/travel/types';

import { addDocument, type Document } from './documents';
import { day, newId, perFirm, refuse, stamp, travel } from './kit';
import { countries, employeeRow, searched, textOf } from './lookups';
import { people, type Person } from './people';
import { may, needs } from './rights';
import { reportees, type Firm } from './state';
import { waiting } from './waiting';
import { workflow, type Notice } from './workflow';

/** The option that it is about. */
interface OfOption {
  TravelItineraryID: number;
}

/**
 * Holds what was sent in details and what has happened since in the fields around it. Progress
 * flags inside details, such as IsApproved and IsCancelled, are not read by the checks here; the
 * exception is IsSubmitted, which submit looks at.
 */
export interface Journey {
  id: number;
  number: string;
  on: string;
  details: TravelRequestDetails;
  /** Its first notice has come; until then it is a draft. */
  isSubmitted: boolean;
  /** How many of its approvers have approved it. */
  approvals: number;
  /**
   * Missing while the request is alive. Once set, it decides the status whatever the other fields
   * say, and alive refuses further steps.
   */
  end?: 'Rejected' | 'Cancelled';
  isAcknowledged?: boolean;
  isTicketBooked?: boolean;
  isStayBooked?: boolean;
  isPaid?: boolean;
  /** What the travel desk has offered for its schedules. */
  options: ItineraryOption[];
  papers: { scheduleId: number; on: string; document: Document }[];
  /**
   * A change waits for its approver once isTold is set and as long as ApprovedDate is empty.
   */
  changes: (ItineraryChange & { fee: number; isTold?: boolean })[];
  tickets: (TravelTicketInfo & OfOption)[];
  /** They are uploaded before their ticket is written down. */
  ticketPapers: (OfOption & { DocumentId: number; FileName: string })[];
}

/**
 * Ids come as numbers from the records and may come as text from a form, hence the comparison as
 * text. An unknown id ends in a 404, so callers use the result without testing it.
 */
export const personOf = (firm: Firm, id: number | string) =>
  firm.people.find((person) => String(person.id) === String(id)) ?? refuse(404, 'There is no such employee.');

export const ownerOf = (firm: Firm, journey: Journey) => personOf(firm, journey.details.SubmittedFor);

/** Who has to approve, in this order: the manager, and for Noor the manager's manager too. */
function approversOf(firm: Firm, journey: Journey) {
  // The length and order of this list drive the whole approval, because journey.approvals is both
  // compared with the length and used as an index. An owner without a manager gives an empty list,
  // and such a request counts as approved once it is submitted.
  const owner = ownerOf(firm, journey);
  if (!owner.manager) return [];
  // Holds false, the id of the manager's manager, or nothing if that manager has none. In the
  // first and last case one approver remains.
  const above = owner.userName === people.noor.userName && personOf(firm, owner.manager).manager;
  return above ? [owner.manager, above] : [owner.manager];
}

/**
 * With no approvers the test is 0 >= 0, so submitting is enough. A cancelled request can still
 * pass here, which is why callers that need a living one also look at end or call alive.
 */
const isApproved = (firm: Firm, journey: Journey) =>
  journey.isSubmitted && journey.end !== 'Rejected' && journey.approvals >= approversOf(firm, journey).length;

/**
 * The number of approvals given is the index of the next approver: with two approvers, 0 picks the
 * first and 1 the second. At 2 the index is past the end, so it is nobody's turn.
 */
const isTurnOf = (firm: Firm, me: Person, journey: Journey) =>
  journey.isSubmitted && !journey.end && approversOf(firm, journey)[journey.approvals] === me.id;

/**
 * The comparison as text accepts both the boolean true and the text 'true'.
 */
const needsStay = ({ details }: Journey) => String(details.IsAccomodationRequired) === 'true';
/**
 * Legs with another booking preference are left out, so they hold up neither the ticket step nor
 * completion.
 */
const legsToBook = ({ details }: Journey) =>
  details.ListTravelSchedule.filter(({ BookingPrefId }) => String(BookingPrefId) === '1');

/**
 * A leg is settled when an option was chosen for it and that choice no longer waits for approval.
 */
export const isSettled = (leg: TravelSchedule) => !!leg.TravelIternary && !leg.IsApprovalPending;
/**
 * The length test is needed because every is true for an empty list; without it, a journey with
 * nothing to book would pass as having an approved itinerary.
 */
const isItineraryApproved = (journey: Journey) =>
  legsToBook(journey).length > 0 && legsToBook(journey).every(isSettled);

/** Who chooses among the options. */
export const chooserOf = (firm: Firm, journey: Journey) => approversOf(firm, journey)[0] ?? ownerOf(firm, journey).id;

/** Options to choose from, or a change to approve. */
const isItineraryFor = (firm: Firm, me: Person, journey: Journey) =>
  !journey.end &&
  ((chooserOf(firm, journey) === me.id && journey.details.ListTravelSchedule.some((leg) => leg.IsApprovalPending)) ||
    journey.changes.some(({ isTold, ApprovedDate, ApproverId }) => isTold && !ApprovedDate && ApproverId === me.id));

/**
 * Each optional part counts only if the request needs it. TR-0103 below has its approvals, is
 * acknowledged, booked and paid, and asks for no stay, so it is completed although isStayBooked is
 * missing.
 */
export const isCompleted = (firm: Firm, journey: Journey) =>
  isApproved(firm, journey) &&
  !!journey.isAcknowledged &&
  (!!journey.isTicketBooked || !legsToBook(journey).length) &&
  (!!journey.isStayBooked || !needsStay(journey)) &&
  (!!journey.isPaid || !journey.details.IsAdvanceRequired);

/**
 * The order of the tests matters. A completed request is also approved, so it has to be caught
 * before the last line. That line asks isApproved as well because a request without approvers has
 * 0 approvals and would otherwise stay 'Submitted'.
 */
function statusOf(firm: Firm, journey: Journey) {
  if (journey.end) return journey.end;
  if (!journey.isSubmitted) return 'Draft';
  if (isCompleted(firm, journey)) return 'Completed';
  return journey.approvals || isApproved(firm, journey) ? 'In-Process' : 'Submitted';
}

/**
 * The lookup stays within the given firm, so an id of another firm's request ends in the same 404
 * as an unknown one.
 */
export const journeyOf = (firm: Firm, id: number | string) =>
  journeys(firm).find((journey) => String(journey.id) === String(id)) ?? refuse(404, 'Request not found.');

// Reading

const typeTexts: Record<string, string> = { 151: 'Domestic', 152: 'Overseas', 161: 'Client', 162: 'Non Client' };

/**
 * Tells for each view type whether a journey belongs in that person's list. The list handler picks
 * one entry, while mayRead tries them all, so a wider rule here also widens who can open and
 * cancel a request.
 */
const inLists: Record<string, (firm: Firm, me: Person, journey: Journey) => boolean> = {
  // A draft written for a colleague shows up for its writer too. After submission it stays in this
  // list only for the person it was submitted for.
  E: (_, me, { details, isSubmitted }) =>
    String(details.SubmittedFor) === String(me.id) || (!isSubmitted && String(details.SubmittedBy) === String(me.id)),
  // The second test lets in approvers who do not have the owner among their own reportees, such as
  // the manager's manager in a chain of two.
  M: (firm, me, journey) =>
    journey.isSubmitted &&
    (reportees(firm, me).includes(ownerOf(firm, journey)) || approversOf(firm, journey).includes(me.id)),
  A: (_, me, { isSubmitted }) => isSubmitted && may(me, 'TE003'),
  F: (_, me, { isSubmitted, details }) => isSubmitted && details.IsAdvanceRequired && may(me, 'TE016'),
};

/**
 * The first two tests add people whom the lists may miss: the writer of a request already
 * submitted for a colleague, and the approver of a change to it.
 */
export const mayRead = (firm: Firm, me: Person, journey: Journey) =>
  String(journey.details.SubmittedBy) === String(me.id) ||
  journey.changes.some(({ ApproverId }) => ApproverId === me.id) ||
  Object.values(inLists).some((isIn) => isIn(firm, me, journey));

/** What waits for somebody, by the names that the lists are asked with. */
const isWaiting: Record<string, typeof isTurnOf> = { PT: isTurnOf, PI: isItineraryFor };
/**
 * Only the kind is fixed here. The journeys are counted when the returned function is called, so
 * the number follows the current state.
 */
const count = (kind: string) => (firm: Firm, me: Person) =>
  journeys(firm).filter((journey) => isWaiting[kind](firm, me, journey)).length;
waiting('Travel & Expense', 'Travel Request', count('PT'));
waiting('Travel & Expense', 'Itinerary Request', count('PI'));

travel.get('Travel/GetTravelRequestDetails', ({ firm, me, query }) => {
  // A known filterType wins over viewType, so a list of waiting requests is chosen by whose turn
  // it is and not by the view. If neither is known, the answer is a 400.
  const isIn = isWaiting[query.filterType] ?? inLists[query.viewType] ?? refuse(400, 'There is no such list.');
  // View E ignores the employer. For the others, an employerId that is neither '-1' nor this
  // firm's id gives an empty list, not an error.
  const isOfOther = query.viewType !== 'E' && !['-1', String(firm.id)].includes(query.employerId);
  if (isOfOther) return [];
  return journeys(firm)
    .filter((journey) => isIn(firm, me, journey))
    .map((journey) => ({
      TravelRequestId: journey.id,
      CustomTravelReqId: journey.number,
      TravelPurpose: textOf(firm, journey.details.TravelPurposeId),
      TravelType: typeTexts[journey.details.TravelTypeId],
      RequestStatus: statusOf(firm, journey),
      CreatedDate: journey.on,
      EmployeeName: query.viewType === 'E' ? null : ownerOf(firm, journey).name,
      EmployerId: firm.id,
    }));
});

travel.get('Travel/ViewTravelRequestDetails', ({ firm, me, query }) => {
  const journey = journeyOf(firm, query.TravelRequestId);
  if (!mayRead(firm, me, journey)) return refuse(403, 'You are not allowed to see this request.');
  const { details } = journey;
  const owner = ownerOf(firm, journey);
  // ReportingMgr below takes the first of these and FunctionalMgr the last. With one approver both
  // are the same person, and with none both are null.
  const approvers = approversOf(firm, journey);
  const employee = employeeRow(firm, owner);
  return {
    TravelRequestId: journey.id,
    CustomTravelReqId: journey.number,
    RequestStatus: statusOf(firm, journey),
    EmployeeName: owner.name,
    EmployeeID: owner.id,
    EmploymentNumber: owner.number,
    EmpDesignation: owner.designation,
    GradeName: employee.GradeName,
    TravelTypeId: Number(details.TravelTypeId),
    TravelType: typeTexts[details.TravelTypeId],
    TravelCountryId: details.TravelCountryId || null,
    CountryName: countries.find(({ CountryId }) => CountryId === details.TravelCountryId)?.CountryName ?? null,
    TravelPurposeId: Number(details.TravelPurposeId),
    TravelPurpose: textOf(firm, details.TravelPurposeId),
    BillTo: details.BillTo,
    TravelDescription: details.Description,
    WorkTypeId: Number(details.WorkTypeId),
    WorkType: typeTexts[details.WorkTypeId],
    ClientName: details.ClientName,
    ClientContactName: details.ClientContactName,
    ClientContactNumber: details.ClientContactNumber,
    CostCenter: String(details.CostCenter ?? ''),
    EmployerId: firm.id,
    SubmittedBy: details.SubmittedBy,
    SubmittedFor: owner.id,
    ReportingMgr: approvers[0] ?? null,
    FunctionalMgr: approvers[approvers.length - 1] ?? null,
    ApprovalLevel: String(journey.approvals),
    IsSubmitted: journey.isSubmitted,
    IsL1Approved: journey.approvals > 0,
    IsApproved: isApproved(firm, journey),
    IsRejected: journey.end === 'Rejected',
    IsCancelled: journey.end === 'Cancelled',
    IsAcknowledged: !!journey.isAcknowledged,
    IsItineraryApproved: isItineraryApproved(journey),
    IsTicketBooked: !!journey.isTicketBooked,
    IsAccommodationRequired: needsStay(journey),
    IsAccomodationDone: !!journey.isStayBooked,
    IsAdvRequired: details.IsAdvanceRequired,
    IsPaidRequest: !!journey.isPaid,
    IsRequestCompleted: isCompleted(firm, journey),
    CanIApproveReject: isTurnOf(firm, me, journey),
    ListTravellers: details.ListTravellers,
    ListTravelAdvance: details.ListTravelAdvance.map((advance) => ({
      ...advance,
      Currency: textOf(firm, advance.CurrencyCodeId),
      PaymentMode: textOf(firm, advance.PaymentModeId),
    })),
    ListTravelSchedule: details.ListTravelSchedule.map((leg) => ({ ...leg, ApproverId: chooserOf(firm, journey) })),
    ListTravelAccmd: details.ListTravelAccommodation,
  };
});

/** The journeys to which this person's claims can belong. */
travel.get('Expense/GetApprovedTravelRequestDetails', ({ firm, me }) =>
  journeys(firm)
    .filter((journey) => ownerOf(firm, journey) === me && !journey.end && isApproved(firm, journey))
    .map((journey) => {
      const { ListTravelSchedule: legs, ListTravelAdvance: advances } = journey.details;
      // Missing days, such as the return of a one-way leg, are dropped. The sort further down
      // compares text, so it needs stamps whose text order is their order in time. If no day is
      // left, both ends fall back to the day the request was made.
      const days = legs.flatMap(({ DepartOn, ArriveOn, ReturnDepartOn, ReturnArriveOn }) =>
        [DepartOn, ArriveOn, ReturnDepartOn, ReturnArriveOn].filter((one) => !!one),
      );
      return {
        TravelRequestId: journey.id,
        CustomTravelReqId: journey.number,
        TravelType: typeTexts[journey.details.TravelTypeId],
        TravelPurpose: textOf(firm, journey.details.TravelPurposeId),
        TravelFromDate: days.sort()[0] ?? journey.on,
        TravelToDate: days.sort().pop() ?? journey.on,
        AdvancePaidList: journey.isPaid
          ? advances.map(({ CurrencyCodeId, AmountPaid }) => ({ Currency: textOf(firm, CurrencyCodeId), AmountPaid }))
          : null,
      };
    }),
);

// Storing

/** What the firm keeps of a list that was sent: numbers as numbers, days as days, and what it knows itself. */
function kept(sent: TravelRequestDetails, before?: TravelRequestDetails): TravelRequestDetails {
  // Cutting the value to its first ten characters before dayjs reads it keeps a time or zone
  // suffix from moving it to a neighbouring day. Null and empty text pass through unchanged.
  const date = <T extends string | null>(value: T) => (value ? (stamp(dayjs(value.slice(0, 10))) as T) : value);
  // Sanctioned and paid amounts come from the stored advance with the same id, never from what was
  // sent; they change through the advance handler. An advance that is not found gets a new id and
  // starts both at 0. A stored advance missing from the sent list is dropped.
  const advance = (one: TravelAdvance) => {
    const known = before?.ListTravelAdvance.find((old) => old.TravelAdvanceID === one.TravelAdvanceID);
    return {
      TravelAdvanceID: known?.TravelAdvanceID ?? newId(),
      AdvanceAmtRequired: removeFormat(one.AdvanceAmtRequired),
      CurrencyCodeId: one.CurrencyCodeId,
      PaymentModeId: one.PaymentModeId,
      AmountSanctioned: known?.AmountSanctioned ?? 0,
      AmountPaid: known?.AmountPaid ?? 0,
    };
  };
  // ScheduleId is taken out so that the spread does not store it. As with advances, the chosen
  // option and its pending flag are carried over from the stored leg, so sending the form again
  // can neither set nor lose them.
  const leg = ({ ScheduleId, ...one }: TravelSchedule) => {
    const known = before?.ListTravelSchedule.find((old) => old.TravelScheduleId === one.TravelScheduleId);
    return {
      ...one,
      TravelScheduleId: known?.TravelScheduleId ?? newId(),
      BookingPrefId: Number(one.BookingPrefId),
      DepartOn: date(one.DepartOn),
      ArriveOn: date(one.ArriveOn),
      ReturnDepartOn: date(one.ReturnDepartOn),
      ReturnArriveOn: date(one.ReturnArriveOn),
      TravelIternary: known?.TravelIternary ?? null,
      IsApprovalPending: !!known?.IsApprovalPending,
    };
  };
  const stay = (one: TravelAccommodation) => ({ ...one, StayFrom: date(one.StayFrom), StayTo: date(one.StayTo) });
  // The spread comes first, so the converted lists and ids below replace the raw ones.
  return {
    ...sent,
    TravelTypeId: String(sent.TravelTypeId),
    WorkTypeId: String(sent.WorkTypeId),
    ListTravellers: sent.ListTravellers.map((one) => ({
      ...one,
      BirthDate: date(one.BirthDate),
      PassportExpiryDate: date(one.PassportExpiryDate),
      VisaExpiryDate: date(one.VisaExpiryDate),
    })),
    ListTravelAdvance: sent.ListTravelAdvance.map(advance),
    ListTravelSchedule: sent.ListTravelSchedule.map(leg),
    ListTravelAccommodation: sent.ListTravelAccommodation.map(stay),
  };
}

/** Ends what somebody may not change, or not any more. */
function stillOpenFor(firm: Firm, me: Person, journey: Journey) {
  // The approver may edit while it is their turn, so this comes before the tests for the owner and
  // writer, which would refuse them.
  if (isTurnOf(firm, me, journey)) return;
  const { SubmittedFor, SubmittedBy } = journey.details;
  const isOwn = [SubmittedFor, SubmittedBy].some((id) => String(id) === String(me.id));
  if (!isOwn) refuse(403, 'You are not allowed to change this request.');
  // Both tests are needed: approvals catches a request approved by the first of two, and
  // isApproved one that has no approvers and so stays at 0.
  if (journey.end || journey.approvals || isApproved(firm, journey)) {
    refuse(409, 'This request can no longer be changed.');
  }
}

travel.post('Travel/InsertTravelRequest', ({ firm, me, body }) => {
  const sent: TravelRequestDetails = body.TravelRequestDetails;
  // An id in the sent details makes this an update of that journey; without one, a new journey is
  // created further down.
  const before = sent.TravelRequestId ? journeyOf(firm, sent.TravelRequestId) : undefined;
  if (before) stillOpenFor(firm, me, before);
  else needs(me, 'TE004');
  const owner = personOf(firm, sent.SubmittedFor);
  // An update that leaves the traveller as it was does not count, so an approver can edit somebody
  // else's request without the right to send for colleagues.
  const isForColleague = owner !== me && (!before || ownerOf(firm, before) !== owner);
  const maySend = may(me, 'TE024') && [...searched(firm, me, 'M'), ...searched(firm, me, 'A')].includes(owner);
  if (isForColleague && !maySend) return refuse(403, 'You cannot ask for this colleague.');
  if (!textOf(firm, sent.TravelPurposeId)) return refuse(400, 'Please select travel purpose');

  const details = kept({ ...sent, SubmittedBy: me.id }, before?.details);
  if (before) {
    before.details = details;
    return 1; // that it is stored: its id is known
  }
  // Slicing off 'TR-' leaves the number, and 100 is the floor. A firm without requests therefore
  // starts at TR-0101, and one whose highest is TR-0131 goes on with TR-0132.
  const last = Math.max(100, ...journeys(firm).map(({ number }) => Number(number.slice(3))));
  const number = `TR-${String(last + 1).padStart(4, '0')}`;
  const id = newId();
  // New requests go to the front, which keeps the list newest first like the starting ones. What
  // is stored here is a draft even if details.IsSubmitted is true; the notice handled by submit
  // has to follow.
  journeys(firm).unshift({
    id,
    number,
    on: stamp(dayjs()),
    details,
    isSubmitted: false,
    approvals: 0,
    ...noItinerary(),
  });
  return id;
});

travel.post('Travel/UpdateTravelAdvanceDetails', ({ firm, me, body }) => {
  const journey = journeyOf(firm, body.TravelRequestId);
  const advance = journey.details.ListTravelAdvance.find(
    ({ TravelAdvanceID }) => String(TravelAdvanceID) === String(body.TravelAdvanceID),
  );
  if (!advance) return refuse(404, 'Advance not found.');
  alive(journey);
  // The turn is tested before the right, so an approver who also holds TE016 sets the sanctioned
  // amount while it is their turn and not the paid one.
  if (isTurnOf(firm, me, journey)) {
    if (body.AmountSanctioned > Number(advance.AdvanceAmtRequired)) refuse(400, 'This is more than was asked for.');
    advance.AmountSanctioned = body.AmountSanctioned;
  } else if (may(me, 'TE016')) {
    stillToPay(firm, journey);
    // The chain is paid <= sanctioned <= required. For TR-0126, with 400.5 sanctioned out of 420,
    // a payment of 410 is refused although it is less than was asked for.
    if (body.AmountPaid > Number(advance.AmountSanctioned)) refuse(400, 'This is more than was approved.');
    advance.AmountPaid = body.AmountPaid;
  } else return refuse(403, 'You are not allowed to change this amount.');
  return { Message: 'Advance updated.' };
});

// Moving on

export const alive = (journey: Journey) => {
  if (journey.end) refuse(409, `This request was ${journey.end.toLowerCase()}.`);
};

/**
 * Ending is tested first because isApproved can hold for a cancelled request. Once isPaid is set,
 * the paid amounts are fixed.
 */
function stillToPay(firm: Firm, journey: Journey) {
  alive(journey);
  if (!isApproved(firm, journey)) refuse(409, 'This request is not approved yet.');
  if (journey.isPaid) refuse(409, 'This advance is already paid.');
}

type Move = (journey: Journey, notice: Notice) => void;
/**
 * Turns a move into a handler for notices. It finds the journey in the notice's own firm first, so
 * a move never runs for an unknown id.
 */
const step = (move: Move) => (notice: Notice) => move(journeyOf(notice.firm, notice.id), notice);

const submit: Move = (journey, { firm, me }) => {
  // details.IsSubmitted is what the sender stored with the form, while journey.isSubmitted records
  // that this notice arrived. The first has to be true before the second can be set, so the form
  // must be saved as submitted beforehand.
  if (!journey.details.IsSubmitted) refuse(409, 'This request is a draft.');
  if (journey.isSubmitted) refuse(409, 'This request is already submitted.');
  stillOpenFor(firm, me, journey);
  journey.isSubmitted = true;
};

/**
 * Changes nothing. It only lets the notice through if the sender could still edit the submitted
 * request.
 */
const tell: Move = (journey, { firm, me }) => {
  if (!journey.isSubmitted) refuse(409, 'This request is a draft.');
  stillOpenFor(firm, me, journey);
};

/** The manager who is not the last to approve has an event of their own. */
const decide =
  (events: [only: number, first: number], act: (journey: Journey) => void): Move =>
  (journey, { firm, me, event }) => {
    alive(journey);
    const approvers = approversOf(firm, journey);
    // Somebody whose place in the list lies before the current turn has already approved, and gets
    // a 409 instead of the 403 that the next test would give.
    if (approvers.indexOf(me.id) >= 0 && approvers.indexOf(me.id) < journey.approvals) {
      refuse(409, 'You have already approved this request.');
    }
    if (!isTurnOf(firm, me, journey)) refuse(403, 'Only the approver can decide on this request.');
    // Holds for the first of two approvers, who must send the second event of the pair. When
    // approving a two-step request, the first sends 462 and the last sends 461; a sole approver
    // also sends 461.
    const isFirstOfTwo = approvers.length > 1 && !journey.approvals;
    if (event !== events[isFirstOfTwo ? 1 : 0]) refuse(400, 'This is not your part of the approval.');
    act(journey);
  };

/**
 * Raising the counter passes the turn to the next approver or, after the last one, makes
 * isApproved true. No separate flag is set.
 */
const approve = decide([461, 462], (journey) => journey.approvals++);
/**
 * One rejection ends the request at once, whichever approver gives it.
 */
const reject = decide([501, 502], (journey) => (journey.end = 'Rejected'));

const cancel: Move = (journey, { firm, me }) => {
  alive(journey);
  if (!journey.isSubmitted) refuse(409, 'This request is a draft.');
  // Cancelling stays possible after approval and even after booking, until the last needed part is
  // done.
  if (isCompleted(firm, journey)) refuse(409, 'This journey is already settled.');
  // Whoever may read the request can cancel it, approvers included, except holders of TE016.
  if (may(me, 'TE016') || !mayRead(firm, me, journey)) refuse(403, 'You are not allowed to cancel this request.');
  journey.end = 'Cancelled';
};

// Overseas journeys have a workflow of their own in some firms: they are submitted and decided under different names.
for (const module of ['TravelRequest', 'OverseasTravel', 'TravelRequestInternational']) {
  workflow[module] = {
    NOTIFICATION: step(submit),
    NOTIFICATIONONLY: step(tell),
    APPROVED: step(approve),
    REJECTED: step(reject),
    PULLBACK: step(cancel),
  };
}

/** What the travel desk and accounts report once a journey is approved. */
const report = (
  right: string,
  field: 'isAcknowledged' | 'isTicketBooked' | 'isStayBooked' | 'isPaid',
  isReady: (journey: Journey) => boolean | undefined,
) => ({
  NOTIFICATIONONLY: step((journey, { firm, me }) => {
    // The right is tested before the state, so somebody without it learns nothing about the
    // journey. The tests that follow need this order too: alive has to come before isApproved,
    // which can hold for a cancelled request.
    needs(me, right);
    alive(journey);
    if (!isApproved(firm, journey)) refuse(409, 'This request is not approved yet.');
    if (journey[field]) refuse(409, 'This is already done.');
    if (!isReady(journey)) refuse(409, 'It is too early for this.');
    // These flags are what isCompleted reads, so the last one needed completes the journey without
    // a further step.
    journey[field] = true;
  }),
});
workflow.TravelRequestAcknowledged = report('TE015', 'isAcknowledged', () => true);
// Tickets can be reported once each leg to book has a chosen option that no longer waits for
// approval.
workflow.TravelTicketBooked = report('TE017', 'isTicketBooked', isItineraryApproved);
// The stay has to wait for the acknowledgement and is refused for a journey that needs none, but
// it does not depend on the tickets.
workflow.TravelAccommodationBooked = report('TE018', 'isStayBooked', (one) => one.isAcknowledged && needsStay(one));
// The amounts have to be entered through the advance handler first, since this notice carries
// none. One advance still at 0 is enough to hold it back.
workflow.TravelAdvancePayment = report('TE016', 'isPaid', ({ details }) =>
  details.ListTravelAdvance.every(({ AmountPaid }) => Number(AmountPaid) > 0),
);

// What the firm begins with

const noItinerary = () => ({ options: [], papers: [], changes: [], tickets: [], ticketPapers: [] });

/** What was chosen for a journey, as a way there and, if need be, one back. */
function chosenOptions({ TravelIternary, TravelScheduleId, ...leg }: TravelSchedule): ItineraryOption[] {
  if (!TravelIternary) return [];
  // The way there reuses the id already stored on the leg, so the leg's choice points at a real
  // entry in options.
  const { TravelItineraryId } = TravelIternary;
  // The duration sets both the arrival and the duration text, which puts a 0 in front and so
  // expects one digit. A train leaving at 7 arrives at 10 and shows '03:00'.
  const [carrier, duration] = leg.TravelModeId === 201 ? ['Skerry Air', 4] : ['Northern Line', 3];
  const way = (from: string, to: string, date: string, hour: number) => ({
    TravelScheduleId: TravelScheduleId!,
    CarrierName: carrier,
    DepartureFrom: from,
    DepartureTo: to,
    DepartureDate: stamp(dayjs(date).hour(hour)),
    ArrivalDate: stamp(dayjs(date).hour(hour + duration)),
    CarrierVia: '',
    ViaArrivalDate: null,
    ViaDepartureDate: null,
    JourneyDuration: `0${duration}:00`,
    FareCurrencyCodeText: 'EUR',
    TravelFare: 184.5,
    DateChangeCharges: 25,
    CancellationCharges: 60,
    TurnAroundTime: 'Two days before departure',
    Baggage: '1 x 23 kg',
    Comments: 'Travel agency',
  });
  // Becomes false for a one-way leg and is then left out of the result. Otherwise the way back has
  // its own id and is tied to the way there through ConnectingOptionId, while only the way there
  // is marked as selected.
  const back = leg.BookReturnTicket === 'Y' && {
    ...way(leg.ReturnLeavingFrom, leg.ReturnLeavingTo, leg.ReturnDepartOn!, 17),
    TravelItineraryId: newId(),
    ConnectingOptionId: TravelItineraryId,
    IsSelected: 'N',
  };
  const out = way(leg.LeavingFrom, leg.LeavingTo, leg.DepartOn, 7);
  return [{ ...out, TravelItineraryId, ConnectingOptionId: 0, IsSelected: 'Y' }, ...(back ? [back] : [])];
}

const traveller = (firm: Firm, person: Person, relation: 'Self' | 'Colleague' = 'Self') => ({
  ...employeeRow(firm, person),
  TravellerId: 0,
  RelationId: relation === 'Self' ? 1 : 433,
  Relation: relation,
  Nationality: null,
  ListDocumentInfo: [],
});

/**
 * Builds a leg from days counted from today, negative ones lying in the past. Without a second day
 * it is one way, with the return dates null; a second day of 0 would still count as a return. The
 * rest is spread last, so it can replace the defaults, as chosen() does with the empty itinerary.
 */
const leg = (
  firm: Firm,
  [LeavingFrom, LeavingTo]: [string, string],
  mode: [number, number],
  [from, to]: [number, number?],
  rest: Partial<TravelSchedule> = {},
): TravelSchedule => ({
  TravelScheduleId: newId(),
  LeavingFrom,
  LeavingTo,
  DepartOn: stamp(day(from)),
  ArriveOn: stamp(day(from)),
  TravelModeId: mode[0],
  TravelMode: textOf(firm, mode[0]),
  TravelClassId: mode[1],
  TravelClass: textOf(firm, mode[1]),
  UpgradeReason: '',
  BookingPrefId: 1,
  Reason: '',
  BookReturnTicket: to === undefined ? 'N' : 'Y',
  ReturnLeavingFrom: LeavingTo,
  ReturnLeavingTo: LeavingFrom,
  ReturnDepartOn: to === undefined ? null : stamp(day(to)),
  ReturnArriveOn: to === undefined ? null : stamp(day(to)),
  ReturnTravelModeId: mode[0],
  ReturnTravelMode: textOf(firm, mode[0]),
  ReturnTravelClassId: mode[1],
  ReturnTravelClass: textOf(firm, mode[1]),
  TravelIternary: null,
  IsApprovalPending: false,
  ...rest,
});

const stay = (StayPlace: string, from: number, to: number): TravelAccommodation => ({
  AccommodationId: newId(),
  StayPlace,
  StayFrom: stamp(day(from)),
  StayTo: stamp(day(to)),
  CityCategoryId: 402,
  CityCategory: 'Large City',
  StayTypeId: 411,
  StayType: 'Hotel',
  StayPrefDesc: 'Near the station',
  BookingPrefId: 1,
});

/**
 * The amounts stand in the order required, sanctioned, paid: advance(420, 400.5) is sanctioned in
 * part and not paid yet.
 */
const advance = (AdvanceAmtRequired: number, AmountSanctioned = 0, AmountPaid = 0): TravelAdvance => ({
  TravelAdvanceID: newId(),
  AdvanceAmtRequired,
  CurrencyCodeId: 111,
  PaymentModeId: 101,
  AmountSanctioned,
  AmountPaid,
});

/** A request; `purpose` is the id of its purpose. */
function journey(
  firm: Firm,
  [number, daysAgo]: [string, number],
  person: Person,
  purpose: number,
  details: Partial<TravelRequestDetails>,
  rest: Partial<Journey> = {},
): Journey {
  const { GradeName } = employeeRow(firm, person);
  // The id is the number without its prefix, so TR-0131 has id 131 and its first leg gets 1310.
  const id = Number(number.slice(3));
  // Known ids, so that a journey's options can be opened by them.
  const legs = (details.ListTravelSchedule ?? []).map((leg, i) =>
    Object.assign(leg, { TravelScheduleId: id * 10 + i }),
  );
  // The legs have to get their ids before chosenOptions copies them into the options.
  // Object.assign changes the leg objects themselves, so the schedule that comes in with the
  // details spread carries the same ids. Both spreads stand last so that given values replace the
  // defaults.
  return {
    id,
    number,
    on: stamp(day(-daysAgo).hour(9)),
    isSubmitted: true,
    approvals: 0,
    ...noItinerary(),
    options: legs.flatMap(chosenOptions),
    details: {
      TravelRequestId: null,
      CustomTravelRequestId: '',
      OnBehalf: 'S',
      Grade: GradeName,
      StatusId: null,
      TravelTypeId: details.TravelCountryId ? '152' : '151',
      TravelCountryId: '',
      TravelCountryName: '',
      EmployeeName: person.name,
      EmployeeID: person.id,
      employmentNumber: person.number,
      Designation: person.designation,
      TravelPurposeId: String(purpose),
      BillTo: 'Organisation',
      EmployerId: firm.id,
      WorkTypeId: details.ClientName ? '161' : '162',
      ClientName: '',
      CostCenter: '',
      ClientContactName: '',
      ClientContactNumber: '',
      ListTravellers: [traveller(firm, person)],
      IsAdvanceRequired: !!details.ListTravelAdvance,
      ListTravelAdvance: [],
      Description: '',
      IsSubmitted: true,
      SubmittedBy: person.id,
      SubmittedFor: person.id,
      CreatedBy: person.id,
      EditedBy: person.id,
      TravelPurpose: textOf(firm, purpose),
      IsAccomodationRequired: !!details.ListTravelAccommodation,
      ListTravelSchedule: [],
      ListTravelAccommodation: [],
      IsApproved: false,
      ApprovedLevel: '0',
      IsRequestCompleted: false,
      IsCancelled: false,
      ...details,
    },
    ...rest,
  };
}

/**
 * A function and not a constant, so that each leg gets an itinerary id of its own.
 */
const chosen = () => ({ TravelIternary: { TravelItineraryId: newId() } });
/**
 * Pairs of mode and class, as leg takes them. The mode 201 is also what chosenOptions looks at to
 * pick the carrier and duration.
 */
const flight: [number, number] = [201, 211];
const train: [number, number] = [202, 221];

export const journeys = perFirm((firm): Journey[] => {
  const { noor, maximiliane, kwame, amal, ilse, idris, sunniva } = people;
  if (firm.customerNumber === '100') {
    return [
      journey(firm, ['TR-0042', 3], idris, 303, {
        TravelCountryId: 44,
        ClientName: 'Kestrel Instruments (Sales)',
        CostCenter: 2001,
        ClientContactName: 'Maud Okonjo',
        ClientContactNumber: '2075550147',
        ListTravelSchedule: [leg(firm, ['Aarhaven', 'Leeds'], flight, [20, 23])],
      }),
      journey(firm, ['TR-0040', 12], sunniva, 304, {
        ListTravelSchedule: [leg(firm, ['Aarhaven', 'Northmoor'], train, [9, 10])],
      }),
    ];
  }
  // Other firms start with an empty list, and their first request becomes TR-0101.
  if (firm.customerNumber !== '2480') return [];

  const tickets = addDocument(firm, 'Tickets Aarhaven - Northmoor.pdf');
  // Built ahead of the list because the ticket of TR-0117 needs the itinerary id of this same leg.
  const visit = leg(firm, ['Aarhaven', 'Northmoor'], train, [-12, -11], chosen());
  // The requests stand at different stages, newest first: TR-0131 has no approval yet, TR-0126 is
  // approved with its advance unpaid, TR-0122 has a chosen itinerary but no ticket booked, and
  // TR-0103 is completed. Approvals must fit the length of the approver list, which is why noor's
  // later ones have 2.
  return [
    journey(firm, ['TR-0131', 2], noor, 301, {
      TravelCountryId: 351,
      Description: 'Yearly audit of the cork and packaging plant',
      ListTravellers: [traveller(firm, noor), { ...traveller(firm, maximiliane, 'Colleague'), TravellerId: 1 }],
      ListTravelAdvance: [advance(1500.6)],
      ListTravelSchedule: [leg(firm, ['Aarhaven', 'Porto'], flight, [24, 27], { Reason: 'A seat at the aisle' })],
      ListTravelAccommodation: [stay('Porto', 24, 27)],
    }),
    journey(firm, ['TR-0128', 4], maximiliane, 302, {
      Description: 'Packaging fair in Northmoor',
      ListTravelSchedule: [leg(firm, ['Aarhaven', 'Northmoor'], train, [16, 18])],
    }),
    journey(
      firm,
      ['TR-0126', 6],
      ilse,
      303,
      {
        ClientName: 'Brightwater Foods (Sales)',
        ListTravelAdvance: [advance(420, 400.5)],
        ListTravelSchedule: [leg(firm, ['Aarhaven', 'Brightwater'], train, [12, 14])],
        ListTravelAccommodation: [stay('Brightwater', 12, 14)],
      },
      { approvals: 1 },
    ),
    journey(
      firm,
      ['TR-0124', 9],
      noor,
      302,
      { ListTravelSchedule: [leg(firm, ['Aarhaven', 'Northmoor'], train, [16, 17])] },
      { approvals: 2, isAcknowledged: true },
    ),
    journey(
      firm,
      ['TR-0122', 11],
      kwame,
      305,
      {
        TravelCountryId: 48,
        ListTravelSchedule: [leg(firm, ['Aarhaven', 'Gdynia'], flight, [8, 15], chosen())],
        ListTravelAccommodation: [stay('Gdynia', 8, 15)],
      },
      { approvals: 1, isAcknowledged: true },
    ),
    journey(
      firm,
      ['TR-0117', 17],
      amal,
      303,
      {
        ClientName: 'Kestrel Instruments (Sales)',
        ListTravelAdvance: [advance(150, 150, 150)],
        ListTravelSchedule: [visit],
      },
      {
        approvals: 1,
        isAcknowledged: true,
        isTicketBooked: true,
        isPaid: true,
        tickets: [
          {
            TravelItineraryID: visit.TravelIternary!.TravelItineraryId,
            TicketNo: 'NL-204881',
            PurchaseDate: stamp(day(-15)),
            ValidityInDays: 30,
            BookingRefNo: 'K7QX2M',
            OtherFeesCost: 0,
            FinalTicketPrice: 184.5,
            BookingComments: '',
            ListDocumentInfo: [{ DocumentId: tickets.id, FileName: tickets.name }],
          },
        ],
      },
    ),
    journey(
      firm,
      ['TR-0109', 25],
      ilse,
      304,
      {
        ListTravelAdvance: [advance(900)],
        ListTravelSchedule: [leg(firm, ['Aarhaven', 'Northmoor'], train, [-5, -3])],
      },
      { end: 'Rejected' },
    ),
    journey(
      firm,
      ['TR-0103', 48],
      noor,
      303,
      {
        ClientName: 'Brightwater Foods (Sales)',
        ListTravelAdvance: [advance(300, 250.5, 250.5)],
        ListTravelSchedule: [leg(firm, ['Aarhaven', 'Brightwater'], train, [-30, -28], chosen())],
      },
      { approvals: 2, isAcknowledged: true, isTicketBooked: true, isPaid: true },
    ),
  ];
});
