import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { onEvent } from './events';
import { banners, noteSent, whileBusy } from './messages';
import { PageShown } from './PageShown';
import { useList } from './useList';
import { useRecord } from './useRecord';

/** Loads that are answered by hand, in any order. */
function createLoads() {
  const loads: { resolve: (rows: any) => void; reject: (failure: any) => void }[] = [];
  const load = () => new Promise<any>((resolve, reject) => loads.push({ resolve, reject }));
  return { load, loads };
}

test('shows the newest answer, and the old rows until there is one', async () => {
  const { load, loads } = createLoads();
  const { result } = renderHook(() => useList<number>(load));
  expect(result.current).toMatchObject({ rows: [], isLoading: true, isRefreshing: false });
  await act(async () => loads[0].resolve({ type: 'SUCCESS', payload: [1] }));
  expect(result.current).toMatchObject({ rows: [1], isLoading: false, isRefreshing: false });

  act(() => result.current.reload());
  act(() => result.current.reload());
  expect(result.current).toMatchObject({ rows: [1], isRefreshing: true });
  await act(async () => loads[2].resolve([3]));
  await act(async () => loads[1].resolve([2]));
  expect(result.current).toMatchObject({ rows: [3], isRefreshing: false, failure: null });

  act(() => result.current.reload());
  await act(async () => loads[3].reject({ payload: { Message: 'Closed' } }));
  expect(result.current).toMatchObject({ rows: [3], isRefreshing: false, failure: { payload: { Message: 'Closed' } } });
  expect(banners.first()).toMatchObject({ text: 'Closed' });

  act(() => result.current.reloadAfterChange());
  await act(async () => loads[4].reject({ payload: { Message: 'Late' } }));
  expect(banners.all()).not.toContainEqual(expect.objectContaining({ text: 'Late' }));

  act(() => result.current.reload());
  await act(async () => loads[5].resolve({ type: 'SUCCESS', payload: { Message: 'Nothing there' } }));
  expect(result.current).toMatchObject({ rows: [], failure: null });

  act(() => result.current.reload());
  const refusal = { type: 'SUCCESS', responseStatus: 409, payload: { Message: 'Not now' } };
  await act(async () => loads[6].resolve(refusal));
  expect(result.current.failure).toBe(refusal);
  expect(banners.all().at(-1)).toMatchObject({ text: 'Not now' });
});

test('starts afresh for another month, and forgets the rows of a failed load when asked to', async () => {
  const { load, loads } = createLoads();
  const { result, rerender } = renderHook(
    ({ month }: { month: number }) => useList<number>(load, { of: month, clearOnFailure: true }),
    { initialProps: { month: 1 } },
  );
  await act(async () => loads[0].resolve([1]));
  rerender({ month: 2 });
  expect(result.current).toMatchObject({ rows: [], isLoading: true });
  await act(async () => loads[1].resolve([2]));
  act(() => result.current.reload());
  await act(async () => loads[2].reject({}));
  expect(result.current).toMatchObject({ rows: [], isLoading: false });
});

/** A screen that can be left and come back to. */
function createScreen() {
  const listeners: Record<string, () => void> = {};
  const navigation: any = {
    isFocused: () => true,
    addListener: (name: string, listener: () => void) => {
      listeners[name] = listener;
      return () => delete listeners[name];
    },
  };
  const wrapper = ({ children }: { children: ReactNode }) => (
    <NavigationContext.Provider value={navigation}>{children}</NavigationContext.Provider>
  );
  return { listeners, navigation, wrapper };
}

test('loads again, without a sign, when the user comes back to the screen', async () => {
  const { load, loads } = createLoads();
  const { listeners, navigation, wrapper } = createScreen();
  const { result, unmount } = renderHook(() => useList(load, { onFocus: true, clearOnFailure: true }), { wrapper });
  act(() => listeners.focus());
  expect(loads).toHaveLength(1);
  await act(async () => loads[0].resolve([1]));
  act(() => {
    listeners.blur();
    listeners.focus();
  });
  expect([loads.length, result.current.isRefreshing]).toEqual([2, false]);
  await act(async () => loads[1].reject({ payload: { Message: 'Late' } }));
  expect(banners.all()).not.toContainEqual(expect.objectContaining({ text: 'Late' }));
  expect(result.current.rows).toEqual([1]);
  const old = expect.objectContaining({ text: expect.stringContaining('may be old') });
  expect(banners.all()).not.toContainEqual(old);
  noteSent(); // what was sent is missing in the old rows
  act(() => {
    listeners.blur();
    listeners.focus();
  });
  await act(async () => loads[2].reject({}));
  expect(banners.all()).toContainEqual(old);
  unmount();
  expect(listeners).toEqual({});

  navigation.isFocused = () => false; // the user went on before the list was there
  renderHook(() => useList(load, { onFocus: true }), { wrapper });
  act(() => listeners.focus());
  expect(loads).toHaveLength(5);
});

test('keeps the rows that somebody may have picked when the same ones come again', async () => {
  const { listeners, wrapper } = createScreen();
  let given = [{ Id: 1 }];
  const { result } = renderHook(() => useList(async () => structuredClone(given), { onFocus: true }), { wrapper });
  await act(async () => {});
  const { rows } = result.current;
  const comeBack = () =>
    act(async () => {
      listeners.blur();
      listeners.focus();
    });
  await comeBack();
  expect(result.current.rows).toBe(rows);
  given = [{ Id: 2 }];
  await comeBack();
  expect(result.current.rows).toEqual(given);
});

