import type { BrowserContext, Locator, Page } from '@playwright/test';

/** Longer than the app takes no press for what has just come under the finger. */
const sightTime = 550;

/** What was pressed last, and where. */
type Pressed = { control: Element | null; words: string | null; x: number; y: number };

const follow = () => {
  const remember = ({ target, clientX, clientY }: MouseEvent) => {
    const control = (target as Element).closest('button, [role], [tabindex]');
    Object.assign(window, { pressed: { control, words: control?.textContent, x: clientX, y: clientY } });
  };
  window.addEventListener('click', remember as (event: Event) => void, true);
};

const isUnderFinger = (element: Element) => {
  const { pressed } = window as { pressed?: Pressed };
  const { left, top, width, height } = element.getBoundingClientRect();
  const isNear = pressed && Math.hypot(left + width / 2 - pressed.x, top + height / 2 - pressed.y) < 60;
  return !!isNear && !(pressed.control?.contains(element) && pressed.words === pressed.control.textContent);
};

/** People see what has come under their finger before they press it. Playwright would press at once. */
export async function pressLikePeople(context: BrowserContext) {
  await context.addInitScript(follow);
  context.on('page', teach);
}

let isTaught = false;

function teach(page: Page) {
  if (isTaught) return;
  isTaught = true;
  const locators = Object.getPrototypeOf(page.locator('html')) as Locator;
  const { click } = locators;
  locators.click = async function (this: Locator, options) {
    const isNew = await this.evaluate(isUnderFinger, undefined, { timeout: options?.timeout });
    if (isNew) await new Promise((resolve) => setTimeout(resolve, sightTime));
    return click.call(this, options);
  };
}
