import { at } from '@/core/call';
import { openDocument } from '@/core/files';
import { showFlashMessage } from '@/core/messages';

import { isMissing } from '../isMissing';
import type { Id } from '../types';
import { rowsOf } from './loadFeedback';
import { getDocumentPath, getFeedbackPath, saveFeedbackToPdf } from './services';
import type { CandidateInterview } from './types';

export const fileNameIn = (path: string | null) =>
  String(path ?? '')
    .split('\\')
    .pop()!;

/** Opens a file of the recruitment service by its whole path. It may have been written anew under the same one. */
export const openRecruitmentFile = (path: string) =>
  openDocument({
    base: 'NodeURL',
    get: at`recruitment/exportFile?fileName=${fileNameIn(path)}&filePath=${path}`,
    name: fileNameIn(path),
    title: 'Downloading',
    anew: true,
  });

export async function openResume({ ResumePath }: CandidateInterview) {
  const [folder] = await rowsOf(getDocumentPath('AddCandidateDetails'));
  if (!folder || isMissing(ResumePath)) return showFlashMessage('There is no resume.');
  // Its own path begins with the sign that the folder ends with.
  await openRecruitmentFile(folder.DocumentPath.slice(0, -1) + ResumePath);
}

/** Opens what is stored about an interview as a document; the firm writes it when there is none yet. */
export async function openFeedbackDocument(interview: CandidateInterview, mappingId: Id, isHR: boolean) {
  const { CandidateId, Interviewid, RRSEmployer, RRSId } = interview;
  const find = async () => (await getFeedbackPath(CandidateId, Interviewid, RRSEmployer, mappingId)).payload;
  let path = await find();
  if (!path && (await saveFeedbackToPdf(CandidateId, Interviewid, isHR, RRSEmployer, RRSId, mappingId)).payload) {
    path = await find();
  }
  if (!path) return showFlashMessage('There is no document yet.');
  await openRecruitmentFile(path);
}
