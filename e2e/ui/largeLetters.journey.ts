/*
 * Opens screens with letters enlarged up to twice on narrow windows, and checks that what matters
 * can still be reached and read. Buttons are tried by a click or by how much of them is in view.
 * Figures and names go through `showsWhole`, which asks the browser what lies at the end of the
 * text.
 */
import type { Locator } from '@playwright/test';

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
    // The click waits until nothing else would receive it, so a covered button fails the test
    // here.
    await button(page, wayOut).click();
    await expect.poll(app.route).not.toBe(screen);
  }
});

test('a button of a meeting whose name has two words shows it whole', async ({ app, page }) => {
  await app.start({ lang: 'hi', fontScale: 1.3 });
  await page.setViewportSize({ width: 640, height: 640 });
  await app.open('Meeting', { start: true, conversationId: '510' });
  await expect(button(page, 'रिएक्ट करें')).toBeInViewport({ ratio: 0.99 });
});

/** Whether the member sees all of a figure, to the last digit. */
const showsWhole = (text: Locator, figure: string) =>
  text.evaluate((element, { length }) => {
    // The range holds only the characters of the figure: the 12 of "1,234,567.89", without the "
    // rAVUD" after them. The element has to begin with a text node at least that long, or `setEnd`
    // throws.
    const digits = document.createRange();
    digits.setStart(element.firstChild!, 0);
    digits.setEnd(element.firstChild!, length);
    const { right, top, height } = digits.getBoundingClientRect();
    // Looks one pixel inside the right edge, at half the height. If the text is clipped there or
    // lies under something, another element answers, and outside the window none does.
    return document.elementFromPoint(right - 1, top + height / 2) === element;
  }, figure);

test('a large balance shows whole in the forms of the wallet', async ({ app, page, sandbox }) => {
  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 1_234_567.89 });
  await app.start({ fontScale: 2 });
  await app.open('WalletSwapVToken');
  await expect.poll(() => showsWhole(page.getByText('1,234,567.89 rAVUD'), '1,234,567.89')).toBe(true);
});

test('a total shows whole beside a long word', async ({ app, page, sandbox }) => {
  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 12_345.67 });
  await sandbox.run('ledger/balance', { token: 'vCVQ', amount: 254_321 });
  // Scrolling to it would also scroll it in from the side.
  await page.setViewportSize({ width: 320, height: 1000 });
  await app.start({ lang: 'ru', fontScale: 1.5 });
  await app.open('CorvantaPayHome');
  // 12,345.67 and a hundredth of 254,321, which is 2,543.21, make 14,888.88.
  await expect.poll(() => showsWhole(page.getByText('$14,888.88'), '$14,888.88')).toBe(true);
});

test('the mark of a paid track leaves its name readable', async ({ app, page }) => {
  await app.start({ fontScale: 1.5 });
  await app.open('CreatePostGallery');
  const chooser = page.waitForEvent('filechooser');
  await button(page, /^Video \d/)
    .first()
    .click();
  await (await chooser).setFiles('sandbox/media/files/clips/sailing.mp4');
  await button(page, 'Music').click();
  // Only the first five letters have to be in sight, so the name may be cut after its first word.
  await expect.poll(() => showsWhole(page.getByText('Night Drive'), 'Night')).toBe(true);
});
