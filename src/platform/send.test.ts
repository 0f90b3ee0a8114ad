import { DeviceEventEmitter, Networking } from 'react-native';

import { send } from './send';

const tell = (event: string, ...told: unknown[]) => DeviceEventEmitter.emit(event, [1, ...told]);

beforeAll(() => {
  globalThis.XMLHttpRequest = jest.requireActual('react-native/Libraries/Network/XMLHttpRequest').default;
});

test.each([
  ['ends', undefined, false, '[1, 2]'],
  ['breaks off after a part', 'unexpected end of stream', false, undefined],
  ['lets the phone wait too long', 'The request timed out.', true, undefined],
])('an answer that %s', async (_, fault, isLate, text) => {
  const sending = jest.spyOn(Networking, 'sendRequest').mockImplementation((...given) => given[8](1));
  const request = { method: 'POST', url: 'https://firm.test', headers: { cookie: 'mine' }, body: 'a=1' };
  const answer = send(request, 'text', new AbortController().signal).catch(() => undefined);
  tell('didReceiveNetworkResponse', 200, { 'Content-Type': 'application/json' }, request.url);
  tell('didReceiveNetworkData', '[1, 2]');
  tell('didCompleteNetworkResponse', fault, isLate);
  expect((await answer)?.content).toBe(text);

  const [, , , headers, , , , , , hasStoredCookies] = sending.mock.calls[0];
  expect(headers).toEqual({ cookie: 'mine', 'cache-control': 'no-cache, no-store' });
  expect(hasStoredCookies).toBe(false);
});
