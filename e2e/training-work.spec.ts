import type { Page } from '@playwright/test';
import dayjs from 'dayjs';

import { courses } from '../firm/courses';
import type { PracticeFirm } from '../firm/main';
import { people } from '../firm/people';
import { statedNeeds, wantedTrainings } from '../firm/trainingNeeds';
import { attach, button, choose, expect, test, unfold } from './fixtures';

const { noor, ilse, priya, tobias } = people;

const clauses = 6111;
const courseOf = (firm: PracticeFirm, id: number) => courses(firm.state.firms[0]).find((course) => course.id === id)!;

test.use({ allowedErrors: [/^Failed to load resource/] });

async function openAssignment(page: Page, number: number, name: string) {
  await page.evaluate((TrainingId) => openRoute!('TRAINING_DETAIL', { training: { TrainingId } }), clauses);
  await unfold(button(page, `Assignment ${number}`));
  await button(page, name).click();
}

test('Tobias gives Ilse a place in a training, and she finds her assignments', async ({ signIn, firm }) => {
  const manager = await signIn(tobias);
  await manager.evaluate(() => openRoute!('REQUEST_TEAM_TRAINING'));
  const request = manager.getByRole('button', { name: 'Ilse Marquardt' });
  await request.click();
  firm.setFaults({ next: { path: 'TrainingApprovalRejection', answer: 500 } });
  await button(manager, 'APPROVE').click();
  await manager.getByText('Error in approving training.').waitFor();
  await button(manager, 'APPROVE').click();
  await manager.getByText('Training approved successfully.').waitFor();
  await expect(request).toHaveCount(0);

  await button(manager, 'Open filter').click();
  await manager.getByRole('button', { name: /^Type/ }).click();
  await manager.getByRole('checkbox', { name: 'Online' }).click();
  await manager.keyboard.press('Escape');
  await expect(manager.getByRole('dialog', { name: 'Type' })).toHaveCount(0);
  await button(manager, 'Filter').click();
  await manager.getByText('No records to display').waitFor();
  await expect(button(manager, 'Open filter, in use')).toBeVisible();
  const [first, ...others] = firm.asked('GetMgrTrainingList').map(({ query }) => `${query.ClrTR} ${query.IsOlTR}`);
  expect([first, others.at(-1)]).toEqual(['false false', 'false true']);

  const { sessions, assignments } = courseOf(firm, clauses);
  sessions[0].from = assignments[0].until = dayjs('2031-03-05T20:00'); // sent in UTC: her clocks show the next day
  const employee = await signIn(ilse);
  await openAssignment(employee, 1, 'View Assignment');
  await button(employee, 'Submit Assignment').waitFor();
  await employee.getByText('05-Mar-2031').waitFor();
  await employee.goBack();
  await unfold(employee.getByRole('button', { name: /^Session 1/ }));
  await expect(employee.getByText('5th Mar 2031')).toHaveCount(2);
});

