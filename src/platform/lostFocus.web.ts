// Whoever presses by keyboard or with a screen reader loses the focus with what was pressed: when its screen or its row
// goes, or while it does its work. Nothing would say where one is, and the Tab key might begin at the top of the page.

const all = (selector: string) => [...document.querySelectorAll<HTMLElement>(selector)];
const isShown = (element: HTMLElement) => element.checkVisibility({ visibilityProperty: true });

const title = () => all('h1').find(isShown);
/** The popup on top, else the screen, by its title. */
const inFront = () => all('dialog[open], [aria-modal]').at(-1) ?? title() ?? document.body;

/** What was pressed last in each of them, and then all that Shift and Tab would lead to: the nearest that stays is next. */
const pressed = new WeakMap<HTMLElement, HTMLElement[]>();
let watch: ReturnType<typeof setInterval>;

function follow({ target }: Event) {
  const stops = all('a, button, input, textarea, [tabindex]').filter(({ tabIndex }) => tabIndex === 0);
  pressed.set(inFront(), stops.slice(0, stops.indexOf(target as HTMLElement) + 1).reverse());
  clearInterval(watch);
  watch = setInterval(goOn, 150);
}

/** Whoever taps or clicks, and only types in between, is to notice nothing. */
let isTabbing = false;
document.addEventListener(
  'pointerdown',
  () => {
    isTabbing = false;
    clearInterval(watch);
  },
  true,
);
document.addEventListener(
  'keydown',
  (event) => {
    const isLost = document.activeElement === document.body; // as while something is sent
    if (event.key !== 'Tab' || !isLost) clearInterval(watch); // that key may lead out of the page
    if (event.key === 'Tab') isTabbing = true;
    else if (isTabbing) follow(event);
  },
  true,
);
/** A screen reader presses without a key. */
document.addEventListener('click', (event) => event.isTrusted && !event.detail && follow(event), true);

let timesLost = 0;

function goOn() {
  timesLost = document.activeElement === document.body ? timesLost + 1 : 0;
  if (!timesLost) return;
  // What does its work can soon be pressed again, but not the arrow at the last picture.
  const isUsable = (stop: HTMLElement) => isShown(stop) && (timesLost < 8 || !stop.matches(':disabled'));
  const goal = pressed.get(inFront())?.find(isUsable);
  if (goal) return goal.focus();
  const heading = title(); // a popup takes the focus by itself
  if (!heading) return;
  heading.tabIndex = -1;
  heading.style.outline = 'none'; // there is nothing to press
  heading.focus();
}
