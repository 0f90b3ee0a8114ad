import { useEffect, useLayoutEffect, useRef, useState, type MouseEvent as Press } from 'react';

import { Field } from '@/component/basic/Field';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { banners, showFlashMessage } from '@/core/messages';

import type { PickerFieldProps } from './PickerField';

/** It can press one part of a date; a finger opens the browser's picker. */
const hasMouse = !!globalThis.matchMedia?.('(pointer: fine)').matches;

/** The parts are where they will be seen, so that a press finds the right one. */
const over = {
  position: 'absolute',
  inset: 0,
  boxSizing: 'border-box',
  width: 'calc(100% + 24px)',
  height: '100%',
  clipPath: 'inset(0 24px 0 0)', // Firefox has a sign of its own there
  border: 0,
  backgroundColor: AppConstants.whiteColor, // by it, Safari chooses the grey of empty parts
  backgroundClip: 'content-box', // below the caption
  color: AppConstants.headerColor,
  fontFamily: AppConstants.regularFont,
} as const;

/** On the caption's line: a date with its time needs the place at the right. */
const corner = { position: 'absolute', top: 13, right: 20.5, zIndex: 1, zoom: 0.68 } as const;

/** The browser's own input for dates lies unseen over the value, which the field shows in the app's words. */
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

  const press = (event: Press) => {
    const isForText = event.target === input.current && (hasMouse || isTyped.current);
    if (input.current!.disabled || (isForText && isSeen)) return;
    if (!isSeen) input.current!.value = value; // a picker that stays open may have left what was refused
    setSeen(true); // some browsers have no picker for times
    if (isForText && value) return; // the browser goes to the part that is pressed
    if (hasMouse) event.preventDefault();
    input.current!.focus();
    if (isForText) return;
    isTyped.current = false;
    input.current!.showPicker();
  };

  const { right } = field;
  const moved = isSeen && right && { left: <div style={corner}>{right}</div>, right: null, noCaption: false };
  const { noCaption } = { ...field, ...moved };
  return (
    <div {...{ [hasMouse ? 'onMouseDown' : 'onClick']: press }} style={{ display: 'contents', cursor: 'pointer' }}>
      <Field {...field} {...moved} value={isSeen ? '\u00a0' : shown}>
        <input
          ref={input}
          type={mode === 'datetime' ? 'datetime-local' : mode}
          aria-label={field.label}
          disabled={field.disabled}
          step={step > 1 ? step * 60 : undefined}
          onKeyDown={({ key }) => {
            if (key === 'Enter') {
              input.current!.blur(); // Firefox counts a year of two digits once it is left
              input.current!.focus();
            } else if (!/^(Tab|Shift|Escape)$/.test(key)) {
              isTyped.current = true;
              setSeen(true);
            }
          }}
          // The first digit of "12" makes a date too: what is typed counts once the field is left.
          onChange={() => {
            const { value: given, validity } = input.current!;
            if (isTyped.current || validity.badInput) return;
            if (!given) input.current!.value = value; // by "Clear" in the picker
            if (mode === 'date' || !hasMouse) take(); // a mouse picks the parts of a time one by one
          }}
          onBlur={() => {
            if (!isSeen || document.activeElement === input.current) return; // it is only another window
            const last = banners.all().at(-1);
            take();
            if (banners.all().at(-1) !== last) dropPress(); // it was refused, here or by the form
          }}
          className={value && 'parts'}
          style={{
            ...over,
            opacity: isSeen ? 1 : 0,
            padding: noCaption ? 0 : `${8 + AppConstants.ScaledPixel[16]}px 0 8px`,
            fontSize: hasMouse || isSeen ? AppConstants.infoSize : 16, // iPhones magnify the page for smaller letters
          }}
        />
      </Field>
    </div>
  );
}

/** The press that has left the field was meant for what was typed there: it does nothing else. */
function dropPress() {
  const stop = (event: UIEvent) => event.detail && event.stopPropagation(); // 0 when it was a key
  addEventListener('click', stop, { capture: true, once: true });
  addEventListener('mousedown', () => removeEventListener('click', stop, true), { capture: true, once: true });
}
