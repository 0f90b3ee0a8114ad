import { exchange } from '@/platform/http';

import AppConstants from '../AppConstants';
import { log, logExchange } from '../log';
import { failure, isFromFirm, standIn } from '../sending/result';

const { ErrorCodes, ErrorMessage, PostRequestType, SuccessMessage } = AppConstants;

export interface OutgoingRequest {
  method: string;
  url: string;
  headers?: Record<string, string>;
  contentType?: string;
  body?: any;
  /** Keeps address, body and answer out of the log. */
  isPrivate?: boolean;
  /** In milliseconds, where the usual minute is too long to wait. */
  timeLimit?: number;
}

const statusTexts: Record<number, string> = {
  [ErrorCodes.requestFailed]: ErrorMessage.requestFailed,
  [ErrorCodes.tokenExpire]: ErrorMessage.tokenExpire,
  [ErrorCodes.notFound]: ErrorMessage.notFound,
};

function payloadOf(status: number, text: string, isPrivate?: boolean) {
  const isGood = status >= 200 && status < 300;
  let json;
  try {
    json = JSON.parse(text);
  } catch {
    if (isGood) return standIn(SuccessMessage.success);
  }
  if (isGood || json?.Message || json?.error_description) return json;
  log(`Error from API with response code: ${status}`, isPrivate ? '' : (json ?? text));
  return standIn(statusTexts[status] ?? ErrorMessage.failed);
}

/** `encodeURIComponent` for both sides, since the services don't read "+" as a blank. */
const formEncoded = (body: object) =>
  Object.entries(body)
    .filter(([, value]) => value !== undefined)
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&');

function encoded(contentType: string, body: any): XMLHttpRequestBodyInit {
  if (contentType === PostRequestType.OctetStream) return body.data;
  return contentType === PostRequestType.JSONBody ? JSON.stringify(body) : formEncoded(body);
}

/** One question and its answer; rejects with the failure envelope when there is no answer. */
export async function ask(request: OutgoingRequest) {
  const { method, url, headers, contentType, body = {}, isPrivate, timeLimit } = request;
  const sent = { ...headers, ...(contentType && { 'Content-Type': contentType, Accept: contentType }) };
  const note = { method, url, headers: sent, contentType, body, isPrivate };
  try {
    const content = contentType && encoded(contentType, body);
    const { status, text } = await exchange({ method, url, headers: sent, body: content }, timeLimit);
    // A web page is no answer: the service is down, or somebody's wireless network wants the user to sign in.
    const isPage = status < 300 && text.trimStart().startsWith('<');
    const payload = payloadOf(isPage ? 0 : status, text, isPrivate);
    logExchange({ ...note, status, answer: payload });
    // Nor is it one when the server in front of the service has got none: it may be done all the same.
    const isCutOff = (status === 502 || status === 504) && !isFromFirm({ payload });
    return { status: isPage || isCutOff ? 0 : status, payload };
  } catch (error) {
    logExchange({ ...note, status: 0, answer: error });
    throw failure(0);
  }
}
