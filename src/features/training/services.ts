import { call } from '@/core/call';
import { now } from '@/core/dates';
import { store, updateHasReportees, updateTrainingClaims, updateTrainingLookup } from '@/core/store';
import type { ClaimEntry, LookupItem, UserInfo } from '@/core/types';
import { wait } from '@/core/wait';
import type { EmployeeSearchRecord } from '@/features/travel/types';

import type {
  AllTrainingGraph,
  AnswerEntry,
  AssessmentAnswer,
  AssessmentQuestion,
  AssignmentSubmission,
  AssignmentSubmitter,
  DiscussionComment,
  DiscussionRecord,
  DiscussionToSave,
  FeedbackQuestion,
  Flag,
  MyTrainingGraph,
  QuizCheckpoint,
  QuizQuestion,
  QuizSubmission,
  SavedNeed,
  SessionWaiverDetails,
  TeamTrainingRequest,
  TNIEntry,
  TNIWindow,
  TrainingAssignment,
  TrainingCompletionDetails,
  TrainingDetailRecord,
  TrainingRecord,
  TrainingTeamMember,
  TrainingTopic,
  WaiverComment,
} from './types';

type Id = number | string;

const training = { base: 'TrainingURL', as: 'secure+node' } as const;
const trainingAlone = { base: 'TrainingURL', as: 'secure' } as const;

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

const choice = (isClassroom: boolean, isOnline: boolean, year?: string, quarter?: string) => ({
  Quarter: quarter || allQuarters,
  Year: year || thisYear(),
  ClrTR: isClassroom,
  IsOlTR: isOnline,
  IsUpcomingTR: false,
});

const whose = ({ Employerid, EmployeeID }: UserInfo) => ({ EmployerId: Employerid, EmployeeId: EmployeeID });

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

