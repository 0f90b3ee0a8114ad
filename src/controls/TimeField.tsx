import { View } from 'react-native';

import { formatDate } from '@/core/dates';
import type { Step } from '@/platform/datePicker';

import { besideDate, emptyText, type DateFieldProps } from './DateField';
import { momentForms } from './momentForms';
import { PickerField } from './PickerField';
import { PickerIcon } from './PickerIcon';

interface TimeFieldProps extends Omit<DateFieldProps, 'value' | 'min' | 'max' | 'start' | 'withTime'> {
  /** A time of day as "17:45", "17:45:00" or "05:45 pm"; any other text counts as none. */
  value?: string | null;
  /** Told the time as "17:45". */
  onChange: (time: string) => void;
  min?: string;
  max?: string;
  /** Offers every so many minutes only, as every fifth. */
  step?: Step;
}

const anyDay = '2000-01-01';

/** A time of day as "17:45"; empty when the text is none. */
function timeOfDay(text = '') {
  const [, hours, minutes, half] = /^(\d{1,2}):(\d\d)(?::\d\d)?\s*([ap]m)?$/i.exec(text?.trim() ?? '') ?? [];
  if (!hours) return '';
  const hour = half ? (Number(hours) % 12) + (half.toLowerCase() === 'pm' ? 12 : 0) : Number(hours);
  return formatDate(`${anyDay}T${String(hour).padStart(2, '0')}:${minutes}`, momentForms.time, 'written');
}

/** Whatever is typed between two steps becomes the nearer one. */
function onStep(time: string, step: number) {
  const [hours, minutes] = time.split(':').map(Number);
  const all = Math.min(Math.round((hours * 60 + minutes) / step) * step, 24 * 60 - step);
  return [Math.floor(all / 60), all % 60].map((part) => String(part).padStart(2, '0')).join(':');
}

export function TimeField({
  value,
  format = 'hh:mm a',
  min,
  max,
  caption = true,
  placeholder = '',
  icon = 'clock',
  step = 1,
  isNarrow,
  onChange,
  ...field
}: TimeFieldProps) {
  const time = timeOfDay(value ?? '');
  const shown = time ? formatDate(`${anyDay}T${time}`, format, 'written') : placeholder;
  const isAtRight = isNarrow && !shown;
  const picture = (
    <View style={isNarrow && !isAtRight && besideDate}>
      <PickerIcon name={icon} size={isNarrow ? 20 : undefined} disabled={field.disabled} />
    </View>
  );
  return (
    <PickerField
      {...field}
      mode="time"
      value={time}
      shown={shown}
      textStyle={!time && emptyText}
      min={timeOfDay(min) || undefined}
      max={timeOfDay(max) || undefined}
      noCaption={!caption || shown === field.label}
      step={step}
      onChange={(picked) => onChange(onStep(picked, step))}
      left={!isAtRight && picture}
      right={isAtRight && picture}
    />
  );
}
