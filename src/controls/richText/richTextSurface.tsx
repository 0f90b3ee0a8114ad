'use dom';

import { Extension, Mark, Node } from '@tiptap/core';
import { Table, TableCell, TableHeader, TableRow } from '@tiptap/extension-table';
import { BackgroundColor, Color, FontSize, TextStyle } from '@tiptap/extension-text-style';
import { Placeholder } from '@tiptap/extensions';
import type { Mark as ProseMark } from '@tiptap/pm/model';
import { Plugin, TextSelection } from '@tiptap/pm/state';
import { EditorContent, useEditor, type ChainedCommands, type Editor } from '@tiptap/react';
import { StarterKit } from '@tiptap/starter-kit';
import { useDOMImperativeHandle, type DOMImperativeFactory, type DOMProps } from 'expo/dom';
import { useEffect, type Ref } from 'react';

import { asHtml, fontSizes, safeLink } from '@/component/html/htmlRules';

/** Functions given are called from within a web view of its own on phones, so they answer later. */
interface RichTextSurfaceProps {
  /** What stands on it at first. */
  html: string;
  placeholder: string;
  editable: boolean;
  fonts: { regular: string; bold: string; size: number };
  /** Something was typed or formatted; empty when no word is left. */
  onChange: (html: string) => Promise<void>;
  /** The cursor moved: which actions are in force there, and while somebody writes, where its line is. */
  onCursor: (actions: string[], line?: { top: number; height: number }) => Promise<void>;
  onFocus: (isFocused: boolean) => Promise<void>;
  onLink: (link: string) => Promise<void>;
  /** `run(action, value, title)` does what a button says; `value` is a font size, or a link whose text is `title`. */
  ref?: Ref<DOMImperativeFactory>;
  dom?: DOMProps;
}

/** A picture stays, but is not loaded: whoever put it there would learn who reads the text. */
const Picture = Node.create({
  name: 'picture',
  group: 'inline',
  inline: true,
  selectable: false, // a press beside it puts the cursor there
  addAttributes: () => ({ 'data-src': {}, alt: {}, title: {}, width: {}, height: {} }),
  parseHTML: () => [{ tag: 'img[data-src]' }], // a pasted one has none, and would be stored without its address
  // Its address comes first, for `withPictures`: Firefox would begin with the style.
  renderHTML: ({ HTMLAttributes: { 'data-src': address, ...others } }) => ['img', { 'data-src': address, ...others }],
});
const withPictures = (html: string) => html.replaceAll('<img data-src=', '<img src=');

/** A size would keep a heading small. */
const keptStyles = [
  'text-align',
  'text-indent',
  'padding-left',
  'margin-left',
  'color',
  'background-color',
  'width',
  'height',
];

/** What a paragraph or a picture looks like as a whole. The buttons only change words. */
const OwnStyle = Extension.create({
  name: 'ownStyle',
  addGlobalAttributes: () => [
    {
      types: ['paragraph', 'heading', 'blockquote', 'listItem', 'tableCell', 'tableHeader', 'picture'],
      attributes: {
        style: {
          keepOnSplit: false,
          parseHTML: ({ style }) =>
            keptStyles
              .filter((name) => style.getPropertyValue(name))
              .map((name) => `${name}: ${style.getPropertyValue(name)};`)
              .join(' ') || null,
        },
      },
    },
  ],
});

/**
 * What changes highlighted words is highlighted too, but what is written behind them or on the next line is not: no button
 * would end it.
 */
const EndOfHighlight = Extension.create({
  name: 'endOfHighlight',
  addProseMirrorPlugins: () => [
    new Plugin({
      appendTransaction(changes, before, { selection: { $from, empty }, storedMarks, doc, tr }) {
        const hasMoved = changes.some(({ selectionSet }) => selectionSet) && doc === before.doc;
        const isNewLine = !$from.parentOffset && doc.content.size > before.doc.content.size;
        const marks = storedMarks ?? $from.marks();
        const isAtEnd = empty && marks.some(isHighlight) && !$from.nodeAfter?.marks.some(isHighlight);
        return isAtEnd && (hasMoved || isNewLine) ? tr.setStoredMarks(marks.flatMap(withoutHighlight)) : undefined;
      },
    }),
  ],
});
const isHighlight = ({ type, attrs }: ProseMark) => type.name === 'mark' || !!attrs.backgroundColor;

/** The mark as it is without a highlight; nothing when there is no more to it. */
function withoutHighlight(mark: ProseMark) {
  if (!isHighlight(mark)) return mark;
  const attrs = { ...mark.attrs, backgroundColor: null };
  return Object.values(attrs).some(Boolean) ? mark.type.create(attrs) : [];
}

