import { createRequire } from 'node:module';
import { pathToFileURL } from 'node:url';

import { at, median, openHome } from './bench-use.mjs';
import { getBrowser, install } from './run.mjs';

/*
 * How long a list of requests takes to show its first row, how it scrolls and searches, and what memory it needs: with
 * 50 requests and with 5,000.
 */
const rounds = 5;

/** The list of an employee's own requests, opened in a window of its own. */
async function open(browser, firm, { size, slower }) {
  const require = createRequire(import.meta.url);
  const { leaves } = require('../firm/leave.ts');
  const { people } = require('../firm/people.ts');
  const kept = leaves(firm.state.firms[0]);
  const pattern = kept.find((leave) => leave.EmployeeId === people.noor.id);
  kept.splice(0, kept.length, ...Array.from({ length: size }, (_, i) => ({ ...pattern, id: i + 1 })));

  const { context, page } = await openHome(browser, firm);
  await page.waitForTimeout(1000);
  await page.getByRole('tab', { name: 'Home' }).click();

  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slower });
  const firstRow = await page.evaluate(async () => {
    globalThis.openRoute('LEAVE_STATUS');
    const frame = () => new Promise(requestAnimationFrame);
    while (!document.body.innerText.includes('Status: ')) await frame();
    const shown = performance.now();
    const answers = performance.getEntriesByType('resource').filter(({ name }) => name.includes('AppliedLeaveRequest'));
    return shown - answers.at(-1).responseEnd;
  });

  const search = page.getByRole('textbox', { name: 'Search by name, status' });
  await search.focus(); // before the frames are counted: looking for it takes some
  await page.waitForTimeout(1000);
  await page.evaluate(() => {
    globalThis.frames = [];
    let last = performance.now();
    const note = (time) => {
      frames.push(time - last);
      last = time;
      requestAnimationFrame(note);
    };
    requestAnimationFrame(note);
  });
  await devtools.send('Input.synthesizeScrollGesture', { x: 200, y: 600, yDistance: -9000, speed: 3000 });
  await page.keyboard.type('pending', { delay: 100 });
  const frames = await page.evaluate(() => globalThis.frames);

  await devtools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devtools.send('Runtime.getHeapUsage');
  await context.close();
  return { firstRow, frames, memory: usedSize };
}

export async function benchLists(browser, firm) {
  for (const slower of [1, 4]) {
    const table = [];
    for (const size of [50, 5000]) {
      const results = [];
      for (let round = 0; round < rounds; round++) results.push(await open(browser, firm, { size, slower }));
      const frames = results.flatMap((result) => result.frames);
      table.push({
        Requests: size,
        'First row': `${Math.round(median(results.map(({ firstRow }) => firstRow)))} ms`,
        'Frames, 95 % within': `${at(frames, 0.95).toFixed(1)} ms`,
        Goal: slower === 1 ? '17 ms' : '50 ms',
        Memory: `${Math.round(median(results.map(({ memory }) => memory)) / 1e6)} MB`,
      });
    }
    console.log(
      slower === 1 ? 'A list of requests, scrolled and searched' : `The same with a processor ${slower} times slower`,
    );
    console.table(table);
  }
}

if (import.meta.url === pathToFileURL(process.argv[1]).href) {
  await install();
  const { chromium } = await import('@playwright/test');
  const { buildPage } = await import('./build-page.mjs');
  const { startFirm } = await import('./firm.mjs');
  const firm = await startFirm({ page: process.env.PAGE ?? (await buildPage()), port: 0 });
  const browser = await chromium.launch({ executablePath: await getBrowser() });
  await benchLists(browser, firm);
  await browser.close();
  await firm.close();
}
