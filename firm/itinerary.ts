import dayjs from 'dayjs';

import { total } from '@/core/money';
import { sameId } from '@/core/sameId';
import type { TravelSchedule } from '@/features/travel/types';

import { documentOf, isKept } from './documents';
import { newId, refuse, stamp, travel } from './kit';
import type { Person } from './people';
import { may, needs } from './rights';
import type { Firm } from './state';
import {
  alive,
  chooserOf,
  isCompleted,
  isSettled,
  journeyOf,
  journeys,
  mayRead,
  personOf,
  type Journey,
} from './travel';
import { workflow, type Notice } from './workflow';

function legOf(firm: Firm, scheduleId: number | string) {
  const isIt = ({ TravelScheduleId }: TravelSchedule) => sameId(TravelScheduleId, scheduleId);
  const journey = journeys(firm).find(({ details }) => details.ListTravelSchedule.some(isIt));
  return journey
    ? { journey, leg: journey.details.ListTravelSchedule.find(isIt)! }
    : refuse(404, 'There is no such schedule.');
}

const optionOf = ({ options }: Journey, id: number | string) =>
  options.find((option) => sameId(option.TravelItineraryId, id)) ?? refuse(404, 'There is no such option.');

const wayBackOf = ({ options }: Journey, id: number | string) =>
  options.find(({ ConnectingOptionId }) => sameId(ConnectingOptionId, id));

/** A request that one may see, by the ids in the query. */
function seen(firm: Firm, me: Person, id: string) {
  const journey = journeyOf(firm, id);
  return mayRead(firm, me, journey) ? journey : refuse(403, 'You are not allowed to see this request.');
}

const isOf = (firm: Firm, me: Person, journey: Journey) => chooserOf(firm, journey) === me.id;

/** Ends what comes too early or too late for offering and choosing. */
function isOpen(journey: Journey, leg: TravelSchedule) {
  alive(journey);
  if (!journey.isAcknowledged) refuse(409, 'This request is not acknowledged yet.');
  if (isSettled(leg)) refuse(409, 'An option is already approved.');
}

/** The desk has to offer something else, or the same again. */
function giveBack({ options }: Journey, leg: TravelSchedule) {
  leg.TravelIternary = null;
  leg.IsApprovalPending = false;
  for (const option of options) if (option.TravelScheduleId === leg.TravelScheduleId) option.IsSelected = 'N';
}

// Options

travel.get('Travel/ViewTravelIternaryDetails', ({ firm, me, query }) =>
  seen(firm, me, query.TravelRequestId).options.filter((one) => sameId(one.TravelScheduleId, query.TravelScheduleId)),
);

const noTime = '1970-01-01T00:00:00';
const time = (text: string) => (text ? stamp(dayjs(text)) : noTime);

travel.post('Travel/InsertTravelIternary', ({ firm, me, body }) => {
  needs(me, 'TE014');
  const { journey, leg } = legOf(firm, body.TravelScheduleId);
  isOpen(journey, leg);
  const id = newId();
  const common = {
    TravelScheduleId: leg.TravelScheduleId!,
    IsSelected: 'N',
    FareCurrencyCodeText: body.FareCurrencyCodeText,
    TravelFare: Number(body.TravelFare),
    DateChangeCharges: Number(body.DateChangeCharges),
    CancellationCharges: Number(body.CancellationCharges),
    TurnAroundTime: body.TurnAroundTime,
    Baggage: body.Baggage,
    Comments: body.Comments,
  };
  journey.options.push({
    ...common,
    TravelItineraryId: id,
    ConnectingOptionId: 0,
    CarrierName: body.CarrierName,
    DepartureFrom: body.DepartureFrom,
    DepartureTo: body.DepartureTo,
    DepartureDate: time(body.DepartureDate),
    ArrivalDate: time(body.ArrivalDate),
    CarrierVia: body.CarrierVia,
    ViaArrivalDate: time(body.ViaArrivalDate),
    ViaDepartureDate: time(body.ViaDepartureDate),
    JourneyDuration: body.JourneyDuration,
  });
  if (body.ReturnDepartureDate) {
    journey.options.push({
      ...common,
      TravelItineraryId: newId(),
      ConnectingOptionId: id,
      CarrierName: body.ReturnCarrierName,
      DepartureFrom: body.ReturnDepartureFrom,
      DepartureTo: body.ReturnDepartureTo,
      DepartureDate: time(body.ReturnDepartureDate),
      ArrivalDate: time(body.ReturnArrivalDate),
      CarrierVia: body.ReturnCarrierVia,
      ViaArrivalDate: time(body.ViaReturnArrivalDate),
      ViaDepartureDate: time(body.ViaReturnDepartureDate),
      JourneyDuration: body.ReturnJourneyDuration,
    });
  }
  return id;
});

