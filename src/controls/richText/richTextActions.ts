import type { IconName } from '@/images/icons';

export interface RichTextAction {
  name: string;
  /** What a screen reader says. */
  label: string;
  icon?: IconName;
  /** Drawn instead of an icon. */
  text?: string;
}

/** The buttons above and below formatted text. */
export const upperActions: RichTextAction[] = [
  { name: 'bold', label: 'Bold', icon: 'text-b' },
  { name: 'italic', label: 'Italic', icon: 'text-italic' },
  { name: 'underline', label: 'Underline', icon: 'text-underline' },
  { name: 'bulletList', label: 'Bullet list', icon: 'list-bullets' },
  { name: 'link', label: 'Insert link', icon: 'link' },
];

export const lowerActions: RichTextAction[] = [
  { name: 'undo', label: 'Undo', icon: 'arrow-u-up-left' },
  { name: 'redo', label: 'Redo', icon: 'arrow-u-up-right' },
  { name: 'strike', label: 'Strikethrough', icon: 'text-strikethrough' },
  { name: 'orderedList', label: 'Numbered list', icon: 'list-numbers' },
  { name: 'blockquote', label: 'Quotation', icon: 'quotes' },
  { name: 'heading1', label: 'Heading 1', text: 'H1' },
  { name: 'heading2', label: 'Heading 2', text: 'H2' },
  { name: 'fontSize', label: 'Font size', icon: 'text-aa' },
];
