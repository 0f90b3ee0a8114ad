// The records as the server sends them, spellings included.

/** One kind of leave that an employee can take; what else the server sends with it is kept. */
export interface EmployeeLeaveType {
  /** Empty while none is chosen. */
  LeaveCode: string;
  LeaveName: string;
  /** The days that are left. */
  balancedays?: number;
  PendingApprovalDays?: number;
}

export interface LeaveDayEntry {
  /** "05-Mar-2021". */
  LeaveDate: string;
  IsHalfDay: boolean;
}

export interface LeaveValidationResult {
  /** "1": the days can be taken. */
  ISValid: number | string;
  /** Of a single day "WEEKLYOFF" or "HOLIDAY"; else a text for the user. */
  Message?: string;
  Noofdays: number | string;
}

/** What a leave is applied for with. */
export interface LeaveApplication {
  employeeId: number | string;
  type: EmployeeLeaveType;
  /** Days as "YYYY-MM-DD". */
  from: string;
  to: string;
  days: LeaveDayEntry[];
  daysCount: number;
  reason: string;
  address: string;
  phone: string;
  document?: { name: string; data?: string };
}

/** A kind of correction of the attendance. */
export interface ARCategory {
  categoryid: number;
  RegularizationCategory: string;
  /** "Day Based" or "Time Based". */
  AttandanceCategoryType: string;
}

/** The duration of a correction has `id` and `value`; that of working from home has all three. */
export interface Duration {
  id: number;
  text?: string;
  value: string;
}

/** What other screens fill an apply form in with. */
export interface InputData {
  /** "DD-MMM-YYYY", or no date at all. */
  fromDate?: string;
  toDate?: string;
  /** Whom the request is for; 0 for the user. */
  userId?: number | string;
  userName?: string;
  leaveType?: Pick<EmployeeLeaveType, 'LeaveCode' | 'LeaveName'>;
  leaveDuration?: Duration;
  leaveReason?: string;
  currentPageTitle?: string;
}

/** How the apply forms are opened. */
export interface ApplyParams {
  inputData?: InputData;
  showHeader?: boolean;
}
