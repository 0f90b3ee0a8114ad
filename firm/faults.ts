import { setTimeout } from 'node:timers/promises';

import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import type { Context, Next } from 'hono';

import type { State } from './state';

/** What goes wrong with the next calls. */
export interface Fault {
  /** Only calls that have this in their path. */
  path?: string;
  /** How many calls it hits; one when missing. */
  times?: number;
  /** A status, a text that is no JSON, or none: the connection breaks. As always when missing. */
  answer?: number | 'nonsense' | 'none';
  /** What comes with the status. */
  body?: unknown;
  /** How many milliseconds pass first. */
  late?: number;
}

/** Switches; what is missing stays as it is. */
export interface Faults {
  /** Ends everybody's credentials. */
  sessions?: 'expired';
  /** Off: no service can be reached. The page still loads. */
  services?: 'off' | 'on';
  next?: Fault;
}

export function faultsOf(state: State) {
  let services: Faults['services'] = 'on';
  const waiting: (Fault & { times: number })[] = [];

  const set = (faults: Faults) => {
    if (faults.sessions === 'expired') state.sessions.length = 0;
    services = faults.services ?? services;
    if (faults.next) waiting.push({ times: 1, ...faults.next });
  };

  const apply = async (c: Context, next: Next) => {
    const fault = waiting.find(({ path = '', times }) => times > 0 && c.req.path.includes(path));
    if (fault) fault.times--;
    await setTimeout(fault?.late ?? 0);
    const answer = services === 'off' ? 'none' : fault?.answer;
    if (answer === undefined) return next();
    if (answer === 'nonsense') return c.html('<h1>Under maintenance</h1>');
    if (answer === 'none') {
      c.env.incoming.socket.destroy();
      return RESPONSE_ALREADY_SENT;
    }
    return fault?.body === undefined
      ? new Response(null, { status: answer })
      : Response.json(fault.body, { status: answer });
  };

  return { set, apply };
}
