/*
 * Where the app sends people who sign in with their Office 365 account: they choose one instead of typing a password.
 * A firm's customer number stands for its tenant.
 */
import { createHash, randomUUID } from 'node:crypto';

import { html } from 'hono/html';

import { outside, perFirm, refuse } from './kit';
import { layout } from './layout';
import type { Firm, State } from './state';

interface Grant {
  userName: string;
  /** What the browser asked with. */
  request: Record<string, string>;
}

const grants = perFirm(() => new Map<string, Grant>());
const accounts = perFirm(() => new Map<string, string>());

/** The user name for which an id token was given out. */
export const accountOf = (firm: Firm, idToken: string) => accounts(firm).get(idToken);

const firmOf = (state: State, tenant: string) =>
  state.firms.find((firm) => firm.settings.IsEmailLoginEnabled && firm.customerNumber === tenant) ??
  refuse(404, 'Unknown tenant.');

const openid = outside('openid');

openid.get(':tenant/v2.0/.well-known/openid-configuration', ({ host, params }) => {
  const issuer = `${host}/openid/${params.tenant}/v2.0`;
  return {
    issuer,
    authorization_endpoint: `${issuer}/authorize`,
    token_endpoint: `${issuer}/token`,
    response_types_supported: ['code'],
    code_challenge_methods_supported: ['S256'],
  };
});

openid.get(':tenant/v2.0/authorize', ({ state, params, query }) => {
  const firm = firmOf(state, params.tenant);
  const back = URL.canParse(query.redirect_uri) ? new URL(query.redirect_uri) : refuse(400, 'redirect_uri is missing.');
  if (!['http:', 'https:', 'com.quorvane:'].includes(back.protocol)) return refuse(400, 'redirect_uri is not allowed.');
  const backWith = (answer: Record<string, string>) => {
    const target = new URL(back);
    for (const [name, value] of Object.entries({ ...answer, state: query.state })) target.searchParams.set(name, value);
    return target.href;
  };
  const choices = firm.people.map(({ name, userName }) => {
    const code = randomUUID();
    grants(firm).set(code, { userName, request: query });
    return html`<li>
      <a href="${backWith({ code })}">${name}<small>${userName}</small></a>
    </li>`;
  });
  const page = html`<main>
    <h1>Pick an account</h1>
    <ul>
      ${choices}
    </ul>
    <a href="${backWith({ error: 'access_denied' })}">Cancel</a>
  </main>`;
  return new Response(String(layout('Pick an account', page)), { headers: { 'Content-Type': 'text/html' } });
});

openid.post(':tenant/v2.0/token', ({ state, host, params, body }) => {
  const firm = firmOf(state, params.tenant);
  const grant = grants(firm).get(body.code);
  grants(firm).delete(body.code);
  const challenge = createHash('sha256')
    .update(body.code_verifier ?? '')
    .digest('base64url');
  if (grant?.request.code_challenge !== challenge || grant.request.redirect_uri !== body.redirect_uri) {
    return Response.json({ error: 'invalid_grant' }, { status: 400 });
  }
  const now = Math.floor(Date.now() / 1000);
  const claims = {
    iss: `${host}/openid/${params.tenant}/v2.0`,
    aud: grant.request.client_id,
    sub: grant.userName,
    email: grant.userName,
    nonce: grant.request.nonce,
    iat: now,
    exp: now + 3600,
  };
  const idToken = [{ alg: 'none' }, claims, { id: randomUUID() }]
    .map((part) => Buffer.from(JSON.stringify(part)).toString('base64url'))
    .join('.');
  accounts(firm).set(idToken, grant.userName);
  return { token_type: 'Bearer', access_token: randomUUID(), id_token: idToken, expires_in: 3600 };
});
