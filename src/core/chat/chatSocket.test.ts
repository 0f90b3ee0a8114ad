import { createChatQuestion } from './chatQuestion';
import { closeChat, connectChat, disconnectChat, startChat } from './chatSocket';
import { store, updateUserInfo } from '../store';
import type { UserInfo } from '../types';

/** One connection of the chat, seen from the firm. */
interface Line {
  /** What the app has said, as "event value". */
  said: string[];
  /** What the firm tells, or what the client finds out by itself. */
  tell: (event: string, data?: unknown) => void;
  connected: boolean;
}

const mockLines: Line[] = [];
jest.mock('@/platform/socket', () => ({
  loadSocketClient: async () => () => {
    const listeners: [event: string, listener: (data: unknown) => void][] = [];
    const on = (event: string, listener: (data: unknown) => void) => void listeners.push([event, listener]);
    const line: Line = {
      connected: false,
      said: [],
      tell(event, data) {
        if (event === 'connect' || event === 'disconnect') line.connected = event === 'connect';
        listeners.filter(([name]) => name === event).forEach(([, listener]) => listener(data));
      },
    };
    mockLines.push(line);
    return {
      on,
      once: on,
      get connected() {
        return line.connected;
      },
      connect: () => {},
      close: () => line.connected && line.tell('disconnect', 'io client disconnect'),
      emit: (event: string, data: Record<string, unknown>) =>
        line.said.push(`${event} ${data.Authorization ?? data.SupportContactID ?? data.EmployeeID}`),
    };
  },
}));

const line = () => mockLines.at(-1)!;
const signIn = (NodeAuthorization: string) =>
  store.dispatch(updateUserInfo({ Employerid: 31, EmployeeID: 1048, NodeAuthorization } as UserInfo));

beforeEach(async () => {
  jest.useFakeTimers();
  signIn('first');
  await startChat();
  connectChat();
});
afterEach(closeChat);

test('each connection shows the credential of its moment, and a renewed one makes another connection', () => {
  line().tell('connect');
  expect(line().said).toEqual(['authenticate first', 'connectChat 1048']);
  signIn('second');
  jest.advanceTimersByTime(1000);
  line().tell('connect');
  expect(line().said).toEqual(['authenticate second', 'connectChat 1048']);
  expect(mockLines.filter(({ connected }) => connected)).toHaveLength(1);
});

test('sent away or refused, the app comes back after a while that grows, and not while it is away itself', () => {
  const pauses = ['disconnect', 'error', 'disconnect', 'disconnect', 'disconnect'].map((event) => {
    const before = mockLines.length;
    if (event === 'disconnect') line().tell('connect');
    line().tell(event, 'io server disconnect');
    let pause = 0;
    for (; mockLines.length === before; pause++) jest.advanceTimersByTime(1000);
    return pause;
  });
  expect(pauses).toEqual([1, 2, 4, 6, 6]);
  line().tell('connect');
  line().tell('disconnect', 'io server disconnect');
  disconnectChat();
  const count = mockLines.length;
  jest.advanceTimersByTime(60_000);
  expect(mockLines).toHaveLength(count);
});

test('a history is asked for when the firm listens, and another one when nothing more can come of the last', async () => {
  const histories = createChatQuestion<string>('getAllMessages', 'AllMessages', {
    details: (SupportContactID) => ({ SupportContactID }),
  });
  const asked = () => line().said.slice(2);
  const answer = (...data: string[]) => line().tell('AllMessages', { response: { data } });
  const pass = (time: number) => jest.advanceTimersByTimeAsync(time);

  const left = expect(histories.ask('1102')).rejects.toMatchObject({ type: 'FAILURE' });
  await pass(0);
  const first = histories.ask('305');
  await left;
  line().tell('connect');
  expect(asked()).toEqual([]);
  await pass(1000); // a firm that does not say when it listens
  expect(asked()).toEqual(['getAllMessages 305']);
  const second = histories.ask('934');
  await pass(100);
  answer('of 305');
  expect(await first).toEqual(['of 305']);
  await pass(0);
  expect(asked()).toEqual(['getAllMessages 305', 'getAllMessages 934']);

  const failure = expect(second).rejects.toMatchObject({ type: 'FAILURE' });
  await pass(10_000);
  await failure;
  const old = line();
  const third = histories.ask('305');
  await pass(0);
  expect(line()).not.toBe(old);
  line().tell('connect');
  line().tell('ChatConnected');
  expect(asked()).toEqual(['getAllMessages 305']);
  answer('of 305');
  expect(await third).toEqual(['of 305']);

  const heard = jest.fn();
  histories.onUnasked(heard);
  answer('new');
  expect(heard).toHaveBeenCalledWith({ about: '305', rows: ['new'] });
});
