import { useEffect, useState } from 'react';

/** The value as it was a moment ago, in milliseconds: a long list need not follow each letter that is typed. */
export function useLater<T>(value: T, delay: number) {
  const [later, setLater] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => setLater(value), delay);
    return () => clearTimeout(timer);
  }, [value, delay]);
  return later;
}
