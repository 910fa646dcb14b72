/*
 * Follows a seller's daily work: paging through orders, writing to a customer, cancelling and
 * shipping parts of an order, and restocking. Orders are prepared through the sandbox where the
 * buyer's own screens don't matter, and the result is then read on the buyer's side, in a second
 * app or by starting the same page as another member. The paging test instead looks at the
 * requests themselves, because asking for too much would not show on the screen.
 */
import type { Page } from '@playwright/test';

import { alert, answerAlert, button, field, tap, toast } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

async function chooseStore(page: Page, name: string) {
  await button(page, 'All Stores').click();
  await page.getByRole('radio', { name }).click();
}

test('a seller searches and scrolls through all orders, and asks for no more than there are', async ({
  app,
  page,
  sandbox,
}) => {
  // Once each: on a busy machine the line comes up late, and the page then looks again.
  const limits = async () => [
    ...new Set((await sandbox.requests('GET order/seller')).map(({ query }) => Number(query.limit))),
  ];
  // A price in the label tells an order card from the other buttons.
  const card = page.getByRole('button', { name: /\$ \d/ });
  await app.start({ member: 'sofia' });
  await app.open('Orders');
  await expect(card.first()).toContainText('@ava');
  await app.idle();
  // The first load asks for 5 orders. Waiting for idle first gives a surplus request the time to
  // show up here.
  expect(await limits()).toEqual([5]);

  await page.getByRole('searchbox').fill('priya');
  await expect(page.getByText('No results')).toBeVisible();
  await app.idle();
  // Typing searches the orders already loaded, so the limit is still 5. Going further takes the
  // tap below.
  expect(await limits()).toEqual([5]);
  await tap(page, 'Search further');
  await expect(card.first()).toContainText('@priya');
  await tap(page, 'Clear');

  await card.first().hover();
  // One turn of the wheel loads one step at most, so it is repeated until the limit reaches 35.
  // The set keeps the order of first use, which makes its last entry the newest limit.
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    expect((await limits()).at(-1)).toBe(35);
  }).toPass();
  await app.idle();
  // Down, up and down again: arriving at the end a second time must not ask for more. The limits
  // grow by 10, from 5 through 15 and 25 to 35, and a further step would add 45 to the list.
  for (let turn = 0; turn < 3; turn++) await page.mouse.wheel(0, turn === 1 ? -2000 : 3000);
  await app.idle();
  expect(await limits()).toEqual([5, 15, 25, 35]);
});

test('a seller finds a customer, and writes to them as one of the stores', async ({
  app,
  page,
  otherApp,
}) => {
  const buyer = otherApp.page;
  await Promise.all([app.start({ member: 'sofia' }), otherApp.start({ member: 'marco' })]);
  await app.open('Customers');
  await tap(page, 'Filter', 'Spent the most');
  await chooseStore(page, 'Casa Luce');
  await page.getByRole('searchbox').fill('marco');
  // Waits until the search has narrowed the list to one customer, so that the click can't meet a
  // list still changing.
  await expect(button(page, /^Chat @/)).toHaveCount(1);
  await button(page, 'Chat @marco').click();
  await page.getByRole('textbox', { name: 'Message', exact: true }).fill('Your lamp leaves today');
  await button(page, 'Send').click();

  // The buyer looks for the message under the shop's name, which proves that it was sent as the
  // store chosen in the filter and not as the seller.
  await otherApp.open('Nfts');
  await buyer.getByRole('tab', { name: 'Shops' }).click();
  await button(buyer, /^Casa Luce/).click();
  await expect(buyer.getByText('Your lamp leaves today').last()).toBeVisible();
});

test('a seller cancels one product of a new order, ships the rest, and the buyer sees both', async ({
  app,
  otherApp,
  page,
  sandbox,
}) => {
  // One after the other, so that both products are in the cart before the order is placed.
  for (const productId of [501, 542])
    await sandbox.actAs('ava', 'POST', '/market/cart', { productId, total_qty: 1 });
  await sandbox.actAs('ava', 'POST', '/market/order', { payWith: 'USDC', addressId: 1 });
  await app.start({ member: 'sofia' });
  await app.open('Orders');
  // A locator is looked up anew at each use, so this one still works after the screen was left and
  // opened again. It relies on the list showing the newest order first.
  const newest = page.getByRole('button', { name: /@ava/ }).first();

  await newest.click();
  // Going on with nothing ticked must be stopped by the toast, before any refund is worked out.
  await tap(page, 'Cancel order', 'Review');
  await expect(toast(page, 'Please select at least 1 product to cancel')).toBeVisible();
  await page.getByRole('checkbox', { name: 'Stoneware mug' }).click();
  await tap(page, 'Review');
  await expect(page.getByText('Total refunded')).toBeVisible();
  await tap(page, 'Confirm');
  await expect(alert(page)).toContainText('Order deleted successfully');
  await answerAlert(page, 'OK');
  await app.expectRoute('Orders');

  // The order keeps its place in the list after one product was cancelled, and what is left of it
  // can still be shipped.
  await newest.click();
  await tap(page, 'Fulfil');
  await field(page, 'Courier').fill('GLS');
  await field(page, 'Tracking number').fill('QK123');
  await tap(page, 'Mark as shipped');
  await app.expectRoute('Orders');
  await expect(newest).toContainText('Fulfilled');

  await otherApp.start({ member: 'ava' });
  await otherApp.open('MyOrder');
  await button(otherApp.page, 'Track').first().click();
  await expect(otherApp.page.getByText('QK123')).toBeVisible();
});

test('a seller restocks a sold-out teapot after a refusal, and a buyer can have it again', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start({ member: 'sofia' });
  await app.open('Inventory');
  await tap(page, 'Filter', 'Fewest first', 'Save');
  await page.getByRole('searchbox').fill('SKU-514');
  await tap(page, 'Update: Glazed teapot');
  await field(page, 'Adjustment amount').fill('5');
  // The failure carries an empty body, so there is no reason to show and the general message is
  // expected.
  await sandbox.fail('PUT products/seller/:id', { body: {} });
  await tap(page, 'Submit');
  await expect(toast(page, 'Please try again later')).toBeVisible();
  await tap(page, 'Submit');
  // The teapot was sold out, so 0 + 5 gives 5. Had the refused try counted as well, this would
  // read 10.
  await expect(page.getByText('5 available', { exact: true })).toBeVisible();

  await app.start({ member: 'ava' });
  await app.open('ProductDetails', { data: { id: 514 } });
  await button(page, 'Add to cart').last().click();
  await expect(page.getByText('Item added to cart.')).toBeVisible();
});
