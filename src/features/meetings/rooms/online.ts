/** The calls to those who hold online meetings, and what the user and the firm have there. */
import AppConstants from '@/core/AppConstants';
import { AppServices } from '@/core/client/AppServices';
import { now, readDate } from '@/core/dates';
import { readDevice, writeDevice } from '@/core/deviceStore';
import { log } from '@/core/log';
import { whileBusy } from '@/core/messages';
import { call } from '@/core/sending/call';
import { isRefused, statusOf } from '@/core/sending/result';
import type { CustomerSettings, ServiceResult } from '@/core/types';
import { recordsIn } from '@/core/useList';
import { getUserInfo } from '@/core/user';

import { providerOfKind, providers, type Provider } from './providers';
import type { ProviderLogin, ProviderToken } from './types';

const { PostRequestType, STORAGE_KEYS, VirtualRoomType } = AppConstants;
const rooms = { base: 'ConferenceURL', as: 'node' } as const;

const settings = () => readDevice<CustomerSettings>(STORAGE_KEYS.CustomerSettings);

/** Covers the app until it is done, unless the user does not wait for it. */
const covered = <T>(run: () => Promise<T>, isQuiet = false) => (isQuiet ? run() : whileBusy(run));

// What the firm has

/** Those with whom the firm has an account of its own. */
export async function offeredKinds() {
  const firm = await settings();
  return [
    firm?.ZoomMeetingAccessToken && VirtualRoomType.ZoomUs,
    firm?.AzureApplicationTenantId &&
      firm.AzureApplicationClientId &&
      firm.AzureApplicationClientSecret &&
      VirtualRoomType.MSTeam,
    firm?.GoToMeetingBasicToken && VirtualRoomType.GoToMeeting,
  ].filter((kind) => !!kind) as string[];
}

export const isOffered = async ({ kind }: Provider) => (await offeredKinds()).includes(kind);

export const getVirtualRoomSetupDetails = () =>
  call({
    ...rooms,
    get: 'employee/GetTVirtualroomAuthetication',
    query: ({ Employerid }) => ({ employerId: Employerid }),
    private: true,
  });

export const getVirtualRoomAuthenticationDetails = () =>
  call<(ProviderLogin & { MeetingType: string })[]>({
    ...rooms,
    get: 'employee/getVirtualRoomAuthenticationDetails',
    query: ({ Employerid, EmployeeID }) => ({ employerId: Employerid, employeeId: EmployeeID }),
    private: true,
  });

/** Lets the firm remember a login. */
export const insertVirtualRoomAuthenticationDetails = (login: ProviderLogin) =>
  call({
    ...rooms,
    post: 'employee/insertVirtualRoomAuthenticationDetails',
    body: ({ Employerid, EmployeeID }) => ({
      ...login,
      employerId: Employerid,
      employeeId: EmployeeID,
      loginUserID: EmployeeID,
    }),
    private: true,
    overlay: true,
  });

// Logins and tokens on the device. The sign-out forgets them; what comes after it is nobody's.

const keeper = () => {
  const user = getUserInfo();
  return async (key: string | undefined, value: object) => {
    if (key && user && getUserInfo()?.EmployeeID === user.EmployeeID) await writeDevice(key, value);
  };
};

export const readLogin = async ({ loginKey }: Provider) => (loginKey ? readDevice<ProviderLogin>(loginKey) : undefined);

export const writeLogin = ({ loginKey }: Provider, login: ProviderLogin | null) => keeper()(loginKey, login ?? {});

const oldest = 55;

/** The token with which a provider can be asked, if there is one that still holds. */
export async function freshToken({ tokenKey }: Provider) {
  const token = await readDevice<ProviderToken>(tokenKey);
  const age = token?.tokenReceivedTime ? now().diff(readDate(token.tokenReceivedTime, 'device'), 'minute') : 0;
  return token && age < oldest ? token.OAuthToken : undefined;
}

/** Gets a token with the login that the device has, and keeps it. A login that is refused is forgotten. */
export async function getOAuth2Token(kind: string): Promise<ServiceResult> {
  const provider = providerOfKind(kind);
  const keep = keeper();
  return covered(async () => {
    const [firm, login] = [await settings(), await readLogin(provider)];
    const asked = firm && login && tokenRequest(kind, firm);
    if (!asked) return Promise.reject();
    const body = { grant_type: 'password', ...asked.body, username: login.UserName, password: login.Password };
    const answer = await AppServices.sendExternalPostRequest(
      asked.url,
      asked.authorization,
      PostRequestType.URLEncoded,
      body,
    ).catch(async (refusal) => {
      if (isRefusedLogin(refusal)) await keep(provider.loginKey, {});
      throw refusal;
    });
    await keep(provider.tokenKey, {
      tokenReceivedTime: now().format('YYYY-MM-DD HH:mm:ss'),
      OAuthToken: `${kind === VirtualRoomType.MSTeam ? 'Bearer ' : ''}${answer.payload.access_token}`,
    });
    return answer;
  });
}

