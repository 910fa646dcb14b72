/*
 * Plays purchases in the product sheet against a sandbox server, above all those where a payment's
 * outcome is unclear. The main rule is that one purchase is paid once, through lost answers,
 * restarts, account changes and a switch between means of payment. The setup opens the sheet at
 * its payment step before each test. Tests then disturb a call, press on as a buyer would, and
 * read the recorded pay calls: the order's id is part of the path, so equal paths mean the same
 * order and different paths a new one.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit';

import { loadAppConfig } from '@/config/loadAppConfig';
import { settleTerms } from '@/core/payment/unsettledTerms';
import { notifyAccountChange } from '@/lib/accountChange';
import { device } from '@/testing/device';
import { inHaste } from '@/testing/inHaste';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { ProductSheet } from './ProductSheet';

const sandbox = setUpSandbox();

/**
 * Asks for an amount after the word, so it does not match "Pay anyway".
 */
const PAY = /^Pay [\d.,]+ /;
const PAY_CALL = 'POST shopify-catalog/orders/:id/pay';

const answerAlert = (text: string) => act(async () => device.alerts.press(text));

/**
 * Waits for the requests that the payment step sends, so that the next press finds it loaded.
 */
async function buy() {
  await press('Buy with Corvanta');
  await settle(sandbox);
}

async function openAndBuy() {
  const sheet = <ProductSheet id="trend-candle" country="IT" onClose={jest.fn()} onOpenCart={jest.fn()} />;
  await render(sheet, { wrapper: onScreen });
  await settle(sandbox);
  await buy();
}

// Account and configuration come first, because the sheet begins to load as soon as it is drawn.
beforeEach(async () => {
  await signInAs(sandbox);
  await loadAppConfig();
  await openAndBuy();
});

const ORDERS_CALL = 'GET shopify-catalog/orders';
const MY_ADDRESSES = '/market/shipment/my-addresses';

/** All that the app knew without its storage. */
const restart = async () => settleTerms(['partner-order', 'trend-candle', 'trend-candle']);

/**
 * Expects the payment to end in exactly one alert, so the caller has to disturb the pay call or
 * the orders beforehand.
 */
async function payInVain() {
  await press(PAY);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await answerAlert('OK');
  await settle(sandbox);
}

it('pays an order again of which nobody can tell, and only then offers a new one', async () => {
  await press('Increase quantity');
  await settle(sandbox);
  // The order is paid, but the answer gets lost and three failed reads of the orders keep the app
  // from learning it.
  await sandbox.lose(PAY_CALL);
  await sandbox.fail(ORDERS_CALL, { times: 3 });
  await payInVain();
  await press('Close');
  await waitFor(() => expect(screen.queryByText('Ship to')).toBeNull());

  await buy();
  // The quantity changes again, yet the open order has to be settled first. The equal paths below
  // prove that no second order was made.
  await press('Increase quantity');
  await press(PAY);
  expect(await screen.findByText('Paid!')).toBeTruthy();
  const [first, again] = await sandbox.requests(PAY_CALL);
  expect(again?.path).toBe(first?.path);

  await press('Done');
  await waitFor(() => expect(screen.queryByText('Paid!')).toBeNull());
  // With the first order settled, the same product can be bought anew.
  await buy();
  expect(screen.getByRole('button', { name: PAY })).toBeTruthy();
});

it('ships to the address that it has shown, whatever another phone adds meanwhile', async () => {
  const { data } = await sandbox.actAs<{ data: object[] }>('ava', 'GET', MY_ADDRESSES);
  // A copy of the first address with another street, saved for the same account from outside the
  // app.
  await sandbox.actAs('ava', 'POST', MY_ADDRESSES, { ...data[0], address: 'Via Nuova 9' });
  await sandbox.drop(PAY_CALL);
  await payInVain();
  // The new address is listed by now, but the choice stays on the one the buyer saw when pressing
  // Pay.
  expect(screen.getByRole('radio', { name: /Via Nuova/ })).not.toBeChecked();
  expect(screen.getByRole('radio', { name: /Via Solferino/ })).toBeChecked();
});

it('learns from the orders what became of a payment without an answer', async () => {
  // A dropped call pays nothing, and the orders can be read and say so. A changed quantity may
  // therefore lead to a new order.
  await sandbox.drop(PAY_CALL);
  await payInVain();
  await press('Increase quantity');
  await settle(sandbox);
  // This time the server does pay and only the answer is missing. The orders tell of it, so no
  // alert opens.
  await sandbox.lose(PAY_CALL);
  await press(PAY);
  expect(await screen.findByText('Paid!')).toBeTruthy();
  expect(device.alerts.open).toEqual([]);
  const [first, next] = await sandbox.requests(PAY_CALL);
  expect(next?.path).not.toBe(first?.path);
});

