import type { TravelRequestView, TravelSchedule } from '../types';
import { decisionEvent, faultOf, itineraryButton, moduleOf, offersOf, rightsOf, type AdvanceAmounts } from './actions';

const roles = {
  employee: 'TE007',
  manager: 'TE002 TE007 TE008',
  desk: 'TE007 TE009 TE014 TE015 TE017 TE018',
  accounts: 'TE007 TE016',
};
const rights = (role: keyof typeof roles) => rightsOf(roles[role].split(' ').map((CID) => ({ CID })));
const request = (flags: string, more: object = {}) =>
  ({ SubmittedFor: 7, ...Object.fromEntries(flags.split(' ').map((flag) => [flag, true])), ...more }) as any;

/** Who sees what on a request in a state. The owner's id is 7. */
test.each<[keyof typeof roles, string | number, string, string]>([
  ['employee', '7', '', 'edit'],
  ['employee', 7, 'IsSubmitted', 'edit cancel'],
  ['employee', 7, 'IsSubmitted IsL1Approved', 'cancel'],
  ['employee', 7, 'IsSubmitted IsCancelled', ''],
  ['employee', 7, 'IsSubmitted IsApproved IsRequestCompleted IsTicketBooked', 'seeTickets'],
  ['manager', 3, '', 'edit'],
  ['manager', 3, 'IsSubmitted', 'cancel'],
  ['manager', 3, 'IsSubmitted CanIApproveReject', 'edit comment cancel decide changeSanctioned'],
  ['manager', 3, 'IsSubmitted IsRejected', ''],
  ['desk', 4, 'IsSubmitted IsApproved', 'cancel acknowledge'],
  [
    'desk',
    4,
    'IsSubmitted IsApproved IsAcknowledged IsItineraryApproved IsAccommodationRequired',
    'cancel bookTickets bookStay',
  ],
  ['accounts', 5, 'IsSubmitted IsApproved IsAdvRequired', 'pay changePaid'],
  ['accounts', 5, 'IsSubmitted IsApproved IsAdvRequired IsPaidRequest', ''],
])('%s (%s) with %s: %s', (role, userId, flags, expected) => {
  const offers = Object.entries(offersOf(request(flags, { SubmittedBy: 3 }), rights(role), userId));
  expect(offers.filter(([, isOffered]) => isOffered).map(([what]) => what)).toEqual(
    expected.split(' ').filter(Boolean),
  );
});

test.each<[keyof typeof roles, number, Partial<TravelRequestView>, Partial<TravelSchedule>, string]>([
  ['desk', 4, { IsAcknowledged: false }, {}, ''],
  ['desk', 4, {}, {}, 'Add Itinerary Options'],
  ['desk', 4, {}, { TravelIternary: { TravelItineraryId: 1 }, IsApprovalPending: true }, 'Add Itinerary Options'],
  ['desk', 4, {}, { TravelIternary: { TravelItineraryId: 1 } }, 'View Itinerary Options'],
  ['manager', 3, { ReportingMgr: 3 }, {}, ''],
  ['manager', 3, { ReportingMgr: '3' }, { TravelIternary: { TravelItineraryId: 1 } }, 'View Itinerary Options'],
  ['employee', 7, {}, { TravelIternary: { TravelItineraryId: 1 } }, ''],
])('%s (%i) comes to the options of %o with %o by "%s"', (role, userId, more, schedule, expected) => {
  const given = request('IsAcknowledged', more);
  expect(itineraryButton(given, schedule as TravelSchedule, rights(role), userId)).toBe(expected);
});

test.each([
  [3, 9, 462, 502],
  [3, 3, 461, 501],
  [9, 3, 461, 501],
  [null, null, 461, 501],
])(
  'with %s as reporting and %s as functional manager, user 3 sends %i or %i',
  (ReportingMgr, FunctionalMgr, ...events) => {
    const given = request('', { ReportingMgr, FunctionalMgr });
    expect([decisionEvent(true, given, '3'), decisionEvent(false, given, '3')]).toEqual(events);
  },
);

test('journeys abroad have a workflow of their own only in firms with several', () => {
  const modules = [152, '151'].flatMap((TravelTypeId) =>
    [true, false].map((isMultiple) => moduleOf(request('', { TravelTypeId }), isMultiple)),
  );
  expect(modules).toEqual(['TravelRequestInternational', 'TravelRequest', 'TravelRequest', 'TravelRequest']);
});

const advance = { words: 'Please enter Advance Amount.', id: 0 };
const tooMuch = { words: 'Advance Amount cannot be greater than Requested Amount', id: 0 };
const notApproved = { words: 'Paid Amount cannot be greater than Approved Amount', id: 0 };

/** Each advance with the amount that it may not exceed. */
test.each([
  ['AmountSanctioned', [], undefined],
  ['AmountSanctioned', ['1500.60 1,500.60'], undefined],
  ['AmountSanctioned', ['1500.60 1,500.61'], tooMuch],
  ['AmountSanctioned', ['1500 0.75'], advance],
  ['AmountSanctioned', ['10 11', '10 12', '10 '], { ...advance, id: 1 }],
  ['AmountPaid', ['10 0.75'], undefined],
  ['AmountPaid', ['10 '], { words: 'Please enter Paid Amount.', id: 0 }],
  ['AmountPaid', [' 0.5'], notApproved],
] as const)('%s of %j', (field, advances, expected) => {
  const limit = field === 'AmountPaid' ? 'AmountSanctioned' : 'AdvanceAmtRequired';
  const amounts = advances.map((one: string, TravelAdvanceID): AdvanceAmounts => {
    const [most, amount] = one.split(' ');
    const none = { AdvanceAmtRequired: '', AmountSanctioned: '', AmountPaid: '' };
    return { TravelAdvanceID, ...none, [limit]: most, [field]: amount };
  });
  expect(faultOf(amounts, field)).toEqual(expected);
});
