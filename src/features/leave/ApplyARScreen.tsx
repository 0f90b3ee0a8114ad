import { useState } from 'react';
import { View } from 'react-native';

import { Field } from '@/component/basic/Field';
import { Hint } from '@/component/screen/Walkthrough';
import AppConstants from '@/core/AppConstants';
import { trimHTMLTags } from '@/core/messages';
import { useToday } from '@/core/useToday';
import { useVoiceCommand } from '@/core/useVoiceCommand';
import { DateField } from '@/controls/DateField';
import { SearchableDropdown } from '@/controls/SearchableDropdown';
import { TimeField } from '@/controls/TimeField';
import { useSpokenChoice } from '@/controls/useSpokenChoice';

import {
  arFault,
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
import { DayRangeFields, sideBySide } from './DayRangeFields';
import { DurationField } from './DurationField';
import { dictated, prefilled } from './formRules';
import { getARCategory, sendARRequest } from './services';
import { SupportDocument } from './SupportDocument';
import { useChoices } from './useChoices';

const { CopilotInstructions } = AppConstants;

/** Where an employee has the attendance corrected, or a manager that of somebody in the team. */
export function ApplyARScreen({ route, ...screen }: ApplyScreenProps) {
  const [{ employeeId, days, duration, reason }] = useState(() => prefilled(route.params));
  const [form, setForm] = useState<ARForm>({ ...emptyARForm, days, duration, reason });
  const change = (part: Partial<ARForm>) => setForm((last) => ({ ...last, ...part }));
  const today = useToday();
  const categories = useChoices(getARCategory);
  const [spokenCategory, sayCategory] = useSpokenChoice();
  const [spokenDuration, sayDuration] = useSpokenChoice();

  useVoiceCommand((command) => {
    sayDuration(dictated(command, 'select duration', 'enter duration'));
    sayCategory(dictated(command, 'select category'));
    change(dictatedAR(command));
  });

  const reset = () => {
    setForm(emptyARForm);
    if (categories.failure) categories.reloadAfterChange();
  };

  return (
    <ApplyForm
      {...screen}
      title="Apply AR"
      fault={arFault(form)}
      send={() => sendARRequest(employeeId, form)}
      onReset={reset}
      clean={trimHTMLTags}
    >
      <Hint order={1} text={CopilotInstructions.selectARCat}>
        <SearchableDropdown
          {...spokenCategory}
          options={categories.rows}
          selected={form.category}
          defaultText="Regularization Category"
          searchPlaceHolder="Search Regularization Category."
          searchKey="RegularizationCategory"
          rowKeyExtractor={(category) => category.categoryid}
          rowValueExtractor={categoryLabel}
          onPressEmpty={categories.reload}
          onSelectItem={(category) => setForm((last) => withCategory(last, category))}
        />
      </Hint>
      {isTimeBased(form.category) ? (
        <TimeSpan form={form} onChange={change} />
      ) : (
        <>
          <Hint order={2} text={CopilotInstructions.arDate}>
            <DayRangeFields days={form.days} onChange={(days) => change({ days })} max={today} />
          </Hint>
          <Hint order={3} text={CopilotInstructions.arBasedDuration}>
            <DurationField
              {...spokenDuration}
              defaultText="AR Duration"
              searchPlaceHolder="Search Duration"
              selected={form.duration}
              onSelectItem={(duration) => change({ duration })}
            />
          </Hint>
        </>
      )}
      <Hint order={4} text={CopilotInstructions.arReason}>
        <Field
          label="AR Reason"
          value={form.reason}
          onChangeText={(reason) => change({ reason })}
          autoCorrect={false}
        />
      </Hint>
      <SupportDocument document={form.document} onChange={(document) => change({ document })} />
    </ApplyForm>
  );
}

const ends = [
  { end: 'from', name: 'From' },
  { end: 'to', name: 'To' },
] as const;

/** The day that is corrected, and when its work began and ended. */
function TimeSpan({ form, onChange }: { form: ARForm; onChange: (part: Partial<ARForm>) => void }) {
  const { attendanceDate, days, times } = form;
  const today = useToday();
  const limits = dayLimits(form, today);
  return (
    <>
      <Hint order={3} text={CopilotInstructions.arTimeBasedAttendance}>
        <DateField
          label="Attendance date"
          placeholder="DD-MMM-YYYY"
          icon="calendar-check"
          value={attendanceDate}
          onChange={(day) => onChange(withAttendanceDate(day))}
          max={today}
        />
      </Hint>
      {ends.map(({ end, name }) => (
        <View key={end} style={sideBySide.row}>
          <DateField
            label={`${name} date`}
            placeholder="DD-MMM-YYYY"
            value={days[end]}
            onChange={(day) => onChange({ days: { ...days, [end]: day } })}
            disabled={!attendanceDate}
            style={sideBySide.day}
            {...limits[end]}
          />
          <TimeField
            label={`${name} time`}
            placeholder="00:00"
            value={times[end]}
            onChange={(time) => onChange({ times: { ...times, [end]: time } })}
            style={sideBySide.time}
          />
        </View>
      ))}
    </>
  );
}
