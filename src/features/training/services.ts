import { now } from '@/core/dates';
import { call } from '@/core/sending/call';
import { store, updateHasReportees, updateTrainingClaims, updateTrainingLookup } from '@/core/store';
import type { ClaimEntry, Id, LookupItem, UserInfo } from '@/core/types';
import { wait } from '@/core/wait';
import type { EmployeeSearchRecord } from '@/features/travel/types';

import type {
  AllTrainingGraph,
  AssessmentAnswer,
  AssessmentQuestion,
  Flag,
  MyTrainingGraph,
  QuizCheckpoint,
  QuizQuestion,
  QuizSubmission,
  SessionWaiverDetails,
  TrainingCompletionDetails,
  TrainingDetailRecord,
  TrainingRecord,
  TrainingTeamMember,
  WaiverComment,
} from './types';

export const training = { base: 'TrainingURL', as: 'secure+node' } as const;
/** With the secure credential alone. */
export const trainingAlone = { base: 'TrainingURL', as: 'secure' } as const;

/** Loads what the user may do, what there is to choose from and whether people report to the user into the store. */
export async function GetUserSetupDetails(): Promise<ClaimEntry[]> {
  const { payload } = await call<[ClaimEntry[], LookupItem[]?, ...any[]]>({
    ...training,
    get: 'Employee/getUserSetupDetails',
    query: ({ RoleId, Employerid, EmployeeID }) => ({ roleId: RoleId, EId: Employerid, EmpId: EmployeeID }),
  });
  if (!payload?.length) return payload;
  const [claims, lookup, , people] = payload;
  store.dispatch(updateTrainingClaims(claims ?? []));
  if (payload.length >= 2) store.dispatch(updateTrainingLookup(lookup ?? []));
  if (payload.length >= 5) store.dispatch(updateHasReportees(Number(people?.[0]?.HasReportees ?? 0)));
  await wait(500);
  return claims;
}

// Lists and their charts

const thisYear = () => String(now().year());
const allQuarters = '1,2,3,4';

export const GetMyTrainingListData = (trainingType?: string, year?: string, quarter?: string) =>
  call<TrainingRecord[]>({
    ...training,
    get: 'trainingList/getEmployeeTrainingList',
    query: ({ EmployeeID, Employerid }) => ({
      EmpId: EmployeeID,
      EId: Employerid,
      Quarter: quarter || allQuarters,
      Year: year || thisYear(),
      TRType: trainingType || '',
      BusinessUnit: '',
    }),
    overlay: true,
  });

export const GetAllMemberTrainingList = (memberId: Id, quarter: string, year: string, trainingType: string) =>
  call<TrainingRecord[]>({
    ...training,
    get: 'trainingList/getEmployeeTrainingList',
    query: ({ Employerid }) => ({
      EmpId: memberId,
      EId: Employerid,
      Quarter: quarter,
      Year: year,
      TRType: trainingType,
    }),
  });

/** Which of the offered trainings are wanted, as the lists take it. */
export const choice = (isClassroom: boolean, isOnline: boolean, year?: string, quarter?: string) => ({
  Quarter: quarter || allQuarters,
  Year: year || thisYear(),
  ClrTR: isClassroom,
  IsOlTR: isOnline,
  IsUpcomingTR: false,
});

export const whose = ({ Employerid, EmployeeID }: UserInfo) => ({ EmployerId: Employerid, EmployeeId: EmployeeID });

/** With both kinds off the firm lists all. */
export const GetAllTrainingListData = (
  isClassroom: boolean,
  isOnline: boolean,
  year?: string,
  quarter?: string,
  businessUnit?: string,
) =>
  call<TrainingRecord[]>({
    ...training,
    get: 'trainingList/getAllTrainingList',
    query: ({ Employerid, EmployeeID }) => ({
      EID: Employerid,
      EmpId: EmployeeID,
      ...choice(isClassroom, isOnline, year, quarter),
      BusinessUnit: businessUnit || '',
    }),
    overlay: true,
  });

