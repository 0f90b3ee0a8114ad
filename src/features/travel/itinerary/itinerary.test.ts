import { firstFault } from '@/core/useForm';

import type { TravelSchedule } from '../types';
import { changedFare, emptySummary, summaryFault } from './fareSummary';
import { emptyOption, optionChecks, optionToSend, typedTime, type OptionForm } from './itineraryOption';
import { controlsOf, offersIn, rightsOf, scheduleText, timesOf } from './options';
import type { ItineraryOption } from './types';

/** "3>1" is the way back of option 1. */
const row = (text: string, more: Partial<ItineraryOption> = {}) => {
  const [id, start = '0'] = text.split('>');
  return { TravelItineraryId: Number(id), ConnectingOptionId: start, IsSelected: 'N', ...more } as ItineraryOption;
};

test.each([
  ['', ''],
  ['1 2', '1|2'],
  ['1 2 3>1 4>2', '1 3|2 4'],
  ['3>1 1 2', '1 3|2'],
  ['1 3>9', '1'],
  ['3>1 4>2', '3|4'],
])('the rows %j are the offers %j', (rows, expected) => {
  const offers = offersIn(
    rows
      .split(' ')
      .filter(Boolean)
      .map((text) => row(text)),
  );
  expect(offers.map((offer) => offer.map((one) => one.TravelItineraryId).join(' ')).join('|')).toBe(expected);
});

const roles = { desk: 'TE010 TE014', approver: 'TE012 TE013', traveller: '' };
const approver = 3;

/** Who can do what; the leg has options, one of which is chosen where it says so. */
test.each<[keyof typeof roles, number, string, string]>([
  ['desk', 4, '', 'prepare select delete deleteDocuments notify'],
  ['desk', 4, 'pending', 'prepare select delete deleteDocuments notify'],
  ['desk', 4, 'pending chosen', 'isChosen select delete deleteDocuments'],
  ['desk', 4, 'settled chosen', 'isSettled isChosen change cancel deleteDocuments'],
  ['desk', 4, 'settled chosen IsTicketBooked IsRequestCompleted', 'isSettled isChosen change deleteDocuments'],
  ['desk', 4, 'IsCancelled', 'deleteDocuments'],
  ['desk', 4, 'empty', 'prepare select delete deleteDocuments'],
  ['approver', approver, 'pending', 'select comment approve askForMore'],
  ['approver', approver, 'pending empty', 'select comment'],
  ['approver', approver, 'settled chosen', 'isSettled isChosen'],
  ['approver', 5, 'pending', 'select'],
  ['traveller', approver, 'pending', 'select'],
])('%s %i with "%s": %s', (role, userId, state, expected) => {
  const has = (word: string) => state.split(' ').includes(word);
  const request = Object.fromEntries(state.split(' ').map((flag) => [flag, true]));
  const schedule = {
    ApproverId: String(approver),
    TravelIternary: has('pending') || has('settled') ? { TravelItineraryId: 1 } : null,
    IsApprovalPending: has('pending'),
  };
  const offers = has('empty') ? [] : offersIn([row('1', { IsSelected: has('chosen') ? 'Y' : 'N' })]);
  const rights = rightsOf(roles[role].split(' ').map((CID) => ({ CID })));
  const controls = controlsOf({ request, schedule, offers } as any, rights, userId);
  expect(Object.entries(controls).flatMap(([name, isThere]) => (isThere ? [name] : []))).toEqual(expected.split(' '));
});

test('times are read in UTC, and a stop is shown only where there is one', () => {
  const way = (hour: string, stop: string): Partial<ItineraryOption> => ({
    DepartureFrom: ' Aarhaven ',
    DepartureTo: 'Porto',
    DepartureDate: `2026-04-13T${hour}:10:00`,
    ArrivalDate: `2026-04-13T${hour}:55:00Z`,
    CarrierVia: 'Hamburg',
    ViaArrivalDate: stop,
    ViaDepartureDate: stop,
  });
  const [offer] = offersIn([row('1', way('07', '1970-01-01T00:00:00')), row('2>1', way('17', '2026-04-13T17:30:00'))]);
  expect(timesOf(offer).filter(Boolean)).toEqual([
    ['Departure', 'Aarhaven - 07:10 13-Apr-2026'],
    ['Arrival', 'Porto - 07:55 13-Apr-2026'],
    ['Return Departure', 'Aarhaven - 17:10 13-Apr-2026'],
    ['Return Via Arrival', 'Hamburg - 17:30 13-Apr-2026'],
    ['Return Via Departure', 'Hamburg - 17:30 13-Apr-2026'],
    ['Return Arrival', 'Porto - 17:55 13-Apr-2026'],
  ]);
  const schedule = { LeavingFrom: 'Aarhaven', LeavingTo: 'Porto', DepartOn: '2026-04-13T00:00:00', ArriveOn: null };
  expect(scheduleText(schedule)).toBe('Aarhaven - Porto (13-Apr-2026)');
});

const schedule = (BookReturnTicket: string) =>
  ({ TravelScheduleId: 12, LeavingFrom: ' Aix-en-Provence ', LeavingTo: 'Porto', BookReturnTicket }) as TravelSchedule;