test('covers nothing for whoever comes back, unless something was sent since', async () => {
  const { listeners, wrapper } = createScreen();
  const covered: boolean[] = [];
  const stop = onEvent<{ isVisible: boolean }>('changeLoadingEffect', ({ isVisible }) => covered.push(isVisible));
  const comeBack = async () => {
    covered.length = 0;
    await act(async () => {
      listeners.blur();
      listeners.focus();
    });
    return covered.length > 0;
  };
  renderHook(() => useList(() => whileBusy(async () => [1]), { onFocus: true }), { wrapper });
  await act(async () => {});
  expect(covered).toEqual([true, false]);
  expect(await comeBack()).toBe(false);
  noteSent();
  expect(await comeBack()).toBe(true);
  expect(await comeBack()).toBe(false);
  stop();
});

test('loads again when the user turns back to its page, if asked to, and not before', async () => {
  const [following, staying] = [createLoads(), createLoads()];
  const { listeners, wrapper: Screen } = createScreen();
  const counts = () => [following.loads.length, staying.loads.length];
  let isShown = true;
  const { rerender } = renderHook(
    () => {
      useList(following.load, { onFocus: true });
      useList(staying.load);
    },
    {
      wrapper: ({ children }) => (
        <Screen>
          <PageShown value={isShown}>{children}</PageShown>
        </Screen>
      ),
    },
  );
  isShown = false;
  rerender(undefined);
  act(() => {
    listeners.blur();
    listeners.focus();
  });
  expect(counts()).toEqual([1, 1]);
  isShown = true;
  rerender(undefined);
  expect(counts()).toEqual([2, 1]);
});

test('waits for another list, fails with it, and loads nothing while nothing is chosen', async () => {
  const countries = createLoads();
  const cities = createLoads();
  const { result, rerender } = renderHook(
    ({ isChosen }: { isChosen: boolean }) => {
      const after = useList<number>(countries.load);
      return useList<number>(isChosen ? cities.load : null, { after });
    },
    { initialProps: { isChosen: true } },
  );
  await act(async () => countries.loads[0].reject({ payload: { Message: 'Closed' } }));
  expect(result.current).toMatchObject({ isLoading: false, failure: { payload: { Message: 'Closed' } } });
  act(() => result.current.reload());
  await act(async () => countries.loads[1].resolve([31]));
  expect(result.current).toMatchObject({ rows: [], isLoading: true, failure: null });
  await act(async () => cities.loads[0].resolve([null, 1]));
  expect(result.current).toMatchObject({ rows: [1], isLoading: false });
  rerender({ isChosen: false });
  expect(result.current).toMatchObject({ rows: [], isLoading: false });
  expect([countries.loads.length, cities.loads.length]).toEqual([2, 1]);
});

test.each([
  [{ type: 'SUCCESS', payload: [{ id: 7 }] }, { id: 7 }],
  [{ type: 'SUCCESS', payload: { id: 7 } }, { id: 7 }],
  [{ id: 7 }, { id: 7 }],
  [{ type: 'SUCCESS', payload: [] }, undefined],
])('of %j the record is %j', async (given, record) => {
  const { result } = renderHook(() => useRecord<unknown>(async () => given));
  await act(async () => {});
  expect(result.current).toMatchObject({ isLoading: false, failure: null });
  expect(result.current.record).toEqual(record);
});

test('tells when somebody has changed what one is about to decide on, and shows it', async () => {
  jest.useFakeTimers();
  const { load, loads } = createLoads();
  const { result } = renderHook(() => useList<{ id: number; hours: number }>(load));
  const day = (id: number, hours: number) => ({ id, hours });
  await act(async () => loads[0].resolve([day(1, 8), day(2, 8), day(3, 8)]));
  const look = async (answer: (look: (typeof loads)[number]) => void) => {
    let isSame: boolean | undefined;
    await act(async () => {
      const looking = result.current.isAsShown(({ id, hours }) => (id === 2 ? undefined : [id, hours]));
      answer(loads.at(-1)!);
      isSame = await looking;
    });
    return isSame;
  };
  expect(await look(({ resolve }) => resolve([day(3, 8), day(2, 9), day(1, 8)]))).toBe(true);
  expect(await look(({ reject }) => reject(new Error('offline')))).toBe(true);
  expect(await look(() => jest.advanceTimersByTime(10_000))).toBe(true); // nobody waits for a lost answer
  expect(await look(({ resolve }) => resolve([day(1, 9)]))).toBe(false);
  expect(result.current.rows).toEqual([day(1, 9)]);
  expect(banners.all().at(-1)).toMatchObject({ text: expect.stringContaining('Please look at it again.') });
  expect(await look(({ resolve }) => resolve([day(1, 9)]))).toBe(true);
  // A firm that tells another one each time keeps nobody from deciding.
  expect(await look(({ resolve }) => resolve([day(1, 10)]))).toBe(false);
  expect(await look(({ resolve }) => resolve([day(1, 11)]))).toBe(false);
  expect(await look(() => {})).toBe(true);
  await expect(look(({ reject }) => reject({ responseStatus: 401 }))).rejects.toBeTruthy(); // the session has ended
});
