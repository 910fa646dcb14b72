import { expect, test } from '../support/fixture.ts';
import { sampledRoutes, sampleGroups } from '../support/routeSamples.ts';
import { expectAccessible } from './expectAccessible.ts';
import { expectSettled } from './expectSettled.ts';

test('every route with a screen has a sample', async ({ app }) => {
  await app.start();
  const built = await app.page.evaluate(() => globalThis.corvanta?.builtRoutes());
  expect(built?.filter((name) => !sampledRoutes.some((route) => route.name === name))).toEqual([]);
});

for (const { title, member, routes } of sampleGroups) {
  test(`opens ${title}`, async ({ app, page }) => {
    test.slow(routes.length > 5);
    await page.clock.install();
    // Contrast is judged on the screen at rest, not halfway through a fade.
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await app.start({ member });

    for (const { name, params } of routes) {
      await test.step(name, async () => {
        await app.open(name, params);
        await app.idle();
        await expectSettled(page);
        await expectAccessible(page, name);
        await app.home();
      });
    }
  });
}
