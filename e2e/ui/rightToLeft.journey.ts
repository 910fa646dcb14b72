import type { Locator } from '@playwright/test';

import { expect, test } from '../support/fixture.ts';

const leftOf = async (item: Locator) => (await item.boundingBox())?.x ?? NaN;

test('in Arabic a sideways list starts at the right', async ({ app, page }) => {
  await app.start({ lang: 'ar' });
  await app.open('movaroHome');
  const posters = page.getByTestId(/^movaro-title-/);

  await expect(posters.first()).toBeInViewport({ ratio: 1 });
  expect(await leftOf(posters.first())).toBeGreaterThan(await leftOf(posters.nth(1)));
});
