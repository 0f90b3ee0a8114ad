import { places } from '../firm/attendance';
import { pictures } from '../firm/face';
import { people } from '../firm/people';
import { button, expect, read, test } from './fixtures';

const { idris, rosalind } = people;

test('only the right face checks in where the firm wants to see it', async ({ page, context, signIn, firm }) => {
  await signIn(idris);
  await context.setGeolocation(places.signalHouse);
  await page.reload();

  const question = page.getByRole('alertdialog', { name: 'Check-In' });
  const openCamera = async () => {
    await question.getByRole('button', { name: 'Yes' }).click();
    await button(page, 'Take a picture').waitFor();
  };
  await openCamera();
  await page.goBack();
  await read(page, 'Face authentication cancelled');

  for (const [inPicture, answer] of [
    [[idris, rosalind], 'Multiple faces detected on captured photo.'],
    [[], 'No face detected on captured photo.'],
    [[rosalind], 'Face authentication failed'],
  ] as const) {
    await openCamera();
    pictures(firm.state).push([...inPicture]);
    await button(page, 'Take a picture').click();
    await read(page, answer);
  }
  expect(firm.asked('SaveAttendanceTransaction')).toEqual([]);

  await openCamera();
  pictures(firm.state).push([idris]);
  await button(page, 'Take a picture').click();
  await expect(page.getByText('Check-In with successful Face Authentication')).toBeVisible();
  await expect(button(page, 'Check-Out')).toBeVisible();
  expect(firm.asked('SaveAttendanceTransaction').map(({ body }) => body.AttendanceMode)).toEqual(['geo']);
});

test('who does not allow the camera is told so, and can go back', async ({ page, signIn }) => {
  await signIn(idris);
  await page.evaluate(() => {
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('', 'NotAllowedError'));
    openRoute!('CAMERA');
  });
  await expect(page.getByText('Quorvane may not use your camera.')).toBeVisible();
  await button(page, 'Back').click();
  await expect(button(page, 'Check-In')).toBeVisible();
});
