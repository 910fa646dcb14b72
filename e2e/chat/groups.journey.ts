/*
 * Manages groups and their chats: one test edits, mutes and bans, one locks a chat and sets its
 * messages to vanish, one changes the members and deletes the group. A second browser stands for
 * an invited member, who can join with a code before the ban and not after it. The steps build on
 * one another, so their order has to stay.
 */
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
  // The first press is refused, and the switch has to fall back to checked; the second press then
  // turns it off.
  await sandbox.fail('PUT conversation/:id/permissions');
  await links.click();
  await expect(toast(page, 'Could not save')).toBeVisible();
  await expect(links).toBeChecked();
  await links.click();
  await expect(links).not.toBeChecked();

  // What a keyboard leaves of a small phone. The field stays in its place, however few are found.
  await page.setViewportSize({ width: 320, height: 370 });
  const search = page.getByRole('searchbox');
  await search.fill('chloe');
  await expect(button(page, /^Actions for Chloé/)).toBeInViewport();
  // Within a height of 370, the field has to stand in the topmost 100 pixels, which leaves room
  // for what is found.
  await expect.poll(async () => (await search.boundingBox())?.y).toBeLessThan(100);
  await search.fill('');
  // Waits until the list is no longer narrowed to one person; the page then comes to rest before
  // the field is looked for.
  await expect(button(page, /^Actions for/)).not.toHaveCount(1);
  await app.idle();
  await expect(search).toBeInViewport();
  await search.fill('chloe');
  await tap(page, /^Actions for Chloé/, 'Mute in this group', 'For 1 hour');
  await expect(page.getByText(/^Muted until/)).toBeVisible();
  await tap(page, /^Actions for Chloé/, 'Ban');
  await answerAlert(page, 'Ban');
  // Two after a single ban, so the group has to start with one person banned already.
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
  // Asked for again, since the chat is now locked and Back led out of its details.
  await tap(page, 'Touch sensor');
  await expect(page.getByText(/⏱ 7 days/)).toBeVisible();
});

test('an owner adds a member, names an admin, removes another and deletes the group', async ({
  app,
  page,
}) => {
  await app.start();
  // Puts the room beneath the details, so that the end of the test can tell whether both are gone.
  await app.open('GroupChatMessage', { idRoom: GROUP.roomId });
  await app.open('GroupInfoScreen', GROUP);
  await tap(page, 'Add members');
  await page.getByRole('searchbox').fill('maya');
  await expect(page.getByText('Already in this group')).toBeVisible();
  await page.getByRole('searchbox').fill('omar');
  await page.getByRole('checkbox', { name: /@omar/ }).click();
  await expect(page.getByText('Members: 9')).toBeVisible();
  await tap(page, 'Add');
  await expect(page.getByRole('searchbox')).toBeHidden();
  // The same words stood in the sheet before Add; with the search field hidden, they now come from
  // the group's details.
  await expect(page.getByText('Members: 9')).toBeVisible();

  await tap(page, '@maya', 'Make administrator');
  await expect(toast(page, 'Make admin successful')).toBeVisible();
  await tap(page, '@sofia', 'Remove from group');
  await expect(toast(page, 'Removed successful')).toBeVisible();
  await expect(page.getByText('Members: 8')).toBeVisible();
  await expect(button(page, '@sofia')).toBeHidden();

  await tap(page, 'Delete group', 'Delete');
  await expect(page.getByRole('searchbox', { name: 'Search chats' })).toBeVisible();
  // Neither the group's details nor its room wait underneath.
  await expect(field(page, 'Message')).toHaveCount(0);
});
