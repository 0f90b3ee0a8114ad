import { openLink } from '@/platform/links';

import { openURL } from './links';

jest.mock('@/platform/links', () => ({ openLink: jest.fn(async () => {}) }));

test.each([
  ['https://example.com', true],
  ['MAILTO:noor@example.com', true],
  ['tel:+49 30 1', true],
  ['market://details?id=com.quorvane', true],
  ['itms-apps://apps.apple.com/app/id1', true],
  ['javascript:alert(1)', false],
  ['java\nscript:alert(1)//https:', false],
  ['data:text/html,<script>', false],
  ['file:///etc/passwd', false],
  ['example.com', false],
])('%j is opened: %s', async (url, isOpened) => {
  const opened = openURL(url).then(
    () => true,
    () => false,
  );
  expect(await opened).toBe(isOpened);
  expect(jest.mocked(openLink).mock.calls.some(([link]) => link === url)).toBe(isOpened);
});
