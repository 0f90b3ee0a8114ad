import type { PickedFile } from '@/controls/documents/attachments';
import { openDocument, readDocument, type ServerDocument } from '@/core/files';
import { at } from '@/core/sending/call';
import { getUserInfo } from '@/core/user';

import type { RRSDetailRow } from './types';

type Documented = Pick<RRSDetailRow, 'RRSId' | 'EmployerId' | 'RRSApprovedDocPath'>;

/** What the document can be. */
export const arrDocumentExts = ['doc', 'docx', 'pdf', 'xlsx', 'xls'];

/** Under which path a requisition knows its document: "214\214_Approval.pdf". */
export const documentPath = (rrsId: number | string, fileName: string) => `${rrsId}\\${rrsId}_${fileName}`;

export const documentName = (path: string | null | undefined) =>
  String(path ?? '')
    .split('\\')
    .pop()!;

function supportDocument({ RRSId, EmployerId, RRSApprovedDocPath }: Documented): ServerDocument {
  const user = getUserInfo();
  const of = at`rrsId=${RRSId}&employerId=${EmployerId}&employeeId=${user?.EmployeeID}&rrsStatus=${user?.RoleName}`;
  return {
    base: 'NodeURL',
    as: 'node cookie',
    get: `recruitment/download?documentType=RecruitmentManagement&${of}`,
    name: documentName(RRSApprovedDocPath),
    title: 'Loading',
    anew: true,
    unviewable: 'No app associated with this document type',
  };
}

/** Opens the document that came with a requisition. Another one may have taken its place. */
export const openSupportDocument = (row: Documented) => openDocument(supportDocument(row));

/** The same document as a file of its own, for a copy of the requisition. */
export async function copySupportDocument(row: Documented): Promise<PickedFile> {
  const data = await readDocument(supportDocument(row));
  const uri = row.RRSApprovedDocPath!;
  return { name: documentName(uri).replace(/^\d+_/, ''), size: data.length, uri, data };
}
