import dayjs from 'dayjs';

/**
 * Waits from two minutes before midnight until two minutes after it: what a test takes for today must not become yesterday
 * meanwhile, and in a day's first minutes nobody can have worked yet.
 */
export async function passMidnight() {
  const time = dayjs().add(2, 'minute');
  const left = 240_000 - time.diff(time.startOf('day'));
  if (left > 0) await new Promise((resolve) => setTimeout(resolve, left));
}
