import { createRequire } from 'node:module';

const require = createRequire(import.meta.url);

export const at = (values, share) => values.toSorted((a, b) => a - b)[Math.floor(values.length * share)];
export const median = (values) => at(values, 0.5);

/** Signs Noor in, in a window of its own, and passes what a first day begins with. */
export async function openHome(browser, firm, { slower = 1 } = {}) {
  const { people } = require('../firm/people.ts');
  const context = await browser.newContext({
    baseURL: firm.url,
    viewport: { width: 390, height: 844 },
    permissions: ['geolocation'],
    geolocation: { latitude: 12.5, longitude: 77.25 },
  });
  const page = await context.newPage();
  for (const name of ['Continue', 'Finish']) {
    const button = page.getByRole('button', { name, exact: true });
    await page.addLocatorHandler(button, () => button.click());
  }
  await page.goto('/');
  await page.getByRole('textbox', { name: 'Enter Customer Number' }).fill(people.noor.customerNumber);
  await page.getByRole('button', { name: 'Get Started' }).click();
  await page.getByRole('textbox', { name: 'Work email address' }).fill(people.noor.userName);
  await page.getByRole('textbox', { name: 'Password' }).fill(people.noor.password);
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slower });
  const untilCheckIn = await page.evaluate(async () => {
    const buttons = () => [...document.querySelectorAll('[role=button]')];
    const named = (name) => buttons().find((button) => button.innerText.trim() === name);
    named('Sign in').click();
    const began = performance.now();
    while (!named('Check-In')) await new Promise(requestAnimationFrame);
    return performance.now() - began;
  });
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  return { context, page, devtools, untilCheckIn };
}

/** How long one waits for the Check-In button, beside the first screen of an empty app. */
export async function benchSignIn(browser, firm, emptyApp) {
  const times = [];
  for (let round = 0; round < 11; round++) {
    const { context, untilCheckIn } = await openHome(browser, firm, { slower: 4 });
    times.push(untilCheckIn);
    await context.close();
  }
  console.log('From "Sign in" to the Check-In button, processor 4 times slower');
  const time = median(times);
  console.table([
    {
      'Check-In': `${Math.round(time)} ms`,
      "Beside the empty app's first screen": `${(time / emptyApp).toFixed(2)} times`,
      Goal: '1.8 times',
    },
  ]);
}

/** Whether memory keeps growing while one goes through all screens, again and again. */
export async function benchMemory(browser, firm) {
  const { openScreen, screenNames } = require('../e2e/screens.ts');
  const { context, page, devtools } = await openHome(browser, firm);
  const used = {};
  for (let round = 1; round <= 40; round++) {
    for (const name of screenNames) {
      await openScreen(page, name);
      await page.waitForTimeout(30);
    }
    if (round !== 10 && round !== 40) continue;
    await openScreen(page, 'HOME');
    await page.waitForTimeout(2000);
    await devtools.send('HeapProfiler.collectGarbage');
    used[round] = (await devtools.send('Runtime.getHeapUsage')).usedSize;
  }
  await context.close();
  console.log(`Memory after going through all ${screenNames.length} screens`);
  console.table([
    {
      '10 times': `${(used[10] / 1e6).toFixed(1)} MB`,
      '40 times': `${(used[40] / 1e6).toFixed(1)} MB`,
      Grown: `${(used[40] / used[10]).toFixed(2)} times`,
      Goal: '1.1 times',
    },
  ]);
}