const typed: OptionForm = {
  ...emptyOption(schedule('Y')),
  DepartureDate: '2026-04-13 07:10',
  ArrivalDate: '2026-04-13 11:25',
  Hours: '2',
  CarrierName: 'Skerry Air',
  ReturnDepartureDate: '2026-04-17 17:40',
  ReturnArrivalDate: '2026-04-17 21:50',
  ReturnHours: '3',
  ReturnMinutes: '10',
  ReturnCarrierName: 'Douro Wings',
  CurrencyCodeId: 111,
  TravelFare: '1,950.5',
  DateChangeCharges: '60',
  CancellationCharges: '0.5',
  Baggage: '1 x 23 kg',
  TurnAroundTime: 'noon',
};

test.each<[Partial<OptionForm>, string | undefined]>([
  [{}, undefined],
  [{ DepartureFrom: '', ReturnCarrierName: '' }, 'Please enter departure from'],
  [{ Hours: '0', Minutes: '' }, 'Please enter journey duration'],
  [{ Hours: '0', Minutes: '45' }, undefined],
  [{ ReturnArrivalDate: '' }, 'Please select return arrival date'],
  [{ CurrencyCodeId: 0 }, 'Please select currency'],
  [{ TravelFare: '0.00' }, 'Please enter total fare'],
  [{ CancellationCharges: '0' }, 'Please enter cancellation charges'],
  [{ TurnAroundTime: '' }, 'Please enter ticketing dead line'],
])('an option with %j: %s', (change, words) => {
  expect(firstFault(optionChecks(true)({ ...typed, ...change }))?.[2]).toBe(words);
});

test('an option is sent with 35 fields, whether or not there is a way back', () => {
  const send = (BookReturnTicket: string) =>
    optionToSend(typed, { TravelRequestId: 7 } as any, schedule(BookReturnTicket), { LookupText: 'EUR' } as any, 412);
  const there = {
    TravelRequestId: 7,
    TravelScheduleId: 12,
    CarrierName: 'Skerry Air',
    CarrierNo: '-',
    DepartureFrom: 'Aix-en-Provence',
    DepartureTo: 'Porto',
    CarrierVia: '',
    ConnectingOptionId: 0,
    DepartureDate: '2026-04-13 07:10',
    ArrivalDate: '2026-04-13 11:25',
    CurrencyCodeId: '111',
    TravelFare: '1950.50',
    DateChangeCharges: '60.00',
    CancellationCharges: '0.50',
    Baggage: '1 x 23 kg',
    TurnAroundTime: 'noon',
    Comments: '',
    IsSelected: 'N',
    CreatedBy: 412,
    EditedBy: 412,
    FareCurrencyCodeText: 'EUR',
  };
  const rest = { FareSummaryList: [], ViaArrivalDate: '', ViaDepartureDate: '' };
  const noStop = { ViaReturnArrivalDate: '', ViaReturnDepartureDate: '', JourneyDuration: '02:00' };
  const roundTrip = {
    ...there,
    ReturnCarrierName: 'Douro Wings',
    ReturnCarrierNo: '-',
    ReturnDepartureFrom: 'Porto',
    ReturnDepartureTo: 'Aix-en-Provence',
    ReturnCarrierVia: '',
    ReturnDepartureDate: '2026-04-17 17:40',
    ReturnArrivalDate: '2026-04-17 21:50',
    ...rest,
    ...noStop,
    ReturnJourneyDuration: '03:10',
  };
  expect(JSON.stringify(send('Y'))).toBe(JSON.stringify(roundTrip));
  expect(Object.keys(send('Y'))).toHaveLength(35);
  expect(send('N')).toEqual({
    ...roundTrip,
    ReturnCarrierName: '',
    ReturnDepartureFrom: null,
    ReturnDepartureTo: null,
    ReturnDepartureDate: null,
    ReturnArrivalDate: null,
    ReturnJourneyDuration: '00:00',
  });
});

test.each([
  ['99', 100, '99'],
  ['100', 100, '7'],
  ['-2', 100, '2'],
  ['60', 60, '7'],
  ['', 60, ''],
])('typing "%s" below %i leaves "%s"', (text, limit, expected) => {
  expect(typedTime(text, '7', limit)).toBe(expected);
});

/** Travellers and fare for each of the three kinds. */
test.each([
  ['  ', ['', '', ''], undefined],
  ['2x150.25  ', ['301', '', ''], undefined],
  ['3x1234.5  1x0.4', ['3,704', '', '0'], undefined],
  [' 1x ', ['', '', ''], 'Please enter fare'],
  ['x80  2x', ['', '', ''], 'Please enter fare'],
  ['2x  x80', ['', '', ''], 'Please enter no. of traveller'],
])('fares of "%s" make %j', (text, sums, fault) => {
  const rows = emptySummary().map((empty, type) => {
    const [NoOfTraveller = '', Fare = ''] = text.split(' ')[type].split('x');
    return changedFare(changedFare(empty, { NoOfTraveller }), { Fare });
  });
  expect(rows.map(({ SubTotal }) => SubTotal)).toEqual(sums);
  expect(summaryFault(rows)).toBe(fault);
});
