import { exchange, exchangeFile } from './http';

test.each([
  [0, 60_000],
  [4_000_000, 260_000], // with a document in it
])('after %i characters were sent, an answer that does not end is given up in %i ms', async (length, limit) => {
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_, options) => {
    const text = () => new Promise((_, reject) => options!.signal!.addEventListener('abort', reject));
    return { status: 200, text } as Response;
  });
  const giveUp = jest.fn();
  exchange({ method: 'POST', url: 'https://firm.test', headers: {}, body: 'x'.repeat(length) }).catch(giveUp);
  await jest.advanceTimersByTimeAsync(limit - 1);
  expect(giveUp).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(giveUp).toHaveBeenCalled();
});

test.each<[what: string, url: string, content: string, isFile: boolean]>([
  ['a web page in its place', 'https://firm.test/bill', '\n<h1>Under maintenance</h1>', false],
  ["an answer of the page's own server", 'Document/Download', '%PDF-1.7', false],
  ['a file that the server calls a web page', 'https://firm.test/bill', '%PDF-1.7', true],
])('%s, from %s, beginning with %j: taken for a file %s', async (_, url, content, isFile) => {
  const answer = new Response(content, { headers: { 'Content-Type': 'text/html; charset=UTF-8' } });
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(answer);
  const file = await exchangeFile({ method: 'GET', url, headers: {} }).catch(() => undefined);
  expect(Boolean(file)).toBe(isFile);
});
