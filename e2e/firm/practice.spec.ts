import { createHash } from 'node:crypto';

import { expect, test as base, type APIRequestContext } from '@playwright/test';

import { start, type PracticeFirm } from '../../firm/main';
import { people, type Person } from '../../firm/people';

const test = base.extend<{ firm: PracticeFirm }>({
  firm: async ({}, use) => {
    const firm = await start();
    await use(firm);
    await firm.close();
  },
  baseURL: ({ firm }, use) => use(firm.url),
});

const login = (
  request: APIRequestContext,
  { userName, password }: Pick<Person, 'userName' | 'password'>,
  headers = {},
) =>
  request.post('marenholt/WebAPI/api/login', {
    headers: { 'Content-Type': 'text/plain', ...headers },
    data: new URLSearchParams({ grant_type: 'password', username: userName, password }).toString(),
  });

/** Signs in as the app does and tells the three credentials. */
async function credentialsOf(request: APIRequestContext, person: Person) {
  const { token_type, access_token, EmployeeID } = await (await login(request, person)).json();
  const Authorization = `${token_type} ${access_token}`;
  const token = async (name: string) =>
    (await request.post(`marenholt/WebAPI/api/login/${name}/${EmployeeID}`, { headers: { Authorization } })).json();
  const node = `Bearer ${await token('GetJWTToken')}`;
  const secure = await token('GetSecureToken');
  return {
    none: {},
    main: { Authorization },
    node: { Authorization: node },
    secure: { 'x-app-cookie': secure },
    both: { 'x-app-cookie': `${secure}; Authorization=${node}` },
  };
}

test('tells each firm by its customer number, and refuses others', async ({ request }) => {
  for (const [number, status] of Object.entries({ 100: 200, 2480: 200, ORV7: 200, orv7: 400, '': 400 })) {
    const answer = await request.get(`validation/api/dashboard/ValidateCustomer?CustomerId=${number}`);
    expect([number, answer.status()]).toEqual([number, status]);
  }
});

test('refuses a wrong password', async ({ request }) => {
  const answer = await login(request, { userName: people.noor.userName, password: 'welcome2' });
  expect(answer.status()).toBe(400);
  expect(await answer.json()).toMatchObject({ error: 'invalid_grant' });
});

test('takes from each service only its own credential', async ({ request, firm }) => {
  const credentials = await credentialsOf(request, people.noor);
  const calls = {
    'WebAPI/api/login/GetDynamicMenu/1048/31': ['main'],
    'node/api/dashboard/GetEmployeeConfig': ['node'],
    'node/api/dashBoard/GetTabsForEmployee': ['main'],
    'training/api/Document/Download': ['both'],
  };
  for (const [path, good] of Object.entries(calls)) {
    const accepted = [];
    for (const [kind, headers] of Object.entries(credentials)) {
      const answer = await request.get(`marenholt/${path}`, { headers });
      if (answer.status() !== 401) accepted.push(kind);
    }
    expect([path, accepted]).toEqual([path, good]);
  }

  const restarted = await start({ sessions: firm.state.sessions });
  const kept = await request.get(`${restarted.url}/marenholt/WebAPI/api/login/GetDynamicMenu/1048/31`, {
    headers: credentials.main,
  });
  expect(kept.status()).toBe(200);
  await restarted.close();

  firm.setFaults({ sessions: 'expired' });
  const late = await request.get('marenholt/node/api/dashboard/GetEmployeeConfig', { headers: credentials.node });
  expect(late.status()).toBe(401);
});

test('keeps a document until the one who sent it deletes it', async ({ request }) => {
  const noor = await credentialsOf(request, people.noor);
  const kwame = await credentialsOf(request, people.kwame);
  const file = { name: 'Rechnung März.pdf', mimeType: 'application/pdf', buffer: Buffer.from([0, 255, 10, 13]) };
  const upload = await request.post('marenholt/travel/api/Document/Upload?createdBy=1048', {
    headers: noor.both,
    multipart: { [file.name]: file },
  });
  const id = await upload.json();
  const download = () =>
    request.get(`marenholt/travel/api/Document/Download?documentId=${id}`, { headers: kwame.both });
  const remove = (headers: object) =>
    request.delete(`marenholt/node/api/Document/Delete?documentId=${id}`, { headers: { ...headers } });

  expect(await (await download()).body()).toEqual(file.buffer);
  expect((await remove(kwame.node)).status()).toBe(403);
  expect((await remove(noor.node)).status()).toBe(200);
  expect((await download()).status()).toBe(404);
});

test('fails on demand', async ({ request, firm }) => {
  const outcome = () =>
    request.get('validation/api/dashboard/ValidateCustomer?CustomerId=100').then(
      async (answer) => `${answer.status()} ${(await answer.text())[0] ?? 'empty'}`,
      () => 'no answer',
    );
  const next = (fault: object) => request.post('practice/faults', { data: { next: fault } });

  await next({ answer: 503, times: 2 });
  await next({ answer: 409, body: ['done'] });
  await next({ answer: 'nonsense' });
  await next({ answer: 'none' });
  await next({ answer: 500, path: 'login' });
  const outcomes = [];
  for (let i = 0; i < 6; i++) outcomes.push(await outcome());
  expect(outcomes).toEqual(['503 empty', '503 empty', '409 [', '200 <', 'no answer', '200 {']);

  firm.setFaults({ services: 'off' });
  expect(await outcome()).toBe('no answer');
  firm.setFaults({ services: 'on' });
  expect(await outcome()).toBe('200 {');
  expect(firm.received.map(({ status }) => status)).toEqual([503, 503, 409, 200, 0, 200, 0, 200]);
});

test('signs in with an Office 365 account that was picked', async ({ page, request, firm }) => {
  const issuer = `${firm.url}/openid/2480/v2.0`;
  const verifier = 'a-verifier-that-only-the-app-knows';
  const redirect_uri = `${firm.url}/practice`;
  const asked = new URLSearchParams({
    redirect_uri,
    client_id: 'quorvane',
    state: 's1',
    code_challenge: createHash('sha256').update(verifier).digest('base64url'),
  });
  const { authorization_endpoint, token_endpoint } = await (
    await request.get(`${issuer}/.well-known/openid-configuration`)
  ).json();

  await page.goto(`${authorization_endpoint}?${asked}`);
  await page.getByRole('link', { name: 'Cancel' }).click();
  await expect(page).toHaveURL(/error=access_denied&state=s1/);
  await page.goBack();
  await page.getByRole('link', { name: people.noor.name }).click();
  await page.waitForURL(/code=/);

  const form = { redirect_uri, code: new URL(page.url()).searchParams.get('code')!, code_verifier: verifier };
  const { id_token } = await (await request.post(token_endpoint, { form })).json();
  expect((await request.post(token_endpoint, { form })).status()).toBe(400); // a code is good for once
  const user = await login(request, { userName: '', password: '' }, { 'AzureAD-Token': id_token });
  expect(await user.json()).toMatchObject({ Name: people.noor.name });
});
