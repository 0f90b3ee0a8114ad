import { ask, type Question } from '@/platform/dialog';
import { createQueue } from '@/platform/queue';

import { emitEvent } from './events';
import { isFromFirm, messageOf, wasNotSent } from './sending/result';

export { trimHTML, trimHTMLTags } from './text/trimHTML';

/** What the busy overlay is shown for; the newest last. */
interface Cover {
  title?: string;
  /** Whether it is a list or a record that loads: nobody has to wait for that to the end. */
  isLoad: boolean;
}

let covers: Cover[] = [];
let isLoadStarting = false;
let actions = 0;
let isUnseenStarting = false;

function setCovers(next: Cover[]) {
  covers = next;
  const isLoad = next.every((cover) => cover.isLoad);
  emitEvent('changeLoadingEffect', { title: next.at(-1)?.title, isVisible: next.length > 0, isLoad });
}

/** Covers the app until the returned function is called. What only asks for something, and not for an action, is a load. */
function cover(title?: string, onlyAsks = false) {
  if (isUnseenStarting) return () => {};
  const own = { title, isLoad: isLoadStarting || (onlyAsks && !actions) };
  setCovers([...covers, own]);
  return () => {
    if (covers.includes(own)) setCovers(covers.filter((one) => one !== own));
  };
}

const shown: (() => void)[] = [];

/** The one busy overlay: it shows the newest title, and goes when all that it was shown for has ended. */
export const loaderHandler = {
  showLoader: (title?: string) => void shown.push(cover(title)),
  hideLoader: () => shown.pop()?.(),
  /** For whoever does not wait for it any more, as when the session ends. */
  hideAll: () => setCovers([]),
  /** Only what loads can be left alone. */
  hideLoads: () => setCovers(covers.filter(({ isLoad }) => !isLoad)),
};

/** Shows the busy overlay until this has ended, however it ends. */
export async function whileBusy<T>(run: () => Promise<T>, title = 'Loading', onlyAsks = false) {
  const uncover = cover(title, onlyAsks);
  try {
    return await run();
  } finally {
    uncover();
  }
}

/** For a press that starts work: nobody leaves that half-way, also while it asks for what it needs. */
export async function whileActing<T>(run: () => Promise<T>) {
  actions += 1;
  try {
    return await run();
  } finally {
    actions -= 1;
  }
}

/** Starts to load what a screen shows. People can go back when it covers the app for long; an unseen load covers nothing. */
export function startLoad<T>(load: () => T, isUnseen = false) {
  isLoadStarting = true;
  isUnseenStarting = isUnseen;
  try {
    return load();
  } finally {
    isLoadStarting = false;
    isUnseenStarting = false;
  }
}

let sent = 0;

/** For whatever may have changed something at the firm. */
export const noteSent = () => void sent++;

/** Rises with everything that is sent: what was asked for before may offer what is done by now. */
export const countSent = () => sent;

export interface FlashMessage {
  text: string;
  /** When people could begin to read it: `FlashBanner` notes it. */
  shownAt?: number;
  /** A screen reader has said it. */
  isSaid?: boolean;
  /** Something was pressed since it was said. */
  isOld?: boolean;
}

/** What `FlashBanner` shows; the first is on the screen. */
export const banners = createQueue<FlashMessage>();

/** Shows the text for two seconds, after the ones that were raised before it. What is said again is not said twice. */
export function showFlashMessage(message: string) {
  const text = String(message ?? '');
  if (!text.trim()) return;
  const same = banners.all().find((banner) => banner.text === text);
  banners.add({ text });
  if (same) banners.remove(same);
}

/** For every press: whoever goes on needs no more than a second for what was said before. */
export const hurryMessages = () =>
  banners.all().forEach((banner) => banner.isOld || banners.replace(banner, { ...banner, isOld: true }));

/** Tells why something failed: what the server says, else the fallback. */
export const flashFailure = (result: unknown, fallback?: string) => showFlashMessage(messageOf(result, fallback));

/** Tells in these words that something failed, whatever the firm says; offline, nothing but that is told. */
export const flashWords = (failure: unknown, words: string) =>
  showFlashMessage(wasNotSent(failure) ? messageOf(failure) : words);

/** Tells why the firm refused something; where it says nothing itself, in these words. */
export const flashRefusal = (refusal: unknown, words: string) =>
  showFlashMessage(isFromFirm(refusal) || wasNotSent(refusal) ? messageOf(refusal, words) : words);

/** Asks with a button for each text that is given; a question without a button is not shown. */
export function showAlert(
  title: string,
  message: string,
  first?: string,
  second?: string,
  cancel?: string,
  onFirst?: () => void,
  onSecond?: () => void,
  onCancel?: () => void,
  cancelable = false,
) {
  const buttons: Question['buttons'] = [];
  if (first) buttons.push({ text: first, onPress: onFirst });
  if (second) buttons.push({ text: second, onPress: onSecond });
  if (cancel) buttons.push({ text: cancel, style: 'cancel', onPress: onCancel });
  if (buttons.length) ask({ title, text: message, buttons, cancelable });
}

/** Resolves to whether the user said yes. */
export const confirm = (title: string, text: string, yes = 'Yes', no = 'No') =>
  new Promise<boolean>((resolve) => {
    const buttons: Question['buttons'] = [
      { text: yes, onPress: () => resolve(true) },
      { text: no, style: 'cancel', onPress: () => resolve(false) },
    ];
    ask({ title, text, buttons, cancelable: false });
  });
