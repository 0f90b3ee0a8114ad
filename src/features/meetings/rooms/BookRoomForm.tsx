import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Button } from '@/component/basic/Button';
import { Field } from '@/component/basic/Field';
import { CommentBox } from '@/component/request/CommentBox';
import { FormScreen } from '@/component/screen/FormScreen';
import { AnchoredDropdown } from '@/controls/dropdown/AnchoredDropdown';
import { SearchSelectField } from '@/controls/dropdown/SearchSelectField';
import { inZone, now } from '@/core/dates';
import { useForm } from '@/core/useForm';
import { useToday } from '@/core/useToday';

import { formOf, needsRoom, newForm, type Choices, type RoomForm } from './bookRoom';
import { MeetingTypeFields } from './MeetingTypeFields';
import { freshOccurrence, recurrences } from './occurrences';
import { OccurrenceFields } from './OccurrenceFields';
import { RoomFields } from './RoomFields';
import type { BookingListItem, Participant, TimeZoneRow } from './types';
import { useBooking } from './useBooking';
import { useProviderLogin } from './useProviderLogin';

interface BookRoomFormProps {
  choices: Choices;
  old: BookingListItem | null;
  /** Stays for the next booking. */
  zone: TimeZoneRow | null;
  onPickZone: (zone: TimeZoneRow) => void;
  onBooked: () => void;
}

/** One booking. The next one has a form of its own. */
export function BookRoomForm({ choices, old, zone, onPickZone, onBooked }: BookRoomFormProps) {
  const today = useToday();
  const begin = (): RoomForm =>
    old ? formOf(old, choices, today) : newForm(choices, zone, inZone(now(), zone?.TimezoneValue));
  const [{ given, day }, setStart] = useState(() => ({ given: begin(), day: today }));
  if (!old && day !== today) setStart({ given: begin(), day: today }); // left open overnight, it suggests no time that is over
  const fields = useForm(given, { name: `booking ${old?.ConfBookings_ID ?? ''}` });
  const { form, change, choice, text } = fields;
  const provider = useProviderLogin({ showRemember: true });
  const { checkAvailability, book, isFree } = useBooking(fields, given, old, provider.refreshLogin, onBooked);

  const people = (label: string, field: 'required' | 'optional') => (
    <SearchSelectField<Participant>
      several
      canAddNewItem
      label={label}
      addTitle="Add More Participant"
      options={choices.people}
      uniqueKey="EmailAddress"
      searchKey="EmailAddress"
      {...fields.value(field)}
    />
  );
  return (
    <FormScreen>
      <AnchoredDropdown
        heading="Time Zone"
        defaultText="Select Time Zone"
        options={choices.zones}
        rowKeyExtractor={({ TimezoneValue }) => TimezoneValue}
        rowValueExtractor={({ LookupText }) => LookupText}
        {...choice('zone')}
        onSelectItem={(picked) => {
          change({ zone: picked });
          onPickZone(picked);
        }}
      />
      <MeetingTypeFields fields={fields} choices={choices} isOld={!!old} askLogin={provider.askLogin} />
      <AnchoredDropdown
        heading="Recurrence"
        options={recurrences}
        selected={recurrences.find(({ id }) => id === form.recurrence)}
        onSelectItem={({ id }) => {
          if (id === form.recurrence) return; // the times that were picked stay
          change({ recurrence: id, occurrences: [freshOccurrence(inZone(now(), form.zone?.TimezoneValue))] });
        }}
        rowKeyExtractor={({ id }) => id}
        rowValueExtractor={(recurrence) => recurrence.text}
      />
      <OccurrenceFields fields={fields} isStored={!!old && form.recurrence === given.recurrence} />
      {needsRoom(form) && <RoomFields fields={fields} choices={choices} />}
      <Button
        button_title="CHECK AVAILABILITY"
        kind={isFree ? 'outline' : 'filled'}
        icon={isFree ? 'check-circle-fill' : undefined}
        iconColor={free}
        onPress={checkAvailability}
        buttonStyle={styles.check}
      />
      <Field label="Subject" autoCorrect={false} {...text('subject')} />
      {people('Required Participants', 'required')}
      {people('Optional Participants', 'optional')}
      <CommentBox placeholder="Meeting Agenda" spellCheck autoCorrect={false} {...text('agenda')} />
      <Button button_title={old ? 'UPDATE' : 'BOOK A ROOM'} kind={isFree ? 'filled' : 'outline'} onPress={book} />
      {provider.loginPopup}
    </FormScreen>
  );
}

const free = '#2e7d32';

const styles = StyleSheet.create({ check: { marginVertical: 6 } });
