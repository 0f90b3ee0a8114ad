import { StyleSheet, View } from 'react-native';

import { IconButton } from '@/component/basic/IconButton';
import { Text } from '@/component/basic/Text';
import { AddButton } from '@/component/screen/AddButton';
import { FieldRow } from '@/component/screen/FieldRow';
import { DateField } from '@/controls/DateField';
import { TimeField } from '@/controls/TimeField';
import { WeekdaySelector } from '@/controls/WeekdaySelector';
import AppConstants from '@/core/AppConstants';
import { inZone, now, readDate } from '@/core/dates';
import { look } from '@/core/look';
import { showFlashMessage } from '@/core/messages';
import type { Fault, FormFields } from '@/core/useForm';
import { useClock, useToday } from '@/core/useToday';
import { platformName } from '@/platform/device';

import type { RoomForm } from './bookRoom';
import {
  custom,
  durationText,
  earliestEnd,
  faultOf,
  freshOccurrence,
  hasWeekdays,
  minutesOf,
  moveDate,
  oneTime,
  pickEndTime,
  pickStartDate,
  pickStartTime,
  type Occurrence,
} from './occurrences';

interface OccurrenceFieldsProps {
  fields: FormFields<RoomForm>;
  /** Whether the first of them is that of a booking to change. */
  isStored: boolean;
}

/** When the meeting is, once or several times. Days and times are those of the chosen zone. */
export function OccurrenceFields({ fields, isStored }: OccurrenceFieldsProps) {
  const { form, change } = fields;
  const { recurrence, occurrences } = form;
  const clocks = () => inZone(now(), form.zone?.TimezoneValue);
  const update = (index: number, occurrence: Occurrence) =>
    change({ occurrences: occurrences.map((one, i) => (i === index ? occurrence : one)) });
  const pickTime = (index: number, [occurrence, words]: ReturnType<typeof pickStartTime>) => {
    if (words) showFlashMessage(words);
    update(index, occurrence);
  };
  const { fault } = fields.value('occurrences');
  const wrong = occurrences.findIndex((one) => faultOf([one], recurrence));
  return (
    <>
      {occurrences.map((one, index) => (
        <View key={index} style={[styles.occurrence, index > 0 && styles.next]}>
          {recurrence === custom && (
            <View style={styles.head}>
              <Text role="heading" style={styles.title}>{`Occurrence ${index + 1}`}</Text>
              {index > 0 && (
                <IconButton
                  icon="trash"
                  label={`Delete occurrence ${index + 1}`}
                  color={look.delete}
                  onPress={() => change({ occurrences: occurrences.filter((_, i) => i !== index) })}
                />
              )}
            </View>
          )}
          {hasWeekdays(recurrence) && (
            <WeekdaySelector
              isCompact
              title={recurrence === custom ? `Days of occurrence ${index + 1}` : 'Days'}
              selectedDays={one.weekDays}
              onDaySelect={(weekDays) => update(index, { ...one, weekDays })}
              fault={index === wrong ? fault : undefined}
            />
          )}
          <Times
            one={one}
            zone={form.zone?.TimezoneValue}
            isOneTime={recurrence === oneTime}
            fault={wrong < 0 ? fault : undefined}
            onStartDate={(day) => {
              const isOneDate = isStored && index === 0 && one.fromDate === one.toDate && one.weekDays.length < 2;
              update(index, isOneDate ? moveDate(one, day, clocks()) : pickStartDate(one, day, clocks(), recurrence));
            }}
            onEndDate={(toDate) => update(index, { ...one, toDate })}
            onStartTime={(time) => pickTime(index, pickStartTime(one, time, clocks()))}
            onEndTime={(time) => pickTime(index, pickEndTime(one, time, clocks()))}
          />
        </View>
      ))}
      {recurrence === custom && (
        <AddButton
          title="Add Recurrence"
          onPress={() => change({ occurrences: [...occurrences, freshOccurrence(clocks())] })}
        />
      )}
    </>
  );
}

interface TimesProps {
  one: Occurrence;
  zone?: string;
  isOneTime: boolean;
  /** That one of the meetings is over. */
  fault?: Fault;
  onStartDate: (day: string) => void;
  onEndDate: (day: string) => void;
  onStartTime: (time: string) => void;
  onEndTime: (time: string) => void;
}

/** The clocks of iOS keep to limits; the others say what is wrong with a time. */
const hasLimits = platformName === 'iOS';

function Times({ one, zone, isOneTime, fault, ...on }: TimesProps) {
  const [today, time] = inZone(readDate(`${useToday()}T${useClock()}`, 'device'), zone)
    .format('YYYY-MM-DD HH:mm')
    .split(' ');
  const minutes = minutesOf(one);
  const isOver = `${one.fromDate} ${one.toTime.slice(-5)}` <= `${today} ${time}`;
  return (
    <>
      <FieldRow>
        <DateField isNarrow label="Start Date" value={one.fromDate} min={today} onChange={on.onStartDate} />
        <DateField
          isNarrow
          label="End Date"
          value={one.toDate}
          min={one.fromDate}
          disabled={isOneTime}
          onChange={on.onEndDate}
        />
      </FieldRow>
      <FieldRow>
        <TimeField
          isNarrow
          step={5}
          label="Start Time"
          value={one.fromTime.slice(-5)}
          min={hasLimits && one.fromDate === today ? time : undefined}
          fault={isOver ? fault : undefined}
          onChange={on.onStartTime}
        />
        <TimeField
          isNarrow
          step={5}
          label="End Time"
          value={one.toTime.slice(-5)}
          min={hasLimits ? earliestEnd(one) : undefined}
          onChange={on.onEndTime}
        />
      </FieldRow>
      {minutes > 0 && (
        <Text kind="small" style={styles.duration}>
          {'Duration :  '}
          <Text style={styles.minutes}>{durationText(minutes)}</Text>
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  occurrence: { gap: 10 },
  next: { marginTop: 6, paddingTop: 6, borderTopWidth: 1, borderColor: look.hairline },
  head: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontFamily: AppConstants.boldFont, fontSize: AppConstants.inputSize },
  duration: { color: look.secondaryText },
  minutes: { fontFamily: AppConstants.mediumFont, color: AppConstants.headerColor },
});
