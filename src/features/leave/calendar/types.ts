// The records as the server sends them, spellings included.

/** One day of somebody's month. */
export interface AttendanceDay {
  Attendancedate: string;
  /** 1 when the day counts as present. */
  AttendanceStatus: number | string;
  /** "Present", "Absent-Half Day", "Weekly Off" … */
  Processedattendancestatus: string;
  /** "Y" when the day is an optional holiday. */
  isoptionalholiday?: string;
  /** "Approved" or "Pending" when there is a leave on the day. */
  statusleaves?: string | null;
  leavetype?: string | null;
  HolidayDesc?: string | null;
  /** "08:30"; "00:00" for none. */
  ActualWorkedHrs?: string | null;
}

/** There may be several for one person. */
export interface TeamAttendanceMember {
  EmployeeID: number;
  EmpName: string;
}

/** Days of one kind of leave in one part of the plan. */
export interface LeavePlanItem {
  LeaveCode: string;
  LeaveName: string;
  ColorCode: string;
  /** The part of the plan: "ApprovedLeave", "BalanceLeave" … */
  LeaveDet: string;
  NoofDays: number;
}

export interface TeamLeavePlanItem {
  EmpName: string;
  LeaveDet: string;
  NoOfDays: number;
}

export interface HolidayCalendarEntry {
  CalendarId: number;
  CalendarName: string;
}

export interface HolidayEntry {
  HolidayDesc: string;
  HolidayDate: string;
}
