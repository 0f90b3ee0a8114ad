import { base64Of } from '@/platform/base64';
import { fileExists, keepFile, keptFile, sendFile, viewFile } from '@/platform/files';
import { exchangeFile } from '@/platform/http';

import AppConstants from './AppConstants';
import { AppServices } from './client/AppServices';
import { processURL, type Base } from './client/processURL';
import { formatDate, now } from './dates';
import { fileType, trueName } from './fileTypes';
import { log } from './log';
import { showFlashMessage, whileBusy } from './messages';
import { at, call } from './sending/call';
import { failure, standIn } from './sending/result';
import { credentialOf, getUserInfo, type Credential } from './user';

export interface UploadedDocument {
  FileName: string;
  DocumentId: any;
  UploadedOn: string;
  IsDocumentUploaded: boolean;
  IsSizeExceeded: boolean;
}

export interface ServerDocument {
  base: Base;
  /** The path, its values escaped with `at`. */
  get: string;
  /** The name that the file gets; of a whole path only the last part counts. */
  name: string;
  as?: Credential;
  /** Shown while the document is on its way. */
  title?: string;
  /** Fetches it also when it was opened before: it may have changed. */
  anew?: boolean;
  /** Told when nothing on the device can show it, in the place of the usual words. */
  unviewable?: string;
}

export interface DocumentUpload {
  base: Base;
  /** The path, its values escaped with `at`. */
  post: string;
  /** The name under which it is sent; of a whole path only the last part counts. */
  name: string;
  /** Where the file lies on the device. */
  address: string;
  /** What the form calls the file, where that is not its name. */
  field?: string;
  as?: Credential;
}

const { ErrorCodes, ErrorMessage } = AppConstants;
const { failed, cantDetect, cantPreview } = AppConstants.ApplicationMessages.fileDownload;

