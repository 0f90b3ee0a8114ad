import { straight } from '@/core/text/findRows';
import type { AnswerEntry } from '@/controls/answers/types';
import { at, call } from '@/core/sending/call';
import type { Id } from '@/core/types';

import type {
  DirectoryEntry,
  EmployeeProfile,
  HRDocument,
  HRDocumentCategory,
  NewsDocument,
  NewsEventItem,
  PassportDetails,
  SurveyListItem,
  SurveyQuestionSet,
} from './types';

// Profile and papers

/** Bank, tax and identity numbers, and papers. */
const profile = { base: 'NodeURL', as: 'node', private: true } as const;

/** The first row is the profile. 0 stands for the signed-in user. */
export const GetProfile = (employeeId: Id) =>
  call<EmployeeProfile[]>({
    ...profile,
    get: 'myProfile/GetEmployeeDetails',
    query: ({ Employerid, EmployeeID }) => ({ employerId: Employerid, employeeId: Number(employeeId) || EmployeeID }),
  });

/** Nothing for who has no passport. 0 stands for the signed-in user. */
export const GetPassportVisaDetails = (employeeId: Id) =>
  call<PassportDetails[]>({
    ...profile,
    get: 'myProfile/GetEmployeePassportDetails',
    query: ({ EmployeeID }) => ({ employeeId: Number(employeeId) || EmployeeID }),
  });

export const GetAttachmentCategories = () =>
  call<HRDocumentCategory[]>({
    ...profile,
    get: 'myProfile/GetAttachmentCategories',
    query: ({ Employerid }) => ({ EmployerId: Employerid }),
  });

/** The signed-in user's own papers. */
export const GetUploadedDocuments = (categoryId: Id) =>
  call<HRDocument[]>({
    ...profile,
    get: 'myProfile/GetUploadDocumentList',
    query: ({ EmployeeID }) => ({ EmployeeId: EmployeeID, CategoryId: categoryId }),
  });

// Colleagues

const main = { base: 'BaseURL', as: 'main' } as const;

export const GetEmployeeDirectory = () =>
  call<DirectoryEntry[]>({
    ...main,
    get: ({ Employerid, EmployeeID }) => at`dashboard/GetEmployeeDirectory/${Employerid}/${EmployeeID}`,
    overlay: true,
  });

export const SearchEmployee = (text: string) =>
  call<DirectoryEntry[]>({
    ...main,
    // One part of the path whatever it holds, where `at` would leave the slashes of a date. Dots alone lead elsewhere.
    get: ({ Employerid, EmployeeID }) =>
      at`dashboard/employees/${Employerid}/${EmployeeID}/` +
      encodeURIComponent(/^\.\.?$/.test(text) ? `${text} ` : straight(text)),
    overlay: true,
  });

// News

export const GetNewsEvents = () =>
  call<NewsEventItem[]>({
    ...main,
    get: ({ Employerid, EmployeeID }) => at`dashboard/newsandevents/${Employerid}/${EmployeeID}`,
    overlay: true,
  });

export const GetNewsEventImages = (documentGroupId: Id) =>
  call<NewsDocument[]>({ ...main, get: at`dashboard/newsandeventsimage/${documentGroupId}` });

/** The answer is the picture as Base64. */
export const GetNewsEventImageDocument = (documentId: Id) =>
  call<string>({
    ...main,
    get: ({ Employerid }) => at`dashboard/FetchDocument/${documentId}/${Employerid}/true`,
    private: true, // it would fill the log
  });

// Surveys

export const GetEmployeeParticipationList = () =>
  call<SurveyListItem[]>({
    base: 'SurveyUrl',
    as: 'main',
    get: 'survey/getEmployeeParticipationList',
    query: ({ Employerid, EmployeeID }) => ({ EmployerId: Employerid, EmployeeId: EmployeeID }),
    overlay: true,
  });

export const GetEmpSurveyQuestions = (surveyId: Id) =>
  call<SurveyQuestionSet>({
    base: 'SurveyUrl',
    as: 'main',
    get: 'survey/GetEmpSurveyQuestions',
    query: ({ EmployeeID }) => ({ surveyId, empId: EmployeeID }),
    overlay: true,
    private: true,
  });

export const PostSubmitSurvey = (surveyId: Id, options: readonly AnswerEntry[]) =>
  call<{ Message?: string }>({
    base: 'SurveyUrl',
    as: 'secure',
    post: 'survey/submitSurvey',
    body: ({ Employerid, EmployeeID }) => ({
      surveyId,
      employeeId: EmployeeID,
      employerId: Employerid,
      options,
      IPAddress: '',
    }),
    overlay: true,
    private: true,
  });
