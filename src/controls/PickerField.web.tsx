import { useLayoutEffect, useRef } from 'react';

import { Field } from '@/component/Field';

import type { PickerFieldProps } from './PickerField';

const types = { date: 'date', time: 'time', datetime: 'datetime-local' };

const over = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  opacity: 0,
  cursor: 'pointer',
} as const;

/** The browser's own input for dates lies unseen over the field, which shows the value in the app's words. */
export function PickerField({ mode, shown, value, min, max, start, onChange, ...field }: PickerFieldProps) {
  const input = useRef<HTMLInputElement>(null);
  // Not a controlled value: that would undo a date that is half typed.
  const show = () => {
    if (input.current!.value !== value) input.current!.value = value;
  };
  useLayoutEffect(show, [value]);

  return (
    <Field {...field} value={shown}>
      <input
        ref={input}
        type={types[mode]}
        aria-label={field.label}
        disabled={field.disabled}
        min={min ?? (mode === 'time' ? undefined : `1900-01-01${mode === 'date' ? '' : 'T00:00'}`)}
        max={max}
        onClick={() => input.current!.showPicker()}
        onChange={({ target }) => target.value && target.validity.valid && onChange(target.value)}
        onBlur={show}
        style={over}
      />
    </Field>
  );
}
