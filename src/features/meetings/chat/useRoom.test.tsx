import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { AccessibilityInfo } from 'react-native';
import { Provider } from 'react-redux';

import AppConstants from '@/core/AppConstants';
import { emitEvent } from '@/core/events';
import { store, updateLastUser } from '@/core/store';

import { useRoom } from './useRoom';

let mockConnection = 0;
jest.mock('@/core/chat/chatSocket', () => ({
  ...jest.requireActual('@/core/chat/chatSocket'),
  chatConnection: () => mockConnection,
  tellChat: () => true,
}));

const openRoom = (lastTime?: string) =>
  renderHook(() => useRoom('2', lastTime), {
    wrapper: ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>,
  });

test('a screen reader says what the other one writes, once', async () => {
  jest.useFakeTimers(); // the history never comes
  const said = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
  const { result } = openRoom();
  const receive = (from: number, _id: number, text: string) => {
    const data = { response: { from, data: { _id, text, createdAt: '2026-03-16T09:11:00Z' } } };
    emitEvent(AppConstants.EVENT_EMITTER_KEYS.MessageRecievedBroadcaster, { data });
  };
  await act(async () => receive(2, 1, 'In the lift'));
  await act(async () => {
    receive(2, 1, 'In the lift');
    receive(3, 2, 'Lunch?');
  });
  expect(result.current.lines.map(({ text }) => text)).toEqual(['In the lift']);
  expect(said.mock.calls.map(([text]) => text)).toEqual(['In the lift']);
});

test('a history stays when the firm has nothing to say later', async () => {
  const { result } = openRoom();
  const entry = { MessageID: 1, SenderID: 2, Message: 'Hello', CreatedDate: '2026-03-16T09:11:00Z' };
  for (const data of [[entry], null]) {
    await act(async () => emitEvent('chat AllMessages', { response: { data } }));
    expect(result.current.lines.map(({ text }) => text)).toEqual(['Hello']);
  }
});

test('a line that was sent is not lost when the firm has nothing to say at first', async () => {
  store.dispatch(updateLastUser('noor'));
  mockConnection = 1;
  const { result } = openRoom('2026-03-16T09:11:00Z');
  await act(async () => result.current.write('Hello'));
  mockConnection = 2;
  await act(async () => emitEvent('chat AllMessages', { response: { data: null } }));
  expect(result.current.lines).toMatchObject([{ text: 'Hello', state: undefined }]);
});
