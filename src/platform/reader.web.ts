/** A browser tells of alerts, logs and the focus by itself. */
export const say = (_text: string, _priority: string) => {};
export const readFrom = (_place: unknown) => {};
