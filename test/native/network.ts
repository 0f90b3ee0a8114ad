import { Buffer } from 'node:buffer';
import { runInThisContext } from 'node:vm';

import WebSocket from 'ws';

import { phone } from './phone';

/** Node's own, in the place of the system's: the app has others by these names. */
const { AbortController, Blob, fetch, FormData } = runInThisContext('globalThis') as typeof globalThis;

/** Tells the app of an event. */
export const tell = (event: string, given: unknown) =>
  jest.requireActual('react-native/Libraries/EventEmitter/RCTDeviceEventEmitter').default.emit(event, given);

interface Part {
  blobId: string;
  offset: number;
  size: number;
}
const blobs = new Map<string, Uint8Array<ArrayBuffer>>();
const bytesOf = ({ blobId, offset, size }: Part) => blobs.get(blobId)!.subarray(offset, offset + size);

interface Exchange {
  method: string;
  url: string;
  headers: Record<string, string>;
  data: { string?: string; blob?: Part };
  responseType: 'text' | 'blob';
}

/** Those that wait for an answer. */
export const requests = new Map<number, AbortController>();
const sockets = new Map<number, WebSocket>();
let lastId = 0;

async function exchange(id: number, { method, url, headers, data, responseType }: Exchange) {
  const request = new AbortController();
  requests.set(id, request);
  const say = (event: string, ...given: unknown[]) => requests.get(id) === request && tell(event, [id, ...given]);
  try {
    if (!phone.isOnline) throw new Error('There is no network');
    const body = data.blob ? bytesOf(data.blob) : data.string;
    const answer = await fetch(url, { method, headers, body, signal: request.signal });
    say('didReceiveNetworkResponse', answer.status, Object.fromEntries(answer.headers), url);
    const bytes = new Uint8Array(await answer.arrayBuffer());
    const blob = { blobId: `answer-${id}`, offset: 0, size: bytes.length };
    blobs.set(blob.blobId, bytes);
    const content = responseType === 'blob' ? blob : Buffer.from(bytes).toString();
    if (phone.isAndroid || bytes.length) say('didReceiveNetworkData', content); // iPhones say nothing of an empty one
    say('didCompleteNetworkResponse', null);
  } catch (error) {
    say('didCompleteNetworkResponse', String(error), false);
  }
  if (requests.get(id) === request) requests.delete(id);
}

/** Ends all connections without a word, as the system does with those of an app that it ends. */
export function hangUp() {
  const open = [...requests.values()];
  const connected = [...sockets.values()];
  requests.clear();
  sockets.clear();
  open.forEach((request) => request.abort());
  connected.forEach((socket) => socket.terminate());
}

/** Sends a file as a form with one part. */
export async function upload(url: string, name: string, content: Uint8Array<ArrayBuffer>, given: any) {
  const form = new FormData();
  form.append(given.fieldName, new Blob([content], { type: given.mimeType }), name);
  const answer = await fetch(url, { method: 'POST', headers: given.headers, body: form });
  return { status: answer.status, headers: {}, body: await answer.text() };
}

export const listens = { addListener() {}, removeListeners() {} };

export const networkModules = {
  BlobModule: {
    getConstants: () => ({ BLOB_URI_SCHEME: 'blob', BLOB_URI_HOST: null }),
    addNetworkingHandler() {},
    createFromParts(parts: { type: string; data: any }[], id: string) {
      const all = parts.map(({ type, data }) => (type === 'string' ? Buffer.from(data) : bytesOf(data)));
      blobs.set(id, new Uint8Array(Buffer.concat(all)));
    },
    release: (id: string) => blobs.delete(id),
  },
  FileReaderModule: {
    readAsDataURL: async (part: Part) => `data:;base64,${Buffer.from(bytesOf(part)).toString('base64')}`,
  },
  Networking: {
    ...listens,
    sendRequest: phone.isAndroid
      ? (method: string, url: string, id: number, headers: [string, string][], data: any, responseType: any) =>
          void exchange(id, { method, url, headers: Object.fromEntries(headers), data, responseType })
      : (request: Exchange, tellId: (id: number) => void) => {
          tellId(++lastId);
          void exchange(lastId, request);
        },
    abortRequest(id: number) {
      requests.get(id)?.abort();
      requests.delete(id);
    },
    clearCookies: (done: (isDone: boolean) => void) => done(true),
  },
  WebSocketModule: {
    ...listens,
    connect(url: string, protocols: string[] | null, { headers }: any, id: number) {
      const socket = new WebSocket(url, protocols ?? [], { headers });
      sockets.set(id, socket);
      const say = (event: string, given: object) => sockets.get(id) === socket && tell(event, { id, ...given });
      socket.on('open', () => say('websocketOpen', { protocol: socket.protocol }));
      socket.on('message', (data) => say('websocketMessage', { type: 'text', data: String(data) }));
      socket.on('close', (code, reason) => say('websocketClosed', { code, reason: String(reason) }));
      socket.on('error', ({ message }) => say('websocketFailed', { message }));
    },
    send: (text: string, id: number) => sockets.get(id)?.send(text),
    close: (_code: number, _reason: string, id: number) => sockets.get(id)?.close(),
  },
};
