import { openDocument } from '@/core/files';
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

/** Opens the document that came with a requisition. Another one may have taken its place. */
export function openSupportDocument({ RRSId, EmployerId, RRSApprovedDocPath }: Documented) {
  const user = getUserInfo();
  const of = at`rrsId=${RRSId}&employerId=${EmployerId}&employeeId=${user?.EmployeeID}&rrsStatus=${user?.RoleName}`;
  return openDocument({
    base: 'NodeURL',
    as: 'node cookie',
    get: `recruitment/download?documentType=RecruitmentManagement&${of}`,
    name: documentName(RRSApprovedDocPath),
    title: 'Loading',
    anew: true,
    unviewable: 'No app associated with this document type',
  });
}
