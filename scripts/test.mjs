import { expo, getBrowser, giveUp, install, tool } from './run.mjs';

await install().catch(giveUp);
await getBrowser().catch(giveUp);
const { buildPage } = await import('./build-page.mjs');
const { appSettings } = await import('../firm/app-settings.mjs');

const total = { passed: 0, failed: 0 };
const broken = [];

/** Runs one of the checks and prints how it ended: the lines with its result, or everything when it failed. */
async function check(name, work, result = /$^/) {
  const began = Date.now();
  const [ended, output] = await work().then(
    (text) => ['ok', text],
    (error) => ['FAILED', error.message],
  );
  const results = output.split('\n').filter((line) => result.test(line));
  for (const [, number, kind] of results.join().matchAll(/(\d+) (passed|failed)/g)) total[kind] += Number(number);
  if (ended === 'FAILED') broken.push(name);
  console.log(`${name}: ${ended}, ${Math.round((Date.now() - began) / 1000)} s`);
  for (const line of ended === 'ok' ? results : [output.replace(/^PASS .*\n/gm, '')]) console.log(line);
}

const quiet = { quiet: true };
const phones = ['export', '--platform', 'android', '--platform', 'ios', '--output-dir', '.cache/phones'];

await Promise.all([
  check('Types', () => tool('typescript/bin/tsc', ['--noEmit'], quiet)),
  check('Lint', () => tool('eslint/bin/eslint.js', ['.', '--max-warnings=0'], quiet)),
  check('Format', () => tool('prettier/bin/prettier.cjs', ['--check', '.'], quiet)),
  check('Page', () => buildPage()),
  ...(process.env.CI
    ? [check('Phone apps', () => expo(phones, { env: appSettings('https://firm.test'), ...quiet }))]
    : []),
]);
await Promise.all([
  check('Unit tests', () => tool('jest/bin/jest.js', ['--ci'], quiet), /^Tests:/),
  check('Phones', () => tool('jest/bin/jest.js', ['--ci', '-c', 'test/phone/jest.config.js'], quiet), /^Tests:/),
]);
await check(
  'Browser tests',
  () => tool('@playwright/test/cli.js', ['test', '--reporter=dot'], quiet),
  /^ +\d+ (passed|failed|flaky|skipped)/,
);

if (broken.length) {
  console.log(`\nFailed: ${broken.join(', ')}`);
  process.exitCode = 1;
}
console.log(`${total.passed} passed, ${total.failed} failed`);
