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

test('a large balance shows whole in the forms of the wallet', async ({ app, page, sandbox }) => {
  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 1_234_567.89 });
  await app.start({ fontScale: 2 });
  await app.open('WalletSwapVToken');

  const showsLastDigit = () =>
    page.getByText('1,234,567.89 rAVUD').evaluate((figure) => {
      const digits = document.createRange();
      digits.setStart(figure.firstChild!, 0);
      digits.setEnd(figure.firstChild!, '1,234,567.89'.length);
      const { right, top, height } = digits.getBoundingClientRect();
      return document.elementFromPoint(right - 1, top + height / 2) === figure;
    });
  await expect.poll(showsLastDigit).toBe(true);
});
