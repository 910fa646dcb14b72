import { alert, answerAlert, button, field, tap, toast, topButton } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

test('a bought mug is received, its store and the mug are rated, and another order is cancelled', async ({
  app,
  page,
  sandbox,
}) => {
  for (const productId of [501, 512])
    await sandbox.actAs('ava', 'POST', '/market/cart', { productId, total_qty: 1 });
  await sandbox.actAs('ava', 'POST', '/market/order', { payWith: 'USDC', addressId: 1 });
  await sandbox.settle('ava', 'The seller ships it');
  await app.start();
  await app.open('OrderComplete', { paid: 45, payWith: 'rAVUD' });
  await tap(page, 'See my orders');

  const search = page.getByRole('searchbox');
  await search.fill('Leaf & Loam');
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

  await tap(page, '★ Rate', 'Submit');
  await expect(toast(page, 'Choose from 1 to 5 stars')).toBeVisible();
  await tap(page, '5/5');
  await field(page, 'Description').fill('Smells of a forest');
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
  await topButton(page, 'Cancel order').click();
  await expect(toast(page, 'Order cancelled.')).toBeVisible();
  await tap(page, 'Buy again');
  await app.expectRoute('Yourcart');
  await expect(page.getByText('Stoneware mug').last()).toBeVisible();
});

test('a mug is shipped by its seller, received, sent back and refunded once', async ({
  app,
  otherApp,
  page,
  sandbox,
}) => {
  const balance = async () => {
    const { data } = (await sandbox.actAs('ava', 'GET', '/api/wallet-offline/balances')) as {
      data: { rAVUD: number };
    };
    return data.rAVUD;
  };
  await sandbox.actAs('ava', 'POST', '/market/cart', { productId: 501, total_qty: 1 });
  await sandbox.actAs('ava', 'POST', '/market/order', { payWith: 'USDC', addressId: 1 });
  const before = await balance();

  const seller = otherApp.page;
  await otherApp.start({ member: 'sofia' });
  await otherApp.open('Orders');
  await seller.getByRole('button', { name: /@ava/ }).first().click();
  await tap(seller, 'Fulfil');
  await field(seller, 'Courier').fill('GLS');
  await field(seller, 'Tracking number').fill('GLS42');
  await tap(seller, 'Mark as shipped');
  await otherApp.expectRoute('Orders');

  await app.start();
  await app.open('MyOrder');
  await page.getByRole('searchbox').fill('Stoneware mug');
  await button(page, 'Track').first().click();
  await expect(page.getByText('GLS42')).toBeVisible();
  await app.back();
  await button(page, 'Received').first().click();
  await expect(page.getByText('How was Terra Ceramics?')).toBeVisible();
  await app.back();
  await page.getByRole('button', { name: 'Refund', exact: true }).first().click();
  await page.getByRole('radio', { name: 'The product is damaged' }).click();
  await tap(page, 'Send request', 'My refunds');
  await expect(page.getByText('The seller is reviewing your request.').first()).toBeVisible();

  await otherApp.open('RequestedRefund');
  await seller.getByRole('tab', { name: 'Requested' }).click();
  await seller
    .getByRole('button', { name: /Stoneware mug/ })
    .first()
    .click();
  await tap(seller, 'Accept the refund');
  await field(seller, 'Message').fill('Sorry! Please send it back.');
  await tap(seller, 'Done');
  await otherApp.expectRoute('RequestedRefund');

  await app.open('MyOrder');
  await app.open('refundedProducts');
  await button(page, 'Add return tracking').first().click();
  await tap(page, 'Save tracking');
  await expect(toast(page, 'Add the courier and the tracking number')).toBeVisible();
  await field(page, 'Courier').fill('BRT');
  await field(page, 'Tracking number').fill('BRT42');
  await tap(page, 'Save tracking');
  await expect(toast(page, 'Return tracking saved')).toBeVisible();

  await seller.getByRole('tab', { name: 'Accepted' }).click();
  await seller
    .getByRole('button', { name: /Stoneware mug/ })
    .first()
    .click();
  await tap(seller, 'View the return parcel');
  await expect(seller.getByText('BRT42')).toBeVisible();
  await otherApp.back();
  await tap(seller, 'I have received the item');
  await otherApp.expectRoute('RequestedRefund');
  expect((await balance()) - before).toBeCloseTo(25.92, 2);

  await app.open('MyOrder');
  await expect(page.getByText(/REFUND COMPLETED/).first()).toBeVisible();
});
