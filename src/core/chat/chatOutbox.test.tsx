import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { readDevice, writeDevice } from '../deviceStore';
import { store, updateLastUser } from '../store';
import { settleLines, useDraft } from './chatOutbox';

test('what an earlier version kept with the lines is still there, and goes on without them', async () => {
  const line = { id: 'a', to: '2', text: 'Hello', time: '2026-03-16T09:11:00Z', known: {}, sentOver: 0 };
  await writeDevice('UnsentLines/noor', { owner: 'noor', lines: [line], drafts: { 2: 'Are' } });
  store.dispatch(updateLastUser('noor'));
  const { result } = renderHook(() => useDraft('2'), {
    wrapper: ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>,
  });
  await act(async () => {});
  expect(result.current[0]).toBe('Are');

  await act(() => settleLines(1, [], [], {}));
  const kept = () => Promise.all(['UnsentLines/noor', 'UnsentDrafts/noor'].map((place) => readDevice(place)));
  expect(await kept()).toEqual([{ lines: [line] }, { drafts: { 2: 'Are' } }]);

  await writeDevice('UnsentLines/noor', {});
  await act(async () => result.current[1]('Are you'));
  expect(await kept()).toEqual([undefined, { drafts: { 2: 'Are you' } }]);
});
