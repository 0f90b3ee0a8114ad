import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

/** The Chromium that the tests use: the one named in CHROMIUM, else the first on the PATH. */
export function findBrowser() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
  return process.env.CHROMIUM ?? names.flatMap((name) => folders.map((folder) => join(folder, name))).find(existsSync);
}
