import { act, renderHook, waitFor } from '@testing-library/react-native';

import { failure } from './sending/result';
import { usePages } from './usePages';

const answer = (...ids: number[]): any => ({ type: 'SUCCESS', payload: ids.map((id) => ({ id })) });

test('each row comes once and none is missing, though new ones move the pages and one page fails', async () => {
  const answers = [answer(9, 8), answer(8, 7), failure(500), answer(8, 7), answer(6), answer(), answer(11)];
  const load = jest.fn(async (_page: number) => {
    const next = answers.shift();
    if (next.type === 'FAILURE') throw next;
    return next;
  });
  const { result } = renderHook(() => usePages<{ id: number }>(load, { keyword: 'id' }));
  const ids = () => result.current.rows.map(({ id }) => id).join(' ');
  const more = () => act(async () => result.current.loadMore());

  await waitFor(() => expect(ids()).toBe('9 8'));
  await act(async () => result.current.add({ id: 10 }));
  await more();
  expect(ids()).toBe('10 9 8 7');
  await more();
  expect(result.current.hasFailed).toBe(true);
  await more(); // a page with nothing new leads on to the next one
  expect(ids()).toBe('10 9 8 7 6');
  expect(result.current.hasFailed).toBe(false);
  await more();
  await more();
  expect(load.mock.calls.join(' ')).toBe('1 2 3 3 4 5');

  await act(async () => result.current.reload());
  await waitFor(() => expect(ids()).toBe('11'));
  answers.push(answer(11), answer(11)); // some firms repeat their last page for ever
  await more();
  expect(load).toHaveBeenLastCalledWith(3);
});
