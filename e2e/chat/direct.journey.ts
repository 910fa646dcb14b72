/*
 * Tests chats between a buyer and a seller, and the lists and notifications that lead to them.
 * Small helpers find the text field and the bubbles, send a text and swipe a bubble open; the
 * tests combine them with a second browser for the other side and with the sandbox, which holds or
 * fails requests and sends pushes. Where one side depends on what the other has stored, the test
 * first waits for the request or for its effect.
 */
import type { Locator, Page } from '@playwright/test';

import { button, hold, tapNotification } from '../support/controls.ts';
import { doubleTap } from '../support/fingers.ts';
import { expect, test } from '../support/fixture.ts';

const PUSH = 'POST notification/chat-notification';

const composer = (page: Page) => page.getByRole('textbox', { name: 'Type a message' });
/**
 * Hidden copies of a bubble are left out, so counts and presses concern what can be seen.
 */
const bubble = (page: Page, text: string) =>
  page.getByTestId('bubble').filter({ hasText: text, visible: true });

/** Swipes one of the member's own bubbles open and presses a button behind it. */
async function swipe(page: Page, text: string, action: string) {
  const row = bubble(page, text);
  // Hovering first scrolls the row into view, so its place is measured after that. The 4 counts
  // from the top of the row, while the mouse moves in page coordinates: a row at 300 is dragged at
  // 304.
  await row.hover({ position: { x: 370, y: 4 } });
  const y = ((await row.boundingBox())?.y ?? 0) + 4;
  await page.mouse.down();
  // A swipe to the left, in twelve small moves rather than one jump.
  await page.mouse.move(120, y, { steps: 12 });
  await page.mouse.up();
  await button(page, action).click();
}

async function send(page: Page, text: string) {
  await composer(page).fill(text);
  await button(page, 'Send').click();
}

test('a buyer and a seller write, attach, edit, pin and delete', async ({ app, page, otherApp, sandbox }) => {
  const seller = otherApp.page;
  await Promise.all([app.start(), otherApp.start({ member: 'sofia' })]);
  await app.open('ZibboChatMessages', { chat: { id: '3' } });
  await otherApp.open('ZibboChatMessages', { chat: { id: '1' } });

  await expect(bubble(page, 'They go into the kiln')).toBeVisible();
  // However long the server takes, the text stands there at once.
  const release = await sandbox.hold('/ext/documents/*', { times: Infinity });
  // With the requests held, this one bubble has to come from the page alone. After the release the
  // seller has to get it once too.
  await send(page, 'Make it seven');
  await expect(bubble(page, 'Make it seven')).toHaveCount(1);
  await release();
  await expect(bubble(seller, 'Make it seven')).toHaveCount(1);
  // This draft has to survive an edit: the field is taken over by the old message and gets the
  // draft back once the edit is sent.
  await composer(page).fill('And a half-writ');
  await hold(page.getByText('Make it seven'), () => expect(button(page, 'Cancel')).toBeVisible());
  await composer(page).fill('Make it eight');
  // The half-written message comes up under the second tap.
  await doubleTap(button(page, 'Send'));
  await expect(bubble(seller, 'Make it eight')).toContainText('Edited');
  await expect(composer(page)).toHaveValue('And a half-writ');

  // The wait is set up before the presses that open the chooser, and awaited after them; awaiting
  // it here would block the test.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Attach').click();
  await button(page, 'Document').click();
  await (
    await chooser
  ).setFiles({ name: 'order.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-') });
  await expect(bubble(seller, 'order.pdf')).toBeVisible();

  await swipe(page, 'Make it eight', 'Pin');
  await button(seller, '1 Pinned').click();
  await expect(seller.getByRole('heading', { name: '1 Pinned' })).toBeVisible();
  await swipe(page, 'Make it eight', 'Delete');
  await button(page, 'Delete for everyone').click();
  await expect(bubble(seller, 'This message is deleted')).toBeVisible();
  await expect(bubble(page, 'You deleted this message')).toBeVisible();

  await otherApp.back();
  await send(seller, 'As you wish');
  await expect(bubble(page, 'As you wish')).toBeVisible();
  await button(page, 'Back').click();
  await app.open('ChatScreen');
  await page.getByRole('tab', { name: 'Shops' }).click();
  await expect(page.getByText('Direct', { exact: true })).toBeVisible();
});

test('from the inbox: a failed send keeps its text, an absent peer gets one push, the chat is archived', async ({
  app,
  page,
  sandbox,
  guard,
}) => {
  guard.allowConsoleError(/403/);
  await app.start();
  await app.open('ChatScreen');
  await page.getByRole('tab', { name: 'Shops 1' }).click();
  await page.getByText('Direct · 1').click();
  await button(page, /They go into the kiln/).click();
  await expect(bubble(page, 'They go into the kiln')).toBeVisible();

  // Fails one commit: the second press of Send, with the text still in the field, goes through.
  await sandbox.fail('POST /ext/documents/batch/commit', { status: 403 });
  await send(page, 'Wonderful');
  await expect(page.getByText("Couldn't send. Try again.")).toBeVisible();
  await expect(composer(page)).toHaveValue('Wonderful');
  await button(page, 'Send').click();
  await expect(bubble(page, 'Wonderful')).toHaveCount(1);
  // An array is matched by its length too, so two pushes would not pass; further fields of the
  // push are ignored.
  await expect
    .poll(() => sandbox.requests(PUSH))
    .toMatchObject([{ body: { recipients: ['3'], link: '/chat' } }]);

  await button(page, 'Back').click();
  await hold(button(page, /Wonderful/), () => expect(button(page, 'Contact info')).toBeVisible());
  await button(page, 'Archive').click();
  await expect(button(page, /Wonderful/)).toBeHidden();
  await page.getByText('Direct archive').click();
  await expect(button(page, /Wonderful/)).toBeVisible();
});

