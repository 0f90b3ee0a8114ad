import { exchange, exchangeFile } from './http';

test('an answer that does not end in time is given up', async () => {
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_, options) => {
    const text = () => new Promise((_, reject) => options!.signal!.addEventListener('abort', reject));
    return { status: 200, text } as Response;
  });
  const answer = exchange({ method: 'GET', url: 'https://firm.test', headers: {} }).catch(() => 'given up');
  await jest.advanceTimersByTimeAsync(60_000);
  expect(await answer).toBe('given up');
});

test.each<[what: string, url: string]>([
  ['a web page in its place', 'https://firm.test/bill'],
  ["the page's own server", 'Document/Download'],
])('a file does not come from %s', async (_, url) => {
  const page = new Response('<h1>Under maintenance</h1>', { headers: { 'Content-Type': 'text/html; charset=UTF-8' } });
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(page);
  await expect(exchangeFile({ method: 'GET', url, headers: {} })).rejects.toThrow('not');
});
