import { isAddress } from './signIn';

/** Why a link cannot be mailed there, if so. */
export function addressFault(email: string) {
  if (!email) return 'Please enter Email ID';
  if (!isAddress(email)) return 'Please enter valid Email ID';
}

/** What is missing before the firm can be asked; which passwords are good enough, it knows itself. */
export function changeFault(old: string, fresh: string, confirmed: string) {
  if (!old) return 'Please enter old password';
  if (!fresh) return 'Please enter new password';
  if (!confirmed) return 'Please enter confirm password';
  if (confirmed !== fresh) return 'New password does not match with confirm password';
}
