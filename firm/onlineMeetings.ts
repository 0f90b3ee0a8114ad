/*
 * Three companies that hold online meetings, with the accounts that the practice firms' people have there. Zoom knows
 * only the firms. A meeting belongs to its account. Whoever opens its link sees it as the company has it.
 */
import { randomUUID } from 'node:crypto';

import { html } from 'hono/html';

import { formatDate } from '@/core/dates';

import { conference, newId, outside, perFirm, refuse } from './kit';
import { layout } from './layout';
import { people, type Person } from './people';
import type { State } from './state';
import { mailOf } from './workplace';

/** Of everybody's accounts; another one than the app's. */
export const meetingPassword = 'meeting1';

const hour = 3_600_000;

interface Meeting {
  id: string;
  company: string;
  /** Whose it is. */
  account: string;
  subject: string;
  /** On the clocks of everybody, as "2026-03-17T04:30:00Z". */
  start: string;
  end: string;
  guests: string[];
}

interface Books {
  tokens: { token: string; company: string; account: string; until: number }[];
  meetings: Meeting[];
}

const kept = new WeakMap<State, Books>();
function books(state: State) {
  if (!kept.has(state)) kept.set(state, { tokens: [], meetings: [] });
  return kept.get(state)!;
}
outside('practice').get('meetings', ({ state }) => books(state).meetings);

// Accounts

/** Gives out a token, which ends after an hour. */
function logIn(state: State, company: string, body: Record<string, string>) {
  const account = state.firms.flatMap((firm) => firm.people).find((person) => mailOf(person) === body.username);
  if (body.grant_type !== 'password' || !account || body.password !== meetingPassword) {
    const refusal = { error: 'invalid_grant', error_description: 'The user name or password is incorrect.' };
    return Response.json(refusal, { status: 400 });
  }
  const token = randomUUID();
  books(state).tokens.push({ token, company, account: body.username, until: Date.now() + hour });
  return { token_type: 'Bearer', access_token: token, expires_in: 3600 };
}

function accountOf(state: State, company: string, token: string | undefined) {
  const found = books(state).tokens.find((one) => one.company === company && one.token === token);
  return found && found.until > Date.now() ? found.account : refuse(401, 'The token is invalid or has ended.');
}

outside('gotomeeting').post('oauth/v2/token', ({ state, headers, body }) =>
  headers.authorization === 'Basic practice-gotomeeting'
    ? logIn(state, 'GoToMeeting', body)
    : refuse(401, 'This application is unknown.'),
);

outside('microsoft').post(':tenant/oauth2/v2.0/token', ({ state, params, body }) => {
  const isKnown = state.firms.some(
    ({ settings }) =>
      settings.AzureApplicationTenantId === params.tenant &&
      settings.AzureApplicationClientId === body.client_id &&
      settings.AzureApplicationClientSecret === body.client_secret,
  );
  return isKnown && body.scope?.endsWith('.default')
    ? logIn(state, 'MS Teams', body)
    : refuse(401, 'This application is unknown.');
});

// Meetings

type Told = Pick<Meeting, 'subject' | 'start' | 'end' | 'guests'>;

function add(state: State, company: string, account: string, told: Told) {
  const meeting = { id: String(newId() * 7919), company, account, ...told };
  books(state).meetings.push(meeting);
  return meeting;
}

function own(state: State, company: string, account: string, id: string) {
  const isIt = (one: Meeting) => one.company === company && one.account === account && one.id === id;
  return books(state).meetings.find(isIt) ?? refuse(404, 'There is no such meeting.');
}

function remove(state: State, meeting: Meeting) {
  books(state).meetings.splice(books(state).meetings.indexOf(meeting), 1);
}

const linkTo = (host: string, { id }: Meeting) => `${host}/meet/${id}`;

const goToMeeting = outside('gotomeeting/G2M/rest');
const toldGoTo = ({ subject, starttime, endtime }: Record<string, string>): Told => ({
  subject,
  start: starttime,
  end: endtime,
  guests: [],
});
goToMeeting.post('meetings', ({ state, headers, body, host }) => {
  const meeting = add(state, 'GoToMeeting', accountOf(state, 'GoToMeeting', headers.authorization), toldGoTo(body));
  return [
    {
      joinURL: linkTo(host, meeting),
      meetingid: Number(meeting.id),
      maxParticipants: 250,
      conferenceCallInfo: `Denmark: +45 32 72 03 82\nAccess Code: ${meeting.id}`,
    },
  ];
});
goToMeeting.put('meetings/:id', ({ state, headers, params, body }) => {
  const account = accountOf(state, 'GoToMeeting', headers.authorization);
  Object.assign(own(state, 'GoToMeeting', account, params.id), toldGoTo(body));
});
goToMeeting.delete('meetings/:id', ({ state, headers, params }) =>
  remove(state, own(state, 'GoToMeeting', accountOf(state, 'GoToMeeting', headers.authorization), params.id)),
);

