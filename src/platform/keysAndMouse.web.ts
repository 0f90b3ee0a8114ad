// What people with a keyboard or a mouse expect of a page, besides what the browser and React Native do for them.

/** The space bar presses only buttons by itself. */
const alsoPressed = ['checkbox', 'radio', 'switch', 'tab'];
document.addEventListener('keydown', (event) => {
  const target = event.target as HTMLElement;
  if (event.key !== ' ' || !alsoPressed.includes(target.getAttribute('role') ?? '')) return;
  event.preventDefault(); // it would scroll the screen
  if (!event.repeat) target.click();
});

/** How far apart the presses of somebody in a hurry are at most. */
const hurry = 400;
let last: { key: string; at: number; target?: EventTarget } = { key: '', at: 0 };

/**
 * A key that is held, or pressed again in a hurry, means what it has pressed at first, and not the answer to the question
 * that has opened since. Whoever has gone on by another key means what is there.
 */
document.addEventListener(
  'keydown',
  (event) => {
    const { key, repeat, timeStamp: at } = event;
    const target = event.target as HTMLElement;
    const first = last.key === key ? last.target : undefined;
    const isSecond = !!first && (repeat || at - last.at < hurry);
    const isControl = target.tabIndex >= 0; // else nothing is pressed, as while the app is busy
    last = { key, at, target: isSecond || !isControl ? first : target };
    const isText = target.matches('input, textarea, [contenteditable=true]');
    if (!isSecond || !isControl || isText || first === target || !['Enter', ' '].includes(key)) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  },
  true,
);

let pressed: EventTarget | null = null;

/** The second press of a double one marks a text, which nobody wants on the screen that the first has opened. */
document.addEventListener('mousedown', (event) => {
  if (event.detail > 1 && event.target !== pressed) event.preventDefault();
  pressed = event.target;
});

/** A hand moves a little while it presses a link: a letter or two that this marks would cancel the press. */
document.addEventListener('selectionchange', (event) => {
  const marked = getSelection();
  const isLink = marked?.anchorNode?.parentElement?.closest('[role=link]');
  if (isLink && String(marked).length < 3) event.stopImmediatePropagation();
});

/** In an open list, the arrow keys go from row to row. */
document.addEventListener('keydown', (event) => {
  const step = { ArrowDown: 1, ArrowUp: -1 }[event.key];
  const target = event.target as HTMLElement;
  if (!step || target.matches('input, textarea')) return;
  const rows = target.closest('[role=dialog]')?.querySelectorAll<HTMLElement>('[role=radio], [role=checkbox]') ?? [];
  const row = rows[[...rows].indexOf(target) + step];
  if (!row) return;
  event.preventDefault(); // it would scroll the list
  row.focus({ focusVisible: true } as FocusOptions); // Safari would not mark it after a press
});

/** What is typed as soon as a popup opens goes into its only field, such as the search above a list. */
document.addEventListener('keydown', (event) => {
  const target = event.target as HTMLElement;
  const popup = [...document.querySelectorAll('[aria-modal]')].at(-1);
  const isInUse = popup?.contains(target) && target.tabIndex >= 0;
  if (!popup || isInUse || !/^\S$/.test(event.key) || event.ctrlKey !== event.altKey || event.metaKey) return; // AltGr is both
  const [field, other] = popup.querySelectorAll<HTMLElement>('input, textarea');
  if (!other) field?.focus();
});

const takesNumbers = ({ target }: Event) => /^(num|dec)/.test((target as HTMLElement).inputMode);

/**
 * Fields for numbers change what is typed. A Japanese keyboard would then write all digits again with each one, so they
 * are told once it is done.
 */
document.addEventListener(
  'input',
  (event) => {
    if ((event as InputEvent).isComposing && takesNumbers(event)) event.stopPropagation();
  },
  true,
);
document.addEventListener('compositionstart', (event) => {
  if (!takesNumbers(event)) return;
  const field = event.target as HTMLInputElement;
  // Until then, the form knows nothing of the digits: whenever it is drawn again, it would take them away.
  const value = Object.getOwnPropertyDescriptor(field, 'value')!;
  Object.defineProperty(field, 'value', { ...value, set() {} });
  // And in an empty field, they would stand on its label, which takes no press.
  const before = field.previousElementSibling as HTMLElement | null;
  const label = before && getComputedStyle(before).pointerEvents === 'none' ? before : undefined;
  label?.style.setProperty('visibility', 'hidden');
  const tell = () => {
    Object.defineProperty(field, 'value', value);
    label?.style.removeProperty('visibility');
    field.dispatchEvent(new InputEvent('input', { bubbles: true }));
  };
  field.addEventListener('compositionend', tell, { once: true });
});
