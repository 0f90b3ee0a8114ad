import { useState } from 'react';

import { RecordView } from '@/component/list/RecordView';
import { log } from '@/core/log';
import { whileBusy } from '@/core/messages';
import { accepted } from '@/core/sending/accepted';
import { failure } from '@/core/sending/result';
import type { ServiceResult } from '@/core/types';
import { useRecord } from '@/core/useRecord';

import { choicesIn, ownZone } from './bookRoom';
import { BookRoomForm } from './BookRoomForm';
import { loadLogins } from './online';
import { GetMasterDataList, GetParticipants, getTimeZoneList, GetUserSetupDetails } from './services';
import type { BookingListItem, TimeZoneRow } from './types';

interface BookRoomTabProps {
  /** The booking to change; null for a new one. */
  meetingData: BookingListItem | null;
  /** Another number begins the form anew. */
  turn: number;
  onBookSuccess: () => void;
}

/** Without one of its lists the form would have nothing to choose from, and could never be sent. */
async function listIn<Row>(answer: Promise<ServiceResult<Row[]>>) {
  const { payload } = await accepted(answer);
  return Array.isArray(payload) ? payload : Promise.reject(failure(0));
}

async function loadChoices() {
  const [zones, floorOptions, people, lookups] = await Promise.all([
    listIn(getTimeZoneList()),
    listIn(GetMasterDataList()),
    listIn(GetParticipants()),
    listIn(GetUserSetupDetails()),
    loadLogins().catch((refusal) => log('No logins are saved', refusal)),
  ]);
  return choicesIn(zones, floorOptions, people, lookups);
}

/** Books a room, an online meeting or both. */
export function BookRoomTab({ meetingData, turn, onBookSuccess }: BookRoomTabProps) {
  const choices = useRecord(() => whileBusy(loadChoices));
  const [zone, setZone] = useState<TimeZoneRow | null>();
  return (
    <RecordView of={choices}>
      {(given) => (
        <BookRoomForm
          key={turn}
          choices={given}
          old={meetingData}
          zone={zone === undefined ? ownZone(given) : zone}
          onPickZone={setZone}
          onBooked={onBookSuccess}
        />
      )}
    </RecordView>
  );
}
