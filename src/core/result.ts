import AppConstants from './AppConstants';
import { trimHTML } from './trimHTML';
import type { ServiceResult } from './types';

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

/** All that the firm says in its answer; `messageOf` leaves out what it says in parentheses. */
export const wordsOf = (result: any, fallback: string = ErrorMessage.failed): string =>
  String(result?.payload?.Message ?? '').trim() || fallback;

/** What the answer says to the user. */
export function messageOf(result: any, fallback: string = ErrorMessage.failed) {
  const { payload } = result ?? {};
  return trimHTML(payload?.Message) || trimHTML(payload?.error_description) || fallback;
}

export const failure = (status: number, payload: unknown = { Message: ErrorMessage.failed }): ServiceResult =>
  withStatus({ type: 'FAILURE', payload }, status);
