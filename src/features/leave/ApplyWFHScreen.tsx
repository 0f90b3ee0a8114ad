import { useState } from 'react';

import { Field } from '@/component/basic/Field';
import { Hint } from '@/component/screen/Walkthrough';
import { DayRangeFields } from '@/controls/DayRangeFields';
import { SupportDocument } from '@/controls/documents/SupportDocument';
import { useSpokenChoice } from '@/controls/dropdown/useSpokenChoice';
import AppConstants from '@/core/AppConstants';
import { trimHTML } from '@/core/messages';
import { useForm } from '@/core/useForm';
import { useVoiceCommand } from '@/core/voice/useVoiceCommand';

import { ApplyForm, type ApplyScreenProps } from './ApplyForm';
import { dictatedWFH, emptyWFHForm, wfhChecks } from './applyWFH';
import { DurationField } from './DurationField';
import { dictated, prefilled } from './formRules';
import { requestLookup } from './requestLookup';
import { sendWFHRequest } from './services';

const { CopilotInstructions } = AppConstants;

/** Where an employee asks to work from home, or a manager for somebody in the team. */
export function ApplyWFHScreen(screen: ApplyScreenProps) {
  const [{ employeeId, duration, start }] = useState(() => prefilled(screen.route.params));
  const { form, change, reset, passes, text, value, choice } = useForm(emptyWFHForm, {
    start: { ...start, duration },
  });
  const [spokenDuration, sayDuration] = useSpokenChoice();

  useVoiceCommand((command) => {
    sayDuration(dictated(command, 'select duration'));
    change(dictatedWFH(command));
  });

  return (
    <ApplyForm
      {...screen}
      title="Apply WFH"
      send={async (once) => passes(wfhChecks) && once(() => sendWFHRequest(employeeId, form))}
      lookup={requestLookup('WFH', employeeId)}
      form={form}
      onReset={reset}
      clean={trimHTML}
    >
      <Hint order={1} text={CopilotInstructions.enterWFHDates}>
        <DayRangeFields from={value('from')} to={value('to')} />
      </Hint>
      <Hint order={2} text={CopilotInstructions.wfhDuration}>
        <DurationField
          {...spokenDuration}
          {...choice('duration')}
          defaultText="Attendance Duration"
          searchPlaceHolder="Search Attendance Duration"
        />
      </Hint>
      <Hint order={3} text={CopilotInstructions.wfhReason}>
        <Field label="WFH Reason" {...text('reason')} autoCorrect={false} />
      </Hint>
      <SupportDocument {...value('document')} />
    </ApplyForm>
  );
}
