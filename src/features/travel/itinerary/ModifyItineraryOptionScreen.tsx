import { Field } from '@/component/basic/Field';
import { FormScreen } from '@/component/screen/FormScreen';
import { AmountInput } from '@/controls/AmountInput';
import { DateField } from '@/controls/DateField';
import { AnchoredDropdown } from '@/controls/dropdown/AnchoredDropdown';
import { SearchSelectField } from '@/controls/dropdown/SearchSelectField';
import { formatDate } from '@/core/dates';
import { showFlashMessage } from '@/core/messages';
import { amountToSend } from '@/core/money';
import { RootNavigation } from '@/core/RootNavigation';
import type { Given } from '@/core/routes';
import { sameId } from '@/core/sameId';
import type { Lookup } from '@/core/sending/known';
import { useSteps } from '@/core/sending/steps';
import { useAction } from '@/core/sending/useAction';
import { useNote } from '@/core/sending/useSending';
import { useForm, type Checks } from '@/core/useForm';
import { recordsIn, useList } from '@/core/useList';

import { GetEmployeeDetails } from '../services';
import type { EmployeeSearchRecord } from '../types';
import { insertOnce } from './insertOnce';
import { isSameText } from './itineraryOption';
import { GetItineraryChanges, PostItineraryChangeNotification, PostItineraryChangeRequest } from './services';
import type { ItineraryChange } from './types';

const modes = ['Departure', 'Return'];

interface ChangeForm {
  mode: string;
  day: string;
  fare: string;
  approver: EmployeeSearchRecord | null;
  reason: string;
}

const changeChecks = ({ day, fare, approver }: ChangeForm): Checks<ChangeForm> => [
  ['day', !day, 'Please select change date'],
  ['fare', !fare.trim(), 'Please enter change fare'],
  ['approver', !approver, 'Please select approver'],
];

/** Another day for a chosen option, what it costs, and who has to approve it. */
export function ModifyItineraryOptionScreen({ route }: Given<'MODIFY_ITINERARY_OPTION'>) {
  const { TravelRequestId = 0, TravelScheduleId = 0, TravelItineraryId = 0, ...request } = route.params;
  const { ReportingManagerId = 0, SubmittedFor = 0 } = request;
  const ids = [TravelRequestId, TravelScheduleId, TravelItineraryId] as const;
  const team = useList(() => GetEmployeeDetails('A', 1));
  const manager = team.rows.find(({ EmployeeId }) => sameId(EmployeeId, ReportingManagerId)) ?? null;
  const { form, passes, reset, text, value, choice } = useForm<ChangeForm>({
    mode: modes[0],
    day: '',
    fare: '',
    approver: manager,
    reason: '',
  });

  const lookup: Lookup<ItineraryChange, ChangeForm, object> = {
    rows: async () => recordsIn((await GetItineraryChanges(...ids)).payload?.ListViewTravelTicketHistory),
    id: ({ ItineraryChangeId }) => ItineraryChangeId,
    find: (added, { mode, day, approver, reason }) =>
      added.find(
        (change) =>
          change.DateChangeType === mode &&
          formatDate(change.ChangeDate, 'YYYY-MM-DD', 'UTC') === day &&
          sameId(change.ApproverId, approver!.EmployeeId) &&
          isSameText(change.ReasonForChange, reason),
      ),
  };
  const steps = useSteps('steps');
  useNote(() => steps.note('change', lookup), form);
  const [save] = useAction(async () => {
    if (!passes(changeChecks)) return;
    const store = () =>
      PostItineraryChangeRequest(
        ...ids,
        form.mode === 'Return',
        `${form.day} 00:00`,
        amountToSend(form.fare),
        form.approver!.EmployeeId,
        form.reason,
      );
    await steps.do('change', form, insertOnce('change', store), lookup);
    await steps.do('notice', null, () => PostItineraryChangeNotification(TravelRequestId, SubmittedFor, '', 490, 1));
    showFlashMessage('Itinerary changes saved successfully');
    reset();
    RootNavigation.goBack();
  });

  return (
    <FormScreen header_title="Modify Itinerary" button={{ title: 'Save', onPress: save }}>
      <AnchoredDropdown
        heading="Departure/Return"
        options={modes}
        {...choice('mode')}
        rowKeyExtractor={(mode) => mode}
        rowValueExtractor={(mode) => mode}
      />
      <DateField label="Change Date" placeholder="Select Change Date" {...value('day')} />
      <AmountInput label="Change Fare" {...text('fare')} />
      <SearchSelectField
        label="Approver"
        options={team.rows}
        onPressEmpty={team.failure && team.reload}
        uniqueKey="EmployeeId"
        searchKey="FullName"
        canRemove
        {...value('approver')}
      />
      <Field label="Reason for Change" autoCorrect={false} autoCapitalize="none" {...text('reason')} />
    </FormScreen>
  );
}
