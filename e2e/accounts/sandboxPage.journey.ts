import { expect, test } from '../support/fixture.ts';

test('the sandbox’s page signs in by a mailed link and by a click, and resets', async ({ page, sandbox, guard: _ }) => {
  test.slow();
  await page.setViewportSize({ width: 1280, height: 940 });
  await page.goto(`${sandbox.url}/sandbox`);
  const phone = page.frameLocator('#app');
  const logIn = phone.getByRole('button', { name: 'Log in' });

  await logIn.click();
  await phone.getByRole('textbox', { name: 'Email' }).fill('liam@example.com');
  await phone.getByRole('button', { name: 'Send magic link' }).click();
  await page.getByRole('button', { name: 'Open in the app' }).click();
  await expect.poll(() => sandbox.isConnected('liam')).toBe(true);
  await page.screenshot({ path: '/tmp/signin-page1.png' });

  await page.getByRole('button', { name: /maya@example.com/ }).click();
  await expect.poll(() => sandbox.isConnected('maya'), { timeout: 45_000 }).toBe(true);
  await page.waitForTimeout(2000); await page.screenshot({ path: '/tmp/signin-page2.png' });

  await page.getByRole('button', { name: 'Reset the world' }).click();
  await logIn.click();
  await expect(page.getByText(/Sign-in links and codes land here/)).toBeVisible();
});
