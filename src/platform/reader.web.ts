/** A browser tells of alerts, logs and the focus by itself. */
export const say = (_text: string, _priority: string) => {};

/** What shows the place scrolls there by itself. */
export const readFrom = (place: unknown) => (place as HTMLElement).focus({ preventScroll: true });
