import AppConstants from '@/core/AppConstants';
import { Routes } from '@/core/routes';
import { isRefused } from '@/core/sending/result';
import type { StoreState } from '@/core/store';
import type { UserInfo } from '@/core/types';

import { builtInRecords } from './builtInFirms';
import { savedPassword } from './unlock';

const { Enabled, Disabled } = AppConstants.BooleanStatus;

/**
 * The firm's records to go on with when its services did not give them: what the app itself knows of the firm, else
 * what an earlier launch has stored. Only when the firm itself no longer knows the number, or nothing is stored, the user
 * has to name the firm again.
 */
export function recordsWithoutService(stored: StoreState, failure: unknown) {
  const { customerNumber, organization, tneConfig, userConfig } = stored;
  const builtIn = builtInRecords(customerNumber);
  if (builtIn) return builtIn;
  if (!organization || isRefused(failure)) return undefined;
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
