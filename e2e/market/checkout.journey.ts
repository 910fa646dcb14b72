/*
 * Drives checkout in a real browser, from a filled cart to a confirmed order, for payment by
 * balance, card, bank transfer and bitcoin. Every test fills the cart of ava through openCart and
 * then works the screens as a buyer would. The sandbox stands behind the screens: it refuses,
 * holds or replaces chosen answers, changes the cart unseen by the page, and reports which
 * requests came in. A refusal or hold therefore has to be set up before the tap that sends the
 * request. Balances and request counts then show whether money moved once, which the screen alone
 * can't prove.
 */
import type { SandboxControls } from '../../sandbox/controls/client.ts';
import { alert, answerAlert, toast, topButton } from '../support/controls.ts';
import type { App } from '../support/driveApp.ts';
import { doubleTap } from '../support/fingers.ts';
import { expect, test } from '../support/fixture.ts';

/**
 * Adds one of each product through the API before the app starts, so the cart screen finds them on
 * its first load. The quantity is added to what the cart already holds; the last cart test counts
 * on this when 2 becomes 5 after a call with 3.
 */
async function openCart(app: App, sandbox: SandboxControls, productIds: number[]) {
  for (const productId of productIds)
    await sandbox.actAs('ava', 'POST', '/market/cart', { productId, total_qty: 1 });
  await app.start();
  await app.open('Yourcart');
}

test('a buyer tidies the cart, types an address and pays once from the balance', async ({
  app,
  page,
  sandbox,
}) => {
  // Both helpers return locators, which search the page again on each use, so they stay valid
  // while rows change or disappear.
  const inItem = (name: RegExp, action: string) =>
    page.getByRole('group', { name }).getByRole('button', { name: action });
  const field = (name: string) => page.getByRole('textbox', { name });
  await openCart(app, sandbox, [501, 505, 507, 519]);

  await inItem(/mug/, 'Increase quantity').click();
  // Four products of one piece each make 4, and one more mug makes 5. The next tap gives 6 with
  // three mugs, where the button has to stop.
  await expect(page.getByText(/^5 ITEMS/)).toBeVisible();
  await inItem(/mug/, 'Increase quantity').click();
  await expect(page.getByText(/^6 ITEMS/)).toBeVisible();
  await expect(inItem(/mug/, 'Increase quantity')).toBeDisabled();
  await inItem(/plant/, 'Save for later').click();
  await inItem(/coffee/, 'Remove')
    .last()
    .click();
  // The rows have Remove buttons too, so the search is limited to the dialog that asks for
  // confirmation.
  await page.getByRole('dialog').getByRole('button', { name: 'Remove' }).click();
  // From 6, one plant is saved for later and one coffee is removed, which leaves 4.
  await expect(page.getByText(/^4 ITEMS/)).toBeVisible();
  // The spaces around the note are deliberate: the checkout request below must carry it trimmed.
  await field('Note for the seller').fill(' Ring twice ');
  await topButton(page, 'Checkout').click();

  // The last name is only an initial, so the first attempt to continue must be refused with a
  // message about the surname.
  const typed = {
    'First name': 'Ava',
    'Last name': 'M.',
    'Street and number': '1 Kamo',
    City: 'Kyoto',
    'ZIP code': '600',
    'Phone number': '123 456',
  };
  for (const [name, text] of Object.entries(typed)) await field(name).fill(text);
  await topButton(page, 'Continue to payment').click();
  await expect(page.getByText('Enter your full surname, not just the initial')).toBeVisible();
  await field('Last name').fill('Mori');
  await topButton(page, 'Country').click();
  await topButton(page, 'Japan').click();
  await topButton(page, 'Region').click();
  await topButton(page, '京都府').click();
  await topButton(page, 'Continue to payment').click();
  await expect(page.getByText("Some items can't be shipped to this address.")).toBeVisible();
  // A refused address must not wipe the form. Choosing the saved address afterwards is what lets
  // the checkout go on.
  await expect(field('City')).toHaveValue('Kyoto');
  await page.getByRole('radio', { name: /Via Solferino/ }).click();
  await topButton(page, 'Continue to payment').click();

  await page.getByRole('radio', { name: /Express Worldwide/ }).click();
  // Only the next order request is refused. The buyer can then confirm again from the same sheet,
  // and that second request goes through.
  await sandbox.fail('POST /market/order', { status: 400, code: 'PROMO_CODE_ALREADY_USED' });
  await doubleTap(topButton(page, /^Pay [\d.]+ rAVUD$/));
  await topButton(page, 'Confirm and pay').click();
  await expect(page.getByText('You have already used this code.')).toBeVisible();
  await topButton(page, 'Confirm and pay').dblclick();

  await expect(page.getByText('You paid 113.76 rAVUD')).toBeVisible();
  // One refused order and one paid order make 2. A third request would mean that the double click
  // on the confirm button had ordered twice.
  await expect.poll(() => sandbox.requests('POST /market/order')).toHaveLength(2);
  // An array in toMatchObject must also agree in length, so this proves a single checkout request,
  // and the empty cartdata below proves an empty cart.
  await expect
    .poll(() => sandbox.requests('PUT cart/checkout'))
    .toMatchObject([{ body: { specialInstruction: 'Ring twice' } }]);
  await expect.poll(() => sandbox.actAs('ava', 'GET', '/market/cart')).toMatchObject({ cartdata: [] });
  // 134.74 left and 113.76 paid add up to 248.50. Had the order been charged twice, only 20.98
  // would remain.
  await expect
    .poll(() => sandbox.actAs('ava', 'GET', '/api/wallet-offline/balances'))
    .toMatchObject({
      data: { rAVUD: 134.74 },
    });

  // Going back after paying must show the confirmed order on the checkout route and not a form
  // that could be paid again.
  await app.back();
  await app.expectRoute('Checkout');
  await expect(page.getByText('Order confirmed', { exact: true })).toBeVisible();
});

