import AppConstants from '../AppConstants';
import { AppServices } from '../client/AppServices';
import { mendAnswer } from '../client/mendAnswer';
import type { Base } from '../client/processURL';
import { noteSent, whileBusy } from '../messages';
import type { ServiceResult, UserInfo } from '../types';
import { getUserInfo, type Credential } from '../user';
import { notSent } from './result';

type Value = string | number | boolean | null | undefined;
/** A value, or how to get it from the signed-in user. */
type Given<T> = T | ((user: UserInfo) => T);

export interface Call {
  /** The path, in one of these three. */
  get?: Given<string>;
  post?: Given<string>;
  delete?: Given<string>;
  /** The firm's service; without one the path is a full address, and no credential of the user goes there. */
  base?: Base;
  /** Appended in this order. What is undefined is left out; null is sent as "null". */
  query?: Given<Record<string, Value>>;
  body?: Given<object>;
  /** One of `AppConstants.PostRequestType`; JSON when left out. */
  contentType?: string;
  headers?: Record<string, string>;
  /** What the service wants to see of the user. */
  as: Credential;
  /** Covers the app with "Loading", or with the text given, until the answer is there. */
  overlay?: boolean | string;
  /** Sent by POST, but lists show the same after it: whoever comes back to one then isn't kept waiting. */
  changesNothing?: boolean;
  /** Keeps address, body and answer out of the log: pay, documents, personal records. */
  private?: boolean;
  /** In milliseconds, where the usual minute is too long to wait. */
  timeLimit?: number;
}

/**
 * Asks one of the firm's services and settles with the answer as it came; a failure rejects. But a conflict (409) resolves
 * like a success, though the firm has changed nothing: whoever sends a form awaits `accepted(save(form))`, `sendOnce` or
 * `steps.do`, which refuse it. When nobody is signed in, only calls that need no credential are sent.
 */
export async function call<T = any>(request: Call): Promise<ServiceResult<T>> {
  const { base, as, overlay } = request;
  const user = getUserInfo();
  if (!user && as !== 'none') throw notSent('You are not signed in any more. Please sign in and try again.');
  const given = <V>(value: Given<V>): V => (value instanceof Function ? value(user!) : value);

  const isPost = request.post !== undefined;
  const path = given(request.get ?? request.post ?? request.delete ?? '');
  const send = async () => {
    const result = await AppServices.send({
      method: isPost ? 'POST' : request.delete !== undefined ? 'DELETE' : 'GET',
      url: withQuery((base ? AppConstants[base] : '') + path, given(request.query ?? {})),
      as,
      headers: request.headers,
      contentType: isPost ? (request.contentType ?? AppConstants.PostRequestType.JSONBody) : undefined,
      body: given(request.body ?? {}),
      isPrivate: request.private,
      timeLimit: request.timeLimit,
    });
    mendAnswer(result.payload);
    return result;
  };
  const onlyAsks = request.get !== undefined || request.changesNothing;
  const answer = overlay ? whileBusy(send, overlay === true ? undefined : overlay, onlyAsks) : send();
  if (onlyAsks) return answer;
  noteSent(); // people may go back before the answer
  return answer.finally(noteSent);
}

function withQuery(url: string, query: Record<string, Value>) {
  const given = Object.entries(query).filter(([, value]) => value !== undefined);
  if (!given.length) return url;
  return url + (url.includes('?') ? '&' : '?') + given.map(([name, value]) => `${name}=${escaped(value)}`).join('&');
}

/** A path whose values are escaped: at`Leave/Types/${id}`. The text around them goes out as it is written. */
export const at = (texts: TemplateStringsArray, ...values: Value[]) =>
  String.raw({ raw: texts }, ...values.map(escaped));

/** The services read commas, times and the slashes of a date as they are; any other slash would cut the value in two. */
const escaped = (value: Value) =>
  encodeURIComponent(wellFormed(String(value ?? null)))
    .replace(/%2C/g, ',')
    .replace(/%3A/g, ':')
    .replace(/^(\d\d?)%2F(\d\d?)%2F(\d{4})(?=%20|$)/, '$1/$2/$3');

/** Half an emoji, cut off by a length limit, cannot be sent. */
const wellFormed = (text: string) => text.replace(/[\uD800-\uDFFF]/gu, '\uFFFD');
