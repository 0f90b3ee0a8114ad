import type { Page } from '@playwright/test';
import dayjs from 'dayjs';

import { people, type Person } from '../firm/people';
import type { ParamsOf, RouteName } from '../src/core/routes';
import { tabStacks, topLevel } from '../src/core/tabs';
import { cell } from '../src/features/recruitment/cells';
import type { DiscussionRecord } from '../src/features/training/forum/types';
import type { TimesheetSummary } from '../src/features/timesheet/types';
import type { TravelRequestView, TravelSchedule } from '../src/features/travel/types';
import type { SurveyListItem } from '../src/features/workplace/types';

/** All screens that open from home; the others are seen on the way there. */
export const screenNames: RouteName[] = [
  ...new Set([...Object.values(tabStacks).flat(), ...topLevel.Application.filter((name) => name !== 'TABS')]),
];

/** Kwame's, which has an approved option. */
const journey = { TravelRequestId: 122, EmployerId: 31 } as TravelRequestView;
const leg = { TravelScheduleId: 1220, BookReturnTicket: 'Y' } as TravelSchedule;
const ids = { TravelRequestId: 122, TravelScheduleId: 1220 };

const lastMonday = dayjs()
  .subtract((dayjs().day() + 6) % 7, 'day')
  .subtract(1, 'week');
/** Last week's work at the depot, as the lists of periods have it. */
const period = (person: Person, ApprovalStatus: string) =>
  ({
    Employeeid: person.id,
    EmpName: person.name,
    EmployerId: 31,
    projectId: 403,
    ProjectName: 'Harbour Depot Relocation',
    StartDate: lastMonday.format('YYYY-MM-DD'),
    EndDate: lastMonday.add(6, 'day').format('YYYY-MM-DD'),
    ApprovalStatus,
  }) as TimesheetSummary;

/** Noor's, in one of Priya's trainings. */
const assignment = {
  userData: { employerId: 31, employeeId: people.noor.id, employeeName: people.noor.name },
  isTrainer: 0,
  trainingId: 6111,
  assignmentNumber: 0,
};
const discussion = { TTrainingDiscussionID: 802, DiscussionTitle: 'Contracts', CanAddComment: 1 } as DiscussionRecord;

const offer = (candidateMappingID: number) => ({
  candidateId: candidateMappingID - 201,
  candidateMappingID,
  getEmployerID: 31,
  mileStoneStatus: { recordsets: [] },
  recruitmentManager: true,
});

interface ScreenRow<Name extends RouteName> {
  person?: Person;
  params?: ParamsOf<Name>;
  /** The buttons that open popups which hold as much as a screen. */
  popups?: (string | RegExp)[];
}

/**
 * How the test of all screens opens them. It needs a row here only for a screen that has parameters, or that shows
 * nothing to Noor, who opens all others.
 */
