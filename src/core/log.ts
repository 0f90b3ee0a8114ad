import type { UnknownAction } from 'redux';

const mask = '***';

/** Credentials, and the keys that the firm has with other companies. */
const secretName = /password|token|secret|authorization|cookie|subscription-?key|^GoogleAPIKey$|^AzureApplication/i;
const secretValue = /([?&][^=&]*(key|token|secret|password)[^=&]*=)[^&]*/gi;
const connection = /^socket(Object)?$/;
const documentName = /"[^"]*(document|attachment|base64)[^"]*":/i;

/** A copy that may be written to the log: no credential, no key of the firm, no live connection. */
export function masked(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(masked);
  if (value instanceof Error) return String(value);
  if (!value || typeof value !== 'object') return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, inner]) => {
      if (connection.test(name)) return [name, inner ? 'connected' : inner];
      const isHidden = inner && typeof inner !== 'boolean' && secretName.test(name);
      return [name, isHidden ? mask : masked(inner)];
    }),
  );
}

/** Development builds tell what happens; a released app and the tests write no log. */
const isOn = __DEV__ && process.env.NODE_ENV !== 'test';

export function log(...words: unknown[]) {
  if (isOn) console.log(...words.map(masked));
}

export function logAction(action: UnknownAction, before: object, after: object) {
  if (!isOn) return;
  const told = masked({ action, before, after });
  // The console has it whole, but the terminal, which repeats what the console is told, would be full of it.
  console.log(action.type, Object.defineProperty(told, 'toJSON', { value: () => '...' }));
}

interface Exchange {
  method: string;
  url: string;
  headers: Record<string, string>;
  contentType?: string;
  body: any;
  isPrivate?: boolean;
  /** 0 when there was no answer. */
  status: number;
  answer: unknown;
}

/** What the log says about a request; nothing where documents are sent or fetched. */
export function describeExchange(exchange: Exchange) {
  const { method, url, headers, contentType, body, isPrivate, status, answer } = exchange;
  const isBinary = contentType === 'application/octet-stream';
  if (method === 'GET' && /documentid/i.test(url)) return null;
  if (method === 'POST' && !isBinary && documentName.test(JSON.stringify(body))) return null;
  const shown = (value: unknown) => (isPrivate ? mask : JSON.stringify(masked(value)));
  return [
    `Request URL - ${isPrivate ? mask : url.replace(secretValue, `$1${mask}`)}`,
    `Request Body - ${!contentType ? 'NA' : isBinary ? mask : shown(body)}`,
    `Request Type - '${method}'`,
    `Request Headers - ${JSON.stringify(masked(headers))}`,
    `Response Status - ${status}`,
    `Response Data - ${shown(answer)}`,
  ].join('\n\n');
}

export function logExchange(exchange: Exchange) {
  const text = isOn && describeExchange(exchange);
  if (text) console.log(text);
}
