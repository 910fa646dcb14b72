import type { Locator, Page } from '@playwright/test';

import { expect, test } from '../support/fixture.ts';

const PHOTO = '/files/seed/photos/balloon-valley.jpg';

const button = (scope: Page | Locator, name: string | RegExp) =>
  scope.getByRole('button', { name, exact: true });

async function addText(page: Page, text: string) {
  await button(page, 'Text').click();
  await page.getByRole('textbox', { name: 'Type something' }).fill(text);
  await button(page.getByRole('dialog'), 'Done').click();
  await expect(page.getByRole('dialog')).toBeHidden();
}

/** How many of a picture's pixels have a colour, and how many are pure white. */
async function measure(address: string) {
  const picture = await createImageBitmap(await (await fetch(address)).blob());
  const context = new OffscreenCanvas(picture.width, picture.height).getContext('2d')!;
  context.drawImage(picture, 0, 0);
  const { data } = context.getImageData(0, 0, picture.width, picture.height);
  const counts = { coloured: 0, white: 0 };
  for (let at = 0; at < data.length; at += 4) {
    if (Math.abs(data[at]! - data[at + 2]!) > 4) counts.coloured += 1;
    if (data[at]! > 252) counts.white += 1;
  }
  return counts;
}

test('a look and a text are burnt into a new photo, without the text that went to the trash', async ({
  app,
  page,
}) => {
  await app.start();
  const edited = page.evaluate(
    (path) =>
      new Promise<{ path: string; originalPath: string; overlayItems: object[] }>((onDone) => {
        globalThis.corvanta?.open('MediaFilterEditor', { media: { path, mediaType: 'photo' }, onDone });
      }),
    PHOTO,
  );
  await button(page, 'B&W').click();
  await button(page, 'Mono').click();

  await addText(page, 'Mistake');
  const picture = (await page.locator('canvas').first().boundingBox())!;
  await page.getByText('Mistake').hover();
  await page.mouse.down();
  await page.mouse.move(picture.x + picture.width / 2, picture.y + picture.height - 24, { steps: 20 });
  await page.mouse.up();
  await expect(page.getByText('Mistake')).toBeHidden();

  await addText(page, 'Up and away');
  await page.screenshot({ path: '/tmp/editing-j1.png' });
  await button(page, 'Done').click();
  const result = await edited;
  expect(result).toMatchObject({ originalPath: PHOTO, overlayItems: [{ text: 'Up and away' }] });
  const { coloured, white } = await page.evaluate(measure, result.path);
  expect(coloured).toBe(0);
  expect(white).toBeGreaterThan(2000);
  await page.goto(new URL(result.path, page.url()).href);
  await page.screenshot({ path: '/tmp/editing-j2.png' });
});

test('a premium track is charged once, and a recording with it reaches the composer', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await app.open('FennikReelCapture');
  await button(page, 'Add sound').click();
  const row = page.getByRole('group', { name: 'Night Drive' });
  await button(row, 'Save').click();
  await page.screenshot({ path: '/tmp/editing-j3.png' });

  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 1 });
  await button(row, '2.5').click();
  await button(page, 'Unlock · 2.5 rAVUD').click();
  await expect(page.getByText('Not enough rAVUD in your Corvanta balance.')).toBeVisible();
  await button(page, 'OK').click();

  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 10 });
  await button(row, '2.5').click();
  await button(page, 'Unlock · 2.5 rAVUD').click();
  await button(page, 'Change track').click();
  await page.getByRole('tab', { name: 'Saved' }).click();
  await button(row, 'Use').click();
  await page.screenshot({ path: '/tmp/editing-j4.png' });
  await button(page, 'Done').click();
  await expect(button(page, 'Night Drive')).toBeVisible();
  expect(await sandbox.requests('POST music/tracks/2/unlock')).toHaveLength(2);

  await button(page, 'Timer').click();
  await button(page, '15s').click();
  await button(page, 'Start recording').click();
  await expect(button(page, 'Stop recording')).toBeVisible();
  await expect.poll(app.route, { timeout: 30_000 }).toBe('CreatePost');
});

test('the gallery takes several photos, or one cropped', async ({ app, page }) => {
  await app.start();
  await app.open('CreatePostGallery');
  await button(page, 'Select').click();
  await button(page, /^Video \d/)
    .first()
    .click();
  await expect(page.getByText('Select photos; add a video one at a time.')).toBeVisible();
  for (const place of [0, 1, 2])
    await button(page, /^Photo \d/)
      .nth(place)
      .click();
  await button(page, 'Next (3)').click();
  await app.expectRoute('CreatePost');

  await app.open('CreatePostGallery');
  await button(page, /^Photo \d/)
    .first()
    .click();
  await button(page, 'Done').waitFor();
  await button(page, '1:1').click();
  await page.screenshot({ path: '/tmp/editing-j5.png' });
  await button(page, 'Done').click();
  await app.expectRoute('CreatePost');
});
