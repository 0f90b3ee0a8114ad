import { call } from '@/core/sending/call';
import type { Id, UserInfo } from '@/core/types';

import type {
  AdminStatusRecord,
  DayTask,
  EmployerRow,
  PeriodTask,
  StatusRow,
  TimesheetApprovalRequest,
  TimesheetEntryPublishRequest,
  TimesheetLookup,
  TimesheetMonthData,
  TimesheetProject,
  TimesheetPublishRequest,
  TimesheetSubmitRequest,
  TimesheetSummary,
  TimesheetSummaryQuery,
  WorkedDay,
} from './types';

const tasklane = { base: 'TasklaneURL', as: 'secure+node', overlay: true } as const;

const own = ({ Employerid, EmployeeID }: UserInfo) => ({ employerId: Employerid, employeeId: EmployeeID });

// Tasks

/** "MD" for tasks of single days, "MR" for recurring ones. Only a truthy payload means saved. */
export const SaveTasklaneData = (tasks: object[], frequency: 'MD' | 'MR', showLoader: boolean) =>
  call<unknown>({
    ...tasklane,
    post: 'tasklane/InsEmpTimesheet',
    overlay: showLoader,
    body: ({ Employerid, EmployeeID }) => ({
      pEmployerId: Employerid,
      pEmployeeId: EmployeeID,
      Frequency: frequency,
      taskData: tasks,
    }),
  });

/** The tasks of a day, "YYYY-MM-DD". */
export const getEmployeeTaskList = (date: string, showLoader = true) =>
  call<{ recordsets?: DayTask[][] }>({
    ...tasklane,
    get: 'tasklane/GetEmpProjectDetails',
    overlay: showLoader,
    query: ({ Employerid, EmployeeID }) => ({
      pEmployerId: Employerid,
      pEmployeeId: EmployeeID,
      PStartDate: date,
      PEndDate: date,
    }),
  });

/** The days of a range that are submitted and take no more tasks. */
export const getSubmittedTaskDates = (fromDate: string, toDate: string) =>
  call<Pick<WorkedDay, 'TimeSheetDate'>[]>({
    ...tasklane,
    get: 'tasklane/GetDateforSubmittedTask',
    query: (user) => ({ ...own(user), fromDate, toDate }),
  });

/** A month, "MM/YYYY". */
export const getCalendarDetailsByMonth = (month: string) =>
  call<{ recordsets?: TimesheetMonthData }>({
    ...tasklane,
    get: 'tasklane/GetEmpTimeSheetMonthWise',
    overlay: false,
    query: ({ Employerid, EmployeeID }) => ({
      EmployerId: Employerid,
      EmployeeId: EmployeeID,
      Month: month.split('/')[0],
      Year: month.split('/')[1],
    }),
  });

/** What an approver has made of an employee's tasks. */
export const saveModifiedTimesheetsByApprover = (
  tasks: object[],
  frequency: 'MD',
  employeeId: Id,
  employerId: Id,
  adminStatus: AdminStatusRecord,
) =>
  call<unknown>({
    ...tasklane,
    post: 'tasklane/InsModifyTheRecordByApprover',
    body: ({ EmployeeID }) => ({
      pEmployerId: employerId,
      pEmployeeId: employeeId,
      Frequency: frequency,
      loogedInUser: EmployeeID,
      taskData: tasks,
      AdminComments: adminStatus.comment,
      AdminTSStatus: adminStatus.status,
      TSFrzee: adminStatus.TSFreeze,
    }),
  });

export const UpdateTaskDescription = (TimesheetId: Id, description: string) =>
  call<unknown>({
    ...tasklane,
    post: 'tasklane/UpdateTimesheetDescription',
    body: ({ EmployeeID }) => ({ modifiedBy: EmployeeID, Decription: description, TimeSheetId: TimesheetId }),
  });

// What there is to choose from

const projects = (date: { from: string; to: string } | undefined, employeeId?: Id) =>
  call<{ recordset?: TimesheetProject[] }>({
    ...tasklane,
    get: 'tasklane/GetProjectDetforTasklaneEntry',
    query: ({ Employerid, EmployeeID }) => ({
      pEmployeeID: employeeId ?? EmployeeID,
      pEmployerId: Employerid,
      Startdate: date?.from,
      EndDate: date?.to,
    }),
  });

