/*
 * Edits photos and records clips as a member would, then examines what comes out: the result
 * object, the pixels of the rendered file, or the composer that receives it. The editor is opened
 * with a callback wrapped in a promise; a test keeps that promise while it works in the editor and
 * awaits it only after pressing Done. Pixel checks sample the picture inside the page and compare
 * the numbers in the test.
 */
import type { Page } from '@playwright/test';
import { mean } from 'es-toolkit';

import type { Channels } from '@/media/editor/looks/colorMatrix';
import { DEFAULT_FILTER } from '@/media/editor/looks/FilterParams';
import { applyLook, buildLook } from '@/media/editor/looks/Look';

import { answerAlert, button, tapNotification } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

/**
 * Serves both as the editor's input and as the untouched original that rendered colours are
 * compared with.
 */
const PHOTO = '/files/seed/photos/balloon-valley.jpg';

/** Answers what the editor hands back at Done. */
const openEditor = (page: Page) =>
  page.evaluate(
    (path) =>
      new Promise<{ path: string }>((onDone) => {
        // The promise settles only when the editor calls onDone. Awaiting it before Done is
        // pressed would hang the test.
        globalThis.corvanta?.open('MediaFilterEditor', { media: { path, mediaType: 'photo' }, onDone });
      }),
    PHOTO,
  );

/**
 * Waits for the dialog to go, because it has a Done button of its own and the next press of Done
 * is meant for the editor.
 */
async function addText(page: Page, text: string) {
  await button(page, 'Text').click();
  await page.getByRole('textbox', { name: 'Type something' }).fill(text);
  await button(page.getByRole('dialog'), 'Done').click();
  await expect(page.getByRole('dialog')).toBeHidden();
}

/** Runs in the page: the colour at every tenth pixel of a picture, each way. */
async function sampleColors(address: string) {
  // The function is sent to the browser as source, so it can use browser globals and its argument
  // but nothing imported by this module. The type in it is gone by then.
  const picture = await createImageBitmap(await (await fetch(address)).blob());
  const context = new OffscreenCanvas(picture.width, picture.height).getContext('2d')!;
  context.drawImage(picture, 0, 0);
  const colors: Channels[] = [];
  // A picture of 100 by 50 pixels would give 10 × 5 = 50 samples, row by row. Two pictures of
  // equal size therefore yield samples that match by index.
  for (let y = 0; y < picture.height; y += 10) {
    for (let x = 0; x < picture.width; x += 10) {
      const [r = 0, g = 0, b = 0] = context.getImageData(x, y, 1, 1).data;
      // Bytes become fractions, so 51 turns into 0.2. This is the scale that the look engine is
      // called with further down.
      colors.push([r / 255, g / 255, b / 255]);
    }
  }
  return colors;
}

test('a look and a text are burnt into a new photo, without the text that went to the trash', async ({
  app,
  page,
}) => {
  await app.start();
  // Left unawaited on purpose: the presses below have to happen before it can settle.
  const edited = openEditor(page);
  await button(page, 'B&W').click();
  await button(page, 'Mono').click();

  await addText(page, 'Mistake');
  const picture = (await page.locator('canvas').first().boundingBox())!;
  await page.getByText('Mistake').hover();
  await page.mouse.down();
  // The drop point is centred, 24 pixels above the lower edge of the canvas, where the trash takes
  // the text. Moving in 20 steps gives the drag a trail of pointer moves instead of one jump.
  await page.mouse.move(picture.x + picture.width / 2, picture.y + picture.height - 24, { steps: 20 });
  await page.mouse.up();
  await expect(page.getByText('Mistake')).toBeHidden();

  await addText(page, 'Up and away');
  await button(page, 'Done').click();
  const result = await edited;
  expect(result).toMatchObject({ originalPath: PHOTO, overlayItems: [{ text: 'Up and away' }] });
  const colors = await page.evaluate(sampleColors, result.path);
  // In a grey picture red and blue agree. The allowance of 0.02 is about 5 of 255 levels, which
  // absorbs what compression adds.
  expect(colors.filter(([r, , b]) => Math.abs(r - b) > 0.02)).toEqual([]);
  // Red above 0.99 means 253 or more of 255. More than 20 such samples are taken as the burnt-in
  // text, which a result with the look alone should not reach.
  expect(colors.filter(([r]) => r > 0.99).length).toBeGreaterThan(20);
});

