import { at, call } from '@/core/call';

const main = { base: 'BaseURL', as: 'main' } as const;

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

/** The years that have optional holidays. */
export const getOptionalHolidayYear = () =>
  call<HolidayYear[]>({
    ...main,
    get: ({ EmployeeID, Employerid }) => at`OptionalHoliday/GetOptionalHolidaysYear/${Employerid}/${EmployeeID}`,
  });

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
