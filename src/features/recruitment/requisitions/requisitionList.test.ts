/*
 * Pins which actions a status and a role offer together, and which edit mode a status gives.
 */
import { actionsFor, editMode } from './requisitionList';

// Lower-case 'approved' fits no status list, so the role decides the actions and the mode is 'eu'.
test.each([
  ['Pending', 'Recruiter', 'Edit Copy Delete Cancel', 'eu'],
  ['Approved', 'ADMINISTRATOR', 'Edit Copy Close', 'seu'],
  ['Rejected', 'Manager', 'Copy', 'eu'],
  ['Allocated', 'Manager', 'Edit Copy Delete Cancel', 'eu'],
  ['Allocated', 'Recruiter', 'Edit Copy', 'eu'],
  ['Allocated', 'RecruitmentAdmin', 'Edit Copy Delete Close Cancel', 'eu'],
  ['Allocated', 'Administrator', 'Edit Copy Delete Close Cancel', 'eu'],
  ['approved', 'Recruiter', 'Edit Copy', 'eu'],
])('%s offers %s: %s', (status, role, actions, mode) => {
  expect(actionsFor(status, role).join(' ')).toBe(actions);
  expect(editMode(status)).toBe(mode);
});
