import MD5 from 'crypto-js/md5';

/*
 * Two people can be signed in beside each other, each in a window; who signs out does so in all windows, also in those
 * that the browser brings back later.
 */
const signedOut = 'signed-out';
const newest = 'signed-in-last';
const mark = (user: string) => String(MD5(user));
const marks = () => localStorage.getItem(signedOut)?.split(' ') ?? [];

function follow(place: string, listener: () => unknown) {
  const onChange = ({ key }: StorageEvent) => {
    if (key === place) listener();
  };
  window.addEventListener('storage', onChange);
  return () => window.removeEventListener('storage', onChange);
}

export function setSignedOut(user: string, isOut: boolean) {
  const others = marks().filter((one) => one !== mark(user));
  localStorage.setItem(signedOut, [...others, ...(isOut ? [mark(user)] : [])].join(' '));
  if (isOut) localStorage.setItem(mark(user), String(Date.now()));
  else localStorage.setItem(newest, mark(user));
}

export const isSignedOut = (user: string) => marks().includes(mark(user));

/** When the user has signed out last, also in another window: nothing from before that may come back. */
export const lastSignOut = (user: string) => Number(localStorage.getItem(mark(user)));

/** Whether somebody else has signed in since, in another window. */
export const isSucceeded = (user: string) => (localStorage.getItem(newest) ?? mark(user)) !== mark(user);

/** These tell when that has changed in another window, until what they return is called. */
export const onSignedOut = (listener: () => unknown) => follow(signedOut, listener);
export const onSucceeded = (listener: () => unknown) => follow(newest, listener);
