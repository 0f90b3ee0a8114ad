import { firstFault } from '@/core/useForm';

import type {
  EmployeeSearchRecord,
  TravelAccommodation,
  Traveller,
  TravelRequestDetails,
  TravelRequestView,
  TravelSchedule,
} from '../types';
import { askedIn } from './askedIn';
import { isSameRequest } from './requestLookup';
import { paperFault, warningsOf } from './papers';
import { informationChecks, submissionChecks } from './stepChecks';
import { newRequest, requestOf, requestToSend, typedNumber, withEntry } from './travelRequest';

const today = '2026-03-11';
const noor = {
  EmployeeId: 7,
  FullName: ' Noor ',
  EmploymentNumber: 'MH-7',
  PassportExpiryDate: '2030-01-01T00:00:00',
  VisaTypeId: 421,
  VisaExpiryDate: '2030-01-01',
} as EmployeeSearchRecord;

const filledIn = { ...newRequest(noor), TravelPurposeId: '301', ClientName: 'Brightwater (Sales)' };
const abroad = { ...filledIn, TravelTypeId: '152', TravelCountryId: 351 };
const withPapers = (papers: Partial<Traveller>): TravelRequestDetails => ({
  ...abroad,
  ListTravellers: [{ ...abroad.ListTravellers[0], ...papers }],
});

test.each<[string, Partial<TravelRequestDetails>, string | undefined]>([
  ['nothing', {}, undefined],
  ['nobody picked', { OnBehalf: 'T', TravelPurposeId: '' }, 'Please select team member'],
  ['somebody picked', { OnBehalf: 'T', SubmittedFor: 8 }, undefined],
  ['no purpose', { TravelPurposeId: '', ClientName: '' }, 'Please select travel purpose'],
  ['unknown payer', { BillTo: 'Nobody' }, 'Please select bill to'],
  ['no country', { ...abroad, TravelCountryId: '' }, 'Please select country'],
  ['a passport that ends today', withPapers({ PassportExpiryDate: today }), 'Travellers Passport has expired'],
  ['it does not matter at home', { ...withPapers({ PassportExpiryDate: today }), TravelTypeId: '151' }, undefined],
  ['a visa of no known type', withPapers({ VisaTypeId: '', VisaExpiryDate: today }), 'Travellers Visa has expired'],
  ['no visa needed', withPapers({ VisaTypeId: 999, VisaExpiryDate: today }), undefined],
  ['no client', { ClientName: '' }, 'Please select client'],
  ['work for no client', { ClientName: '', ClientContactNumber: '+49405550147', WorkTypeId: '162' }, undefined],
])('what keeps the first step from being left: %s', (_, part, fault) => {
  expect(firstFault(informationChecks({ EmployeeID: 7 }, today)({ ...filledIn, ...part }))?.[2]).toBe(fault);
});

const passportSoon = 'Traveller(s) Passport will expire in next 6 months.';
test.each<[Partial<Traveller>, boolean, string[]]>([
  [{}, true, []],
  [{ VisaExpiryDate: null }, true, ['Traveller(s) does not have a valid Passport and/or Visa.']],
  [{ VisaExpiryDate: null }, false, []],
  [{ PassportExpiryDate: '' }, false, ['Traveller(s) does not have a valid Passport.']],
  [{ PassportExpiryDate: '2026-09-11' }, true, [passportSoon]],
  [{ PassportExpiryDate: '2026-09-12' }, true, []],
  [{ PassportExpiryDate: today }, true, []],
  [{ VisaExpiryDate: '2026-07-11T00:00:00' }, true, ['Traveller(s) Visa will expire in next 4 months.']],
  [{ VisaExpiryDate: '2026-07-11' }, false, []],
  [{ VisaExpiryDate: '2026-07-11', VisaTypeId: 999 }, true, []],
])('the warnings for a traveller with %j, visas needed: %s', (papers, isVisaRequired, warnings) => {
  expect(warningsOf(withPapers(papers), today, isVisaRequired)).toEqual(warnings);
});

