import { findSent } from './sentTasks';

const sent = {
  TimeSheetDate: '16-Mar-2026',
  ProjectConfigId: 4011,
  WorkitemTypeId: 7,
  SDLCId: null,
  StartTime: '09:00 AM',
  EndTime: '10:30 AM',
  Duration: '1.50',
  description: 'Insurance papers ',
};
/** As a period has it. */
const stored = {
  timesheetDate: '2026-03-16T00:00:00.000Z',
  ProjectConfigId: [4011],
  WorkItemTypeId: 7,
  SDLCId: 0,
  StartTime: '09:00 am',
  EndTime: '10:30 am',
  TaskDuration: 1.5,
  Description: 'Insurance papers',
};

test.each([
  ['the task', stored, sent, true],
  ['one of another day', { ...stored, timesheetDate: '2026-03-17T00:00:00.000Z' }, sent, false],
  ['a longer one', { ...stored, TaskDuration: 2 }, sent, false],
  ['one that has run on', { ...stored, EndTime: null, TaskDuration: 2 }, { ...sent, EndTime: null }, true],
])('%s among the new ones', (_, row, task, isFound) => {
  expect(findSent([row], task)).toBe(isFound ? row : undefined);
});
