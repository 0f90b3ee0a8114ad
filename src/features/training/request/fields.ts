import type { Employee } from './trainingRequest';

/** How people are found and shown in all fields of the request. */
export const employeeField = {
  placeholder: 'Enter employee name or id to search',
  uniqueKey: 'EmployeeId',
  searchKey: 'FullName',
  valueExtractor: ({ FullName, EmploymentNumber }: Employee) => `${FullName} (${EmploymentNumber})`,
} as const;
