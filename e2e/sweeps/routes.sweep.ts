import { test } from '../support/fixture.ts';
import { featureGroups, sampleGroups } from '../support/routeSamples.ts';
import { eachPage } from './eachPage.ts';
import { expectAccessible } from './expectAccessible.ts';
import { expectFits } from './expectFits.ts';
import { expectSettled } from './expectSettled.ts';

// The narrowest phone that is common.
test.use({ viewport: { width: 360, height: 740 } });

// Dark shows that each topic stands on its own. Pink adds its colours, and what large letters and long words do to a
// small phone.
const TOURS = [
  ...sampleGroups.map((group) => ({ ...group, theme: 'dark' as const })),
  ...featureGroups.map((group) => ({ ...group, theme: 'pink' as const })),
];

for (const { title, member, routes, theme } of TOURS) {
  test(`opens ${title} in ${theme}`, async ({ app, page }) => {
    test.slow(routes.length > 5);
    await page.clock.install();
    // Contrast is judged on the screen at rest, not halfway through a fade.
    await page.emulateMedia({ reducedMotion: 'reduce' });
    if (theme === 'pink') await page.setViewportSize({ width: 320, height: 640 });
    await app.start({ member, theme, ...(theme === 'pink' && { lang: 'ru', fontScale: 1.3 }) });

    async function expectSound(screen: string) {
      await app.idle();
      await expectSettled(page);
      await expectFits(page, screen);
      await expectAccessible(page, screen);
    }

    for (const route of routes) {
      const { name, params } = route;
      await test.step(route.title, async () => {
        await app.open(name, params);
        await expectSound(route.title);
        if (theme === 'dark') await eachPage(app, route, expectSound);
        await app.home();
      });
    }
  });
}
