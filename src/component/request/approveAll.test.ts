import { failure, notSent, withStatus } from '@/core/sending/result';
import type { ServiceResult } from '@/core/types';

import { approveAll } from './approveAll';

beforeEach(() => void jest.useFakeTimers());

const done = (Message: string): ServiceResult => ({ type: 'SUCCESS', payload: { Message } });
const refused = (Message: string) => withStatus(done(Message), 409);
const failed = (Message: string) => failure(400, { Message });

test.each<{ answers: ServiceResult[]; left?: number[]; told: string }>([
  { answers: [done('One'), done('Two')], told: 'Two' },
  {
    answers: [failed('Gone'), done('Two'), refused('Done before')],
    told: '2 of 3 requests could not be approved. Gone',
  },
  {
    answers: [failure(0), done('Two')],
    told: '1 of 2 requests got no answer, but may be approved. Please look in the list.',
  },
  {
    answers: [done('One'), notSent()],
    told: '1 of 2 requests could not be approved. Your device is offline. Please connect to internet and retry.',
  },
  { answers: [failure(0), refused('Done before')], told: '2 of 2 requests could not be approved. Done before' },
  { answers: [done('One'), failure(0)], left: [], told: 'One' },
  {
    answers: [done('One'), failure(500, { Message: 'Rejected before' })],
    left: [],
    told: '1 of 2 requests could not be approved. Rejected before',
  },
  { answers: [failure(0), failure(500)], left: [], told: 'No answer has come, but it is done.' },
  {
    answers: [failure(0), failure(0)],
    left: [1],
    told: '1 of 2 requests could not be approved. Something went wrong. Please try again.',
  },
  { answers: [done('One'), refused('Done before')], told: '1 of 2 requests could not be approved. Done before' },
])('$told', async ({ answers, left, told }) => {
  let asked = 0;
  let open = 0;
  const approve = async (id: number) => {
    expect([id, open++]).toEqual([asked++, 0]); // in order, never two at a time
    await null;
    open--;
    if (answers[id].type === 'FAILURE') throw answers[id];
    return answers[id];
  };
  const waiting = async () => left ?? Promise.reject(failure(0));
  const { words, isDone } = await approveAll([...answers.keys()], approve, waiting);
  expect([words, isDone]).toEqual([told, !/could not|may be/.test(told)]);
  expect(asked).toBe(answers.length);
});
