import { pdf } from '../firm/documents';
import { requests } from '../firm/helpdesk';
import { people } from '../firm/people';
import { button, choose, expect, openWork, test } from './fixtures';

test.use({ allowedErrors: [/status of 400|net::ERR/] });

test('a complaint with a document goes to HR, who closes it', async ({ page, signIn, firm }) => {
  await signIn(people.noor);
  const open = () => page.evaluate(() => openRoute!('HR_HELP_SERVICE', { tabPosition: '1' }));
  await open();
  await button(page, 'SUBMIT').click();
  await expect(page.getByText('Please select Category')).toBeVisible();
  await choose(page, 'Request', 'Complaint');
  await choose(page, 'Select Category', 'Mother care');
  await page.getByRole('textbox', { name: 'Enter Other Category' }).fill('Nursing room');
  await page.getByRole('textbox', { name: 'Enter Details' }).fill('The nursing room is full of boxes.');
  const choosing = page.waitForEvent('filechooser');
  await button(page, 'Support Document').click();
  const buffer = Buffer.concat([pdf('Boxes'), Buffer.alloc(3_000_000)]);
  await (await choosing).setFiles({ name: 'Photo.pdf', mimeType: 'application/pdf', buffer });
  await expect(button(page, 'Photo.pdf')).toBeVisible();
  page.once('dialog', (dialog) => dialog.accept()); // phones don't ask
  await page.reload();
  await page.getByText('Welcome,').waitFor();
  await open();
  await expect(button(page, 'Photo.pdf')).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Enter Details' })).toHaveValue('The nursing room is full of boxes.');

  // Categories belong to their type: without them, nothing goes out, and nothing typed is lost.
  firm.setFaults({ next: { path: 'GetHelpdeskCategory', answer: 400, body: { Message: 'Later.' } } });
  await choose(page, 'Complaint', 'Suggestion');
  await expect(page.getByText('Something went wrong!!')).toBeVisible();
  await button(page, 'SUBMIT').click();
  await expect(page.getByText('Please select Category')).toBeVisible();
  expect(firm.asked('InsertHelpdeskRequest')).toEqual([]);

  await choose(page, 'Suggestion', 'Complaint');
  await choose(page, 'Select Category', 'Mother care');
  await page.getByRole('textbox', { name: 'Enter Other Category' }).fill('Nursing room');
  firm.setFaults({ next: { path: 'InsertHelpdeskRequest', answer: 'none' } });
  await button(page, 'SUBMIT').click();
  await expect(page.getByText('HR may have your request all the same.')).toBeVisible();
  for (const answer of ['No', 'Yes']) {
    await button(page, 'SUBMIT').click();
    await expect(page.getByText('HR may have your request already.')).toBeVisible();
    await button(page, answer).click();
  }
  await expect(page.getByText('Request Submitted Successfully')).toBeVisible();
  await expect(button(page, 'Support Document')).toBeVisible();
  const { body } = firm.asked('InsertHelpdeskRequest').at(-1)!;
  expect(body).toMatchObject({ RequestedFor: 'Nursing room', CategoryType: 'Complaint', CategoryId: 5 });
  expect(Buffer.from(body.SupportDocument, 'base64').toString()).toContain('Boxes');

  const hr = await signIn(people.priya);
  await openWork(hr, 'Help Desk', 'Help Desk Requests 3');
  await hr.getByRole('button', { name: 'Complaint - Nursing room' }).click();
  await button(hr, 'View Details').click();
  await expect(hr.getByText('The nursing room is full of boxes.')).toBeVisible();
  await choose(hr, 'Update Status To', 'Closed');
  await hr.getByRole('textbox', { name: 'Comments' }).fill('They are gone.');
  await hr.goBack();
  await button(hr, 'No').click();
  requests(firm.state.firms[0])[0].status = 'In Progress'; // a colleague has answered since
  await button(hr, 'Submit').click();
  await expect(hr.getByText('This has changed meanwhile.')).toBeVisible();
  await expect(hr.getByText('In Progress').first()).toBeVisible();
  await button(hr, 'Submit').click();
  await expect(hr.getByText('Help-desk request has been updated successfully.')).toBeVisible();
  await expect(hr.getByText('Complaint - Nursing room')).toBeHidden();
  await expect(hr.getByText('Request - Parking permit')).toBeVisible();
});

test('a voucher is applied for, cancelled and applied for again', async ({ page, signIn, firm }) => {
  await signIn(people.noor);
  await openWork(page, 'Help Desk', 'Voucher Applications 3');
  const offer = button(page, 'Meal Voucher');
  await offer.click();
  await button(page, 'APPLY').click();
  await expect(page.getByText('Please select the amount!')).toBeVisible();
  await page.getByRole('radio', { name: '1000' }).click();
  await button(page, 'APPLY').click();
  await expect(page.getByText('Please confirm the authorization!')).toBeVisible();
  await page.getByRole('checkbox').click();
  firm.setFaults({ next: { path: 'GetVoucherNotification', answer: 400 } }); // it must not look as if on offer still
  await button(page, 'APPLY').click();
  await expect(page.getByText('Applied for "Meal Voucher" successfully.')).toBeVisible();
  await expect(offer).toBeHidden();
  await button(page, 'Try again').click();
  await button(page, 'Gift Voucher').click();
  await page.getByRole('radio', { name: '250' }).click();
  await page.getByRole('checkbox').click();
  // It is stored although nobody hears of it, and no longer on offer.
  firm.setFaults({ next: { path: 'InsertVoucherRequest', answer: 'lost' } });
  await button(page, 'APPLY').click();
  await expect(page.getByText('Applied for "Gift Voucher" successfully.')).toBeVisible();
  await expect(button(page, 'Gift Voucher')).toBeHidden();

  await button(page, 'Voucher Status').click();
  const meal = page.getByRole('button', { name: 'Meal Voucher' }).first();
  await meal.click();
  await button(page, 'Cancel').click();
  await expect(page.getByText('Meal Voucher cancelled successfully.')).toBeVisible();
  // What was picked for one voucher is not sent for another.
  await page.getByRole('button', { name: 'Gift Voucher' }).click();
  await button(page, 'Edit').click();
  await expect(page.getByRole('radio', { checked: true })).toHaveCount(0);
  await button(page, 'Apply').click();
  await expect(page.getByText('Please select the amount!')).toBeVisible();

  await meal.click();
  await button(page, 'Re-Apply').click();
  await expect(page.getByRole('radio', { checked: true })).toHaveText('1000');
  await page.getByRole('radio', { name: '1500' }).click();
  await button(page, 'Apply').click();
  await expect(page.getByText('Meal Voucher edited successfully.')).toBeVisible();
  expect(firm.asked('UpdateVoucherRequest').map(({ body }) => [body.VoucherAmount, body.RequestStatus])).toEqual([
    [1000, 'Cancelled by Employee'],
    [' 1500', 'Applied'],
  ]);
});
