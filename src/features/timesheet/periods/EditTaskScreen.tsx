import { FieldRow } from '@/component/screen/FieldRow';
import { FormScreen } from '@/component/screen/FormScreen';
import { DateField } from '@/controls/DateField';
import { showFlashMessage } from '@/core/messages';
import { RootNavigation } from '@/core/RootNavigation';
import type { Given } from '@/core/routes';

import { getApprovalProjectList } from '../services';
import { DescriptionField } from '../task/DescriptionField';
import { TaskChoices } from '../task/TaskChoices';
import { dayIsOverWords, durationHint, laterEnd, needsOf } from '../task/taskForm';
import { DurationField, TimeFields } from '../task/TaskHours';
import { useTaskForm } from '../task/useTaskForm';
import { changedTask, durationOf, formOf, taskChecks } from './editTask';

/** One task of a period, which is handed back to be saved with the period. */
export function EditTaskScreen({ route }: Given<'EDIT_TASK'>) {
  const { params: given, taskList, callBack } = route.params;
  const { employeeId, minDate, maxDate, ...task } = given;
  const isNew = !!task.addNewTask;

  const fields = useTaskForm(formOf(task), {
    projects: () => getApprovalProjectList(employeeId, minDate, maxDate),
    task: {
      ...task,
      projectId: task.ProjectId,
      ProjectConfigId: [task.ProjectConfigId].flat()[0],
      WorkitemTypeId: task.WorkitemTypeId ?? task.WorkItemTypeId,
    },
  });
  const { form, change, passes, reset, text, value } = fields;
  const { times } = needsOf(form.project);

  /** Both stay as they are picked, so that a task can be moved later in the day. */
  const setTime = (field: 'start' | 'end', time: string) => {
    const next = { ...form, [field]: time };
    const isLater = !next.start || !next.end || next.end > next.start;
    if (!isLater) showFlashMessage(laterEnd);
    change({ [field]: time, duration: durationOf(next) });
  };

  const save = () => {
    if (!passes(taskChecks)) return;
    const changed = changedTask(task, form, taskList);
    if (!changed) return showFlashMessage(dayIsOverWords);
    showFlashMessage(`Task ${isNew ? 'saved' : 'updated'}  successfully!`);
    callBack?.(changed);
    reset();
    RootNavigation.goBack();
  };

  return (
    <FormScreen
      header_title={isNew ? 'Add Task' : 'Update Task'}
      button={{ title: isNew ? 'SAVE' : 'UPDATE', onPress: save }}
    >
      <TaskChoices task={fields} />
      <FieldRow>
        <DateField label="Date" format="DD-MM-YYYY" {...value('date')} min={minDate} max={maxDate} start={minDate} />
        <DurationField task={fields} isTyped={!times} hint={() => durationHint(form)} />
      </FieldRow>
      {times && <TimeFields task={{ ...fields, setTime }} />}
      <DescriptionField {...text('description')} />
    </FormScreen>
  );
}
