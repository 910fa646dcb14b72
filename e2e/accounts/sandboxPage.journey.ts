import { expect, test } from '../support/fixture.ts';

const BOOT_TIMEOUT_MS = 45_000;

test('the sandbox’s page signs in by a mailed link and by a click, and resets', async ({
  page,
  sandbox,
  guard: _,
}) => {
  test.slow();
  await page.setViewportSize({ width: 1280, height: 940 });
  await page.goto(`${sandbox.url}/sandbox`);
  const phone = page.frameLocator('#app');
  const declineAdMeasuring = () =>
    phone.getByRole('button', { name: 'No thanks' }).click({ timeout: BOOT_TIMEOUT_MS });

  await declineAdMeasuring();
  await phone.getByRole('button', { name: 'Log in' }).click();
  await phone.getByRole('textbox', { name: 'Email' }).fill('liam@example.com');
  await phone.getByRole('button', { name: 'Send magic link' }).click();
  await page.getByRole('button', { name: 'Open in the app' }).click();
  await expect.poll(() => sandbox.isConnected('liam')).toBe(true);

  await page.getByRole('button', { name: /maya@example.com/ }).click();
  await expect.poll(() => sandbox.isConnected('maya'), { timeout: BOOT_TIMEOUT_MS }).toBe(true);

  await page.getByRole('button', { name: 'Reset the world' }).click();
  await declineAdMeasuring();
  await expect(page.getByText(/Sign-in links and codes land here/)).toBeVisible();
});
