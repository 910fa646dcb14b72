/*
 * Plays, answers, deletes and collects stories. Since the player moves on by itself, the tests
 * that open a menu in it take over the page's clock: it is installed before the app starts, and
 * openMenu then stops and resumes time around its taps. Other steps hold or refuse requests to see
 * what the screen keeps meanwhile. What was sent or saved is checked in the request log, or read
 * back as another member.
 */
import type { Page } from '@playwright/test';

import { button, tap, toast } from '../support/controls.ts';
import { middleOf, slideFingers } from '../support/fingers.ts';
import { expect, test } from '../support/fixture.ts';

// The top of the forward zone, clear of the stickers.
const stepForward = (page: Page) => button(page, 'Next story').click({ position: { x: 185, y: 90 } });

/** Stops the clock between the two taps, since the player steps on by itself, and closes at the end. */
async function openMenu(page: Page, player: string, menu: string) {
  // A sheet that still leaves would stand still over it.
  await button(page, player).click({ trial: true });
  // pauseAt can only go forward. The page's clock runs level with the real one from its
  // installation, so a second ahead is still to come; after a fastForward the page would already
  // be past that moment, so this helper has to be called before one.
  await page.clock.pauseAt(Date.now() + 1000);
  await tap(page, player, menu);
  await page.clock.resume();
}

test('a member answers a story and plays on into the next member', async ({ app, page, sandbox }) => {
  await app.start();
  await app.open('Fennik');
  await button(page, 'Story of liam').click();
  const reply = page.getByRole('textbox', { name: 'Reply to @liam…' });
  await reply.fill(' What a view ');
  await sandbox.fail('POST conversation/:id/message');
  await button(page, 'Send').click();
  await expect(toast(page, 'Could not send the reply')).toBeVisible();
  // With the second attempt held back, more text can be typed while the message is under way.
  const release = await sandbox.hold('POST conversation/:id/message');
  await button(page, 'Send').click();
  // End puts the caret behind the text being sent. On success only "What a view" is taken out, and
  // the addition stays without its leading blank.
  await reply.press('End');
  await reply.pressSequentially(' Where is it?');
  await release();
  await expect(toast(page, 'Reply sent')).toBeVisible();
  await expect(reply).toHaveValue('Where is it?');
  await expect(reply).toBeFocused();
  await reply.clear();
  // The last entry is the attempt that went through; the refused one may stand before it. The
  // blanks around the text are gone.
  expect((await sandbox.requests('POST conversation/:id/message')).at(-1)?.body).toMatchObject({
    content: 'What a view',
    mediaType: 'STORY_REPLY',
    meta: { storyId: '703', storyOwnerId: '2', storyIsVideo: false },
  });
  await button(page, '❤️').click();
  await expect.poll(() => sandbox.requests('POST story/:id/react')).toHaveLength(1);

  await stepForward(page);
  await stepForward(page);
  await expect(page.getByRole('textbox', { name: 'Reply to @sofia…' })).toBeVisible();
  await app.back();
  await expect(page.getByRole('button', { name: /^Story of/ }).first()).toHaveAccessibleName('Story of maya');
});

// Rotation is in radians, so the first slider is turned by a quarter and its track runs from top
// to bottom. From the middle, 0.5, an answer of 0.75 lies a quarter of the on-screen length
// further down; 0.1 lies 0.4 of the width to the left.
for (const { how, scale, rotation, value } of [
  { how: 'small and upright', scale: 0.6, rotation: Math.PI / 2, value: 0.75 },
  // The same drag would turn to the next member.
  { how: 'sideways', scale: 1, rotation: 0, value: 0.1 },
])
  test(`a slider that stands ${how} takes the answer under the finger`, async ({ app, page, sandbox }) => {
    const slider = { id: 'tan', kind: 'slider', question: 'Sunny?', emoji: '😎', x: 0.5, y: 0.5 };
    await sandbox.actAs('priya', 'POST', '/api/story', {
      files: [
        {
          url: `${sandbox.url}/files/seed/photos/balloon-valley.jpg`,
          mimetype: 'image/jpeg',
          stickers: [{ ...slider, scale, rotation }],
        },
      ],
    });
    await app.start();
    await app.open('Fennik');
    await button(page, 'Story of priya').click();
    const track = page.getByRole('slider', { name: 'Sunny?' });
    const { x, y } = await middleOf(track);
    // The box is measured on screen, after scaling and rotation, so for the upright track the
    // height is its length.
    const { width, height } = (await track.boundingBox())!;
    const way = value - 0.5;
    await slideFingers(page, [{ x, y }, rotation ? { x, y: y + way * height } : { x: x + way * width, y }]);
    await expect
      .poll(() => sandbox.requests('POST story-sticker/:id/slide'))
      .toMatchObject([{ body: { stickerId: 'tan', value: expect.closeTo(value) } }]);
    // Still Priya's story: the drag was not taken for a turn to the next member.
    await expect(page.getByRole('textbox', { name: 'Reply to @priya…' })).toBeVisible();
  });

