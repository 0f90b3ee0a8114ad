import { openDocument } from '@/core/files';
import { confirm, showFlashMessage } from '@/core/messages';
import { accepted } from '@/core/sending/accepted';
import { at } from '@/core/sending/call';
import type { Id } from '@/core/types';

import { isMissing } from '../isMissing';
import { isOpen } from './feedbackTemplates';
import { rowsOf } from './loadFeedback';
import { getDocumentPath, getFeedbackPath, saveFeedbackToPdf } from './services';
import type { CandidateInterview } from './types';

export const fileNameIn = (path: string | null) =>
  String(path ?? '')
    .split('\\')
    .pop()!;

/** Opens a file of the recruitment service by its whole path. It may have been written anew under the same one. */
export const openRecruitmentFile = (path: string, title = 'Downloading') =>
  openDocument({
    base: 'NodeURL',
    get: at`recruitment/exportFile?fileName=${fileNameIn(path)}&filePath=${path}`,
    name: fileNameIn(path),
    title,
    anew: true,
  });

export async function openResume({ ResumePath }: CandidateInterview, title?: string) {
  const [folder] = await rowsOf(getDocumentPath('AddCandidateDetails'));
  if (!folder || isMissing(ResumePath)) return showFlashMessage('There is no resume.');
  // Its own path begins with the sign that the folder ends with.
  await openRecruitmentFile(folder.DocumentPath.slice(0, -1) + ResumePath, title);
}

/**
 * Opens what is stored about an interview as a document; the firm writes it when there is none yet. Once the feedback is
 * handed in, it is written anew first: recruiters decide by it, and writing it then may have failed.
 */
export async function openFeedbackDocument(interview: CandidateInterview, mappingId: Id, isHR: boolean) {
  const { CandidateId, Interviewid, RRSEmployer, RRSId } = interview;
  const find = async () => (await getFeedbackPath(CandidateId, Interviewid, RRSEmployer, mappingId)).payload;
  const write = async () =>
    !!(await accepted(saveFeedbackToPdf(CandidateId, Interviewid, isHR, RRSEmployer, RRSId, mappingId))).payload;

  let isNewest = isOpen(interview) || (await write().catch(() => false));
  let path = await find();
  if (!path && (await write())) {
    isNewest = true;
    path = await find();
  }
  if (!path) return showFlashMessage('There is no document yet.');
  if (isNewest || (await confirm('This document may be older than the feedback', 'Open it all the same?'))) {
    await openRecruitmentFile(path, isHR ? 'Loading' : undefined);
  }
}
