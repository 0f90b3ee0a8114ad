import AppConstants from '../AppConstants';
import { trimHTML } from '../text/trimHTML';
import type { ServiceResult } from '../types';

const { ErrorCodes, ErrorMessage } = AppConstants;

/** Kept beside the results, since most of them don't tell it. */
const statuses = new WeakMap<object, number>();

export function withStatus<R extends ServiceResult>(result: R, status: number): R {
  statuses.set(result, status);
  return result;
}

/** The HTTP status of the answer; 0 when there was none. */
export const statusOf = (result: any): number => statuses.get(result) ?? result?.responseStatus ?? 0;

/** Whether the firm did what it was asked to: a conflict resolves like a success, but changed nothing. */
export const isAccepted = (result: any) =>
  result?.type === 'SUCCESS' && statusOf(result) !== ErrorCodes.requestAlreadyDone;

/** What stands in the place of words that the firm has not sent. */
const standIns = new WeakSet<object>();

export function standIn(Message: string) {
  const payload = { Message };
  standIns.add(payload);
  return payload;
}

/** Whether the firm itself has said anything: an empty answer, or a text, may come from whoever stands in between. */
export const isFromFirm = ({ payload }: any) =>
  typeof payload === 'object' && payload !== null && !standIns.has(payload) && Object.keys(payload).length > 0;

/**
 * Whether the firm has looked at what it was sent and says no. What is refused so can be forgotten; all else may be about
 * the way there, the credential or the moment, and is worth another try.
 */
export function isRefused(result: any) {
  const status = statusOf(result);
  return status >= 400 && status < 500 && !passing.includes(status) && isFromFirm(result) && !!wordsOf(result, '');
}

const passing = [401, 404, 407, 408, 429];

/** All that the firm says in its answer; `messageOf` leaves out what it says in parentheses. */
export const wordsOf = (result: any, fallback: string = ErrorMessage.failed): string =>
  String(result?.payload?.Message ?? '').trim() || fallback;

const wholes = new WeakSet<object>();

/** For a call whose answer is told to the user whole, with what stands in parentheses: `inFull(call(…))`. */
export async function inFull<Result extends object>(answer: Promise<Result>) {
  const mark = (result: Result) => {
    wholes.add(Object(result));
    return result;
  };
  return answer.then(mark, (refusal) => {
    throw mark(refusal);
  });
}

/** What the answer says to the user. */
export function messageOf(result: any, fallback: string = ErrorMessage.failed) {
  if (wholes.has(result)) return wordsOf(result, fallback);
  const { payload } = result ?? {};
  return trimHTML(payload?.Message) || trimHTML(payload?.error_description) || fallback;
}

export const failure = (status: number, payload: unknown = standIn(ErrorMessage.failed)): ServiceResult =>
  withStatus({ type: 'FAILURE', payload }, status);

const unsent = new WeakSet<object>();

export const offlineWords = 'Your device is offline. Please connect to internet and retry.';

/** For what never went out, mostly since the device is offline. Whoever tells why it failed says the same, and so once. */
export function notSent(words = offlineWords) {
  const result = failure(0, standIn(words));
  unsent.add(result);
  return result;
}

export const wasNotSent = (result: any) => unsent.has(result);

/** Whether no answer has come at all, so that nobody knows what became of it: people are told so. */
export const isUnanswered = (result: any) => !statusOf(result) && !wasNotSent(result);

/**
 * Whether it may be stored although it failed, so that one has to look before it is sent again: without an answer, and
 * also after a fault of the firm, which may have come later. A refusal is certain, and so is the end of the session.
 */
export const isUncertain = (result: any) =>
  !isRefused(result) && !wasNotSent(result) && statusOf(result) !== ErrorCodes.tokenExpire;

/**
 * Whether nobody has said what became of it, so that a look at how it stands now may tell. What the firm says itself is
 * told, and so is a bare refusal: a colleague may have settled it the other way.
 */
export const isLost = (result: any) =>
  !wasNotSent(result) && !isFromFirm(result) && Math.floor(statusOf(result) / 100) !== 4;

/** For services that have done nothing when their answer is empty: `accepted(send(body).then(ifAnswered))`. */
export const ifAnswered = (result: ServiceResult) => (result.payload ? result : failure(200, null));
