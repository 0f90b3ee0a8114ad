import { useState } from 'react';

import { Screen } from '@/component/screen/Screen';
import { NotesList } from '@/controls/NotesList';
import { formatDate } from '@/core/dates';
import type { Given } from '@/core/routes';
import { failure } from '@/core/sending/result';
import { useSendOnce } from '@/core/sending/sendOnce';
import { useNote } from '@/core/sending/useSending';
import { recordsIn, useList } from '@/core/useList';

import { isMissing } from '../isMissing';
import { findNote } from './findNote';
import { GetRRSNotes, PostRRSNotes } from './services';

const missing = 'Please enter notes before submitting.';

/** What people have noted about a requisition, the newest first. */
export function RRSNotesScreen({ route }: Given<'RRS_NOTES'>) {
  const { objRequest, unsent } = route.params;
  const rrsId = objRequest.rRSId.value;
  const notes = useList(async () =>
    recordsIn((await GetRRSNotes(rrsId)).payload)
      .filter(({ Notes }) => Notes)
      .reverse(),
  );
  const [text, setText] = useState(() => unsent?.read() ?? '');

  const own = useSendOnce('sending');
  const sendOnce = unsent?.sendOnce ?? own;
  const lookup = findNote(rrsId);
  useNote(() => text && sendOnce.note(lookup), text);
  const send = async (note: string) => {
    if (isMissing(note)) throw failure(0, { Message: missing });
    const sent = await sendOnce(note, () => PostRRSNotes(rrsId, note), lookup).finally(notes.reloadAfterChange);
    return !!sent;
  };

  return (
    <Screen header_title="Notes">
      <NotesList
        list={notes}
        noteOf={({ NotesID, Notes, CreatedByName, CreatedDate }) => ({
          id: NotesID,
          name: CreatedByName,
          // The time as it was written down, wherever one reads it.
          date: formatDate(CreatedDate, 'YYYY-MM-DDTHH:mm:ss', 'UTC'),
          text: Notes,
        })}
        missing={missing}
        send={send}
        typed={[
          text,
          (now) => {
            setText(now);
            unsent?.write(now);
          },
        ]}
      />
    </Screen>
  );
}
