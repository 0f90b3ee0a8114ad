import { useEffect, useLayoutEffect, useRef, useState } from 'react';

import { Field } from '@/component/basic/Field';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { banners, showFlashMessage } from '@/core/messages';

import type { PickerFieldProps } from './PickerField';

const types = { date: 'date', time: 'time', datetime: 'datetime-local' };

const over = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  boxSizing: 'border-box',
  padding: '0 0 0 100%', // a press would choose one of the unseen parts
  opacity: 0,
  cursor: 'pointer',
  fontSize: 16, // iPhones magnify the page for smaller letters
} as const;

/** Whoever types has to see which part comes next: some browsers begin with the month. They are small, for half a row. */
const seen = {
  ...over,
  opacity: 1,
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
  /** Its parts are seen from the first press or key until something is picked, or the field is left. */
  const [isSeen, setSeen] = useState(false);
  const isTyped = useRef(false);

  // Not a controlled value: that would undo a date that is half typed.
  useLayoutEffect(() => {
    if (isSeen) return;
    if (input.current!.validity.badInput) input.current!.valueAsNumber = 0; // else Safari keeps what is half typed
    input.current!.value = value;
  }, [value, isSeen]);
  useEffect(() => {
    if (field.fault) input.current!.focus();
  }, [field.fault]);
  // Not at once: Chromium takes the focus from a date whose limits change within the press that leads there.
  useEffect(() => {
    const [first, last] = mode === 'time' ? ['', ''] : ['1900-01-01', '9999-12-31'];
    const time = mode === 'datetime' ? ['T00:00', 'T23:59'] : ['', ''];
    const limits = { min: min ?? first + time[0], max: max ?? last + time[1] };
    const timer = setTimeout(() => Object.assign(input.current!, limits));
    return () => clearTimeout(timer);
  }, [mode, min, max]);

  /** Beyond a limit, a time becomes the limit, as on a phone's clock; a day stays what it was, and the user is told why. */
  const take = () => {
    isTyped.current = false;
    setSeen(false);
    // "27" is 2027, "80" in a date of birth 1980.
    const given = input.current!.value.replace(/^00(?=[5-9]\d-)/, '19').replace(/^00(?=\d\d-)/, '20');
    if (given === value && !input.current!.validity.badInput) return;
    if (mode === 'time' ? !given : given < '1900')
      return showFlashMessage(`Please enter all of the ${mode === 'time' ? 'time' : 'date'}`);
    const limit = min && given < min ? min : max && given > max ? max : undefined;
    if (!limit || mode === 'time') return onChange(limit ?? given);
    const day = formatDate(limit, mode === 'date' ? 'DD-MMM-YYYY' : 'DD-MMM-YYYY HH:mm', 'written');
    showFlashMessage(`Please select a date ${limit === min ? 'from' : 'up to'} ${day}`);
  };

  return (
    <Field {...field} value={shown}>
      <input
        ref={input}
        type={types[mode]}
        aria-label={field.label}
        disabled={field.disabled}
        step={step > 1 ? step * 60 : undefined}
        onClick={() => {
          if (isTyped.current) return;
          setSeen(true); // some browsers have no picker for times
          input.current!.value = value; // a picker that stays open may have left what was refused
          input.current!.focus(); // the press has not done so when it has left the date that enables this one
          input.current!.showPicker();
        }}
        onKeyDown={({ key }) => {
          if (/^(Tab|Shift|Escape)$/.test(key)) return;
          if (key !== 'Enter') {
            isTyped.current = true;
            return setSeen(true);
          }
          input.current!.blur(); // Firefox counts a year of two digits once it is left
          // Chromium keeps the focus on the small calendar, where the key opens the picker.
          if (document.activeElement !== input.current) input.current!.focus();
        }}
        // The first digit of "12" makes a date too: what is typed counts once the field is left.
        onChange={() => {
          if (isTyped.current) return;
          if (input.current!.value) take();
          else input.current!.value = value; // by "Clear" in the browser's picker, which phones have not
        }}
        onBlur={() => {
          const isOtherWindow = document.activeElement === input.current;
          if (!isSeen || isOtherWindow) return;
          const last = banners.all().at(-1);
          take();
          if (banners.all().at(-1) !== last) dropPress(); // it was refused, here or by the form
        }}
        style={isSeen ? seen : over}
      />
    </Field>
  );
}

/** The press that has left the field was meant for what was typed there: it does nothing else. */
function dropPress() {
  const next = new AbortController();
  const press = { capture: true, signal: next.signal };
  const stop = (event: MouseEvent) => {
    next.abort();
    if (event.detail) event.stopPropagation(); // 0 when it was a key
  };
  addEventListener('click', stop, press);
  addEventListener('mousedown', () => next.abort(), press);
}
