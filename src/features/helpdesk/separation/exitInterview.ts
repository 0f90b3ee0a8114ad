import { accepted } from '@/core/sending/accepted';
import { failure } from '@/core/sending/result';
import type { createSteps } from '@/core/sending/steps';

import { AddScheduleInterview, GetResignationDetails } from './services';
import type { ExitInterviewTemplate, ResignedEmployee } from './types';

/** Schedules a talk with each of them. `steps` remember those that are, for when it has to be tried again. */
export async function scheduleInterviews(
  { TemplateId }: ExitInterviewTemplate,
  employees: ResignedEmployee[],
  steps: ReturnType<typeof createSteps>,
) {
  for (const { EmployeeId, Name } of employees) {
    await steps.do(String(EmployeeId), TemplateId, async () => {
      const { payload } = await GetResignationDetails(EmployeeId);
      if (!payload?.length) throw failure(409, { Message: `${Name} has no resignation any more.` });
      const answer = await accepted(AddScheduleInterview(TemplateId, payload[0].ResignationDetailId));
      if (answer.payload !== true) throw answer;
      return answer;
    });
  }
}
