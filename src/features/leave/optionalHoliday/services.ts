/*
 * Builds the server calls for optional holidays: the years, the list of one year, the application
 * itself, the employee's own requests and what waits for an approver. Each call spreads `main` and
 * takes the employee from the argument that its `get` or `body` receives, so callers never pass an
 * employee ID.
 */
import { at, call } from '@/core/sending/call';

import type {
  AppliedHoliday,
  HolidayYear,
  OptionalHolidayItem,
  PendingHolidayItem,
  PullbackHolidayItem,
} from './types';

const main = { base: 'BaseURL', as: 'main' } as const;

/** The years that have optional holidays. */
export const getOptionalHolidayYear = () =>
  call<HolidayYear[]>({
    ...main,
    get: ({ EmployeeID, Employerid }) => at`OptionalHoliday/GetOptionalHolidaysYear/${Employerid}/${EmployeeID}`,
  });

/**
 * Takes the year as a number or a text, just as `HolidayYear` has it, so a received value can be
 * passed on unconverted.
 */
export const getOptionalHolidayList = (year: HolidayYear['HolidayYear']) =>
  call<OptionalHolidayItem[]>({
    ...main,
    get: ({ EmployeeID }) => at`OptionalHoliday/GetOptionalHolidayList/${EmployeeID}/${year}`,
  });

/** Applies for a holiday, with its date and days as they were received. */
export const sendHolidayRequest = (holidayId: number, holidayDate: string, noOfDaysAllowed: number) =>
  call<{ Message?: string }>({
    ...main,
    post: 'OptionalHoliday/Apply',
    overlay: true,
    body: ({ EmployeeID, Employerid }) => ({
      HolidayId: holidayId,
      EmployeeId: EmployeeID,
      Holidaydate: holidayDate,
      AppliedBy: EmployeeID,
      EmployerId: Employerid,
      NoOfDaysAllowed: noOfDaysAllowed,
      CreatedBy: EmployeeID,
    }),
  });

/** The employee's own requests. */
export const GetPullbackOptionalHolidays = () =>
  call<AppliedHoliday[]>({
    ...main,
    overlay: true,
    get: ({ EmployeeID }) => at`/OptionalHoliday/GetAppliedOptionalHolidayRequest/${EmployeeID}`,
  });

// What waits for the approver

export const GetPendingHoliday = () =>
  call<PendingHolidayItem[]>({
    ...main,
    overlay: true,
    get: ({ EmployeeID }) => at`OptionalHoliday/GetPendingOptionalHoliday/${EmployeeID}`,
  });

/**
 * Rows here are withdrawals that wait for a decision; they carry `RequestTransid` where those of
 * `GetPendingHoliday` carry `TransId`.
 */
export const GetPullbackHolidayApproveRejectList = () =>
  call<PullbackHolidayItem[]>({
    ...main,
    overlay: true,
    get: ({ EmployeeID }) => at`OptionalHoliday/GetPendingHolidayPullback/${EmployeeID}`,
  });