export const GetSuggestedTrainingListData = (
  isClassroom: boolean,
  isOnline: boolean,
  year?: string,
  quarter?: string,
) =>
  call<TrainingRecord[]>({
    ...training,
    get: 'trainingList/getSuggestedTrainingList',
    query: ({ Employerid, EmployeeID }) => ({
      EID: Employerid,
      EmpId: EmployeeID,
      ...choice(isClassroom, isOnline, year, quarter),
    }),
    overlay: true,
  });

export const GetRepetitiveTrainingList = () =>
  call<TrainingRecord[]>({
    ...training,
    get: 'trainingList/getRepetitiveTrainingList',
    query: ({ EmployeeID, Employerid }) => ({ EmpId: EmployeeID, EId: Employerid }),
    overlay: true,
  });

export const GetAllTeamMemberList = () =>
  call<TrainingTeamMember[]>({
    ...training,
    get: '/trainingList/getAllTeamMemberList',
    query: ({ EmployeeID }) => ({ EmployeeId: EmployeeID }),
  });

export const GetMyTrainingGraphData = () =>
  call<MyTrainingGraph[]>({ ...training, get: 'trainingList/GetMyTrainingsGraphData', query: whose });

export const GetAllTrainingGraphData = () =>
  call<AllTrainingGraph>({ ...training, get: 'trainingList/GetAllTrainingsGraphData', query: whose });

/** The answer is the picture's address. */
export const GetTrainingThumbnail = (documentId: string, isThumbnail: Flag) =>
  call<string>({ ...training, get: 'Document/downloadthumbnail', query: { documentId, isThumbnail } });

// One training and a place in it

export const GetTrainingDetails = (trainingId: Id) =>
  call<TrainingDetailRecord>({
    ...training,
    get: 'training/viewTrainingDetails',
    query: ({ EmployeeID }) => ({ TRId: trainingId, EmpId: EmployeeID }),
    overlay: true,
  });

/** The first row of the second set tells whether the place is on the waiting list. */
export const PostAssignTraining = (trainingId: Id) =>
  call<[unknown, { IsInWaitingList?: Flag }[]?]>({
    ...training,
    post: '/training/AssignTraining',
    body: ({ Employerid, EmployeeID }) => ({
      EmployerId: Employerid,
      IsAssignedByAdmin: 0,
      IsTrainingManadatory: false,
      SelectedBUIds: '',
      SelectedEmployeeIds: Number(EmployeeID),
      SubmittedBy: EmployeeID,
      TrainingID: trainingId,
    }),
  });

/** The answer is the number of free seats. */
export const PostUnAssignTraining = (trainingId: Id) =>
  call<number>({
    ...training,
    post: '/training/unAssignTraining',
    body: ({ Employerid, EmployeeID }) => ({
      EmployeeId: EmployeeID,
      EmployerId: Employerid,
      TrainingID: trainingId,
    }),
  });

// People, units, what there is to choose from

export const GetEmployeeDetails = (searchType: string, countryId: Id, self?: number) =>
  call<EmployeeSearchRecord[]>({
    ...trainingAlone,
    get: 'Employee/GetEmployeeDetails',
    query: ({ Employerid, EmployeeID }) => ({
      EmployeeId: self === 0 ? 0 : EmployeeID,
      EmployerId: Employerid,
      SearchKey: '',
      SearchType: searchType,
      CountryId: countryId,
    }),
  });

/** The answer is JSON within a text. */
export const GetOrganisationHierarchy = () =>
  call<string>({
    ...training,
    get: 'common/getOrganisationHierarchy',
    query: ({ Employerid }) => ({ EmployerId: Employerid }),
    overlay: true,
  });

export const GetPositionTitle = () =>
  call({
    ...training,
    get: 'common/GetTitle',
    query: ({ Employerid }) => ({ EmployerId: Employerid }),
    overlay: true,
  });

export const GetTrainingLookupItem = () =>
  call<LookupItem[]>({
    ...trainingAlone,
    get: 'Common/GetAllLookupDetails',
    query: ({ Employerid }) => ({ EId: Employerid }),
  });

// Videos and their quizzes

export const GetTrainingCompletionDetails = (trainingId: Id) =>
  call<TrainingCompletionDetails>({
    ...training,
    get: 'training/getOnlineTrainingCompletionDetails',
    query: ({ EmployeeID, Employerid }) => ({ trid: trainingId, eid: EmployeeID, erId: Employerid }),
    overlay: true,
  });

