import { StyleSheet } from 'react-native';

import { Text } from '@/component/basic/Text';
import { FieldRow } from '@/component/screen/FieldRow';
import { LookupField } from '@/controls/LookupField';
import { SideChoice } from '@/controls/SideChoice';
import AppConstants from '@/core/AppConstants';
import { look } from '@/core/look';
import { showFlashMessage } from '@/core/messages';
import type { FormFields } from '@/core/useForm';
import { useRecord } from '@/core/useRecord';

import { floorsWith, roomsOn, type Choices, type RoomForm } from './bookRoom';
import { getSeatingCapacity } from './services';

interface RoomFieldsProps {
  fields: FormFields<RoomForm>;
  choices: Choices;
}

/** What the room needs to have, and which one it is. */
export function RoomFields({ fields, choices }: RoomFieldsProps) {
  const { form, change, value } = fields;
  const { options, floor, room } = form;
  const capacity = useRecord(room ? () => getSeatingCapacity(floor, room) : null, {
    of: `${floor}/${room}`,
    isQuiet: true,
  });
  const pickOptions = (picked: number[]) => {
    change({ options: picked, floor: 0, room: 0 });
    if (!floorsWith(picked, choices).length) showFlashMessage('Selected option not available in any room');
  };
  return (
    <>
      {choices.options.length > 0 && (
        <SideChoice
          several
          label="Available Options"
          options={choices.options.map(({ LookupId, LookupText }) => [LookupId, LookupText] as const)}
          value={options}
          onChange={pickOptions}
        />
      )}
      <FieldRow>
        <LookupField
          label="Floor"
          placeholder="Select Floor"
          items={floorsWith(options, choices)}
          text={choices.floors.find(({ LookupId }) => LookupId === floor)?.LookupText} // a booking's may have changed since
          {...value('floor')}
          onChange={(picked) => change({ floor: picked, room: 0 })}
        />
        <LookupField label="Room" placeholder="Select Room" items={roomsOn(floor, choices)} {...value('room')} />
      </FieldRow>
      {!!room && (
        <Text kind="small" style={styles.capacity}>
          Seating Capacity:{' '}
          <Text style={styles.seats}>{capacity.isLoading ? '' : (capacity.record?.SeatingCapacity ?? 0)}</Text>
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  capacity: { color: look.secondaryText },
  seats: { fontFamily: AppConstants.mediumFont, color: AppConstants.headerColor },
});
