const place = 'done-in-a-window';

/**
 * Whether no other window of this browser has done a thing that must be done once; from now on this one has. A new window
 * takes up what the others have stored, what they are about to do included.
 */
export function isFirstWindowTo(task: string) {
  try {
    const done = localStorage.getItem(place)?.split('\n') ?? [];
    if (done.includes(task)) return false;
    localStorage.setItem(place, [...done.slice(-500), task].join('\n'));
  } catch {
    // A browser that keeps nothing has no other window that knows of it.
  }
  return true;
}
