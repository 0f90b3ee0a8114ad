import { setTimeout } from 'node:timers/promises';

import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import type { Context, Next } from 'hono';

import { releaseChat, setChatFaults, type ChatFaults } from './chat';
import { retell } from './retell';
import { spoil } from './spoil';
import type { State } from './state';

/**
 * What goes wrong with the next calls:
 *
 *   firm.setFaults({ next: { path: 'ApplyLeave', answer: 503 } }); // refused, and nothing is done
 *   firm.setFaults({ next: { path: 'ApplyLeave', late: 25_000 } }); // slow: done after that time
 *   firm.setFaults({ next: { path: 'ApplyLeave', answer: 'lost' } }); // done, but the app never hears of it
 *   firm.setFaults({ next: { path: 'ApplyLeave', answer: 'gateway' } }); // the same behind a server that says so
 *   firm.setFaults({ next: { path: 'ApplyLeave', held: true } }); // done; the app hears of it after `release: true`
 */
export interface Fault {
  /** Only calls that have this in their path. */
  path?: string;
  /** Only calls of this kind, where a list is loaded from the path that a form is sent to. */
  method?: string;
  /** How many calls it hits; one when missing. */
  times?: number;
  /**
   * In the place of the usual answer: a status, a web page ("nonsense"), or none, since the connection breaks. None of
   * them does what was asked for; "lost" does, and then breaks the connection, and so does "gateway", where the server in
   * front of the service answers that it got nothing.
   */
  answer?: number | 'nonsense' | 'none' | 'lost' | 'gateway';
  /** What comes with the status. */
  body?: unknown;
  /** How many milliseconds pass before anything is done. */
  late?: number;
  /** How many milliseconds the answer is held back after all is done; true: until `release`. */
  held?: number | true;
}

/** Switches; what is missing stays as it is. */
export interface Faults {
  /** Ends everybody's credentials. */
  sessions?: 'expired';
  /**
   * Off: no service can be reached. Hidden: a web page answers for all of them, as where a hotel wants its guests to sign
   * in first. The app's own page still loads.
   */
  services?: 'off' | 'hidden' | 'on';
  /** Spoiled: nonsense stands among the records of every list. Retold: they say the same in another way each time. */
  lists?: 'spoiled' | 'retold' | 'sound';
  next?: Fault;
  /** "off" above leaves the chat's connections as they are. */
  chat?: ChatFaults;
  /** Lets all answers go that are held back. */
  release?: true;
}

export function faultsOf(state: State) {
  let services: Faults['services'] = 'on';
  let lists: Faults['lists'] = 'sound';
  const waiting: (Fault & { times: number })[] = [];
  const held: (() => void)[] = [];

  const set = (faults: Faults) => {
    if (faults.sessions === 'expired') state.sessions.length = 0;
    services = faults.services ?? services;
    lists = faults.lists ?? lists;
    if (faults.next) waiting.push({ times: 1, ...faults.next });
    if (faults.chat) setChatFaults(state, faults.chat);
    if (faults.release) {
      held.splice(0).forEach((release) => release());
      releaseChat(state);
    }
  };

  const breakOff = (c: Context) => {
    c.env.incoming.socket.destroy();
    return RESPONSE_ALREADY_SENT;
  };

  const apply = async (c: Context, next: Next) => {
    const isMeant = ({ path = '', method = c.req.method, times }: (typeof waiting)[number]) =>
      times > 0 && c.req.path.includes(path) && method === c.req.method;
    const fault = waiting.find(isMeant);
    if (fault) fault.times--;
    await setTimeout(fault?.late ?? 0);
    const answer = services === 'off' ? 'none' : services === 'hidden' ? 'nonsense' : fault?.answer;
    if (answer === 'nonsense') return c.html('<h1>Under maintenance</h1>');
    if (answer === 'none') return breakOff(c);
    if (typeof answer === 'number') {
      return fault?.body === undefined
        ? new Response(null, { status: answer })
        : Response.json(fault.body, { status: answer });
    }

    await next();
    if (lists !== 'sound' && c.res.headers.get('content-type')?.includes('json')) {
      const change = lists === 'spoiled' ? spoil : retell;
      c.res = Response.json(change(await c.res.json()), { status: c.res.status });
    }
    if (fault?.held === true) await new Promise<void>((release) => held.push(release));
    else await setTimeout(fault?.held ?? 0);
    if (answer === 'lost') c.res = breakOff(c);
    if (answer === 'gateway') c.res = c.html('<h1>502 Bad Gateway</h1>', 502);
  };

  return { set, apply };
}
