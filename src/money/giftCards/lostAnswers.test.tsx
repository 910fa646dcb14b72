/*
 * Checks what the gift-card screens say and do when the answer to a purchase, gift, link or claim
 * goes missing, comes late or is a refusal. The tests arm the sandbox first, then press through
 * the real components, and compare toasts, alerts and the service's own records. The sandbox's
 * lose lets the service do the work and withholds the answer, drop leaves the work undone, and
 * loseForGood also spoils the look that would have cleared the matter up. Several tests repeat an
 * action afterwards, because the repeat is where a double sale or a wrong name would show.
 */
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { bumpAccountEpoch } from '@/core/session/accountEpoch';
import { MINUTE_MS } from '@/lib/durations';
import { BankOrders } from '@/money/payments/bank/BankOrders';
import { device } from '@/testing/device';
import { hurryIntervals } from '@/testing/hurryIntervals';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { GiftCards } from './GiftCards';
import { SendSheet } from './mine/SendSheet';
import { ShareSheet } from './mine/ShareSheet';
import { GiftCardsScreen } from './store/GiftCardsScreen';

const sandbox = setUpSandbox();

/**
 * Waits for the button to turn up but does not settle afterwards, so a test can step in while the
 * request is still under way.
 */
const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));

const BUY = 'POST giftcards/products/:id/buy-balance';

/**
 * Needs an open product sheet. The settle after the first press lets the price be asked for and
 * the confirming alert open, without which there would be no Pay to press.
 */
async function payFromBalance() {
  // The sheet before it has slid away by now.
  await settle(sandbox);
  await press(/^Pay with Zwiventa balance/);
  await settle(sandbox);
  await act(async () => device.alerts.press('Pay'));
  await settle(sandbox);
}

// The last column counts the cards that two payments give. Switching to vCVQ in the same sheet
// repeats the first purchase, so 1 card is added; cancelling and opening the product again starts
// a new purchase, so 2 are.
it.each([
  ['one card to whoever pays again from the other balance', ['vCVQ'], 1],
  [
    'another card to whoever has left the first, and asks for its price anew',
    ['Cancel', 'Gift card €50,00'],
    2,
  ],
])('after a lost answer, sells %s', async (_who, steps, sold) => {
  await signInAs(sandbox);
  const { cards } = await GiftCards.mine();
  await render(<GiftCardsScreen />, { wrapper: onScreen });
  await settle(sandbox);
  await press('Gift card €50,00');
  // The card is sold although the app hears nothing, so the count at the end includes this first
  // payment.
  await sandbox.lose(BUY);
  await payFromBalance();
  await act(async () => device.alerts.press('OK'));
  // Each step is matched by the beginning of the button's name, because the token buttons carry
  // more text after the token.
  for (const step of steps) await press(new RegExp(`^${step}`));
  await payFromBalance();
  // The card listed at €50,00 is worth €55,00 once it is sold, hence the different amount.
  expect(screen.getByText('Your €55,00 gift card is ready')).toBeOnTheScreen();
  expect((await GiftCards.mine()).cards).toHaveLength(cards.length + sold);
});

const ORDER = 'POST giftcards/products/:id/bank-order';
/**
 * Passed uncalled to loseForGood, which makes the first try itself; the test calls it again for
 * the next one.
 */
const order = () => press('Pay by bank transfer (EUR)');

// In the first row the only try loses its answer, and the app finds the order by looking. In the
// second row that look fails as well, so an alert has to be dismissed before the next try can find
// the order.
it.each([
  ['at once', () => sandbox.lose(ORDER)],
  [
    'at the next try where nobody could look for it',
    async () => {
      await loseForGood(sandbox, ORDER, 'GET bank-orders', order);
      await waitFor(() => expect(device.alerts.open).toHaveLength(1));
      await act(async () => device.alerts.press('OK'));
    },
  ],
])('shows the bank transfer for a card although the answer was lost, %s', async (_when, lose) => {
  await signInAs(sandbox);
  await render(<GiftCardsScreen />, { wrapper: onScreen });
  await settle(sandbox);
  await press('Gift card €50,00');
  await lose();
  await order();
  await settle(sandbox);
  const { orders } = await BankOrders.mine();
  // The causale ties the transfer on the screen to the order that the service really holds.
  expect(screen.getByText(orders[0]!.causale)).toBeOnTheScreen();
  // One request in both rows: the second try of the second row must find the existing order and
  // not post another.
  expect(await sandbox.requests(ORDER)).toHaveLength(1);
});

