import { exchange } from '@/platform/http';

import AppConstants from './AppConstants';
import { decryptText } from './cipher';
import { readDevice } from './deviceStore';
import { logExchange } from './log';
import { baseOf, processURL } from './processURL';
import { failure, statusOf, withStatus } from './result';
import { Routes } from './routes';
import { store, updateNavigation, updateUserInfo } from './store';
import type { ServiceResult, UserInfo } from './types';
import { clearUserInfo, credentialOf, getUserInfo, type Credential } from './user';

const { ErrorCodes, ErrorMessage, PostRequestType, SuccessMessage } = AppConstants;

type Headers = Record<string, string>;

interface OutgoingRequest {
  method: string;
  /** A full address, or one that begins with one of the firm's services. */
  url: string;
  headers?: Headers;
  contentType?: string;
  body?: any;
  /** Keeps body and answer out of the log. */
  isPrivate?: boolean;
}

interface ServiceRequest extends OutgoingRequest {
  /** What it shows of the user; a replay shows the renewed one of the same kind. */
  as: Credential;
  isReplay?: boolean;
}

/** What the app knows of the user before and after signing in: enough to sign in again. */
export type Identity = Pick<
  UserInfo,
  'UserName' | 'DeviceId' | 'DeviceInfo' | 'CustomerNumber' | 'UserPassword' | 'Office365Token'
>;

const successCodes: number[] = Object.values(AppConstants.SuccessCodes);

const statusTexts: Record<number, string> = {
  [ErrorCodes.requestFailed]: ErrorMessage.requestFailed,
  [ErrorCodes.tokenExpire]: ErrorMessage.tokenExpire,
  [ErrorCodes.notFound]: ErrorMessage.notFound,
};

function payloadOf(status: number, text: string) {
  const isGood = status >= 200 && status < 300;
  let json;
  try {
    json = JSON.parse(text);
  } catch {
    if (isGood) return { Message: SuccessMessage.success };
  }
  if (isGood || json?.Message || json?.error_description) return json;
  return { Message: statusTexts[status] ?? ErrorMessage.failed };
}

/** `encodeURIComponent` for both sides, since the services don't read "+" as a blank. */
const formEncoded = (body: object) =>
  Object.entries(body)
    .filter(([, value]) => value !== undefined)
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&');

function encoded(contentType: string, body: any): BodyInit {
  if (contentType === PostRequestType.OctetStream) return body.data;
  return contentType === PostRequestType.JSONBody ? JSON.stringify(body) : formEncoded(body);
}

