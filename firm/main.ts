import { once } from 'node:events';
import type { Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { posix, resolve } from 'node:path';

import { serve, type HttpBindings } from '@hono/node-server';
import { Hono, type HonoRequest } from 'hono';
import { cors } from 'hono/cors';
import { HTTPException } from 'hono/http-exception';

import './areas';
import { faultsOf } from './faults';
import { calls, openers, type Credential } from './kit';
import { page as pageIn } from './page';
import { isOfFirm, servicePath } from './services';
import { freshState, type Session } from './state';

/** A request that a service has received. */
interface Received {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: any;
  /** What it was answered with; 0 without an answer. */
  status: number;
}

export type PracticeFirm = Awaited<ReturnType<typeof start>>;

/**
 * Starts the practice firms' services on a port of their own; `page` is the folder of the app's built page, and
 * `sessions` are those of whoever stays signed in from the last start.
 */
export async function start({ port = 0, page = '.cache/page', sessions = [] as Session[] } = {}) {
  const state = freshState();
  for (const session of sessions) {
    const firm = state.firms.find(({ id }) => id === session.firm.id);
    const person = firm?.people.find(({ id }) => id === session.person.id);
    if (firm && person) state.sessions.push({ ...session, firm, person });
  }
  const faults = faultsOf(state);
  const received: Received[] = [];

  const app = new Hono<{ Bindings: HttpBindings; Variables: { received: Received } }>({
    // Some callers begin a path with a slash of their own.
    getPath: (request) => new URL(request.url).pathname.replace('/api//', '/api/'),
  });
  app.use(cors());
  app.get('/practice/received', (c) => c.json(received));
  app.post('/practice/faults', async (c) => {
    faults.set(await c.req.json());
    return c.body(null, 204);
  });
  app.route('/', pageIn(state, resolve(__dirname, '..', page)));

  app.use(async (c, next) => {
    const { 'x-app-cookie': cookie, ...headers } = c.req.header();
    if (cookie) headers.cookie = cookie; // browsers let no script send a cookie header
    const request = { method: c.req.method, path: c.req.path, query: c.req.query(), headers, status: 0 };
    c.set('received', { ...request, body: await bodyOf(c.req) });
    received.push(c.var.received);
    await next();
    if (!c.env.incoming.socket.destroyed) c.var.received.status = c.res.status;
  });
  app.use(faults.apply);

  for (const { service, as, method, path, answer } of calls) {
    for (const firm of isOfFirm(service) ? state.firms : [undefined]) {
      const base = firm && isOfFirm(service) ? servicePath(firm, service) : `/${service}/`;
      app.on(method, posix.normalize(base + path), async (c) => {
        const { headers, query, body } = c.var.received;
        const session = state.sessions.find(
          (one) => one.firm === firm && as.some((kind) => carries(headers, one, kind)),
        );
        if (!session && !as.includes('none')) {
          return c.json({ Message: 'Authorization has been denied for this request.' }, 401);
        }
        const address = new URL(c.req.url);
        const protocol = headers['x-forwarded-proto'] ?? address.protocol.slice(0, -1); // of a server in front of this one
        const host = `${protocol}://${address.host}`;
        const call = { state, firm: firm!, me: session?.person!, params: c.req.param(), query, body, headers, host };
        const result = await answer(call);
        if (result instanceof Response) return result;
        return result === undefined ? c.body(null, 204) : Response.json(result);
      });
    }
  }
  app.notFound((c) => c.json({ Message: `No service answers ${c.req.method} ${c.req.path}.` }, 404));
  app.onError((error) => {
    if (error instanceof HTTPException) return error.getResponse();
    console.error(error);
    return Response.json({ Message: `The practice firm failed: ${error.message}` }, { status: 500 });
  });

  const server = serve({ fetch: app.fetch, port }) as Server;
  server.maxRequestsPerSocket = 1; // on a used connection, browsers repeat by themselves what was not answered
  await once(server, 'listening'); // rejects when the port is taken
  const endings = openers.map((open) => open(server, state));

  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    state,
    received,
    /** The requests to the call whose path ends so, the oldest first. */
    asked: (path: string) => received.filter((request) => request.path.endsWith(path)),
    setFaults: faults.set,
    close: async () => {
      for (const end of endings) end();
      server.close();
      server.closeAllConnections();
    },
  };
}

/** Whether a request carries this kind of credential of a session. */
function carries(headers: Record<string, string>, session: Session, as: Credential) {
  if (as === 'none') return false;
  if (as === 'main' || as === 'node') return headers.authorization === session[as];
  const cookies = (headers.cookie ?? '').split(/; */);
  if (as === 'main cookie') return cookies.includes(session.main);
  const hasNode = cookies.includes(`Authorization=${session.node}`);
  if (as === 'node cookie') return hasNode;
  return cookies.includes(session.secure) && (as === 'secure' || hasNode);
}

async function bodyOf(request: HonoRequest) {
  const type = request.header('content-type') ?? '';
  if (type.startsWith('multipart/')) return Object.fromEntries(await request.formData());
  if (type.startsWith('application/octet-stream')) return Buffer.from(await request.arrayBuffer());
  const text = await request.text();
  return type.startsWith('application/json') ? JSON.parse(text || '{}') : Object.fromEntries(new URLSearchParams(text));
}

if (require.main === module) {
  void start({ port: Number(process.env.PORT ?? 4400) }).then(({ url }) =>
    console.log(`The practice firm is at ${url}`),
  );
}
