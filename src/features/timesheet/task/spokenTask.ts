import { formatTimeInput } from '@/core/text/format';
import { getNumber } from '@/core/voice/speech';

import { fieldTime } from './taskForm';

/** The command without these words: what is said to choose or to write. */
export const textAfter = (command: string, words: string) => command.replace(`${words} `, '').trim();

/** The first time of day that is said, "5:30 pm" or "5 pm", for a field: "17:30"; empty without one. */
export function spokenTime(command: string) {
  const [, hour, minutes = '00', half] = /\b(0?[1-9]|1[0-2])(?::([0-5]\d))? ?([ap]m)\b/i.exec(command) ?? [];
  return hour ? fieldTime(`${hour}:${minutes} ${half}`) : '';
}

/** "2.5" as a whole, where `getNumber` hears the first digits only. */
export const spokenHours = (text: string) => Number(/\d+[.,]\d+/.exec(text)?.[0].replace(',', '.') ?? getNumber(text));

/** "enter duration 2 hours 30 minutes" is "2.50"; empty when no duration is said. */
export function spokenDuration(command: string) {
  const text = command.replace('enter duration ', '');
  const [, before, after] = /^(.*?)(?:hours?|$)(.*)$/.exec(text)!;
  const isMinutesOnly = !after && text.includes('minute') && !text.includes('hour');
  const hours = isMinutesOnly ? 0 : spokenHours(before) || 0;
  const half = /half|1\/2/.test(text) ? 30 : 0;
  const minutes = (text.includes('minute') && getNumber(isMinutesOnly ? before : after)) || half;
  const duration = String(formatTimeInput(60 * hours + minutes));
  return duration === '0.00' ? '' : duration;
}
