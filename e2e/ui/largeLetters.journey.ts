import { button } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

test.use({ viewport: { width: 320, height: 640 } });

test('nothing covers the way out of a screen where letters are twice as large', async ({ app, page }) => {
  await app.start({ lang: 'ru', fontScale: 2 });
  for (const [screen, wayOut] of [
    ['CorvNewsComposer', 'Отмена'],
    ['CreateStory', 'Закрыть'],
    ['CustomersAllStores', 'Назад'],
  ] as const) {
    await app.open(screen);
    await app.expectRoute(screen);
    await button(page, wayOut).click();
    await expect.poll(app.route).not.toBe(screen);
  }
});