/** What waits for the manager. This call takes the employer as `EmpId` and the manager as `EId`. */
export const GetTeamTrainingList = (
  isClassroom: boolean,
  isOnline: boolean,
  year?: string,
  quarter?: string,
  businessUnit?: string,
) =>
  call<TeamTrainingRequest[]>({
    ...training,
    get: 'trainingList/GetMgrTrainingList',
    query: ({ EmployeeID, Employerid }) => ({
      EmpId: Employerid,
      EId: EmployeeID,
      ...choice(isClassroom, isOnline, year, quarter),
      BusinessUnit: businessUnit || '',
    }),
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

export const TeamTrainingApproveReject = (trainingId: Id, employeeId: Id, employerId: Id, isApproval: boolean) =>
  call({
    ...training,
    post: 'training/TrainingApprovalRejection',
    body: {
      resourceDetails: [{ TrainingId: trainingId, EmployeeId: employeeId, EmployerId: employerId }],
      isApproval,
      Comments: '',
    },
    overlay: true,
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

// Assignments

export const GetEmployeeTrainingAssignment = (employerId: Id, employeeId: Id, trainingId: Id, assignmentId: Id) =>
  call<TrainingAssignment>({
    ...training,
    get: 'training/getEmployeeTrainingAssignment',
    query: { EmployerId: employerId, EmployeeId: employeeId, TrainingId: trainingId, AssignmentId: assignmentId },
    overlay: true,
  });

export const InsertEmployeeTrainingAssignment = (submission: AssignmentSubmission) =>
  call({ ...training, post: 'training/insertEmployeeTrainingAssignment', body: submission });

export const GetUserListingAssignment = (assignmentId: Id) =>
  call<{ UsersListing: AssignmentSubmitter[] }>({
    ...training,
    get: 'training/getUserListingAssignment',
    query: { AssignmentId: assignmentId },
    overlay: true,
  });

export const DeleteTrainingDocument = (documentId: Id) =>
  call({ ...training, delete: 'training/deleteTrainingDocument', query: { DocId: documentId } });

// Discussions

const forum = (page: string) => `/training/discussionForum/${page}`;

export const GetDiscussionList = (pageNumber: number, pageSize: number) =>
  call<DiscussionRecord[]>({
    ...training,
    get: forum('getTrainingDiscussionList'),
    query: (user) => ({ ...whose(user), PageNumber: pageNumber, PageSize: pageSize }),
  });

export const GetDiscussionDetails = (discussionId: Id) =>
  call({
    ...training,
    get: forum('getTrainingDiscussionDetails'),
    query: (user) => ({ ...whose(user), TrainingDiscussionId: discussionId }),
    overlay: true,
  });

export const PostCreateDiscussion = (discussion: DiscussionToSave) =>
  call({ ...training, post: 'training/discussionForum/createNewDiscussion', body: discussion, overlay: true });

export const PostDiscussionComment = (text: string, discussionId: Id) =>
  call({
    ...training,
    post: 'training/discussionForum/insertTrainingDiscussionComment',
    body: ({ Employerid, EmployeeID }) => ({
      TTrainingDiscussionID: discussionId,
      EmployerId: Employerid,
      CommentText: text,
      Loginuserid: EmployeeID,
    }),
    overlay: true,
  });

export const GetDiscussionCommentList = (discussionId: Id, pageNumber: number, pageSize: number) =>
  call<DiscussionComment[]>({
    ...training,
    get: forum('getTrainingDiscussionCommentList'),
    query: (user) => ({
      ...whose(user),
      TrainingDiscussionId: discussionId,
      PageNumber: pageNumber,
      PageSize: pageSize,
    }),
    overlay: true,
  });

export const DeleteDiscussionDocument = (documentId: Id) =>
  call({
    ...trainingAlone,
    delete: 'training/discussionForum/deleteTrainingDiscussionDocument',
    query: { DocumentId: documentId },
  });

// Needs

/** "E" asks for the user's own. Without an open window there is no `TNIId`. */
export const GetLatestTNIDetails = (viewType: string) =>
  call<Partial<TNIWindow> | '' | null>({
    ...trainingAlone,
    get: 'TNI/getLatestTNIDetails',
    query: ({ Employerid }) => ({ EmployerId: Employerid, ViewType: viewType }),
  });

export const GetEmployeeTNIDetails = (tniId: Id) =>
  call<TNIEntry[]>({
    ...trainingAlone,
    get: 'TNI/getEmployeeTNIDetails',
    query: ({ Employerid, EmployeeID }) => ({ EmployerId: Employerid, EmployeeIds: EmployeeID, TNIId: tniId }),
  });

export const GetSearchTopics = () =>
  call<TrainingTopic[]>({
    ...trainingAlone,
    get: 'TNI/searchTraining',
    query: ({ Employerid }) => ({ EmployerId: Employerid }),
  });

export const PostSaveTNI = (tniId: Id, needs: SavedNeed[]) =>
  call({
    ...training,
    post: 'TNI/insertEmployeeTNI',
    body: ({ EmployeeID, Employerid }) => ({
      EmployeeId: EmployeeID,
      EmployerId: Employerid,
      TNIId: tniId,
      TNIDetails: needs,
    }),
    overlay: true,
  });

// Feedback

export const GetFeedbackQuestions = (trainingId: Id) =>
  call<{ QuestionList: FeedbackQuestion[] }>({
    base: 'TrainingURL',
    as: 'main',
    get: '/training/getTrainingFeedbackQList',
    query: ({ EmployeeID }) => ({ trid: trainingId, eid: EmployeeID }),
    overlay: true,
  });

export const PostSubmitFeedback = (trainingId: Id, isTrainer: Flag, answers: AnswerEntry[]) =>
  call({
    ...trainingAlone,
    post: 'training/submitFeedbackDetails',
    body: ({ EmployeeID, Employerid }) => ({
      trainingId,
      employeeId: EmployeeID,
      employerId: Employerid,
      isTrainer,
      options: answers,
    }),
    overlay: true,
  });