export const screenRows: { [Name in RouteName]?: ScreenRow<Name> } = {
  HOME: { person: people.idris, popups: ['Birthdays and anniversaries', /^Location tracking/] },
  APPLY_LEAVE: { params: { showHeader: true } },
  APPLY_AR: { params: { showHeader: true } },
  APPLY_WFH: { params: { showHeader: true } },
  TEAM_CALENDER: { person: people.tobias, params: { empId: people.noor.id, username: people.noor.name } },
  CAMERA: { params: { callBack: () => {} } },
  SETTING: { params: { updateAvailable: true } },
  NOTIFICATIONS: { person: people.tobias },
  PENDING_LEAVE_DETAILS: { person: people.tobias },
  PENDING_AR_DETAILS: { person: people.tobias },
  PENDING_WFH_DETAILS: { person: people.tobias },
  PENDING_OPTIONAL_HOLIDAY_DETAILS: { person: people.tobias },
  COMP_OFF_REQUEST: { person: people.tobias },
  PULLBACK_LEAVE: { person: people.tobias },
  PULLBACK_OPTIONAL_HOLIDAY: { person: people.tobias },
  GEO_ATTENDANCE_NOTIFICATION: { person: people.tobias },
  GEOLOCATION: { person: people.tobias },
  TRAVEL: { person: people.tobias, params: { currentpage: 1 } },
  ADD_TRAVEL_PERSON: { params: { TravelTypeId: '152', callBack: () => {} } },
  ADD_TRAVEL_SCHEDULE: { params: { travellers: [], travelTypeId: '152', callBack: () => {} } },
  ADD_ACCOMMODATION: { params: { travelData: { ListTravelSchedule: [] }, callBack: () => {} } },
  TRAVEL_DETAILS: { person: people.tobias, params: { itemDetails: { TravelRequestId: 131, EmployerId: 31 } } },
  TRAINING: { person: people.tobias },
  TRAINING_DETAIL: { params: { training: { TrainingId: 6103 } } },
  REQUEST_TEAM_TRAINING: { person: people.tobias },
  ASSIGNMENT_DETAILS: { params: { ...assignment, assignmentId: 7111 } },
  USER_ASSIGNMENT_LIST: { person: people.priya, params: { ...assignment, isTrainer: 1, assignmentId: 7112 } },
  TRAINING_FEEDBACK: { params: { trainingId: 6105 } },
  CREATE_DISCUSSION: { person: people.priya, params: { createMode: 'create', discussionData: {} } },
  VIEW_DISCUSSION: { params: { discussionData: discussion } },
  EMPLOYEE_TNI: { params: { TNIId: 41, Year: 2026, Quarter: '1' } },
  EXPENSE: { person: people.tobias, params: { currentpage: 1 } },
  CREATE_EXPENSE: { params: { ExpenseId: 226, OnBehalfOfId: '1' } },
  ADD_EXPENSE: { params: { isAdvance: false, arrSummary: [], gradeId: 2, buName: 'Purchasing', callBack: () => {} } },
  ASSOCITED_EXPENSE: {
    params: { selectedAssociatedTravelData: { TravelRequestId: 103, TravelFromDate: '2026-03-02T00:00:00' } },
  },
  EXPENSE_DETAILS: { person: people.tobias, params: { itemDetails: { ExpenseId: 231 } } },
  ITINERARY_OPTIONS: { person: people.priya, params: { TravelRequest: journey, TravelSchedule: leg } },
  ADD_ITINERARY_OPTION: { person: people.priya, params: { objTravel: journey, objSchedule: leg } },
  MODIFY_ITINERARY_OPTION: { person: people.priya, params: { ...ids, ReportingManagerId: people.tobias.id } },
  ADD_TRAVEL_TICKET: { person: people.priya, params: ids },
  TIMESHEET_APPROVAL: { person: people.tobias, params: { showHeader: true } },
  TIMESHEET_APPROVE_TASK: { person: people.tobias, params: { data: period(people.kwame, 'Sent for Approval') } },
  TIMESHEET_STATUS_DETAILS: {
    params: {
      data: period(people.noor, 'Open'),
      allowChanges: true,
      isApprover: false,
      isStatusDetails: true,
      headerTitle: 'Harbour Depot Relocation',
    },
  },
  EDIT_TASK: {
    params: {
      params: {
        id: 1,
        TimesheetId: '',
        addNewTask: true,
        employeeId: people.noor.id,
        minDate: '2026-03-09',
        maxDate: '2026-03-15',
      },
      taskList: [],
      callBack: () => {},
    },
  },
  PENDING_HELP_DESK: { person: people.priya },
  PENDING_HR_REQUEST_DETAILS: { person: people.priya, params: { helpDeskReqId: 8001, empId: people.kwame.id } },
  NOTIFICATION_RESIGNATION_DETAILS: { person: people.jonas },
  RESIGNATION_APPROVE: { person: people.jonas, params: { EmployeeId: people.kwame.id } },
  PULLBACK_APPROVE: { person: people.jonas, params: { EmployeeId: people.kwame.id } },
  EMPLOYEE_FEEDBACK: { params: { cellData: { SurveyId: 52, Title: 'Canteen and Kitchens' } as SurveyListItem } },
  RECRUITMENT_DASHBOARD: { person: people.jonas },
  RRS_DASHBOARD: { person: people.jonas },
  RRS_APPROVAL: { person: people.jonas },
  RRS_NOTES: {
    person: people.jonas,
    params: { objRequest: { rRSId: cell(1214) } },
  },
  INTERVIEW_DASHBOARD: { person: people.saskia },
  RECRUITER_INTERVIEW_DASHBOARD: { person: people.saskia },
  TECHNICAL_INTERVIEW_FEEDBACK: {
    person: people.saskia,
    params: { item: { Interviewid: 1702, rrsid: 1206, CandidateMappingID: 701, mode: 'edit' } },
  },
  OFFER_APPROVAL_DASHBOARD: { person: people.tobias },
  OFFER_APPROVAL_REQUEST: { person: people.tobias, params: { data: offer(708) } },
  INITIATE_OFFER_APPROVAL: { person: people.runa, params: { data: offer(709) } },
  HIRING_REQUEST_APPROVAL: { person: people.runa, params: { data: offer(709) } },
  RAS_DASHBOARD: { person: people.jonas },
  MANAGE_ACCESS: { person: people.jonas },
  CANDIDATE_SHORTLISTING: { person: people.tobias },
  CANDIDATE_DETAILS: {
    person: people.tobias,
    params: {
      paramData: { ShortListId: 951, CandidateMappingID: 751, CandidateId: 521, HiringMGREmployeeID: people.tobias.id },
    },
  },
  SHORTLIST_DETAILS: { person: people.tobias, params: { ShortlistId: 951 } },
  SHORTLISTING_DASHBOARD: { person: people.saskia, params: { filter: 'Shortlisted' } },
  CANDIDATE_DASHBOARD: { person: people.saskia },
  SCROLLABLE_MENU: {
    person: people.saskia,
    params: {
      data: { details: { CandidateMappingID: 704 }, showStatus: true, shortlistid: 904, showAddComment: true },
      candidateId: 504,
    },
  },
  CHAT_ROOM: {
    params: { data: { EmployeeId: people.ilse.id, EmployeeName: people.ilse.name, BusinessUnitName: 'Purchasing' } },
  },
  HR_INTERVIEW_FEEDBACK: {
    person: people.priya,
    params: { data: { Interviewid: 1703, rrsid: 1206, CandidateMappingID: 701, mode: 'edit' } },
  },
  VIEW_FEEDBACK: {
    person: people.saskia,
    params: {
      interviewId: 1710,
      candidateMappingID: 705,
      candidateInterviewDetails: { LEVEL: 'Round Three', RRSEmployer: 31, CandidateId: 504 },
    },
  },
  MY_OWN_LOCATION_TRACKING: {
    person: people.tobias,
    params: { EmployeeID: people.kwame.id, EmployeeName: people.kwame.name, EmployerId: 31 },
  },
};

/** The screens that this person opens in the test of all screens. */
export const screensOf = (person: Person) =>
  screenNames.filter((name) => (screenRows[name]?.person ?? people.noor) === person);

/** Functions don't get into the page: ones that do nothing take their place there. */
export function openScreen(page: Page, name: RouteName) {
  const params: object | undefined = screenRows[name]?.params;
  const entries = Object.entries(params ?? {});
  const functions = entries.filter(([, value]) => typeof value === 'function').map(([key]) => key);
  const others = params && Object.fromEntries(entries.filter(([key]) => !functions.includes(key)));
  return page.evaluate(
    ([to, given, empty]) =>
      openRoute!(to, given && { ...given, ...Object.fromEntries(empty.map((key) => [key, () => {}])) }),
    [name, others, functions] as const,
  );
}
