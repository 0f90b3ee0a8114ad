import { useEffect, useState } from 'react';

/** Whether somebody has been waiting for more than a moment since this was first drawn: a sign before would flicker. */
export function useLongWait() {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), 300);
    return () => clearTimeout(timer);
  }, []);
  return isLong;
}
