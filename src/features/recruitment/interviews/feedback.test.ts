/*
 * Runs rightsFor through the cases of panel, recruiter and outsider, before and after the feedback
 * is handed in.
 */
import type { UserInfo } from '@/core/types';

import { rightsFor } from './feedback';
import type { CandidateInterview } from './types';

/**
 * The creator's id is a text while the employee ids below are numbers, so the cases also need ids
 * to match across both types.
 */
const interview = { InterviewPanel: 305, CreatedBy: '1140', InterviewStatus: 'FeedbackPending' } as CandidateInterview;
const handedIn = { ...interview, InterviewStatus: 'Completed' } as const;
const ownOfRecruiter = { ...interview, InterviewPanel: 1140 };

test.each([
  ['the panel writes', interview, 'edit', 305, []],
  ['the recruiter fills in', interview, 'edit', 1140, ['isFillIn']],
  ['a recruiter on the panel writes as such', ownOfRecruiter, 'edit', 1140, []],
  ['others read', interview, 'edit', 7, ['isReadOnly']],
  ['what is handed in is read', handedIn, 'edit', 305, ['isReadOnly']],
  ['nothing is decided before that', interview, 'view', 7, ['isForRecruiter', 'isReadOnly']],
  ['the board decides', handedIn, 'view', 7, ['isForRecruiter', 'isReadOnly', 'canDecide']],
] as const)('%s', (_, given, mode, EmployeeID, expected) => {
  const rights = rightsFor(given, mode, { EmployeeID } as UserInfo);
  // Lists the names of the rights that hold, in the order in which rightsFor returns them; the
  // expected lists must follow it.
  expect(Object.entries(rights).flatMap(([right, holds]) => (holds ? [right] : []))).toEqual(expected);
});
