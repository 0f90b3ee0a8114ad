import { useEffect, useRef, useState } from 'react';

import { now } from '@/core/dates';

import type { CalendarDay } from './CalendarDayCell';

/**
 * The month in sight of a `CalendarList`, as "2026-03", with what its `onVisibleMonthsChange` takes. While the pages turn
 * the month stays the same; `onTurned` is told the day that stands for the next one.
 */
export function useMonth(onTurned?: (day: string) => void) {
  const [month, setMonth] = useState(() => now().format('YYYY-MM'));
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(waiting.current), []);
  const turnTo = (inSight: CalendarDay[]) => {
    clearTimeout(waiting.current);
    if (inSight.length > 1) return;
    waiting.current = setTimeout(() => {
      const day = inSight[0].dateString;
      if (day.startsWith(month)) return;
      setMonth(day.slice(0, 7));
      onTurned?.(day);
    }, 200);
  };
  return [month, turnTo] as const;
}
