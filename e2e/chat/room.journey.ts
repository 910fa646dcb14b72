/*
 * Plays chat rooms end to end, with one or two running apps against a sandbox server that the
 * tests also steer directly. The first test needs two members' pages. The others use one page and
 * let `sandbox.actAs` write, block or read as somebody else. What is prepared, failed or held in
 * the sandbox has to be set up before the step that it affects. Where something must arrive live,
 * the test first polls `sandbox.isConnected`, or the event could pass before the page listens.
 */
import type { Page } from '@playwright/test';

import { button, hold, toast } from '../support/controls.ts';
import { doubleTap } from '../support/fingers.ts';
import { expect, test } from '../support/fixture.ts';

const WITH_SOFIA = { idRoom: '503' };
const POST_MESSAGE = 'POST conversation/:id/message';
const PHOTOS = ['latte', 'ramen', 'pizza'].map((name) => `sandbox/media/files/photos/${name}.jpg`);

/**
 * Playwright matches names by substring unless `exact` is set, so a textbox whose name merely
 * contains "Message" would match too.
 */
const composer = (page: Page) => page.getByRole('textbox', { name: 'Message', exact: true });
/**
 * The filter is a substring match over the whole bubble, so a reply that quotes a text is found by
 * that text as well. Callers narrow further where this matters. "(p. 1)" does not match "(p.
 * 100)", because the bracket is part of the text.
 */
const bubble = (page: Page, text: string) => page.getByTestId('bubble').filter({ hasText: text });

async function choose(page: Page, text: string, action: string) {
  // The callback is awaited while the press lasts, so the finger is lifted only once the action
  // can be seen.
  await hold(page.getByText(text, { exact: true }), () => expect(button(page, action)).toBeVisible());
  await button(page, action).click();
}

async function attach(page: Page, kind: string) {
  await button(page, 'Attach').click();
  await button(page, kind).click();
}

test('two members write, answer, react, edit and delete', async ({ app, page, otherApp, sandbox }) => {
  const other = otherApp.page;
  await Promise.all([app.start(), otherApp.start({ member: 'sofia' })]);
  await Promise.all([app.open('ChatMessages', WITH_SOFIA), otherApp.open('ChatMessages', WITH_SOFIA)]);
  await expect(bubble(other, 'Save me two mugs')).toBeVisible();
  // Sofia's page has to be connected before anything is sent, since the next steps expect the
  // message to arrive there without a reload.
  await expect.poll(() => sandbox.isConnected('sofia')).toBe(true);

  await composer(page).pressSequentially('Hello @so');
  await button(page, 'sofia').click();
  // The microphone comes up under the second tap.
  await doubleTap(button(page, 'Send'));
  // `count()` reads once, at this moment. A retrying `toHaveCount(0)` would also pass after a
  // toast had come and gone.
  expect(await toast(page, 'Hold to record').count()).toBe(0);
  // Exactly one bubble on both pages shows that the double tap did not send the message twice.
  await expect(bubble(other, 'Hello @sofia')).toHaveCount(1);
  await expect(bubble(page, 'Hello @sofia')).toHaveCount(1);

  await choose(other, 'Save me two mugs, please!', 'Reply');
  await expect(button(other, 'Cancel')).toBeVisible();
  await composer(other).fill('Put aside');
  await button(other, 'Send').click();
  await expect(bubble(page, 'Put aside')).toContainText('Save me two mugs');
  await expect(page.getByText('Online', { exact: true })).toBeVisible();
  await page.getByText('Put aside', { exact: true }).last().dblclick();
  await expect(bubble(other, 'Put aside')).toContainText('❤️');

  // This draft stays unsent on purpose, because editing uses the same composer. Its value goes
  // from "With a half-writ" to "Put aside", then "Wrapped", and has to end as the draft again.
  await composer(other).fill('With a half-writ');
  await hold(bubble(other, 'Put aside').getByText('Put aside'), () =>
    expect(button(other, 'Edit')).toBeVisible(),
  );
  await button(other, 'Edit').click();
  await expect(composer(other)).toHaveValue('Put aside');
  await composer(other).fill('Wrapped');
  // The half-written message comes up under the second tap.
  await doubleTap(button(other, 'Send'));
  await expect(bubble(page, 'Wrapped')).toContainText('Edited');
  // Had the second tap counted, the draft would have been sent and the composer would be empty.
  await expect(composer(other)).toHaveValue('With a half-writ');

  await hold(bubble(other, 'Wrapped').getByText('Wrapped'), () =>
    expect(button(other, 'Delete')).toBeVisible(),
  );
  await button(other, 'Delete').click();
  await button(other, 'Delete for everyone').click();
  await expect(bubble(page, 'Wrapped')).toBeHidden();
});

