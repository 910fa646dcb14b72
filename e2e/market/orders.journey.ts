/*
 * Covers what follows a purchase: tracking, receiving, rating, cancelling and refunding. The first
 * test orders through the API and works only in the buyer's app. The second runs a buyer and a
 * seller through one long story whose steps depend on each other, from listing a lamp to returning
 * it. Balances taken before the story and at its turning points are compared with the price, the
 * fee and the advertising cost, and each reading also checks the wallet against its own activity.
 */
import { sumBy } from 'es-toolkit';

import type { WalletActivityRow } from '@/money/balance/client/WalletActivityRow';

import {
  alert,
  answerAlert,
  button,
  field,
  pickPicture,
  tap,
  toast,
  topButton,
} from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';
import { expectPushesReach } from '../support/sees.ts';

test('a bought mug is received, its store and the mug are rated, and another order is cancelled', async ({
  app,
  page,
  sandbox,
}) => {
  // Both products are in the cart before the single order call, so the test has one purchase to
  // receive and another to cancel.
  for (const productId of [501, 512])
    await sandbox.actAs('ava', 'POST', '/market/cart', { productId, total_qty: 1 });
  await sandbox.actAs('ava', 'POST', '/market/order', { payWith: 'USDC', addressId: 1 });
  await sandbox.settle('ava', 'The seller ships it');
  await app.start();
  // Opens the confirmation page directly with its values, since the order was placed without the
  // checkout screens.
  await app.open('OrderComplete', { paid: 45, payWith: 'rAVUD' });
  await tap(page, 'See my orders');

  const search = page.getByRole('searchbox');
  await search.fill('Leaf & Loam');
  // Waits until the search has hidden the other orders, so that Track belongs to the order looked
  // for.
  await expect(page.getByText('Potted', { exact: false })).toHaveCount(0);
  await tap(page, 'Track');
  await expect(page.getByText(/^CQ\d+IT$/)).toBeVisible();
  await app.back();

  await tap(page, 'Received');
  await expect(toast(page, 'Marked as received')).toBeVisible();
  await tap(page, '4 stars');
  await tap(page, 'Send seller review');
  await expect(alert(page)).toContainText('Thank you!');
  await answerAlert(page, 'OK');

  // The names are tapped in turn. Sending without any stars must be refused with a hint.
  await tap(page, '★ Rate', 'Submit');
  await expect(toast(page, 'Choose from 1 to 5 stars')).toBeVisible();
  await tap(page, '5/5');
  await field(page, 'Description').fill('Smells of a forest');
  await tap(page, 'Cancel');
  // Leaving a review that has been started asks first, and staying must keep the text.
  await answerAlert(page, 'Stay');
  // The first attempt to send fails. Stars and text have to survive it, because the next Submit
  // sends them without typing anything again.
  await sandbox.fail('POST /market/review');
  await tap(page, 'Submit');
  await expect(toast(page, 'Review not sent. Try again.')).toBeVisible();
  await expect(field(page, 'Description')).toHaveValue('Smells of a forest');
  await tap(page, 'Submit');
  await expect(button(page, '★ Rate')).toHaveCount(0);
  await page.getByRole('button', { name: /candle/ }).click();
  await app.expectRoute('ProductDetails');
  await expect(page.getByText('Smells of a forest')).toBeVisible();
  await app.back();

  await search.fill('Terra');
  await tap(page, 'Cancel order');
  // The button that confirms has the same name as the one in the order, so the topmost is taken.
  await topButton(page, 'Cancel order').click();
  await expect(toast(page, 'Order cancelled.')).toBeVisible();
  await tap(page, 'Buy again');
  await app.expectRoute('Yourcart');
  await expect(page.getByText('Stoneware mug').last()).toBeVisible();
});

