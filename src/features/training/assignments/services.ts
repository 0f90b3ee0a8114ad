import { call } from '@/core/sending/call';
import type { Id } from '@/core/types';

import { training } from '../services';
import type { AssignmentSubmission, AssignmentSubmitter, TrainingAssignment } from './types';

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
