import { fromEntities } from '@/core/entities';

/** The sizes 1 to 7 of formatted text. */
export const fontSizes = [10, 13, 16, 18, 24, 32, 48];

/** A link that somebody wrote, when it leads to a page or starts a mail; anything else, such as a script, is none. */
export function safeLink(href = '') {
  const link = href.replace(/[\s\p{C}]/gu, ''); // browsers overlook these characters, as in "java\nscript:"
  if (/^(https?:\/\/|mailto:)/i.test(link)) return link;
  if (/^[^:/?#@]+@[^:/?#@]+$/.test(link)) return `mailto:${link}`;
  return /^(?=[^:/?#@]+\.[^:/?#@])[^:/?#@]+(:\d+)?([/?#]|$)/.test(link) ? `https://${link}` : undefined; // "www.example.org"
}

/** "Ana <ana@post.example>" has none. */
const hasMarkup = (html: string) => /<(!|\/?[a-z][\w:-]*(\s[^<>]*)?\/?>)/i.test(html);

/** Some services keep HTML with its markup written as entities: "&lt;p&gt;". Others keep texts, lines and all. */
export function asHtml(given: string) {
  const text = hasMarkup(given) ? given : fromEntities(given);
  return hasMarkup(text) ? text : text.trim().replace(/</g, '&lt;').replace(/\r?\n/g, '<br>');
}
