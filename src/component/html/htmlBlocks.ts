import { Parser } from 'htmlparser2';
import { processColor, type TextStyle } from 'react-native';

import AppConstants from '@/core/AppConstants';

import { asHtml, fontSizes, safeLink } from './htmlRules';

export interface Run {
  text: string;
  style: TextStyle;
  link?: string;
}

export interface Paragraph {
  runs: Run[];
  /** "•" or "1." */
  marker?: string;
  /** How many lists and quotations it stands in. */
  depth: number;
  /** Stands clear of what is above and below it. */
  isSpaced?: boolean;
  /** Stands close to what is below it. */
  isHeading?: boolean;
}

/** The cells of a table's row. */
type Row = Block[][];
export type Block = Paragraph | Row;

/** What an element hands down to those within it. */
interface Inherited {
  style: TextStyle;
  link?: string;
  isLeftOut?: boolean;
  /** Those above or below the line. */
  figures?: string;
  isSpaced?: boolean;
  isHeading?: boolean;
  list?: { next?: number };
  depth: number;
  /** Where paragraphs go. */
  into: Block[];
  row?: Row;
  tables: number;
}

const bold: TextStyle = { fontFamily: AppConstants.boldFont };
const italic: TextStyle = { fontStyle: 'italic' };
const underlined: TextStyle = { textDecorationLine: 'underline' };
const struck: TextStyle = { textDecorationLine: 'line-through' };

const styles: Record<string, TextStyle> = {
  b: bold,
  strong: bold,
  th: bold,
  i: italic,
  em: italic,
  u: underlined,
  ins: underlined,
  s: struck,
  strike: struck,
  del: struck,
  h1: { ...bold, fontSize: AppConstants.headerSize },
  h2: { ...bold, fontSize: AppConstants.titleSize },
  h3: { ...bold, fontSize: AppConstants.inputSize },
  h4: bold,
  h5: bold,
  h6: bold,
};

/** "10³" without them would be "103". */
const figures: Record<string, string> = { sup: '⁰¹²³⁴⁵⁶⁷⁸⁹⁺⁻', sub: '₀₁₂₃₄₅₆₇₈₉₊₋' };
/** "n+1" stays as it is: it has a letter. */
const moved = (text: string, to: string) =>
  /^[\d+-]+$/.test(text) ? text.replace(/./g, (figure) => to['0123456789+-'.indexOf(figure)]) : text;

const withinLine = /^(a|abbr|b|big|br|code|del|em|font|i|ins|kbd|mark|s|small|span|strike|strong|sub|sup|u|\w+:\w+)$/;
const spaced = /^(p|h[1-6]|blockquote)$/;
const leftOut = /^(script|style|title|template|noscript|iframe|object|embed|svg|math|select|textarea)$/;

/** HTML as paragraphs of text with a few styles and links; nothing else that somebody wrote into it gets through. */
export function htmlBlocks(html: string): Block[] {
  const blocks: Block[] = [];
  const open: Inherited[] = [{ style: {}, depth: 0, into: blocks, tables: 0 }];
  let runs: Run[] = [];
  /** The end of them, as it was written: looked for in the last run, which may grow to a megabyte, it takes minutes. */
  let latest = ' ';
  let marker: string | undefined;

  const write = (text: string, { style, link }: Inherited) => {
    const last = runs.at(-1);
    if (last?.style === style && last.link === link) last.text += text;
    else runs.push({ text, style, link });
    latest = text;
  };
  const endParagraph = ({ into, depth, isSpaced, isHeading }: Inherited) => {
    const isBlankLine = runs.length === 1 && runs[0].text === '\n';
    const last = runs.at(-1);
    if (last) last.text = isBlankLine ? '\u00a0' : last.text.replace(/[ \n]$/, '');
    if (runs.some(({ text }) => text)) {
      into.push({ runs, marker, depth, isSpaced, isHeading });
      marker = undefined;
    }
    runs = [];
    latest = ' ';
  };

  const parser = new Parser({
    onopentag(name, attributes) {
      const outer = open.at(-1)!;
      const inner = { ...outer };
      open.push(inner);
      if (!withinLine.test(name)) endParagraph(outer);

      const style = { ...styles[name], ...ownStyle(attributes) };
      if (Object.keys(style).length) inner.style = { ...outer.style, ...style };
      if (name === 'br') write('\n', outer);
      else if (name === 'a') inner.link = safeLink(attributes.href);
      else if (leftOut.test(name)) inner.isLeftOut = true;
      else if (spaced.test(name)) inner.isSpaced = !outer.list;

      if (figures[name]) inner.figures = figures[name];
      if (/^h[1-6]$/.test(name)) inner.isHeading = true;
      if (/^(ul|ol|blockquote)$/.test(name)) inner.depth++;
      if (name === 'ul') inner.list = {};
      if (name === 'ol') inner.list = { next: Number(attributes.start) || 1 };
      if (name === 'li') marker = outer.list?.next ? `${outer.list.next++}.` : '•';

      // Tables within tables within tables are a few lines for the sender and more than a device can lay out.
      if (name === 'tr' && outer.tables < 4) outer.into.push((inner.row = []));
      if (/^t[dh]$/.test(name) && outer.row) {
        outer.row.push((inner.into = []));
        Object.assign(inner, { row: undefined, depth: 0, tables: outer.tables + 1 });
      }
    },
    ontext(data) {
      const inner = open.at(-1)!;
      const isAfterBlank = /[ \n]$/.test(latest);
      const text = data.replace(/[ \t\r\n\f]+/g, ' ').replace(isAfterBlank ? /^ / : '', '');
      if (text && !inner.isLeftOut) write(inner.figures ? moved(text, inner.figures) : text, inner);
    },
    onclosetag(name) {
      if (open.length === 1) return; // the end of a text cut off within a tag
      const inner = open.pop()!;
      if (!withinLine.test(name)) endParagraph(inner);
      if (name === 'li') marker = undefined;
    },
  });
  parser.end(asHtml(html));
  endParagraph(open[0]);
  return blocks;
}

function ownStyle({ style = '', color, size }: Record<string, string>): TextStyle {
  const given = (name: string) => style.match(new RegExp(`(?:^|;)\\s*${name}\\s*:\\s*([^;!]+)`, 'i'))?.[1].trim();
  const colour = given('color') ?? color;
  const [, number, unit] = given('font-size')?.match(/^([\d.]+)(px|pt)$/i) ?? [];
  const fontSize = number ? Number(number) * (unit === 'pt' ? 4 / 3 : 1) : fontSizes[Number(size) - 1];
  return {
    ...(colour && processColor(colour) ? { color: colour } : undefined),
    ...(fontSize ? { fontSize: Math.min(Math.max(fontSize, fontSizes[0]), fontSizes[6]) } : undefined),
  };
}
