import { send } from '@/platform/send';

import { writeDevice } from '../deviceStore';
import { countSent } from '../messages';
import { at, call } from '../sending/call';
import { isUnanswered, isUncertain, statusOf } from '../sending/result';
import { store, updateNavigation, updateOrganization, updateUserInfo } from '../store';
import type { Organization, UserInfo } from '../types';
import { clearUserInfo, getUserInfo } from '../user';
import { AppServices } from './AppServices';
import { encryptText } from './cipher';

jest.mock('@/platform/send', () => ({ send: jest.fn() }));

const host = 'https://firm.test/';
const hosts = { BaseURL: `${host}main/`, NodeURL: `${host}node/`, TrainingURL: `${host}training/` } as Organization;

const user = {
  ...{ access_token: 'old', token_type: 'bearer', EmployeeID: 7, Employerid: 3, UserID: 'u7' },
  ...{ UserName: 'meera', DeviceId: 'd1', DeviceInfo: 'Mobile', CustomerNumber: '100', Office365Token: null },
  UserPassword: encryptText('pässword&1'),
  ...{ Authorization: 'bearer old', NodeAuthorization: 'Bearer old-node', SecureAuthorization: 'Secure=old' },
} as UserInfo;

interface Sent {
  method: string;
  path: string;
  headers: Record<string, string>;
  body?: string;
}
type Answer = [status: number, body?: unknown];

let sent: Sent[] = [];
/** What the firm answers; services that are not named answer by whether they are shown a new credential. */
let answers: Record<string, Answer> = {};

const signingIn: Record<string, Answer> = {
  'main/login': [200, { ...user, access_token: 'new', UserPassword: undefined }],
  'main/login/GetJWTToken/7': [200, 'new-node'],
  'main/login/GetSecureToken/7': [200, 'Secure=new'],
};

const paths = () => sent.map((request) => request.path);

beforeEach(async () => {
  jest.useFakeTimers();
  sent = [];
  answers = { ...signingIn };
  jest.mocked(send).mockImplementation(async ({ url, method, headers, body }): Promise<any> => {
    const path = url.replace(host, '');
    sent.push({ method, path, headers, body: body as string });
    await (path.includes('slow') ? new Promise((resolve) => setTimeout(resolve, 500)) : Promise.resolve());
    const isNew = /new/.test(headers.Authorization ?? headers.cookie);
    const [status, answer] = answers[path] ?? (isNew ? [200, { path }] : [401]);
    const text = typeof answer === 'object' || path.includes('Token') ? JSON.stringify(answer) : answer;
    return { status, type: '', content: text ?? '' };
  });
  store.dispatch(updateOrganization(hosts));
  store.dispatch(updateUserInfo(user));
  store.dispatch(updateNavigation('Application'));
  await writeDevice('TouchIdEnabled', { status: 'ENABLED' });
});

/** Lets all answers come in, and the waits between them pass. */
async function settled<T>(...requests: Promise<T>[]) {
  const all = Promise.allSettled(requests);
  await jest.advanceTimersByTimeAsync(3000);
  return all;
}

const getLeave = () => call({ get: 'leave', base: 'BaseURL', as: 'main' });

describe('what an answer becomes', () => {
  const failed = 'Something went wrong. Please try again.';
  test.each<[status: number, body: unknown, type: string, payload: unknown]>([
    [200, [1], 'SUCCESS', [1]],
    [204, undefined, 'SUCCESS', { Message: 'Request processed successfully.' }],
    [409, { Message: 'Punched already' }, 'SUCCESS', { Message: 'Punched already' }],
    [206, [1], 'FAILURE', [1]],
    [400, undefined, 'FAILURE', { Message: 'Request failed. Please try again.' }],
    [400, { error: 'e', error_description: 'Wrong' }, 'FAILURE', { error: 'e', error_description: 'Wrong' }],
    [404, '<html>', 'FAILURE', { Message: 'Data not found. Please try again.' }],
    [500, { detail: 'stack' }, 'FAILURE', { Message: failed }],
    [502, { Message: 'The ledger is closed' }, 'FAILURE', { Message: 'The ledger is closed' }],
  ])('%i with %j is a %s', async (status, body, type, payload) => {
    answers['main/leave'] = [status, body];
    const [{ value, reason }] = (await settled(getLeave())) as any[];
    expect(value ?? reason).toEqual({ type, payload, ...(type === 'SUCCESS' && { responseStatus: status }) });
    expect(statusOf(value ?? reason)).toBe(status);
  });

  test.each<Answer>([
    [200, '<html>Under maintenance</html>'],
    [502, '<html>Bad Gateway</html>'],
    [504, undefined],
  ])('%i with %j is no answer', async (...answer) => {
    answers['main/leave'] = answer;
    const [{ reason }] = (await settled(getLeave())) as any[];
    expect(reason).toEqual({ type: 'FAILURE', payload: { Message: failed } });
    expect(isUnanswered(reason)).toBe(true);
  });

  test('nothing is sent to an address that is not complete', async () => {
    store.dispatch(updateOrganization({ ...hosts, BaseURL: '' }));
    const [{ reason }] = (await settled(getLeave())) as any[];
    expect(reason).toEqual({ type: 'FAILURE', payload: { Message: failed } });
    expect([statusOf(reason), sent]).toEqual([0, []]);
  });
});

test('what is asked for after the session has ended is not taken for sent', async () => {
  store.dispatch(updateUserInfo(null));
  const [{ reason }] = (await settled(getLeave())) as any[];
  expect([isUncertain(reason), sent]).toEqual([false, []]);
});

