import { StyleSheet } from 'react-native';

import { Field } from '@/component/basic/Field';
import { FieldRow } from '@/component/screen/FieldRow';
import { Hint } from '@/component/screen/Walkthrough';
import { PickerIcon } from '@/controls/PickerIcon';
import { TimeField } from '@/controls/TimeField';
import { formatDuration } from '@/core/text/format';
import { look } from '@/core/look';
import { showFlashMessage } from '@/core/messages';
import { CopilotInstructions } from '@/core/voice/voiceHints';

import type { TaskFields } from './useTaskForm';

interface DurationFieldProps {
  task: Pick<TaskFields, 'form' | 'text' | 'change'>;
  /** Otherwise it follows from the times, and a press tells how to change it. */
  isTyped: boolean;
  hint: () => string;
  /** Shows none. */
  isEmpty?: boolean;
}

/** Decimal hours: typed towards "00.00", or reckoned. */
export function DurationField({ task, isTyped, hint, isEmpty }: DurationFieldProps) {
  const { value, fault } = task.text('duration');
  const field = { label: 'Duration', value: isEmpty ? '' : value, fault };
  if (!isTyped) {
    return <Field {...field} onPress={() => showFlashMessage(hint())} style={styles.reckoned} />;
  }
  return (
    <Field
      {...field}
      maxLength={5}
      inputMode="decimal"
      returnKeyType="done"
      onChangeText={(text) => {
        // Many countries have a comma for the point, and a Japanese keyboard hands over "0830" at once.
        const typed = text.replace(',', '.').replace(/^\d\d(?=\d\d$)/, '$&.');
        task.change({ duration: formatDuration(typed) });
      }}
      right={<PickerIcon name="clock" />}
    />
  );
}

interface TimeFieldsProps {
  task: Pick<TaskFields, 'form' | 'value' | 'setTime'>;
  /** The places of the two in the walkthrough. */
  orders?: [number, number];
}

/** Start and end, side by side. */
export function TimeFields({ task, orders: [start, end] = [7, 8] }: TimeFieldsProps) {
  return (
    <FieldRow>
      <Hint order={start} text={CopilotInstructions.enterStartTime}>
        <TimeField
          label="Start Time"
          {...task.value('start')}
          onChange={(time) => task.setTime('start', time)}
          icon="clock"
        />
      </Hint>
      <Hint order={end} text={CopilotInstructions.enterEndTime}>
        <TimeField
          label="End Time"
          {...task.value('end')}
          onChange={(time) => task.setTime('end', time)}
          min={task.form.start}
        />
      </Hint>
    </FieldRow>
  );
}

const styles = StyleSheet.create({ reckoned: { backgroundColor: look.field } });
