import { Platform } from 'react-native';

export interface HttpRequest {
  method: string;
  url: string;
  headers: Record<string, string>;
  body?: XMLHttpRequestBodyInit;
}

interface Contents {
  text: string;
  blob: Blob;
}

export interface HttpAnswer<Kind extends keyof Contents> {
  status: number;
  /** As "text/html; charset=utf-8"; empty when the server doesn't say. */
  type: string;
  content: Contents[Kind];
}

/**
 * Sends the request as it is, and keeps nothing of the answer on the device. Rejects when not all of the answer comes.
 *
 * `fetch` would not do: on Android it takes an answer that broke off for a whole one, or waits for a timer, and those
 * stand still while the app is closed.
 */
export function send<Kind extends keyof Contents>(request: HttpRequest, kind: Kind, signal: AbortSignal) {
  const { method, url, headers, body } = request;
  return new Promise<HttpAnswer<Kind>>((resolve, reject) => {
    const exchange = new XMLHttpRequest();
    exchange.open(method, url);
    exchange.responseType = kind;
    exchange.timeout = 3_600_000; // iPhones would wait for a minute only: `signal` tells when to give up
    exchange.withCredentials = false; // the app sends its credentials itself: the phone's cookies would replace them
    const sent = { ...headers, 'cache-control': 'no-cache, no-store' };
    for (const [name, value] of Object.entries(sent)) exchange.setRequestHeader(name, value);

    const fail = () => reject(new Error('There was no answer, or not all of it'));
    const hasContent = followContent(exchange);
    exchange.onload = () => {
      if (!hasContent()) return fail();
      const type = exchange.getResponseHeader('content-type') ?? '';
      // Texts may begin with a mark that is no JSON, and that iPhones leave there.
      const content = kind === 'text' ? exchange.response.replace(/^\ufeff/, '') : exchange.response;
      resolve({ status: exchange.status, type, content });
    };
    exchange.onerror = fail;
    exchange.ontimeout = fail; // the phone has given up by itself: that is no "error", and nothing can be aborted then
    signal.addEventListener('abort', () => {
      exchange.abort();
      reject(new Error('The answer took too long'));
    });
    exchange.send(body);
  });
}

/**
 * Some answers that break off are an error without a message on Android, which is then taken for none: they would be
 * whole, and empty. But there the content of a whole answer has always been handed over, also when it is empty.
 */
function followContent(exchange: XMLHttpRequest) {
  let hasContent = Platform.OS !== 'android';
  // Listened to in the usual way, the content would come in pieces.
  const { addEventListener } = Object.getPrototypeOf(XMLHttpRequest.prototype) as EventTarget;
  addEventListener.call(exchange, 'readystatechange', () => {
    hasContent ||= exchange.readyState === XMLHttpRequest.LOADING;
  });
  return () => hasContent;
}
