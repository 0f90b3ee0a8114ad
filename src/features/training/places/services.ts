import { call } from '@/core/sending/call';
import type { Id } from '@/core/types';

import { choice, training } from '../services';
import type { TeamTrainingRequest } from './types';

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
