import * as dialog from '@/platform/dialog';

import { failure, messageOf, notSent, withStatus } from './result';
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
  await expect(sendOnce('work', send, look)).rejects.toBe(first);
  expect(await sendOnce('work', send, look)).toBe(sent === 2 ? done : true);
  expect([send, look].map(({ mock }) => mock.calls.length)).toEqual([sent, looked]);
});

test('as long as nobody can look, nothing is sent again', async () => {
  const sendOnce = createSendOnce();
  const send = jest.fn(() => Promise.reject(failure(0)));
  const look = jest.fn(async () => true).mockRejectedValueOnce(failure(0));
  await sendOnce('work', send, look).catch(() => {});
  await expect(sendOnce.hasArrived('work')).rejects.toBeDefined();
  expect(await sendOnce.hasArrived('work')).toBe(true);
  expect(send).toHaveBeenCalledTimes(1);
});

test('where there is no second one, the user is told once that the first has arrived', async () => {
  const sendOnce = createSendOnce();
  const sent: string[] = [];
  const press = (password: string) => {
    const send = async () => (sent.push(password) === 1 ? Promise.reject(failure(0)) : done);
    return sendOnce(password, send, async () => true, 'It is the first one.').catch(messageOf);
  };
  await press('harbour');
  expect([await press('lights'), await press('lights')]).toEqual(['It is the first one.', done]);
  expect(sent).toEqual(['harbour', 'lights']);
});

test('what was changed after a lost answer is another one, and only goes out if its user wants both', async () => {
  const stored: string[] = ['4 May'];
  const days = {
    rows: async () => [...stored],
    id: (day: string) => day,
    find: (added: string[], sent: string) => added.includes(sent),
    again: (sent: string, now: string) => `${sent} has arrived. ${now} as well?`,
  };
  const answers = ['No', 'No', 'Yes'];
  const asked: string[] = [];
  jest.spyOn(dialog, 'ask').mockImplementation(({ text, buttons }) => {
    asked.push(text.trim());
    const answer = answers.shift();
    buttons.find((button) => button.text === answer)!.onPress!();
  });
  let isLost = true;
  const sendOnce = createSendOnce();
  const press = (day: string) =>
    sendOnce(
      day,
      async () => {
        stored.push(day);
        return isLost ? Promise.reject(failure(0)) : done;
      },
      days,
    ).catch(() => 'lost');

  expect(await press('5 May')).toBe('lost');
  expect([await press('6 May'), await press('7 May')]).toEqual([undefined, undefined]);
  expect(await press('7 May')).toBe('lost');
  isLost = false;
  expect(await press('7 May')).toBe(true);
  expect(await press('7 May')).toBe(done);
  expect(stored).toEqual(['4 May', '5 May', '7 May', '7 May']);
  expect(asked).toEqual(['6', '7', '7'].map((day) => `5 May has arrived. ${day} May as well?`));
});
