import { spawn } from 'node:child_process';
import { statSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { stripVTControlCharacters } from 'node:util';

import { findBrowser } from './browser.mjs';

const oldestNode = '20.19.4'; // that React Native works with
export const root = dirname(dirname(fileURLToPath(import.meta.url)));

/** Runs a program in the project's folder. Its output is shown; a quiet one's is returned, or told when it fails. */
export function run(command, args, { cwd = root, env = {}, quiet = false } = {}) {
  return new Promise((resolve, reject) => {
    const child = spawn(command, args, {
      cwd,
      env: { ...process.env, ...env },
      stdio: quiet ? ['ignore', 'pipe', 'pipe'] : 'inherit',
      shell: process.platform === 'win32' && command === 'npm',
    });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) stream?.on('data', (text) => (output += text));
    child.on('error', reject);
    child.on('close', (code) => {
      const text = stripVTControlCharacters(output);
      if (code === 0) resolve(text);
      else reject(new Error(`${text}\n${command} ${args.join(' ')} ended with ${code}`));
    });
  });
}

/** Ends a script with what a program has said, and without a trace through this one. */
export function giveUp(error) {
  console.error(error.message);
  process.exit(1);
}

/** Runs the project's own copy of a tool, given as the file that it starts with. */
export const tool = (file, args, options) =>
  run(process.execPath, [join(root, 'node_modules', file), ...args], options);

export const expo = (args, options = {}) =>
  tool('expo/bin/cli', args, { ...options, env: { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...options.env } });

/** Installs the packages when they are missing or older than the list of them. */
export async function install() {
  const { node } = process.versions;
  if (node.localeCompare(oldestNode, 'en', { numeric: true }) < 0) {
    throw new Error(`Quorvane needs Node.js ${oldestNode} or newer, and this is ${node}: see https://nodejs.org`);
  }
  const changed = (file) => statSync(join(root, file), { throwIfNoEntry: false })?.mtimeMs ?? 0;
  if (changed('node_modules/.package-lock.json') >= changed('package-lock.json')) return;
  console.log('Installing the packages (about a minute) ...');
  // The installation itself would try for minutes, in silence.
  const ask = ['view', 'expo', 'version', '--fetch-retries=0', '--fetch-timeout=15000'];
  await run('npm', ask, { quiet: true }).catch(({ message }) => {
    throw new Error(
      `The packages can't be installed, since npm does not reach them. Is there a network?\n\n${message}`,
    );
  });
  await run('npm', ['ci', '--no-fund', '--no-audit', '--loglevel=error']);
}

/** The browser for the tests; when there is none yet, it is installed. */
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