test('photos that failed, one drawn on, go out once on a retry', async ({ app, page, sandbox, guard }) => {
  // The failures set below show up as 500 errors in the console, which the guard has to be told to
  // accept.
  guard.allowConsoleError(/500/);
  await app.start();
  await app.open('ChatMessages', WITH_SOFIA);
  // The wait starts before the click and is awaited after it. Started later, it could miss the
  // event.
  const chooser = page.waitForEvent('filechooser');
  await attach(page, 'Gallery');
  await (await chooser).setFiles(PHOTOS);

  await button(page, 'Draw').click();
  // Dragging from the middle of the drawing to its corner leaves one stroke. Undo becoming enabled
  // proves that it was taken.
  await page.getByTestId('drawing').dragTo(page.getByTestId('drawing'), { targetPosition: { x: 40, y: 40 } });
  await expect(button(page, 'Undo')).toBeEnabled();
  await button(page, 'Done').click();
  await expect(button(page, 'Undo')).toBeHidden();

  // One failure for each of the three photos, so the first round fails completely and later posts
  // go through.
  await sandbox.fail(POST_MESSAGE, { times: 3 });
  await composer(page).fill('Lunch');
  await button(page, 'Send').click();
  await expect.poll(() => sandbox.requests(POST_MESSAGE)).toHaveLength(3);
  // One retry at a time: the total of posts goes from 3 to 4, 5 and 6. Waiting for each number
  // shows that a tap sends one message and not the whole group.
  for (const sent of [4, 5, 6]) {
    await button(page, /Tap to retry/)
      .first()
      .click();
    await expect.poll(() => sandbox.requests(POST_MESSAGE)).toHaveLength(sent);
  }
  await expect(button(page, /Tap to retry/)).toHaveCount(0);
  // Six posts but three uploads: a retry sends the message again without uploading its photo
  // again.
  await expect.poll(() => sandbox.requests('PUT conversation/file-upload')).toHaveLength(3);
});

test('a voice note, a poll and a forward', async ({ app, page }) => {
  await app.start();
  await app.open('ChatMessages', WITH_SOFIA);
  // A short click records nothing and only brings up the hint. Recording needs the press below.
  await button(page, 'Record a voice message').click();
  await expect(page.getByText('Hold to record, release to send')).toBeVisible();
  // The press lasts until the counter reads at least 0:02. The pattern does not match 0:00 or
  // 0:01.
  await hold(button(page, 'Record a voice message'), () =>
    expect(page.getByText(/^0:0[2-9]$/)).toBeVisible(),
  );
  await button(page, 'Play').click();
  await expect(button(page, '1×')).toBeVisible();

  await attach(page, 'Poll');
  await page.getByRole('textbox', { name: 'Question' }).fill('Which glaze?');
  await page.getByRole('textbox', { name: 'Option 1' }).fill('Blue');
  await app.back();
  await expect(page.getByRole('dialog')).toBeHidden();
  // What is half-written stays for whoever looks something up elsewhere.
  await app.home();
  await app.open('ChatMessages', WITH_SOFIA);
  await attach(page, 'Poll');
  // The question and "Blue" are not filled in again, so they have to have been kept since the
  // dialog was closed.
  await page.getByRole('textbox', { name: 'Option 2' }).fill('Green');
  await button(page, 'Create').click();
  await page.getByRole('checkbox', { name: 'Green' }).click();
  // One vote in all, given to Green, makes 100%.
  await expect(page.getByText('100%')).toBeVisible();

  await choose(page, 'Save me two mugs, please!', 'Forward');
  await page.getByRole('dialog').getByText('@liam', { exact: true }).click();
  await button(page, 'Send').click();
  await expect(page.getByText('Forwarded')).toBeVisible();
});

test('a voice note goes out once the finger is lifted, although a refused text came back meanwhile', async ({
  app,
  page,
  sandbox,
}) => {
  const waiting = '/api/conversation/503/scheduled';
  // An hour ahead, so the message cannot fall due by itself during the test. It goes when
  // `send-now` is called.
  const sendAt = new Date(Date.now() + 3_600_000).toISOString();
  const planned = { content: 'Planned', mediaType: 'Text', sendAt };
  const { data } = await sandbox.actAs<{ data: { id: number } }>('ava', 'POST', waiting, planned);
  await app.start();
  await app.open('ChatMessages', WITH_SOFIA);
  await expect(page.getByText('1 scheduled message')).toBeVisible();
  await expect.poll(() => sandbox.isConnected()).toBe(true);
  // All of this happens while the finger is down. Sofia's block comes first, because it is what
  // makes the planned message be refused. The toast then has to appear without ending the
  // recording.
  await hold(button(page, 'Record a voice message'), async () => {
    await expect(page.getByText(/^0:0[1-9]$/)).toBeVisible();
    await sandbox.actAs('sofia', 'POST', '/api/user/block/1');
    await sandbox.actAs('ava', 'POST', `${waiting}/${data.id}/send-now`);
    await expect(toast(page, "Couldn't send")).toBeVisible();
    await app.idle();
  });
  await expect(button(page, /Tap to retry/)).toBeVisible();
  await expect(button(page, 'Discard the recording')).toBeHidden();
});