test('Noor hands in her work, Priya answers it, and Tobias reads both', async ({ signIn, firm }) => {
  const page = await signIn(noor);
  await openAssignment(page, 1, 'View Assignment');
  await button(page, 'Submit Assignment').click();
  await page.getByText('Please enter comments').waitFor();
  const comments = page.getByRole('textbox', { name: 'Enter comments' });
  await comments.click();
  await button(page, 'Bold').click();
  await page.keyboard.type('The price follows the index.');
  await attach(page, 'Draft.pdf');
  firm.setFaults({ next: { path: 'deleteTrainingDocument', answer: 'gateway' } });
  for (const calls of [1, 2]) {
    await button(page, 'Delete Draft.pdf').click();
    await page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click();
    await expect.poll(() => firm.asked('deleteTrainingDocument').length).toBe(calls);
  }
  await expect(button(page, 'Draft.pdf')).toHaveCount(0);
  await attach(page, 'Clause.pdf');

  await page.goBack();
  await page.getByRole('alertdialog').getByRole('button', { name: 'No' }).click();

  // It arrives, but nobody hears of it: the next press finds it there instead of sending it again.
  firm.setFaults({ next: { path: 'insertEmployeeTrainingAssignment', answer: 'lost' } });
  await button(page, 'Submit Assignment').click();
  await expect.poll(() => courseOf(firm, clauses).assignments[0].work.length).toBe(1);
  await expect(button(page, 'Submit Assignment')).toBeEnabled();
  await button(page, 'Submit Assignment').click();
  await button(page, 'View Assignment').waitFor();
  expect(firm.asked('insertEmployeeTrainingAssignment')).toHaveLength(1);

  const trainer = await signIn(priya);
  await openAssignment(trainer, 1, 'View Users');
  await trainer.getByText('Noor Aldermann (MH-1048)').click();
  await button(trainer, 'Clause.pdf').waitFor();
  await trainer.getByRole('textbox', { name: 'Enter feedback' }).fill('Well written.');
  await button(trainer, 'Submit Feedback').click();
  await trainer.getByText('Noor Aldermann (MH-1048)').click();
  await trainer.getByText('Well written.').waitFor();
  await expect(button(trainer, 'Submit Feedback')).toHaveCount(0);
  const [work] = courseOf(firm, clauses).assignments[0].work;
  expect(work).toMatchObject({
    by: noor.id,
    text: '<p><strong>The price follows the index.</strong></p>',
    documents: [{ FileName: 'Clause.pdf' }],
    answer: '<p>Well written.</p>',
  });

  await button(page, 'View Assignment').click();
  await page.getByText('Well written.').waitFor();
  await expect(button(page, 'Submit Assignment')).toHaveCount(0);

  const manager = await signIn(tobias);
  firm.setFaults({ next: { path: 'getEmployeeTrainingAssignment', answer: 500 } });
  await manager.evaluate(
    ([TrainingId, teamMemberId, teamMemberName]) =>
      openRoute!('TRAINING_DETAIL', { training: { TrainingId }, extra: { teamMemberId, teamMemberName } }),
    [clauses, noor.id, noor.name] as const,
  );
  await unfold(button(manager, 'Assignment 1'));
  await button(manager, 'View Assignment').click();
  await manager.getByText('This could not be loaded.').waitFor();
  await expect(button(manager, 'Submit Assignment')).toHaveCount(0);
  await button(manager, 'Try again').click();
  await manager.getByText('The price follows the index.').waitFor();
  await expect(manager.getByText(noor.name)).toBeVisible();
});

test('Noor says what she thinks of a training, and reads it later', async ({ signIn, firm }) => {
  const page = await signIn(noor);
  const freight = 6105;
  await page.evaluate((TrainingId) => openRoute!('TRAINING_DETAIL', { training: { TrainingId } }), freight);
  await button(page, 'Provide Feedback').click();
  await page.getByRole('radio', { name: 'Just right' }).click();
  await page.getByRole('checkbox', { name: 'Examples from our own contracts' }).click();
  await page.getByRole('checkbox', { name: 'Reading to take home' }).click();
  const slip = page.getByRole('checkbox', { name: 'Time to practise in pairs' });
  await slip.click();
  await slip.click();
  await page.getByRole('radio', { name: 'Yes' }).click();
  await button(page, 'Submit').click();
  await page.getByText('Please answer all questions.').waitFor();
  await page.goBack();
  await page.getByRole('alertdialog').getByRole('button', { name: 'No' }).click();
  await page.getByRole('textbox', { name: 'What will you do differently' }).fill('Ask for the index');
  firm.setFaults({ next: { path: 'submitFeedbackDetails', answer: 409, body: { Message: 'The window is closed' } } });
  await button(page, 'Submit').click();
  await page.getByText('The window is closed').waitFor();
  await button(page, 'Submit').click();
  await page.getByText('Feedback submitted successfully.').waitFor();
  const sent = courseOf(firm, freight).feedback[noor.id].map(({ feedbackId, optionId }) => [feedbackId, optionId]);
  expect(sent.join(' ')).toBe('301,2 302,1 302,3 304,1 303,1');

  firm.setFaults({ next: { path: 'viewTrainingDetails', answer: 500 } });
  await button(page, 'Ok').click();
  await page.getByText('what you see may be old').waitFor();
  await page.evaluate(() => openRoute!('HOME'));
  await page.evaluate((TrainingId) => openRoute!('TRAINING_DETAIL', { training: { TrainingId } }), freight);
  await button(page, 'My Feedback').click();
  await expect(page.getByRole('radio', { name: 'Just right' })).toBeChecked();
  await page.getByText('Ask for the index').waitFor();
  await expect(button(page, 'Submit')).toHaveCount(0);
});

