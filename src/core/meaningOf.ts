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
  const number = Number(some);
  return JSON.stringify(Number.isNaN(number) ? (some ?? 0) : number);
}
