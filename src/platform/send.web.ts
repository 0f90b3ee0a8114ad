import type { send as sendByPhone } from './send';

export const send: typeof sendByPhone = async ({ url, headers, ...request }, kind, signal) => {
  const { cookie, ...sent } = headers;
  // Browsers drop a "cookie" header that a script sets; the server turns this one back.
  if (cookie) sent['x-app-cookie'] = cookie;
  const answer = await fetch(url, { ...request, headers: sent, signal, credentials: 'omit', cache: 'no-store' });
  // Of an answer that is read as a blob, Chromium's tools see nothing.
  const content: any = kind === 'text' ? await answer.text() : new Blob([await answer.arrayBuffer()]);
  return { status: answer.status, type: answer.headers.get('Content-Type') ?? '', content };
};
