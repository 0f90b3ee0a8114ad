import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { DayRange } from '@/controls/dayRange';
import { log } from '@/core/log';
import { showFlashMessage, whileBusy } from '@/core/messages';

import { wrongOrder } from './applyLeave';
import { askDays } from './askDays';
import { daysOf } from './formRules';

/**
 * The working days of a leave, asked for whenever its days change: const [workingDays, findWorkingDays] = …. The second
 * waits for the answers and asks again for those that failed.
 */
export function useWorkingDays({ from, to }: DayRange, isWorkingDay: (day: string) => Promise<boolean>) {
  const range = `${from} ${to}`;
  const [found, setFound] = useState({ range: '', days: [] as string[] });
  const latest = useRef<ReturnType<typeof askDays>>(undefined);
  const ask = useEffectEvent(isWorkingDay);

  useEffect(() => {
    if (!from || !to) return;
    if (from > to) return showFlashMessage(wrongOrder);
    let isCurrent = true;
    const asked = askDays(daysOf({ from, to }), async (day) => {
      if (!isCurrent) throw new Error('Other days were chosen meanwhile.');
      return ask(day);
    });
    latest.current = asked;
    asked.answer.then(
      (days) => isCurrent && setFound({ range: `${from} ${to}`, days }),
      (failure) => log('Some days could not be checked', failure),
    );
    return () => {
      isCurrent = false;
    };
  }, [from, to]);

  const find = async () => {
    const asked = latest.current!;
    const days = await whileBusy(asked.again);
    if (asked === latest.current) setFound({ range, days });
    return days;
  };
  return [found.range === range ? found.days : [], find] as const;
}
