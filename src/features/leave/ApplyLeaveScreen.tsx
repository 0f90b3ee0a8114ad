import { useState } from 'react';

import { Field } from '@/component/basic/Field';
import { Icon } from '@/component/basic/Icon';
import { Hint } from '@/component/screen/Walkthrough';
import { DayRangeFields } from '@/controls/DayRangeFields';
import { SupportDocument } from '@/controls/documents/SupportDocument';
import { MultiSelectField } from '@/controls/dropdown/MultiSelectField';
import { SearchableDropdown } from '@/controls/dropdown/SearchableDropdown';
import { useSpokenChoice } from '@/controls/dropdown/useSpokenChoice';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { confirm, showFlashMessage } from '@/core/messages';
import { isAccepted } from '@/core/sending/result';
import { useAction } from '@/core/sending/useAction';
import { withoutGaps } from '@/core/text/digits';
import { useForm } from '@/core/useForm';
import { useVoiceCommand } from '@/core/voice/useVoiceCommand';

import { ApplyForm, type ApplyScreenProps } from './ApplyForm';
import {
  applyForLeave,
  dayLabel,
  dictatedLeave,
  emptyLeaveForm,
  halfDaysOf,
  isWorkingDay,
  leaveChecks,
  leaveDayChecks,
  leaveTypeLabel,
} from './applyLeave';
import { prefilled } from './formRules';
import { requestLookup } from './requestLookup';
import { getLeaveCategory, validateLeaveRequest } from './services';
import { useChoices } from './useChoices';
import { useWorkingDays } from './useWorkingDays';

const { CopilotInstructions } = AppConstants;
const iconSize = AppConstants.ScaledPixel[22];

/** Where an employee applies for leave, or a manager for somebody in the team. */
export function ApplyLeaveScreen(screen: ApplyScreenProps) {
  const [{ employeeId, leaveType, start }] = useState(() => prefilled(screen.route.params));
  const { form, change, reset, passes, text, value, choice } = useForm(emptyLeaveForm, {
    start: { ...start, type: leaveType?.LeaveCode ? leaveType : null },
  });
  const [spokenType, sayType] = useSpokenChoice();

  const types = useChoices(() => getLeaveCategory(employeeId));
  /** With the balance as it is now; one that was only spoken has none. */
  const type =
    types.rows.find((one) => form.type?.balancedays !== undefined && one.LeaveCode === form.type.LeaveCode) ??
    form.type;
  const [workingDays, findWorkingDays] = useWorkingDays(form, async (day) => {
    const result = await validateLeaveRequest(form.type?.LeaveCode ?? '', day, day, null, employeeId);
    if (!isAccepted(result)) throw result;
    return isWorkingDay(result.payload ?? []);
  });
  const halfDays = halfDaysOf(form, workingDays);
  const keepsHalfDays = async (days: string[]) =>
    !days.length ||
    halfDaysOf(form, days).length === form.halfDays.length ||
    confirm('Confirm?', '\nNot all half days that you chose are among these days any more. Apply all the same?');

  useVoiceCommand((command) => {
    if (command.includes('leave')) sayType(command.replace('select ', '').replace(' leave', ''));
    change(dictatedLeave(command));
  });

  const [chooseHalfDays] = useAction(async (open: () => void) => {
    if (!passes(leaveDayChecks)) return;
    const found = await findWorkingDays();
    if (found.length) open();
    else showFlashMessage('Please select week days!');
  });

  return (
    <ApplyForm
      {...screen}
      title="Apply Leave"
      send={async (once) =>
        passes(leaveChecks) &&
        (!form.halfDays.length || (await keepsHalfDays(await findWorkingDays()))) &&
        once(() => applyForLeave(employeeId, { ...form, type }, findWorkingDays))
      }
      lookup={requestLookup('LEAVE', employeeId)}
      form={form}
      onReset={() => {
        reset();
        types.reloadAfterChange();
      }}
    >
      <Hint order={1} text={CopilotInstructions.selectLeaveType}>
        <SearchableDropdown
          {...spokenType}
          {...choice('type')}
          selected={type}
          options={types.rows}
          defaultText="Leave Type"
          searchPlaceHolder="Search Leave Type"
          searchKey="LeaveName"
          rowKeyExtractor={(type) => type.LeaveCode}
          rowValueExtractor={leaveTypeLabel}
          onPressEmpty={types.failure && types.reload}
        />
      </Hint>
      <Hint order={2} text={CopilotInstructions.leaveDate}>
        <DayRangeFields from={value('from')} to={value('to')} caption={false} />
      </Hint>
      <MultiSelectField
        label="Choose Half Day Request(s)"
        options={workingDays}
        value={halfDays}
        onChange={(days) => change({ halfDays: days, chosenAmong: workingDays })}
        labelOf={dayLabel}
        onPress={chooseHalfDays}
      />
      <Hint order={3} text={CopilotInstructions.leaveReason}>
        <Field label="Leave Reason" {...text('reason')} autoCorrect={false} />
      </Hint>
      <Hint order={5} text={CopilotInstructions.address}>
        <Field label="On Leave Address" {...text('address')} right={quietIcon('map-pin')} />
      </Hint>
      <Hint order={6} text={CopilotInstructions.phoneNumber}>
        <Field
          label="Phone No"
          {...text('phone')}
          // A limit of the field's own would cut off digits behind the blanks of a number that is pasted.
          onChangeText={(typed) => {
            const phone = withoutGaps(typed);
            const isShorter = phone.length < form.phone.length; // one that was said may be longer
            if (phone.length > 10 && !isShorter) showFlashMessage('Contact number cannot be greater than 10 digits');
            else change({ phone });
          }}
          keyboardType="numeric"
          returnKeyType="done"
          right={quietIcon('device-mobile')}
        />
      </Hint>
      <SupportDocument {...value('document')} />
    </ApplyForm>
  );
}

const quietIcon = (name: 'map-pin' | 'device-mobile') => (
  <Icon name={name} size={iconSize} color={look.secondaryText} />
);
