import AppConstants from '@/core/AppConstants';
import { AppServices } from '@/core/client/AppServices';
import { readDevice, writeDevice } from '@/core/deviceStore';
import { failure } from '@/core/sending/result';
import { store, updateUserInfo } from '@/core/store';

import { deleteOnlineMeeting, freshToken, getOAuth2Token } from './online';
import { providerOfKind } from './providers';

const { CustomerSettings, GoToMeetingDetails, MSTeamDetails, MSTeamToken } = AppConstants.STORAGE_KEYS;
jest.replaceProperty(AppConstants, 'MSTeamsOAuthUrl', 'https://id/Tenant_id/oauth2/v2.0/token');
const teams = providerOfKind('ms_team');
const post = jest.spyOn(AppServices, 'sendExternalPostRequest');
const remove = jest.spyOn(AppServices, 'sendExternalDeleteRequest');
const minutesAgo = (minutes: number) => ({ now: new Date(2026, 5, 10, 10, minutes) });

beforeEach(async () => {
  jest.useFakeTimers(minutesAgo(0));
  store.dispatch(updateUserInfo({ EmployeeID: 7, Employerid: 31 } as any));
  await writeDevice(CustomerSettings, {
    AzureApplicationTenantId: 'harbour',
    AzureApplicationClientId: 'app',
    AzureApplicationClientSecret: 'key',
  });
  await writeDevice(MSTeamToken, {});
  await writeDevice(MSTeamDetails, { UserName: 'noor@x.example', Password: 'pier' });
  post.mockReset().mockResolvedValue({ type: 'SUCCESS', payload: { access_token: 'abc' } });
  remove.mockReset().mockResolvedValue({ type: 'SUCCESS', payload: {} });
});

test('a token is got from the firm’s own tenant, and holds for less than 55 minutes', async () => {
  await getOAuth2Token('ms_team');
  const [url, authorization, , body] = post.mock.lastCall!;
  expect([url, authorization]).toEqual(['https://id/harbour/oauth2/v2.0/token', undefined]);
  expect(Object.entries(body).map((pair) => pair.join('='))).toEqual([
    'grant_type=password',
    `scope=${AppConstants.MSTeamScopeUrl}`,
    'client_id=app',
    'client_secret=key',
    'username=noor@x.example',
    'password=pier',
  ]);
  jest.setSystemTime(minutesAgo(54).now);
  await deleteOnlineMeeting('M1', 'ms_team');
  expect(remove).toHaveBeenCalledWith(expect.stringMatching(/events\/M1$/), 'Bearer abc');
  jest.setSystemTime(minutesAgo(55).now);
  await expect(deleteOnlineMeeting('M1', 'ms_team')).rejects.toEqual({ notLogin: true, type: 'ms_team' });
  expect(remove).toHaveBeenCalledTimes(1);
});

test('a token that the provider refuses is not tried again', async () => {
  await getOAuth2Token('ms_team');
  remove.mockRejectedValue(failure(401));
  await expect(deleteOnlineMeeting('M1', 'ms_team')).rejects.toMatchObject({ type: 'FAILURE' });
  await expect(deleteOnlineMeeting('M1', 'ms_team')).rejects.toEqual({ notLogin: true, type: 'ms_team' });
});

test.each([
  ['refused is forgotten', failure(400, { error_description: 'Wrong password' }), undefined],
  ['got no answer stays', failure(0), { UserName: 'noor@x.example', Password: 'pier' }],
])('a login that %s', async (_case, refusal, left) => {
  post.mockRejectedValue(refusal);
  await expect(getOAuth2Token('ms_team')).rejects.toBe(refusal);
  expect(await readDevice(MSTeamDetails)).toEqual(left);
});

test('a token that comes after the user has signed out is nobody’s', async () => {
  post.mockImplementation(async () => {
    store.dispatch(updateUserInfo(null));
    return { type: 'SUCCESS', payload: { access_token: 'abc' } };
  });
  await getOAuth2Token('ms_team');
  expect(await freshToken(teams)).toBeUndefined();
});

test('without an account of the firm or a login nothing is sent', async () => {
  await writeDevice(GoToMeetingDetails, { UserName: 'noor@x.example', Password: 'pier' });
  await expect(getOAuth2Token('gotomeeting')).rejects.toBeUndefined();
  await writeDevice(MSTeamDetails, {});
  await expect(getOAuth2Token('ms_team')).rejects.toBeUndefined();
  expect(post).not.toHaveBeenCalled();
});
