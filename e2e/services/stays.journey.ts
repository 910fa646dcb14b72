/*
 * Books a stay as a guest and cancels it as the host, in two apps. The guest's app stays open
 * meanwhile, so it has to pick up the cancellation on its own: the days become free and the
 * booking shows the host's reason.
 */
import { button, tap, topButton } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';
import { dayOfNextMonth } from '../sweeps/payments.ts';

test('a guest books a place to stay, and reads why its host cancels', async ({ app, otherApp, page }) => {
  const host = otherApp.page;
  await app.start();
  await app.open('ZibboHome');
  await page.getByRole('tab', { name: 'Zwistay' }).click();
  await topButton(page, /Vineyard guest house/).click();
  await topButton(page, '+').click();
  await topButton(page, dayOfNextMonth(10)).click();
  await topButton(page, dayOfNextMonth(12)).click();
  await tap(page, 'Book (test)');
  await expect(page.getByText(/Strada dei Vigneti 4, 12060/).first()).toBeVisible();

  await otherApp.start({ member: 'sofia' });
  await otherApp.open('StaysHost');
  await button(host, 'Cancel booking').first().click();
  await host.getByPlaceholder('Reason for cancelling').fill('The roof leaks.');
  await tap(host, 'Confirm cancellation');
  await expect(host.getByText('Reason: The roof leaks.')).toBeVisible();

  await app.back();
  // The 10th was the first day of the cancelled stay, so being able to choose it again shows that
  // the dates were released.
  await expect(topButton(page, dayOfNextMonth(10))).toBeEnabled();
  await app.open('StaysBookings');
  await expect(page.getByText('Reason: The roof leaks.')).toBeVisible();
});
