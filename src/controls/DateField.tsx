import type { Dayjs } from 'dayjs';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import AppConstants from '@/core/AppConstants';
import { formatDate } from '@/core/dates';
import { look } from '@/core/look';
import type { Fault } from '@/core/useForm';
import type { IconName } from '@/images/icons';

import { momentForms } from './momentForms';
import { PickerField } from './PickerField';
import { PickerIcon } from './PickerIcon';

/** A day as the services and the app write it, or a moment of `now()`; any other text counts as no day. */
export type Day = string | Dayjs | null;

export interface DateFieldProps {
  /** Stands in the field while there is no date, unless there is a placeholder; a screen reader always says it. */
  label: string;
  placeholder?: string;
  value?: Day;
  /** Told the day as "YYYY-MM-DD"; with the time, as "YYYY-MM-DD HH:mm". */
  onChange: (day: string) => void;
  /** How the date is shown. */
  format?: string;
  withTime?: boolean;
  min?: Day;
  max?: Day;
  /** Where the picker opens while there is no date; else today. */
  start?: Day;
  /** In half a row: the icon stands beside the date, so that a long label has the whole width. */
  isNarrow?: boolean;
  /** The label above the date; false only where the field says without it what it asks for. */
  caption?: boolean;
  mandatory?: boolean;
  disabled?: boolean;
  fault?: Fault;
  icon?: IconName;
  style?: StyleProp<ViewStyle>;
}

export const emptyText = { color: look.secondaryText };
/** Where the icon stands in half a row, once there is a caption above the date. */
export const besideDate = { position: 'absolute', bottom: 4, right: 9, padding: 5, zIndex: 1 } as const;

/** A calendar day, whatever the zone of the device. */
export function DateField({
  value,
  onChange,
  withTime,
  format = withTime ? 'DD-MMM-YYYY HH:mm' : 'DD-MMM-YYYY',
  min,
  max,
  start,
  caption = true,
  placeholder = '',
  icon = 'calendar-blank',
  isNarrow,
  ...field
}: DateFieldProps) {
  const mode = withTime ? 'datetime' : 'date';
  const written = (day: Day | undefined, form = momentForms[mode]) =>
    typeof day === 'string' ? formatDate(day, form, 'written') : (day?.format(form) ?? '');
  const isEmpty = !written(value);
  const shown = written(value, format) || placeholder;
  // A day with its time needs all of half a row.
  const isSmall = withTime && !isEmpty;
  const isAtRight = withTime ? isEmpty : isNarrow && !shown;
  const picture = (
    <View style={isSmall ? styles.onCaption : isNarrow && !isAtRight && besideDate}>
      <PickerIcon name={icon} size={isSmall ? 15 : isNarrow ? 20 : undefined} disabled={field.disabled} />
    </View>
  );
  return (
    <PickerField
      {...field}
      mode={mode}
      value={written(value)}
      shown={shown}
      lines={isEmpty ? 0 : 1}
      textStyle={isEmpty && [emptyText, withTime && styles.small]}
      min={written(min) || undefined}
      max={written(max) || undefined}
      start={written(start)}
      onChange={(day) => onChange(day.replace('T', ' '))}
      noCaption={!caption || shown === field.label || isAtRight}
      left={!isAtRight && picture}
      right={isAtRight && picture}
    />
  );
}

const styles = StyleSheet.create({
  small: { fontSize: AppConstants.infoSize, lineHeight: AppConstants.ScaledPixel[18] },
  onCaption: { position: 'absolute', top: 4, right: 9, padding: 5, zIndex: 1 },
});
