import { getTNEConfig } from '@/core/tne/tneConfig';

import type { ExpenseItem, ExpenseRequestView } from '../types';
import { inputOf, itemOffersOf, markOf, offersOf, openedClaim, rightsOf, type Config, type Viewer } from './claimRules';

const roles = {
  employee: 'TE019 TE026',
  manager: 'TE019 TE026 TE027',
  accounts: 'TE019 TE026 TE028 TE029',
};

/** What a firm has otherwise than usual, as "PaidAmount.isValidation". */
function configWith(switched = ''): Config {
  const config = structuredClone(getTNEConfig());
  for (const path of switched.split(' ').filter(Boolean)) {
    const keys = path.split('.');
    const last = keys.pop()!;
    const group = keys.reduce((at: any, key) => at[key], config);
    group[last] = !group[last];
  }
  return config;
}

const viewer = (role: keyof typeof roles, userId: number | string, switched?: string): Viewer => ({
  rights: rightsOf(roles[role].split(' ').map((CID) => ({ CID }))),
  config: configWith(switched),
  userId,
});
const claimWith = (flags: string, more: object = {}) =>
  ({
    RequestStatus: 'Submitted',
    SubmittedFor: 7,
    SubmittedBy: 7,
    CreatedBy: 7,
    ...Object.fromEntries(flags.split(' ').map((flag) => [flag, true])),
    ...more,
  }) as unknown as ExpenseRequestView;
const item = (Status: string, payment: object = {}) => ({ Status, PaymentDetails: payment }) as ExpenseItem;
const offered = (offers: Record<string, boolean>) => Object.keys(offers).filter((name) => offers[name]);

/** The claim is that of 7. */
test.each<[keyof typeof roles, string | number, string, object, string]>([
  ['employee', '7', 'IsSubmitted', {}, 'edit cancel'],
  ['employee', 7, '', { RequestStatus: 'Saved As Draft' }, 'edit cancel'],
  ['manager', 3, '', { RequestStatus: 'Saved As Draft', SubmittedBy: 3 }, 'edit cancel'],
  ['manager', 3, '', { RequestStatus: 'Saved As Draft', SubmittedBy: 3, ProjectID: 9 }, 'cancel'],
  ['manager', 3, 'IsSubmitted', { SubmittedBy: 3 }, 'cancel'],
  ['employee', 7, 'IsSubmitted IsL1Approved', { RequestStatus: 'In-Process' }, ''],
  ['employee', 7, 'IsSubmitted', { RequestStatus: 'Cancelled' }, ''],
  ['employee', 7, 'IsSubmitted', { ProjectID: 9, RequestRaisedBy: 7, ExpensePercentage: 100 }, 'cancel'],
  ['employee', 7, 'IsSubmitted', { ProjectID: 9, RequestRaisedBy: 7, ExpensePercentage: 60 }, 'edit cancel'],
  ['employee', 7, 'IsSubmitted', { ProjectID: 9, RequestRaisedBy: 8, ExpensePercentage: 60 }, 'cancel'],
  ['manager', 3, 'IsSubmitted CanIApproveReject', { ProjectID: 9, RequestRaisedBy: 7 }, 'decide'],
  ['employee', 8, 'IsSubmitted', {}, 'cancel'],
  ['manager', 3, 'IsSubmitted CanIApproveReject', {}, 'edit decide'],
  ['accounts', 5, 'IsSubmitted IsApproved', { RequestStatus: 'In-Process' }, 'acknowledge'],
  ['accounts', 5, 'IsSubmitted IsApproved IsAcknowledged', { RequestStatus: 'In-Process' }, 'pay'],
  ['accounts', 5, 'IsSubmitted IsApproved IsAcknowledged IsPaidRequest', { RequestStatus: 'Completed' }, ''],
])('%s (%s) with %s %j: %s', (role, userId, flags, more, expected) => {
  const opened = openedClaim([claimWith(flags, more)], 1)!;
  expect(offered(offersOf(opened, viewer(role, userId))).join(' ')).toBe(expected);
});

