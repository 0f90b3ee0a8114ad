import { accepted } from '@/core/accepted';
import { failure } from '@/core/result';

import { SaveTasklaneData } from '../services';

/** Stores, changes and deletes tasks, all or none; rejects with what to tell unless the firm has done it. */
export async function saveTasks(tasks: object[], words: string, frequency: 'MD' | 'MR' = 'MD', showLoader = true) {
  const answer = await accepted(SaveTasklaneData(tasks, frequency, showLoader));
  if (!answer.payload) throw failure(0, { Message: words });
  return answer;
}
