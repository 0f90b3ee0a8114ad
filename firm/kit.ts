import { HTTPException } from 'hono/http-exception';
import type { ContentfulStatusCode } from 'hono/utils/http-status';

import type { Firm, Person, State } from './state';

/*
 * What the areas of the practice firm are written with: one file an area, a line or a few for each call.
 *
 *   import { main, perFirm, refuse } from './kit';
 *
 *   export const leaves = perFirm((firm): Leave[] => [{ id: 1, by: 1048, days: 2, status: 'Pending' }]);
 *
 *   main.get('LeaveRequest/AppliedLeaveRequest/:employeeId', ({ firm, me }) =>
 *     leaves(firm).filter((leave) => leave.by === me.id),
 *   );
 *
 * A call begins with the service that it belongs to, and is answered only with the credential which that service
 * takes; `as` names another one: `node.as('main').get(...)`. By then `me` is the person who is signed in and `firm`
 * the firm: go by these, never by the ids that the request names. The path is exact, letter case included.
 *
 * What a call returns is sent as JSON. `refuse(403, '...')` ends it with a message; a Response is sent as it is.
 */

export type Credential = 'none' | 'main' | 'node' | 'secure' | 'secure+node';

type NamesIn<Path extends string> = Path extends `${string}:${infer Name}/${infer Rest}`
  ? Plain<Name> | NamesIn<Rest>
  : Path extends `${string}:${infer Name}`
    ? Plain<Name>
    : never;
type Plain<Name extends string> = Name extends `${infer Start}{${string}` ? Start : Name;

export interface Call<Name extends string = string> {
  /** The firm whose service was called; nothing for services outside of the firms. */
  firm: Firm;
  /** Who is signed in; nothing when the call needs no credential. */
  me: Person;
  state: State;
  params: Record<Name, string>;
  query: Record<string, string>;
  /** The record that was sent, whichever way it was written; a picture's or a file's bytes when it was just these. */
  body: any;
  headers: Record<string, string>;
  /** The practice firm's own address as the caller knows it. */
  host: string;
}

type Answer<Path extends string> = (call: Call<NamesIn<Path>>) => unknown;

interface Registered {
  service: string;
  as: Credential;
  method: string;
  path: string;
  answer: Answer<any>;
}

export const calls: Registered[] = [];

const service = (name: string, as: Credential) => {
  const on =
    (method: string) =>
    <Path extends string>(path: Path, answer: Answer<Path>) =>
      void calls.push({ service: name, as, method, path, answer });
  return {
    get: on('GET'),
    post: on('POST'),
    put: on('PUT'),
    patch: on('PATCH'),
    delete: on('DELETE'),
    as: (other: Credential) => service(name, other),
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
/** A service that belongs to none of the firms, by the path that it starts with. */
export const outside = (path: string) => service(path, 'none');

/** Records that an area keeps for each firm, put there when they are first asked for. */
export function perFirm<Records>(seed: (firm: Firm) => Records): (firm: Firm) => Records {
  const kept = new WeakMap<Firm, Records>();
  return (firm) => {
    if (!kept.has(firm)) kept.set(firm, seed(firm));
    return kept.get(firm)!;
  };
}

/** Ends a call with a status and the words that the app shows. */
export function refuse(status: number, message: string): never {
  throw new HTTPException(status as ContentfulStatusCode, { res: Response.json({ Message: message }, { status }) });
}

/** Ends a call of somebody whose role may not do this. */
export function only(me: Person, ...roles: Person['role'][]) {
  if (!roles.includes(me.role)) refuse(403, 'You are not allowed to do this.');
}