travel.post('Travel/DeleteTravelItinerary/:option/:schedule', ({ firm, me, params }) => {
  needs(me, 'TE014');
  const { journey, leg } = legOf(firm, params.schedule);
  isOpen(journey, leg);
  const gone = [optionOf(journey, params.option), wayBackOf(journey, params.option)];
  journey.options = journey.options.filter((option) => !gone.includes(option));
  const left = journey.options.find(({ TravelScheduleId }) => TravelScheduleId === leg.TravelScheduleId);
  if (!left) giveBack(journey, leg);
  else if (leg.TravelIternary) leg.TravelIternary = { TravelItineraryId: left.TravelItineraryId };
  return { Message: 'Itinerary deleted.' };
});

travel.post('Travel/UpdateIternaryStatus', ({ firm, me, body }) => {
  const { journey, leg } = legOf(firm, body.TravelScheduleId);
  const option = optionOf(journey, body.TravelItineraryId);
  if (body.IsSelected) {
    if (!isOf(firm, me, journey)) refuse(403, 'Only the approver can choose an option.');
    isOpen(journey, leg);
    for (const other of journey.options) {
      if (other.TravelScheduleId === leg.TravelScheduleId) other.IsSelected = other === option ? 'Y' : 'N';
    }
  } else {
    needs(me, 'TE010');
    alive(journey);
    if (isCompleted(firm, journey)) refuse(409, 'This journey is already settled.');
    if (option.IsSelected !== 'Y') refuse(409, 'This option is not selected any more.');
    giveBack(journey, leg);
    journey.isTicketBooked = false;
    journey.changes = journey.changes.filter(
      (one) => one.ApprovedDate || one.TravelItineraryID !== option.TravelItineraryId,
    );
  }
  return { Message: 'Itinerary updated.' };
});

const step = (move: (journey: Journey, leg: TravelSchedule, notice: Notice) => void) => (notice: Notice) => {
  const { journey, leg } = legOf(notice.firm, notice.id);
  isOpen(journey, leg);
  move(journey, leg, notice);
};
const onlyApprover = (journey: Journey, { firm, me }: Notice) => {
  if (!isOf(firm, me, journey)) refuse(403, 'Only the approver can decide on the options.');
};

workflow.ItineraryRequest = {
  NOTIFICATION: step((journey, leg, { me }) => {
    needs(me, 'TE014');
    const first = journey.options.find(({ TravelScheduleId }) => TravelScheduleId === leg.TravelScheduleId);
    if (!first) return refuse(409, 'There are no options yet.');
    leg.TravelIternary = { TravelItineraryId: first.TravelItineraryId };
    leg.IsApprovalPending = true;
  }),
  APPROVED: step((journey, leg, notice) => {
    onlyApprover(journey, notice);
    const isChosen = (option: Journey['options'][number]) =>
      option.TravelScheduleId === leg.TravelScheduleId && option.IsSelected === 'Y';
    const option = journey.options.find(isChosen) ?? refuse(409, 'No option is selected.');
    leg.TravelIternary = { TravelItineraryId: option.TravelItineraryId };
    leg.IsApprovalPending = false;
  }),
  REJECTED: step((journey, leg, notice) => {
    onlyApprover(journey, notice);
    giveBack(journey, leg);
  }),
};

// Changes of the chosen option

/** The chosen option that a change or a ticket is for. */
function chosen(
  firm: Firm,
  me: Person,
  ids: { TravelScheduleId: number | string; TravelItineraryId: number | string },
) {
  needs(me, 'TE010');
  const { journey, leg } = legOf(firm, ids.TravelScheduleId);
  alive(journey);
  const option = optionOf(journey, ids.TravelItineraryId);
  if (!isSettled(leg) || option.IsSelected !== 'Y') refuse(409, 'This option is not approved.');
  return { journey, option };
}

travel.get('Travel/ViewTravelTicketHistory', ({ firm, me, query }) => ({
  ListViewTravelTicketHistory: seen(firm, me, query.TravelRequestId)
    .changes.filter(({ TravelItineraryID }) => sameId(TravelItineraryID, query.TravelItineraryID))
    .map(({ fee, isTold, ...change }) => change),
}));

travel.post('Travel/InsertTravelItineraryChange', ({ firm, me, body }) => {
  const { journey, option } = chosen(firm, me, body);
  const way = body.DateChangeType ? wayBackOf(journey, option.TravelItineraryId) : option;
  if (!way) return refuse(400, 'This option has no return.');
  const approver = personOf(firm, body.ChangeApprovedBy);
  if (!may(approver, 'TE013')) return refuse(400, `${approver.name} cannot approve changes.`);
  const fee = Number(body.ChangeFee);
  journey.changes.push({
    TravelRequestId: journey.id,
    TravelScheduleId: option.TravelScheduleId,
    TravelItineraryID: option.TravelItineraryId,
    ItineraryChangeId: newId(),
    DateChangeType: body.DateChangeType ? 'Return' : 'Departure',
    ChangeDate: time(body.ChangeDate),
    OldDate: way.DepartureDate,
    CurrencyCodeText: option.FareCurrencyCodeText,
    ChangeFare: total([option.TravelFare, fee]),
    OldFare: option.TravelFare,
    ApproverName: approver.name,
    ApproverId: approver.id,
    ApprovedDate: null,
    ReasonForChange: body.ReasonForChange,
    fee,
  });
  return { Message: 'Change saved.' };
});

