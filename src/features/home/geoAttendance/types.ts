// The records as the server sends them, spellings included. Dates are date-time texts.

import type { Applicant, Id } from '@/core/types';

export interface GeoAttendanceRequestItem extends Applicant {
  AttendanceId: Id;
  Startdate: string;
  Enddate: string;
  SessionDescription: string;
  InitiatedOn: string;
  InitiatedBy: string;
}
