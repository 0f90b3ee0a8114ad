import type { ProcessStatus } from '@/features/recruitment/candidates/menu/types';

import { node, refuse, stamp } from '../kit';
import type { Firm } from '../state';
import { applications, type Application } from './candidates';
import { interviews } from './interviews';
import { mayReadCandidate } from './readers';
import { rowOf } from './requisitions';

/**
 * How far a candidate has come towards a position, in ten sets: the interviews, three approvals, five of the offer,
 * joining. Each area adds the steps that it knows of: `milestones.push((firm, application, sets) => sets[1].push(…))`.
 */
export const milestones: ((firm: Firm, application: Application, sets: ProcessStatus) => void)[] = [];

/** What every step tells of the position. */
export function positionOf(firm: Firm, { requisition }: Application) {
  const { EmployeeDesignation: JobTitle, OrganizationUnit: BusinessUnit } = rowOf(firm, requisition);
  return { JobTitle, BusinessUnit };
}

node.get('recruitment/getProcessStatus', ({ firm, me, query }) => {
  const application = applications(firm).find(({ id }) => String(id) === query.mappingId);
  if (!application) return { recordsets: Array.from({ length: 10 }, () => []) };
  if (!mayReadCandidate(firm, me, application)) {
    return refuse(403, 'You are not allowed to see this candidate.');
  }
  const sets: ProcessStatus = Array.from({ length: 10 }, () => []);
  for (const one of interviews(firm)) {
    if (one.application !== application) continue;
    sets[0].push({
      ...positionOf(firm, application),
      LevelName: one.level,
      Interviewdate: `${one.from.format('YYYY-MM-DD')}T00:00:00.000Z`,
      Fromtime: `${stamp(one.from)}.000Z`,
      Status: one.status,
      InterviewPanelName: one.panel.name,
      CancellationReason: one.status === 'Cancelled' ? 'The candidate had no time' : null,
    });
  }
  for (const add of milestones) add(firm, application, sets);
  return { recordsets: sets };
});
