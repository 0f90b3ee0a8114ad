import { useState } from 'react';

import { Field } from '@/component/basic/Field';
import { FieldRow } from '@/component/screen/FieldRow';
import { Hint } from '@/component/screen/Walkthrough';
import { DateField } from '@/controls/DateField';
import { DayRangeFields } from '@/controls/DayRangeFields';
import { SupportDocument } from '@/controls/documents/SupportDocument';
import { SearchableDropdown } from '@/controls/dropdown/SearchableDropdown';
import { useSpokenChoice } from '@/controls/dropdown/useSpokenChoice';
import { TimeField } from '@/controls/TimeField';
import AppConstants from '@/core/AppConstants';
import { trimHTMLTags } from '@/core/messages';
import { useForm, type FormFields } from '@/core/useForm';
import { useToday } from '@/core/useToday';
import { useVoiceCommand } from '@/core/voice/useVoiceCommand';

import {
  arChecks,
  categoryLabel,
  dayLimits,
  dictatedAR,
  emptyARForm,
  isTimeBased,
  withAttendanceDate,
  withCategory,
  type ARForm,
} from './applyAR';
import { ApplyForm, type ApplyScreenProps } from './ApplyForm';
import { DurationField } from './DurationField';
import { dictated, prefilled } from './formRules';
import { requestLookup } from './requestLookup';
import { getARCategory, sendARRequest } from './services';
import { useChoices } from './useChoices';

const { CopilotInstructions } = AppConstants;

/** Where an employee has the attendance corrected, or a manager that of somebody in the team. */
export function ApplyARScreen(screen: ApplyScreenProps) {
  const [{ employeeId, duration, start }] = useState(() => prefilled(screen.route.params));
  const fields = useForm(emptyARForm, { start: { ...start, duration } });
  const { form, change, reset, passes, text, value, choice } = fields;
  const today = useToday();
  const categories = useChoices(getARCategory);
  const [spokenCategory, sayCategory] = useSpokenChoice();
  const [spokenDuration, sayDuration] = useSpokenChoice();

  useVoiceCommand((command) => {
    sayDuration(dictated(command, 'select duration', 'enter duration'));
    sayCategory(dictated(command, 'select category'));
    change(dictatedAR(command));
  });

  return (
    <ApplyForm
      {...screen}
      title="Apply AR"
      send={async (once) => passes(arChecks) && once(() => sendARRequest(employeeId, form))}
      lookup={requestLookup('AR', employeeId)}
      form={form}
      onReset={() => {
        reset();
        if (categories.failure) categories.reloadAfterChange();
      }}
      clean={trimHTMLTags}
    >
      <Hint order={1} text={CopilotInstructions.selectARCat}>
        <SearchableDropdown
          {...spokenCategory}
          {...choice('category')}
          options={categories.rows}
          defaultText="Regularization Category"
          searchPlaceHolder="Search Regularization Category."
          searchKey="RegularizationCategory"
          rowKeyExtractor={(category) => category.categoryid}
          rowValueExtractor={categoryLabel}
          onPressEmpty={categories.failure && categories.reload}
          onSelectItem={(category) => change(withCategory(form, category))}
        />
      </Hint>
      {isTimeBased(form.category) ? (
        <TimeSpan {...fields} />
      ) : (
        <>
          <Hint order={2} text={CopilotInstructions.arDate}>
            <DayRangeFields from={value('from')} to={value('to')} max={today} />
          </Hint>
          <Hint order={3} text={CopilotInstructions.arBasedDuration}>
            <DurationField
              {...spokenDuration}
              {...choice('duration')}
              defaultText="AR Duration"
              searchPlaceHolder="Search Duration"
            />
          </Hint>
        </>
      )}
      <Hint order={4} text={CopilotInstructions.arReason}>
        <Field label="AR Reason" {...text('reason')} autoCorrect={false} />
      </Hint>
      <SupportDocument {...value('document')} />
    </ApplyForm>
  );
}

const ends = [
  { day: 'from', time: 'fromTime', name: 'From' },
  { day: 'to', time: 'toTime', name: 'To' },
] as const;

/** The day that is corrected, and when its work began and ended. */
function TimeSpan({ form, change, value }: FormFields<ARForm>) {
  const today = useToday();
  const limits = dayLimits(form, today);
  return (
    <>
      <Hint order={3} text={CopilotInstructions.arTimeBasedAttendance}>
        <DateField
          label="Attendance date"
          placeholder="DD-MMM-YYYY"
          icon="calendar-check"
          {...value('attendanceDate')}
          onChange={(day) => change(withAttendanceDate(day))}
          max={today}
        />
      </Hint>
      {ends.map(({ day, time, name }) => (
        <FieldRow key={day}>
          <DateField
            label={`${name} date`}
            placeholder="DD-MMM-YYYY"
            {...value(day)}
            disabled={!form.attendanceDate}
            {...limits[day]}
          />
          <TimeField label={`${name} time`} placeholder="00:00" {...value(time)} />
        </FieldRow>
      ))}
    </>
  );
}
