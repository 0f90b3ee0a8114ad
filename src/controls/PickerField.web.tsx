import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

import { Field } from '@/component/basic/Field';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { showFlashMessage } from '@/core/messages';

import type { PickerFieldProps } from './PickerField';

const types = { date: 'date', time: 'time', datetime: 'datetime-local' };

/** What is earlier is a year that is half typed. */
const firstYear = { date: '1900', time: '', datetime: '1900' };

const nothing = { text: '', isReported: false };

const over = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  opacity: 0,
  cursor: 'pointer',
} as const;

/** Whoever types has to see which part comes next: some browsers begin with the month. They are small, for half a row. */
const seen = {
  ...over,
  opacity: 1,
  boxSizing: 'border-box',
  padding: '0 8px',
  border: 0,
  borderRadius: 7,
  background: AppConstants.whiteColor,
  color: AppConstants.headerColor,
  fontFamily: AppConstants.regularFont,
  fontSize: AppConstants.infoSize,
} as const;

/** The browser's own input for dates lies unseen over the field, which shows the value in the app's words. */
export function PickerField({ mode, shown, value, min, max, start, step = 1, onChange, ...field }: PickerFieldProps) {
  const input = useRef<HTMLInputElement>(null);
  const [isTyping, setTyping] = useState(false);
  // Not a controlled value: that would undo a date that is half typed.
  const show = () => {
    if (!isTyping && input.current!.value !== value) input.current!.value = value;
  };
  useLayoutEffect(show, [value, isTyping]);
  useEffect(() => {
    if (field.fault) input.current!.focus();
  }, [field.fault]);

  /** Beyond a limit, a time becomes the limit, as on a phone's clock; a day stays what it was, and the user is told why. */
  const report = (given: string) => {
    const limit = min && given < min ? min : max && given > max ? max : undefined;
    if (!limit || mode === 'time') return onChange(limit ?? given);
    const day = formatDate(limit, mode === 'date' ? 'DD-MMM-YYYY' : 'DD-MMM-YYYY HH:mm', 'written');
    showFlashMessage(`Please select a date ${limit === min ? 'from' : 'up to'} ${day}`);
    show();
  };

  // The first digit of "12" makes a date too: what is typed counts once the user pauses or goes on.
  const [typed, setTyped] = useState(nothing);
  const reportTyped = () => {
    setTyped({ ...typed, isReported: true });
    if (!typed.isReported) report(typed.text);
  };
  const onPause = useEffectEvent(reportTyped);
  useEffect(() => {
    if (!typed.text) return;
    const timer = setTimeout(onPause, 1200);
    return () => clearTimeout(timer);
  }, [typed.text]);
  /** After a pause, what was refused gives way to the value that counts, until the next key. */
  const isSeen = isTyping && !(typed.isReported && typed.text !== value);

  const take = ({ value: given, validity }: HTMLInputElement) => {
    const isHalf = validity.badInput || given < firstYear[mode];
    if (isTyping) setTyped({ text: isHalf ? '' : given, isReported: false });
    else if (given && !isHalf) report(given);
  };

  return (
    <Field {...field} value={shown}>
      <input
        ref={input}
        type={types[mode]}
        aria-label={field.label}
        disabled={field.disabled}
        min={min ?? (mode === 'time' ? undefined : `1900-01-01${mode === 'date' ? '' : 'T00:00'}`)}
        max={max ?? (mode === 'time' ? undefined : `9999-12-31${mode === 'date' ? '' : 'T23:59'}`)}
        step={step > 1 ? step * 60 : undefined}
        onClick={() => {
          if (!isSeen) input.current!.showPicker();
        }}
        onKeyDown={({ key }) => {
          if (!/^(Tab|Shift|Escape)$/.test(key)) setTyping(true);
        }}
        onChange={({ target }) => take(target)}
        onBlur={() => {
          if (typed.text) reportTyped();
          setTyped(nothing);
          setTyping(false);
          show();
        }}
        style={isSeen ? seen : over}
      />
    </Field>
  );
}