const extensions = (placeholder: string) => [
  StarterKit.configure({
    trailingNode: false, // lists would gain empty lines
    code: false,
    codeBlock: false,
    link: { openOnClick: false, autolink: false, linkOnPaste: false, isAllowedUri },
  }),
  Table.extend({ addKeyboardShortcuts: () => ({}) }), // Tab would add rows
  TableRow,
  TableHeader,
  TableCell,
  Picture,
  OwnStyle,
  EndOfHighlight,
  ...['sub', 'sup', 'mark'].map((tag) =>
    // What is typed behind 10³ stands on the line again.
    Mark.create({ name: tag, inclusive: tag === 'mark', parseHTML: () => [{ tag }], renderHTML: () => [tag, 0] }),
  ),
  TextStyle,
  Color,
  BackgroundColor,
  FontSize,
  Placeholder.configure({ placeholder, showOnlyWhenEditable: false }),
];

/** A link is kept as typed, also without "https://"; one that runs a script is none. */
const isAllowedUri = (link: string) => !!safeLink(link) || !/^[^/?#]*:/.test(link.replace(/[\s\p{C}]/gu, ''));

const commands: Record<string, (chain: ChainedCommands, value: string, title: string) => ChainedCommands> = {
  bold: (chain) => chain.toggleBold(),
  italic: (chain) => chain.toggleItalic(),
  underline: (chain) => chain.toggleUnderline(),
  strike: (chain) => chain.toggleStrike(),
  bulletList: (chain) => chain.toggleBulletList(),
  orderedList: (chain) => chain.toggleOrderedList(),
  blockquote: (chain) => chain.toggleBlockquote(),
  heading1: (chain) => chain.toggleHeading({ level: 1 }),
  heading2: (chain) => chain.toggleHeading({ level: 2 }),
  undo: (chain) => chain.undo(),
  redo: (chain) => chain.redo(),
  fontSize: (chain, size) => chain.setFontSize(size),
  // Without a title, the selected words become the link; what can't be one stands behind them.
  link: (chain, href, title) =>
    chain.command(({ state: { selection }, chain }) => {
      if (title || selection.empty) {
        const marks = isAllowedUri(href) ? [{ type: 'link', attrs: { href } }] : [];
        return chain()
          .insertContent({ type: 'text', text: title || href, marks })
          .run();
      }
      if (safeLink(href)) return chain().setLink({ href }).setTextSelection(selection.to).run();
      if (!href) return true;
      return chain()
        .insertContentAt(selection.to, { type: 'text', text: ` ${href}` })
        .run();
    }),
};

const marks = ['bold', 'italic', 'underline', 'strike', 'bulletList', 'orderedList', 'blockquote', 'link'];
const actionsAt = (editor: Editor) => [
  ...marks.filter((name) => editor.isActive(name)),
  ...[1, 2].filter((level) => editor.isActive('heading', { level })).map((level) => `heading${level}`),
];

function lineAt({ isFocused, state, view }: Editor) {
  if (!isFocused) return;
  const { top, bottom } = view.coordsAtPos(state.selection.head);
  return { top, height: bottom - top };
}

/** The words that were last cut or copied on a sheet. */
let moved: string;
const withoutBlanks = (text: string) => text.replace(/\s/g, '');

/** The sheet that is written on. Only what it knows itself gets into it, so nothing hidden in the HTML can run. */
export default function RichTextSurface(props: RichTextSurfaceProps) {
  const { html, placeholder, editable, fonts, onChange, onCursor, onFocus, onLink, ref } = props;
  const editor = useEditor({
    extensions: extensions(placeholder),
    content: readable(html),
    editable,
    // Words stay as they are written: "2 * 3 * 4" would lose its stars.
    enableInputRules: false,
    enablePasteRules: ['link'],
    editorProps: {
      attributes: { role: 'textbox', 'aria-multiline': 'true', 'aria-label': placeholder },
      transformCopied(slice) {
        moved = withoutBlanks(slice.content.textBetween(0, slice.content.size));
        return slice;
      },
      // `pasteText` asks here again, without a text.
      handlePaste(view, event) {
        const [text, html] = ['text/plain', 'text/html'].map((type) => event.clipboardData?.getData(type));
        // What is moved keeps its form and its links.
        if (text && withoutBlanks(text) === moved && html?.includes('data-pm-slice')) return false;
        return !!text && view.pasteText(text);
      },
      // A finger on a picture would leave no cursor in the text.
      handleClickOn(view, _place, { type, nodeSize }, before) {
        if (type.name !== 'picture') return false;
        const { doc, tr } = view.state;
        view.dispatch(tr.setSelection(TextSelection.create(doc, before + nodeSize)));
        view.focus();
        return true;
      },
      handleDOMEvents: {
        click: (view, event) => {
          const link = (event.target as Element).closest('a')?.getAttribute('href');
          if (link) event.preventDefault();
          if (link && !view.editable) void onLink(safeLink(link) ?? link);
        },
      },
    },
    onUpdate: ({ editor }) =>
      void onChange(editor.getText().trim() || editor.$node('picture') ? withPictures(editor.getHTML()) : ''),
    onTransaction: ({ editor }) => void onCursor(actionsAt(editor), lineAt(editor)),
    onFocus: () => void onFocus(true),
    onBlur: ({ editor }) => {
      // What is typed in a popup would go on here: Safari writes wherever the cursor was last.
      if (document.activeElement !== editor.view.dom) getSelection()?.removeAllRanges();
      void onFocus(false);
    },
  });

  useEffect(() => editor.setEditable(editable, false), [editor, editable]);
  useDOMImperativeHandle<DOMImperativeFactory>(
    ref ?? null,
    () => ({
      run: (action, value = '', title = '') =>
        void commands[String(action)](editor.chain().focus(), String(value), String(title)).run(),
    }),
    [editor],
  );

  return (
    <div style={{ width: '100%' }}>
      <style>{sheet(fonts)}</style>
      <EditorContent editor={editor} />
    </div>
  );
}

const blocks = 'p, div, h1, h2, h3, h4, h5, h6, ul, ol, blockquote, table, pre, hr';

/** The page in which it is read runs no scripts. Older texts have <font>. */
function readable(html: string) {
  const page = new DOMParser().parseFromString(asHtml(html), 'text/html');
  for (const old of page.querySelectorAll('font')) {
    const span = page.createElement('span');
    span.style.color = old.color;
    span.style.fontSize = `${fontSizes[Number(old.size) - 1]}px`;
    span.append(...old.childNodes);
    old.replaceWith(span);
  }
  for (const picture of page.querySelectorAll('img')) picture.dataset.src = picture.getAttribute('src') ?? '';
  for (const aligned of page.querySelectorAll<HTMLElement>('[align]')) {
    aligned.style.textAlign ||= aligned.getAttribute('align')!;
  }
  // Some editors write each line as a <div>, which the sheet doesn't know.
  for (const line of page.querySelectorAll('div[style]')) {
    if (line.querySelector(blocks)) continue;
    const paragraph = page.createElement('p');
    paragraph.style.cssText = (line as HTMLElement).style.cssText;
    paragraph.append(...line.childNodes);
    line.replaceWith(paragraph);
  }
  const text = page.body.innerHTML;
  // Else there would be no line to write on below a table or a line across.
  return /<(\/table|hr[^>]*)>(\s|<\/\w+>)*$/.test(text) ? `${text}<p></p>` : text;
}

/** Stands for a picture. */
const pictureSign =
  "data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' width='32' height='32' viewBox='-20 -20 296 296'%3E" +
  "%3Cpath fill='%2368687c' d='M216 40H40a16 16 0 0 0-16 16v144a16 16 0 0 0 16 16h176a16 16 0 0 0 16-16V56a16 16 0 0 0-16-16Z" +
  "m0 16v103l-26-26a16 16 0 0 0-23 0l-20 20-44-44a16 16 0 0 0-23 0l-40 40V56Z'/%3E%3C/svg%3E";

const sheet = ({ regular, bold, size }: RichTextSurfaceProps['fonts']) => `
  body { margin: 0 }
  .tiptap { min-height: 112px; box-sizing: border-box; padding: 14px; outline: none; color: #3a3a4b;
    font: ${size}px/1.375 ${regular}, system-ui, sans-serif; font-synthesis-weight: none; overflow-wrap: anywhere }
  .tiptap :is(strong, h1, h2) { font-family: ${bold}, system-ui, sans-serif }
  .tiptap > :first-child { margin-top: 0 }
  .tiptap p { margin: 0 0 8px }
  .tiptap :is(li, td, th) p { margin: 0 }
  .tiptap h1 { font-size: 1.375em; line-height: 1.27; margin: 12px 0 8px }
  .tiptap h2 { font-size: 1.125em; line-height: 1.33; margin: 12px 0 8px }
  .tiptap ul, .tiptap ol { margin: 0 0 8px; padding-left: 24px }
  .tiptap blockquote { margin: 0 0 8px; padding-left: 12px; border-left: 3px solid #e1e1e1 }
  .tiptap a { color: #4e00ff }
  .tiptap .tableWrapper { overflow-x: auto }
  .tiptap table { border-collapse: collapse }
  .tiptap :is(td, th) { border: 1px solid #e1e1e1; padding: 4px 8px; overflow-wrap: break-word }
  .tiptap img[data-src] { content: url("${pictureSign}"); object-fit: none; background: #f4f4f6; border-radius: 4px }
  .tiptap .selectedCell { background: #f3eeff }
  .tiptap .ProseMirror-selectednode { outline: 2px solid #4e00ff }
  .tiptap .is-editor-empty:first-child::before { content: attr(data-placeholder); float: left; height: 0;
    color: #68687c; pointer-events: none }
`;