/** One question and its answer; rejects with the failure envelope when there is no answer. */
async function ask({ method, url, headers, contentType, body = {}, isPrivate }: OutgoingRequest) {
  const sent = { ...headers, ...(contentType && { 'Content-Type': contentType, Accept: contentType }) };
  const note = { method, url, headers: sent, contentType, body, isPrivate };
  try {
    // On the page any other address would reach the page's own server.
    if (!/^https?:\/\//i.test(url)) throw new Error('This is not a full address');
    const answer = await exchange({ method, url, headers: sent, body: contentType && encoded(contentType, body) });
    const payload = payloadOf(answer.status, answer.text);
    logExchange({ ...note, status: answer.status, answer: payload });
    return { status: answer.status, payload };
  } catch (error) {
    logExchange({ ...note, status: 0, answer: error });
    throw failure(0);
  }
}

/** Asks one of the firm's services. A request whose credential is refused is sent once more with a renewed one. */
async function send(request: ServiceRequest): Promise<ServiceResult> {
  const user = getUserInfo();
  const as = user && baseOf(request.url) ? request.as : 'none';
  const url = await processURL(request.url).catch(() => {
    throw failure(0);
  });
  const headers = { ...request.headers, ...(user && credentialOf(user, as)) };
  const { status, payload } = await ask({ ...request, url, headers });

  if (successCodes.includes(status) || status === ErrorCodes.requestAlreadyDone) {
    return withStatus({ responseStatus: status, type: 'SUCCESS', payload }, status);
  }
  if (status !== ErrorCodes.tokenExpire || !user || as === 'none') throw failure(status, payload);
  return sendAgain(request, user, failure(status, payload));
}

/** After the user's credential was refused: renews it, unless that has happened meanwhile, and repeats the request. */
async function sendAgain(request: ServiceRequest, user: UserInfo, refusal: ServiceResult) {
  const refused = withStatus({ responseStatus: statusOf(refusal), ...refusal }, statusOf(refusal));
  const mayRenew = await checkAuthEnabled();
  const isCurrent = getUserInfo() === user;
  if (isCurrent && (request.isReplay || !mayRenew)) logoutCurrentUser();
  if (request.isReplay) throw refused;
  if (isCurrent && !mayRenew) throw refusal;
  if (isCurrent) {
    await renew(user).catch(() => {
      throw refused;
    });
  }
  if (!isSamePerson(getUserInfo(), user)) throw refused; // signed out meanwhile
  return send({ ...request, isReplay: true });
}

const isSamePerson = (one: UserInfo | null, other: UserInfo) =>
  one?.UserID === other.UserID && one.Employerid === other.Employerid;

/** With biometric unlock on, the user stays signed in for good. */
async function checkAuthEnabled() {
  const unlock = await readDevice(AppConstants.STORAGE_KEYS.TouchIdEnabled);
  return unlock?.status === AppConstants.BooleanStatus.Enabled;
}

let renewal: Promise<void> | undefined;

/** Signs the user in again without a word; all who ask meanwhile get the same answer. */
function renew(user: UserInfo) {
  renewal ??= authenticateUser(user).finally(() => {
    renewal = undefined;
  });
  return renewal;
}

async function authenticateUser(user: UserInfo) {
  const renewed = await signIn(user).catch((result) => {
    const isRefused = result?.payload?.error === 'invalid_grant' || statusOf(result) === ErrorCodes.tokenExpire;
    if (isRefused && getUserInfo() === user) logoutCurrentUser();
    throw result;
  });
  if (getUserInfo() !== user) throw failure(0); // signed out meanwhile
  store.dispatch(updateUserInfo(renewed));
  await new Promise((resolve) => setTimeout(resolve, 1000));
}

function logoutCurrentUser() {
  clearUserInfo(() => {
    if (!getUserInfo()) store.dispatch(updateNavigation(Routes.Login));
  });
}

/** Signs in with the firm and resolves with the user's record, which it does not store. */
async function signIn(identity: Identity): Promise<UserInfo> {
  const { UserName, DeviceId, DeviceInfo, CustomerNumber, UserPassword, Office365Token } = identity;
  const result = await send({
    method: 'POST',
    url: `${AppConstants.BaseURL}login`,
    as: 'none',
    headers: Office365Token ? { 'AzureAD-Token': Office365Token } : {},
    contentType: PostRequestType.TextBody,
    body: {
      grant_type: 'password',
      username: UserName,
      deviceId: DeviceId,
      deviceType: DeviceInfo,
      ...(!Office365Token && { password: decryptText(UserPassword) }),
      ...(CustomerNumber && { customerNumber: CustomerNumber }),
    },
    isPrivate: true,
  });
  const { payload } = result;
  if (payload?.error) throw result;
  if (!payload?.access_token) throw failure(statusOf(result));
  return getUserTokens({
    ...payload,
    ...{ UserName, DeviceId, DeviceInfo, CustomerNumber, UserPassword, Office365Token },
    Authorization: `${payload.token_type} ${payload.access_token}`,
  });
}

/** The same record, completed with the two credentials that are derived from the main one. */
async function getUserTokens(user: UserInfo): Promise<UserInfo> {
  const token = async (service: string) => {
    const result = await send({
      method: 'POST',
      url: `${AppConstants.BaseURL}login/${service}/${user.EmployeeID}`,
      as: 'none',
      headers: { Authorization: user.Authorization },
      contentType: PostRequestType.URLEncoded,
      isPrivate: true,
    });
    if (typeof result.payload !== 'string') throw failure(statusOf(result));
    return result.payload;
  };
  const nodeToken = `${user.token_type} ${await token('GetJWTToken')}`;
  return {
    ...user,
    NodeAuthorization: nodeToken[0].toUpperCase() + nodeToken.slice(1),
    SecureAuthorization: await token('GetSecureToken'),
  };
}

const credentials: Credential[] = ['main', 'node', 'secure', 'secure+node'];

/** For callers that bring a credential of the user along: finds out which it is, so that it can be renewed. */
function sendWith(token: string | undefined, given: Headers = {}, request: OutgoingRequest) {
  const headers: Headers = { ...given, ...(token && { Authorization: token }) };
  const user = getUserInfo();
  for (const as of user ? credentials : []) {
    const carried = Object.entries(credentialOf(user!, as));
    if (!carried.every(([name, value]) => headers[name] === value)) continue;
    for (const [name] of carried) delete headers[name];
    return send({ ...request, headers, as });
  }
  return send({ ...request, headers, as: 'none' });
}

/** Asks somebody other than the firm's services: nothing is renewed, and a conflict is a failure. */
async function askOutside(token: string | undefined, headers: Headers = {}, request: OutgoingRequest) {
  const { status, payload } = await ask({
    ...request,
    headers: { ...headers, ...(token && { Authorization: token }) },
  });
  if (!successCodes.includes(status)) throw failure(status, payload);
  return withStatus<ServiceResult>({ type: 'SUCCESS', payload }, status);
}

/**
 * The app's one HTTP client. Everything settles with a `ServiceResult`. Services of the firm are asked through `call`,
 * which uses `send`.
 */
export const AppServices = {
  send,
  signIn,
  getUserTokens,

  sendGetRequest: (url: string, token?: string, headers?: Headers) => sendWith(token, headers, { method: 'GET', url }),
  sendPostRequest: (url: string, token: string | undefined, contentType: string, body: object, headers?: Headers) =>
    sendWith(token, headers, { method: 'POST', url, contentType, body }),
  sendDeleteRequest: (url: string, token?: string, headers?: Headers) =>
    sendWith(token, headers, { method: 'DELETE', url }),

  sendExternalGetRequest: (url: string, token?: string, headers?: Headers) =>
    askOutside(token, headers, { method: 'GET', url }),
  sendExternalPostRequest: (
    url: string,
    token: string | undefined,
    contentType: string,
    body: object,
    headers?: Headers,
  ) => askOutside(token, headers, { method: 'POST', url, contentType, body }),
  sendExternalUpdateRequest: (
    method: 'PUT' | 'PATCH',
    url: string,
    token: string | undefined,
    contentType: string,
    body: object,
    headers?: Headers,
  ) => askOutside(token, headers, { method, url, contentType, body }),
  sendExternalDeleteRequest: (url: string, token?: string, headers?: Headers) =>
    askOutside(token, headers, { method: 'DELETE', url }),
};
