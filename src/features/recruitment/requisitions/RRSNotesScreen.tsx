import { useState } from 'react';

import { Screen } from '@/component/screen/Screen';
import { NotesList } from '@/controls/NotesList';
import { formatDate } from '@/core/dates';
import type { Given } from '@/core/routes';
import { sameId } from '@/core/sameId';
import { failure } from '@/core/sending/result';
import { useSendOnce } from '@/core/sending/sendOnce';
import { recordsIn, useList } from '@/core/useList';

import { isMissing } from '../isMissing';
import type { Id } from '../types';
import { GetRRSNotes, PostRRSNotes } from './services';

const missing = 'Please enter notes before submitting.';

/** The newest first. */
const load = async (rrsId: Id) =>
  recordsIn((await GetRRSNotes(rrsId)).payload)
    .filter(({ Notes }) => Notes)
    .reverse();

/** What people have noted about a requisition. */
export function RRSNotesScreen({ route }: Given<'RRS_NOTES'>) {
  const { objRequest, onChangeNotes } = route.params;
  const rrsId = objRequest.rRSId.value;
  const notes = useList(() => load(rrsId));
  const [typed, setTyped] = useState<string>();
  // A change of the requisition has taken it along, though no answer told so.
  const isStored = notes.rows[0]?.Notes === objRequest.notes.value;
  const text = typed ?? (isStored ? '' : objRequest.notes.value);

  const sendOnce = useSendOnce('sending');
  const send = async (note: string) => {
    if (isMissing(note)) throw failure(0, { Message: missing });
    const isNew = ({ NotesID }: { NotesID: Id }) => !notes.rows.some((one) => sameId(one.NotesID, NotesID));
    await sendOnce(
      () => PostRRSNotes(rrsId, note),
      async () => (await load(rrsId)).some((one) => one.Notes === note && isNew(one)),
    );
    notes.reloadAfterChange();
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
            setTyped(now);
            onChangeNotes(now);
          },
        ]}
      />
    </Screen>
  );
}
