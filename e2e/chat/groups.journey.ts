import { answerAlert, button, field, tap, toast } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

const GROUP = { roomId: '515' };

test('an owner runs a group, and an invited member joins it', async ({ app, page, otherApp, sandbox }) => {
  const other = otherApp.page;
  await Promise.all([app.start(), otherApp.start({ member: 'chloe' })]);

  await otherApp.open('ChatJoinGroup', { code: 'photo-walk' });
  await tap(other, 'Join group');
  await expect(field(other, 'Message')).toBeVisible();

  await app.open('GroupAdmin', GROUP);
  await field(page, 'Group name').fill('Night walk');
  await tap(page, 'Save');
  await expect(toast(page, 'Saved')).toBeVisible();

  const links = page.getByRole('switch', { name: 'Send links' });
  await sandbox.fail('PUT conversation/:id/permissions');
  await links.click();
  await expect(toast(page, 'Could not save')).toBeVisible();
  await expect(links).toBeChecked();
  await links.click();
  await expect(links).not.toBeChecked();

  await page.getByRole('searchbox').fill('chloe');
  await tap(page, /^Actions for Chloé/, 'Mute in this group', 'For 1 hour');
  await expect(page.getByText(/^Muted until/)).toBeVisible();
  await tap(page, /^Actions for Chloé/, 'Ban');
  await answerAlert(page, 'Ban');
  await expect(button(page, 'Unban')).toHaveCount(2);

  await otherApp.open('ChatJoinGroup', { code: 'photo-walk' });
  await tap(other, 'Join group');
  await expect(other.getByText('Invite no longer valid')).toBeVisible();
});

test('a chat is locked and its messages set to vanish from its info', async ({ app, page }) => {
  await app.start();
  await app.open('GroupChatMessage', { idRoom: '510' });
  await tap(page, /Dolomites crew/);
  await tap(page, /^Disappearing messages/);
  await page.getByRole('radio', { name: '7 days' }).click();
  await expect(button(page, 'Disappearing messages, 7 days')).toBeVisible();
  await page.getByRole('switch', { name: 'Lock this chat' }).click();
  await tap(page, 'Touch sensor');
  await expect(page.getByRole('switch', { name: 'Lock this chat' })).toBeChecked();
  await tap(page, 'Back');
  await tap(page, 'Touch sensor');
  await expect(page.getByText(/⏱ 7 days/)).toBeVisible();
});
