/*
 * Plays through what stands between a member and the app: the PIN lock, a second account, the end
 * of signing up and a profile that must be completed. Within a test the order matters, because the
 * later steps rely on the PIN, the accounts or the open screen that the earlier ones left behind.
 */
import { pickPicture, tap, tapNotification } from '../support/controls.ts';
import type { App } from '../support/driveApp.ts';
import { expect, test } from '../support/fixture.ts';

/**
 * Without the global hook this does nothing, and the next tap is what fails.
 */
const openSwitcher = (app: App) => app.page.evaluate(() => globalThis.corvanta?.openAccountSwitcher());

test('a PIN locks the next start', async ({ app, page }) => {
  await app.start();
  await app.open('security-flow');
  // The PIN 2580 is entered twice, once to choose it and once to confirm it.
  await tap(page, 'Cancel', '2', '5', '8', '0', 'Next', '2', '5', '8', '0', 'Confirm');
  await expect(page.getByText('Pin was saved successfully.')).toBeVisible();

  // This launch has to find the PIN saved above.
  await app.launch();
  await tap(page, 'Enable', 'Touch sensor', '1', '1', '1', '1', 'Confirm');
  await expect(page.getByText('Pin not match.')).toBeVisible();
  // Nothing clears the four wrong digits here, so the screen must begin a new entry by itself
  // after refusing 1111.
  await tap(page, '2', '5');
  await tap(page, '8', '0', 'Confirm');
  await expect(page.getByRole('tab').first()).toBeVisible();
});

test('a second account is added, opened by its push, and the first removed', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await openSwitcher(app);
  await tap(page, 'Add account', 'Continue with Google');
  await page
    .getByRole('dialog', { name: 'Choose an account' })
    .getByText(/^liam@/)
    .click();
  await app.expectRoute('security-flow');
  await tap(page, 'Cancel', 'Next', 'CANCEL');
  await expect(page.getByRole('tab').first()).toBeVisible();

  // The push is for Ava while Liam's account is in use, so tapping it has to switch accounts
  // before it opens its page.
  await sandbox.push({ notification: { title: 'News for Ava' }, data: { forUserId: '1' } });
  await tapNotification(page, 'News for Ava');
  await expect(page.getByText("You're now using @ava")).toBeVisible();
  // The push opens its page after the switch, and closes a sheet that is open by then.
  await expect(page.getByRole('heading', { name: 'Notifications' })).toBeVisible();

  await openSwitcher(app);
  await tap(page, '@liam');
  await expect(page.getByText("You're now using @liam")).toBeVisible();

  // Liam is the active account by now, which leaves Ava's as the one to remove.
  await openSwitcher(app);
  await tap(page, 'Manage accounts');
  await tap(page, 'Remove');
  // The confirming button has the same name as the one just tapped, hence the search inside the
  // dialog.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Remove' }).click();
  await expect(page.getByRole('button', { name: '@ava' })).toBeHidden();
  // Removing an account must also withdraw its push token, exactly once.
  await expect.poll(() => sandbox.requests('DELETE fcm-token/:token')).toHaveLength(1);
});

test('a newcomer finishes signing up with a photo and a free username', async ({ app, page }) => {
  await app.start({ member: 'fw_newcomer' });
  await app.open('CompleteProfile');
  await pickPicture(page, 'Tap to add a photo');
  await expect(page.getByText('Tap to change')).toBeVisible();

  await page.getByRole('textbox', { name: 'Full name' }).fill('Nora Lind');
  // This differs from the existing `ava` only by its capital and still has to be refused.
  await page.getByRole('textbox', { name: 'Username' }).fill('Ava');
  await tap(page, 'Continue');
  await expect(page.getByText('Username non disponibile. Prova un altro.')).toBeVisible();
  await page.getByRole('textbox', { name: 'Username' }).fill('nora');
  await tap(page, 'Continue');
  await expect(page.getByText('FINISH SIGN-UP')).toBeHidden();
});

test('a made-up username holds the member on the profile editor, but leaves the lock usable', async ({
  app,
  page,
}) => {
  await app.start({ member: 'user482913' });
  await app.expectRoute('EditProfile');
  // Neither going back nor going home may lead out of the editor while the username is a made-up
  // one.
  await app.back();
  await app.home();
  await app.expectRoute('EditProfile');

  // The lock is the exception: it opens, and leaving it without a PIN leads back to the editor.
  await app.open('security-flow');
  await tap(page, 'Cancel', 'Next', 'CANCEL');
  await app.expectRoute('EditProfile');
});