// The same code goes out with both failures. Only the 409 may be explained by it; a 500 says
// nothing about the member's transfers and gets the general text.
it.each([
  ['GET bank-orders', 500, 'Corvanta is updating or unreachable. Try again in a minute.'],
  [ORDER, 409, 'You already have 5 transfers waiting. Complete or cancel one first.'],
])('says in words why there is no transfer for a card when %s fails', async (call, status, said) => {
  await signInAs(sandbox);
  await render(<GiftCardsScreen />, { wrapper: onScreen });
  await settle(sandbox);
  await press('Gift card €50,00');
  await sandbox.fail(call, { status, code: 'BANK_ORDER_TOO_MANY_PENDING' });
  await order();
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  expect(device.alerts.open[0]?.message).toBe(said);
});

// The first payment is made but its answer is held across an account switch. Paying again after
// the return must hand over the card already paid for, without a second charge.
it('sells a card once to whoever switched accounts, and never heard how the payment ended', async () => {
  await signInAs(sandbox);
  await render(<GiftCardsScreen />, { wrapper: onScreen });
  await settle(sandbox);
  await press('Gift card €50,00');
  await settle(sandbox);
  await press(/^Pay with Zwiventa balance/);
  await settle(sandbox);
  const release = await sandbox.holdAnswer(BUY);
  await act(async () => device.alerts.press('Pay'));
  // The request has to reach the service before the balances are read. They then include the first
  // charge, and being equal at the end means that there was no second one.
  await waitFor(async () => expect(await sandbox.requests(BUY)).toHaveLength(1));
  const balances = await sandbox.read('ledger/balances', { username: 'ava' });
  // To another account, and back.
  bumpAccountEpoch();
  await act(async () => {
    await signInAs(sandbox);
  });
  // The answer arrives after the account epoch has moved on. The unmount then drops the screen's
  // state, so the next payment can't lean on anything the component remembered.
  await release();
  await screen.unmount();

  await render(<GiftCardsScreen />, { wrapper: onScreen });
  await settle(sandbox);
  await press('Gift card €50,00');
  await payFromBalance();
  expect(screen.getByText('Your €55,00 gift card is ready')).toBeOnTheScreen();
  expect(await sandbox.read('ledger/balances', { username: 'ava' })).toEqual(balances);
});

it('says that a card was paid for whose answer brings nothing', async () => {
  await signInAs(sandbox);
  await render(<GiftCardsScreen />, { wrapper: onScreen });
  await settle(sandbox);
  await press('Gift card €50,00');
  // The payment succeeds with an empty answer, so there is no card to show. The member must still
  // learn that the money has gone, and must not be told of a failure.
  await sandbox.answer(BUY, {});
  await payFromBalance();
  expect(device.toasts).toEqual(['Your payment has gone through.']);
});

it('asks for the price of the moment, which may have moved while the sheet was open', async () => {
  await signInAs(sandbox);
  // The true quote is read before the stub is set, so that its price can be compared with the one
  // in the alert.
  const quote = await GiftCards.quote('2');
  // The stub serves the quote that opens the sheet, which therefore shows 1.00 rAVUD. The press on
  // the pay button asks again and gets the true price, and that one has to stand in the alert.
  await sandbox.answer('GET giftcards/products/:id/quote', {
    data: { ...quote, balancePrices: { rAVUD: 1 } },
  });
  await render(<GiftCardsScreen />, { wrapper: onScreen });
  await settle(sandbox);
  await press('Gift card €50,00');
  await press(/^Pay with Zwiventa balance · 1.00 rAVUD/);
  await settle(sandbox);
  expect(device.alerts.open[0]?.message).toContain(`${quote.balancePrices.rAVUD?.toFixed(2)} rAVUD`);
});

it('asks for no payment in a token that pays no longer', async () => {
  await signInAs(sandbox);
  const quote = await GiftCards.quote('2');
  await render(<GiftCardsScreen />, { wrapper: onScreen });
  await settle(sandbox);
  await press('Gift card €50,00');
  await press(/^vCVQ/);
  // Set after vCVQ was chosen, so the sheet still offers it. The quote asked for at the payment
  // prices rAVUD alone, and the alert has to name that token instead of asking for money.
  await sandbox.answer('GET giftcards/products/:id/quote', {
    data: { ...quote, balancePrices: { rAVUD: 54 } },
  });
  await press(/^Pay with Zwiventa balance/);
  await settle(sandbox);
  expect(device.alerts.open[0]?.message).toBe("Paying in vCVQ isn't available right now. Use rAVUD.");
});

