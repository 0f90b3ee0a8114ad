import { decryptText } from '@/core/client/cipher';
import { log } from '@/core/log';
import type { UserInfo } from '@/core/types';

/** The password of the last sign-in; empty after one with Office 365, or when it cannot be read. */
export function savedPassword({ UserPassword }: UserInfo) {
  try {
    return decryptText(UserPassword);
  } catch (error) {
    log('The saved password cannot be read', error);
    return '';
  }
}

/** Why this password does not unlock the app, if so. The firm is not asked. */
export function unlockFault(typed: string, user: UserInfo) {
  if (!typed) return 'Please enter password!';
  if (typed !== savedPassword(user)) return 'Please enter correct password!';
}
