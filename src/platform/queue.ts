/** Things that are shown one after the other. A component reads the first one with `useSyncExternalStore`. */
export function createQueue<T>() {
  let items: readonly T[] = [];
  const listeners = new Set<() => void>();

  const change = (next: readonly T[]) => {
    items = next;
    listeners.forEach((listener) => listener());
  };

  return {
    first: (): T | undefined => items[0],
    all: () => items,
    add: (item: T) => change([...items, item]),
    remove: (item: T) => change(items.filter((other) => other !== item)),
    replace: (item: T, by: T) => change(items.map((other) => (other === item ? by : other))),
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
}
