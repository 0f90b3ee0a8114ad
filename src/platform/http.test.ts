import { exchange } from './http';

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
