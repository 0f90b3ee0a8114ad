/*
 * Serves the assignments of a course: the employee reads one and hands work in, the trainer
 * answers it and lists who has handed in. Each call first finds the assignment together with its
 * course, because the rights hang on the course. The work is kept in the assignment itself, so
 * what one call adds the next one reads. The checks rely on refuse not returning.
 */
import type { AssignmentSubmitter, TrainingAssignment } from '@/features/training/assignments/types';

import { courses, placeOf, type Assignment, type Course } from './courses';
import { addDocument } from './documents';
import { day, newId, perFirm, refuse, training } from './kit';
import type { Person } from './people';
import type { Firm } from './state';
import { escaped, utc } from './training';

const documents = perFirm(() => new Map<Assignment, { DocumentId: number; FileName: string }[]>());

/**
 * Adds the papers at the first reading and keeps their ids under the assignment object; without
 * that, each reading would add them anew.
 */
function documentsOf(firm: Firm, assignment: Assignment) {
  const kept = documents(firm);
  if (!kept.has(assignment)) {
    const names = assignment.documents ?? [];
    kept.set(
      assignment,
      names.map((FileName) => ({ DocumentId: addDocument(firm, FileName).id, FileName })),
    );
  }
  return kept.get(assignment)!;
}

/**
 * Ids are compared as text, as a query brings "7" where the course holds 7.
 */
function assignmentOf(firm: Firm, id: number | string) {
  for (const course of courses(firm)) {
    const assignment = course.assignments.find((one) => String(one.id) === String(id));
    if (assignment) return { course, assignment };
  }
  return refuse(404, 'There is no such assignment.');
}

const personOf = (firm: Firm, id: number | string) =>
  firm.people.find((person) => String(person.id) === String(id)) ?? refuse(404, 'There is no such employee.');

const takesPart = (course: Course, person: Person) => placeOf(course, person)?.state === 'approved';
const isTrainer = (course: Course, person: Person) => course.trainers.includes(person.id);

training.get('training/getEmployeeTrainingAssignment', ({ firm, me, query }): TrainingAssignment => {
  const { course, assignment } = assignmentOf(firm, query.AssignmentId);
  const employee = personOf(firm, query.EmployeeId);
  // Employees need an approved place in the course to read their own assignment; their manager and
  // a trainer of the course need none. The first test compares objects, so me must come from the
  // same list that personOf searches.
  const mayRead = (employee === me && takesPart(course, me)) || employee.manager === me.id || isTrainer(course, me);
  if (!mayRead) refuse(403, 'You are not allowed to see this.');
  const work = assignment.work.find(({ by }) => by === employee.id);
  return {
    AssignmentTitle: assignment.title,
    Description: escaped(assignment.text),
    AssignmentDocuments: documentsOf(firm, assignment),
    SubmitByDate: utc(assignment.until),
    EmployeeSubmission: work && {
      TTrainingAssignmentEmpID: work.id,
      Description: escaped(work.text),
      TTrainingAssignmentEmpDocuments: work.documents,
      TrainnerFeedback: work.answer ?? null,
    },
  };
});

training.post('training/insertEmployeeTrainingAssignment', ({ firm, me, body }) => {
  const { course, assignment } = assignmentOf(firm, body.TrainingAssignmentID);
  const { EmployeeID, Description, EmployeeDocuments, TrainerFeedback } = body.EmployeeSubmission;
  const work = assignment.work.find(({ by }) => String(by) === String(EmployeeID));

  // One call serves both sides: feedback from a trainer answers work, and anything else counts as
  // handing in, even from a trainer who sends no feedback.
  if (isTrainer(course, me) && TrainerFeedback) {
    if (!work || work.id !== body.TrainingAssignmentEmpID) return refuse(404, 'There is no such work.');
    if (work.answer) return refuse(409, 'This work was already answered.');
    Object.assign(work, { text: Description, answer: TrainerFeedback });
    return { Message: 'Saved.' };
  }
  if (String(EmployeeID) !== String(me.id) || !takesPart(course, me)) refuse(403, 'You cannot hand this in.');
  if (work) refuse(409, 'You have already handed in this assignment.');
  // Today begins at day(), so work due today is still taken and work due yesterday is refused.
  if (assignment.until.isBefore(day())) refuse(409, 'The last date of submission has passed.');
  assignment.work.push({ id: newId(), by: me.id, text: Description, documents: EmployeeDocuments });
  return { Message: 'Saved.' };
});

training.get('training/getUserListingAssignment', ({ firm, me, query }) => {
  const { course, assignment } = assignmentOf(firm, query.AssignmentId);
  if (!isTrainer(course, me)) refuse(403, 'Only the trainer sees who has handed in work.');
  const UsersListing = assignment.work.map(({ by }): AssignmentSubmitter => {
    const { id, name, number } = personOf(firm, by);
    return { EmployerID: firm.id, EmployeeID: id, EmployeeName: name, EmploymentNumber: number };
  });
  return { UsersListing };
});
