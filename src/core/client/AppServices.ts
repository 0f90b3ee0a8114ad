import AppConstants from '../AppConstants';
import { readDevice } from '../deviceStore';
import { Routes } from '../routes';
import { failure, notSent, statusOf, withStatus } from '../sending/result';
import { store, updateNavigation, updateUserInfo } from '../store';
import type { ServiceResult, UserInfo } from '../types';
import { clearUserInfo, credentialOf, getUserInfo, type Credential } from '../user';
import { wait } from '../wait';
import { ask, type OutgoingRequest } from './ask';
import { decryptText } from './cipher';
import { baseOf, processURL } from './processURL';

const { ErrorCodes, PostRequestType } = AppConstants;

type Headers = Record<string, string>;

interface ServiceRequest extends OutgoingRequest {
  /** A full address, or one that begins with one of the firm's services. */
  url: string;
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

/** Asks one of the firm's services. A request whose credential is refused is sent once more with a renewed one. */
async function send(request: ServiceRequest): Promise<ServiceResult> {
  const user = getUserInfo();
  const as = user && baseOf(request.url) ? request.as : 'none';
  const url = await processURL(request.url).catch(() => {
    throw notSent();
  });
  const headers = { ...request.headers, ...(user && credentialOf(user, as)) };
  const { status, payload } = await ask({ ...request, url, headers });

  if (successCodes.includes(status) || status === ErrorCodes.requestAlreadyDone) {
    // What one person may see must not be kept for the next one who signs in.
    const isForNobody = request.method === 'GET' && as !== 'none' && !isSamePerson(getUserInfo(), user!);
    if (isForNobody) throw failure(0);
    return withStatus({ responseStatus: status, type: 'SUCCESS', payload }, status);
  }
  if (status !== ErrorCodes.tokenExpire || !user || as === 'none') throw failure(status, payload);
  await renewAfter(failure(status, payload), user, request.isReplay);
  return send({ ...request, isReplay: true });
}

/**
 * After the user's credential was refused: renews it, unless that has happened meanwhile. Rejects when the request can't
 * be repeated, and leads to the sign-in when the session has ended.
 */
async function renewAfter(refusal: ServiceResult, user: UserInfo, isReplay = false) {
  const refused = withStatus({ responseStatus: statusOf(refusal), ...refusal }, statusOf(refusal));
  const mayRenew = await checkAuthEnabled();
  const isCurrent = getUserInfo() === user;
  if (isCurrent && (isReplay || !mayRenew)) logoutCurrentUser();
  if (isReplay) throw refused;
  if (isCurrent && !mayRenew) throw refusal;
  if (isCurrent || renewal) {
    await renew(user).catch(() => {
      throw refused;
    });
  }
  if (!isSamePerson(getUserInfo(), user)) throw refused; // signed out meanwhile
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
    const isRefused = result.payload?.error === 'invalid_grant' || statusOf(result) === ErrorCodes.tokenExpire;
    const isUnreadable = result instanceof Error; // the saved password
    if ((isRefused || isUnreadable) && getUserInfo() === user) logoutCurrentUser();
    throw result;
  });
  if (getUserInfo() !== user) throw failure(0); // signed out meanwhile
  store.dispatch(updateUserInfo(renewed));
  await wait(1000); // until all services know the new credentials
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
async function askOutside(token: string | undefined, given: Headers = {}, request: OutgoingRequest) {
  const headers = { ...given, ...(token && { Authorization: token }) };
  const { status, payload } = await ask({ ...request, headers });
  if (!successCodes.includes(status)) throw failure(status, payload);
  return withStatus<ServiceResult>({ type: 'SUCCESS', payload }, status);
}

type Plain = (url: string, token?: string, headers?: Headers) => Promise<ServiceResult>;
type WithBody = (
  url: string,
  token: string | undefined,
  /** One of `AppConstants.PostRequestType`. */
  contentType: string,
  body: object,
  headers?: Headers,
) => Promise<ServiceResult>;

interface Client {
  /** What `call` uses, and with it all that ask the firm's services. */
  send: typeof send;
  /** For what does not go through `send`, as files. */
  renewAfter: typeof renewAfter;
  signIn: typeof signIn;
  getUserTokens: typeof getUserTokens;
  sendGetRequest: Plain;
  sendPostRequest: WithBody;
  sendDeleteRequest: Plain;
  sendExternalGetRequest: Plain;
  sendExternalPostRequest: WithBody;
  sendExternalUpdateRequest: (method: 'PUT' | 'PATCH', ...given: Parameters<WithBody>) => Promise<ServiceResult>;
  sendExternalDeleteRequest: Plain;
}

/** The app's one HTTP client. Everything settles with a `ServiceResult`. */
export const AppServices: Client = {
  send,
  renewAfter,
  signIn,
  getUserTokens,
  sendGetRequest: (url, token, headers) => sendWith(token, headers, { method: 'GET', url }),
  sendPostRequest: (url, token, contentType, body, headers) =>
    sendWith(token, headers, { method: 'POST', url, contentType, body }),
  sendDeleteRequest: (url, token, headers) => sendWith(token, headers, { method: 'DELETE', url }),
  sendExternalGetRequest: (url, token, headers) => askOutside(token, headers, { method: 'GET', url }),
  sendExternalPostRequest: (url, token, contentType, body, headers) =>
    askOutside(token, headers, { method: 'POST', url, contentType, body }),
  sendExternalUpdateRequest: (method, url, token, contentType, body, headers) =>
    askOutside(token, headers, { method, url, contentType, body }),
  sendExternalDeleteRequest: (url, token, headers) => askOutside(token, headers, { method: 'DELETE', url }),
};
