import { readText } from '../../src/lib/read.ts';
import { alert, answerAlert, button, field, pickPicture, tap, topButton } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

test('two members meet in a group that the server cannot read', async ({ app, page, otherApp, sandbox }) => {
  await app.start();
  await app.open('CorvNewsGroups');
  await tap(page, 'New group');
  await field(page, 'Group name').fill('Harbour watch');
  await tap(page, 'Create');
  await field(page, 'Message').fill('Meet at the pier');
  await tap(page, 'Send');
  await expect(page.getByText('Meet at the pier')).toBeVisible();
  await tap(page, 'Invite');
  const invited = page.getByText(/CVRQ1\./);
  const code = /CVRQ1\.[\w-]+/.exec(readText(await invited.textContent()) ?? '')?.[0];
  // The system's sheet; the banner that asks for a city has such a button too.
  await topButton(page, 'Close').click();

  const other = otherApp.page;
  await otherApp.start({ member: 'liam' });
  await otherApp.open('CorvNewsGroups', { inviteCode: code });
  await tap(other, 'Join');
  await expect(other.getByText('Meet at the pier')).toBeVisible();
  await tap(other, 'Attach');
  await pickPicture(other, 'Photo or video');
  await expect(page.getByRole('img', { name: 'Attachment' })).toBeVisible();

  await tap(page, 'Attach', 'Event');
  await field(page, 'Title').fill('Evening walk');
  await field(page, 'Date (DD/MM/YYYY)').fill('31/02/2030');
  await tap(page, 'Create event');
  await expect(alert(page)).toContainText('Check the date and time.');
  await answerAlert(page, 'OK');
  // What was typed stays there, so closing the sheet asks nothing.
  await app.back();
  await tap(page, 'Attach', 'Event');
  await expect(field(page, 'Title')).toHaveValue('Evening walk');
  await field(page, 'Date (DD/MM/YYYY)').fill('05/03/2030');
  await tap(page, 'Create event');

  await button(other, 'Going · 0').click();
  await expect(button(other, 'Going · 1')).toBeVisible();
  await expect(button(page, 'Going · 1')).toBeVisible();

  // Its words are no text to copy, and an empty one would take the place of what was copied before.
  await button(page, 'More').first().click();
  await expect(button(page, 'Reply')).toBeVisible();
  await expect(button(page, 'Copy')).toHaveCount(0);

  const held = JSON.stringify(await sandbox.read('news/groups'));
  // What is sealed may spell a short word by chance, but holds no blanks.
  expect(held).not.toMatch(/Harbour watch|at the pier|Evening walk/);
});
