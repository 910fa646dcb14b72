/*
 * Buys from outside shops inside the app, once from the home page and once through a cart with
 * several items. The first test compares the ledger before the purchase, after it and after the
 * cancellation, so that a lost answer can't hide a double charge. The second pays for one item of
 * three and checks that the rest survives a new launch but isn't shown to another member.
 */
import type { SandboxControls } from '../../sandbox/controls/client.ts';
import { answerAlert, button, tap, topButton } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

/**
 * Returns the balances of all tokens, so the final comparison would also notice a change in one
 * that wasn't used to pay.
 */
const balances = (sandbox: SandboxControls) =>
  sandbox.read<Record<string, number>>('ledger/balances', { username: 'ava' });

test('a product of the shop window is bought once, after a top-up and a lost answer, and cancelled', async ({
  app,
  page,
  sandbox,
}) => {
  const before = await balances(sandbox);
  await app.start();
  await app.open('ZibboHome');
  await app.idle();
  await page.getByRole('button', { name: /Zibbo United States/ }).click();
  await page.getByRole('button', { name: /Zibbo Italy/ }).click();
  await page.getByRole('button', { name: /^Terracotta vase, €/ }).click();
  await tap(page, 'Buy with Corvanta', 'Increase quantity');
  await page.getByRole('button', { name: 'Top up ›' }).first().click();
  await app.expectRoute('CorvantaPayHome');
  await app.back();

  // Undoes the increase made before the top-up, so the price read next is for the lower quantity.
  await tap(page, 'Decrease quantity');
  const pay = page.getByRole('button', { name: /^Pay [\d.,]+ vCVQ$/ });
  // Drops everything but digits and points, so 'Pay 1,234.50 vCVQ' gives 1234.5.
  const price = Number(((await pay.textContent()) ?? '').replace(/[^\d.]/g, ''));
  // The answer to the payment gets lost on the way. The app must still arrive at the paid screen,
  // and the balance may fall by one price only.
  await sandbox.lose('POST shopify-catalog/orders/:id/pay');
  await pay.click();
  await expect(page.getByText('Paid!')).toBeVisible();
  expect((await balances(sandbox)).vCVQ).toBeCloseTo((before.vCVQ ?? 0) - price, 2);
  await tap(page, 'Done');
  await app.back();

  await app.open('MyOrder');
  await expect(page.getByRole('button', { name: /Terracotta vase/ }).first()).toBeVisible();
  await app.open('ShopifyExplore');
  await tap(page, 'My Shopify orders');
  await button(page, 'Cancel order').first().click();
  await answerAlert(page, 'Cancel order');
  await expect(page.getByText('Refunded to your Corvanta balance').first()).toBeVisible();
  // The refund has to restore every balance exactly, and polling gives it time to be booked.
  await expect.poll(() => balances(sandbox)).toEqual(before);
});

test('the cart of outside shops buys one item after another, and stays its member’s own', async ({
  app,
  page,
}) => {
  await app.start();
  await app.open('ShopifyExplore', { q: 'candle' });
  for (const title of [/^Coldspring Fig/, /Heritage Fig/, /Studio Fig/]) {
    await page.getByRole('button', { name: title }).click();
    await tap(page, 'Add to cart');
    // The count is for the product on the page, so it is 1 for each of the three.
    await expect(page.getByText('In your cart: 1')).toBeVisible();
    await app.back();
  }
  await tap(page, 'Cart', 'Buy all (3)');
  // Items are paid one at a time: with three in the cart two remain after this one, and after the
  // first payment one remains after the next.
  await expect(page.getByText('2 more items in the cart after this one')).toBeVisible();
  await topButton(page, /^Pay /).click();
  await tap(page, 'Done');
  await expect(page.getByText('1 more items in the cart after this one')).toBeVisible();
  // Closing stops the series. The item already paid has left the cart, and the other two stay.
  await topButton(page, 'Close').click();
  await expect(page.getByText('Cart (2)')).toBeVisible();

  await app.launch();
  await app.open('ShopifyExplore');
  await tap(page, 'Cart');
  await expect(page.getByText('Cart (2)')).toBeVisible();
  // The second member uses the same browser, so a cart kept without regard to its member would
  // show up here.
  await app.signIn('liam');
  await app.open('ShopifyExplore');
  await tap(page, 'Cart');
  await expect(page.getByText(/Your cart is empty/)).toBeVisible();
});
