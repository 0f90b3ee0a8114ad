import MD5 from 'crypto-js/md5';

/*
 * Two people can be signed in beside each other, each in a window; who signs out does so in all windows, also in those
 * that the browser brings back later.
 */
const place = 'signed-out';
const mark = (user: string) => String(MD5(user));
const marks = () => localStorage.getItem(place)?.split(' ') ?? [];

export function setSignedOut(user: string, isOut: boolean) {
  const others = marks().filter((one) => one !== mark(user));
  localStorage.setItem(place, [...others, ...(isOut ? [mark(user)] : [])].join(' '));
}

export const isSignedOut = (user: string) => marks().includes(mark(user));

/** Tells when the list has changed in another window. */
export const onSignedOut = (listener: () => unknown) =>
  window.addEventListener('storage', ({ key }) => {
    if (key === place) listener();
  });