test('an e-book is paid on the hosted card page, and only on the provider’s host', async ({
  app,
  page,
  sandbox,
}) => {
  // The card page is requested over https from the local machine. This fetches the same address
  // over http and hands the answer to the browser, and it has to be in place before the frame
  // loads.
  await page.route('https://127.0.0.1:*/**', async (route) =>
    route.fulfill({ response: await route.fetch({ url: route.request().url().replace('https:', 'http:') }) }),
  );
  // The configuration is replaced for the whole test, but the session with a foreign host is given
  // once. The first tap on the card button must therefore fail, and the second gets a session that
  // can be paid.
  await sandbox.answer('stripe-pay/config', { available: true }, { times: Infinity });
  await sandbox.answer('POST stripe-pay/sessions', { code: 'X', url: 'https://elsewhere.example/pay' });
  await openCart(app, sandbox, [523]);
  await topButton(page, 'Checkout').click();
  await page.getByLabel('Corvanta discount code').fill('friday10');
  await doubleTap(topButton(page, 'Apply'));
  await expect(page.getByText(/^Code applied/)).toBeVisible();

  await topButton(page, /^Pay by card/).click();
  await expect(page.getByText("Payment couldn't start. Please try again.")).toBeVisible();
  // What is answered sooner than anybody can read it is said again.
  await expect(async () => {
    await answerAlert(page, 'OK');
    // Each pass answers one alert and gives it half a second to go. If it comes back, toPass runs
    // the block again.
    await expect(alert(page)).toBeHidden({ timeout: 500 });
  }).toPass();
  await topButton(page, /^Pay by card/).click();
  // The status request is held before the buyer returns from the card page, so that the checking
  // message stays long enough to be seen.
  const release = await sandbox.hold('GET stripe-pay/sessions/:code');
  const hostedPage = page.frameLocator('iframe');
  await hostedPage.getByRole('link', { name: 'Pay' }).click();
  await hostedPage.getByRole('link', { name: 'Back to Corvanta' }).click();
  await expect(page.getByText('Checking your payment…')).toBeVisible();
  await release();
  await expect(page.getByText('Paid', { exact: true })).toBeVisible();
  await topButton(page, 'Done').click();
  await expect(topButton(page, 'See my orders')).toBeVisible();
});

test('a card payment that only reached the balance confirms no order', async ({ app, page, sandbox }) => {
  await openCart(app, sandbox, [523]);
  await topButton(page, 'Checkout').click();
  await topButton(page, /^Pay by card/).click();
  // Waits until the card screen is open, because the order placed next has to empty the cart
  // behind it.
  await expect(page.getByRole('link', { name: 'Terms & conditions' })).toBeVisible();
  // This order takes the cart's content, so the card payment that follows finds nothing left to
  // buy and its amount goes to the balance.
  await sandbox.actAs('ava', 'POST', '/market/order', { payWith: 'QVR' });
  await topButton(page, /^Pay €/).click();
  await topButton(page, 'Pay').click();

  await expect(page.getByText(/the amount is on your Corvanta balance/)).toBeVisible();
  await topButton(page, 'Done').click();
  await expect(page.getByText('Your cart is empty or already paid.')).toBeVisible();
  // An absent text counts as hidden at once, so this check means something only after the empty
  // cart message has appeared.
  await expect(page.getByText('Order confirmed')).toBeHidden();
});

