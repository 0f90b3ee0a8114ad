import type { UnknownAction } from '@reduxjs/toolkit';

const secret =
  /password|token|secret|^(authorization|nodeauthorization|secureauthorization|cookie|ocp-apim-subscription-key)$/i;
const firmKeys = /^(GoogleAPIKey|AzureSubscriptionKey|AzureApplication\w+)$/i;
const mask = '***';

/** A copy that may be written to the log: no credential, no key of the firm, no live connection. */
export function masked(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(masked);
  if (!value || typeof value !== 'object') return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, inner]) => {
      if (name === 'socketObject' || name === 'socket') return [name, inner ? 'connected' : inner];
      const hidden = inner && typeof inner !== 'boolean' && (secret.test(name) || firmKeys.test(name));
      return [name, hidden ? mask : masked(inner)];
    }),
  );
}

/** Development builds tell what happens; a released app writes no log. */
const write: (...words: unknown[]) => void = __DEV__ ? console.log : () => {};

export function logAction(action: UnknownAction, before: object, after: object) {
  if (__DEV__) write(action.type, { action: masked(action), before: masked(before), after: masked(after) });
}

export const log = write;
