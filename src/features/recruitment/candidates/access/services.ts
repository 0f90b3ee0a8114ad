import { at, call } from '@/core/sending/call';
import type { Id } from '@/core/types';
import { getUserInfo } from '@/core/user';

import type { GlobalAccessEmployer, ResourceAllocationDecision, ResourceAllocationProvider } from './types';

const ras = { base: 'RasURL', as: 'node', overlay: true, private: true } as const;

/** The providers of these organisations, as their ids with commas between them; without any, of the user's own. */
export const getResourceAllocationDetails = (employerIds?: string | null) =>
  call<ResourceAllocationProvider[]>({
    ...ras,
    get: ({ EmployeeID, Employerid }) =>
      at`raProvider/GetResourceAllocationDetails?employeeId=${EmployeeID}&employerId=${employerIds ?? Employerid}&viewType=A`,
  });

export const getOrganizations = () =>
  call<GlobalAccessEmployer[]>({
    ...ras,
    get: ({ EmployeeID }) => at`ra/GetGlobalAccessEmployerList?employeeId=${EmployeeID}`,
  });

/** The service wants to know who removes the provider, in which organisation. */
export const removeProvider = (employeeId: Id) =>
  call({
    ...ras,
    delete: ({ EmployeeID, Employerid }) =>
      at`raProvider/DeleteResourceAllocationOwner?employeeId=${employeeId}&employerId=${Employerid}&editedBy=${EmployeeID}`,
  });

export const approveRejectProvider = (decision: ResourceAllocationDecision) =>
  call({
    ...ras,
    post: 'raProvider/ApproveRejectRASProviderRequest',
    body: { ...decision, EditedBy: getUserInfo()?.EmployeeID },
  });
