import AppConstants from '@/core/AppConstants';
import { failure } from '@/core/sending/result';

import { openRecruitmentFile } from '../interviews/documents';
import { documentType } from './services';

/** Opens a document of a candidate's, whose path begins in the folder for its kind: `openStored('OfferLetter', path)`. */
export async function openStored(type: string, path: string, title?: string) {
  const root = (await documentType(type)).payload?.[0]?.DocumentPath;
  if (!root) throw failure(0, { Message: AppConstants.ApplicationMessages.fileDownload.failed });
  await openRecruitmentFile(root + path.replace('//', '/'), title);
}
