import { failure, isAccepted, statusOf } from '@/core/sending/result';
import type { Steps } from '@/core/sending/steps';

import { AddScheduleInterview, GetResignationDetails } from './services';
import type { ExitInterviewTemplate, ResignedEmployee } from './types';

/** Schedules a talk with each of them. `steps` remember those that are, for when it has to be tried again. */
export async function scheduleInterviews(
  { TemplateId }: ExitInterviewTemplate,
  employees: ResignedEmployee[],
  steps: Pick<Steps, 'do' | 'settle'>,
) {
  for (const { EmployeeId, Name } of employees) {
    const name = String(EmployeeId);
    let wasSent = false;
    await steps.settle(name, async (template) => void (wasSent = template === TemplateId));
    await steps.do(name, TemplateId, async () => {
      const { payload } = await GetResignationDetails(EmployeeId);
      if (!payload?.length) throw failure(409, { Message: `${Name} has no resignation any more.` });
      const answer = await AddScheduleInterview(TemplateId, payload[0].ResignationDetailId);
      if (isAccepted(answer) && answer.payload === true) return true;
      // The last attempt had arrived, though nobody heard of it.
      if (wasSent && statusOf(answer) === 409) return true;
      throw answer;
    });
  }
}
