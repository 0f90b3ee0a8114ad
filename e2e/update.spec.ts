import { people } from '../firm/people';
import { button, expect, test, write } from './fixtures';

// The piece that is gone, and what was still to come when the page went offline.
test.use({ allowedErrors: [/status of 404|Loading module|ERR_INTERNET_DISCONNECTED/] });

test('a page from before an update loads anew when a piece of it is gone, but not over what is typed', async ({
  page,
  signIn,
}) => {
  let goOn = () => {};
  const isTyped = new Promise<void>((resolve) => (goOn = resolve));
  await page.route(/richTextSurface/, (route) => isTyped.then(() => route.fulfill({ status: 404 })));
  await signIn(people.priya);
  await page.evaluate(() => openRoute!('APPLY_LEAVE', { showHeader: true }));
  const reason = page.getByRole('textbox', { name: 'Leave Reason' });
  await write(reason, 'A wedding');
  goOn();
  const openEditor = () =>
    page.evaluate(() => openRoute!('CREATE_DISCUSSION', { createMode: 'create', discussionData: {} }));
  await openEditor();
  await expect(button(page, 'Try again').first()).toBeVisible();
  await button(page, 'Back').click();
  await expect(reason).toHaveValue('A wedding');

  await reason.fill('');
  const loaded = page.waitForEvent('load');
  await openEditor();
  await loaded;
  await page.unroute(/richTextSurface/);
  await page.getByText(people.priya.name).waitFor();
  await openEditor();
  await expect(page.locator('[contenteditable=true]')).toBeVisible();
  await expect(button(page, 'Try again')).toBeHidden();
});

test('a page that went offline still has what it did not need before', async ({ page, context, signIn }) => {
  const arrived = page.waitForResponse(/arrow-left/, { timeout: 60_000 }); // it may come while the notices are closed
  await signIn(people.priya);
  const arrow = await arrived;
  await arrow.finished();
  await context.setOffline(true);
  const isThere = await page.evaluate(async (address) => {
    const picture = Object.assign(new Image(), { src: address });
    await picture.decode();
    return picture.naturalWidth > 0;
  }, arrow.url());
  expect(isThere).toBe(true);
});
