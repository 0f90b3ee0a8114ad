import type { AddressInfo } from 'node:net';

import { serve, type ServerType } from '@hono/node-server';
import { Hono, type HonoRequest } from 'hono';
import { cors } from 'hono/cors';
import { HTTPException } from 'hono/http-exception';

import { calls, type Credential } from './kit';
import { folders, pathOf } from './session';
import { freshState, type Session, type State } from './state';

/** A request that one of the services has received. */
export interface Received {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: any;
  status: number;
}

export async function start({ port = 0, page = 'dist' } = {}) {
  const state = freshState();
  const received: Received[] = [];
  const app = new Hono<{ Variables: { received: Received } }>();

  app.use(cors());
  app.use(async (c, next) => {
    const headers = c.req.header();
    if (headers['x-app-cookie']) headers.cookie = headers['x-app-cookie'];
    delete headers['x-app-cookie'];
    const request = { method: c.req.method, path: c.req.path, query: c.req.query(), headers, status: 0 };
    c.set('received', { ...request, body: await bodyOf(c.req) });
    received.push(c.var.received);
    await next();
    c.var.received.status = c.res.status;
  });

  for (const { service, as, method, path, answer } of calls) {
    const places = service in folders ? state.firms : [undefined];
    for (const firm of places) {
      const base = firm ? pathOf(firm, service as keyof typeof folders) : `/${service}/`;
      app.on(method, base + path, async (c) => {
        const { headers, query, body } = c.var.received;
        const session =
          as === 'none' ? undefined : state.sessions.find((one) => one.firm === firm && holds(headers, one, as));
        if (as !== 'none' && !session)
          return c.json({ Message: 'Authorization has been denied for this request.' }, 401);
        const result = await answer({
          state,
          firm: firm!,
          me: session?.person!,
          params: c.req.param(),
          query,
          body,
          headers,
          host: new URL(c.req.url).origin,
        });
        if (result instanceof Response) return result;
        return result === undefined ? c.body(null, 204) : Response.json(result);
      });
    }
  }
  app.notFound((c) => c.json({ Message: `There is no ${c.req.method} ${c.req.path}` }, 404));
  app.onError((error) => {
    if (error instanceof HTTPException) return error.getResponse();
    console.error(error);
    return Response.json({ Message: `The practice firm failed: ${error.message}` }, { status: 500 });
  });

  const server = await new Promise<ServerType>((resolve) => {
    const started = serve({ fetch: app.fetch, port }, () => resolve(started));
  });
  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    state,
    received,
    close: () => new Promise<void>((resolve) => server.close(() => resolve())),
  };
}

/** Whether a request carries this credential of a session. */
function holds(headers: Record<string, string>, session: Session, as: Credential) {
  if (as === 'main' || as === 'node') return headers.authorization === session[as];
  const cookies = (headers.cookie ?? '').split(/; */);
  return cookies.includes(session.secure) && (as === 'secure' || cookies.includes(`Authorization=${session.node}`));
}

async function bodyOf(request: HonoRequest) {
  const type = request.header('content-type') ?? '';
  if (type.startsWith('multipart/')) return Object.fromEntries(await request.formData());
  if (type.startsWith('application/octet-stream')) return Buffer.from(await request.arrayBuffer());
  const text = await request.text();
  return type.startsWith('application/json') ? JSON.parse(text || '{}') : Object.fromEntries(new URLSearchParams(text));
}

if (require.main === module) {
  void start({ port: Number(process.env.PORT ?? 4400) }).then((firm) =>
    console.log(`The practice firm is at ${firm.url}`),
  );
}
