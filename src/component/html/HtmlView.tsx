import type { HtmlContentProps } from './HtmlContent';
import { late } from '../basic/late';

/** Formatted text that other people wrote: its texts, styles, lists, tables and links to pages and mail, nothing else. */
export const HtmlView = late<HtmlContentProps>(async () => (await import('./HtmlContent')).HtmlContent);
