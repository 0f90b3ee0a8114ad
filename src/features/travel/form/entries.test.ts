import { firstFault } from '@/core/useForm';

import type { Traveller, TravelSchedule } from '../types';
import { emptyStay, stayChecks, travelRange, type StayForm } from './accommodation';
import {
  classesOf,
  emptySchedule,
  modesIn,
  scheduleChecks,
  scheduleFrom,
  withClass,
  withMode,
  withPlace,
  type ScheduleForm,
} from './schedule';
import {
  emptyTraveller,
  travellerChecks,
  travellerFrom,
  travellerToChange,
  visaTypesFor,
  type TravellerForm,
} from './traveller';

const item = (LookupId: number, LookupText: string, LookupParentId: number) => ({
  LookupId,
  LookupText,
  LookupParentId,
});
const modes = modesIn([
  item(200, 'TravelMode', '0' as unknown as number), // ids may come as texts
  item(201, 'Flight', 200),
  item(202, 'Train', 200),
  item(211, 'Economy', 201),
  item(221, 'Second Class', 202),
]);

const journey: ScheduleForm = {
  ...emptySchedule,
  LeavingFrom: 'Aarhaven',
  LeavingTo: 'Porto',
  DepartOn: '2026-04-01',
  TravelModeId: 201,
  TravelClassId: 211,
};
const back: ScheduleForm = {
  ...journey,
  BookReturnTicket: 'Y',
  ReturnLeavingFrom: 'Porto',
  ReturnLeavingTo: 'Aarhaven',
  ReturnDepartOn: '2026-04-05',
  ReturnTravelModeId: 202,
  ReturnTravelClassId: 221,
};
const traveller = { PassportExpiryDate: '2026-04-05', VisaTypeId: 999, VisaExpiryDate: null } as Traveller;

test.each<[Partial<ScheduleForm>, string | undefined]>([
  [{}, undefined],
  [{ LeavingFrom: ' ', LeavingTo: '' }, 'Please enter travel source'],
  [{ LeavingTo: ' ' }, 'Please enter travel destination'],
  [{ DepartOn: '' }, 'Please select depart on'],
  [{ DepartOn: '2026-04-06' }, 'Depart On Date should be less than Passport Expiry Date'],
  [{ ArriveOn: '2026-04-01' }, undefined],
  [{ ArriveOn: '2026-03-31' }, 'Arrive On Date should be greater than or equal to Departure date'],
  [{ TravelModeId: 209 }, 'Please select travel mode'],
  [{ TravelClassId: 0 }, 'Please select travel class'],
  [{ ReturnLeavingFrom: '' }, 'Please enter return travel source'],
  [{ ReturnDepartOn: '' }, 'Please select return depart on'],
  [{ ReturnArriveOn: '2026-04-06' }, 'Return Arrive On Date should be less than Passport Expiry Date'],
  [{ ReturnArriveOn: '2026-04-04' }, 'Return Arrive On Date should be greater than or equal to Return Departure date'],
  [{ ReturnTravelClassId: 0 }, 'Please select return travel class'],
  [{ ReturnTravelClassId: 0, BookReturnTicket: 'N' }, undefined],
])('what is wrong with a journey abroad with %j', (part, fault) => {
  expect(firstFault(scheduleChecks(modes, true, [traveller])({ ...back, ...part }))?.[2]).toBe(fault);
});

test('what is entered for the way out holds for the way back, until something else is entered there', () => {
  const alike = { ...back, ReturnTravelModeId: 201, ReturnTravelClassId: 211 };
  expect(withClass(alike, 212)).toEqual({ TravelClassId: 212, ReturnTravelClassId: 212 });
  expect(withClass({ ...alike, ReturnTravelClassId: 213 }, 212)).toEqual({ TravelClassId: 212 });
  expect(withClass(back, 212)).toEqual({ TravelClassId: 212 });
  expect(withMode(alike, 202)).toMatchObject({ ReturnTravelModeId: 202, ReturnTravelClassId: 0 });
  expect(withMode({ ...alike, ReturnTravelClassId: 213 }, 202)).toEqual({ TravelModeId: 202, TravelClassId: 0 });
  expect(withMode(back, 203)).toEqual({ TravelModeId: 203, TravelClassId: 0 });
  expect(withPlace(back, 'LeavingFrom', 'A')).toEqual({ LeavingFrom: 'A', ReturnLeavingTo: 'A' });
  expect(withPlace({ ...back, ReturnLeavingFrom: 'Lisbon' }, 'LeavingTo', 'Faro')).toEqual({ LeavingTo: 'Faro' });
});