/** A server's or a user's name for a file may hold folders and signs that a device does not take, or be missing. */
export function plainName(name: string | null) {
  const last = trueName(name ?? '')
    .split(/[\\/]/)
    .pop()!;
  // The last of these are halves of a sign: no address can hold one.
  return last.replace(/[\u0000-\u001f:*?"<>|\ud800-\udfff]/gu, '_').replace(/^\.*$/, 'document');
}

async function view(address: string, name: string, complaint: string, saves?: boolean) {
  try {
    await viewFile(address, fileType(name) ?? '*/*', saves);
  } catch (error) {
    log('No viewer took the file', error);
    showFlashMessage(complaint);
  }
}

let isSaving = false;

/** For "Download": on the page, the browser saves what this opens, where a tab would not know its name. */
export async function saving(open: () => unknown) {
  isSaving = true;
  try {
    await open();
  } finally {
    isSaving = false;
  }
}

/** Opens a document of one of the firm's services; it is downloaded when it is opened for the first time. */
export async function openDocument(document: ServerDocument) {
  const saves = isSaving;
  const name = plainName(document.name);
  const url = await processURL(AppConstants[document.base] + document.get).catch(() => ''); // offline: the user was told
  if (!url) return;
  let complaint = cantDetect;
  try {
    const kept = document.anew ? undefined : await keptFile(url, name);
    complaint = failed;
    const address = kept ?? (await download(url, name, document));
    await view(address, name, document.unviewable ?? cantPreview, saves);
  } catch (error) {
    log(complaint, error);
    showFlashMessage(complaint);
  }
}

/** Sends or fetches a file as the user. As with any other request, a credential that has run out is renewed first. */
async function asUser<Answer extends { status: number }>(
  as: Credential,
  exchange: (headers: Record<string, string>) => Promise<Answer>,
  isReplay = false,
): Promise<Answer> {
  const user = getUserInfo();
  const answer = await exchange(user ? credentialOf(user, as) : {});
  if (answer.status !== ErrorCodes.tokenExpire || !user) return answer;
  await AppServices.renewAfter(failure(answer.status, standIn(ErrorMessage.tokenExpire)), user, isReplay);
  return asUser(as, exchange, true);
}

async function contentOf(url: string, { as = 'secure+node' }: ServerDocument) {
  const owner = getUserInfo()?.EmployeeID;
  const { status, content } = await asUser(as, (headers) => exchangeFile({ method: 'GET', url, headers }));
  if (status !== 200) throw new Error(`The download was answered with ${status}`);
  if (getUserInfo()?.EmployeeID !== owner) throw new Error('Whoever asked for it has signed out');
  return content;
}

function download(url: string, name: string, document: ServerDocument) {
  return whileBusy(async () => {
    const content = await contentOf(url, document);
    return keepFile({ source: url, name, type: fileType(name) ?? '', content });
  }, document.title ?? 'Please wait...');
}

/** Opens a document that was uploaded with `uploadFile`. */
export const downloadFile = (base: Base, document: Pick<UploadedDocument, 'FileName' | 'DocumentId'>) =>
  openDocument({ base, get: at`Document/Download?documentId=${document.DocumentId}`, name: document.FileName });

/** An error whose message is for the user; `flashFailure` shows it too. */
const refusal = (Message: string) => Object.assign(new Error(Message), { payload: { Message } });

/** A document's content in Base64, for a copy. Rejects with an error whose message is for the user. */
export async function readDocument(document: ServerDocument) {
  try {
    const url = await processURL(AppConstants[document.base] + document.get);
    return await base64Of(await contentOf(url, document));
  } catch (error: any) {
    log(failed, error);
    throw error?.payload ? error : refusal(failed);
  }
}

/** Sends a file of the device and gives the answer as text. Rejects with an error whose message is for the user. */
export async function sendDocument({ base, post, address, field, as = 'secure+node', ...document }: DocumentUpload) {
  const name = plainName(document.name);
  const type = fileType(name) ?? fileType(address);
  try {
    if (!type || !(await fileExists(address))) throw refusal('File not found');
    const url = await processURL(AppConstants[base] + post);
    const { status, text } = await asUser(as, (headers) => sendFile({ url, headers, address, name, type, field }));
    if (status !== 200) throw new Error(`The upload was answered with ${status}`);
    return text;
  } catch (error: any) {
    log('Upload failed', error);
    throw error?.payload ? error : refusal('Upload failed');
  }
}

function idIn(answer: string) {
  try {
    const id = JSON.parse(answer);
    if (id && typeof id !== 'object') return id;
  } catch {
    // something else has answered in the place of the firm
  }
  throw refusal('Upload failed');
}

/** Uploads a file for a document list. The busy overlay is the caller's. */
export async function uploadFile(base: Base, fileName: string, address: string): Promise<UploadedDocument> {
  const post = at`Document/Upload?createdBy=${getUserInfo()?.EmployeeID}`;
  const answer = await sendDocument({ base, post, name: fileName, address });
  return {
    FileName: plainName(fileName),
    DocumentId: idIn(answer),
    UploadedOn: formatDate(now(), 'DD-MMM-YYYY, h:mm:ss a', 'device'),
    IsDocumentUploaded: true,
    IsSizeExceeded: false,
  };
}

/** Keeps a text or, with "base64", the bytes that it stands for. Resolves with the file's address, or none on failure. */
export async function saveFile(content: string, fileName: string, encoding: 'utf8' | 'base64' = 'utf8') {
  const keep = () => {
    const name = plainName(fileName);
    return keepFile({ source: 'saved', name, type: fileType(name) ?? '', content, encoding });
  };
  try {
    return await whileBusy(keep, 'Please wait...');
  } catch (error) {
    log("Can't save file", error);
  }
}

/** Opens a file that `saveFile` has kept. */
export async function openFile(address: string) {
  const complaint = 'Supporting application not found on device. Please install and try again.';
  const exists = await fileExists(address).catch((error) => log('The file cannot be looked for', error));
  if (exists) await view(address, address, complaint);
}

export const deleteFile = (documentId: string | number) =>
  call({ delete: at`Document/Delete?documentId=${documentId}`, base: 'NodeURL', as: 'node' });
