import { isAccepted, notSent, statusOf } from '@/core/sending/result';
import type { Steps } from '@/core/sending/steps';

import { AddScheduleInterview, GetResignationDetails } from './services';
import type { ExitInterviewTemplate, ResignedEmployee } from './types';

/** Schedules a talk with each of them. `steps` remember those that are, for when it has to be tried again. */
export async function scheduleInterviews(
  { TemplateId }: ExitInterviewTemplate,
  employees: ResignedEmployee[],
  steps: Pick<Steps, 'do'>,
) {
  for (const { EmployeeId, Name } of employees) {
    const schedule = async () => {
      const { payload } = await GetResignationDetails(EmployeeId);
      if (!payload?.length) throw notSent(`${Name} has no resignation any more.`);
      const answer = await AddScheduleInterview(TemplateId, payload[0].ResignationDetailId);
      return isAccepted(answer) && answer.payload === true ? true : Promise.reject(answer);
    };
    // Without an answer it is sent once more: a conflict says then that it had arrived.
    const again = () => schedule().catch((refusal) => (statusOf(refusal) === 409 ? true : Promise.reject(refusal)));
    await steps.do(`${EmployeeId} ${TemplateId}`, null, schedule, again);
  }
}
