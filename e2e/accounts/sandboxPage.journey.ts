/*
 * Uses the sandbox's own page as a person would: it signs one member in by mail and a second on
 * another phone, then settles a payment, changes a build switch and resets everything. The reset
 * comes last because it wipes what the other steps set up.
 */
import { expect, test } from '../support/fixture.ts';

const BOOT_TIMEOUT_MS = 90_000;

test('the sandbox’s page signs two members in on two phones, settles a payment and resets', async ({
  page,
  sandbox,
  guard: _,
}) => {
  await page.setViewportSize({ width: 1280, height: 940 });
  await page.goto(`${sandbox.url}/sandbox`);
  const phone = page.frameLocator('[name=first]');
  // Being signed in is read from the member's connection to the sandbox, not from a screen, and
  // may take as long as a boot.
  const isSignedIn = (username: string) =>
    expect.poll(() => sandbox.isConnected(username), { timeout: BOOT_TIMEOUT_MS }).toBe(true);
  const declineAdMeasuring = () =>
    phone.getByRole('button', { name: 'No thanks' }).click({ timeout: BOOT_TIMEOUT_MS });

  // The prompt about ad measuring has to be answered before the login can go on.
  await declineAdMeasuring();
  await phone.getByRole('button', { name: 'Log in' }).click();
  await phone.getByRole('textbox', { name: 'Email' }).fill('liam@example.com');
  await phone.getByRole('button', { name: 'Send magic link' }).click();
  await page.getByRole('button', { name: 'Open in the app' }).click();
  await isSignedIn('liam');

  await page.getByRole('button', { name: 'Second phone' }).click();
  await page.getByRole('button', { name: /maya@example.com/ }).click();
  await isSignedIn('maya');
  // The second sign-in must not have thrown out the first member.
  expect(await sandbox.isConnected('liam')).toBe(true);

  await sandbox.actAs('maya', 'POST', '/api/wallet-offline/payin', { amount: 50 });
  const settle = page.getByRole('button', { name: 'The payment arrives' });
  // The button goes away once no payment is waiting.
  await settle.click();
  await expect(settle).toHaveCount(0);

  await page.getByText('Build switches and flags').click();
  await page.getByLabel('isOfflineWalletEnabled').uncheck();
  await isSignedIn('liam');
  // The exact comparison also shows that no other switch was changed.
  expect(await sandbox.switches()).toEqual({ isOfflineWalletEnabled: false });

  // Playwright dismisses dialogs that nobody listens for, which would cancel the reset, so the
  // handler comes before the click.
  page.on('dialog', (dialog) => void dialog.accept());
  await page.getByRole('button', { name: 'Reset the world' }).click();
  // The prompt returns, since the reset has also forgotten the earlier answer.
  await declineAdMeasuring();
  await expect(page.getByText(/^Sign-in links and codes land here/)).toBeVisible();
});