test('a lamp is listed, advertised, brought by a courier and refunded, and both wallets add up', async ({
  app,
  otherApp,
  page: buyer,
  sandbox,
}) => {
  /** What the member has, which is the sum of all that came and went. */
  async function balance(member: string) {
    // Unwraps the data field of a wallet answer; the type given by the caller is not checked at
    // run time.
    const read = async <T>(path: string) =>
      ((await sandbox.actAs(member, 'GET', `/api/wallet-offline/${path}`)) as { data: T }).data;
    const { rAVUD } = await read<{ rAVUD: number }>('balances');
    const { items } = await read<{ items: WalletActivityRow[] }>('activity?limit=500');
    const moves = items.filter(({ token }) => token === 'rAVUD');
    // Incoming amounts count as plus and outgoing ones as minus, so 50 in and 5 out must show a
    // balance of 45. The request is limited to 500 rows, so the sum holds only while a member has
    // no more than that.
    expect(sumBy(moves, ({ direction, amount }) => (direction === 'in' ? amount : -amount))).toBeCloseTo(
      rAVUD,
    );
    return rAVUD;
  }
  const seller = otherApp.page;
  // Both are read before anything is listed or advertised, so the later differences include the
  // cost of the campaign.
  const before = { ava: await balance('ava'), sofia: await balance('sofia') };
  await sandbox.actAs('sofia', 'PUT', '/market/shipment/origin/7', {
    address: 'Via Savona 33',
    city: 'Milano',
    postalCode: '20144',
    countryId: 1,
  });

  await test.step('list and advertise', async () => {
    await otherApp.start({ member: 'sofia' });
    await otherApp.open('Product');
    await topButton(seller, 'Add product').click();
    await pickPicture(seller, 'Add photos or videos');
    await tap(seller, 'Done');
    // The keys are the names by which the fields are found on the page, so a changed label has to
    // be changed here too.
    for (const [name, text] of Object.entries({
      'Product name': 'Moon lamp',
      Description: 'Glows like the real one.',
      'Full price': '40',
      'Cost per item': '10',
      Inventory: '2',
      SKU: 'MOON-1',
    }))
      await field(seller, name).fill(text);
    await tap(seller, 'Store');
    await topButton(seller, 'Casa Luce').click();
    await tap(seller, /^Category/);
    await seller.getByRole('radio', { name: 'Home', exact: true }).click();
    await tap(seller, 'New', 'Active', /^S · /, '0–1 kg', 'Save', 'NO');
    await otherApp.expectRoute('Product');

    await otherApp.open('CampaignType');
    await tap(seller, /^Continue: Sponsored/);
    await seller.getByRole('searchbox', { name: 'Search by name' }).fill('Moon');
    await topButton(seller, /^Moon lamp/).click();
    await topButton(seller, 'Save').click();
    await field(seller, 'Name of the campaign').fill('Full moon');
    // This budget is the 5 that is subtracted in both later checks of the seller's balance.
    await field(seller, 'Daily budget').fill('5');
    await tap(seller, 'Launch Campaign');
    await otherApp.expectRoute('AdvertisStore');
  });

  await test.step('buy from the ad', async () => {
    await app.start();
    await buyer.getByRole('tab', { name: 'Zibbo', exact: true }).click();
    // The search is limited to this row, so the lamp is opened from the place where it is
    // advertised and not from another list.
    await button(buyer.getByRole('region', { name: 'Best sellers' }), /^Moon lamp/).click();
    await topButton(buyer, 'Add to cart').click();
    await expect(toast(buyer, 'Item added to cart.')).toBeVisible();
    await app.open('Yourcart');
    await topButton(buyer, 'Checkout').click();
    await buyer.getByRole('radio', { name: /Via Solferino/ }).click();
    await topButton(buyer, 'Continue to payment').click();
    await buyer.getByRole('radio', { name: /^Corvanta Drive delivery/ }).click();
    // Waits until the choice of the courier has taken effect before the price is paid.
    await expect(buyer.getByRole('radio', { name: /^BRT Standard/ })).toHaveCount(0);
    await topButton(buyer, /^Pay [\d.]+ rAVUD$/).click();
    await topButton(buyer, 'Confirm and pay').click();
    await tap(buyer, 'See my orders');
    await expectPushesReach(sandbox, 2);
  });

  await test.step('deliver and rate', async () => {
    await otherApp.open('Orders');
    await seller.getByRole('button', { name: /@ava/ }).first().click();
    await tap(seller, 'Ready for pickup');
    await expect(seller.getByText('Looking for a courier…')).toBeVisible();
    // The order matters: a courier has to accept the parcel before picking it up, and pick it up
    // before delivering it.
    for (const step of ['A courier takes it', 'The courier picks it up', 'The courier delivers it'])
      await sandbox.settle('ava', step);
    await expect(seller.getByText('Delivered to the customer')).toBeVisible();
    // The seller keeps nine tenths of 40, which is 36, and has spent 5 on the campaign, so she is
    // up by 31. The text above is awaited first, so that the sale has been completed.
    expect((await balance('sofia')) - before.sofia).toBeCloseTo(40 * 0.9 - 5);

    await button(buyer, /^Casa Luce/)
      .first()
      .click();
    await tap(buyer, '5 stars', 'Send seller review');
    await answerAlert(buyer, 'OK');
    // The sheet keeps the focus until it has gone.
    await expect(buyer.getByRole('dialog')).toHaveCount(0);
  });

  await test.step('refund', async () => {
    await buyer.getByRole('searchbox').fill('Moon lamp');
    // Exactly one button proves that the search has narrowed the list to the lamp, so the refund
    // can't be asked for another order.
    await expect(button(buyer, 'Refund')).toHaveCount(1);
    await button(buyer, 'Refund').click();
    await buyer.getByRole('radio', { name: 'The product is damaged' }).click();
    await tap(buyer, 'Send request', 'My refunds');
    await expect(buyer.getByText('The seller is reviewing your request.').first()).toBeVisible();

    // The locator searches anew at each use, so it serves under the Requested tab and later under
    // the Accepted one.
    const request = seller.getByRole('button', { name: /Moon lamp/ });
    await otherApp.open('RequestedRefund');
    await seller.getByRole('tab', { name: 'Requested' }).click();
    await request.click();
    await tap(seller, 'Accept the refund');
    await field(seller, 'Message').fill('Sorry! Please send it back.');
    await tap(seller, 'Done');
    await otherApp.expectRoute('RequestedRefund');

    // The seller has accepted in the meantime, so the buyer opens her refunds again to find the
    // button for the return.
    await app.open('MyOrder');
    await app.open('refundedProducts');
    await button(buyer, 'Add return tracking').first().click();
    // Saving without a courier and a number must be refused, and the form must stay open to be
    // filled in.
    await tap(buyer, 'Save tracking');
    await expect(toast(buyer, 'Add the courier and the tracking number')).toBeVisible();
    await field(buyer, 'Courier').fill('BRT');
    await field(buyer, 'Tracking number').fill('BRT42');
    await tap(buyer, 'Save tracking');
    await expect(toast(buyer, 'Return tracking saved')).toBeVisible();

    await seller.getByRole('tab', { name: 'Accepted' }).click();
    await request.click();
    await tap(seller, 'View the return parcel');
    await expect(seller.getByText('BRT42')).toBeVisible();
    await otherApp.back();
    // The seller confirms the returned parcel last. Waiting for the list afterwards keeps the
    // final balances from being read too early.
    await tap(seller, 'I have received the item');
    await otherApp.expectRoute('RequestedRefund');
  });

  // The 36 from the sale has gone back, while the 5 for advertising stays spent. The buyer is only
  // required to end up with less than she had, so no exact cost is fixed for her.
  expect((await balance('sofia')) - before.sofia).toBeCloseTo(-5);
  expect(before.ava - (await balance('ava'))).toBeGreaterThan(0);
});