/** The projects on which one can work, or could on a day. */
export const getEmployeeProjectList = (date?: string) => projects(date ? { from: date, to: date } : undefined);

/** Another employee's, in a period. */
export const getApprovalProjectList = (employeeId: Id, fromDate: string, toDate: string) =>
  projects({ from: fromDate, to: toDate }, employeeId);

/** All that can be chosen for the tasks of a project, its lists mixed. */
export const getLookUpDetails = (projectConfigId: Id) =>
  call<TimesheetLookup[]>({
    ...tasklane,
    get: 'tasklane/GetAllLookupDetailsbyuser',
    query: ({ Employerid }) => ({ employerId: Employerid, Projectid: projectConfigId }),
  });

export const getAllLocations = () =>
  call<TimesheetLookup[]>({
    ...tasklane,
    get: 'tasklane/GetAllLocation',
    query: ({ Employerid }) => ({ employerId: Employerid }),
  });

/** The name of the place where the user usually works. */
export const getGetLocatioName = () =>
  call<{ Location: string }[]>({ ...tasklane, get: 'tasklane/GetLocationame', query: own });

/** Whether the firm wants to be asked about days with fewer hours than allocated. */
export const getAllowAlocatedHrsStatus = () =>
  call<{ AllocatedHoursMSGFlag: boolean }[]>({
    ...tasklane,
    get: 'tasklane/GetEmployerSubmitMSGStatus',
    query: ({ Employerid }) => ({ employerId: Employerid }),
  });

export const getAllStatusList = () =>
  call<StatusRow[]>({
    ...tasklane,
    get: 'tasklane/GetAllTsStatus',
    query: ({ Employerid, EmployeeID }) => ({ employeeId: EmployeeID, employerId: Employerid }),
  });

export const getEmployerList = () =>
  call<EmployerRow[]>({
    ...tasklane,
    get: 'tasklane/GetEmployerList',
    query: ({ EmployeeID }) => ({ employeeId: EmployeeID }),
  });

/** The projects that the user approves, of all clients or of those given. */
export const getProjectDetailsforApprover = (employerId?: Id | null, clientId: Id = 0) =>
  call<TimesheetLookup[]>({
    ...tasklane,
    get: 'tasklane/GetProjectDetailsforApprover',
    query: (user) => ({ ...own(user), employerId: employerId ?? user.Employerid, clientId }),
  });

/** The clients whose projects the user approves. */
export const getBusinessUnits = (employerId: Id) =>
  call<TimesheetLookup[]>({
    ...tasklane,
    get: 'tasklane/GetClientDetailsforApprover',
    query: ({ EmployeeID }) => ({ employerId, employeeId: EmployeeID }),
  });

export const GetAllProjectListByEmployee = (clientId: Id = 0) =>
  call<TimesheetLookup[]>({
    ...tasklane,
    get: 'tasklane/GetAllProjectListbyEmployee',
    query: (user) => ({ ...own(user), clientId }),
  });

export const GetAllClientListByEmployee = () =>
  call<TimesheetLookup[]>({ ...tasklane, get: 'tasklane/GetAllClientListByEmployee', query: own });

// Periods

export const GetTimeSheetSummaryForEmployee = (filter: TimesheetSummaryQuery) =>
  call<TimesheetSummary[]>({
    ...tasklane,
    get: 'tasklane/GetTimeSheetSummaryForEmployee',
    query: ({ EmployeeID }) => ({
      EmployeeId: EmployeeID,
      employerId: filter.employerId,
      ProjectId: filter.ProjectId,
      PFromDate: filter.FromDate,
      PTodate: filter.ToDate,
      TsStatus: filter.Status,
      BusinessUnit: filter.BusinessUnit,
    }),
  });

export const UpdateAllTimesheetForSubmit = (request: TimesheetSubmitRequest) =>
  call<unknown>({ ...tasklane, post: 'tasklane/UpdateAllTimesheetForSubmit', body: request });

