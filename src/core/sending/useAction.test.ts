import { act, renderHook } from '@testing-library/react-native';

import { banners } from '../messages';
import { useAction } from './useAction';

test('an action runs once, however often it is pressed, and tells why it failed', async () => {
  let fail = (_: unknown) => {};
  const run = jest.fn(() => new Promise((_, reject) => (fail = reject)));
  const { result } = renderHook(() => useAction(run));
  act(() => {
    result.current[0]();
    result.current[0]();
  });
  expect([run.mock.calls.length, result.current[1]]).toEqual([1, true]);
  await act(async () => fail({ type: 'FAILURE', payload: { Message: 'Days overlap' } }));
  expect([banners.first()?.text, result.current[1]]).toEqual(['Days overlap', false]);
  act(() => void result.current[0]());
  expect(run).toHaveBeenCalledTimes(2);
});
