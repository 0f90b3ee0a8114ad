import { renderHook } from '@testing-library/react-native';

import { banners } from '../messages';
import type { ServiceResult } from '../types';
import { failure, messageOf, standIn, withStatus } from './result';
import { useChange } from './useChange';

beforeEach(() => void jest.useFakeTimers());

const answers: Record<string, () => Promise<ServiceResult>> = {
  done: async () => ({ type: 'SUCCESS', payload: {} }),
  conflict: async () => withStatus({ type: 'SUCCESS', payload: { Message: 'It was cancelled.' } }, 409),
  lost: () => Promise.reject(failure(0)),
  rejected: () => Promise.reject(failure(500, { Message: 'It was rejected.' })),
  bare: async () => withStatus({ type: 'SUCCESS', payload: standIn('Not so.') }, 409),
};
const lookLater = 'No answer has come, but it may be stored. Please look in the list first.';

test.each<[presses: string[], looks: (boolean | 'fails')[], told: string[], sent: number]>([
  [['done'], [], ['Approved.'], 1],
  [['conflict'], [], ['It was cancelled.'], 1],
  [['rejected', 'rejected'], [], ['It was rejected.', 'It was rejected.'], 2],
  [['bare'], [], ['Not so.'], 1],
  [['lost'], [true], ['Approved.'], 1],
  [['lost', 'done'], [false], ['Something went wrong. Please try again.', 'Approved.'], 2],
  [['lost', 'done'], ['fails', true], [lookLater, 'Approved.'], 1],
  [['lost', 'done'], ['fails', false], [lookLater, 'Approved.'], 2],
  [['lost', 'done', 'done'], ['fails', 'fails', false], [lookLater, lookLater, 'Approved.'], 2],
])('%j, and %j when one looks: %j', async (presses, looks, told, sent) => {
  const shown = {
    reloadAfterChange: jest.fn(),
    peek: async () => {
      const look = looks.length ? looks.shift() : true; // a colleague has settled it
      return look === 'fails' ? Promise.reject(failure(0)) : look;
    },
  };
  const { result } = renderHook(() => useChange(shown));
  const send = jest.fn();
  const heard: string[] = [];
  for (const press of presses) {
    const once = () => {
      send();
      return answers[press]();
    };
    await result.current(once, { done: 'Approved.', isDone: (now) => !!now }).catch((refusal) => {
      heard.push(messageOf(refusal));
    });
    heard.push(...banners.all().map(({ text }) => text));
    banners.all().forEach(banners.remove);
  }
  expect([heard, send.mock.calls.length, looks]).toEqual([told, sent, []]);
  expect(shown.reloadAfterChange).toHaveBeenCalledTimes(presses.length);
});