it('pays the same order again while a slow server may still come to it', async () => {
  // The call is held, neither refused nor answered, so the app gives up waiting while the server
  // may still pay.
  const release = await sandbox.hold(PAY_CALL);
  await inHaste(payInVain);
  await press(PAY);
  await release();
  expect(await screen.findByText('Paid!')).toBeTruthy();
  const [first, ...others] = await sandbox.requests(PAY_CALL);
  // Exactly one further call, and for the same order.
  expect(others.map(({ path }) => path)).toEqual([first?.path]);
});

it('sells nothing a second time to who starts the app again after a lost answer', async () => {
  await sandbox.lose(PAY_CALL);
  // The failing reads leave the payment open until the restart, after which the orders can be read
  // again.
  await sandbox.fail(ORDERS_CALL, { times: 2 });
  await payInVain();
  await act(restart);
  await settle(sandbox);
  await press(PAY);
  expect(await screen.findByText('Paid!')).toBeTruthy();
  // The press after the restart found the paid order and sent no second payment.
  expect(await sandbox.requests(PAY_CALL)).toHaveLength(1);

  await press('Done');
  await waitFor(() => expect(screen.queryByText('Paid!')).toBeNull());
  await buy();
  await press(PAY);
  expect(await screen.findByText('Paid!')).toBeTruthy();
  // A purchase begun after "Done" is a new one, so here a second payment is right.
  expect(await sandbox.requests(PAY_CALL)).toHaveLength(2);
});

// Each row names a way of leaving and the function that does it. Either way the app loses what it
// held in memory while the first payment is still under way.
it.each([
  ['starts the app again', restart],
  ['was at another account', async () => notifyAccountChange()],
])('pays one order for who %s while a slow server may still come to it', async (_, leave) => {
  const release = await sandbox.hold(PAY_CALL);
  await inHaste(payInVain);
  await act(leave);
  await press('Close');
  await waitFor(() => expect(screen.queryByText('Ship to')).toBeNull());
  await buy();
  await press(PAY);
  // Gives the second press time to act while the server still holds the first call.
  await delay(1000);
  await release();
  expect(await screen.findByText('Paid!', {}, { timeout: 5000 })).toBeTruthy();
  const paths = (await sandbox.requests(PAY_CALL)).map(({ path }) => path);
  // How many calls were sent does not matter, as long as all of them name one order.
  expect(new Set(paths).size).toBe(1);
});

it('sells nothing a second time while the first order is still being paid', async () => {
  await sandbox.lose(PAY_CALL);
  await sandbox.fail(ORDERS_CALL, { times: 2 });
  await payInVain();
  const [lost] = await sandbox.requests(PAY_CALL);
  await act(restart);
  await settle(sandbox);
  // Reports the first order as still being paid. Its id is the last part but one of the path: from
  // "orders/42/pay" it takes "42".
  await sandbox.answer(ORDERS_CALL, [{ id: lost!.path.split('/').at(-2), status: 'PAYING' }]);
  await press(PAY);
  expect(await screen.findByText(/this may have gone through/)).toBeTruthy();
  // An order in this state brings up a warning, and no further payment is sent.
  expect(await sandbox.requests(PAY_CALL)).toHaveLength(1);
});

it('never says that an order is paid which was cancelled after a lost answer', async () => {
  await sandbox.lose(PAY_CALL);
  await sandbox.fail(ORDERS_CALL, { times: 2 });
  await payInVain();
  const [lost] = await sandbox.requests(PAY_CALL);
  // Swapping the end of the path, "pay" for "cancel", cancels the very order whose answer was
  // lost.
  await sandbox.actAs('ava', 'POST', lost!.path.replace(/pay$/, 'cancel'));
  await press(PAY);
  await settle(sandbox);
  expect(screen.getByText(/returned to your Corvanta balance/)).toBeTruthy();
  // The order was paid once, so the app must look at how it stands now and not merely at whether a
  // payment went through.
  expect(screen.queryByText('Paid!')).toBeNull();
});

