import { present } from '../day/taskTimer';
import { GetTimeSheetStatusDetails } from '../services';
import { saveTasks } from '../task/saveTasks';
import type { TimesheetSummary } from '../types';
import { oops } from './outcome';
import { employeeRecord, ended, numbered } from './periodTasks';
import { sentDate } from './summaries';

/** Before periods are handed in as a whole: a task that still runs would go out without its end. */
export async function endRunningTasks(periods: TimesheetSummary[]) {
  const load = async (period: TimesheetSummary) => {
    const { payload } = await GetTimeSheetStatusDetails({
      projectID: period.projectId,
      fromDate: sentDate(period.StartDate),
      ToDate: sentDate(period.EndDate),
      status: period.ApprovalStatus,
      TimeSheetApprover: period.TimeSheetApproverID,
    });
    const tasks = numbered(payload);
    return ended(tasks, present()).filter((task) => !tasks.includes(task));
  };
  const stopped = (await Promise.all(periods.map(load))).flat();
  if (stopped.length) {
    await saveTasks(
      stopped.map((task) => employeeRecord(task)),
      oops,
    );
  }
}
