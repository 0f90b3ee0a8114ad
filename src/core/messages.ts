import { ask, type Question } from '@/platform/dialog';
import { createQueue } from '@/platform/queue';

import { emitEvent } from './events';
import { isFromFirm, messageOf } from './sending/result';

export { trimHTML, trimHTMLTags } from './text/trimHTML';

/** How much is on its way below the busy overlay, and when that has ended last. */
let busyWith = 0;
let freeSince = 0;

/** The one busy overlay: it shows the newest title, and goes when all that it was shown for has ended. */
export const loaderHandler = {
  showLoader: (title?: string) => {
    busyWith += 1;
    emitEvent('changeLoadingEffect', { title, isVisible: true });
  },
  hideLoader: () => {
    busyWith = Math.max(busyWith - 1, 0);
    if (busyWith) return;
    freeSince = Date.now();
    emitEvent('changeLoadingEffect', { isVisible: false });
  },
  /** For whoever does not wait for it any more, as when the session ends. */
  hideAll: () => {
    busyWith = 0;
    emitEvent('changeLoadingEffect', { isVisible: false });
  },
};

/** Shows the busy overlay until this has ended, however it ends. */
export async function whileBusy<T>(run: () => Promise<T>, title = 'Loading') {
  loaderHandler.showLoader(title);
  try {
    return await run();
  } finally {
    loaderHandler.hideLoader();
  }
}

export interface FlashMessage {
  text: string;
  since: number;
}

/** What `FlashBanner` shows; the first is on the screen. */
export const banners = createQueue<FlashMessage>();

/** Shows the text for two seconds, after the ones that were raised before it. */
export function showFlashMessage(message: string) {
  const text = String(message ?? '');
  const same = banners.all().find((banner) => banner.text === text);
  const banner = { text, since: Date.now() };
  if (!text.trim()) return;
  if (!same) banners.add(banner);
  else if (same === banners.first()) banners.replace(same, banner); // its time starts again
}

/** For a new press: what was said before would delay what comes of it, or be taken for it. */
export const dropMessages = () => banners.all().forEach(banners.remove);

/** For another screen: only what was said in the last second can be about the way there. */
export const dropOldMessages = () => {
  const old = Date.now() - 1000;
  const isOld = ({ since }: FlashMessage) => Math.max(since, freeSince) < old;
  banners.all().filter(isOld).forEach(banners.remove);
};

/** Tells why something failed: what the server says, else the fallback. */
export const flashFailure = (result: unknown, fallback?: string) => showFlashMessage(messageOf(result, fallback));

/** Tells why the firm refused something; where it says nothing itself, in these words. */
export const flashRefusal = (refusal: unknown, words: string) =>
  showFlashMessage(isFromFirm(refusal) ? messageOf(refusal, words) : words);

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
