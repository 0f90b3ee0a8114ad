import { calculateXAxisValues, prefixZero } from '@/core/text/format';

import type { MyTrainingGraph } from './types';

const whole = (value: unknown) => parseInt(String(value), 10) || 0;

/** "02 hours 05 minutes " */
function timeText(minutes: number, manyMinutes: string) {
  const hours = Math.floor(minutes / 60);
  const rest = minutes % 60;
  return (
    prefixZero(hours) + (hours > 1 ? ' hours ' : ' hour ') + prefixZero(rest) + (rest > 1 ? manyMinutes : ' minute ')
  );
}

/** How far somebody is with the hours of training for this year. Whoever has done more has none left. */
export function goalOf({ TrainingHours, Classroom, Online }: MyTrainingGraph) {
  const goal = whole(TrainingHours);
  const done = whole(Classroom) + whole(Online);
  const left = Math.max(0, goal - done);
  const hours = { done: Math.floor(done / 60), left: Math.floor(left / 60) };
  let ticks: number[] = [];
  calculateXAxisValues(goal / 60, (values) => (ticks = values));
  return {
    hours,
    doneText: timeText(done, ' minutes '),
    leftText: timeText(left, ' minutes'),
    ticks,
    /** Of the scale, which is never without a length. */
    end: Math.max(ticks.at(-1) ?? goal / 60, hours.done + hours.left) || 1,
  };
}
