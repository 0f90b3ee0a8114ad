import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { Field } from '@/component/basic/Field';
import AppConstants from '@/core/AppConstants';
import { formatDate, now } from '@/core/dates';
import { banners, showFlashMessage } from '@/core/messages';
import { isForWord } from '@/platform/keyboard.web';

import type { PickerFieldProps } from './PickerField';
import { readMoment } from './readMoment';

/** Who has one writes dates and times; a finger picks them. */
const hasMouse = !!globalThis.matchMedia?.('(pointer: fine)').matches;

/** How they read while they are written. */
const writtenForms = { date: 'DD-MMM-YYYY', time: 'hh:mm a', datetime: 'DD-MMM-YYYY HH:mm' };

/** A date or a time is a text that is read once it is left, and the sign beside it opens the browser's own picker. */
export function PickerField({ mode, shown, value, min, max, start, step = 1, onChange, ...field }: PickerFieldProps) {
  const writing = useRef<HTMLInputElement>(null);
  const picker = useRef<HTMLInputElement>(null);
  const isPressed = useRef(false);
  const [isWritten, setWritten] = useState(false);
  const [text, setText] = useState<string>(); // what has been typed and not been read yet
  const noCaption = field.noCaption && !(isWritten && !value); // what stood in the empty field is its name
  const kind = mode === 'time' ? 'time' : 'date';
  const spoken = { 'aria-label': field.label, 'aria-invalid': !!field.fault };
  const write = (moment: string) =>
    formatDate(mode === 'time' && moment ? `2000-01-01T${moment}` : moment, writtenForms[mode], 'written');

  const take = (given: string) => {
    if (given === value) return;
    const limit = min && given < min ? min : max && given > max ? max : undefined;
    if (limit) showFlashMessage(`Please select a ${kind} ${limit === min ? 'from' : 'up to'} ${write(limit)}`);
    else onChange(given);
  };
  const read = () => {
    setText(undefined);
    if (text === undefined || text.trim() === write(value)) return;
    const last = banners.all().at(-1);
    const given = readMoment(text, mode);
    if (given) take(given);
    else showFlashMessage(`Please enter a ${kind} such as ${now().format(writtenForms[mode])}`);
    if (banners.all().at(-1) !== last) dropPress(); // it was refused, here or by the form
  };
  useEffect(() => {
    if (text !== undefined || document.activeElement !== writing.current) return;
    writing.current?.select(); // what is typed next takes its place
    isPressed.current = false;
  }, [text, value]);

  const put = useEffectEvent(() => Object.assign(picker.current!, { min: min ?? '', max: max ?? '', value }));
  const pick = useEffectEvent(() => {
    const { value: picked } = picker.current!;
    put();
    setText(undefined);
    if (picked) take(picked);
  });
  const openPicker = () => {
    picker.current!.value = readMoment(text ?? '', mode) || value; // it tells only of another one than it has
    picker.current!.showPicker();
  };
  useEffect(() => {
    picker.current!.onchange = pick; // not React's: that comes with each month that one turns to
  }, []);
  useEffect(() => {
    // Not at once: Chromium takes the focus from a date that changes within the press that leads there.
    const timer = setTimeout(() => put());
    return () => clearTimeout(timer);
  }, [value, min, max]);
  useEffect(() => {
    if (field.fault) (writing.current ?? picker.current)!.focus();
  }, [field.fault]);

  return (
    <div
      onMouseDown={(event) => {
        // The sign beside it takes nothing away from what is half written.
        if (document.activeElement === writing.current && event.target !== writing.current) event.preventDefault();
      }}
      onClick={({ target }) => {
        if (field.disabled) return;
        (writing.current ?? picker.current)!.focus();
        if (!writing.current?.parentElement!.contains(target as Node)) openPicker();
      }}
      style={{ display: 'contents', cursor: 'pointer' }}
    >
      <Field {...field} noCaption={noCaption} value={isWritten ? '\u00a0' : shown}>
        <input
          ref={picker}
          type={mode === 'datetime' ? 'datetime-local' : mode}
          {...(hasMouse ? { 'aria-hidden': true, tabIndex: -1 } : spoken)}
          disabled={field.disabled}
          step={step > 1 ? step * 60 : undefined}
          style={{ ...over, opacity: 0, pointerEvents: hasMouse ? 'none' : undefined }}
        />
        {hasMouse && (
          <input
            ref={writing}
            {...spoken}
            placeholder={writtenForms[mode].replace('a', 'am')}
            disabled={field.disabled}
            value={text ?? write(value)}
            onMouseDown={(event) => {
              // The first press marks all of it, as in a browser's address; the next one puts the cursor there.
              if (isPressed.current || text !== undefined) return writing.current!.setSelectionRange(0, 0);
              isPressed.current = true;
              event.preventDefault();
              writing.current!.focus();
            }}
            onFocus={({ target }) => {
              setWritten(true);
              if (text === undefined) target.select(); // else it was left for another window
            }}
            onChange={({ target }) => setText(target.value)}
            onKeyDown={(event) => {
              if (isForWord(event.nativeEvent)) return;
              if (event.key === 'Enter') read();
              if (event.key !== 'ArrowDown') return;
              event.preventDefault(); // it would move the cursor, too
              openPicker();
            }}
            onBlur={({ target }) => {
              if (document.activeElement === target) return; // it is only another window
              isPressed.current = false;
              setWritten(false);
              read();
            }}
            style={{
              ...over,
              opacity: isWritten ? 1 : 0,
              pointerEvents: field.disabled ? 'none' : undefined, // else the press that enables it is lost
              padding: noCaption ? 0 : `${8 + AppConstants.ScaledPixel[16]}px 0 8px`,
            }}
          />
        )}
      </Field>
    </div>
  );
}

const over = {
  position: 'absolute',
  inset: 0,
  boxSizing: 'border-box',
  width: '100%',
  height: '100%',
  border: 0,
  backgroundColor: 'transparent',
  color: AppConstants.headerColor,
  fontFamily: AppConstants.regularFont,
  fontSize: AppConstants.inputSize, // iPhones magnify the page for smaller letters
} as const;

/** The press that has left the field was meant for what was typed there: it does nothing else. */
function dropPress() {
  const stop = (event: UIEvent) => event.detail && event.stopPropagation(); // 0 when it was a key
  addEventListener('click', stop, { capture: true, once: true });
  addEventListener('mousedown', () => removeEventListener('click', stop, true), { capture: true, once: true });
}
