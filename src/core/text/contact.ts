import { openURL } from './links';
import { showFlashMessage } from '../messages';

/** Addresses and numbers come from people: a "?" or "&" in them must not begin something else. */
const escaped = (text: string) => encodeURIComponent(text.trim()).replace(/%40/g, '@').replace(/%2B/g, '+');

interface Letter {
  subject?: string;
  body?: string;
}

export function mailLink(address: string, letter: Letter = {}) {
  const parts = Object.entries(letter).map(([name, text]) => `${name}=${encodeURIComponent(text)}`);
  return [`mailto:${escaped(address)}`, parts.join('&')].filter(Boolean).join('?');
}

/** Many people have written several numbers into one field: the first is called. */
export const callLink = (numbers: string | number) => `tel:${escaped(String(numbers).split(/[/,]/)[0])}`;

const open = (link: string) => openURL(link).catch(() => showFlashMessage('Can not open this url'));

/** Opens the device's mail, when there is an address. */
export const writeMail = async (address: string | null | undefined, letter?: Letter) =>
  address?.trim() ? open(mailLink(address, letter)) : undefined;

/** Opens the device's dialler, when there is a number. */
export const dial = async (numbers: string | number | null | undefined) =>
  String(numbers ?? '').trim() ? open(callLink(numbers!)) : undefined;
