/** The sizes 1 to 7 of formatted text. */
export const fontSizes = [10, 13, 16, 18, 24, 32, 48];

/** A link that somebody wrote, when it leads to a page or starts a mail; anything else, such as a script, is none. */
export function safeLink(href = '') {
  const link = href.replace(/[\s\p{C}]/gu, ''); // browsers overlook these characters, as in "java\nscript:"
  return /^(https?:\/\/|mailto:)/i.test(link) ? link : undefined;
}
