import { accepted } from '@/core/sending/accepted';
import { failure } from '@/core/sending/result';

import { SaveTasklaneData } from '../services';

let begun = 0;
let ended = 0;

/** Tells later whether tasks that are loaded from now on are still as they came: whether none was saved meanwhile. */
export function watchSaves() {
  const [before, isSaving] = [begun, begun > ended];
  return () => !isSaving && begun === before;
}

/** Stores, changes and deletes tasks, all or none; rejects with what to tell unless the firm has done it. */
export async function saveTasks(tasks: object[], words: string, frequency: 'MD' | 'MR' = 'MD', showLoader = true) {
  begun += 1;
  const answer = await accepted(
    SaveTasklaneData(tasks, frequency, showLoader).finally(() => {
      ended += 1;
    }),
  );
  if (!answer.payload) throw failure(0, { Message: words });
  return answer;
}
