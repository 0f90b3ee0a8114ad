import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Platform } from 'react-native';

export interface Moment {
  mode: 'date' | 'time' | 'datetime';
  value: Date;
  min?: Date;
  max?: Date;
}

const openOne = (mode: 'date' | 'time', { value, min, max }: Moment) =>
  new Promise<Date | undefined>((resolve) =>
    DateTimePickerAndroid.open({
      mode,
      value,
      minimumDate: min,
      maximumDate: max,
      onValueChange: (_event, date) => resolve(date),
      onDismiss: () => resolve(undefined),
    }),
  );

async function openDialogs(moment: Moment) {
  if (moment.mode !== 'datetime') return openOne(moment.mode, moment);
  const value = await openOne('date', moment);
  return value && openOne('time', { ...moment, value });
}

/** Android's own dialog; nothing when it is closed without a date. iOS has none: there the picker is drawn in a popup. */
export const openDatePicker = Platform.OS === 'android' ? openDialogs : undefined;
