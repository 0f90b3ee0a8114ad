import type { ServiceResult } from '../types';
import { failure, messageOf, withStatus } from './result';
import { createSteps } from './steps';

const answer = (status: number, payload: unknown) => withStatus({ type: 'SUCCESS', payload }, status) as ServiceResult;

/**
 * A request and its notice, sent until both are stored: what the firm answers to each call, what the user reads after
 * each press, and what went out. The user changes the request between the presses where an "edit" stands.
 */
test.each([
  ['all is well', [answer(200, { Id: 7 }), answer(200, {})], [''], ['insert', 'notify 7']],
  [
    'the notice fails: the request is not sent again',
    [answer(200, { Id: 7 }), failure(500, { Message: 'No mail' }), answer(200, {})],
    ['No mail', ''],
    ['insert', 'notify 7', 'notify 7'],
  ],
  [
    'the request is edited meanwhile: it is changed, and keeps its id although later answers have none',
    [answer(200, { Id: 7 }), failure(500), answer(200, {}), failure(500), answer(200, {}), answer(200, {})],
    ['Something went wrong. Please try again.', 'edit', 'Something went wrong. Please try again.', 'edit', ''],
    ['insert', 'notify 7', 'update 7', 'notify 7', 'update 7', 'notify 7'],
  ],
  [
    'a conflict is no success',
    [answer(409, { Message: 'Already submitted' }), answer(200, { Id: 7 }), answer(200, {})],
    ['Already submitted', ''],
    ['insert', 'insert', 'notify 7'],
  ],
  [
    'no answer is not the same as a refusal',
    [failure(0), answer(200, { Id: 7 }), failure(0), answer(200, {})],
    ['Something went wrong. Please try again.', 'Something went wrong. Please try again.', ''],
    ['insert', 'insert', 'notify 7', 'notify 7'],
  ],
])('%s', async (_case, answers, told, sent) => {
  const steps = createSteps();
  const calls: string[] = [];
  const call = async (text: string) => {
    calls.push(text);
    const next = answers.shift()!;
    return next.type === 'SUCCESS' ? next : Promise.reject(next);
  };
  let text = 'Porto';
  const press = async () => {
    const saved = await steps.do('request', { text }, (first) => call(first ? `update ${first.payload.Id}` : 'insert'));
    await steps.do('notice', null, () => call(`notify ${saved.payload.Id}`));
    return '';
  };
  for (const expected of told) {
    if (expected === 'edit') text += '!';
    else expect(await press().catch(messageOf)).toBe(expected);
  }
  expect(calls).toEqual(sent);
  expect(answers).toEqual([]);
});

test('answers that are no envelope are remembered too, until the form begins anew', async () => {
  const steps = createSteps();
  const upload = jest.fn(async () => ({ DocumentId: 3 }));
  const press = () => steps.do('file a.pdf', null, upload);
  expect([await press(), await press()]).toEqual([{ DocumentId: 3 }, { DocumentId: 3 }]);
  expect(upload).toHaveBeenCalledTimes(1);
  steps.forget();
  await press();
  expect(upload).toHaveBeenCalledTimes(2);
});

/** What the second press stores, whether the first is found, and what is sent: with "after", the first one is known. */
test.each([
  ['Porto', true, ['Porto']],
  ['Porto', false, ['Porto', 'Porto']],
  ['Faro', true, ['Porto', 'Faro after 7']],
])('without an answer one looks before the next press sends "%s" (stored: %s)', async (next, isStored, expected) => {
  const steps = createSteps();
  const sent: string[] = [];
  const look = jest.fn(async () => (isStored ? { payload: 7 } : undefined));
  const press = (text: string) =>
    steps.do<{ payload: number }>(
      'request',
      text,
      async (first) => {
        sent.push(text + (first ? ` after ${first.payload}` : ''));
        return sent.length > 1 ? { payload: 8 } : Promise.reject(failure(0));
      },
      look,
    );
  await expect(press('Porto')).rejects.toBeDefined();
  expect(await press(next)).toEqual({ payload: isStored ? 7 : 8 });
  expect(sent).toEqual(expected);
  expect(look.mock.calls).toEqual([['Porto']]);
});

test('what is changed back after a press without an answer is sent again', async () => {
  const steps = createSteps();
  const send = jest.fn(async (_text: string) => ({}));
  const press = (text: string) => steps.do('request', text, () => send(text));
  await press('Porto');
  send.mockRejectedValueOnce(failure(0));
  await expect(press('Faro')).rejects.toBeDefined();
  await press('Porto');
  await press('Porto');
  expect(send.mock.calls.flat()).toEqual(['Porto', 'Faro', 'Porto']);
});
