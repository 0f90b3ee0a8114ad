import { beginningOf } from './base64';
import { send, type HttpRequest } from './send';

async function ask<Kind extends 'text' | 'blob'>(request: HttpRequest, timeLimit: number, kind: Kind) {
  // On the page any other address would reach the page's own server.
  if (!/^https?:\/\//i.test(request.url)) throw new Error('This is not a full address');
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), timeLimit);
  try {
    return await send(request, kind, limit.signal);
  } finally {
    clearTimeout(timer);
  }
}

/** A minute, and more for what holds a document: a weak network takes some 20 characters in a millisecond. */
const usualLimit = ({ body }: HttpRequest) => 60_000 + (typeof body === 'string' ? body.length / 20 : 0);

/** Resolves with whatever is answered; rejects when nothing is, or not all of it in time. */
export async function exchange(request: HttpRequest, timeLimit = usualLimit(request)) {
  const { status, content } = await ask(request, timeLimit, 'text');
  return { status, text: content };
}

/** The same for files: they are no text, and may take ten minutes. A web page in the place of a file is no answer. */
export async function exchangeFile(request: HttpRequest) {
  const { status, type, content } = await ask(request, 600_000, 'blob');
  // Some servers call whatever they send a web page.
  const isPage = type.startsWith('text/html') && /^(ï»¿)?\s*</.test(await beginningOf(content));
  if (isPage) throw new Error('This is not the file');
  return { status, content };
}
