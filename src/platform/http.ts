import { cookieHeader } from './cookieHeader';

interface HttpRequest {
  method: string;
  url: string;
  headers: Record<string, string>;
  body?: BodyInit;
}

const timeLimit = 60_000;

/** Resolves with whatever is answered; rejects when nothing is, or not all of it in time. */
export async function exchange({ headers: { cookie, ...headers }, url, ...request }: HttpRequest) {
  if (cookie) headers[cookieHeader] = cookie;
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), timeLimit);
  try {
    // The app sends its credentials itself: a phone's cookie store would replace them or add its own.
    const answer = await fetch(url, { ...request, headers, credentials: 'omit', signal: limit.signal });
    return { status: answer.status, text: await answer.text() };
  } finally {
    clearTimeout(timer);
  }
}
