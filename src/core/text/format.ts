import { formatDate, type DateValue } from '../dates';
import { showAlert } from '../messages';

const lowerCase = 'abcdefghijklmnopqrstuvwxyz';
const characters: Record<string, string> = {
  a: lowerCase,
  A: lowerCase.toUpperCase(),
  '#': '0123456789',
  '!': '!"#$%&\'()*+,-./:;<=>?@[\\]^_`{|}~',
};

const below = (end: number) => Math.floor(Math.random() * end);

/** Characters drawn from the sets that the flags name: small letters "a", capitals "A", digits "#", punctuation "!". */
export function randomString(length: number, flags: string) {
  const from = Object.keys(characters).filter((flag) => flags.includes(flag));
  const all = from.map((flag) => characters[flag]).join('');
  return Array.from({ length }, () => all.charAt(below(all.length))).join('');
}

export const getRandomId = (length = 5) => randomString(length, 'aA');

export const getRandomColor = () => `rgb(${below(255)} ,${below(255)},${below(255)})`;

export const isValidEmail = (text: string) => /^\w+([.-]\w+)*@\w+([.-]\w+)*\.\w{2,3}$/.test(text);

export const getCamelCase = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

export const containsAll = (wanted: unknown[], list: unknown[]) => wanted.every((one) => list.includes(one));

const fileKinds = {
  'file-excel': ['xls', 'xlsx'],
  'file-word': ['doc', 'docx'],
  'file-powerpoint': ['ppt', 'pptx'],
  'file-pdf': ['pdf'],
  'file-archive': ['zip', '7z', 'gzip', 'rar', 'tar'],
  'file-audio': ['mp3', 'aac', 'wma', 'flac', 'alac', 'wav', 'aiff', 'webm'],
  'file-video': ['avi', 'flv', 'wmv', 'mp4', 'mov'],
  'file-image': ['tiff', 'jpeg', 'jpg', 'gif', 'png', 'bmp'],
};

export function getFileIcon(fileName: string) {
  const extension = /\.([^.]*)$/.exec(fileName)?.[1].toLowerCase() ?? '';
  const kinds = Object.keys(fileKinds) as (keyof typeof fileKinds)[];
  return kinds.find((kind) => fileKinds[kind].includes(extension)) ?? 'file-alt';
}

export function paginateArray<T>(list: T[], page: number | string = 1, perPage: number | string = 10) {
  if (!Array.isArray(list)) throw `Expect array and got ${typeof list}`;
  const [current, size] = [Math.trunc(Number(page)), Math.trunc(Number(perPage))];
  return {
    currentPage: current,
    perPage: size,
    total: list.length,
    totalPages: Math.ceil(list.length / size),
    data: list.slice((current - 1) * size, current * size),
  };
}

export function prefixZero(value: number | string | null | undefined) {
  const whole = parseInt(String(value), 10) || 0;
  return whole > 9 ? String(whole) : `0${whole}`;
}

/** Minutes as decimal hours: 90 is "1.50". What is not a number comes back as it is. */
export const formatTimeInput = <T>(minutes: T) =>
  Number.isFinite(minutes) ? (Number(minutes) / 60).toFixed(2) : minutes;

/**
 * A length of time as the training service takes it: on the clock of the first day of 1970. A stream that does not tell
 * its length has none.
 */
export const formatToDateTime = (seconds: number) =>
  `1970-01-01T${new Date(Number.isFinite(seconds) ? seconds * 1000 : 0).toISOString().slice(11, 19)}.000Z`;

export const ConvertToISODateString = (date: DateValue, fallback = '') =>
  formatDate(date, 'YYYY-MM-DD', 'device') || fallback;

export const ConvertToLocalTimeZoneDateString = (text: string | null | undefined) => (text ?? '').slice(0, 10);

const complain = (about: string) => showAlert('Quorvane', about, 'Ok');
const isDigit = (character: string) => /^\d$/.test(character);

/** Turns the hours that are being typed towards "00.00"; called with the whole field after every key. */
export function formatDuration(text: string) {
  const hours = Number(text.slice(0, 2));
  const last = text.slice(-1);
  if (text.length === 1) {
    if (text === '.') return '00.';
    if (!isDigit(text) && text !== ' ') complain('Please enter valid duration ');
  }
  if (text.length === 2) {
    if (hours > 24) return `0${text[0]}.${last}`;
    if (last === '.') return `0${text}`;
  }
  if (text.length === 3 && hours > 24 && isDigit(last)) return `0${text[0]}.${text.slice(1)}`;
  if (text.length === 3 && hours <= 24 && last !== '.') {
    if (!isDigit(last)) complain('Please enter valid duration ');
    else {
      const pointed = text.includes('.') ? text : `${text.slice(0, 2)}.${last}`;
      if (hours === 24) validateTime(`${pointed}0`);
      return pointed;
    }
  }
  if (text.length === 5) validateTime(text);
  return text;
}

/** Tells the user when a duration or a time of day cannot be. */
function validateTime(text: string) {
  const [, hours, fraction, half] = /^(\d{1,2}).(\d{2})(am|pm)?$/.exec(text) ?? [];
  if (!hours) return;
  const [h, f] = [Number(hours), Number(fraction)];
  if (half ? h < 1 || h > 12 : h > 24) complain(`Invalid duration: ${hours}`);
  else if ((h === 24 && f > 0) || (h === 0 && f === 0)) complain('Please enter valid duration ');
}

/** Gives the ticks of a chart's axis: round steps from 0 to the largest value or just above. */
export function calculateXAxisValues(maxValue: number, callback: (ticks: number[]) => void) {
  const intervals = Math.min(6, Math.round(maxValue / 10));
  if (!(intervals > 0)) return callback([]);
  const unit = 10 ** Math.ceil(Math.log10(maxValue / intervals) - 1);
  const step = Math.ceil(maxValue / intervals / unit) * unit;
  callback(Array.from({ length: intervals + 1 }, (_, i) => i * step));
}

/** A title made of parts, such as "Purchasing_Contract Law_Contract Specialist", whose lines end between them. */
export const inParts = (title: string | null | undefined) =>
  String(title ?? '')
    .split('_')
    .map((part) => (part.length <= 20 ? part.replaceAll(' ', '\u00a0') : part))
    .join('_\u200b');
