const signs: Record<string, string> = { lt: '<', gt: '>', quot: '"', apos: "'", amp: '&' };
const entity = /&(?:(lt|gt|quot|apos|amp)|#(\d{1,6})|#x([\da-f]{1,5}));/gi;

/** A text, or HTML, that a service has sent with its signs written as entities: "A &amp; B" is "A & B". */
export const fromEntities = (text: string) =>
  text.replace(
    entity,
    (_, name, number, hex) => signs[name?.toLowerCase()] ?? String.fromCodePoint(number ?? parseInt(hex, 16)),
  );
