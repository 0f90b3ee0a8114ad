import { call } from '@/core/call';

import type { EmployeeProfile, HRDocument, HRDocumentCategory, PassportDetails } from './types';

type Id = number | string;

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
