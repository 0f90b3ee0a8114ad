import type { Id } from '@/core/types';

/** A place in a training that one of the manager's people asks for. */
export interface TeamTrainingRequest {
  EmployeeId: number;
  EmployeeName: string;
  EmploymentNumber: string;
  EmployerId: number;
  TrainingId: number;
  DisplayName: string;
  TraningType: string;
  SkillLevel: string;
  TraningCategory: string;
  Quarter: Id;
  Year: Id;
}
