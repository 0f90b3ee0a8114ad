import DateTimePicker from '@react-native-community/datetimepicker';
import { useState, type ComponentProps } from 'react';
import { Keyboard, StyleSheet } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Field } from '@/component/basic/Field';
import { PopupFrame } from '@/component/overlay/PopupFrame';
import { readDate } from '@/core/dates';
import { useClock, useToday } from '@/core/useToday';
import { openDatePicker, type Moment, type Step } from '@/platform/datePicker';

import { momentForms } from './momentForms';

export interface PickerFieldProps extends Omit<ComponentProps<typeof Field>, 'value' | 'onChange'> {
  mode: Moment['mode'];
  /** What the field reads. */
  shown: string;
  /** As in `momentForms`; empty when there is none. */
  value: string;
  min?: string;
  max?: string;
  /** Where the picker opens while there is no value; else at the present. */
  start?: string;
  /** How many minutes lie between the times on offer. */
  step?: Step;
  onChange: (value: string) => void;
}

/** Under `DateField` and `TimeField`: opens the device's own picker. */
export function PickerField({ mode, shown, value, min, max, start, step, onChange, ...field }: PickerFieldProps) {
  const [draft, setDraft] = useState<Date>();
  const today = useToday();
  const clock = useClock();
  const read = (text?: string) =>
    text ? readDate(mode === 'time' ? `${today}T${text}` : text, 'device').toDate() : undefined;
  const present = readDate(`${today}T${clock}`, 'device').toDate();
  const moment = { mode, value: read(value || start) ?? present, min: read(min), max: read(max), step };
  const report = (date?: Date) => {
    if (!date) return;
    // Android's clock offers the times outside the limits too.
    const [from, to] = [moment.min?.getTime() ?? -Infinity, moment.max?.getTime() ?? Infinity];
    const time = Math.max(from, Math.min(date.getTime(), to));
    const picked = readDate(time, 'device').format(momentForms[mode]);
    if (picked !== value) onChange(picked);
  };

  const open = async () => {
    Keyboard.dismiss();
    if (openDatePicker) report(await openDatePicker(moment));
    else setDraft(moment.value);
  };

  return (
    <>
      <Field {...field} value={shown} onPress={open} />
      <PopupFrame visible={!!draft} title={field.label} closesOutside onClose={() => setDraft(undefined)}>
        <DateTimePicker
          mode={mode}
          display={mode === 'time' ? 'spinner' : 'inline'}
          value={draft ?? moment.value}
          minimumDate={moment.min}
          maximumDate={moment.max}
          minuteInterval={step}
          onValueChange={(_event, date) => setDraft(date)}
          style={styles.picker}
        />
        <Button
          button_title="Done"
          onPress={() => {
            setDraft(undefined);
            report(draft);
          }}
          buttonStyle={styles.button}
        />
      </PopupFrame>
    </>
  );
}

const styles = StyleSheet.create({ picker: { alignSelf: 'center' }, button: { margin: 16 } });
