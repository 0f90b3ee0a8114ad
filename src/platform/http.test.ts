import { exchange, exchangeFile } from './http';
import { send } from './send';

jest.mock('./send', () => ({ send: jest.fn() }));
jest.mock('./base64', () => ({ beginningOf: (content: Blob) => content.text() }));
const sent = jest.mocked(send);

test.each([
  [0, 60_000],
  [4_000_000, 260_000], // with a document in it
])('after %i characters were sent, an answer that does not end is given up in %i ms', async (length, limit) => {
  jest.useFakeTimers();
  sent.mockImplementation((_, __, signal) => new Promise((_, reject) => signal.addEventListener('abort', reject)));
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
  sent.mockResolvedValue({ status: 200, type: 'text/html; charset=UTF-8', content: new Blob([content]) });
  const file = await exchangeFile({ method: 'GET', url, headers: {} }).catch(() => undefined);
  expect(Boolean(file)).toBe(isFile);
});
