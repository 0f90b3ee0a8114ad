/*
 * What the areas of the practice firm are written with: a file for each area, a line or a few for each call.
 *
 *   import { day, main, perFirm, refuse } from './kit';
 *
 *   export const leaves = perFirm((firm) => [{ id: 1, by: 1048, from: day(5), reason: 'My sister\'s wedding' }]);
 *
 *   main.get('LeaveRequest/AppliedLeaveRequest/:employeeId', ({ firm, me }) =>
 *     leaves(firm).filter((leave) => leave.by === me.id),
 *   );
 *
 * A call belongs to a service and is answered only with the credential that the service takes; `as` names others,
 * each of which will do: `node.as('main', 'node').get(...)`. By then `me` is the person who is signed in and `firm` the
 * firm. Go by these, never by the ids in the request. The path has to match exactly, letter case included; a last part
 * that may hold slashes, as a date does, is written `:date{.+}`.
 *
 * What a call returns is sent as JSON; a Response is sent as it is. `refuse(403, '...')` ends it with a message.
 *
 * Work that waits for somebody is told in waiting.ts; requests on which a manager decides begin with approvals.ts.
 */
import type { Server } from 'node:http';

import dayjs, { type Dayjs } from 'dayjs';
import { HTTPException } from 'hono/http-exception';
import type { ContentfulStatusCode } from 'hono/utils/http-status';

import type { Person } from './people';
import type { Firm, State } from './state';

/** "main cookie" is the main one in the place of a cookie, as players send it; "node cookie" is that of downloads. */
export type Credential = 'none' | 'main' | 'main cookie' | 'node' | 'node cookie' | 'secure' | 'secure+node';

type NamesIn<Path extends string> = Path extends `${string}:${infer Name}/${infer Rest}`
  ? Name | NamesIn<Rest>
  : Path extends `${string}:${infer Name}{.+}`
    ? Name
    : Path extends `${string}:${infer Name}`
      ? Name
      : never;

export interface Call<Name extends string = string> {
  /** Whose service was called; nothing in services outside of the firms. */
  firm: Firm;
  /** Who is signed in; nothing in calls without a credential. */
  me: Person;
  state: State;
  /** The parts of the path that are written with a colon. */
  params: Record<Name, string>;
  query: Record<string, string>;
  /** The record that was sent, however it was written; the bytes when they came alone. */
  body: any;
  headers: Record<string, string>;
  /** The practice firm's address, as the caller knows it. */
  host: string;
}

interface Registered {
  service: string;
  as: Credential[];
  method: string;
  path: string;
  answer: (call: Call<any>) => unknown;
}

export const calls: Registered[] = [];

const service = (name: string, ...as: Credential[]) => {
  const on =
    (method: string) =>
    <Path extends string>(path: Path, answer: (call: Call<NamesIn<Path>>) => unknown) => {
      calls.push({ service: name, as, method, path: path.replace(/^\//, ''), answer });
    };
  return {
    get: on('GET'),
    post: on('POST'),
    put: on('PUT'),
    patch: on('PATCH'),
    delete: on('DELETE'),
    as: (...others: Credential[]) => service(name, ...others),
  };
};

export const main = service('BaseURL', 'main');
export const node = service('NodeURL', 'node');
export const conference = service('ConferenceURL', 'node');
export const ras = service('RasURL', 'node');
export const travel = service('TravelAndExpenseURL', 'secure');
export const training = service('TrainingURL', 'secure+node');
export const tasklane = service('TasklaneURL', 'secure+node');
export const survey = service('SurveyURL', 'main');
/** A service that belongs to no firm, named by the path on which it lies. */
export const outside = (path: string) => service(path, 'none');

/** Records that an area keeps for each firm, written when they are first asked for. */
export function perFirm<Records>(seed: (firm: Firm) => Records): (firm: Firm) => Records {
  const kept = new WeakMap<Firm, Records>();
  return (firm) => {
    if (!kept.has(firm)) kept.set(firm, seed(firm));
    return kept.get(firm)!;
  };
}

let lastId = 5000;
/** An id for a record that is made while the firm runs. */
export const newId = () => ++lastId;

/** The start of the day that lies so many days after today, or before it. */
export const day = (after = 0) => dayjs().startOf('day').add(after, 'day');

/** A day and time as most services write it: "2026-03-16T09:00:00". */
export const stamp = (date: Dayjs) => date.format('YYYY-MM-DDTHH:mm:ss');

/** As `day`, but counts from Monday to Friday only; on a weekend, Monday stands for today. */
export function workday(after = 0) {
  const isWeekend = () => found.day() % 6 === 0;
  const move = (step: number) => {
    do found = found.add(step, 'day');
    while (isWeekend());
  };
  let found = day();
  if (isWeekend()) move(1);
  for (let left = Math.abs(after); left > 0; left--) move(Math.sign(after));
  return found;
}

/** Ends a call with a status and the words that the app shows. */
export function refuse(status: number, message: string): never {
  throw new HTTPException(status as ContentfulStatusCode, { res: Response.json({ Message: message }, { status }) });
}

/** Ends the call unless the person has one of these roles. */
export function only(me: Person, ...roles: Person['role'][]) {
  if (!roles.includes(me.role)) refuse(403, 'You are not allowed to do this.');
}

type Opener = (server: Server, state: State) => () => void;
export const openers: Opener[] = [];
/** Adds something that listens on the server itself, such as a socket; it returns how to end it. */
export const onServer = (open: Opener) => void openers.push(open);
