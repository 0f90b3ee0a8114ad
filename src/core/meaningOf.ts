/** A number as text, but for phone numbers and the like, which have more digits or begin with a 0. */
const numeric = /^-?(0|[1-9]\d{0,14})(\.\d+)?$/;
const isObject = (some: unknown) => typeof some === 'object' && some !== null;

/**
 * What records say, as a text to compare. It stays the same where services only tell it in another way: rows and fields in
 * another order, 1.5 as "1.50", nothing as null, 0, an empty text or list. Lists with plain values keep their order.
 */
export function meaningOf(some: unknown): string {
  if (Array.isArray(some)) {
    const parts = some.map(meaningOf);
    if (!parts.length) return '0';
    return `[${some.every(isObject) ? parts.sort() : parts}]`;
  }
  if (isObject(some)) {
    const fields = Object.entries(some as object).map(([name, value]) => `${name}:${meaningOf(value)}`);
    return `{${fields.filter((field) => !field.endsWith(':0')).sort()}}`;
  }
  return typeof some === 'string' && some && !numeric.test(some) ? JSON.stringify(some) : String(Number(some ?? 0));
}
