type Listener = (data: any) => void;
const listeners = new Map<string, Set<Listener>>();

/** Tells everybody who listens to the event; a listener that throws stops none of the others. */
export function emitEvent(name: string, data?: unknown) {
  for (const listener of [...(listeners.get(name) ?? [])]) {
    try {
      listener(data);
    } catch (error) {
      console.error(`A listener of ${name} failed`, error);
    }
  }
}

/** Listens until the returned function is called. */
export function onEvent<T = any>(name: string, listener: (data: T) => void) {
  const all = listeners.get(name) ?? new Set();
  listeners.set(name, all.add(listener));
  return () => {
    all.delete(listener);
  };
}
