/*
 * Plays one day of the prize game: five picks complete stage 1, the next is refused, and the badge
 * then shows on a profile.
 */
import { topButton } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

test('a day of picks finishes a stage, and its badge shows beside the name', async ({ app, page }) => {
  await app.start();
  await app.open('MenuTab');
  await topButton(page, /^The daily prize game/).click();

  await topButton(page, 'Bauble 1').click();
  await expect(page.getByText('You found: 25 vCVQ')).toBeVisible();
  for (const number of [2, 3, 4, 5]) await topButton(page, `Bauble ${number}`).click();
  await expect(page.getByText('Stage 1 complete!')).toBeVisible();
  await topButton(page, 'Next stage').click();
  await expect(page.getByText('Stage 2 of 5')).toBeVisible();
  await expect(page.getByTestId('leaving-overlay')).toHaveCount(0);
  await expect(page.getByText('Season badge, days: 7')).toBeVisible();

  // The five picks of stage 1 used up the day, so even the first bauble of stage 2 is refused.
  await topButton(page, 'Bauble 1').click();
  await expect(page.getByText(/^No picks left today/)).toBeVisible();

  await app.open('ProfileHubView', { userId: '1' });
  // Hidden matches are dropped before first(), or a hidden badge earlier in the page could be the
  // one checked.
  await expect(page.getByLabel('Season badge').filter({ visible: true }).first()).toBeVisible();
});
