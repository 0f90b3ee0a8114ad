import type { send as sendByPhone } from './send';

export const send: typeof sendByPhone = async ({ url, headers, ...request }, kind, signal) => {
  const { cookie, ...sent } = headers;
  // Browsers drop a "cookie" header that a script sets; the server turns this one back.
  if (cookie) sent['x-app-cookie'] = cookie;
  const answer = await fetch(url, { ...request, headers: sent, signal, credentials: 'omit', cache: 'no-store' });
  const content: any = await answer[kind]();
  return { status: answer.status, type: answer.headers.get('Content-Type') ?? '', content };
};