// The app has to find the payment that was begun and show it as waiting, with no alert on the way
// and the product sheet gone at the end.
it('begins one payment in USDC although the answer was lost, and shows it', async () => {
  await signInAs(sandbox);
  await render(<GiftCardsScreen />, { wrapper: onScreen });
  await settle(sandbox);
  await press('Gift card €50,00');
  await sandbox.lose('POST giftcards/products/:id/buy');
  await press('Other method: USDC on Polygon');
  // Hidden elements count as well, because the product sheet may still lie over the waiting
  // payment at this moment.
  const waiting = await screen.findByText('Gift card payment', { includeHiddenElements: true });
  expect(waiting).toBeOnTheScreen();
  await settle(sandbox);
  expect(device.alerts.open).toEqual([]);
  await waitFor(() => expect(screen.queryByRole('button', { name: /^Other method/ })).toBeNull());
});

it('says that a card has gone to a member although the answer was lost', async () => {
  await signInAs(sandbox);
  const { cards } = await GiftCards.mine();
  await render(<SendSheet card={cards[0]} onClose={jest.fn()} onSent={jest.fn()} />, { wrapper: onScreen });
  await userEvent.type(screen.getByPlaceholderText('@username'), 'liam');
  // The card does reach liam. A look at the member's own cards can show that it has left, which is
  // enough for the toast.
  await sandbox.lose('POST giftcards/:id/gift');
  await press('Send gift');
  await settle(sandbox);
  expect(device.toasts).toEqual(['Gift card sent to @liam']);
});

// The first try gave the card to liam, but the app could not learn that. The second, for kenji,
// never arrives. The card is missing from the member's list by then, and since either name could
// be the reason, the sheet may claim neither.
it('names nobody as the receiver of a card that may have gone to somebody else before', async () => {
  await signInAs(sandbox);
  const { cards } = await GiftCards.mine();
  await render(<SendSheet card={cards[0]} onClose={jest.fn()} onSent={jest.fn()} />, { wrapper: onScreen });
  const field = () => screen.getByPlaceholderText('@username');
  await userEvent.type(field(), 'liam');
  const tap = () => press('Send gift');
  await loseForGood(sandbox, 'POST giftcards/:id/gift', 'GET giftcards/mine', tap);
  await settle(sandbox);
  await act(async () => device.alerts.press('OK'));
  await userEvent.clear(field());
  await userEvent.type(field(), 'kenji');
  // Dropped and not lost: if this request arrived, the service would refuse it, and the case of no
  // answer at all would go untested.
  await sandbox.drop('POST giftcards/:id/gift');
  await tap();
  await settle(sandbox);
  expect(device.toasts).toEqual([]);
  expect(device.alerts.open).toMatchObject([{ title: 'No answer yet' }]);
});

// Three tries: the one for liam is dropped, the one for kenji arrives without an answer, and the
// last one for liam is refused. Having tried liam first and last must not turn the refusal into a
// success for him.
it('does not call a card sent to the first of two names that went to the second', async () => {
  await signInAs(sandbox);
  const { cards } = await GiftCards.mine();
  await render(<SendSheet card={cards[0]} onClose={jest.fn()} onSent={jest.fn()} />, { wrapper: onScreen });
  const giveTo = async (name: string) => {
    await userEvent.clear(screen.getByPlaceholderText('@username'));
    await userEvent.type(screen.getByPlaceholderText('@username'), name);
    await press('Send gift');
    await settle(sandbox);
  };
  await sandbox.drop('POST giftcards/:id/gift');
  await giveTo('liam');
  await act(async () => device.alerts.press('OK'));
  await sandbox.lose('POST giftcards/:id/gift');
  await giveTo('kenji');
  await act(async () => device.alerts.press('OK'));
  await giveTo('liam');
  expect(device.toasts).toEqual([]);
  expect(device.alerts.open).toMatchObject([{ message: 'This card is no longer yours' }]);
});

