import type { Lookup } from '@/core/sending/known';
import type { Id } from '@/core/types';
import { recordsIn } from '@/core/useList';

import { GetRRSNotes } from './services';
import type { RRSNote } from './types';

/** Tells whether a note has come to a requisition since it was sent. */
export const findNote = (rrsId: Id, note: string): Lookup<RRSNote, void, boolean> => ({
  rows: async () => recordsIn((await GetRRSNotes(rrsId, false)).payload),
  id: ({ NotesID }) => NotesID,
  find: (added) => added.some(({ Notes }) => String(Notes).trim() === note.trim()),
});
