import type { Lookup } from '@/core/sending/known';
import type { Id } from '@/core/types';
import { recordsIn } from '@/core/useList';

import { GetRRSNotes } from './services';
import type { RRSNote } from './types';

/** Finds a note that was sent to a requisition. */
export const findNote = (rrsId: Id): Lookup<RRSNote, string> => ({
  rows: async () => recordsIn((await GetRRSNotes(rrsId, false)).payload),
  id: ({ NotesID }) => NotesID,
  find: (added, note) => added.some(({ Notes }) => String(Notes).trim() === note.trim()),
});
