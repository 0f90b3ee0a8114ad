import { DeviceEventEmitter, Networking, Platform } from 'react-native';

import { send } from './send';

const tell = (event: string, ...told: unknown[]) => DeviceEventEmitter.emit(event, [1, ...told]);

beforeAll(() => {
  globalThis.XMLHttpRequest = jest.requireActual('react-native/Libraries/Network/XMLHttpRequest').default;
});

test.each<[what: string, os: 'android' | 'ios', content: string | null, end: unknown[], text: string | undefined]>([
  ['ends', 'android', '[1, 2]', [null], '[1, 2]'],
  ['begins with a mark of its encoding', 'ios', '\ufeff[1, 2]', [null, false], '[1, 2]'],
  ['is empty', 'android', '', [null], ''],
  ['is empty', 'ios', null, [null, false], ''],
  ['breaks off', 'ios', '[1, ', ['The network connection was lost.', false], undefined],
  ['breaks off between two pieces', 'android', null, [null], undefined], // the error has no message
  ['lets the phone wait too long', 'ios', null, ['The request timed out.', true], undefined],
])('an answer that %s on %s', async (_, os, content, end, text) => {
  jest.replaceProperty(Platform, 'OS', os);
  const sending = jest.spyOn(Networking, 'sendRequest').mockImplementation((...given) => given[8](1));
  const request = { method: 'POST', url: 'https://firm.test', headers: { cookie: 'mine' }, body: 'a=1' };
  const answer = send(request, 'text', new AbortController().signal).catch(() => undefined);
  tell('didReceiveNetworkResponse', 200, { 'Content-Type': 'application/json' }, request.url);
  if (content !== null) tell('didReceiveNetworkData', content);
  tell('didCompleteNetworkResponse', ...end);
  expect((await answer)?.content).toBe(text);

  const [, , , headers, , , isInPieces, , , hasStoredCookies] = sending.mock.calls[0];
  expect(headers).toEqual({ cookie: 'mine', 'cache-control': 'no-cache, no-store' });
  expect([isInPieces, hasStoredCookies]).toEqual([false, false]);
});
