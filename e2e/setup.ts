import { execFileSync } from 'node:child_process';
import { cpSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

/** Every run has its own copy of the page, so that it can be built again meanwhile. PAGE names the folder of a built one. */
export default function setup() {
  if (!process.env.PAGE) execFileSync(process.execPath, ['scripts/build-page.mjs'], { stdio: 'inherit' });
  const copy = mkdtempSync(join(tmpdir(), 'quorvane-page-'));
  cpSync(process.env.PAGE ?? '.cache/page', copy, { recursive: true });
  process.env.PAGE_COPY = copy;
  return () => rmSync(copy, { recursive: true, force: true });
}
