import { cookieHeader } from './cookieHeader';

interface HttpRequest {
  method: string;
  url: string;
  headers: Record<string, string>;
  body?: BodyInit;
}

async function ask<T>(request: HttpRequest, timeLimit: number, read: (answer: Response) => Promise<T>) {
  // On the page any other address would reach the page's own server.
  if (!/^https?:\/\//i.test(request.url)) throw new Error('This is not a full address');
  const { cookie, ...headers } = request.headers;
  if (cookie) headers[cookieHeader] = cookie;
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), timeLimit);
  try {
    // The app sends its credentials itself: a phone's cookie store would replace them or add its own.
    const options: RequestInit = { ...request, headers, credentials: 'omit', signal: limit.signal };
    const answer = await fetch(request.url, options);
    return { status: answer.status, content: await read(answer) };
  } finally {
    clearTimeout(timer);
  }
}

/** A minute, and more for what holds a document: a weak network takes some 20 characters in a millisecond. */
const usualLimit = ({ body }: HttpRequest) => 60_000 + (typeof body === 'string' ? body.length / 20 : 0);

/** Resolves with whatever is answered; rejects when nothing is, or not all of it in time. */
export async function exchange(request: HttpRequest, timeLimit = usualLimit(request)) {
  const { status, content } = await ask(request, timeLimit, (answer) => answer.text());
  return { status, text: content };
}

/** The same for files: they are no text, and may take ten minutes. A web page in the place of a file is no answer. */
export const exchangeFile = (request: HttpRequest) =>
  ask(request, 600_000, async (answer) => {
    const content = new Uint8Array(await answer.arrayBuffer());
    // Some servers call whatever they send a web page.
    const isPage = answer.headers.get('Content-Type')?.startsWith('text/html') && beginsLikePage(content);
    if (isPage) throw new Error('This is not the file');
    return content;
  });

const beginsLikePage = (content: Uint8Array) =>
  new TextDecoder().decode(content.subarray(0, 100)).trimStart().startsWith('<');
