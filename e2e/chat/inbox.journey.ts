/*
 * Works through the list of chats: changing and searching its rooms, gathering them in a folder,
 * and starting new chats and groups. The helpers find a room by its name, open the list and choose
 * from the menu of a long press. Extra rooms, new messages and refusals are brought about through
 * the sandbox just before the steps that need them.
 */
import { tap } from '../support/controls.ts';
import type { App } from '../support/driveApp.ts';
import { expect, test } from '../support/fixture.ts';

/**
 * The comma ends the name, so "Guest 6" does not find "Guest 60". The name goes into the pattern
 * unescaped, so signs such as a dot or a bracket would be read as part of it.
 */
const row = ({ page }: App, name: string) => page.getByRole('button', { name: new RegExp(`^${name},`) });

async function openInbox(app: App) {
  await app.start();
  await app.open('Nfts');
  await expect(row(app, 'Liam Carter')).toBeVisible();
}

async function chooseOption(app: App, name: string, option: string) {
  // Held down for 900 ms, which makes it a long press instead of one that opens the room.
  await row(app, name).click({ delay: 900 });
  await tap(app.page, option);
}

test('rooms are searched, archived, locked and deleted, and follow new messages', async ({
  app,
  page,
  sandbox,
}) => {
  await sandbox.run('chat/crowd', { member: 'ava', count: 60 });
  await openInbox(app);
  // An event sent before the connection is up could be missed, and the typing is announced just
  // once.
  await expect.poll(() => sandbox.isConnected()).toBe(true);

  await sandbox.emit('CHAT_TYPING', { data: { conversationId: 503, userId: 3 } }, 'ava');
  await expect(row(app, 'Sofia Marino')).toContainText('typing…');
  await sandbox.actAs('sofia', 'POST', '/api/conversation/503/message', { content: 'They are wrapped' });
  await expect(row(app, 'Sofia Marino')).toHaveAccessibleName(/They are wrapped.*1 unread/);

  // A swipe uncovers the row's actions and does not open the room.
  await row(app, 'Kenji Sato').hover({ position: { x: 300, y: 30 } });
  // Read before the button goes down, since a question to the page between the press and the move
  // would let the finger rest.
  const top = (await row(app, 'Kenji Sato').boundingBox())?.y ?? 0;
  // A finger that rests first presses long.
  await page.mouse.down();
  await page.mouse.move(60, top + 30, { steps: 12 });
  await page.mouse.up();
  await tap(app.page, 'Archive');
  await expect(row(app, 'Kenji Sato')).toBeHidden();
  await page.getByRole('tab', { name: 'Archived' }).click();
  await chooseOption(app, 'Kenji Sato', 'Unarchive');
  await expect(row(app, 'Kenji Sato')).toBeHidden();
  await page.getByRole('tab', { name: 'Chats' }).first().click();
  await expect(row(app, 'Kenji Sato')).toBeVisible();

  await chooseOption(app, 'Sofia Marino', 'Lock this chat');
  await tap(app.page, 'Touch sensor');
  // The lock covers the last message, which comes back below once the lock is removed.
  await expect(row(app, 'Sofia Marino')).toContainText('Locked chat');
  await chooseOption(app, 'Sofia Marino', 'Remove lock');
  await tap(app.page, 'Touch sensor');
  await expect(row(app, 'Sofia Marino')).toContainText('They are wrapped');

  await chooseOption(app, 'Maya Okafor', 'Delete chat');
  // The menu entry has the same name, so the button is looked for inside the dialog.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete chat' }).click();
  await expect(row(app, 'Maya Okafor')).toBeHidden();

  await page.getByRole('searchbox').fill('guest 60');
  await expect(row(app, 'Guest 60')).toBeVisible();
});

test('a folder shows its picked and its unread rooms, also after a restart', async ({
  app,
  page,
  sandbox,
}) => {
  await openInbox(app);
  await tap(app.page, 'New folder');
  await page.getByPlaceholder('Folder name').fill('Amici');
  await page.getByRole('switch', { name: 'Unread chats only' }).click();
  await page.getByRole('checkbox', { name: 'Sofia Marino' }).click();
  await tap(app.page, 'Save');
  // The folder has to be stored on the server before the restart, or the app might come up without
  // it.
  await expect
    .poll(async () => JSON.stringify(await sandbox.actAs('ava', 'GET', '/api/conversation/folders')))
    .toContain('UNREAD');

  await app.launch();
  await app.open('Nfts');
  await tap(app.page, '📁 Amici');
  // Sofia Marino was picked by hand, Maya Okafor comes in as unread, and Kenji Sato is neither.
  await expect(row(app, 'Sofia Marino')).toBeVisible();
  await expect(row(app, 'Maya Okafor')).toBeVisible();
  await expect(row(app, 'Kenji Sato')).toBeHidden();
});

test('a refused new chat or group keeps its sheet, and a made group opens', async ({
  app,
  page,
  sandbox,
}) => {
  await openInbox(app);
  await tap(app.page, 'New chat');
  const people = page.getByRole('dialog').getByRole('searchbox');
  await people.fill('jonas');
  await expect(page.getByRole('dialog').getByText('No results')).toBeVisible();
  // The space at the end must not spoil the search.
  await people.fill('okafor ');
  await sandbox.fail('POST conversation/private', { status: 403, code: 'MINOR_PROTECTED' });
  await page.getByRole('button', { name: /@maya/ }).click();
  await expect(page.getByText('This account belongs to a minor')).toBeVisible();

  await tap(app.page, 'Create a new group');
  await tap(app.page, 'Create');
  await expect(page.getByText('Name is required')).toBeVisible();
  await page.getByPlaceholder('Group name').fill('Climbers');
  await page.getByPlaceholder('What is this group about?').fill('Tuesdays');
  const search = page.getByRole('searchbox').last();
  for (const username of ['liam', 'jonas']) {
    await search.fill(username);
    await page.getByRole('checkbox', { name: new RegExp(`@${username}`) }).click();
    // Waits until the choice has been taken in before the next name replaces the search.
    await expect(page.getByRole('button', { name: `Remove @${username}` })).toBeVisible();
  }
  await search.blur();

  await sandbox.fail('POST conversation/group', { status: 403, code: 'CHAT_ADD_BLOCKED' });
  await tap(app.page, 'Create');
  await expect(page.getByText("You can't add this person to the group")).toBeVisible();
  // Pressed again with nothing filled in anew: the refused form still holds its name and members.
  await tap(app.page, 'Create');
  await app.expectRoute('GroupChatMessage');

  await app.back();
  await page.getByRole('tab', { name: 'Groups' }).click();
  // Exactly one, so the refused attempt left no group behind.
  await expect(row(app, 'Climbers')).toHaveCount(1);
});
