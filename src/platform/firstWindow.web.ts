const place = 'done-in-a-window';

/**
 * Whether no other window of this browser has done a thing that must be done once; from now on this one has. A new window
 * takes up what the others have stored, what they are about to do included.
 */
export async function isFirstWindowTo(task: string) {
  if (!(await canLock(task))) return false;
  try {
    const done = localStorage.getItem(place)?.split('\n') ?? [];
    if (done.includes(task)) return false;
    localStorage.setItem(place, [...done.slice(-500), task].join('\n'));
  } catch {
    // A browser that keeps nothing has no other window that knows of it.
  }
  return true;
}

/** Windows see a little late what another one stores, but a lock at once. This one keeps it until it is closed. */
const canLock = (task: string) =>
  new Promise<boolean>((tell) => {
    if (!navigator.locks) return tell(true); // at an address without "https://"
    const keep = (lock: Lock | null) => {
      tell(!!lock);
      return lock && new Promise(() => {});
    };
    navigator.locks.request(task, { ifAvailable: true }, keep).catch(() => tell(true)); // with site data blocked
  });
