import type { BrowserContext, Locator, Page } from '@playwright/test';

/** The app takes no press for half a second where something new has come under the finger. */
const sightTime = 550;

interface Pressed {
  x: number;
  y: number;
  at: number;
  header: Element | null;
}

const rememberPresses = () =>
  window.addEventListener(
    'click',
    ({ clientX: x, clientY: y, target }) => {
      const header = (target as Element).closest('[aria-expanded]');
      Object.assign(window, { pressed: { x, y, at: performance.now(), header } });
    },
    true,
  );

/** How long the section that was pressed last still unfolds. */
const unfoldingTime = () => {
  const { at, header } = (window as { pressed?: Pressed }).pressed ?? {};
  return header?.getAttribute('aria-expanded') === 'true' ? Math.max(0, at! + 600 - performance.now()) : 0;
};

/** How far an element is from the last press, once one sees it; 0 for one below a bar, which will come anywhere. */
const distance = (element: Element) => {
  const { x, y } = (window as { pressed?: Pressed }).pressed ?? { x: 9999, y: 9999 };
  (element as Element & { scrollIntoViewIfNeeded: () => void }).scrollIntoViewIfNeeded(); // Chromium has it
  const { left, top, width, height } = element.getBoundingClientRect();
  const [ownX, ownY] = [left + width / 2, top + height / 2];
  const onTop = document.elementFromPoint(ownX, ownY);
  const isCovered = onTop && !element.contains(onTop) && !onTop.contains(element);
  return isCovered ? 0 : Math.hypot(ownX - x, ownY - y);
};

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** People look before they press again at the same place. Playwright would press at once. */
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
    let [before, now] = [-1, await this.evaluate(distance, undefined, { timeout })];
    while (before !== now) {
      await wait(30); // it may still be moving
      [before, now] = [now, await this.evaluate(distance, undefined, { timeout })];
    }
    if (now < 40) await wait(sightTime);
    return click.call(this, options);
  };
}