test('papers hold until their last day; the first traveller with a fault is told of', () => {
  const one = abroad.ListTravellers[0];
  const visa = { ...one, VisaExpiryDate: '2026-04-01' };
  const passport = { ...one, PassportExpiryDate: '2026-04-01T00:00:00' };
  expect(paperFault('2026-04-01', [visa, passport])).toBe('');
  expect(paperFault('2026-04-02', [visa, passport])).toBe('Date should be less than Visa Expiry Date');
  expect(paperFault('2026-04-02', [{ ...visa, ...passport }])).toBe('Date should be less than Passport Expiry Date');
  expect(paperFault('2026-04-02', [{ ...visa, VisaTypeId: 999 }])).toBe('');
});

const stored = {
  TravelRequestId: 12,
  EmployeeID: 7,
  SubmittedFor: 7,
  SubmittedBy: 7,
  TravelTypeId: 151,
  TravelPurposeId: 301,
  BillTo: 'Organisation',
  CostCenter: '2001',
  IsAdvRequired: true,
  IsAccommodationRequired: true,
  ListTravellers: [{ ...abroad.ListTravellers[0], TravellerId: 5 }],
  ListTravelAdvance: [{ TravelAdvanceID: 3, AdvanceAmtRequired: 1500.6, CurrencyCodeId: 111, PaymentModeId: 101 }],
  ListTravelSchedule: [{ TravelScheduleId: 4, DepartOn: '2026-04-01T00:00:00', ArriveOn: null }],
  ListTravelAccmd: [{ StayPlace: 'Porto', StayFrom: '2026-04-01T00:00:00', StayTo: '2026-04-02T00:00:00' }],
} as unknown as TravelRequestView;

test('who changes a request of somebody else does not become its owner', () => {
  const sent = requestToSend(requestOf(stored, 305), '305', true);
  expect(sent).toMatchObject({
    TravelRequestId: 12,
    OnBehalf: 'T',
    SubmittedFor: 7,
    EmployeeID: 7,
    SubmittedBy: 305,
    EditedBy: 305,
    BillTo: 'Organisation',
    CostCenter: 2001,
    ListTravelAdvance: [{ TravelAdvanceID: 3, AdvanceAmtRequired: 1500.6 }],
    ListTravelSchedule: [{ TravelScheduleId: 4, DepartOn: '2026-04-01', ArriveOn: null }],
    ListTravelAccommodation: [{ StayFrom: '2026-04-01', StayTo: '2026-04-02' }],
  });
  expect(requestToSend(requestOf({ ...stored, SubmittedBy: 412 }, 7), 7, true).OnBehalf).toBe('S');
});

test('an advance that was deleted and entered anew is another one to decide on', () => {
  const ListTravelAdvance = stored.ListTravelAdvance!.map((one) => ({ ...one, TravelAdvanceID: 9 }));
  expect(askedIn({ ...stored, ListTravelAdvance })).not.toEqual(askedIn(stored));
});

test('a project may come as a number, and nonsense in a list hides nothing', () => {
  const view = { ...stored, CostCenter: 2001, ListTravellers: [null, ...stored.ListTravellers!] };
  const { CostCenter, ListTravellers } = requestOf(view as unknown as TravelRequestView, 7);
  expect([CostCenter, ListTravellers.length]).toEqual(['2001', 1]);
});

test.each([
  ['40555', '4055', '40555'],
  ['(040) 555-0147', '', '0405550147'],
  ['（040）55–50ー1−4－7', '', '0405550147'],
  ['', '4', ''],
  ['40555a', '40555', '40555'],
  ['abc', '40555', '40555'],
  ['40555014712', '4055501471', undefined],
  ['+4940555014', '+49405550147', '+4940555014'],
  ['+494055501478', '+49405550147', undefined],
])('"%s" typed over the contact number "%s" gives "%s"', (text, before, after) => {
  expect(typedNumber(text, before)).toBe(after);
});