test('an open bank transfer holds back a second payment, also on a later visit', async ({
  app,
  page,
  sandbox,
}) => {
  const pay = topButton(page, /^Pay [\d.]+ rAVUD$/);
  await openCart(app, sandbox, [523]);
  await topButton(page, 'Checkout').click();
  await topButton(page, /^Bank transfer/).click();
  await topButton(page, 'Continue').click();
  await topButton(page, /made the transfer/).click();
  await expect(page.getByText(/paying now means paying twice/)).toBeVisible();
  await expect(pay).toBeHidden();

  // Launching again drops what the page kept in memory, so the warning has to be found anew for a
  // transfer that is still open.
  await app.launch();
  await app.open('Yourcart');
  await topButton(page, 'Checkout').click();
  await expect(page.getByText(/paying now means paying twice/)).toBeVisible();
  await expect(topButton(page, /^Pay by card/)).toBeDisabled();
  await topButton(page, 'Pay anyway').click();
  await expect(pay).toBeEnabled();

  // Opens a second transfer next to the first, which is why the loop below has two to cancel.
  await topButton(page, /^Bank transfer/).click();
  await topButton(page, 'Continue').click();
  await topButton(page, 'My bank transfers').click();
  for (let open = 2; open > 0; open -= 1) {
    await topButton(page, 'Cancel transfer').click();
    await answerAlert(page, 'Cancel transfer');
    // With open at 2 one transfer must read as cancelled, and with open at 1 both must. Waiting
    // for the count keeps the next round from tapping before the list has changed.
    await expect(page.getByText('Cancelled', { exact: true })).toHaveCount(3 - open);
  }
  await app.back();
  await expect(pay).toBeEnabled();
});

test('an order paid in bitcoin is confirmed, and no longer offers to be paid', async ({
  app,
  page,
  sandbox,
}) => {
  await openCart(app, sandbox, [523]);
  await topButton(page, 'Checkout').click();
  await topButton(page, /^Bitcoin/).click();
  await page
    .getByRole('alertdialog')
    .getByRole('button', { name: /Lightning/ })
    .click();
  // The timer shows that the payment is waiting, so the credited state set next has a payment to
  // act on.
  await expect(page.getByRole('timer')).toBeVisible();
  await sandbox.run('btc/state', { state: 'credited' });
  await expect(page.getByText('Your purchase is confirmed.')).toBeVisible();
  await topButton(page, 'Done').click();

  await expect(page.getByText('Order confirmed')).toBeVisible();
  await expect(topButton(page, /^Pay [\d.]+ rAVUD$/)).toBeHidden();
});

test('the cart and the price are those of the moment of paying', async ({ app, page, sandbox }) => {
  const balance = async () =>
    (await sandbox.read<Record<string, number>>('ledger/balances', { username: 'ava' })).rAVUD!;
  // Increase quantity depends on this route. While it is held, Checkout must stay disabled, or the
  // buyer could go on with the old quantity.
  const steppers = 'DELETE /market/cart';
  await openCart(app, sandbox, [523]);

  const release = await sandbox.hold(steppers);
  await topButton(page, 'Increase quantity').click();
  await expect(topButton(page, 'Checkout')).toBeDisabled();
  await release();
  await topButton(page, 'Checkout').click();
  await expect(page.getByText(/QTY 2/)).toBeVisible();

  // Leaves the checkout and returns to it, with 3 pieces added in between. The page must load the
  // cart again on return: 2 and 3 make 5.
  await app.open('ProductDetails', { data: { id: 523 } });
  await sandbox.actAs('ava', 'POST', '/market/cart', { productId: 523, total_qty: 3 });
  await app.back();
  await expect(page.getByText(/QTY 5/)).toBeVisible();

  // This time the page stays open and still shows 5 while the cart holds 6. The first confirmation
  // must be refused, show the new quantity and leave the paying to a second one.
  await sandbox.actAs('ava', 'POST', '/market/cart', { productId: 523, total_qty: 1 });
  const before = await balance();
  await topButton(page, /^Pay [\d.]+ rAVUD$/).click();
  await topButton(page, 'Confirm and pay').click();
  await expect(toast(page, 'Your cart has changed')).toBeVisible();
  await expect(page.getByText(/QTY 6/)).toBeVisible();
  await topButton(page, /^Pay [\d.]+ rAVUD$/).click();
  await topButton(page, 'Confirm and pay').click();
  const paid = await page.getByText(/You paid/).textContent();
  // The balance was read before the refused attempt, so the difference also proves that the
  // refusal took nothing. If no amount is found, the result is NaN and the check fails.
  expect(before - (await balance())).toBeCloseTo(Number(/[\d.]+/.exec(paid ?? '')?.[0]));
});

test('a card payment still being booked holds back a second one, and then confirms the order', async ({
  app,
  page,
  sandbox,
}) => {
  await openCart(app, sandbox, [523]);
  await topButton(page, 'Checkout').click();
  await topButton(page, /^Pay by card/).click();
  // Holding the status keeps the payment unbooked after the buyer has closed the card sheet, which
  // is the moment when a second payment must be blocked.
  const release = await sandbox.hold('GET stripe-pay/sessions/:code');
  await topButton(page, /^Pay €/).click();
  await topButton(page, 'Pay').click();
  await topButton(page, 'Done').click();
  await expect(page.getByText(/paying now means paying twice/)).toBeVisible();
  await expect(topButton(page, /^Pay by card/)).toBeDisabled();

  await release();
  await expect(page.getByText('Payment received. Your order is confirmed.')).toBeVisible();
  await topButton(page, 'Done').click();
  await expect(topButton(page, 'See my orders')).toBeVisible();
});