test('an unread chat has its dot beside the time, also on a narrow phone', async ({
  app,
  page,
  otherApp,
}) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await Promise.all([app.start(), otherApp.start({ member: 'sofia' })]);
  await otherApp.open('ZibboChatMessages', { chat: { id: '1' } });
  await send(otherApp.page, 'They are glazed');
  await app.open('ChatScreen');
  await page.getByRole('tab', { name: 'Shops 1' }).click();
  await page.getByText('Direct · 1').click();

  const row = button(page, /They are glazed/);
  // Rounded, so that a small part of a pixel does not count: a mark at 100.2 with a height of 16
  // has its middle at 108.2 and gives 108.
  const middleOf = async (mark: Locator) => {
    const box = await mark.boundingBox();
    return box && Math.round(box.y + box.height / 2);
  };
  const time = await middleOf(row.getByText('a few seconds'));
  expect(await middleOf(row.getByRole('img', { name: 'Unread' }))).toBe(time);
});

test('whoever was blocked from a shop chat writes there only once they are unblocked', async ({
  app,
  page,
  otherApp,
  sandbox,
}) => {
  const peer = otherApp.page;
  // The count runs through the whole test: one change after the block, two after the unblock.
  // Waiting for it keeps the next step from running ahead of the change.
  const marks = (count: number) =>
    expect
      .poll(() => sandbox.requests('PATCH /ext/documents/users/1/zibbo_conversations/3'))
      .toHaveLength(count);
  await Promise.all([app.start(), otherApp.start({ member: 'sofia' })]);
  await app.open('ChatScreen');
  await page.getByRole('tab', { name: 'Shops' }).click();
  await page.getByText('Direct · 1').click();
  const row = button(page, /They go into the kiln/);
  await hold(row, () => expect(button(page, 'Contact info')).toBeVisible());
  await button(page, 'Block').click();
  await expect(row).toBeHidden();
  await marks(1);

  await otherApp.open('ZibboChatMessages', { chat: { id: '1' } });
  await send(peer, 'Are you there?');
  await expect(peer.getByText("You can't message this account")).toBeVisible();
  await expect(composer(peer)).toHaveValue('Are you there?');
  await otherApp.back();

  await app.open('BlockedUser');
  await button(page, 'Unblock').click();
  await marks(2);
  await app.back();
  await expect(row).toBeVisible();
  await otherApp.open('ZibboChatMessages', { chat: { id: '1' } });
  // Nothing is typed here: the refused text has to be still in the field when the chat is opened
  // again.
  await button(peer, 'Send').click();
  await expect(button(page, /Are you there/)).toBeVisible();
});

test('the push of a stored chat leads to it, also when it is archived', async ({ app, page, sandbox }) => {
  await app.start();
  // The token has to be registered before a push can find this page.
  await expect.poll(() => sandbox.requests('POST fcm-token'), { timeout: 20_000 }).toHaveLength(1);
  const push = async (title: string, link: string) => {
    await sandbox.push({ notification: { title }, data: { type: '8', link } }, 'ava');
    await tapNotification(page, title);
  };
  const row = button(page, /They go into the kiln/);
  await push('Sofia', '/chat');
  await hold(row, () => expect(button(page, 'Contact info')).toBeVisible());
  await button(page, 'Archive').click();
  await expect(row).toBeHidden();
  await push('Pottery class', 'group/pottery-class');
  await expect(bubble(page, 'See you there.')).toBeVisible();
  // The link is the same as in the first push, but by now the row is archived and was hidden a
  // moment ago.
  await push('Sofia Marino', '/chat');
  await expect(row).toBeVisible();
});

test("unpinning a room's last pinned message removes its bar", async ({ app, page }) => {
  await app.start();
  await app.open('ChatMessages', { idRoom: '501' });
  await button(page, /^1 pinned/).click();
  await expect(page.getByRole('heading', { name: '1 pinned' })).toBeVisible();
  await swipe(page, 'weekend-plan.pdf', 'Unpin');
  await expect(page.getByRole('heading', { name: '0 pinned' })).toBeVisible();
  await button(page, 'Back').click();
  // Seeing the room's text field first makes sure that the list of pins is gone and the room is
  // back; the missing bar means little before that.
  await expect(page.getByRole('textbox', { name: 'Message', exact: true })).toBeVisible();
  await expect(button(page, /^1 pinned/)).toBeHidden();
});