/** A lost connection says nothing about the login. */
export const isRefusedLogin = (refusal: unknown) => isRefused(refusal) || [400, 401, 403].includes(statusOf(refusal));

/** Nothing when the firm has no account there. */
function tokenRequest(kind: string, firm: CustomerSettings) {
  if (kind === VirtualRoomType.GoToMeeting) {
    const { GoToMeetingBasicToken: key } = firm;
    return key ? { url: AppConstants.GoToMeetingOAuthUrl, authorization: `Basic ${key}`, body: {} } : undefined;
  }
  const {
    AzureApplicationTenantId: tenant,
    AzureApplicationClientId: client_id,
    AzureApplicationClientSecret: client_secret,
  } = firm;
  if (kind !== VirtualRoomType.MSTeam || !tenant || !client_id || !client_secret) return undefined;
  return {
    url: AppConstants.MSTeamsOAuthUrl.replace('Tenant_id', encodeURIComponent(tenant)),
    authorization: undefined,
    body: { scope: AppConstants.MSTeamScopeUrl, client_id, client_secret },
  };
}

/** Whether a meeting can't be deleted by any further try: there is none, or a login that is not the user's has ended. */
export const isOutOfReach = (refusal: unknown, { loginKey }: Provider) =>
  statusOf(refusal) === 404 || (!loginKey && statusOf(refusal) === 401);

/** Zoom knows the firm, not its people. Without an account of the firm there is no token. */
export async function keepZoomToken() {
  const keep = keeper();
  const key = (await settings())?.ZoomMeetingAccessToken;
  await keep(STORAGE_KEYS.ZoomUsToken, key ? { OAuthToken: `bearer ${key}` } : {});
}

/** Takes over the logins that the firm remembers for the user, and gets tokens with them. */
export async function loadLogins() {
  const offered = await offeredKinds();
  await keepZoomToken();
  const own = providers.filter(({ kind, loginKey }) => loginKey && offered.includes(kind));
  if (!own.length) return;
  const keep = keeper();
  const { payload } = await getVirtualRoomAuthenticationDetails();
  await Promise.all(providers.map(({ loginKey }) => keep(loginKey, {})));
  for (const login of recordsIn(payload)) {
    const provider = own.find(({ kind }) => kind === login.MeetingType);
    if (!provider) continue;
    await keep(provider.loginKey, login);
    if (!(await freshToken(provider))) {
      getOAuth2Token(provider.kind).catch((refusal) => log(`No token from ${provider.name}`, refusal));
    }
  }
}

// Meetings

/** Whatever the token's age. */
const tokenOf = async ({ tokenKey }: Provider) => (await readDevice<ProviderToken>(tokenKey))?.OAuthToken;

/** A token that the provider itself refuses has ended early: the next try begins with a login. */
const forgetRefused = (provider: Provider) => {
  const keep = keeper();
  return async (refusal: unknown) => {
    if (provider.loginKey && statusOf(refusal) === 401) await keep(provider.tokenKey, {});
    throw refusal;
  };
};

export const getZoomUserDetails = async (): Promise<ServiceResult<{ id?: string }>> =>
  AppServices.sendExternalGetRequest(
    `${AppConstants.ZoomUsBaseUrl}users/me`,
    await tokenOf(providerOfKind(VirtualRoomType.ZoomUs)),
  );

export const createMeeting = (body: object, kind: string, zoomUserId = '') =>
  covered(async () => {
    const provider = providerOfKind(kind);
    const url = provider.newMeeting?.(zoomUserId) ?? provider.meetings;
    return AppServices.sendExternalPostRequest(url, await tokenOf(provider), PostRequestType.JSONBody, body).catch(
      forgetRefused(provider),
    );
  });

export const updateMeeting = (body: object, kind: string, meetingId: string | number, isQuiet?: boolean) =>
  covered(async () => {
    const provider = providerOfKind(kind);
    return AppServices.sendExternalUpdateRequest(
      provider.update,
      addressOf(provider, meetingId),
      await tokenOf(provider),
      PostRequestType.JSONBody,
      body,
    ).catch(forgetRefused(provider));
  }, isQuiet);

/** Rejects with `notLogin` when there is no token that still holds. */
export const deleteOnlineMeeting = (meetingId: string | number, kind: string, isQuiet?: boolean) =>
  covered(async () => {
    const provider = providerOfKind(kind);
    const token = await freshToken(provider);
    if (!token) throw { notLogin: true, type: kind };
    return AppServices.sendExternalDeleteRequest(addressOf(provider, meetingId), token).catch(forgetRefused(provider));
  }, isQuiet);

const addressOf = ({ meetings }: Provider, id: string | number) => `${meetings}/${encodeURIComponent(id)}`;
