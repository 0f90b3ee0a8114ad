import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, mkdtempSync, readFileSync, readdirSync, renameSync, rmSync, statSync } from 'node:fs';
import { writeFile } from 'node:fs/promises';
import { dirname, join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { parseArgs } from 'node:util';

import { appSettings } from '../firm/app-settings.mjs';
import { expo, giveUp, root } from './run.mjs';

const sources = [
  'src',
  'public',
  'index.ts',
  'app.json',
  'metro.config.js',
  'tsconfig.json',
  'package-lock.json',
  'firm/app-settings.mjs',
];

/** Changes whenever a file that the page is made of was changed, added or taken away. */
function stampOfSources() {
  const hash = createHash('sha256');
  const add = (path) => {
    const found = statSync(path, { throwIfNoEntry: false });
    if (found?.isDirectory()) for (const name of readdirSync(path).sort()) add(join(path, name));
    else if (found) hash.update(`${path} ${found.size} ${found.mtimeMs}\n`);
  };
  for (const path of sources) add(join(root, path));
  return hash.digest('hex');
}

/**
 * Builds the page with these settings. Several builds may run at the same time: each has a folder of its own and puts the
 * finished page in place at the end. One that fails leaves the last page where it is.
 */
export async function build(out, env, finish = async () => {}) {
  mkdirSync(dirname(out), { recursive: true });
  const fresh = mkdtempSync(`${out}-`);
  try {
    await expo(['export', '--platform', 'web', '--output-dir', fresh], { env, quiet: true });
    await finish(fresh);
    putInPlace(fresh, out);
  } finally {
    rmSync(fresh, { recursive: true, force: true });
  }
  return out;
}

/** Builds the page for the practice firm, unless the folder holds it already. */
export async function buildPage(out = join(root, '.cache/page')) {
  const stamp = stampOfSources();
  const stampFile = join(out, '.built');
  if (existsSync(stampFile) && readFileSync(stampFile, 'utf8') === stamp) return out;
  console.log('Building the page (up to a minute) ...');
  return build(out, appSettings(), (fresh) => writeFile(join(fresh, '.built'), stamp));
}

function putInPlace(fresh, out) {
  const old = `${fresh}-old`;
  for (let tries = 1; ; tries++) {
    try {
      if (existsSync(out)) renameSync(out, old);
      return renameSync(fresh, out);
    } catch (error) {
      if (tries === 5) throw error; // else another build was quicker
    } finally {
      rmSync(old, { recursive: true, force: true });
    }
  }
}

if (import.meta.url === pathToFileURL(process.argv[1]).href) {
  const { values } = parseArgs({ options: { out: { type: 'string' }, real: { type: 'boolean' } } });
  const out = values.out && resolve(values.out);
  const building = values.real ? build(out ?? join(root, 'dist'), {}) : buildPage(out);
  building.then((place) => console.log(`The page is in ${place}`), giveUp);
}
