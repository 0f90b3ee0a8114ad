import { useEffect, useState } from 'react';

/** Whether somebody has been waiting for so long since this was first drawn: a sign within a moment would flicker. */
export function useLongWait(time = 300) {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), time);
    return () => clearTimeout(timer);
  }, [time]);
  return isLong;
}
