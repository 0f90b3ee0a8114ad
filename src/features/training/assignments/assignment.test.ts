import { stateOf, submissionOf } from './assignment';
import type { AssignmentParams, TrainingAssignment } from './types';

const noor = { employerId: 31, employeeId: 1048, employeeName: 'Noor' };
const own: AssignmentParams = { userData: noor, isTrainer: 0, trainingId: 1, assignmentId: 7, assignmentNumber: 0 };
const byManager = { ...own, userData: { ...noor, employeeId: 305 }, teamMemberId: 1048, teamMemberName: 'Noor' };
const byTrainer = { ...own, isTrainer: 1 };

const open = { AssignmentTitle: 'Clause', SubmitByDate: '2026-03-05T20:00:00Z' } as TrainingAssignment;
const done = (TrainnerFeedback?: string) => ({
  ...open,
  EmployeeSubmission: { TTrainingAssignmentEmpID: 9, Description: '&lt;p&gt;Done&lt;/p&gt;', TrainnerFeedback },
});

const over = 'Employee Submission date is over.';
const missing = 'Employee Submission is not available.';

test.each<[string, AssignmentParams, TrainingAssignment, string | number, string, object]>([
  ['own work on the last day', own, open, '1048', '2026-03-05', { canSubmit: true }],
  ['own work a day late', own, open, 1048, '2026-03-06', { notice: over }],
  ["a team member's missing work", byManager, open, 305, '2026-03-05', { notice: missing }],
  ["a team member's late work", byManager, open, 305, '2026-03-06', { notice: over }],
  ['work that is handed in', own, done(), 1048, '2026-03-05', {}],
  ["the trainer's answer", byTrainer, done(), 412, '2026-03-06', { canGiveFeedback: true }],
  ['a second answer', byTrainer, done('Good'), 412, '2026-03-06', {}],
])('%s', (_, params, assignment, userId, today, expected) => {
  const state = stateOf(params, assignment, { userId, today, hasBegun: false });
  expect(state).toEqual({ canSubmit: false, canGiveFeedback: false, notice: undefined, ...expected });
});

test('work that was begun in time stays at midnight', () => {
  expect(stateOf(own, open, { userId: 1048, today: '2026-03-06', hasBegun: true }).canSubmit).toBe(true);
});

test("a trainer's answer is sent with the work that it is about, in the employee's name", () => {
  const params = { ...byManager, isTrainer: 1 };
  expect(submissionOf(params, done(), { feedback: 'Good' })).toEqual({
    TrainingAssignmentEmpID: 9,
    TrainingAssignmentID: 7,
    EmployerID: 31,
    EmployeeSubmission: {
      EmployeeID: 1048,
      Description: '<p>Done</p>',
      EmployeeDocuments: [],
      TrainerFeedback: 'Good',
    },
    CreatedBy: 1048,
    UpdatedBy: 1048,
    IsTrainer: 1,
  });
});
