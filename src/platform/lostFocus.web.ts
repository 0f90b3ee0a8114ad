// Whoever presses by keyboard or with a screen reader loses the focus with what was pressed: when its screen or its row
// goes, or while it does its work. Nothing would say where one is, and the Tab key might begin at the top of the page.

const all = (selector: string) => [...document.querySelectorAll<HTMLElement>(selector)];
const isShown = (element: HTMLElement) => element.checkVisibility({ visibilityProperty: true });

const title = () => all('h1').find(isShown);
/** The popup on top, else the screen, by its title. */
const inFront = () => all('dialog[open], [aria-modal]').at(-1) ?? title() ?? document.body;

/** All that the Tab key leads to. */
const stopsNow = () => all('a, button, input, textarea, [tabindex]').filter(({ tabIndex }) => tabIndex === 0);

/** What was pressed last in each of them, by its place among the stops that there were. */
const pressed = new WeakMap<HTMLElement, { stops: HTMLElement[]; at: number }>();
let watch: ReturnType<typeof setInterval>;

function follow({ target }: Event) {
  const stops = stopsNow();
  pressed.set(inFront(), { stops, at: stops.indexOf(target as HTMLElement) });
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

/** `AttachmentPicker` is marked as one. */
const isPicker = (stop: HTMLElement) => !!stop.closest('[data-picks=document]');

let timesLost = 0;

function goOn() {
  timesLost = document.activeElement === document.body ? timesLost + 1 : 0;
  if (!timesLost) return;
  // What does its work can soon be pressed again, but not the arrow at the last picture.
  const isUsable = (stop: HTMLElement) => isShown(stop) && (timesLost < 8 || !stop.matches(':disabled'));
  const { stops, at } = pressed.get(inFront()) ?? { stops: [], at: -1 };
  const nearest = stops.slice(0, at + 1).findLast(isUsable);
  if (nearest) {
    // A document stands in the place of what it was chosen with, and that in its place once it is deleted. Any other new
    // button there would do something else at the next press, as "Unenroll".
    const now = stopsNow().filter(isUsable);
    const next = now[now.indexOf(nearest) + 1];
    const isReplaced = !stops[at].isConnected && next && !stops.includes(next);
    return (isReplaced && [stops[at], next].some(isPicker) ? next : nearest).focus();
  }
  const heading = title(); // a popup takes the focus by itself
  if (!heading) return;
  heading.tabIndex = -1;
  heading.style.outline = 'none'; // there is nothing to press
  heading.focus();
}
