import type { Page } from '@playwright/test';

import { people } from '../firm/people';
import { button, expect, openWork, test } from './fixtures';

const { noor } = people;

test.use({ allowedErrors: [/^Failed to load resource/] });

const question = (page: Page) => page.getByRole('alertdialog');
const answer = (page: Page, name: string) => question(page).getByRole('button', { name, exact: true }).click();
const openSurvey = async (page: Page, title: string) => {
  await page.evaluate(() => openRoute!('SURVEY'));
  await page.getByRole('button', { name: title }).click();
};

test('a survey counts once', async ({ signIn, firm }) => {
  const page = await signIn(noor);
  const second = await signIn(noor);
  await openSurvey(second, 'Working from Home');
  await second.getByRole('radio', { name: 'None' }).click();

  await openWork(page, 'Survey', 'Confidential Survey Request 1');
  await page.getByRole('button', { name: 'Working from Home' }).click();
  const none = page.getByRole('radio', { name: 'None' });
  await none.click();
  await expect(none).toHaveAttribute('tabindex', '0'); // by keyboard one can go through the answers
  await page.getByRole('radio', { name: 'Three Stars' }).click();
  await page.getByRole('radio', { name: 'Five Stars' }).click();
  await page.getByRole('radio', { name: 'One or two' }).click();
  await page.getByRole('textbox', { name: 'What would make it easier' }).fill('A second screen');

  await button(page, 'Back').click();
  await expect(question(page)).toContainText('What you have entered will be lost.');
  await answer(page, 'No');

  // What was filled in stays when the firm fails.
  firm.setFaults({ next: { path: 'submitSurvey', answer: 500, body: { Message: 'Out of order' } } });
  await button(page, 'Submit').click();
  await expect(question(page)).toContainText('You have not answered all questions.');
  await answer(page, 'Yes');
  await expect(page.getByText('Out of order')).toBeVisible();
  firm.setFaults({ next: { path: 'submitSurvey', answer: 'gateway' } }); // it counts all the same
  await button(page, 'Submit').click();
  await answer(page, 'Yes');
  await expect(question(page)).toContainText('Survey submitted successfully.');
  await answer(page, 'Ok');
  await answer(page, 'OK');
  expect(firm.asked('submitSurvey').at(-1)!.body).toEqual({
    surveyId: 51,
    employeeId: noor.id,
    employerId: 31,
    options: [
      { feedbackId: 2, optionId: 1, answerTypeCd: '2005', index: 5 },
      { feedbackId: 1, optionId: 2, optionSeq: 2, answerTypeCd: '2004', totalOptions: 3 },
      { feedbackId: 4, optionId: 1, optionText: 'A second screen', optionSeq: 1, answerTypeCd: '2003' },
    ],
    IPAddress: '',
  });

  await page.getByRole('button', { name: 'Working from Home' }).click();
  await expect(page.getByText('A second screen')).toBeVisible();
  await expect(page.getByRole('radio', { name: 'One or two' })).toBeChecked();
  await expect(button(page, 'Submit')).toBeHidden();
  await page.evaluate(() => openRoute!('NOTIFICATIONS', {}));
  await expect(page.getByRole('heading', { name: 'Notification' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Survey' })).toBeHidden();

  // The other window is late, and shows what counts.
  await button(second, 'Submit').click();
  await answer(second, 'Yes');
  await expect(second.getByText('You have already answered this survey.')).toBeVisible();
  await expect(button(second, 'Submit')).toBeHidden();
  await expect(second.getByRole('radio', { name: 'One or two' })).toBeChecked();
  await button(second, 'Back').click(); // without a question: nothing can be sent any more
  await expect(second.getByRole('heading', { name: 'My Participation' })).toBeVisible();
});

test('what was answered is there again after a session that has ended', async ({ signIn, firm }) => {
  const page = await signIn(noor);
  await openSurvey(page, 'Working from Home');
  const text = page.getByRole('textbox', { name: 'What would make it easier' });
  await text.fill('A second screen');
  firm.setFaults({ sessions: 'expired' });
  await button(page, 'Submit').click();
  await answer(page, 'Yes');
  await button(page, 'Sign in').click();
  await page.getByText('Welcome,').waitFor();
  await openSurvey(page, 'Working from Home');
  await expect(text).toHaveValue('A second screen');
});

test('surveys that cannot be answered say why', async ({ signIn, firm }) => {
  const page = await signIn(noor);
  await openSurvey(page, 'Company Day');
  await expect(question(page)).toContainText('Survey has been expired.');
  await answer(page, 'OK');

  // Who has a part in it is not known as long as the firm does not answer.
  firm.setFaults({ next: { path: 'GetEmpSurveyQuestions', answer: 500 } });
  await page.getByRole('button', { name: 'How we welcome' }).click();
  await expect(question(page)).toBeHidden();
  await button(page, 'Try again').click();
  await expect(question(page)).toContainText('You are not valid user for this survey.');
  await answer(page, 'OK');
  await expect(page.getByRole('heading', { name: 'My Participation' })).toBeVisible();
});