// Only liam was ever named in this sheet, so a refusal of the repeat means that the first try has
// worked. Compare the tests with two names, where the same conclusion would be wrong.
it('says that a card has gone when the repeat is refused because of that', async () => {
  await signInAs(sandbox);
  const { cards } = await GiftCards.mine();
  await render(<SendSheet card={cards[0]} onClose={jest.fn()} onSent={jest.fn()} />, { wrapper: onScreen });
  await userEvent.type(screen.getByPlaceholderText('@username'), 'liam');
  const tap = () => press('Send gift');
  await loseForGood(sandbox, 'POST giftcards/:id/gift', 'GET giftcards/mine', tap);
  await settle(sandbox);
  await act(async () => device.alerts.press('OK'));
  await sandbox.fail('POST giftcards/:id/gift', { status: 404 });
  await tap();
  await settle(sandbox);
  expect(device.toasts).toEqual(['Gift card sent to @liam']);
});

// In both rows the first try is dropped and the card leaves afterwards by another call. With no
// time passed, the move counts as the first try arriving late; ten minutes on, 600,000 ms, it must
// count as somebody else's doing.
it.each([
  ['is called sent where a slow server has moved it after the line broke', 'liam', 0],
  ['is not called sent where another phone has given it to somebody else since', 'kenji', 10 * MINUTE_MS],
])('a card that was still there after the first try %s', async (_, receiver, afterMs) => {
  await signInAs(sandbox);
  const [card] = (await GiftCards.mine()).cards;
  await render(<SendSheet card={card} onClose={jest.fn()} onSent={jest.fn()} />, { wrapper: onScreen });
  await userEvent.type(screen.getByPlaceholderText('@username'), 'liam');
  await sandbox.drop('POST giftcards/:id/gift');
  await press('Send gift');
  await settle(sandbox);
  await act(async () => device.alerts.press('OK'));
  // Moves the card behind the app's back, as the service or another phone would, so the sheet
  // still believes that it is there.
  await sandbox.actAs('ava', 'POST', `/api/giftcards/${card?.id}/gift`, { toUsername: receiver });
  await sandbox.fail('POST giftcards/:id/gift', { status: 400, code: 'This card is no longer yours' });
  // The real clock is bound before the spy replaces it. Calling Date.now inside the mock would
  // otherwise call the mock again without end.
  const now = Date.now.bind(Date);
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() + afterMs);
  await press('Send gift');
  await settle(sandbox);
  clock.mockRestore();
  const isOwn = receiver === 'liam';
  expect(device.toasts).toEqual(isOwn ? ['Gift card sent to @liam'] : []);
  expect(device.alerts.open).toMatchObject(isOwn ? [] : [{ message: 'This card is no longer yours' }]);
});

// Both answers are lost, yet the sheet has to go on as if they had come: first to the button that
// withdraws the link, then back to the one that creates it.
it('calls no link failed that was made or withdrawn, although the answer was lost', async () => {
  await signInAs(sandbox);
  const { cards } = await GiftCards.mine();
  // Neither the sheet nor the look before a new one can read the links.
  await sandbox.fail('GET giftcards/shares', { times: 2 });
  await render(<ShareSheet card={cards[0]} onClose={jest.fn()} onFailed={jest.fn()} />, {
    wrapper: onScreen,
  });
  await settle(sandbox);
  await sandbox.lose('POST giftcards/:id/share');
  await press('Create link');
  await sandbox.lose('POST giftcards/shares/:token/cancel');
  await press('Withdraw the gift');
  expect(await screen.findByRole('button', { name: 'Create link' })).toBeOnTheScreen();
  expect(device.alerts.open).toEqual([]);
});

// An open link keeps the message it was made with, so typing must leave "For you" as it is. Once
// the link is withdrawn the same typing is accepted and gives "For you, Liam".
it('takes no other message for a link that carries its own', async () => {
  await signInAs(sandbox);
  const { cards } = await GiftCards.mine();
  await render(<ShareSheet card={cards[0]} onClose={jest.fn()} onFailed={jest.fn()} />, {
    wrapper: onScreen,
  });
  await settle(sandbox);
  const field = () => screen.getByLabelText('Your message');
  await userEvent.type(field(), 'For you');
  await press('Create link');
  await settle(sandbox);
  await userEvent.type(field(), ', Liam');
  expect(field().props.value).toBe('For you');
  await press('Withdraw the gift');
  await settle(sandbox);
  await userEvent.type(field(), ', Liam');
  expect(field().props.value).toBe('For you, Liam');
});