test('a document keeps its name, and an answer shows that it was seen', async ({ app, page, sandbox }) => {
  await app.start();
  await app.open('ChatMessages', WITH_SOFIA);
  const chooser = page.waitForEvent('filechooser');
  await attach(page, 'Document');
  // Holds the upload until `upload()` is called, so that "Sending" lasts long enough to be seen.
  // It must be in place before the file is chosen.
  const upload = await sandbox.hold('PUT conversation/file-upload');
  // The umlaut, the space and the percent sign would come out changed if the name were encoded
  // wrongly on its way.
  await (
    await chooser
  ).setFiles({ name: 'Küche 100%.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') });
  await expect(bubble(page, 'Küche 100%.pdf').getByLabel('Sending')).toBeVisible();
  await upload();
  await expect(bubble(page, 'Küche 100%.pdf').getByLabel('Sent')).toBeVisible();

  await expect.poll(() => sandbox.isConnected()).toBe(true);
  await sandbox.actAs('sofia', 'POST', '/api/conversation/503/seen', {});
  await sandbox.actAs('sofia', 'POST', '/api/conversation/503/message', { content: 'Got it' });
  await expect(bubble(page, 'Küche 100%.pdf').getByLabel('Seen')).toBeVisible();
});

test('a long room pages back to its first message', async ({ app, page }) => {
  await app.start();
  await app.open('GroupChatMessage', { idRoom: '511' });
  // The wheel acts where the mouse is, so the pointer has to be over the list first.
  await bubble(page, '(p. 100)').hover();
  let seenWherePagesMeet = 0;
  await expect(async () => {
    await page.mouse.wheel(0, -1200);
    // Keeps the highest count from any scroll step, so a bubble doubled for just a moment is still
    // noticed. 0 would mean that it was never seen, 2 that it was shown twice.
    seenWherePagesMeet = Math.max(seenWherePagesMeet, await bubble(page, '(p. 41)').count());
    // The short timeout makes a failed attempt scroll again soon, while `toPass` limits the whole
    // climb to 45 seconds.
    await expect(bubble(page, '(p. 1)')).toBeInViewport({ timeout: 300 });
  }).toPass({ intervals: [50], timeout: 45_000 });
  expect(seenWherePagesMeet).toBe(1);
});

test('an old message that was pinned, or starred, is shown in its chat', async ({ app, page, sandbox }) => {
  const { data } = await sandbox.actAs<{ data: { list: { id: number; content: string }[] } }>(
    'ava',
    'GET',
    '/api/conversation/511/message?page=3&limit=40',
  );
  // The last entry of the third page, at 40 a page, lies at least 80 messages back.
  const oldest = data.list.at(-1)!;
  for (const mark of ['pin', 'star'])
    await sandbox.actAs('ava', 'PUT', `/api/conversation/511/message/${oldest.id}/${mark}`);

  await app.start();
  await app.open('GroupChatMessage', { idRoom: '511' });
  await button(page, /pinned/).click();
  await bubble(page, oldest.content).click();
  await expect(bubble(page, oldest.content)).toBeInViewport();

  await app.home();
  await app.open('ChatInfo', { roomId: '511', isGroup: true });
  await button(page, 'Starred messages').click();
  await page.getByRole('button').filter({ hasText: oldest.content }).click();
  await expect(bubble(page, oldest.content)).toBeInViewport();
});

test('what arrives below a quoted message that was jumped to leaves it in view', async ({
  app,
  page,
  sandbox,
}) => {
  // Each call is awaited before the next one, so the messages keep this order in the room.
  const write = (content: string, replyToId?: number) =>
    sandbox.actAs<{ data: { id: number } }>('hana', 'POST', '/api/conversation/511/message', {
      content,
      replyToId,
    });
  const quoted = await write('Who is in?');
  // Puts 24 messages of very uneven height between the quoted one and its reply. Counts 0 to 11
  // are short. After that 12, 15, 18 and 21 are short and the other eight repeat the sentence 80
  // times.
  for (let count = 0; count < 24; count += 1)
    await write('A long story. '.repeat(count < 12 || count % 3 === 0 ? 1 : 80));
  await write('I am', quoted.data.id);

  await app.start();
  await app.open('GroupChatMessage', { idRoom: '511' });
  await expect.poll(() => sandbox.isConnected()).toBe(true);
  await bubble(page, 'I am').getByText('Who is in?').click();
  // The reply quotes the same words, so it has to be excluded for the locator to mean the original
  // alone.
  const found = bubble(page, 'Who is in?').filter({ hasNotText: 'I am' });
  await expect(found).toBeInViewport();
  for (const news of ['First', 'Second', 'Third']) {
    await app.idle();
    await write(news);
    // Attached and not visible, because the news lands below the part of the list that is in view.
    await expect(bubble(page, news)).toBeAttached();
  }
  await app.idle();
  await expect(found).toBeInViewport();
});