test('what was switched off is not sent', () => {
  const form = { ...requestOf(stored, 7), IsAdvanceRequired: false, IsAccomodationRequired: false };
  expect(requestToSend(form, 7, false)).toMatchObject({ ListTravelAdvance: [], ListTravelAccommodation: [] });
});

const inPorto = { DepartOn: '2026-04-01', ArriveOn: null, ReturnDepartOn: '2026-04-05' } as TravelSchedule;
const days = { StayFrom: '2026-04-01', StayTo: '2026-04-05' };
const hotel = { StayPlace: 'Porto', ...days, CityCategoryId: 402, StayTypeId: 411 } as TravelAccommodation;
const journeys = { ListTravelSchedule: [inPorto], ListTravelAccommodation: [hotel] };
const later = { ...inPorto, DepartOn: '2026-05-01', ReturnDepartOn: '2026-05-05' };

test.each<[string, Partial<TravelRequestDetails>, (string | undefined)[]]>([
  ['nothing', {}, [undefined, undefined, undefined]],
  [
    'a fault in each step',
    { TravelPurposeId: '', ListTravelSchedule: [], ListTravelAccommodation: [] },
    ['Please select travel purpose', 'Please add schedule', 'Please add accommodation'],
  ],
  ['no stay', { ListTravelAccommodation: [] }, [undefined, undefined, 'Please add accommodation']],
  ['no need of one', { ListTravelAccommodation: [], IsAccomodationRequired: false }, [undefined, undefined, undefined]],
  [
    'a journey that was moved, but not its hotel',
    { ListTravelSchedule: [later] },
    [undefined, undefined, 'From date should be in between travel date range'],
  ],
  [
    'a traveller whose passport ends before',
    { ...abroad, ...journeys, ListTravellers: withPapers({ PassportExpiryDate: '2026-03-31' }).ListTravellers },
    [undefined, 'Depart On Date should be less than Passport Expiry Date', undefined],
  ],
])('what keeps a request from being submitted, by its steps: %s', (_, part, faults) => {
  const checks = submissionChecks({ EmployeeID: 7 }, today);
  const told = checks.map((checksOf) => firstFault(checksOf({ ...filledIn, ...journeys, ...part }))?.[2]);
  expect(told).toEqual(faults);
});

test('an entry that was changed stays in its place, with what it had besides', () => {
  const [a, b] = [
    { id: 0, name: 'A', passport: 'K1' },
    { id: 'x', name: 'B' },
  ];
  expect(withEntry<object & { id: unknown }>([a, b], { id: 0, name: 'C' } as typeof a, 'id')).toEqual([
    { ...a, name: 'C' },
    b,
  ]);
  expect(withEntry([b], { id: 'y', name: 'D' }, 'id')).toEqual([b, { id: 'y', name: 'D' }]);
});

test.each<[Partial<TravelRequestView>, boolean]>([
  [{}, true],
  [{ IsCancelled: true }, false],
  [{ SubmittedFor: 8 }, false],
  [{ TravelDescription: 'Audit' }, false],
  [{ ListTravelSchedule: null }, false],
])('whether a stored request with %j is the one that was sent', (part, isSame) => {
  const leg = { LeavingFrom: 'Aarhaven ', LeavingTo: 'Porto', DepartOn: '2026-04-01' } as TravelSchedule;
  const stored = {
    SubmittedFor: '7',
    TravelPurposeId: 301,
    TravelDescription: null,
    ListTravelSchedule: [{ ...leg, LeavingFrom: 'Aarhaven', DepartOn: '2026-04-01T00:00:00' }],
    ...part,
  } as TravelRequestView;
  expect(isSameRequest(stored, { ...filledIn, ListTravelSchedule: [leg] })).toBe(isSame);
});
