import type { Checks } from '@/core/useForm';

import { isAddress } from './signIn';

export const forgotten = { email: '' };

export const forgottenChecks = ({ email }: typeof forgotten): Checks<typeof forgotten> => [
  ['email', !email, 'Please enter Email ID'],
  ['email', !isAddress(email), 'Please enter valid Email ID'],
];

export const noPasswords = { old: '', fresh: '', confirmed: '' };

/** Which passwords are good enough, the firm knows itself. */
export const changeChecks = ({ old, fresh, confirmed }: typeof noPasswords): Checks<typeof noPasswords> => [
  ['old', !old, 'Please enter old password'],
  ['fresh', !fresh, 'Please enter new password'],
  ['confirmed', !confirmed, 'Please enter confirm password'],
  ['confirmed', confirmed !== fresh, 'New password does not match with confirm password'],
];
