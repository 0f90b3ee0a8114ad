import type { AppliedVoucher } from './types';
import { actionsOf, amountsOf, cancelled, choiceOf } from './vouchers';

test.each([
  ['Applied', 'y', ['Cancel', 'Edit']],
  ['Applied', 'N', []],
  ['Approved', null, []],
  [cancelled, 'Y', ['Re-Apply']],
  [cancelled, 'N', ['Re-Apply']],
])('a voucher that is "%s", with "%s" for changes, offers %s', (RequestStatus, IsEditCancelVisible, actions) => {
  expect(actionsOf({ RequestStatus, IsEditCancelVisible } as AppliedVoucher)).toEqual(actions);
});

test('amounts stay as they are written, and the stored one is found among them', () => {
  const voucher = { VoucherAmounts: '500,1000, 1500' };
  expect(amountsOf(voucher)).toEqual(['500', '1000', ' 1500']);
  expect([1500, '1000', 700, undefined].map((amount) => choiceOf(voucher, amount))).toEqual([
    ' 1500',
    '1000',
    undefined,
    undefined,
  ]);
  expect(amountsOf({ VoucherAmounts: null })).toEqual([]);
});
