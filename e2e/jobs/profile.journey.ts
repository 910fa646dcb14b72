/*
 * Takes a professional profile from activation to a shared CV. Liam fills it in on one page, and a
 * second member reads it on the other, is refused the CV, and asks to connect. Only after Liam
 * accepts does the same download succeed.
 */
import { button, field, tap, toast } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

test('a new professional profile is found by its badge, and connected members share their CVs', async ({
  app,
  page,
  otherApp,
}) => {
  await app.start({ member: 'liam' });
  await app.open('MenuTab');
  await tap(page, 'CorvIn', 'Activate my profile');
  await page.getByRole('checkbox').click();
  await tap(page, 'Accept', 'Edit profile');
  await field(page, 'Headline').fill('Cook and long-distance runner');
  await field(page, 'Add a skill').fill('Pacing');
  await tap(page, 'Add the skill');
  await expect(button(page, 'Remove Pacing')).toBeVisible();
  await tap(page, 'Save');
  await expect(page.getByText('Cook and long-distance runner')).toBeVisible();

  const reader = otherApp.page;
  await otherApp.start();
  // User 2 is Liam, whose headline has to appear here.
  await otherApp.open('ProfileHubView', { userId: 2 });
  await tap(reader, 'CorvIn profile');
  await expect(reader.getByText('Cook and long-distance runner')).toBeVisible();
  await expect(reader.getByText('Pacing')).toBeVisible();
  // Tried before the connection on purpose, so that the refusal is seen first.
  await tap(reader, 'Download CV');
  await expect(toast(reader, 'You can download the CV only of your connections')).toBeVisible();
  await field(reader, 'Add a note…').fill('Shall we run on Sunday?');
  await tap(reader, 'Connect');
  await expect(button(reader, 'Pending')).toBeDisabled();

  await tap(page, 'My network');
  await page.getByRole('tab', { name: 'Requests (1)' }).click();
  await tap(page, 'Accept');
  await expect(page.getByRole('tab', { name: 'Connections (1)' })).toBeVisible();
  // The reader's page was not reopened, so the new connection has to count at this tap.
  await tap(reader, 'Download CV');
  await expect(reader.getByText('corvanta-cv-2.pdf')).toBeVisible();
});
