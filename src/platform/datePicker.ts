import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Platform } from 'react-native';

import { lastAlert } from './lastAlert';

export type Step = 1 | 5 | 10 | 15 | 30;

export interface Moment {
  mode: 'date' | 'time' | 'datetime';
  value: Date;
  min?: Date;
  max?: Date;
  /** How many minutes lie between the times on offer. */
  step?: Step;
}

const openOne = (mode: 'date' | 'time', { value, min, max, step }: Moment) =>
  new Promise<Date | undefined>((resolve) => {
    const close = (date?: Date) => {
      lastAlert.closedAt = performance.now();
      resolve(date);
    };
    DateTimePickerAndroid.open({
      mode,
      value,
      minimumDate: min,
      maximumDate: max,
      minuteInterval: step,
      onValueChange: (_event, date) => close(date),
      onDismiss: () => close(),
    });
  });

async function openDialogs(moment: Moment) {
  if (moment.mode !== 'datetime') return openOne(moment.mode, moment);
  const value = await openOne('date', moment);
  return value && openOne('time', { ...moment, value });
}

/** Android's own dialog; nothing when it is closed without a date. iOS has none: there the picker is drawn in a popup. */
export const openDatePicker = Platform.OS === 'android' ? openDialogs : undefined;
