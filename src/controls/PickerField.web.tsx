import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { Field } from '@/component/basic/Field';
import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { banners, showFlashMessage } from '@/core/messages';

import type { PickerFieldProps } from './PickerField';

/** It can press one part of a date; a finger opens the browser's picker. */
const hasMouse = !!globalThis.matchMedia?.('(pointer: fine)').matches;

const over = { position: 'absolute', inset: 0, overflow: 'hidden' } as const;

/** The parts are where they will be seen, so that a press finds the right one. */
const parts = {
  position: 'absolute',
  inset: 0,
  boxSizing: 'border-box',
  width: 'calc(100% + 24px)', // Firefox has a sign of its own there
  height: '100%',
  border: 0,
  backgroundColor: AppConstants.whiteColor, // by it, Safari chooses the grey of empty parts
  backgroundClip: 'content-box', // below the caption
  color: AppConstants.headerColor,
  fontFamily: AppConstants.regularFont,
} as const;

/** On the caption's line: a date with its time needs the place at the right. */
const atop = { position: 'absolute', top: 13, right: 20.5, zIndex: 1, zoom: 0.68 } as const;

/** The browser's own input for dates lies unseen over the value, which the field shows in the app's words. */
export function PickerField({ mode, shown, value, min, max, start, step = 1, onChange, ...field }: PickerFieldProps) {
  const input = useRef<HTMLInputElement>(null);
  /** Its parts are seen until it is left or something is picked, with a finger only once something is typed. */
  const [isSeen, setSeen] = useState(false);
  /** The last key since the field was entered: what is typed counts once it is left. */
  const typed = useRef('');

  useEffect(() => {
    // Chromium tells React of every part that has the focus, and Safari nothing, but the frame shows it too.
    input.current!.onfocus = () => {
      setSeen(hasMouse);
      input.current!.dispatchEvent(new Event('focusin', { bubbles: true }));
    };
    if (field.fault) input.current!.focus();
  }, [field.fault]);

  const put = () => {
    const limits = { min: min ?? '', max: max ?? `9999-12-31${mode === 'date' ? '' : 'T23:59'}` }; // a year has four digits
    Object.assign(input.current!, limits, { defaultValue: value, value });
  };
  const putUnlessTyped = useEffectEvent(() => typed.current || put());
  // Not at once: Chromium takes the focus from a date that changes within the press that leads there.
  useEffect(() => {
    const timer = setTimeout(() => putUnlessTyped());
    return () => clearTimeout(timer);
  }, [mode, min, max, value]);

  /** Beyond a limit, a time becomes the limit, as on a phone's clock; a day stays what it was, and the user is told why. */
  const take = () => {
    const { value: written, defaultValue: before, validity } = input.current!;
    const isHalf = validity.badInput;
    if (isHalf) input.current!.valueAsNumber = 0; // else Safari keeps what is half typed
    put();
    typed.current = '';
    if (written === before && !isHalf) return;
    // "27" is 2027, "80" in a date of birth 1980.
    const given = written.replace(/^00(?=[5-9]\d-)/, '19').replace(/^00(?=\d\d-)/, '20');
    const time = `time, such as ${new Date().toLocaleTimeString([], { timeStyle: 'short' })}`; // for some, with AM or PM
    if (mode === 'time' ? !given : given < '1900')
      return showFlashMessage(`Please enter all of the ${{ date: 'date', time, datetime: `date and ${time}` }[mode]}`);
    const limit = min && given < min ? min : max && given > max ? max : undefined;
    if (!limit || mode === 'time') return onChange(limit ?? given);
    const day = formatDate(limit, mode === 'date' ? 'DD-MMM-YYYY' : 'DD-MMM-YYYY HH:mm', 'written');
    showFlashMessage(`Please select a date ${limit === min ? 'from' : 'up to'} ${day}`);
  };

  const moved = isSeen && field.right && { left: <div style={atop}>{field.right}</div>, right: null, noCaption: false };
  return (
    <div
      onMouseDown={(event) => {
        // An empty one begins with its first part, and its own sign keeps what is half typed.
        if (!hasMouse || (event.target === input.current ? isSeen || value : !isSeen)) return;
        event.preventDefault();
        input.current!.focus();
      }}
      onClick={({ target }) => {
        if (field.disabled || (hasMouse && target === input.current)) return;
        input.current!.focus();
        if (hasMouse && target === input.current!.parentElement) return; // the parts have become usable by this press
        typed.current = '';
        input.current!.showPicker();
      }}
      style={{ display: 'contents', cursor: 'pointer' }}
    >
      <Field {...field} {...moved} value={isSeen ? '\u00a0' : shown}>
        <div
          // Only to Firefox's own sign, when a Tab leads there.
          onScroll={({ currentTarget }) => {
            if (currentTarget.scrollLeft > 12) leaveSign(input.current!, typed.current === 'Tab');
          }}
          style={over}
        >
          <input
            ref={input}
            type={mode === 'datetime' ? 'datetime-local' : mode}
            aria-label={field.label}
            disabled={field.disabled}
            step={step > 1 ? step * 60 : undefined}
            onKeyDown={({ key }) => {
              typed.current = key;
              setSeen(true);
              if (key !== 'Enter') return;
              input.current!.blur();
              input.current!.focus();
            }}
            onChange={() => {
              if (typed.current) return;
              if (!input.current!.value) input.current!.value = value; // after "Clear" in the picker
              if (mode !== 'date' && hasMouse) return; // a mouse picks the parts of a time one by one
              setSeen(false);
              take();
            }}
            onBlur={({ currentTarget }) => {
              if (document.activeElement === currentTarget) return; // it is only another window
              setSeen(false);
              currentTarget.parentElement!.scrollLeft = 0;
              const last = banners.all().at(-1);
              take();
              if (banners.all().at(-1) !== last) dropPress(); // it was refused, here or by the form
            }}
            className={value && 'parts'}
            style={{
              ...parts,
              opacity: isSeen ? 1 : 0,
              pointerEvents: field.disabled ? 'none' : undefined, // else the press that enables it is lost
              padding: field.noCaption && !moved ? 0 : `${8 + AppConstants.ScaledPixel[16]}px 0 8px`,
              fontSize: hasMouse || isSeen ? AppConstants.infoSize : 16, // iPhones magnify the page for smaller letters
            }}
          />
        </div>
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

/** Nobody looks for a second sign, and what is typed there would be lost: on to the next field, or back to the first part. */
function leaveSign(input: HTMLInputElement, isForward: boolean) {
  if (!isForward) {
    input.blur();
    return input.focus();
  }
  const stops = [...document.querySelectorAll<HTMLElement>('*')].filter(({ tabIndex }) => tabIndex >= 0);
  stops.slice(stops.indexOf(input) + 1).find((next) => {
    next.focus();
    return document.activeElement !== input;
  });
}