travel.post('Travel/UpdateTicketHistory', ({ firm, me, query }) => {
  const journey = journeyOf(firm, query.TravelRequestId);
  const isIt = ({ ItineraryChangeId }: Journey['changes'][number]) =>
    sameId(ItineraryChangeId, query.ItineraryChangeId);
  const change = journey.changes.find(isIt) ?? refuse(404, 'There is no such change.');
  alive(journey);
  if (change.ApproverId !== me.id && !isOf(firm, me, journey))
    refuse(403, 'Only the approver can approve this change.');
  if (change.ApprovedDate) refuse(409, 'This change is already approved.');
  change.ApprovedDate = stamp(dayjs());

  const option = optionOf(journey, change.TravelItineraryID);
  const way = change.DateChangeType === 'Return' ? wayBackOf(journey, option.TravelItineraryId)! : option;
  const days = dayjs(change.ChangeDate).diff(dayjs(way.DepartureDate).startOf('day'), 'day');
  for (const field of ['DepartureDate', 'ArrivalDate', 'ViaArrivalDate', 'ViaDepartureDate'] as const) {
    if (way[field] && way[field] !== noTime) way[field] = stamp(dayjs(way[field]).add(days, 'day'));
  }
  option.TravelFare = total([option.TravelFare, change.fee]);
  return { Message: 'Change approved.' };
});

workflow.TravelChangeRequest = {
  NOTIFICATION: ({ firm, id, event }) => {
    const { changes } = journeyOf(firm, id);
    if (event === 490) for (const change of changes) change.isTold = true;
    else if (event !== 491) refuse(400, 'There is no such event.');
  },
};

// Tickets

travel.get('Travel/ViewTravelTicketInfo', ({ firm, me, query }) => ({
  ListViewTravelTicketInfo: seen(firm, me, query.TravelRequestId)
    .tickets.filter(({ TravelItineraryID }) => sameId(TravelItineraryID, query.TravelItineraryID))
    .map(({ TravelItineraryID, ...ticket }) => ticket),
}));

travel.post('Travel/InsertTravelItineraryTicket', ({ firm, me, body }) => {
  const { journey, option } = chosen(firm, me, body);
  const id = option.TravelItineraryId;
  const papers = journey.ticketPapers.filter(({ TravelItineraryID }) => TravelItineraryID === id);
  journey.ticketPapers = journey.ticketPapers.filter((paper) => !papers.includes(paper));
  journey.tickets.push({
    TravelItineraryID: id,
    TicketNo: body.TicketNo,
    PurchaseDate: time(body.PurchaseDate),
    ValidityInDays: Number(body.ValidityInDays),
    BookingRefNo: body.BookingRefNo,
    OtherFeesCost: Number(body.OtherFeesCost),
    FinalTicketPrice: Number(body.FinalTicketPrice),
    BookingComments: body.BookingComments,
    ListDocumentInfo: papers.map(({ DocumentId, FileName }) => ({ DocumentId, FileName })),
  });
  return { Message: 'Ticket saved.' };
});

workflow.TravelTicketUploaded = {
  NOTIFICATIONONLY: ({ firm, me, id }) => {
    needs(me, 'TE010');
    if (!journeyOf(firm, id).tickets.length) refuse(409, 'There is no ticket yet.');
  },
};

// Documents

travel.get('Document/GetItineraryDocumentOptions', ({ firm, me, query }) =>
  seen(firm, me, query.TravelRequestId)
    .papers.filter((one) => sameId(one.scheduleId, query.TravelScheduleId) && isKept(firm, one.document))
    .map(({ on, document }) => ({ DocumentId: document.id, FileName: document.name, CreatedOn: on })),
);

travel.get('Document/InsertItineraryDocumentOptions', ({ firm, me, query }) => {
  needs(me, 'TE014');
  const { journey, leg } = legOf(firm, query.TravelScheduleId);
  isOpen(journey, leg);
  const document = documentOf(firm, query.DocumentId);
  journey.papers.push({ scheduleId: leg.TravelScheduleId!, on: stamp(dayjs()), document });
  return { Message: 'Document saved.' };
});

travel.get('Document/InsertTravelTicketDocs', ({ firm, me, query }) => {
  const { TravelScheduleId, TravelItineraryId } = query;
  const { journey, option } = chosen(firm, me, { TravelScheduleId, TravelItineraryId });
  const { id, name } = documentOf(firm, query.DocumentId);
  journey.ticketPapers.push({ TravelItineraryID: option.TravelItineraryId, DocumentId: id, FileName: name });
  return { Message: 'Document saved.' };
});

travel.get('Document/DeleteTravelTicketDocs', ({ firm, me, query }) => {
  needs(me, 'TE010');
  const isIt = ({ DocumentId }: { DocumentId: number }) => sameId(DocumentId, query.DocumentId);
  const journey = journeys(firm).find(({ ticketPapers }) => ticketPapers.some(isIt));
  if (!journey) return false;
  journey.ticketPapers = journey.ticketPapers.filter((paper) => !isIt(paper));
  return true;
});
