/*
 * Builds stories in the editor and follows them to the server, into the player or into a draft.
 * Helpers pick a photo, add a text and drag by fractions of the canvas, so a test can place a
 * layer and later look at the same height in the finished picture. Two functions run inside the
 * page: one measures that picture, the other makes a write to storage fail.
 */
import type { Page } from '@playwright/test';

import { button, toast } from '../support/controls.ts';
import { middleOf, slideFingers } from '../support/fingers.ts';
import { expect, test } from '../support/fixture.ts';

const canvas = (page: Page) => page.getByTestId('story-canvas');

async function finishSheet(page: Page) {
  await button(page.getByRole('dialog'), 'Done').click();
  // Raw mouse moves do not wait for a sheet to leave, so this helper does; otherwise a drag right
  // after it could land on the sheet.
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

async function pickPhoto(page: Page) {
  await button(page, /^Photo \d/)
    .first()
    .click();
  // 9:16 is the aspect of 0.5625 expected in the shared story, and 1080 by 1920 in its picture.
  await button(page, '9:16').click();
  await finishSheet(page);
}

async function addText(page: Page, text: string) {
  await button(page, 'Text').click();
  await page.getByPlaceholder('Type here').fill(text);
  await finishSheet(page);
}

type Spot = [x: number, y: number];

/** Between two spots, given as fractions of the canvas. */
async function drag(page: Page, from: Spot, to: Spot) {
  const { x, y, width, height } = (await canvas(page).boundingBox())!;
  await page.mouse.move(x + from[0] * width, y + from[1] * height);
  await page.mouse.down();
  // Many small steps give a continuous trail, as a stroke or a dragged layer needs, in place of
  // one jump.
  await page.mouse.move(x + to[0] * width, y + to[1] * height, { steps: 30 });
  await page.mouse.up();
}

/** Runs in the page: a picture's size, and how much of the row at each height is white. */
async function inspectPicture({ url, rows }: { url: string; rows: number[] }) {
  // The function is sent to the page as text, so it can use its argument and browser globals but
  // nothing from this module.
  const picture = await createImageBitmap(await (await fetch(url)).blob());
  const { width, height } = picture;
  const context = new OffscreenCanvas(width, height).getContext('2d')!;
  context.drawImage(picture, 0, 0);
  // A pixel has four bytes, red, green, blue and alpha, so index 2 of each four is blue. Counting
  // the blue bytes above 245 and dividing by the width gives a share from 0 to 1: 540 of 1080
  // pixels make 0.5.
  const white = rows.map(
    (row) =>
      context.getImageData(0, row * height, width, 1).data.filter((blue, at) => at % 4 === 2 && blue > 245)
        .length / width,
  );
  return { width, height, white };
}

/** Runs in the page: storage is full when the drafts are next written. */
function refuseNextDraft() {
  // Kept and bound before the method is replaced, so the original can still write and be put back.
  const write = Storage.prototype.setItem.bind(localStorage);
  Storage.prototype.setItem = (key, value) => {
    if (!key.includes('storyDrafts')) return write(key, value);
    // Put back before throwing: one write of the drafts fails, and the next attempt goes through.
    Storage.prototype.setItem = write;
    throw new Error('Storage is full');
  };
}

test('a photo with a text, a stroke and a poll is shared, and plays', async ({ app, page, sandbox }) => {
  await app.start({ member: 'noah' });
  await app.open('CreateStory');
  await pickPhoto(page);

  await addText(page, 'Mistake');
  // Dropping the text near the bottom edge removes it. The text added next is looked for at 0.45,
  // where this one was picked up.
  await drag(page, [0.5, 0.45], [0.5, 0.93]);
  await expect(page.getByText('Mistake')).toBeHidden();
  await addText(page, 'Hello summer');
  await button(page, 'Draw').click();
  await button(page, 'Neon').click();
  // The stroke spans 0.8 of the width, which leaves some room above the 0.7 asked for below.
  await drag(page, [0.1, 0.8], [0.9, 0.8]);
  await button(page, 'Done').click();
  await button(page, 'Stickers').click();
  await button(page, /Poll/i).click();
  await page.getByPlaceholder('Ask a question…').fill('Beach or hills?');
  await finishSheet(page);
  // Moved up to about 0.25, so the row at 0.22 runs through it. The poll travels as a sticker and
  // must not be painted into the picture.
  await drag(page, [0.5, 0.58], [0.5, 0.25]);
  await page.getByPlaceholder('Add a caption…').fill(' Day one ');

  await button(page, 'Share story').click();
  await expect.poll(() => sandbox.requests('POST story')).toHaveLength(1);
  const [created] = await sandbox.requests('POST story');
  const body = created?.body as { files: [{ url: string }] };
  expect(body).toMatchObject({
    content: 'Day one',
    files: [{ mimetype: 'image/jpeg', canvas: { aspect: 0.5625 }, stickers: [{ kind: 'poll' }] }],
  });
  const { white, ...size } = await page.evaluate(inspectPicture, {
    url: body.files[0].url,
    rows: [0.45, 0.8, 0.22],
  });
  const [text, stroke, poll] = white;
  expect(size).toEqual({ width: 1080, height: 1920 });
  expect(text).toBeGreaterThan(0.1);
  expect(stroke).toBeGreaterThan(0.7);
  // The photo has a little snow there; the poll would cover most of the row.
  expect(poll).toBeLessThan(0.3);

  await expect(canvas(page)).toBeHidden();
  await app.open('Fennik');
  await button(page, 'Your story').click();
  await expect(page.getByText('Beach or hills?')).toBeVisible();
  await expect(page.locator(`img[src="${body.files[0].url}"]`).last()).toBeVisible();
  // Nothing is tapped in between, so the player has moved on by itself.
  await expect(page.getByText('Beach or hills?')).toBeHidden();
});

test('two fingers, one of them beside it, size a poll and leave the photo, and a tap opens it again', async ({
  app,
  page,
}) => {
  await app.start({ member: 'noah' });
  await app.open('CreateStory');
  await pickPhoto(page);
  await button(page, 'Stickers').click();
  await button(page, /Poll/i).click();
  await page.getByPlaceholder('Ask a question…').fill('Beach or hills?');
  await finishSheet(page);

  const poll = page.getByTestId('layer-poll');
  const photo = canvas(page).locator('img').first();
  const before = { poll: await poll.boundingBox(), photo: await photo.boundingBox() };
  const { x, y } = await middleOf(poll);
  // The fingers start 130 pixels apart and end 240 apart, a growth of about 1.85, well over the
  // 1.2 asked for. The second one starts below the middle of the poll, and the photo must not move
  // with it.
  await slideFingers(
    page,
    [
      { x, y },
      { x, y: y - 20 },
    ],
    [
      { x, y: y + 130 },
      { x, y: y + 220 },
    ],
  );
  await expect.poll(async () => (await poll.boundingBox())?.width).toBeGreaterThan(1.2 * before.poll!.width);
  expect(await photo.boundingBox()).toEqual(before.photo);

  await poll.tap();
  await poll.tap();
  await expect(page.getByPlaceholder('Ask a question…')).toHaveValue('Beach or hills?');
  await finishSheet(page);
});

test('whoever keeps photos from the app is told so where they are missed, and loses nothing', async ({
  app,
  page,
}) => {
  await app.start();
  await app.answerFor('photos', 'limited');
  await app.open('CreateStory');
  await button(page, 'Collage').click();
  await expect(button(page.getByRole('dialog'), /^Photo \d/)).toHaveCount(2);
  // Set before the press, which asks for access anew.
  await app.answerFor('photos', 'granted');
  await button(page, 'Allow access').click();
  await expect(button(page.getByRole('dialog'), 'Photo 3')).toBeVisible();
  await app.back();

  await pickPhoto(page);
  await page.getByPlaceholder('Add a caption…').fill('Weekend');
  await app.answerFor('saveMedia', 'denied');
  await button(page, 'Download').click();
  await expect(toast(page, "Couldn't save. Check access to Photos.")).toBeVisible();
  await expect(page.getByPlaceholder('Add a caption…')).toHaveValue('Weekend');
});

test('a collage kept as a draft outlasts a failed save, a restart and a refused publish', async ({
  app,
  page,
  sandbox,
}) => {
  async function openProfileStories() {
    await app.open('ProfileHubView', { userId: '1' });
    await page.getByRole('tab', { name: /Stories/ }).click();
  }

  await app.start();
  await app.open('CreateStory');
  await button(page, 'Collage').click();
  for (const place of [0, 1, 2])
    await button(page.getByRole('dialog'), /^Photo \d/)
      .nth(place)
      .click();
  await finishSheet(page);
  await addText(page, 'Later');
  await page.getByPlaceholder('Add a caption…').fill('Weekend');
  await button(page, 'Stickers').click();
  await button(page, /Link/i).click();
  await expect(page.getByText('Verified accounts only', { exact: true })).toBeVisible();
  await button(page.getByRole('alertdialog'), 'Cancel').click();
  await page.evaluate(refuseNextDraft);
  await app.back();
  await button(page, 'Save draft').click();
  await expect(toast(page, "Couldn't save the draft.")).toBeVisible();
  // The editor is still open after the failure, so leaving it offers the draft again.
  await app.back();
  await button(page, 'Save draft').click();
  await expect(toast(page, 'Draft saved')).toBeVisible();

  // After this restart the draft has to come back from what was stored.
  await app.launch();
  await openProfileStories();
  await button(page, 'Open draft').click();
  await expect(canvas(page)).toContainText('Later');
  // The first attempt to share is answered with an error code. The draft and its caption must
  // outlast that and go only once the second attempt is accepted.
  await sandbox.answer('POST story', { error: 'ADD_YOURS_NOT_FOUND' });
  await button(page, 'Share story').click();
  await expect(toast(page, 'The original Add Yours story is no longer available.')).toBeVisible();
  await expect(page.getByPlaceholder('Add a caption…')).toHaveValue('Weekend');
  await button(page, 'Share story').click();
  await app.expectRoute('ProfileHubView');
  await expect(button(page, 'Open draft')).toBeHidden();
});
