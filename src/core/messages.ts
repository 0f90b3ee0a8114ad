import { ask, type Question } from '@/platform/dialog';
import { createQueue } from '@/platform/queue';

import AppConstants from './AppConstants';
import { emitEvent } from './events';

/** The one busy overlay: the last call wins. */
export const loaderHandler = {
  showLoader: (title?: string) => emitEvent('changeLoadingEffect', { title, isVisible: true }),
  hideLoader: () => emitEvent('changeLoadingEffect', { isVisible: false }),
};

/** What `FlashBanner` shows; the first is on the screen. */
export const banners = createQueue<{ text: string }>();

/** Shows the text for two seconds, after the ones that were raised before it. */
export function showFlashMessage(message: string) {
  const text = String(message ?? '');
  const same = banners.all().find((banner) => banner.text === text);
  if (!text.trim()) return;
  if (!same) banners.add({ text });
  else if (same === banners.first()) banners.replace(same, { text }); // its time starts again
}

/** Tells why something failed: the server's message, else the fallback. */
export function flashFailure(result: any, fallback: string = AppConstants.ErrorMessage.failed) {
  showFlashMessage(trimHTML(result?.payload?.Message) || fallback);
}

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
  new Promise<boolean>((resolve) =>
    showAlert(
      title,
      text,
      yes,
      '',
      no,
      () => resolve(true),
      undefined,
      () => resolve(false),
    ),
  );

/**
 * The message without what the pattern finds. Each find ends with `end`: where none follows, nothing is searched, or a
 * long text of opening signs would take for ever.
 */
function clean(message: unknown, pattern: RegExp, end: string) {
  if (typeof message !== 'string') return '';
  const last = message.lastIndexOf(end) + 1;
  const rest = message.slice(0, last).replace(pattern, '') + message.slice(last);
  return rest.trim().replace('Please fix following errors', '').trim();
}

/** A server's message without the remarks in parentheses, which are not meant for the user. */
export const trimHTML = (text: unknown) => clean(text, AppConstants.regexMessage, ')');

/** A server's message without its markup. */
export const trimHTMLTags = (text: unknown) => clean(text, AppConstants.regexHTML, '>');
