import type { PickedFile } from '@/controls/documents/attachments';
import { now } from '@/core/dates';
import { plainName, saveFile, sendDocument } from '@/core/files';
import { loaderHandler } from '@/core/messages';
import { at } from '@/core/sending/call';
import { failure } from '@/core/sending/result';

import { openRecruitmentFile } from '../documents';
import { rowsOf } from '../loadFeedback';
import { getDocumentPath } from '../services';
import type { CandidateInterview } from '../types';

const documentType = 'CTCExpectation';

export async function openOffer(path: string) {
  const [folder] = await rowsOf(getDocumentPath(documentType));
  if (!folder) throw failure(0);
  await openRecruitmentFile(`${folder.DocumentPath.slice(0, -1)}\\${path}`, 'Loading');
}

/** Uploads what another firm has offered, and tells under which path the interview knows it. */
export async function uploadOffer({ Interviewid, RRSEmployer, RRSId }: CandidateInterview, file: PickedFile) {
  // Candidates for one requisition share a folder: with the interview in its name, each keeps their own. With the time, too,
  // it takes no stored one's place before the form is saved.
  const name = plainName(`${Interviewid}_${now().valueOf()}_${file.name}`);
  // The service takes the content as text in Base64.
  const address = await saveFile(file.data ?? '', name);
  if (!address || !file.data) throw failure(0);
  loaderHandler.showLoader('Loading');
  try {
    const post = at`recruitment/upload?documentType=${documentType}&rrsid=${RRSId}&employer=${RRSEmployer}`;
    await sendDocument({ base: 'NodeURL', as: 'node cookie', post, address, name, field: 'filetoupload' });
  } finally {
    loaderHandler.hideLoader();
  }
  return [RRSEmployer, RRSId, name].join('\\');
}