it('tells of a bitcoin payment that arrives after its details were put away', async () => {
  await press(/^Bitcoin/);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  // Looks the button up by part of its label and presses it by its full text.
  await answerAlert(device.alerts.open[0]!.buttons!.find(({ text }) => /Lightning/.test(text ?? ''))!.text!);
  await fireEvent.press(await screen.findByRole('button', { name: 'Done' }));
  await settle(sandbox);
  // The bitcoin payment may still arrive, so paying from the balance takes an extra step.
  expect(screen.getByRole('button', { name: 'Pay anyway' })).toBeTruthy();
  // Nothing is pressed after this: the arrival alone has to bring up "Paid!".
  await sandbox.settle('ava', 'The payment arrives');
  expect(await screen.findByText('Paid!')).toBeTruthy();
});

// Each row gives the means of payment, its button, the answer to the alert and the sandbox event
// by which the money arrives.
it.each([
  ['bitcoin', /^Bitcoin/, 'Lightning (instant)', 'The payment arrives'],
  ['a transfer', /^Bank transfer/, 'Continue', 'The money arrives'],
])(
  'sells nothing a second time where the app ended while the member paid by %s',
  async (_, way, go, arrival) => {
    await press(way);
    await waitFor(() => expect(device.alerts.open).toHaveLength(1));
    await answerAlert(go);
    await settle(sandbox);
    // The sheet is gone and the account change announced before the money arrives, so no open
    // screen can notice it.
    await screen.unmount();
    await act(async () => notifyAccountChange());
    await sandbox.settle('ava', arrival);

    await openAndBuy();
    await press(PAY);
    expect(await screen.findByText('Paid!')).toBeTruthy();
    // Pay was pressed, yet no balance payment went out: the order paid by other means was found
    // first.
    expect(await sandbox.requests(PAY_CALL)).toEqual([]);
  },
);

it('sells nothing a second time where the balance paid after all for what was begun in bitcoin', async () => {
  await press(/^Bitcoin/);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await answerAlert('Lightning (instant)');
  await fireEvent.press(await screen.findByRole('button', { name: 'Done' }));
  await settle(sandbox);
  // Brings back the Pay button, which is withheld while the bitcoin payment is open.
  await press('Pay anyway');
  const release = await sandbox.hold(PAY_CALL);
  await inHaste(payInVain);
  await act(restart);
  await press('Close');
  await waitFor(() => expect(screen.queryByText('Ship to')).toBeNull());
  await settle(sandbox);
  await buy();
  // Needed a second time, because the open bitcoin payment outlives the restart.
  await press('Pay anyway');
  await press(PAY);
  await delay(1000);
  await release();
  expect(await screen.findByText('Paid!', {}, { timeout: 5000 })).toBeTruthy();
  const paths = (await sandbox.requests(PAY_CALL)).map(({ path }) => path);
  // The balance is asked for one order alone, before and after the restart.
  expect(new Set(paths).size).toBe(1);
});

it('sells the same again to who has paid the first in bitcoin', async () => {
  await press(/^Bitcoin/);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await answerAlert(device.alerts.open[0]!.buttons!.find(({ text }) => /Lightning/.test(text ?? ''))!.text!);
  await fireEvent.press(await screen.findByRole('button', { name: 'Done' }));
  await settle(sandbox);
  await press('Close');
  await waitFor(() => expect(screen.queryByText('Ship to')).toBeNull());
  // The money arrives while the sheet is closed, so on reopening the first purchase is complete
  // and Pay is offered without a warning.
  await sandbox.settle('ava', 'The payment arrives');
  await buy();
  await press(PAY);
  expect(await screen.findByText('Paid!')).toBeTruthy();
  // The single balance payment belongs to the second purchase, since the first was paid in
  // bitcoin.
  expect(await sandbox.requests(PAY_CALL)).toHaveLength(1);
});

it('puts one piece into the cart for a double tap, also where one is there', async () => {
  // Each tap carries its own time, which tells a double tap from two separate ones whatever the
  // speed of the test.
  const tap = (timestamp: number) =>
    fireEvent.press(screen.getByRole('button', { name: 'Add to cart' }), {
      nativeEvent: { pageX: 200, pageY: 700, timestamp },
    });
  await tap(1000);
  await screen.findByText('In your cart: 1');
  await tap(2000);
  await screen.findByText('In your cart: 2');
  // Comes 200 ms after the tap before and counts as its double, while the one at 3000 counts
  // again. Four taps thus make three pieces.
  await tap(2200);
  await tap(3000);
  await screen.findByText('In your cart: 3');
});

