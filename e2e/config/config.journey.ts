/*
 * Checks seasonal decoration, consent to ad measurement and the sending of screen views. Flags and
 * failures are set in the sandbox before the launch that should meet them, and the calls and
 * batches it records are read back afterwards.
 */
import { expect, test } from '../support/fixture.ts';

test('a season is drawn without taking taps, and outlives a start at which the server fails', async ({
  app,
  page,
  sandbox,
}) => {
  await sandbox.setFlags({ halloween: true, blackFriday: true });
  await app.start();

  const overlay = page.getByTestId('halloween-overlay');
  await expect(overlay).toBeVisible();
  // Both seasons are switched on, yet only Halloween is drawn.
  await expect(page.getByTestId('black-friday-corner')).toHaveCount(0);
  // `elementFromPoint` skips elements that take no pointer events, so it finds something outside
  // the overlay when taps pass through.
  const takesTapOnCobweb = await overlay.evaluate((layer) =>
    layer.contains(document.elementFromPoint(20, 1)),
  );
  expect(takesTapOnCobweb).toBe(false);

  // The second launch cannot fetch its configuration, so the overlay has to come from what was
  // kept.
  await sandbox.fail('app-config');
  await app.launch();
  await expect(overlay).toBeVisible();
});

test('ad measurement starts only once the member has agreed', async ({ app, page, sandbox }) => {
  await app.launch();
  await expect(page.getByText('Measure our ads?')).toBeVisible();
  expect(await sandbox.calls('platformAnalytics')).toEqual([]);

  await page.getByRole('button', { name: 'I agree' }).click();
  await expect.poll(() => sandbox.calls('TikTokAds', 'start')).toHaveLength(1);
});

test('screen views reach the server under one session', async ({ app, page, sandbox }) => {
  // Installed before the start, so that the app's timers follow this clock and 20 seconds can be
  // skipped.
  await page.clock.install();
  await app.start();
  await app.idle();
  await page.clock.fastForward(20_000);

  const batches = () => sandbox.read<{ sessionId: string; events: { name: string }[] }[]>('analytics');
  await expect
    .poll(async () => (await batches()).flatMap(({ events }) => events.map(({ name }) => name)))
    .toContain('screen_view');
  expect(new Set((await batches()).map(({ sessionId }) => sessionId)).size).toBe(1);
});
