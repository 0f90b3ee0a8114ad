import { useState } from 'react';

import { Field } from '@/component/basic/Field';
import { Icon } from '@/component/basic/Icon';
import { Hint } from '@/component/screen/Walkthrough';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { showFlashMessage } from '@/core/messages';
import { isAccepted } from '@/core/result';
import { useAction } from '@/core/useAction';
import { useVoiceCommand } from '@/core/useVoiceCommand';
import { DropdownField } from '@/controls/DropdownField';
import { MultiSelectPopup } from '@/controls/MultiSelectPopup';
import { SearchableDropdown } from '@/controls/SearchableDropdown';
import { useSpokenChoice } from '@/controls/useSpokenChoice';

import { ApplyForm, type ApplyScreenProps } from './ApplyForm';
import { noDays, prefilled, rangeFault } from './formRules';
import {
  applyForLeave,
  dayLabel,
  dictatedLeave,
  halfDaySummary,
  isWorkingDay,
  leaveFault,
  leaveTypeLabel,
  wrongOrder,
  type LeaveForm,
} from './applyLeave';
import { DayRangeFields } from './DayRangeFields';
import { getLeaveCategory, validateLeaveRequest } from './services';
import { SupportDocument } from './SupportDocument';
import { useChoices } from './useChoices';
import { useWorkingDays } from './useWorkingDays';

const { CopilotInstructions } = AppConstants;
const iconSize = AppConstants.ScaledPixel[22];

const emptyForm: LeaveForm = { type: null, days: noDays, halfDays: [], reason: '', address: '', phone: '' };

/** Where an employee applies for leave, or a manager for somebody in the team. */
export function ApplyLeaveScreen({ route, ...screen }: ApplyScreenProps) {
  const [{ employeeId, days, reason, leaveType }] = useState(() => prefilled(route.params));
  const [form, setForm] = useState<LeaveForm>({
    ...emptyForm,
    days,
    reason,
    type: leaveType?.LeaveCode ? leaveType : null,
  });
  const change = (part: Partial<LeaveForm>) => setForm((last) => ({ ...last, ...part }));
  const [isChoosing, setChoosing] = useState(false);
  const [spokenType, sayType] = useSpokenChoice();

  const types = useChoices((overlay) => getLeaveCategory(employeeId, overlay));
  const [workingDays, findWorkingDays] = useWorkingDays(form.days, async (day) => {
    const result = await validateLeaveRequest(form.type?.LeaveCode ?? '', day, day, null, employeeId);
    if (!isAccepted(result)) throw result;
    return isWorkingDay(result.payload ?? []);
  });
  const halfDays = workingDays.filter((day) => form.halfDays.includes(day));

  useVoiceCommand((command) => {
    if (command.includes('leave')) sayType(command.replace('select ', '').replace(' leave', ''));
    change(dictatedLeave(command));
  });

  const reset = () => {
    setForm(emptyForm);
    types.reloadAfterChange();
  };
  const [chooseHalfDays] = useAction(async () => {
    const fault = rangeFault(form.days, wrongOrder);
    if (fault) return showFlashMessage(fault);
    const found = await findWorkingDays();
    if (found.length) setChoosing(true);
    else showFlashMessage('Please select week days!');
  });

  return (
    <ApplyForm
      {...screen}
      title="Apply Leave"
      fault={leaveFault(form)}
      send={async () => applyForLeave(employeeId, form, await findWorkingDays())}
      onReset={reset}
    >
      <Hint order={1} text={CopilotInstructions.selectLeaveType}>
        <SearchableDropdown
          {...spokenType}
          options={types.rows}
          selected={form.type}
          defaultText="Leave Type"
          searchPlaceHolder="Search Leave Type"
          searchKey="LeaveName"
          rowKeyExtractor={(type) => type.LeaveCode}
          rowValueExtractor={leaveTypeLabel}
          onPressEmpty={types.reload}
          onSelectItem={(type) => change({ type })}
        />
      </Hint>
      <Hint order={2} text={CopilotInstructions.leaveDate}>
        <DayRangeFields days={form.days} onChange={(days) => change({ days })} />
      </Hint>
      <DropdownField
        defaultText="Choose Half Day Request(s)"
        value={halfDaySummary(halfDays, workingDays)}
        isOpen={isChoosing}
        onPress={chooseHalfDays}
      />
      <MultiSelectPopup
        popupVisible={isChoosing}
        label="Choose Half Day Request(s)"
        options={workingDays}
        selected={halfDays}
        itemKeyExtractor={dayLabel}
        doneClicked={(days) => {
          setChoosing(false);
          change({ halfDays: days });
        }}
        cancelClicked={() => setChoosing(false)}
      />
      <Hint order={3} text={CopilotInstructions.leaveReason}>
        <Field
          label="Leave Reason"
          value={form.reason}
          onChangeText={(reason) => change({ reason })}
          autoCorrect={false}
        />
      </Hint>
      <Hint order={5} text={CopilotInstructions.address}>
        <Field
          label="On Leave Address"
          value={form.address}
          onChangeText={(address) => change({ address })}
          right={<Icon name="map-pin" size={iconSize} color={look.secondaryText} />}
        />
      </Hint>
      <Hint order={6} text={CopilotInstructions.phoneNumber}>
        <Field
          label="Phone No"
          value={form.phone}
          onChangeText={(phone) => change({ phone })}
          keyboardType="numeric"
          returnKeyType="done"
          maxLength={10}
          right={<Icon name="device-mobile" size={iconSize} color={look.secondaryText} />}
        />
      </Hint>
      <SupportDocument document={form.document} onChange={(document) => change({ document })} />
    </ApplyForm>
  );
}
