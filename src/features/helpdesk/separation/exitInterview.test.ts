/*
 * Checks how interviews are scheduled when some invitations fail and the run is repeated. The
 * services are mocked, while the steps are real, since their memory is what decides which calls
 * are made again.
 */
import { failure, withStatus } from '@/core/sending/result';
import { createSteps } from '@/core/sending/steps';

import { scheduleInterviews } from './exitInterview';
import * as services from './services';

jest.mock('./services');
const { AddScheduleInterview, GetResignationDetails } = jest.mocked(services);
/**
 * `never` fits every parameter type, so one helper can serve mocks with different answers.
 */
const answer = (payload: unknown) => ({ type: 'SUCCESS', responseStatus: 200, payload }) as never;

test('each employee is invited once, by the id of the resignation', async () => {
  const template = { TemplateId: 41, TemplateName: 'Exit interview' };
  const employees = [12, 30].map((EmployeeId) => ({ EmployeeId, Name: 'Kwame Bessong' }));
  // Employee 12 gets resignation 1200 and employee 30 gets 3000, which makes a mix-up of the two
  // ids visible in the calls.
  GetResignationDetails.mockImplementation(async (id) => answer([{ ResignationDetailId: Number(id) * 100 }]));
  AddScheduleInterview.mockResolvedValueOnce(answer(true)).mockResolvedValueOnce(answer(false));
  const steps = createSteps();
  // The first run invites 12 and is refused for 30, because a payload of false is no success even
  // with status 200.
  await expect(scheduleInterviews(template, employees, steps)).rejects.toMatchObject({ payload: false });
  AddScheduleInterview.mockResolvedValue(answer(true));
  await scheduleInterviews(template, employees, steps);
  // Three calls, not four: the second run skips 12, which is done, and repeats 30.
  expect(AddScheduleInterview.mock.calls).toEqual([
    [41, 1200],
    [41, 3000],
    [41, 3000],
  ]);

  // Without an answer, a conflict at the next try says that it had arrived; at the first try it is one.
  const conflict = withStatus({ type: 'SUCCESS' as const, payload: { Message: 'Scheduled' } }, 409) as never;
  // New steps know of no earlier invitation, so employee 12 is sent again.
  const others = createSteps();
  AddScheduleInterview.mockRejectedValueOnce(failure(0)).mockResolvedValue(conflict);
  await expect(scheduleInterviews(template, [employees[0]], others)).rejects.toMatchObject({ type: 'FAILURE' });
  await scheduleInterviews(template, [employees[0]], others);
  // Employee 12 is skipped as done, so the conflict belongs to the first try for 30 and is passed
  // on unchanged.
  await expect(scheduleInterviews(template, employees, others)).rejects.toBe(conflict);

  // An empty list means no resignation, and the error names the employee.
  GetResignationDetails.mockResolvedValue(answer([]));
  await expect(scheduleInterviews(template, employees, createSteps())).rejects.toMatchObject({
    payload: { Message: 'Kwame Bessong has no resignation any more.' },
  });
});