/** The tasks of one of the user's own periods. */
export const GetTimeSheetStatusDetails = (
  query: { projectID: Id; fromDate: string; ToDate: string; status: string; TimeSheetApprover: Id },
  showLoader = true,
) =>
  call<PeriodTask[]>({
    ...tasklane,
    get: 'tasklane/GetTimeSheetStatusDetails',
    overlay: showLoader,
    query: ({ Employerid, EmployeeID }) => ({
      pEmployeeId: EmployeeID,
      pEmployerId: Employerid,
      pProjectID: query.projectID,
      PFromDate: query.fromDate,
      PTodate: query.ToDate,
      pStatus: query.status,
      TimeSheetApprover: query.TimeSheetApprover,
    }),
  });

type Chosen = string | null;

/** The periods that the user approves; what is not chosen is null. */
export const getApprovalTaskList = (
  employerId: Id | null,
  fromDate: Chosen,
  toDate: Chosen,
  businessUnit: Chosen,
  projectId: Chosen,
  sdlc: Chosen,
  workProductType: Chosen,
  status: Chosen,
) =>
  call<TimesheetSummary[]>({
    ...tasklane,
    get: 'tasklane/GetTimeSheetSummary',
    query: ({ Employerid, EmployeeID }) => ({
      EmployerId: employerId ?? Employerid,
      EmployeeId: EmployeeID,
      BusinessUnit: businessUnit,
      ProjectId: projectId,
      PFromDate: fromDate,
      PTodate: toDate,
      SDLC: sdlc,
      WorkProductType: workProductType,
      TsStatus: status,
    }),
  });

/** The tasks of a period as the employee has sent them. */
export const getApprovalTaskDetails = (
  employerId: Id | null,
  employeeId: Id,
  fromDate: string,
  toDate: string,
  projectId: Id,
  status: string,
) =>
  call<{ recordsets?: PeriodTask[][] }>({
    ...tasklane,
    get: 'tasklane/GetTSApprovalDet',
    query: ({ Employerid, EmployeeID }) => ({
      pEmployerId: employerId || Employerid,
      pEmployeeId: employeeId,
      pFromDate: fromDate,
      pTodate: toDate,
      loggedInUser: EmployeeID,
      pProjectID: projectId,
      pStatus: status,
    }),
  });

/** The tasks of a period as the approver has changed them; none while nothing was changed. */
export const getModifiedApprovalTaskDetails = (
  employerId: Id | null,
  employeeId: Id,
  fromDate: string,
  toDate: string,
  projectId: Id,
  showLoader = true,
) =>
  call<PeriodTask[]>({
    ...tasklane,
    get: 'tasklane/GetTSModifedApprovalDet',
    overlay: showLoader,
    query: ({ Employerid, EmployeeID }) => ({
      pEmployerId: employerId || Employerid,
      pEmployeeId: employeeId,
      pProjectID: projectId,
      pFromDate: fromDate,
      pTodate: toDate,
      loggedInUser: EmployeeID,
    }),
  });

/** Approves or rejects periods. */
export const updateTaskStatus = (request: TimesheetApprovalRequest) =>
  call<unknown>({ ...tasklane, post: 'tasklane/ApproveTasklaneRequest', body: request });

// ClickTime, which takes the approved hours of those who are known there

export const getEmployeeStatus = (employeeId: Id) =>
  call<{ Status?: unknown }>({ ...tasklane, get: 'ClickTime/EmployeeStatus', query: { EmployeeID: employeeId } });

/** Publishes single tasks. */
export const publishTask = (request: TimesheetEntryPublishRequest) =>
  call<{ FailedData?: unknown[]; DuplicateData?: unknown[]; message?: string }>({
    ...tasklane,
    post: 'ClickTime/ManualTimeEntries',
    body: request,
  });

/** Publishes whole periods. */
export const publishTaskDateRangeWise = (request: TimesheetPublishRequest) =>
  call<{ message?: string; ProcessedData?: unknown[] }>({
    ...tasklane,
    post: 'ClickTime/ManualTimeEntriesDateRange',
    body: request,
  });
