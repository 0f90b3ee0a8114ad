import { dayOf } from '@/core/dates';
import { fromEntities } from '@/core/entities';
import { sameId } from '@/core/sameId';
import type { Checks } from '@/core/useForm';

import type { AssignmentParams, AssignmentSubmission, TrainingAssignment, TrainingDocument } from './types';

/** Whose work is looked at: a team member's, or that of the person in `userData`. */
export const employeeOf = ({ userData, teamMemberId, teamMemberName }: AssignmentParams) =>
  Number(teamMemberId) > 0
    ? { id: teamMemberId!, name: teamMemberName ?? '' }
    : { id: userData.employeeId, name: userData.employeeName };

interface Viewer {
  userId: number | string;
  /** Their day, "YYYY-MM-DD". */
  today: string;
  /** Work that has been begun in time can still be read and sent at midnight; the firm decides. */
  hasBegun: boolean;
}

/** What the viewer can do with an assignment, and why there is nothing to read. */
export function stateOf(params: AssignmentParams, assignment: TrainingAssignment, viewer: Viewer) {
  const { SubmitByDate, EmployeeSubmission } = assignment;
  const isOver = !viewer.hasBegun && dayOf(viewer.today, 'written') > dayOf(SubmitByDate, 'UTC');
  const canSubmit = !EmployeeSubmission && !isOver && sameId(employeeOf(params).id, viewer.userId);
  const canGiveFeedback =
    !!EmployeeSubmission && !EmployeeSubmission.TrainnerFeedback && Number(params.isTrainer) === 1;
  const notice =
    EmployeeSubmission || canSubmit
      ? undefined
      : isOver
        ? 'Employee Submission date is over.'
        : 'Employee Submission is not available.';
  return { canSubmit, canGiveFeedback, notice };
}

export interface Work {
  comments: string;
  documents: TrainingDocument[];
}

export const workChecks = ({ comments }: Work): Checks<Work> => [
  ['comments', !comments.trim(), 'Please enter comments'],
];

export interface Feedback {
  feedback: string;
}

export const feedbackChecks = ({ feedback }: Feedback): Checks<Feedback> => [
  ['feedback', !feedback.trim(), 'Please enter feedback'],
];

/** What may come with its markup written as entities goes out with the markup itself, or it would be written so twice. */
export const markupOf = (html: string) => (/<[a-z!/]/i.test(html) ? html : fromEntities(html));

/** Both are sent as a whole: the employee's work, and with the trainer's answer all that it is about. */
export function submissionOf(
  params: AssignmentParams,
  { EmployeeSubmission }: TrainingAssignment,
  { comments, documents, feedback = '' }: Partial<Work & Feedback>,
): AssignmentSubmission {
  const { id } = employeeOf(params);
  return {
    TrainingAssignmentEmpID: EmployeeSubmission?.TTrainingAssignmentEmpID ?? 0,
    TrainingAssignmentID: parseInt(String(params.assignmentId), 10),
    EmployerID: params.userData.employerId,
    EmployeeSubmission: {
      EmployeeID: id,
      Description: comments ?? markupOf(String(EmployeeSubmission?.Description ?? '')),
      EmployeeDocuments: documents ?? EmployeeSubmission?.TTrainingAssignmentEmpDocuments ?? [],
      TrainerFeedback: feedback,
    },
    CreatedBy: id,
    UpdatedBy: id,
    IsTrainer: params.isTrainer,
  };
}
