/*
 * Lists the pending course places of a manager's people and records the manager's decision on
 * them. Both handlers take the people from reportees and the place from placeOf, so a decision
 * written to place.state takes the row out of the next list.
 */
import type { TeamTrainingRequest } from '@/features/training/places/types';

import { courses, placeOf } from './courses';
import { refuse, training } from './kit';
import { reportees } from './state';
import { courseOf, isIn, ofKind, textOf, unitIdOf } from './training';

/** The places for which the manager's people ask. Who is on a waiting list is asked about later. */
training.get('trainingList/GetMgrTrainingList', ({ firm, me, query }): TeamTrainingRequest[] => {
  // No unit in the query leaves this list empty, and the filter below then lets everybody through.
  const units = query.BusinessUnit ? query.BusinessUnit.split(',') : [];
  const people = reportees(firm, me).filter((person) => !units.length || units.includes(unitIdOf(person)));
  return courses(firm)
    .filter((course) => isIn(course, query) && ofKind(course, query))
    .flatMap((course) =>
      people
        .filter((person) => {
          const place = placeOf(course, person);
          return place?.state === 'pending' && !place.isWaiting;
        })
        .map((person) => ({
          EmployeeId: person.id,
          EmployeeName: person.name,
          EmploymentNumber: person.number,
          EmployerId: firm.id,
          TrainingId: course.id,
          DisplayName: course.name,
          TraningType: course.type === 'classroom' ? 'Classroom' : 'Online',
          SkillLevel: textOf(course.skill),
          TraningCategory: textOf(course.category),
          Quarter: course.quarter,
          Year: course.year,
        })),
    );
});

training.post('training/TrainingApprovalRejection', ({ firm, me, body }) => {
  for (const { TrainingId, EmployeeId } of body.resourceDetails) {
    // Ids are compared as text, so 7 and '7' find the same person.
    const person = reportees(firm, me).find(({ id }) => String(id) === String(EmployeeId));
    if (!person) return refuse(403, 'Only the manager decides on this.');
    const place = placeOf(courseOf(firm, TrainingId), person);
    // A person with no place on the course gives undefined here and is refused like one already
    // decided.
    if (place?.state !== 'pending') return refuse(409, 'This request was already decided or withdrawn.');
    place.state = body.isApproval ? 'approved' : 'rejected';
  }
  return { Message: 'Saved.' };
});