it('offers to ask again for addresses and prices that did not load', async () => {
  await press('Close');
  await waitFor(() => expect(screen.queryByText('Ship to')).toBeNull());
  // Addresses and prices fail separately, so "Try again" has to be pressed once for each before
  // Pay appears.
  await sandbox.fail('GET shipment/my-addresses');
  await sandbox.fail('POST shopify-catalog/orders/quote');
  await buy();
  await press('Try again');
  await settle(sandbox);
  await press('Try again');
  expect(await screen.findByRole('button', { name: PAY })).toBeTruthy();
});

it('changes nothing that a bank order is being made for, and warns of paying beside it', async () => {
  // Keeps the bank order in the making while the quantity and Pay are pressed.
  const release = await sandbox.hold('POST bank-orders/shopify');
  await press(/^Bank transfer/);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await answerAlert('Continue');
  await press('Increase quantity');
  await press(PAY);
  await release();
  await settle(sandbox);
  // The one request dates from opening the payment step. A change of quantity would have asked for
  // a second quote.
  expect(await sandbox.requests('POST shopify-catalog/orders/quote')).toHaveLength(1);
  expect(await sandbox.requests(PAY_CALL)).toEqual([]);

  await press('Close');
  await waitFor(() => expect(screen.queryByText('Ship to')).toBeNull());
  await buy();
  // The bank order stays open after the sheet is closed, so Pay is withheld until the buyer
  // insists.
  expect(screen.queryByRole('button', { name: PAY })).toBeNull();
  await press('Pay anyway');
  expect(screen.getByRole('button', { name: PAY })).toBeTruthy();
});

it('sends nobody to top up what the order cannot be paid with', async () => {
  const amounts = { QVR: 900_000, USDC: 10 };
  await sandbox.answer('POST shopify-catalog/orders/quote', { id: 'q', status: 'QUOTED', amounts });
  // A new quantity asks for a new quote, and that is how the prepared amounts reach the sheet.
  await press('Increase quantity');
  await settle(sandbox);
  expect(screen.getByText('Top up ›')).toBeTruthy();
  expect(screen.queryByText('Buy a gift card ›')).toBeNull();
});

it('can be paid with what has arrived while the buyer was in another app', async () => {
  await press('Close');
  await waitFor(() => expect(screen.queryByText('Ship to')).toBeNull());
  // Both balances are emptied while the payment step is closed, so it reopens with nothing to pay
  // from.
  for (const token of ['vCVQ', 'rAVUD']) await sandbox.run('ledger/balance', { token, amount: 0 });
  await buy();
  expect(screen.getByRole('button', { name: PAY })).toBeDisabled();
  // The balance grows while the app is in the background. Coming back has to load it again, since
  // nothing is pressed to ask for it.
  await act(async () => device.app.setState('background'));
  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 500 });
  await act(async () => device.app.setState('active'));
  await settle(sandbox);
  await press(/^Pay [\d.]+ rAVUD/);
  expect(await screen.findByText('Paid!')).toBeTruthy();
});

it('no longer says that the balance is too low once it has been topped up', async () => {
  // Lowered behind the sheet's back: the button still goes by the old balance, so the shortage
  // shows only after the press.
  await sandbox.run('ledger/balance', { token: 'vCVQ', amount: 1 });
  await press(PAY);
  await screen.findByText('Not enough Corvanta balance.');
  await settle(sandbox);
  await act(async () => device.app.setState('background'));
  await sandbox.run('ledger/balance', { token: 'vCVQ', amount: 900_000 });
  await act(async () => device.app.setState('active'));
  await settle(sandbox);
  expect(screen.getByRole('button', { name: PAY })).toBeEnabled();
  // The message belongs to the old balance and has to go along with it, or it would contradict the
  // enabled button.
  expect(screen.queryByText('Not enough Corvanta balance.')).toBeNull();
});

it('offers nothing else under the finger where the balance that was pressed is spent by now', async () => {
  await sandbox.run('ledger/balance', { token: 'vCVQ', amount: 1 });
  await press(/^Pay [\d.,]+ vCVQ/);
  await settle(sandbox);
  expect(screen.getByText('Not enough Corvanta balance.')).toBeOnTheScreen();
  // The button still names the balance that was pressed. Had it moved on to the other one, a
  // second tap in the same place would spend money the buyer did not choose.
  expect(screen.getByRole('button', { name: PAY })).toHaveAccessibleName(/vCVQ$/);
  // Only this choice of the buyer switches the payment to the other balance.
  await fireEvent.press(screen.getByRole('radio', { name: /rAVUD/ }));
  await press(/^Pay [\d.,]+ rAVUD/);
  expect(await screen.findByText('Paid!')).toBeTruthy();
});