it('keeps the message of a link that another phone has made since the sheet was opened', async () => {
  await signInAs(sandbox);
  const { cards } = await GiftCards.mine();
  await render(<ShareSheet card={cards[0]} onClose={jest.fn()} onFailed={jest.fn()} />, {
    wrapper: onScreen,
  });
  await settle(sandbox);
  // Made after the sheet has read the links, so the sheet still offers to create one. The press
  // must bring up this link with its message and not put one with an empty message in its place.
  await GiftCards.share(cards[0]!.id, 'For you, Liam');
  await press('Create link');
  expect(await screen.findByDisplayValue('For you, Liam')).toBeOnTheScreen();
  // Matching against an array also checks its length, so a second link would fail the test.
  expect(await GiftCards.shares()).toMatchObject([{ message: 'For you, Liam' }]);
});

// Liam claims the card while the sheet is open. Closing reloads the cards, and withdrawing fails
// because the link is used up; either way the card and its sheet must go.
it.each(['Close', 'Withdraw the gift'])('shows a claimed card no more after “%s”', async (button) => {
  await signInAs(sandbox);
  await render(<GiftCardsScreen />, { wrapper: onScreen });
  await press('Gift this card');
  // Waits until the sheet has finished its own loading, since a busy button would not take the
  // press.
  await screen.findByRole('button', { name: 'Create link', busy: false });
  await press('Create link');
  await screen.findByRole('button', { name: 'Withdraw the gift' });
  const [share] = await GiftCards.shares();
  await sandbox.actAs('liam', 'POST', `/api/giftcards/shares/${share?.token}/claim`, {});
  await press(button);
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Gift this card' })).toBeNull());
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Create link' })).toBeNull());
  await settle(sandbox);
});

// Ava makes the link before the second sign-in, so the claim comes from another member; her own
// claim would be turned down.
it('shows a card as claimed, and among the cards, although the answer was lost', async () => {
  await signInAs(sandbox);
  const { cards } = await GiftCards.mine();
  const share = await GiftCards.share(cards[0]?.id ?? '', '');
  await signInAs(sandbox, 'liam');
  await render(<GiftCardsScreen />, { wrapper: onScreen });
  await settle(sandbox);
  await userEvent.type(screen.getByPlaceholderText('Paste the code or link'), share?.code ?? '');
  await press('Open');
  await sandbox.lose('POST giftcards/shares/:token/claim');
  await press('Claim the card');
  expect(await screen.findByText('The card is yours!')).toBeOnTheScreen();
  expect(device.alerts.open).toEqual([]);
  // The thanks are still on top of the list, so the new card is looked for among the hidden
  // elements.
  expect(
    await screen.findByText('gift from @ava', { exact: false, includeHiddenElements: true }),
  ).toBeOnTheScreen();
  await settle(sandbox);
});

// A 404 is the service's word on the code. A 401 is about the session, so it must not be told as a
// code that doesn't exist.
it.each([
  [404, 'No gift card matches this code.'],
  [401, 'Corvanta is updating or unreachable. Try again in a minute.'],
])('after a look at a code that ends in %d, says: %s', async (status, text) => {
  await signInAs(sandbox);
  await render(<GiftCardsScreen />, { wrapper: onScreen });
  await settle(sandbox);
  await userEvent.type(screen.getByPlaceholderText('Paste the code or link'), 'QXGS-0501-89F7-A10D');
  await sandbox.fail('GET giftcards/shares/:token', { status });
  await press('Open');
  await waitFor(() => expect(device.alerts.open[0]?.message).toBe(text));
  await settle(sandbox);
});

it('no longer asks for the money of a card that was paid from elsewhere', async () => {
  // Has to run before the screen is rendered, so that the repeated look at the payment is already
  // quick when it starts.
  hurryIntervals();
  await signInAs(sandbox);
  await GiftCards.buy('2');
  await render(<GiftCardsScreen />, { wrapper: onScreen });
  await screen.findByText('Send EXACTLY');
  await sandbox.settle('ava', 'The payment arrives');
  await waitFor(() => expect(screen.queryByText('Send EXACTLY')).toBeNull());
});
