import { useState } from 'react';

import type { Given } from '@/core/routes';
import { useRecord } from '@/core/useRecord';
import { getUserInfo } from '@/core/user';

import { getApprovalTaskDetails, getEmployeeStatus, getModifiedApprovalTaskDetails } from '../services';
import type { AdminStatusRecord } from '../types';
import { numbered, sent, type PeriodTasks } from './periodTasks';
import { sentDate } from './summaries';

const nothing: PeriodTasks = { own: [], modified: [] };

/** Opens and folds the two lists of tasks on the screen. */
export type Show = (lists: { own?: boolean; modified?: boolean }) => void;

export type PeriodToApprove = ReturnType<typeof usePeriodToApprove>;

/** One period of an employee as it is stored, and how it stands with it. */
export function usePeriodToApprove({ data }: Given<'TIMESHEET_APPROVE_TASK'>['route']['params'], show: Show) {
  const { selectedEmployer = null, Employeeid, projectId } = data;
  const [user] = useState(() => getUserInfo()!); // also while the screen is left at signing out
  const [status, setStatus] = useState(data.ApprovalStatus);

  const days = [sentDate(data.StartDate), sentDate(data.EndDate)] as const;
  const loadModified = async (isUnseen = false) =>
    numbered(
      (await getModifiedApprovalTaskDetails(selectedEmployer, Employeeid, ...days, projectId, !isUnseen)).payload,
    );
  const loadOwn = async (as: string) =>
    numbered(
      (await getApprovalTaskDetails(selectedEmployer, Employeeid, ...days, projectId, as)).payload?.recordsets?.[0],
    );
  const load = async (isUnseen?: boolean): Promise<PeriodTasks> => {
    let own = await loadOwn(status);
    if (!own.length && status !== sent) {
      // A change that got no answer has opened the period again.
      own = await loadOwn(sent);
      if (own.length) setStatus(sent);
    }
    return { own, modified: await loadModified(isUnseen) };
  };
  const period = useRecord(
    async ({ isQuiet }) => {
      const tasks = await load(isQuiet);
      if (!tasks.modified.length && !isQuiet) show({ own: true }); // with it goes the comment
      return tasks;
    },
    { clearOnFailure: true },
  );

  const inClickTime = useRecord(
    async () => {
      const isKnown = async (id: typeof Employeeid) => !!(await getEmployeeStatus(id)).payload?.Status;
      const approver = await isKnown(user.EmployeeID);
      return { approver, both: approver && (await isKnown(Employeeid)) };
    },
    { isQuiet: true },
  ).record;

  const stored = period.record ?? nothing;
  const [first] = stored.own;
  const admin: AdminStatusRecord = {
    status: (first?.AdminTSStatus ?? '').toLowerCase(),
    comment: first?.AdminComments ?? '',
    TSFreeze: first?.TSFrzee ?? false,
  };
  return { data, user, days, period, stored, status, setStatus, admin, inClickTime, load, loadModified };
}
