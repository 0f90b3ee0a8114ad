import AppConstants from '../AppConstants';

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
