import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

import { run } from './run.mjs';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const usualPlaces = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
];

/** The Chromium that the tests use: the one named in CHROMIUM, else the first on the PATH or in its usual place. */
export function findBrowser() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const places = names.flatMap((name) => folders.map((folder) => join(folder, name)));
  return process.env.CHROMIUM || [...places, ...usualPlaces].find(existsSync);
}

/** The same; when there is none yet, it is installed. */
export async function getBrowser() {
  if (!findBrowser()) {
    console.log('Installing Chromium, since no browser for the tests was found (CHROMIUM can name one) ...');
    try {
      await run('apt-get', ['update'], { quiet: true });
      await run('apt-get', ['install', '-y', 'chromium'], { quiet: true });
    } catch ({ message }) {
      throw new Error(
        `Chromium can't be installed from here. Please install it or Chrome, or set CHROMIUM to the path of one.\n\n${message}`,
      );
    }
  }
  return findBrowser();
}