test('a journey that is changed keeps what the firm knows of it', () => {
  expect(classesOf(modes, '202').map(({ LookupText }) => LookupText)).toEqual(['Second Class']);
  const before = {
    ScheduleId: 'a',
    TravelScheduleId: 4,
    UpgradeReason: 'Long legs',
    ApproverId: 305,
  } as TravelSchedule;
  expect(scheduleFrom(journey, modes, before)).toMatchObject({
    ScheduleId: 'a',
    TravelScheduleId: 4,
    ApproverId: 305,
    UpgradeReason: '',
    ArriveOn: null,
    TravelMode: 'Flight',
    TravelClass: 'Economy',
    ReturnTravelModeId: null,
    ReturnTravelMode: null,
  });
  expect(scheduleFrom(journey, modes)).toMatchObject({
    TravelScheduleId: null,
    ScheduleId: expect.stringMatching(/^[a-zA-Z]{16}$/),
  });
});

const schedule = (DepartOn: string, ArriveOn: string | null, ReturnDepartOn: string | null = null) =>
  ({ DepartOn, ArriveOn, ReturnDepartOn, BookReturnTicket: 'N' }) as TravelSchedule;
const roundTrip = [schedule('2026-04-01', '2026-04-02', '2026-04-05')];
const oneWay = [schedule('2026-04-01', null)];
const outside = 'date should be in between travel date range';

test.each<[TravelSchedule[], string, string, string | undefined]>([
  [roundTrip, '2026-04-02', '2026-04-05', undefined],
  [roundTrip, '2026-04-01', '2026-04-05', `From ${outside}`],
  [roundTrip, '2026-04-06', '2026-04-06', `From ${outside}`],
  [roundTrip, '2026-04-02', '2026-04-06', `To ${outside}`],
  [roundTrip, '2026-04-04', '2026-04-03', 'To date should be greater than From date'],
  [oneWay, '2026-04-01', '2026-04-09', undefined],
  [oneWay, '2026-04-02', '2026-04-09', `From ${outside}`],
  [[], '2026-04-02', '2026-04-02', undefined],
  [[], '2026-04-02', '', 'Please select to date'],
])('a stay during %j from %s to %s', (schedules, StayFrom, StayTo, fault) => {
  const choices = { categories: [item(402, 'Large City', 400)], types: [item(411, 'Hotel', 410)] };
  const form: StayForm = { ...emptyStay, StayPlace: 'Porto', StayFrom, StayTo, CityCategoryId: 402, StayTypeId: 411 };
  expect(firstFault(stayChecks(choices, schedules)(form))?.[2]).toBe(fault);
});

test('several journeys make one range', () => {
  expect(travelRange([...roundTrip, schedule('2026-03-20', '2026-03-19')])).toEqual({
    start: '2026-03-20',
    end: '2026-04-05',
  });
});

const choices = { relations: [item(1, 'Self', 0), item(433, 'Colleague', 430)], visaTypes: [item(999, 'None', 0)] };
const colleague: TravellerForm = {
  ...emptyTraveller,
  RelationId: 433,
  FullName: 'Ilse',
  BirthDate: '1980-01-01',
  Gender: 'Female',
};
const papers = { PassportNumber: 'K1', PassportExpiryDate: '2030-01-01', Nationality: 'Danish' };

test.each<[Partial<TravellerForm>, { isAbroad: boolean; isVisaRequired: boolean }, string | undefined]>([
  [{}, { isAbroad: false, isVisaRequired: true }, undefined],
  [{ RelationId: 0 }, { isAbroad: false, isVisaRequired: true }, 'Please select relation'],
  [{}, { isAbroad: true, isVisaRequired: false }, 'Please enter passport number'],
  [papers, { isAbroad: true, isVisaRequired: false }, undefined],
  [
    { ...papers, PassportExpiryDate: '2026-03-11T00:00:00' },
    { isAbroad: true, isVisaRequired: false },
    'Travellers Passport has expired',
  ],
  [papers, { isAbroad: true, isVisaRequired: true }, 'Please select visa type'],
  [{ ...papers, VisaTypeId: 999 }, { isAbroad: true, isVisaRequired: true }, 'Please select visa expiry date'],
])('what is wrong with a traveller with %j, %j', (part, needed, fault) => {
  const checks = travellerChecks(choices, { ...needed, today: '2026-03-11' });
  expect(firstFault(checks({ ...colleague, ...part }))?.[2]).toBe(fault);
});

test('a traveller without papers has none, and keeps the id 0', () => {
  expect(travellerFrom(colleague, choices, { TravellerId: 0 } as Traveller)).toMatchObject({
    TravellerId: 0,
    Relation: 'Colleague',
    PassportNumber: null,
    PassportExpiryDate: null,
    VisaTypeId: '',
    VisaType: null,
    Nationality: null,
  });
});

test('a visa stays when the list of its types is missing', () => {
  const before = { TravellerId: 'a', VisaTypeId: 421, VisaType: 'Business' } as Traveller;
  const visaTypes = visaTypesFor([], before);
  expect(travellerFrom(travellerToChange(before), { relations: [], visaTypes }, before)).toMatchObject(before);
  expect(visaTypesFor(visaTypes, before)).toBe(visaTypes);
});