test('values are escaped, and ids, dates and lists look as they are', async () => {
  answers['node/x/a%26b%3F%2F..%2Fc/01/02/2026 10:30/b1%2F2c/7,8?q=%23%25&last=null'] = [200, 1];
  const path = at`x/${'a&b?/../c'}/${'01/02/2026'} 10:30/${'b1/2c'}/${'7,8'}`;
  await settled(call({ get: path, base: 'NodeURL', as: 'none', query: { q: '#%', left: undefined, last: null } }));
  expect(paths()).toEqual(Object.keys(answers).slice(-1));
});

test('what one person has asked for does not reach the next one', async () => {
  answers['main/slow'] = [200, ['right']];
  const rights = call({ get: 'slow', base: 'BaseURL', as: 'main' });
  await jest.advanceTimersByTimeAsync(100);
  store.dispatch(updateUserInfo({ ...user, EmployeeID: 8, UserID: 'u8' }));
  expect(await settled(rights)).toMatchObject([{ status: 'rejected' }]);
});

test('lists hear of what may change them, before it is done and after', async () => {
  const before = countSent();
  const node = { base: 'NodeURL', as: 'node' } as const;
  void settled(call({ ...node, get: 'list' }), call({ ...node, post: 'search', changesNothing: true }));
  expect(countSent()).toBe(before);
  const deciding = settled(call({ ...node, post: 'decide' }));
  expect(countSent()).toBe(before + 1);
  await deciding;
  expect(countSent()).toBe(before + 2);
});

describe('a credential that has run out', () => {
  test('is renewed once for all requests, each of which is repeated with its own kind', async () => {
    const results = await settled(
      getLeave(),
      call({ post: 'task', base: 'NodeURL', as: 'node', body: { a: 1 } }),
      call({ get: 'course', base: 'TrainingURL', as: 'secure+node' }),
      AppServices.sendGetRequest('application_url_trainingquiz', '', { cookie: user.SecureAuthorization }),
    );
    expect(results.map((result) => result.status)).toEqual(Array(4).fill('fulfilled'));
    expect(paths().filter((path) => path.startsWith('main/login'))).toEqual(Object.keys(signingIn));
    expect(sent.find(({ path }) => path === 'main/login')).toMatchObject({
      headers: { 'Content-Type': 'text/plain', Accept: 'text/plain' },
      body: 'grant_type=password&username=meera&deviceId=d1&deviceType=Mobile&password=p%C3%A4ssword%261&customerNumber=100',
    });
    expect(sent.slice(-4).map(({ headers, body }) => [headers.Authorization ?? headers.cookie, body])).toEqual([
      ['bearer new', undefined],
      ['Bearer new-node', '{"a":1}'],
      ['Secure=new; Authorization=Bearer new-node', undefined],
      ['Secure=new', undefined],
    ]);
  });

  test.each<[what: string, answers: Record<string, Answer>, isSignedIn: boolean]>([
    ['the sign-in is refused', { 'main/login': [400, { error: 'invalid_grant', error_description: 'No' }] }, false],
    ['the sign-in is refused with a success', { 'main/login': [200, { error: 'invalid_grant' }] }, false],
    ['the sign-in is not authorised', { 'main/login': [401] }, false],
    ['a new token is not accepted', { 'main/login/GetSecureToken/7': [401] }, false],
    ['the renewed credential is refused', { 'main/leave': [401] }, false],
    ['the firm has trouble signing in', { 'main/login': [500] }, true],
    ['the sign-in answers nonsense', { 'main/login': [200, '<html>'] }, true],
  ])('%s', async (_, changed, isSignedIn) => {
    Object.assign(answers, changed);
    const results = await settled(getLeave(), getLeave());
    const refused = { responseStatus: 401, type: 'FAILURE', payload: { Message: expect.stringMatching('expired') } };
    expect(results).toEqual(Array(2).fill({ status: 'rejected', reason: refused }));
    expect(paths().filter((path) => path === 'main/login')).toHaveLength(1);
    expect(Boolean(getUserInfo())).toBe(isSignedIn);
    expect(store.getState().navigation).toBe(isSignedIn ? 'Application' : 'Authentication');
  });

  test('is not shown again before all services know the new one', async () => {
    const requests = [getLeave(), call({ get: 'slow', base: 'BaseURL', as: 'main' })];
    await jest.advanceTimersByTimeAsync(900);
    expect(paths()).toEqual(['main/leave', 'main/slow', ...Object.keys(signingIn)]);
    expect((await settled(...requests)).map(({ status }) => status)).toEqual(['fulfilled', 'fulfilled']);
  });

  test('ends the session when the app may not unlock itself', async () => {
    await writeDevice('TouchIdEnabled', { status: 'DISABLED' });
    const [{ reason }] = (await settled(getLeave())) as any[];
    expect(reason.responseStatus).toBeUndefined();
    expect([statusOf(reason), getUserInfo(), paths()]).toEqual([401, null, ['main/leave']]);
  });

  test('is not renewed for somebody who has signed out meanwhile', async () => {
    const leave = getLeave();
    const answer = answers['main/login'];
    Object.defineProperty(answers, 'main/login', { get: () => (clearUserInfo(), answer) });
    const [{ status }] = await settled(leave);
    expect([status, getUserInfo(), paths().at(-1)]).toEqual(['rejected', null, 'main/login/GetSecureToken/7']);
  });

  test('is never shown to, nor renewed for, an address outside the firm', async () => {
    const url = `${host}face`;
    const results = await settled(
      call({ get: url, as: 'main' }),
      AppServices.sendPostRequest(url, user.Authorization, 'application/json', {}),
    );
    expect(results.map((result) => result.status)).toEqual(['rejected', 'rejected']);
    expect(sent.map(({ headers }) => headers.Authorization)).toEqual([undefined, undefined]);
  });
});
