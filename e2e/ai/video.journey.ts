/*
 * Makes a video from a photo, publishes it as a story and as a post, and lets a second member look
 * for the AI label. The video is not finished until the sandbox settles it, so sharing comes after
 * that step.
 */
import { answerAlert, field, pickPicture, tap, toast } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

test('a photo becomes a video, which is told to be made with AI wherever it is posted', async ({
  app,
  otherApp,
  page,
  sandbox,
}) => {
  await app.start();
  await app.open('AiVideoStudio');
  await pickPicture(page, 'Choose a photo');
  await tap(page, 'smiles and waves');
  await page.getByRole('switch', { name: 'Narration' }).click();
  // These 16 characters are far below the 300 of the message, so it is the wording that gets
  // refused here, not the length.
  await field(page, 'What should the voice say?').fill('A forbidden word');
  await tap(page, 'Generate');
  await expect(page.getByText('Check the narration: up to 300 characters.')).toBeVisible();
  await field(page, 'What should the voice say?').fill('Good morning');
  await tap(page, 'Generate');

  // Either heading will do, since the job may have left the queue before the page is looked at.
  await expect(page.getByRole('heading', { name: /^(In the queue|Creating…)$/ })).toBeVisible();
  await sandbox.settle('ava', 'Finish the video');
  await tap(page, 'Story');
  await answerAlert(page, 'Publish');
  await expect(toast(page, 'Published in your story')).toBeVisible();
  await tap(page, 'Post it');
  await field(page, 'Post text').fill('Look who is waving');
  await tap(page, 'Share');
  await expect.poll(async () => (await sandbox.requests('POST post')).length).toBe(1);

  await otherApp.start({ member: 'liam' });
  await otherApp.open('Fennik');
  await expect(otherApp.page.getByText('Look who is waving')).toBeVisible();
  await expect(otherApp.page.getByLabel('Made with AI').first()).toBeVisible();
});
