import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Text } from '@/component/basic/Text';
import { TimeField } from '@/controls/TimeField';
import AppConstants from '@/core/AppConstants';
import { now } from '@/core/dates';
import { confirm, showAlert } from '@/core/messages';
import { useAction } from '@/core/sending/useAction';
import { store, useStore } from '@/core/store';
import { useClock } from '@/core/useToday';

import { endOfDay, inAMinute, stageOf, timesOf, todayAt } from './schedule';
import { cancelTracking, startTracking } from './tracker';

interface TrackingFormProps {
  RequestGeoAttendance: boolean;
  onClose: () => void;
}

/** From when to when the user's way is to be recorded today. */
export function TrackingForm({ RequestGeoAttendance, onClose }: TrackingFormProps) {
  const isTrackingOn = useStore((state) => state.isTrackingOn);
  const schedule = useStore((state) => state.locationSchedule);
  const [{ start, end }, setTimes] = useState(() =>
    isTrackingOn && schedule ? timesOf(schedule) : { start: inAMinute(), end: endOfDay() },
  );
  const present = useClock();
  const minutes = end.diff(start, 'minute');

  const pickStart = (time: string) => {
    const picked = todayAt(time);
    setTimes({ start: picked, end: end.isBefore(picked) ? endOfDay() : end });
  };
  const pickEnd = (time: string) => {
    const picked = todayAt(time);
    if (picked.isAfter(start)) setTimes({ start, end: picked });
  };

  const begin = async () => {
    if (!RequestGeoAttendance && now().isAfter(start)) {
      showAlert('Quorvane', 'Start time must be greater then current time.', 'Ok');
      return false;
    }
    const other = store.getState().locationSchedule; // a check-in may have brought one meanwhile
    const isFree = !other || stageOf(other) === 'over';
    const question = 'You already have a scheduled. Do you want to override it?';
    return (isFree || (await confirm('Confirm?', question))) && startTracking(start, end);
  };
  const [press] = useAction(async () => {
    const isDone = isTrackingOn || schedule ? await cancelTracking() : await begin();
    if (isDone) onClose();
  });

  const field = { format: clock, disabled: !!schedule, style: styles.field };
  return (
    <View style={styles.form}>
      <Text style={styles.text}>Please select the duration for which your location needs to be tracked.</Text>
      <View style={styles.fields}>
        <TimeField {...field} label="Start Time" value={start.format('HH:mm')} min={present} onChange={pickStart} />
        <TimeField
          {...field}
          label="End Time"
          value={end.format('HH:mm')}
          min={start.format('HH:mm')}
          onChange={pickEnd}
        />
      </View>
      <Text style={styles.text}>
        Total Duration: <Text style={styles.number}>{Math.floor(minutes / 60)}</Text> hour and{' '}
        <Text style={styles.number}>{minutes % 60}</Text> minutes
      </Text>
      {schedule && !isTrackingOn && (
        <Text style={styles.text}>
          Tracking is scheduled from {timesOf(schedule).start.format(clock)} to {timesOf(schedule).end.format(clock)}
        </Text>
      )}
      <Button button_title={isTrackingOn ? 'Stop' : schedule ? 'Cancel Tracking' : 'Start'} onPress={press} />
    </View>
  );
}

const clock = 'hh:mm A';

const styles = StyleSheet.create({
  form: { paddingHorizontal: 16, paddingBottom: 16, gap: 16 },
  text: { fontSize: AppConstants.inputSize, lineHeight: AppConstants.ScaledPixel[22] },
  number: { fontFamily: AppConstants.boldFont, fontSize: AppConstants.inputSize },
  fields: { flexDirection: 'row', gap: 10 },
  field: { flex: 1 },
});