test('an edited photo outlasts the notification of a friend, and Back and Animate ask before it is dropped', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await app.open('ChatMessages', { idRoom: '502' });
  await app.expectRoute('ChatMessages');
  const edited = openEditor(page);
  await addText(page, 'Up and away');

  // The notification leads to the very chat that already lies beneath the editor. Opening it must
  // not discard the editor, which Back has to bring up again with its text.
  await sandbox.push({ notification: { title: 'From Maya' }, data: { type: 'chat', link: 'single/502' } });
  await tapNotification(page, 'From Maya');
  await app.expectRoute('ChatMessages');
  await app.back();
  await app.expectRoute('MediaFilterEditor');
  // Back and Animate would both drop the edit, so each has to ask. After two answers of Stay, the
  // text must still be in the result.
  await app.back();
  await answerAlert(page, 'Stay');
  await button(page, 'Animate').click();
  await answerAlert(page, 'Stay');
  await button(page, 'Done').click();
  expect(await edited).toMatchObject({ overlayItems: [{ text: 'Up and away' }] });
  await app.expectRoute('ChatMessages');
});

test('an edit that is ready behind another screen leaves that open, and is handed over on coming back', async ({
  app,
  page,
}) => {
  await app.start();
  await app.open('ChatMessages', { idRoom: '502' });
  await app.expectRoute('ChatMessages');
  const edited = openEditor(page);
  await button(page, 'B&W').click();
  await button(page, 'Mono').click();
  // Both calls run in one go inside the page, so the other chat opens before the rendering can
  // finish. Two separate presses from the test could come too late.
  await button(page, 'Done').evaluate((done: HTMLElement) => {
    done.click();
    globalThis.corvanta?.open('ChatMessages', { idRoom: '503' });
  });
  await expect(page.getByText('@sofia')).toBeVisible();
  // Longer than the rendering takes.
  await page.waitForTimeout(1500);
  // By now the edit is ready, and it must not have closed or replaced the chat on top. Only after
  // Back does the promise settle and the editor give way to the first chat.
  await app.expectRoute('ChatMessages');
  await app.back();
  expect(await edited).toMatchObject({ originalPath: PHOTO });
  await app.expectRoute('ChatMessages');
});

test('the shader gives the colours of the look engine', async ({ app, page }) => {
  await app.start();
  const edited = openEditor(page);
  await button(page, 'Creative').click();
  await button(page, 'Capri').click();
  await button(page, 'Done').click();

  // Flattened to single channels, so that red, green and blue each count as one value in the
  // average.
  const rendered = (await page.evaluate(sampleColors, (await edited).path)).flat();
  const look = buildLook({ ...DEFAULT_FILTER, preset: 'capri' });
  // The original's samples go through the engine in the test, while the editor drew its own with
  // the shader. Values are paired by index, which needs both pictures to have the same size. The
  // permitted mean difference of 0.008 is about 2 of 255 levels.
  const expected = (await page.evaluate(sampleColors, PHOTO)).flatMap((color) => applyLook(look, ...color));
  // What is left is the JPEG's own loss.
  expect(mean(expected.map((value, at) => Math.abs(value - (rendered[at] ?? 0))))).toBeLessThan(0.008);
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

  // A balance of 1 is below the price of 2.5, so the first unlock is refused; with 10 the second
  // goes through.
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
  await button(page, 'Done').click();
  await expect(button(page, 'Night Drive')).toBeVisible();
  // One refused and one paid request. Choosing the track again from Saved must not have asked for
  // a third.
  await expect.poll(() => sandbox.requests('POST music/tracks/2/unlock')).toHaveLength(2);

  await button(page, 'Timer').click();
  await button(page, '15s').click();
  await button(page, 'Start recording').click();
  await expect(button(page, 'Stop recording')).toBeVisible();
  // Nobody presses Stop: the 15-second timer ends the recording and opens the composer, with the
  // track still attached.
  await expect.poll(app.route).toBe('CreatePost');
  await expect(button(page, 'Remove Night Drive')).toBeVisible();
});

test('the gallery takes several photos, or one cropped', async ({ app, page }) => {
  await app.start();
  await app.open('CreatePostGallery');
  await button(page, 'Select').click();
  await button(page, /^Video \d/)
    .first()
    .click();
  // A video is turned away while several items are being selected, so it must not count towards
  // the Next (3) below.
  await expect(page.getByText('Select photos; add a video one at a time.')).toBeVisible();
  for (const place of [0, 1, 2])
    await button(page, /^Photo \d/)
      .nth(place)
      .click();
  await button(page, 'Next (3)').click();
  await app.expectRoute('CreatePost');

  await app.open('CreatePostGallery');
  // Without Select, a press on a photo leads straight to cropping, and the route to the composer
  // goes through Done.
  await button(page, /^Photo \d/)
    .first()
    .click();
  await button(page, 'Done').waitFor();
  await button(page, '1:1').click();
  await button(page, 'Done').click();
  await app.expectRoute('CreatePost');
});
