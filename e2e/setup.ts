import { cpSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { buildPage } from '../scripts/build-page.mjs';

/** Every run has its own copy of the page, so that it can be built again meanwhile. PAGE=dist takes it as it is. */
export default async function setup() {
  const page = process.env.PAGE ?? (await buildPage());
  const copy = mkdtempSync(join(tmpdir(), 'quorvane-page-'));
  cpSync(page, copy, { recursive: true });
  process.env.PAGE_COPY = copy;
  return () => rmSync(copy, { recursive: true, force: true });
}
