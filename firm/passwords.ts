import { randomUUID } from 'node:crypto';

import { html } from 'hono/html';

import { main, outside, perFirm, refuse } from './kit';
import { layout } from './layout';
import { sendMail } from './mails';
import type { Person } from './people';
import type { State } from './state';

/** The links with which a forgotten password can be replaced, each good for one time. */
const links = perFirm(() => new Map<string, Person>());

const tooShort = (password = '') => password.length < 8 && 'A password needs at least 8 characters.';

main.as('none').post('login/forgotpassword', ({ firm, host, body }) => {
  const domain = `@${firm.name.toLowerCase()}.example`;
  const person = firm.people.find(({ userName }) => [userName, userName + domain].includes(body.email?.toLowerCase()));
  if (person) {
    const key = randomUUID();
    links(firm).set(key, person);
    const text = `Hello ${person.name}, choose a new password here: ${host}/practice/password/${key}`;
    sendMail(firm, { to: body.email, subject: 'Your password', text });
  }
  // A stranger does not learn whose addresses there are.
  return { Message: 'If we know this address, a link to reset your password is on its way to it.' };
});

main.post('login/changepassword/', ({ me, body }) => {
  const { oldPassword, newPassword, confirmNewPassword } = body;
  if (oldPassword !== me.password) return refuse(400, 'The old password is not correct.');
  if (newPassword !== confirmNewPassword) return refuse(400, 'The passwords differ.');
  if (newPassword === oldPassword) return refuse(400, 'Please choose a password that you have not had before.');
  const fault = tooShort(newPassword);
  if (fault) return refuse(400, fault);
  me.password = newPassword;
  return { Message: 'Your password has been changed. Please sign in again.' };
});

const page = (content: unknown) =>
  new Response(String(layout('Your password', html`<main>${content}</main>`)), {
    headers: { 'Content-Type': 'text/html' },
  });

const linksOf = (state: State, key: string) => state.firms.map(links).find((one) => one.has(key));

outside('practice').get('password/:key', ({ state, params }) =>
  page(
    linksOf(state, params.key)
      ? html`<form method="post">
          <label>New password <input name="password" type="password" minlength="8" required /></label>
          <button>Save</button>
        </form>`
      : 'This link has been used already.',
  ),
);

outside('practice').post('password/:key', ({ state, params, body }) => {
  const known = linksOf(state, params.key);
  if (!known || tooShort(body.password)) return page('The password could not be changed.');
  known.get(params.key)!.password = body.password;
  known.delete(params.key);
  return page('Your password has been changed. You can sign in with it now.');
});
