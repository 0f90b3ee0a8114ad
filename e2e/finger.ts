import type { BrowserContext, Locator, Page } from '@playwright/test';

/** The app takes no press for half a second where something new has come under the finger. */
const sightTime = 550;

interface Pressed {
  x: number;
  y: number;
  at: number;
  header: Element | null;
}

const rememberPresses = () => {
  window.addEventListener('mouseup', ({ target }) => Object.assign(window, { lifted: target }), true);
  window.addEventListener(
    'click',
    ({ clientX: x, clientY: y, target }) => {
      const header = (target as Element).closest('[aria-expanded]');
      Object.assign(window, { pressed: { x, y, at: performance.now(), header } });
    },
    true,
  );
};

/** Whether it was moved away under the finger: by texts that came, or by a popup that gave the focus back. */
const wasMissed = (element: Element) => {
  const { lifted } = window as { lifted?: Element };
  return element.isConnected && !!lifted?.isConnected && !element.contains(lifted);
};

/** How long the section that was pressed last still unfolds. */
const unfoldingTime = () => {
  const { at, header } = (window as { pressed?: Pressed }).pressed ?? {};
  return header?.getAttribute('aria-expanded') === 'true' ? Math.max(0, at! + 600 - performance.now()) : 0;
};

/**
 * Where one presses an element: beside the words of a button, else in the middle. Tells how far that is from the last press,
 * once one sees it; 0 for one below a bar, which will come anywhere.
 */
const aim = (element: Element) => {
  const { x, y } = (window as { pressed?: Pressed }).pressed ?? { x: 9999, y: 9999 };
  (element as Element & { scrollIntoViewIfNeeded: () => void }).scrollIntoViewIfNeeded(); // Chromium has it
  const { left, top, width, height } = element.getBoundingClientRect();
  const isWide = element instanceof HTMLButtonElement && width > 100;
  const spot = { x: Math.round(width * (isWide ? 0.12 : 0.5)), y: Math.round(height / 2) };
  const [ownX, ownY] = [left + spot.x, top + spot.y];
  const onTop = document.elementFromPoint(ownX, ownY);
  const isCovered = onTop && !element.contains(onTop) && !onTop.contains(element);
  return { distance: isCovered ? 0 : Math.hypot(ownX - x, ownY - y), position: isWide ? spot : undefined };
};

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/**
 * People look before they press again at the same place, they hold what they press for a moment, and they don't aim at its
 * middle. Playwright would press at once, in the middle, for no time.
 */
export async function pressLikePeople(context: BrowserContext) {
  await context.addInitScript(rememberPresses);
  context.on('page', teach);
}

let isTaught = false;

function teach(page: Page) {
  if (isTaught) return;
  isTaught = true;
  const locators = Object.getPrototypeOf(page.locator('html')) as Locator;
  const { click } = locators;
  locators.click = async function (this: Locator, options) {
    const { timeout } = options ?? {};
    await wait(await this.evaluate(unfoldingTime, undefined, { timeout }));
    let before = -1;
    let { distance, position } = await this.evaluate(aim, undefined, { timeout });
    while (before !== distance) {
      await wait(30); // it may still be moving
      before = distance;
      ({ distance, position } = await this.evaluate(aim, undefined, { timeout }));
    }
    if (distance < 40) await wait(sightTime);
    const element = await this.elementHandle({ timeout });
    const press = () => click.call(this, { delay: 80, position, ...options });
    await press();
    const isDouble = !!options?.clickCount; // its second press may well meet something else
    if (!isDouble && (await element!.evaluate(wasMissed).catch(() => false))) await press(); // people see that
  };
}