const graph = outside('graph/v1.0/me');
const bearer = ({ authorization = '' }: Record<string, string>) => /^Bearer (.+)$/.exec(authorization)?.[1];
const toldTeams = ({ subject, start, end, attendees }: any): Told => ({
  subject,
  start: start.dateTime,
  end: end.dateTime,
  guests: attendees.map(({ emailAddress }: any) => emailAddress.address),
});
const event = (host: string, meeting: Meeting) => ({
  id: meeting.id,
  subject: meeting.subject,
  onlineMeeting: { joinUrl: linkTo(host, meeting) },
});
graph.post('events', ({ state, headers, body, host }) =>
  event(host, add(state, 'MS Teams', accountOf(state, 'MS Teams', bearer(headers)), toldTeams(body))),
);
graph.patch('events/:id', ({ state, headers, params, body, host }) => {
  const meeting = own(state, 'MS Teams', accountOf(state, 'MS Teams', bearer(headers)), params.id);
  return event(host, Object.assign(meeting, toldTeams(body)));
});
graph.delete('events/:id', ({ state, headers, params }) =>
  remove(state, own(state, 'MS Teams', accountOf(state, 'MS Teams', bearer(headers)), params.id)),
);

const zoom = outside('zoom/v2');
const zoomAccount = ({ authorization }: Record<string, string>) =>
  authorization === 'bearer practice-zoom' ? 'rooms' : refuse(401, 'Invalid access token.');
const toldZoom = ({ topic, start_time, duration }: any): Told => ({
  subject: topic,
  start: start_time,
  end: new Date(Date.parse(start_time) + duration * 60_000).toISOString(),
  guests: [],
});
zoom.get('users/me', ({ headers }) => ({ id: zoomAccount(headers), first_name: 'Meeting', last_name: 'Rooms' }));
zoom.post('users/:user/meetings', ({ state, headers, params, body, host }) => {
  if (params.user !== zoomAccount(headers)) refuse(404, 'There is no such user.');
  const meeting = add(state, 'Zoom', params.user, toldZoom(body));
  return { id: Number(meeting.id), topic: meeting.subject, join_url: linkTo(host, meeting) };
});
zoom.patch('meetings/:id', ({ state, headers, params, body }) => {
  Object.assign(own(state, 'Zoom', zoomAccount(headers), params.id), toldZoom(body));
});
zoom.delete('meetings/:id', ({ state, headers, params }) =>
  remove(state, own(state, 'Zoom', zoomAccount(headers), params.id)),
);

outside('meet').get(':id', ({ state, params }) => {
  const meeting = books(state).meetings.find(({ id }) => id === params.id);
  const title = meeting?.subject ?? 'There is no such meeting';
  const clock = (moment: string) => formatDate(moment, 'DD-MMM-YYYY HH:mm', 'device');
  const page = html`<main>
    <h1>${title}</h1>
    ${
      meeting &&
      html`<p>${meeting.company}, ${clock(meeting.start)} - ${clock(meeting.end)}</p>
        <ul>
          ${meeting.guests.map((guest) => html`<li>${guest}</li>`)}
        </ul>`
    }
  </main>`;
  const status = meeting ? 200 : 404;
  return new Response(String(layout(title, page)), { status, headers: { 'Content-Type': 'text/html' } });
});

// Logins that the practice firms remember for their people

interface SavedLogin {
  by: number;
  MeetingType: string;
  UserName: string;
  Password: string;
  TVirtualRoomLoginDetailsID: number;
}

const logins = perFirm((firm): SavedLogin[] => {
  const priya = firm.people.find(({ userName }) => userName === people.priya.userName);
  return priya ? [savedFor(priya, 'ms_team', mailOf(priya), meetingPassword)] : [];
});

const savedFor = ({ id }: Person, MeetingType: string, UserName: string, Password: string) => ({
  ...{ by: id, MeetingType, UserName, Password },
  TVirtualRoomLoginDetailsID: newId(),
});

conference.get('employee/getVirtualRoomAuthenticationDetails', ({ firm, me }) =>
  logins(firm)
    .filter(({ by }) => by === me.id)
    .map(({ by, ...login }) => login),
);
conference.post('employee/insertVirtualRoomAuthenticationDetails', ({ firm, me, body }) => {
  const others = logins(firm).filter(({ by, MeetingType }) => by !== me.id || MeetingType !== body.meetingType);
  logins(firm).splice(0, Infinity, ...others, savedFor(me, body.meetingType, body.userName, body.password));
  return { success: true };
});
conference.get('employee/GetTVirtualroomAuthetication', ({ firm }) =>
  firm.settings.AzureApplicationTenantId ? [{ MeetingType: 'ms_team' }] : [],
);
