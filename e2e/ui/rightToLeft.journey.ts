import type { Locator } from '@playwright/test';

import { button } from '../support/controls.ts';
import { middleOf, slideFingers } from '../support/fingers.ts';
import { expect, test } from '../support/fixture.ts';
import { PHONE } from '../support/phone.ts';
import { sampleParams } from '../support/routeSamples.ts';

async function expectToStartAtTheRight(items: Locator) {
  await expect(items.first()).toBeInViewport({ ratio: 0.9 });
  await expect
    .poll(async () => (await items.first().boundingBox())?.x)
    .toBeGreaterThan(PHONE.viewport.width / 2);
}

test('in Arabic sideways lists and grids start at the right', async ({ app, page }) => {
  await app.start({ lang: 'ar' });
  await app.open('movaroHome');
  await expectToStartAtTheRight(page.getByTestId(/^movaro-title-/));

  await app.open('MusicSoundPage', sampleParams('MusicSoundPage'));
  const heading = page.getByRole('heading', { name: 'منشورات بهذا الصوت' });
  await expectToStartAtTheRight(heading.locator('xpath=following::*[@role="button"]'));
});

test('in Arabic a slider follows the finger', async ({ app, page }) => {
  await app.start({ lang: 'ar' });
  await app.open('KitGallery');
  await button(page, 'Fields').click();
  const slider = page.getByRole('slider', { name: 'Radius' });
  await slider.scrollIntoViewIfNeeded();
  const { x, y } = await middleOf(slider);
  const { width } = (await slider.boundingBox())!;
  await slideFingers(page, [
    { x, y },
    { x: x - 0.3 * width, y },
  ]);
  await expect.poll(async () => Number(await slider.getAttribute('aria-valuenow'))).toBeCloseTo(0.8, 1);
});