test.each<[keyof typeof roles, string, string, string, string]>([
  ['manager', 'CanIApproveReject', 'P', '', 'changesApproved needsApproved comment'],
  ['manager', 'CanIApproveReject', 'R', '', 'changesApproved needsApproved comment'],
  ['manager', 'CanIApproveReject', 'R', 'ApproveRejectExpense.isValidation', 'needsApproved'],
  ['accounts', 'IsApproved', 'A', '', 'seesPayment changesPayment'],
  ['accounts', 'IsApproved', 'R', '', 'changesPayment'],
  [
    'accounts',
    'IsApproved',
    'A',
    'ApprovedAmount.isEditable',
    'changesApproved needsApproved seesPayment changesPayment',
  ],
  ['accounts', 'IsApproved IsAcknowledged IsPaidRequest', 'A', '', 'seesPayment'],
  ['accounts', 'IsL1Approved', 'A', 'DisplayPaymentDetails.Visible', 'seesPaymentEarly seesPayment changesPayment'],
  ['employee', 'IsApproved IsAcknowledged', 'A', '', 'seesPayment'],
])('%s with %s at an item "%s" and %s: %s', (role, flags, status, switched, expected) => {
  const offers = itemOffersOf(item(status), claimWith(flags), viewer(role, 5, switched));
  expect(offered(offers).join(' ')).toBe(expected);
});

test('of a divided claim the part that was asked for is opened, with the numbers of those that live', () => {
  const part = (ExpenseId: number, RequestStatus: string, ProjectID = 9) =>
    claimWith('', { ExpenseId, CustomExpenseId: `EXP-${ExpenseId}`, RequestStatus, ProjectID });
  const records = [part(1, 'Submitted'), part(2, 'Submitted'), part(3, 'Cancelled')];
  expect(openedClaim(records, '2')).toMatchObject({ claim: records[1], kind: '3', partIds: 'EXP-1,EXP-2' });
  expect(openedClaim([part(4, 'Submitted', 0)], 5)).toMatchObject({ kind: '1', partIds: '' });
  expect(openedClaim([], 5)).toBeUndefined();
});

test.each([
  ['Submitted', false],
  ['Saved As Draft', true],
  ['Cancelled', true],
])("a colleague's half that is %s still has to be submitted: %s", (RequestStatus, isMissing) => {
  const half = { ProjectID: 9, RequestRaisedBy: 7, ExpensePercentage: 50 };
  const records = [claimWith('', { ...half, ExpenseId: 1 }), claimWith('', { ...half, RequestStatus })];
  expect(openedClaim(records, 1)?.lacksParts).toBe(isMissing);
});

test('fields begin with what is stored; accounts pays what was approved', () => {
  const payment = {
    AmountApproved: 99.6,
    AmountPaid: 0,
    PaidCurrencyCodeId: 0,
    ReqCurrencyCodeId: 111,
    PaidPaymentModeId: 0,
  };
  const begun = (role: keyof typeof roles) => inputOf(item('A', payment), claimWith(''), viewer(role, 5).rights);
  expect(begun('manager')).toMatchObject({
    ApprovedAmount: '99.60',
    PaidAmount: '',
    CurrencyCodeId: 111,
    PaymentModeId: '',
  });
  expect(begun('accounts').PaidAmount).toBe('99.60');
});

test.each<[string, string, '' | 'A' | 'R', string | undefined]>([
  ['CanIApproveReject', 'P', '', undefined],
  ['CanIApproveReject IsSubmitted', 'P', '', undefined],
  ['CanIApproveReject IsSubmitted', 'R', '', 'thumbs-down'],
  ['CanIApproveReject IsSubmitted', 'R', 'A', 'Approved'],
  ['CanIApproveReject IsSubmitted', 'A', 'R', 'Rejected'],
  ['CanIApproveReject IsSubmitted IsPaidRequest', 'A', '', 'thumbs-up'],
  ['IsSubmitted IsPaidRequest', 'A', '', 'paid'],
  ['IsSubmitted IsPaidRequest', 'R', '', 'thumbs-down'],
])('with %s, an item "%s" decided "%s" is marked %s', (flags, status, flag, expected) => {
  expect(markOf(item(status), flag, claimWith(flags))).toBe(expected);
});