test('Noor says what she wants to learn, and changes her mind', async ({ signIn, firm }) => {
  const page = await signIn(noor);
  const open = () => page.evaluate(() => openRoute!('EMPLOYEE_TNI', { TNIId: 41, Year: 2026, Quarter: '1' }));
  const pickTopic = async (topic: string) => {
    await page.getByRole('button', { name: /^Topic/ }).click();
    await page.getByRole('radio', { name: topic }).click();
  };
  await open();
  for (const topic of ['Driving a forklift', 'First aid refresher']) {
    await choose(page, 'Training Category', 'Health and Safety');
    await choose(page, 'Training Sub-Category', 'First Aid');
    await choose(page, 'Training Category', 'Health and Safety'); // changes nothing
    await pickTopic(topic);
    await button(page, 'Add').click();
  }
  await page.goBack();
  await page.getByRole('alertdialog').getByRole('button', { name: 'No' }).click();
  await button(page, 'Save').click();
  await page.getByText('Training(s) details are saved successfully').waitFor();

  firm.setFaults({ next: { path: 'getEmployeeTNIDetails', answer: 500 } });
  await open();
  await page.getByText('This could not be loaded.').waitFor();
  await expect(button(page, 'Save')).toHaveCount(0);
  await button(page, 'Try again').click();
  await button(page, 'Edit First aid refresher').click();
  await button(page, 'Delete Driving a forklift').click();
  await pickTopic('Writing to suppliers');
  await button(page, 'Save').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'No' }).click();
  await button(page, 'Edit').click();
  await button(page, 'Save').click();
  const stated = () => statedNeeds(firm.state.firms[0])[noor.id];
  await expect.poll(() => stated().map(({ TopicId }) => TopicId)).toEqual([9504]);
  expect(stated()[0].TrainingSubCategory).toBe(3512);
});

test('Noor asks for a training that nobody offers', async ({ signIn, firm }) => {
  const page = await signIn(noor);
  const find = async (field: string, name: string) => {
    await page.getByRole('button', { name: field }).click();
    await page.getByRole('radio', { name }).click();
    await page.getByRole('radiogroup').waitFor({ state: 'hidden' }); // the closing list is no dialog any more
  };
  await page.evaluate(() => openRoute!('REQUEST_TRAINING'));
  await page.getByRole('textbox', { name: 'Training Name' }).fill('Welding');
  await choose(page, 'Skill Level', 'Beginner');
  await choose(page, 'Course Type', 'Course');
  for (const field of ['Proposed Start Date', 'Proposed End Date']) await page.getByLabel(field).fill('2027-03-05');
  await button(page, 'Add Trainer').click();
  await button(page, 'Save').click();
  await page.getByText('Please select trainer type').waitFor();
  await page.getByRole('alertdialog').getByRole('button').click();
  await choose(page, 'Trainer Type', 'External');
  await page.getByRole('textbox', { name: 'Trainer' }).fill('Berg, Ltd');
  await button(page, 'Save').click();
  await page.getByRole('textbox', { name: 'External Vendor Name' }).fill('Berg');
  await page.getByRole('textbox', { name: 'Estimated Budget' }).fill('1500');
  await find('Business Unit', 'Warehouse');
  await find('Requested By', noor.name);
  await find('Approved By', tobias.name);
  await find('List of Participants', ilse.name);
  await page.getByRole('textbox', { name: 'Requested Course Outline' }).fill('Seams');
  await button(page, 'Submit').click();
  await page.getByText('Ad-Hoc training details are added successfully.').waitFor();
  await expect(page.getByRole('textbox', { name: 'Training Name' })).toHaveValue('');
  await page.getByText('External - Berg, Ltd').waitFor();
  expect(wantedTrainings(firm.state.firms[0])).toMatchObject([
    { by: noor.id, IsExternal: 1, ParticipantIds: `${ilse.id}`, Trainers: 'Berg, Ltd', StartDate: '05-Mar-2027' },
  ]);
});
