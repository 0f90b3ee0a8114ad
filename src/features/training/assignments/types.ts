import type { Id } from '@/core/types';

import type { Flag } from '../types';

/** As uploads tell it. */
export interface TrainingDocument {
  DocumentId: Id;
  FileName: string;
  [field: string]: any;
}

/** What the screens of an assignment are opened with. */
export interface AssignmentParams {
  userData: { employerId: Id; employeeId: Id; employeeName: string };
  isTrainer: Flag;
  trainingId: number;
  /** Of whom a manager looks at; 0 or nothing for the person in `userData`. */
  teamMemberId?: number;
  teamMemberName?: string;
  assignmentId: number;
  /** Its place in the training, from 0. */
  assignmentNumber: number;
}

export interface TrainingAssignment {
  AssignmentTitle: string;
  /** HTML. */
  Description?: string | null;
  AssignmentDocuments?: TrainingDocument[] | null;
  SubmitByDate: string;
  EmployeeSubmission?: {
    TTrainingAssignmentEmpID: number;
    Description?: string | null;
    TTrainingAssignmentEmpDocuments?: TrainingDocument[] | null;
    TrainnerFeedback?: string | null;
  } | null;
}

export interface AssignmentSubmission {
  /** 0 the first time. */
  TrainingAssignmentEmpID: number;
  TrainingAssignmentID: number;
  EmployerID: Id;
  EmployeeSubmission: {
    EmployeeID: Id;
    Description: string;
    EmployeeDocuments: TrainingDocument[];
    TrainerFeedback: string;
  };
  /** Both name whose submission it is, also when a trainer answers it. */
  CreatedBy: Id;
  UpdatedBy: Id;
  IsTrainer: Flag;
}

export interface AssignmentSubmitter {
  EmployerID: number;
  EmployeeID: number;
  EmployeeName: string;
  EmploymentNumber: string;
}