test('the owner sees the viewers, and a story waits under a refused deletion', async ({
  app,
  page,
  sandbox,
}) => {
  await page.clock.install();
  await app.start();
  await app.open('Fennik');
  await openMenu(page, 'Your story', '5 Views');
  await sandbox.fail('POST user/block/:id');
  await button(page, 'Options for kenji').click();
  await button(page.getByRole('dialog'), 'Block').click();
  await button(page.getByRole('alertdialog'), 'Block').click();
  await expect(toast(page, 'block erorr')).toBeVisible();
  await button(page, 'Close').click();

  await button(page, 'Story options').click();
  await button(page, 'Delete story').click();
  await expect(page.getByText('Do you want to delete your story?')).toBeVisible();
  await sandbox.fail('DELETE story/:id', { status: 403 });
  await button(page, 'Delete story').click();
  await expect.poll(() => sandbox.requests('DELETE story/:id')).toHaveLength(1);
  await app.idle();
  // Twenty seconds pass for the page at once. A story still running under the sheet would have
  // moved on from the one with 5 views.
  await page.clock.fastForward(20_000);
  await expect(page.getByText('5 Views')).toBeAttached();
  await button(page, 'Delete story').click();
  await button(page, 'Your story').click();
  await expect(button(page, '3 Views')).toBeVisible();
});

test('a story deleted from the profile leaves its tab', async ({ app, page }) => {
  await page.clock.install();
  await app.start();
  await app.open('ProfileHub');
  await page.getByRole('tab', { name: 'Stories' }).click();
  await openMenu(page, 'Story 2', 'Story options');
  await button(page, 'Delete story').click();
  await expect(page.getByText('Do you want to delete your story?')).toBeVisible();
  await button(page, 'Delete story').click();
  // Waited for first, because Story 2 would also count as hidden if the tab had not come back.
  await expect(button(page, 'Story 1')).toBeVisible();
  await expect(button(page, 'Story 2')).toBeHidden();
});

test('two stories become a highlight, whose edits outlast a failed save', async ({ app, page, sandbox }) => {
  await page.clock.install();
  await app.start();
  await app.open('ProfileHubView', { userId: '1' });
  await page.getByRole('tab', { name: /Stories/ }).click();
  const sheet = page.getByRole('dialog');
  await button(page, 'Highlight').first().click();
  await button(sheet, 'New Highlight').click();
  await sheet.getByRole('textbox').fill(' Spring ');
  await button(sheet, 'Create').click();
  await expect(toast(page, 'Added to Spring')).toBeVisible();
  await app.back();
  await button(page, 'Highlight').last().click();
  await button(sheet, /^Spring/).click();
  await expect(button(sheet, /^Spring/)).toContainText('Stories: 2');
  await app.back();
  await expect(button(page, 'Highlight').last()).toHaveAttribute('aria-pressed', 'true');

  await openMenu(page, 'Spring', 'More options');
  await button(page, 'Edit Highlight').click();
  await page.getByRole('textbox', { name: 'Rename' }).fill('Weekend');
  // The first row is story 701. It becomes the cover and then moves down, so the cover must stay
  // with the story and not with the place.
  await button(page, 'Use as cover').first().click();
  await button(page, 'Move down').first().click();
  await sandbox.fail('PUT story-highlight/:id', { times: 2 });
  await button(page, 'Save').click();
  await expect(toast(page, 'Something went wrong, try again.')).toBeVisible();
  // Nothing is entered again, so the name, cover and order must have stayed in the editor.
  await button(page, 'Save').click();
  await expect(button(page, 'Weekend')).toBeVisible();
  // Read back as Liam, so this is what the server stored and not what the editor shows.
  const { data } = await sandbox.actAs<{ data: { highlights: unknown[] } }>(
    'liam',
    'GET',
    '/api/story-highlight/user/1',
  );
  expect(data.highlights[0]).toMatchObject({
    title: 'Weekend',
    coverStoryId: 701,
    stories: [{ id: 702 }, { id: 701 }],
  });
});

test('a film whose own sound was taken off plays without it in a highlight', async ({
  app,
  page,
  sandbox,
}) => {
  const music = { trackId: 1, title: 'Golden Hour', keepOriginal: false, startSec: 0 };
  const file = { url: `${sandbox.url}/files/seed/clips/campfire.mp4`, mimetype: 'video/mp4', music };
  const { data } = await sandbox.actAs<{ data: { id: number } }>('maya', 'POST', '/api/story', {
    files: [file],
  });
  await sandbox.actAs('maya', 'POST', '/api/story-highlight', { title: 'Fire', storyId: data.id });
  await app.start();
  await app.open('ProfileHubView', { userId: '4' });
  await page.getByText('Fire', { exact: true }).click();
  const film = page.locator('video[src*=campfire]').last();
  // Playing is awaited before the sound is checked, as being muted would say little about a film
  // that never started.
  await expect.poll(() => film.evaluate((video: HTMLVideoElement) => !video.paused)).toBe(true);
  expect(await film.evaluate((video: HTMLVideoElement) => video.muted)).toBe(true);
});
