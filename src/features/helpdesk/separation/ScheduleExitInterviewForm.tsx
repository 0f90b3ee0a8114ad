/*
 * Lets HR choose an interview template and several resigned employees, and schedules an interview
 * for each of them. Three lists fill the fields independently, and every chosen employee gets a
 * block of facts loaded below. Submitting goes through the employees with a memory of finished
 * steps, so a run that broke off can be taken up again without repeating what succeeded.
 */
import { Text } from '@/component/basic/Text';
import { DetailColumns } from '@/component/request/DetailColumns';
import { FormScreen } from '@/component/screen/FormScreen';
import { AnchoredDropdown } from '@/controls/dropdown/AnchoredDropdown';
import { SearchSelectField } from '@/controls/dropdown/SearchSelectField';
import { showFlashMessage } from '@/core/messages';
import { useSteps } from '@/core/sending/steps';
import { useAction } from '@/core/sending/useAction';
import { useForm } from '@/core/useForm';
import { useList } from '@/core/useList';

import { scheduleInterviews } from './exitInterview';
import { interviewFacts } from './resignation';
import { GetAllEmpResignationDetails, GetExitInterviewTemplates, GetGlobalAccessEmployerList } from './services';
import type { ExitInterviewTemplate, Organisation, ResignedEmployee } from './types';
import { useLeaver } from './useLeaver';

interface InterviewForm {
  organisation: Organisation | null;
  template: ExitInterviewTemplate | null;
  /**
   * Several may be chosen. They are invited one after another in this order.
   */
  employees: ResignedEmployee[];
}

const nothingChosen: InterviewForm = { organisation: null, template: null, employees: [] };

/** HR invites those who leave to a last talk. */
export function ScheduleExitInterviewForm() {
  // Each list has its own failure and reload, so one that did not come can be fetched again from
  // its own field while the others stay usable.
  const organisations = useList(GetGlobalAccessEmployerList, { isQuiet: true });
  const templates = useList(GetExitInterviewTemplates, { isQuiet: true });
  const employees = useList(GetAllEmpResignationDetails, { isQuiet: true });
  const { form, reset, passes, value, choice } = useForm(nothingChosen);
  // Lives outside the submit action, so that a second press finds the steps which the first one
  // finished.
  const steps = useSteps('interviews');

  const [submit, isBusy] = useAction(async () => {
    // Both rules go in with one call. An empty selection counts as missing, as `!0` is true.
    const isComplete = passes((now) => [
      ['template', !now.template, 'Please select exit interview template.'],
      ['employees', !now.employees.length, 'Please select employee.'],
    ]);
    if (!isComplete) return;
    // Throws at the first employee who cannot be invited. The lines below are then skipped, so the
    // selection and the finished steps both remain: if the second of three fails, the next press
    // starts again with the second.
    await scheduleInterviews(form.template!, form.employees, steps);
    // Only after everybody is invited. Forgetting earlier would let a retry invite the same person
    // twice.
    steps.forget();
    reset();
    showFlashMessage('Exit Interview scheduled successfully!');
  });

  return (
    <FormScreen button={{ title: 'SUBMIT', onPress: submit, disabled: isBusy }}>
      <Text role="heading" kind="title">
        Schedule Exit Interview
      </Text>
      <AnchoredDropdown
        {...choice('organisation')}
        defaultText="Organisation"
        options={organisations.rows}
        onPressEmpty={organisations.failure && organisations.reload}
        rowKeyExtractor={({ EmployerID }) => EmployerID}
        rowValueExtractor={({ EmployerName }) => EmployerName}
      />
      <AnchoredDropdown
        {...choice('template')}
        defaultText="Exit Interview Template Name"
        options={templates.rows}
        onPressEmpty={templates.failure && templates.reload}
        rowKeyExtractor={({ TemplateId }) => TemplateId}
        rowValueExtractor={({ TemplateName }) => TemplateName}
      />
      <SearchSelectField<ResignedEmployee>
        {...value('employees')}
        several
        label="Employee Name"
        options={employees.rows}
        onPressEmpty={employees.failure && employees.reload}
        uniqueKey="EmployeeId"
        searchKey="Name"
      />
      {form.employees.map(({ EmployeeId }) => (
        <Facts key={EmployeeId} employeeId={EmployeeId} />
      ))}
    </FormScreen>
  );
}

/**
 * A component of its own because `useLeaver` is a hook, and hooks may not be called in a loop
 * whose length changes with the selection. The employee id as key keeps the other blocks mounted
 * when one is removed.
 */
const Facts = ({ employeeId }: { employeeId: number | string }) => (
  <DetailColumns items={interviewFacts(useLeaver(employeeId))} />
);
