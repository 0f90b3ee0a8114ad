import { encryptText } from '@/core/client/cipher';
import type { UserInfo } from '@/core/types';
import { firstFault } from '@/core/useForm';

import { changeChecks, forgottenChecks } from './passwords';
import { unlockFault } from './unlock';

jest.mock('@/core/settings', () => ({ settings: { passwordSecretKey: 'secret' } }));

test.each([
  ['', 'Please enter Email ID'],
  ['noor', 'Please enter valid Email ID'],
  ['noor.aldermann@marenholt.example', undefined],
])('a link for "%s": %s', (email, fault) => {
  expect(firstFault(forgottenChecks({ email }))?.[2]).toBe(fault);
});

test.each([
  ['', '', '', 'Please enter old password'],
  ['a', '', 'b', 'Please enter new password'],
  ['a', 'b', '', 'Please enter confirm password'],
  ['a', 'b', 'b ', 'New password does not match with confirm password'],
  ['a', ' ', ' ', undefined],
])('"%s" changed to "%s" and "%s": %s', (old, fresh, confirmed, fault) => {
  expect(firstFault(changeChecks({ old, fresh, confirmed }))?.[2]).toBe(fault);
});

test.each([
  ['', encryptText('pä ss'), 'Please enter password!'],
  ['pä ss ', encryptText('pä ss'), 'Please enter correct password!'],
  ['pä ss', encryptText('pä ss'), undefined],
  ['x', encryptText(''), 'Please enter correct password!'],
  ['x', 'damaged', 'Please enter correct password!'],
])('unlocking with "%s", saved as %s: %s', (typed, UserPassword, fault) => {
  expect(unlockFault(typed, { UserPassword } as UserInfo)).toBe(fault);
});
