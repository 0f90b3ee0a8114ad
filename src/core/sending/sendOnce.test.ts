import { failure, notSent, withStatus } from './result';
import { createSendOnce } from './sendOnce';

const done = withStatus({ type: 'SUCCESS' as const, payload: 7 }, 200);
const late = withStatus({ type: 'SUCCESS' as const, payload: { Message: 'Too late' } }, 409);

/** What became of the first attempt, whether it is found in the firm, and how often the two presses have sent and looked. */
test.each([
  ['no answer, but stored', failure(0), true, 1, 1],
  ['no answer, and not stored', failure(0), false, 2, 1],
  ['a fault of the firm, but stored', failure(500), true, 1, 1],
  ['a device without a network', notSent(), true, 2, 0],
  ['a refusal', failure(400, { Message: 'No hours left' }), true, 2, 0],
  ['a conflict', late, true, 2, 0],
])('after %s', async (_case, first, isStored, sent, looked) => {
  const sendOnce = createSendOnce();
  const send = jest.fn(async () => done as never);
  send.mockRejectedValueOnce(first);
  const look = jest.fn(async () => isStored);
  await expect(sendOnce(send, look)).rejects.toBe(first);
  expect(await sendOnce(send, look)).toBe(sent === 2 ? done : undefined);
  expect([send, look].map(({ mock }) => mock.calls.length)).toEqual([sent, looked]);
});

test('as long as nobody can look, nothing is sent again', async () => {
  const sendOnce = createSendOnce();
  const send = jest.fn(() => Promise.reject(failure(0)));
  await sendOnce(send).catch(() => {});
  await expect(sendOnce.hasArrived(() => Promise.reject(failure(0)))).rejects.toBeDefined();
  expect(await sendOnce.hasArrived(async () => true)).toBe(true);
  expect(send).toHaveBeenCalledTimes(1);
});
