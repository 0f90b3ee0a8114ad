import { useState } from 'react';

import { Field } from '@/component/basic/Field';
import { Hint } from '@/component/screen/Walkthrough';
import AppConstants from '@/core/AppConstants';
import { trimHTML } from '@/core/messages';
import { useVoiceCommand } from '@/core/useVoiceCommand';
import { useSpokenChoice } from '@/controls/useSpokenChoice';

import { ApplyForm, type ApplyScreenProps } from './ApplyForm';
import { dictatedWFH, wfhFault, type WFHForm } from './applyWFH';
import { DayRangeFields } from './DayRangeFields';
import { DurationField } from './DurationField';
import { dictated, noDays, prefilled } from './formRules';
import { sendWFHRequest } from './services';
import { SupportDocument } from './SupportDocument';

const { CopilotInstructions } = AppConstants;

const emptyForm: WFHForm = { days: noDays, duration: null, reason: '' };

/** Where an employee asks to work from home, or a manager for somebody in the team. */
export function ApplyWFHScreen({ route, ...screen }: ApplyScreenProps) {
  const [{ employeeId, days, duration, reason }] = useState(() => prefilled(route.params));
  const [form, setForm] = useState<WFHForm>({ days, duration, reason });
  const change = (part: Partial<WFHForm>) => setForm((last) => ({ ...last, ...part }));
  const [spokenDuration, sayDuration] = useSpokenChoice();

  useVoiceCommand((command) => {
    sayDuration(dictated(command, 'select duration'));
    change(dictatedWFH(command));
  });

  return (
    <ApplyForm
      {...screen}
      title="Apply WFH"
      fault={wfhFault(form)}
      send={() => sendWFHRequest(employeeId, form)}
      onReset={() => setForm(emptyForm)}
      clean={trimHTML}
    >
      <Hint order={1} text={CopilotInstructions.enterWFHDates}>
        <DayRangeFields days={form.days} onChange={(days) => change({ days })} />
      </Hint>
      <Hint order={2} text={CopilotInstructions.wfhDuration}>
        <DurationField
          {...spokenDuration}
          defaultText="Attendance Duration"
          searchPlaceHolder="Search Attendance Duration"
          selected={form.duration}
          onSelectItem={(duration) => change({ duration })}
        />
      </Hint>
      <Hint order={3} text={CopilotInstructions.wfhReason}>
        <Field
          label="WFH Reason"
          value={form.reason}
          onChangeText={(reason) => change({ reason })}
          autoCorrect={false}
        />
      </Hint>
      <SupportDocument document={form.document} onChange={(document) => change({ document })} />
    </ApplyForm>
  );
}
