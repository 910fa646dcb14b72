/*
 * Follows a lamp from payment to delivery with two apps side by side, one for the buyer ava and
 * one for the seller sofia. Before each test the lamp is put in the buyer's cart, and openCheckout
 * brings her to the choice of shipping. One test then takes the courier, whose steps the sandbox
 * plays, and the other keeps the preselected carrier and has the seller buy a label. After a step
 * on one side, the other side has to show the matching state.
 */
import { button, tap, topButton } from '../support/controls.ts';
import type { App } from '../support/driveApp.ts';
import { expect, test } from '../support/fixture.ts';
import { expectPushesReach } from '../support/sees.ts';

const LAMP = 504;

/**
 * Asks only for an object with actAs, so the whole sandbox fits. The cast describes the expected
 * answer but checks nothing at run time.
 */
const balance = async (sandbox: { actAs: (...call: [string, string, string]) => Promise<unknown> }) => {
  const answer = (await sandbox.actAs('ava', 'GET', '/api/wallet-offline/balances')) as {
    data: { rAVUD: number };
  };
  return answer.data.rAVUD;
};

/** With a lamp of Casa Luce in the cart, whose parcels go by carrier or by courier. */
async function openCheckout({ page, ...app }: App) {
  await app.start();
  await app.open('Yourcart');
  await topButton(page, 'Checkout').click();
  await page.getByRole('radio', { name: /Via Solferino/ }).click();
  await topButton(page, 'Continue to payment').click();
  // Waits for the shipping rates and proves that the carrier is preselected, which the label test
  // relies on because it pays without choosing.
  await expect(page.getByRole('radio', { name: /^BRT Standard/ })).toBeChecked();
}

// The returned promise makes the runner wait, so the lamp is in the cart before the test opens it.
test.beforeEach(({ sandbox }) =>
  sandbox.actAs('ava', 'POST', '/market/cart', { productId: LAMP, total_qty: 1 }),
);

test('a courier brings an order, and its shop and its buyer see the same way', async ({
  app,
  otherApp,
  page,
  sandbox,
}) => {
  const seller = otherApp.page;
  await openCheckout(app);
  await page.getByRole('radio', { name: /^Corvanta Drive delivery/ }).click();
  await expect(page.getByRole('radio', { name: /^BRT Standard/ })).toHaveCount(0);
  const before = await balance(sandbox);
  await topButton(page, /^Pay [\d.]+ rAVUD$/).click();
  await topButton(page, 'Confirm and pay').click();
  const paid = await page.getByText(/^You paid/).textContent();
  // The match is an array with one string, which Number reads as that string: ['45.5'] becomes
  // 45.5. The amount shown to the buyer must equal what left her balance.
  expect(before - (await balance(sandbox))).toBeCloseTo(Number(/[\d.]+/.exec(paid ?? '')));
  await tap(page, 'See my orders');

  await otherApp.start({ member: 'sofia' });
  await otherApp.open('Orders');
  await seller.getByRole('button', { name: /@ava/ }).first().click();
  await expect(button(seller, 'Ready for pickup')).toBeVisible();
  // An order for the courier is made ready for pickup, so the button for fulfilling it by carrier
  // must not be offered as well.
  await expect(button(seller, 'Fulfil')).toHaveCount(0);
  await tap(seller, 'Ready for pickup');
  await expect(seller.getByText('Looking for a courier…')).toBeVisible();
  // The first search ends without a courier. The seller has to be able to start another, and the
  // steps below build on that second search.
  await sandbox.settle('ava', 'No courier is free');
  await tap(seller, 'Search again');
  await expect(seller.getByText('Looking for a courier…')).toBeVisible();

  await page
    .getByRole('link', { name: /Track delivery/ })
    .first()
    .click();
  // Both sides are checked between the steps, since the next step replaces these texts.
  await expect(page.getByText('Looking for a courier', { exact: true })).toBeVisible();
  await sandbox.settle('ava', 'A courier takes it');
  await expect(seller.getByText('Courier assigned: Diego · Scooter')).toBeVisible();
  await expect(page.getByText('Courier heading to the shop', { exact: true })).toBeVisible();
  await sandbox.settle('ava', 'The courier picks it up');
  await expect(page.getByText(/^Arrives around/)).toBeVisible();
  await sandbox.settle('ava', 'The courier delivers it');
  await expect(seller.getByText('Delivered to the customer')).toBeVisible();
  // Once the parcel is delivered, the buyer's page must no longer show the code.
  await expect(page.getByText('Delivery code')).toHaveCount(0);
});

test('a seller buys the label of the carrier that the buyer chose', async ({
  app,
  otherApp,
  page,
  sandbox,
}) => {
  const seller = otherApp.page;
  await openCheckout(app);
  await topButton(page, /^Pay [\d.]+ rAVUD$/).click();
  // Set after the sheet has opened and before it is confirmed, so it hits this order. The second
  // confirmation is not refused and places it.
  await sandbox.fail('POST /market/order', { status: 400, code: 'SHIPPO_RATE_UNAVAILABLE' });
  await topButton(page, 'Confirm and pay').click();
  await expect(
    page.getByText('This shipping rate is no longer available. Please choose again.'),
  ).toBeVisible();
  await topButton(page, 'Confirm and pay').click();
  await tap(page, 'See my orders');
  await expectPushesReach(sandbox);

  await otherApp.start({ member: 'sofia' });
  await otherApp.open('Orders');
  await seller.getByRole('button', { name: /@ava/ }).first().click();
  await tap(seller, 'Shipping label');
  // The buyer paid for BRT, so the seller can't switch to another carrier.
  await expect(seller.getByRole('radio', { name: /^GLS/ })).toBeDisabled();
  await tap(seller, 'Buy the label');
  // Without a shipping origin the first attempt buys no label and asks for the address. Once that
  // is stored, the same button succeeds.
  await expect(button(seller, 'Set shipping origin')).toBeVisible();
  await sandbox.actAs('sofia', 'PUT', '/market/shipment/origin/7', {
    address: 'Via Savona 33',
    city: 'Milano',
    postalCode: '20144',
    countryId: 1,
  });
  await tap(seller, 'Buy the label');
  await expect(seller.getByText('Label ready')).toBeVisible();
  await tap(seller, 'Open the label');
  await expect(seller.getByText(/^corvanta-label-.{8}\.pdf$/)).toBeVisible();
  await topButton(seller, 'Close').click();
  await tap(seller, 'Close');
  // With the label bought, the seller can no longer cancel the order.
  await expect(button(seller, 'Cancel order')).toHaveCount(0);

  await page.getByRole('button', { name: 'Track', exact: true }).first().click();
  await expect(page.getByText('On its way', { exact: true })).toBeVisible();
});
