import type { Dayjs } from 'dayjs';

import { formatDate } from '@/core/dates';
import type { Id } from '@/core/types';

import type {
  EmployerRow,
  StatusRow,
  TimesheetApprovalRequest,
  TimesheetLookup,
  TimesheetPublishRequest,
  TimesheetSubmitRequest,
  TimesheetSummary,
  TimesheetSummaryQuery,
} from '../types';
import { csvLine } from './csv';

type Days = Pick<TimesheetSummary, 'StartDate' | 'EndDate'>;

export const shownDate = (date: string) => formatDate(date, 'DD-MMM-YYYY', 'written');
export const sentDate = (date: string) => formatDate(date, 'YYYY-MM-DD', 'written');

/** What tells a period from others. */
export const periodId = ({ Employeeid, projectId, StartDate }: TimesheetSummary) => [
  Employeeid,
  projectId,
  sentDate(StartDate),
];

/** "02-Mar-2026 To 08-Mar-2026" */
export const reviewPeriod = ({ StartDate, EndDate }: Days, to = 'To') =>
  `${shownDate(StartDate)} ${to} ${shownDate(EndDate)}`;

/** What is sent of several choices: their ids, or null without any. */
export const idsOf = (chosen: TimesheetLookup[]) => chosen.map(({ LookupId }) => LookupId).join() || null;

// The employee's own

export interface OwnFilter {
  from: string;
  to: string;
  employer?: EmployerRow;
  clients: TimesheetLookup[];
  projects: TimesheetLookup[];
  statuses: StatusRow[];
}

/** This month and the five before it. */
export const lastSixMonths = (today: Dayjs) => ({
  from: today.startOf('month').subtract(5, 'month').format('YYYY-MM-DD'),
  to: today.endOf('month').format('YYYY-MM-DD'),
});

export const queryOf = (filter: OwnFilter): TimesheetSummaryQuery => ({
  employerId: filter.employer?.Employerid ?? null,
  ProjectId: idsOf(filter.projects),
  FromDate: filter.from,
  ToDate: filter.to,
  Status: filter.statuses.map(({ TSStatus }) => TSStatus).join(),
  BusinessUnit: idsOf(filter.clients),
});

export const canSubmit = (periods: TimesheetSummary[]) =>
  periods.length > 0 && periods.every(({ ApprovalStatus }) => ['Open', 'Rejected'].includes(ApprovalStatus));

export const submitRequest = (periods: TimesheetSummary[], LoginUserID: Id): TimesheetSubmitRequest => ({
  approvalDetails: periods.map((row) => ({
    FromDate: row.StartDate,
    ToDate: row.EndDate,
    EmployeeId: row.Employeeid,
    ProjectID: row.projectId,
    LoginUserID,
  })),
});

/** Whether the employee may still work on a period. */
export const allowsChanges = ({ ApprovalStatus }: Pick<TimesheetSummary, 'ApprovalStatus'>) =>
  !['approved', 'sent for approval', 'submitted'].includes(ApprovalStatus?.toLowerCase());

export const statusLines = (periods: TimesheetSummary[]) => [
  'Project, Client, Employee Name, Employment Number, Organization Name, Approver Name, Allocated Hours, Logged Hours, TimeOff Hours, Holiday Hours, Review Period, Review Cycle, Approval Status',
  ...periods.map((row) =>
    csvLine([
      row.ProjectName,
      row.ClientName,
      row.EmpName,
      row.EmploymentNumber,
      row.OrganizationName,
      row.TimeSheetApprover,
      row.TotalCapacity || 0,
      row.TotalDuration || 0,
      row.TimeOffDuration || 0,
      row.HolidaysDuration || 0,
      reviewPeriod(row),
      row.ReviewFrequency,
      row.ApprovalStatus,
    ]),
  ),
];

// Those that an approver sees

export const approvalRequest = (periods: TimesheetSummary[], ApprovedBy: Id): TimesheetApprovalRequest => ({
  approvalDetails: periods.map((row) => ({
    FromDate: shownDate(row.StartDate),
    ToDate: shownDate(row.EndDate),
    EmployeeId: row.Employeeid,
    ApprovedBy,
    AppStatus: 'Approved',
    comments: '',
    pEmployerId: row.EmployerId,
    ProjectID: row.projectId,
  })),
});

export const publishRequest = (periods: TimesheetSummary[]): TimesheetPublishRequest => ({
  data: periods.map((row) => ({
    StartDate: sentDate(row.StartDate),
    EndDate: sentDate(row.EndDate),
    EmployeeId: row.Employeeid,
    ProjectId: row.projectId,
    EmpName: row.EmpName,
  })),
});

export const approvalLines = (periods: TimesheetSummary[], from: string, to: string) => [
  ...(from && to ? [`,,,,Showing data from ${shownDate(from)} To ${shownDate(to)}`] : []),
  'Client, Organization Name, Employment Number, Project, Employee Name, Approver Name, Allocated Hours, Logged Hours, Billable Hours, Non-Billable Hours, TimeOff Hours, Holiday, Review Period, Review Cycle, Approval Status, Admin Status',
  ...periods.map((row) => {
    const values = [
      row.BusinessUnit,
      row.OrganizationName,
      row.EmploymentNumber,
      row.ProjectName,
      row.EmpName,
      row.TimeSheetApprover,
      row.TotalCapacity,
      row.TotalDuration,
      row.BillableDuration,
      row.NonBillableDuration,
      row.TimeOffDuration,
      row.HolidaysDuration,
      reviewPeriod(row),
      row.ReviewFrequency,
      row.ApprovalStatus,
    ];
    return csvLine([...values.map(String), row.AdminTSStatus]);
  }),
];