/** `duration` is written as a time after midnight: "1970-01-01T00:01:15.000Z". */
export const PostOnlineTrainingCompletion = (trainingDocumentId: Id, trainingId: Id, duration: string) =>
  call({
    ...training,
    post: 'training/insertOnlineTrainingCompletion',
    body: ({ EmployeeID }) => ({
      completedDuration: duration,
      employeeId: EmployeeID,
      isCompleted: true,
      totalDuration: duration,
      trainingDocumentId,
      trainingId,
    }),
  });

export const GetQuizTrainingCompletionDetails = (trainingId: Id) =>
  call<QuizCheckpoint[]>({
    ...training,
    get: 'training/getQuizTrainingCompletionDetails',
    query: ({ EmployeeID, Employerid }) => ({ trid: trainingId, eid: EmployeeID, erId: Employerid }),
    overlay: true,
  });

export const getQuizQuestions = (trainingId: Id, quizNumber: Id) =>
  call<QuizQuestion[]>({
    ...training,
    get: 'training/getOnlineTrainingQuizList',
    query: ({ EmployeeID, Employerid }) => ({
      trid: trainingId,
      quizNumber,
      eid: EmployeeID,
      empid: Employerid,
    }),
  });

export const PostStartQuiz = (trainingId: Id, quizNumber: Id) =>
  call({
    ...training,
    post: '/training/markQuizStart',
    body: ({ Employerid, EmployeeID }) => ({
      trainingId,
      quizNumber,
      employerId: Employerid,
      employeeId: EmployeeID,
    }),
    overlay: true,
  });

export const SubmitQuiz = (submission: QuizSubmission) =>
  call<{ score: Id }>({
    ...training,
    post: 'training/submitQuizDetails',
    body: ({ Employerid, EmployeeID }) => ({ employerId: Employerid, employeeId: EmployeeID, ...submission }),
    overlay: true,
  });

// Assessments

export const GetTrainingAssessmentList = (trainingId: Id, assessmentType: number) =>
  call<AssessmentQuestion[]>({
    ...training,
    get: 'training/getTrainingAssessmentList',
    query: ({ EmployeeID, Employerid }) => ({
      trid: trainingId,
      assessmnttype: assessmentType,
      eid: EmployeeID,
      empid: Employerid,
    }),
    overlay: true,
  });

export const PostMarkAssessmentStart = (assignmentId: Id, assessmentType: number) =>
  call({
    ...training,
    post: 'training/markAssessmentStart',
    body: { assessmentTypeCd: assessmentType, assignmentId },
    overlay: true,
  });

export const PostSubmitExamAnswer = (
  trainingId: Id,
  assignmentId: Id,
  assessmentType: number,
  answers: AssessmentAnswer[],
) =>
  call({
    ...training,
    post: 'training/SubmitEmployeeAssessment',
    body: ({ EmployeeID, Employerid }) => ({
      trainingId,
      assignmentId,
      assessmentTypeCd: assessmentType,
      employeeId: EmployeeID,
      employerId: Employerid,
      options: answers,
    }),
  });

/** Tells the people concerned, after a post-assessment too. */
export const PostSubmitExamNotification = (trainingId: Id) =>
  call({
    ...training,
    post: 'Notification/sendNotification',
    body: ({ EmployeeID, Employerid }) => ({
      RequestId: trainingId,
      ModulePageName: 'TR-PreAssessment',
      NotificationType: 'NOTIFICATIONONLY',
      RequestRaisedFor: EmployeeID,
      EmployerId: Employerid,
      UpdatedBy: EmployeeID,
      Level: 1,
      Content: '',
      Comments: '',
    }),
  });

// Missed sessions

export const GetSessionWaiverDetails = (trainingId: Id) =>
  call<SessionWaiverDetails>({
    ...training,
    get: 'training/getSessionsWaiverDetails',
    query: ({ EmployeeID }) => ({ trid: trainingId, empId: EmployeeID }),
    overlay: true,
  });

export const PostAddWaiverComment = (waiver: WaiverComment) =>
  call({ ...training, post: 'training/AddWaiverComment', body: waiver, overlay: true });
