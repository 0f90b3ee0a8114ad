import { trimHTML, trimHTMLTags } from './trimHTML';

test.each([
  ['Leave applied successfully (Ref 123).', 'Leave applied successfully.'],
  ['Leave applied(Ref)', 'Leave applied(Ref)'],
  ['One (a\nb) two (c) three (d', 'One two three (d'],
  ['Please fix following errors\nFrom date is required ', 'From date is required'],
  ['', ''],
  [42, ''],
  [undefined, ''],
])('trimHTML of %j', (text, shown) => expect(trimHTML(text)).toBe(shown));

test.each([
  ['<p class="a">Please fix following errors</p><b>Reason</b> is missing', 'Reason is missing'],
  ['1 <> 2 < 3', '1 <> 2 < 3'],
  [null, ''],
])('trimHTMLTags of %j', (text, shown) => expect(trimHTMLTags(text)).toBe(shown));

test('a long message of opening signs is cleaned at once', () => {
  const start = performance.now();
  trimHTML(' ('.repeat(200_000));
  trimHTMLTags('<'.repeat(200_000));
  expect(performance.now() - start).toBeLessThan(1000);
});
