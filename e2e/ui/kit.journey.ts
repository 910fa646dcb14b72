/*
 * Works the sheets, menus, fields and rows of the KitGallery screen. Each test starts the app on
 * that screen, opens a section by its button and then uses a control as a member would. The sheet
 * test goes through its closing ways one after another on the same screen, so each has to leave it
 * ready for the next.
 */
import type { Page } from '@playwright/test';

import { button } from '../support/controls.ts';
import { slideFingers } from '../support/fingers.ts';
import { expect, test } from '../support/fixture.ts';

async function dragDown(page: Page, text: string) {
  // A text that isn't visible has no box, and the drag then starts at the corner of the window.
  const { x = 0, y = 0 } = (await page.getByText(text).boundingBox()) ?? {};
  await slideFingers(page, [
    { x, y },
    { x, y: y + 160 },
  ]);
}

test.beforeEach(async ({ app }) => {
  await app.start();
  await app.open('KitGallery');
});

test('a sheet closes in each of its ways, and runs a chosen action once it is gone', async ({
  app,
  page,
}) => {
  await button(page, 'Overlays').click();
  // Functions rather than promises, so that each way acts only once its own sheet is open.
  // "Unfollow" comes last, as the text after the loop has to name it.
  const ways = [
    () => button(page, 'Cancel').click(),
    () => page.mouse.click(200, 40),
    () => app.back(),
    () => dragDown(page, 'Post options'),
    () => dragDown(page, 'See fewer posts like this'),
    () => button(page, 'Unfollow').click(),
  ];

  for (const [index, close] of ways.entries()) {
    await button(page, 'Action sheet').click();
    // A hover waits until the button stands still and can be reached. Without it, the click at
    // 200, 40 could land before the sheet has come in.
    await button(page, 'Cancel').hover();
    await close();
    await expect(page.getByRole('dialog'), `way ${index + 1}`).toBeHidden();
  }
  await expect(page.getByText(/^Pressed:/)).toHaveText('Pressed: unfollow');
  // One of the ways was the back button, which may close the sheet but not leave the screen.
  await app.expectRoute('KitGallery');
});

test('menus stay inside the window, also over a sheet', async ({ app, page }) => {
  await button(page, 'Overlays').click();
  for (const menu of ['Top menu', 'Bottom menu']) {
    await button(page, menu).click();
    // Slightly under 1, so that a fraction of a pixel lost to rounding doesn't count as cut off.
    await expect(button(page, 'Discard')).toBeInViewport({ ratio: 0.99 });
    await button(page, 'Rename').click();
    await expect(page.getByRole('dialog')).toBeHidden();
  }

  await button(page, 'Form sheet').click();
  await button(page, 'Inner menu').click();
  await button(page, 'Discard').hover();
  await app.back();
  // One step back takes the menu alone; the sheet under it keeps its "Create" button.
  await expect(button(page, 'Discard')).toBeHidden();
  await expect(button(page, 'Create')).toBeVisible();
});

test('a dropdown is searched, and avatars fall back and open large', async ({ page }) => {
  await button(page, 'Fields').click();
  await button(page, 'Choose a city').click();
  await page.getByRole('textbox', { name: 'Search' }).fill('tur');
  await expect(button(page, 'Genoa')).toBeHidden();
  await button(page, 'Turin').click();
  await expect(button(page, 'Choose a city, Turin')).toBeVisible();

  await button(page, 'Rows').click();
  await expect(page.getByTestId('stand-in-picture')).toHaveCount(1);
  await button(page, 'View picture').nth(1).click();
  await expect(page.getByRole('dialog').locator('img[src$=".svg"]')).toBeVisible();
});
