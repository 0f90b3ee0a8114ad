import AppConstants from '@/core/AppConstants';
import { Routes } from '@/core/routes';
import { statusOf } from '@/core/sending/result';
import type { StoreState } from '@/core/store';
import type { UserInfo } from '@/core/types';

import { builtInRecords } from './builtInFirms';
import { savedPassword } from './unlock';

const { Enabled, Disabled } = AppConstants.BooleanStatus;

/** Whether the firm's services answered and know no such customer. */
export const isRefused = (failure: unknown) => statusOf(failure) > 0 && statusOf(failure) < 500;

/** What guards and networks in front of a service answer by themselves: sign in first, too slow, too many at once. */
const onTheWay = [401, 403, 407, 408, 429];

/**
 * The firm's records to go on with when its services did not give them: what the app itself knows of the firm, else
 * what an earlier launch has stored. Without any, the user has to name the firm again.
 */
export function recordsWithoutService(stored: StoreState, failure: unknown) {
  const { customerNumber, organization, tneConfig, userConfig } = stored;
  const builtIn = builtInRecords(customerNumber);
  if (builtIn) return builtIn;
  const mayBeWellTomorrow = !isRefused(failure) || onTheWay.includes(statusOf(failure));
  if (!organization || !mayBeWellTomorrow) return undefined;
  return { organization, tneConfig, userConfig };
}

interface Device {
  hasSensor: boolean;
  /** The user's choice whether the app has to be unlocked; nothing until the user was asked. */
  unlock?: { status?: string };
}

/** Where a launch leads once the firm's records are there. */
export function screenAfterLaunch(userInfo: UserInfo | null, { hasSensor, unlock }: Device) {
  if (!userInfo?.UserID) return Routes.Login;
  if (!hasSensor) {
    // Who has locked the app does not find it open because the sensor fails: the password is left to open it.
    if (unlock?.status !== Enabled) return Routes.Application;
    return savedPassword(userInfo) ? Routes.WelcomeBack : Routes.Login;
  }
  if (!unlock) return Routes.FingerPrint;
  return unlock.status === Disabled ? Routes.Application : Routes.WelcomeBack;
}
