import { decryptText, encryptText } from '@/core/client/cipher';
import { log } from '@/core/log';
import { messageOf } from '@/core/sending/result';

/** What is typed in, and whether the firm's people go by their work e-mail address or by a user name. */
export interface Entry {
  userName: string;
  password: string;
  byEmail: boolean;
}

/** The last sign-in, as the device keeps it. */
export interface Remembered {
  userName: string;
  /** Encrypted. */
  password: string;
  emailLoginEnabled: boolean;
}

/** Catches what was typed by mistake. What its people's addresses look like, the firm knows best. */
export const isAddress = (text: string) => /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/.test(text);

/** What is missing before the firm can be asked. */
export function complaintAbout({ userName, password, byEmail }: Entry) {
  if (!userName) return byEmail ? 'Please enter email id!' : 'Please enter user name!';
  if (byEmail && !isAddress(userName)) return 'Please enter valid email id!';
  if (!password) return 'Please enter Password!';
}

/** Why the sign-in failed, in words for the user. */
export function refusalText(failure: any, byEmail: boolean) {
  if (failure?.payload !== 'INVALID') return messageOf(failure, 'Error in login');
  return byEmail ? 'Incorrect email or password !!!' : 'Incorrect User Name or Password !!!';
}

export const remember = ({ userName, password, byEmail }: Entry): Remembered => ({
  userName,
  password: encryptText(password),
  emailLoginEnabled: byEmail,
});

/** What the fields start with. A name of the other kind is of no use. */
export function recall(remembered: Remembered | undefined, byEmail: boolean): Entry {
  try {
    const userName = remembered?.emailLoginEnabled === byEmail ? remembered.userName : '';
    return { userName, password: decryptText(remembered?.password ?? ''), byEmail };
  } catch (error) {
    log('The remembered sign-in cannot be read', error);
    return { userName: '', password: '', byEmail };
  }
}
