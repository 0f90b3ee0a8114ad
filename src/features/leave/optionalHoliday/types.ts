// The records as the server sends them, spellings included. Dates are date-time texts.

import type { Applicant, Id } from '@/core/types';

import type { AppliedRequestItem, PullbackApprovalItem } from '../requests/types';

export interface HolidayYear {
  HolidayYear: number | string;
}

export interface OptionalHolidayItem {
  HolidayId: number;
  HolidayName: string;
  /** A date-time text. */
  Holidaydate: string;
  NoOfDaysAllowed: number;
  /** "A": the employee has applied for it; "N" or "D": it cannot be taken. */
  HolidayStatus: string;
}

export interface PendingHolidayItem extends Applicant {
  TransId: Id;
  HolidayName: string;
  Holidaydate: string;
  InitiatedBy: string;
  InitiatedDate: string;
}

export interface AppliedHoliday extends AppliedRequestItem {
  TransId: Id;
  HolidayStatus: string;
  HolidayDesc: string;
  Holidaydate: string;
  InitiatedOn: string;
  PullBackAppliedBy?: string;
}

export interface PullbackHolidayItem extends PullbackApprovalItem {
  HolidayName: string;
  HolidayDate: string;
  PullbackAppliedBy: string;
  CancellationAppliedDate: string;
  CancellationComments: string;
}
