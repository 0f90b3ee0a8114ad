import { act, renderHook } from '@testing-library/react-native';

import { useWorkingDays } from './useWorkingDays';
import type { DayRange } from '@/controls/dayRange';

const [friday, saturday, monday] = ['2026-03-20', '2026-03-21', '2026-03-23'];
const tick = () => act(async () => {});

test('only the days that got no answer are asked for again', async () => {
  const ask = jest.fn(async (day: string) => {
    if (day === friday && ask.mock.calls.length <= 4) throw new Error('No answer');
    return day === friday || day === monday;
  });
  const { result } = renderHook(() => useWorkingDays({ from: friday, to: monday }, ask));
  await tick();
  expect(result.current[0]).toEqual([]);

  await act(async () => expect(await result.current[1]()).toEqual([friday, monday]));
  expect(ask.mock.calls.slice(4)).toEqual([[friday]]);
  expect(result.current[0]).toEqual([friday, monday]);
});

test('a late answer for other days is not taken', async () => {
  const answers: (() => void)[] = [];
  const ask = () => new Promise<boolean>((resolve) => answers.push(() => resolve(true)));
  const { result, rerender } = renderHook((days: DayRange) => useWorkingDays(days, ask), {
    initialProps: { from: friday, to: friday },
  });
  rerender({ from: saturday, to: saturday });
  const found = result.current[1]();
  answers.reverse().forEach((answer) => answer());
  await tick();
  expect(await found).toEqual([saturday]);
  expect(result.current[0]).toEqual([saturday]);
});
