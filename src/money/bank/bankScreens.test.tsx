/*
 * Drives the bank screens through their rendered interface against one sandbox that stands for the
 * bank, and checks what the member sees, what the device recorded and which requests arrived. A
 * test signs in, renders a screen or a single tab, spoils or holds a named route, presses on, and
 * then looks at the outcome. The fault has to be arranged before the press that sends the request,
 * or the request goes through untouched. Settling before a check that something is absent matters
 * as well, since a late answer could otherwise still bring it. The sandbox and the device are
 * shared by the tests, which compare toasts, alerts and requests as counts from their own start.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { bumpAccountEpoch } from '@/core/session/accountEpoch';
import { setSecurityPin } from '@/core/storage/appLock';
import { notifyAccountChange } from '@/lib/accountChange';
import { HOUR_MS } from '@/lib/durations';
import { readRecord } from '@/lib/read';
import { useLoad } from '@/lib/useLoad';
import { Banking } from '@/money/balance/client/Banking';
import { navigationRef } from '@/navigation/navigationRef';
import { deferredCalls } from '@/testing/deferred';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen } from '@/testing/onScreen';
import { renderCoverable } from '@/testing/renderCoverable';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { BankScreen } from './BankScreen';
import { CardsTab } from './cards/CardsTab';
import { Bank } from './client/Bank';
import type { BankBeneficiary } from './client/BankAccount';
import { VcvqEurPanel } from './conversion/VcvqEurPanel';
import { Loans } from './loans/Loans';
import { BeneficiariesTab } from './tabs/BeneficiariesTab';
import { payeeChanges } from './tabs/payeeChanges';
import { StatementsTab } from './tabs/StatementsTab';

const sandbox = setUpSandbox();
/**
 * The pattern matches the removal of whichever payee, so the losing and the failing row of the
 * removal test spoil the same route.
 */
const REMOVE_PAYEE = 'DELETE bank/beneficiaries/:id';

/**
 * Waits for the button to appear and rejects if none or more than one matches, so awaiting it
 * without an expect is a check in itself. It also finds disabled buttons, which is why some tests
 * check that state separately.
 */
const button = (name: string | RegExp) => screen.findByRole('button', { name });

it('prices a transfer anew after a change, whatever the first answer says, and once money has come', async () => {
  await signInAs(sandbox);
  await render(<BankScreen />, { wrapper: onScreen });
  const user = userEvent.setup();
  await user.press(await button('Operations'));
  await user.press(await button('Transfer'));
  await user.type(await screen.findByLabelText('Payee name'), 'Marco');
  await user.type(screen.getByLabelText('IBAN'), 'FR1420041010050500013M02606');
  await user.type(screen.getByLabelText('Amount (EUR)'), '2');

  // Keeps the price for 2 under way, so that the amount can change before its answer comes.
  const release = await sandbox.hold('POST bank/transfers/quote');
  await user.press(await button('Continue'));
  // Typing appends to what the field holds, so 2 becomes 20.
  await user.type(screen.getByLabelText('Amount (EUR)'), '0');
  await act(async () => release());
  // The answer released above prices 2 while the field says 20. Showing it would have the member
  // confirm an amount that is no longer written there.
  expect(screen.queryByText('Check and confirm')).toBeNull();
  // One step short on purpose: 20 plus the fee of 0.50 makes 20.50, which a balance of 20 doesn't
  // cover and the 21 set further down does.
  await sandbox.run('ledger/balance', { token: 'BANK:EURO', amount: 20 });
  await user.press(await button('Continue'));
  expect(await screen.findByText('20,50 €')).toBeOnTheScreen();

  expect(await screen.findByText('Balance too low for amount + fee.')).toBeOnTheScreen();
  await sandbox.run('ledger/balance', { token: 'BANK:EURO', amount: 21 });
  // The money was booked behind the app's back. Leaving and coming back is what makes the screen
  // ask again, without a touch on the form.
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
  await waitFor(() => expect(screen.queryByText('Balance too low for amount + fee.')).toBeNull());
  await settle(sandbox);
  expect(await button('Confirm and send')).toBeEnabled();

  // The fee is raised while the member looks at it.
  await sandbox.answer('POST bank/transfers/quote', { data: { fee: 0.9, total: 20.9 } });
  // This press meets a total of 20.90 where the member had seen 20.50, so it must lead to a second
  // look and not to a payment.
  await user.press(await button('Confirm and send'));
  expect(await screen.findByText('20,90 €')).toBeOnTheScreen();
  expect(device.toasts).toEqual(['The price has changed. Check it, then confirm again.']);
  // The toast alone wouldn't prove that nothing was sent; the empty list of requests does.
  expect(await sandbox.requests('POST bank/transfers')).toEqual([]);
});

it('prices a transfer that was short anew when the money has come in another tab', async () => {
  await signInAs(sandbox);
  // Again 20 against a total of 20.50, so the first price comes back as too high for the balance.
  await sandbox.run('ledger/balance', { token: 'BANK:EURO', amount: 20 });
  await render(<BankScreen />, { wrapper: onScreen });
  await userEvent.press(await button('Operations'));
  await userEvent.press(await button('Transfer'));
  await userEvent.type(await screen.findByLabelText('Payee name'), 'Marco');
  await userEvent.type(screen.getByLabelText('IBAN'), 'FR1420041010050500013M02606');
  await userEvent.type(screen.getByLabelText('Amount (EUR)'), '20');
  await userEvent.press(await button('Continue'));
  await screen.findByText('Balance too low for amount + fee.');

  // The form must not be the tab in view when the money comes: what is tested is that it catches
  // up although it was out of sight at the return to the app.
  await userEvent.press(await button('Home'));
  await sandbox.run('ledger/balance', { token: 'BANK:EURO', amount: 21 });
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
  await settle(sandbox);
  await userEvent.press(await button('Operations'));
  await userEvent.press(await button('Transfer'));
  // The button may be found at once while still disabled, so the search and the check are repeated
  // together until the new price has arrived.
  await waitFor(async () => expect(await button('Confirm and send')).toBeEnabled());
  await settle(sandbox);
});

/** Up to the question whether to send it. */
async function writeTransfer(payee: string, amount: string) {
  await render(<BankScreen />, { wrapper: onScreen });
  const user = userEvent.setup();
  await user.press(await button('Operations'));
  await user.press(await button('Transfer'));
  await user.type(await screen.findByLabelText('Payee name'), payee);
  await user.type(screen.getByLabelText('IBAN'), 'FR1420041010050500013M02606');
  await user.type(screen.getByLabelText('Amount (EUR)'), amount);
  await user.press(await button('Continue'));
  // The price is fetched after Continue. Callers go on with "Confirm and send" or change the
  // balance first, and both need this price to be in already.
  await settle(sandbox);
  return user;
}

it('asks before Back throws a written transfer away, also from another tab', async () => {
  await signInAs(sandbox);
  await renderCoverable(BankScreen);
  // Replacing the first screen and pushing a new one leaves Cover underneath, so that Back has a
  // screen to go to and there is something to be asked about.
  await act(async () => navigationRef.dispatch(StackActions.replace('Cover')));
  await act(async () => navigationRef.dispatch(StackActions.push('Tested')));
  await userEvent.press(await button('Operations'));
  await userEvent.press(await button('Transfer'));
  await fireEvent.changeText(await screen.findByLabelText('Payee name'), 'Marco');
  await fireEvent.changeText(screen.getByLabelText('IBAN'), 'FR1420041010050500013M02606');
  // From here the form is written but not in view. The question has to come all the same, because
  // Back would leave the whole bank and not just this tab.
  await userEvent.press(await button('Cards'));
  await settle(sandbox);
  await act(async () => device.app.pressBack());
  expect(device.alerts.open).toHaveLength(1);
  // Staying must change nothing: the name is looked for in the form afterwards.
  await act(async () => device.alerts.press('Stay'));
  await userEvent.press(await button('Operations'));
  await userEvent.press(await button('Transfer'));
  expect(await screen.findByLabelText('Payee name')).toHaveDisplayValue('Marco');
  await settle(sandbox);
});

// Each row gives the outcome, the toast told in another tab, the text found in the form, and the
// button the form then offers. A refused transfer can be confirmed again, while a sent one leaves
// a form that starts over with Continue.
it.each([
  ['refused', "Your payment didn't go through.", 'Something went wrong. Try again.', 'Confirm and send'],
  ['sent', 'Your payment has gone through.', 'Transfer sent.', 'Continue'],
])(
  'tells of a transfer that was %s also in another tab, and shows it where it was written',
  async (end, told, shown, next) => {
    await signInAs(sandbox);
    const user = await writeTransfer('Marco', '20');
    if (end === 'refused')
      await sandbox.fail('POST bank/transfers', { status: 400, body: { error: 'BANK_LIMIT' } });
    // Holding the payment gives time to change tabs, so that its end falls while the form is out
    // of view.
    const release = await sandbox.hold('POST bank/transfers');
    await user.press(await button('Confirm and send'));
    await user.press(await button('Cards'));
    await act(async () => release());
    await waitFor(() => expect(device.toasts).toContain(told));
    await user.press(await button('Operations'));
    await user.press(await button('Transfer'));
    expect(await screen.findByText(shown)).toBeOnTheScreen();
    expect(await button(next)).toBeOnTheScreen();
    await settle(sandbox);
  },
);

it('keeps the balance hidden over a look at another tab', async () => {
  await signInAs(sandbox);
  await render(<BankScreen />, { wrapper: onScreen });
  await userEvent.press(await button('Hide balance'));
  await userEvent.press(await button('Cards'));
  await userEvent.press(await button('Home'));
  // The button carries this name only while the balance is hidden, so finding it on return shows
  // that the choice outlasted the change of tabs.
  expect(await button('Show balance')).toBeOnTheScreen();
  await settle(sandbox);
});

it('shows what the deposit earns by the money that has come while the member was away', async () => {
  await signInAs(sandbox);
  await sandbox.run('ledger/balance', { token: 'BANK:EURO', amount: 20 });
  await render(<BankScreen />, { wrapper: onScreen });
  await screen.findByText('Deposited by bank transfer: €20 / €1,000');

  // The balance changes between background and active, so only a new reading on return can bring
  // it to the screen.
  await act(async () => device.app.setState('background'));
  await sandbox.run('ledger/balance', { token: 'BANK:EURO', amount: 1500 });
  await act(async () => device.app.setState('active'));
  // The sandbox sets the balance and doesn't add to it: after 20 and then 1500 the line reads
  // €1,500, not €1,520. It also shows that a sum above €1,000 is written in full and not cut to
  // it.
  await screen.findByText('Deposited by bank transfer: €1,500 / €1,000');
});

it('keeps a transfer that is being written over a look at the business account', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<BankScreen />, { wrapper: onScreen });
  // Walked twice, because after the switch between accounts the form has to be reached again from
  // wherever the personal side opens.
  const openTransfer = async () => {
    await userEvent.press(await button('Operations'));
    await userEvent.press(await button('Transfer'));
  };
  await openTransfer();
  await userEvent.type(await screen.findByLabelText('Payee name'), 'Marco');
  // The name stands half written at this point, with no price asked for, so nothing but the form's
  // own keeping can bring it back.
  await userEvent.press(screen.getByRole('tab', { name: 'Business' }));
  await settle(sandbox);
  await userEvent.press(screen.getByRole('tab', { name: 'Personal' }));
  await openTransfer();
  expect(await screen.findByDisplayValue('Marco')).toBeOnTheScreen();
  await settle(sandbox);
});

it('shows no card number to a member who has left the app', async () => {
  await signInAs(sandbox);
  await render(<CardsTab holder="Ava Moretti" sandbox={false} />, { wrapper: onScreen });
  await settle(sandbox);
  // Holds the details so that the member is already gone when they arrive.
  const release = await sandbox.hold('POST bank/cards/:id/details');
  await userEvent.press(await button('Show card details'));
  await act(async () => device.app.setState('background'));
  // The answer comes in while the app is in the background. It has to be dropped there, since
  // otherwise the number would greet whoever opens the app next.
  await act(async () => release());
  await settle(sandbox);
  await act(async () => device.app.setState('active'));
  expect(screen.queryByText('739')).toBeNull();

  // The same press without a hold shows 739, which proves that the check above looked for the
  // right text and didn't pass for want of it.
  await userEvent.press(await button('Show card details'));
  expect(await screen.findByText('739')).toBeOnTheScreen();
  // Being inactive is enough to take the number away; the app needn't have reached the background.
  await act(async () => device.app.setState('inactive'));
  expect(screen.queryByText('739')).toBeNull();
});

it('shows the page with the card number by any clock, and takes it away once the member leaves the app', async () => {
  // Taken before the spy is set, so that the mocked clock can call the real one. Calling Date.now
  // inside the mock would call the mock itself without end.
  const { now } = Date;
  // Puts the phone an hour ahead, so that any time the bank gives for the page looks long past to
  // a phone that compares it with its own clock.
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() + HOUR_MS);
  await signInAs(sandbox);
  // In this mode the details come as a web page to be shown, so the test looks for the page's
  // address in the tree instead of for digits.
  await sandbox.run('bank/card', { mode: 'iframe' });
  await render(<CardsTab holder="Ava Moretti" sandbox={false} />, { wrapper: onScreen });
  await userEvent.press(await button('Show card details'));
  await settle(sandbox);
  // The address is a prop and not visible text, so the whole tree is written out and searched. The
  // refs are left out because they point at live objects, which JSON.stringify can't be relied on
  // to write.
  const drawn = () => JSON.stringify(screen.toJSON(), (key, value) => (key === 'ref' ? undefined : value));
  expect(drawn()).toContain('ext/web/bank/card');
  // The real clock is back before the member leaves, so the page's disappearance below has to come
  // from leaving and not from the shifted time.
  clock.mockRestore();
  await act(async () => device.app.setState('inactive'));
  expect(drawn()).not.toContain('ext/web/bank/card');
});

it('freezes a card, and gives out another once it is terminated', async () => {
  await signInAs(sandbox);
  await render(<CardsTab holder="Ava Moretti" sandbox={false} />, { wrapper: onScreen });
  const freeze = await screen.findByRole('switch', { name: 'Freeze card' });
  await userEvent.press(freeze);
  expect(await screen.findByText('Frozen: no payments go through')).toBeOnTheScreen();
  // The text and the switch are checked apart, as either could lag behind the other.
  expect(screen.getByRole('switch', { name: 'Freeze card' })).toBeChecked();

  await userEvent.press(await button('Terminate card'));
  // Terminating goes through a question first, so the card is gone only after this answer.
  await act(async () => device.alerts.press('Terminate'));
  await userEvent.press(await button('Activate the digital card'));
  // Another number than before shows that a new card was given out and the terminated one didn't
  // come back.
  expect(await screen.findByText(/4202$/)).toBeOnTheScreen();
  await settle(sandbox);
});

it('still shows a card at work to whoever leaves and comes back while it is being frozen', async () => {
  await signInAs(sandbox);
  const cards = <CardsTab holder="Ava Moretti" sandbox={false} />;
  const first = await render(cards, { wrapper: onScreen });
  // The freeze stays under way across the unmount below, so the second rendering can't know of it
  // from its own state.
  const release = await sandbox.hold('POST bank/cards/:id/freeze');
  await userEvent.press(await screen.findByRole('switch', { name: 'Freeze card' }));
  await first.unmount();
  await render(cards, { wrapper: onScreen });
  // Waits until the card itself is shown. Without this the switch would be missing simply because
  // nothing has loaded, and the next check would pass for the wrong reason.
  await button('Show card details');
  expect(screen.queryByRole('switch', { name: 'Freeze card' })).toBeNull();
  await release();
  // Once the bank has answered, the switch returns on the second rendering, although the first one
  // sent the request.
  await screen.findByRole('switch', { name: 'Freeze card' });
  await settle(sandbox);
});

it('calls a card terminated that another phone has terminated first', async () => {
  await signInAs(sandbox);
  await render(<CardsTab holder="Ava Moretti" sandbox={false} />, { wrapper: onScreen });
  await userEvent.press(await button('Terminate card'));
  // Happens while the question is open, so the member's own removal reaches a card that is gone
  // already.
  await sandbox.actAs('ava', 'DELETE', '/api/bank/cards/1');
  await act(async () => device.alerts.press('Terminate'));
  expect(await button('Activate the digital card')).toBeOnTheScreen();
  // What the member wanted is the case, so it is told as done: one toast, and none about an error.
  expect(device.toasts).toEqual(['Card terminated.']);
  await settle(sandbox);
});

it('signs a loan with the PIN of the app only, and gives up after three misses', async () => {
  await signInAs(sandbox, 'sofia');
  await setSecurityPin('2580');
  // The biometric prompt ends cancelled, which leads on to the field for the PIN.
  device.phone.biometricOutcome = 'user_cancel';
  await sandbox.actAs('sofia', 'POST', '/api/wallet-offline/loans', {
    amount: 1000,
    months: 12,
    purpose: 'car',
    consent: true,
    termsRead: true,
  });
  // The request made above has to be granted first; until then there is no offer to sign.
  await sandbox.settle('sofia', 'Grant it');
  await render(<Loans />, { wrapper: onScreen });
  const user = userEvent.setup();

  // Waits for the field anew each time, as it has to be there again after a wrong PIN.
  const enter = async (pin: string) => {
    await user.type(await screen.findByLabelText('PIN'), pin);
    await user.press(await button('Confirm'));
  };
  // The same label is pressed twice: the first press opens the offer, the second signs it once the
  // switch says that it was read.
  const openSignature = async () => {
    await user.press(await button('Accept and sign'));
    await user.press(await screen.findByRole('switch', { name: /^I have read the offer/ }));
    await user.press(await button('Accept and sign'));
  };

  await openSignature();
  for (const pin of ['1111', '2222', '3333']) {
    await enter(pin);
    expect(await screen.findByText("Wrong PIN. It's the one that unlocks the app.")).toBeOnTheScreen();
  }
  // The third miss closes the question. The member has to go through the offer again, as the next
  // call of openSignature does.
  expect(screen.queryByLabelText('PIN')).toBeNull();
  // Wrong PINs are turned down on the phone, so the bank hears nothing of these tries.
  expect(await sandbox.requests('POST wallet-offline/loans/:id/accept')).toEqual([]);

  await openSignature();
  await enter('2580');
  expect(await screen.findByText(/^Offer signed\./)).toBeOnTheScreen();
  expect(await button('Pay now')).toBeOnTheScreen();
});

it('says of a transfer without an answer what became of it, and sends the next one anew', async () => {
  await signInAs(sandbox);
  await render(<BankScreen />, { wrapper: onScreen });
  const user = userEvent.setup();
  await user.press(await button('Operations'));
  await user.press(await button('Transfer'));
  await user.type(await screen.findByLabelText('Payee name'), 'zeno');
  await user.type(screen.getByLabelText('IBAN'), 'FR1420041010050500013M02606');
  // Sets both fields outright instead of typing, so that a second call replaces the text of the
  // first and doesn't add to it.
  const send = async (amount: string, reference: string) => {
    await fireEvent.changeText(screen.getByLabelText('Amount (EUR)'), amount);
    await fireEvent.changeText(screen.getByLabelText('Reference (optional)'), reference);
    await user.press(await button('Continue'));
    await settle(sandbox);
    await user.press(await button('Confirm and send'));
  };
  const balances = () => sandbox.read('ledger/balances', { username: 'ava' });
  // Names the payment and the reading of the account, so that neither can tell the form how the
  // transfer ended. Losing the payment's answer alone, as further down, still lets the app find
  // out.
  const loseAnswers = (amount: string) =>
    loseForGood(sandbox, 'POST bank/transfers', 'GET bank/account', () => send(amount, 'rent'));

  await loseAnswers('2');
  await settle(sandbox);
  // Taken after the lost try, so this already includes its payment. The balance must stay here
  // until the member knowingly sends a new one.
  const paid = await balances();
  await user.press(await button('zeno'));
  // Same payee and amount under another reference: the member most likely means the payment they
  // heard nothing of, so it mustn't go out as a second one.
  await send('2', 'rent, May');
  expect(await screen.findByText(/^Your first try went through after all/)).toBeOnTheScreen();
  await settle(sandbox);
  // Equal balances prove that this send only cleared up the first one and moved no money.
  expect(await balances()).toEqual(paid);

  // Now that the member has been told, the very same details count as a new wish and are paid for.
  await send('2', 'rent');
  expect(await screen.findByText('Transfer sent.')).toBeOnTheScreen();
  await settle(sandbox);
  expect(await balances()).not.toEqual(paid);

  // Here only the payment's answer is lost and the account can still be read, so the form comes to
  // say "Transfer sent." by itself.
  await sandbox.lose('POST bank/transfers');
  await send('3', 'rent');
  await settle(sandbox);
  expect(screen.getByText('Transfer sent.')).toBeOnTheScreen();
  // No alert is answered anywhere in this test, so the count covers every send since its start.
  expect(device.alerts.open).toHaveLength(1);
});

it('no longer says that the balance is too low for a transfer once money has come', async () => {
  await signInAs(sandbox);
  const user = await writeTransfer('zeno', '20');
  // The price was agreed while the balance sufficed. With 5 left for a transfer of 20, the
  // shortage comes to light only on confirming.
  await sandbox.run('ledger/balance', { token: 'BANK:EURO', amount: 5 });
  await user.press(await button('Confirm and send'));
  await screen.findByText('Your balance is too low.');
  await settle(sandbox);
  // The new balance is set while the app is away, so the message can only go through the reading
  // made on return.
  await act(async () => device.app.setState('background'));
  await sandbox.run('ledger/balance', { token: 'BANK:EURO', amount: 100 });
  await act(async () => device.app.setState('active'));
  await settle(sandbox);
  expect(await button('Confirm and send')).toBeEnabled();
  expect(screen.queryByText('Your balance is too low.')).toBeNull();
});

it('says in plain words that a transfer was not sent', async () => {
  await signInAs(sandbox);
  const user = await writeTransfer('zeno', '2');
  // The account is read before a payment is posted. With that reading failing every time, the
  // payment never starts.
  await sandbox.drop('GET bank/account', { times: Infinity });
  await user.press(await button('Confirm and send'));
  await settle(sandbox);
  // The form may say this plainly, because nothing has left the phone. After a payment whose
  // answer was lost it couldn't know that.
  expect(screen.getByText("This didn't go through. Please try again.")).toBeOnTheScreen();
  expect(await sandbox.requests('POST bank/transfers')).toEqual([]);
});

// An empty reference leaves the form as it was, and the second row edits it first. The outcome has
// to be found either way, though the details no longer match.
it.each([
  ['as it was', ''],
  ['with another reference', 'rent'],
])('says of a lost transfer that the bank has refused it, and sends it anew %s', async (_how, reference) => {
  await signInAs(sandbox);
  await render(<BankScreen />, { wrapper: onScreen });
  await userEvent.press(await button('Operations'));
  await userEvent.press(await button('Transfer'));
  // This kind of transfer is first received and decided on later, as the last check shows, so the
  // sandbox can still have it refused after it was sent.
  await userEvent.press(await button('International'));
  await fireEvent.changeText(await screen.findByLabelText('Payee name'), 'zeno');
  await fireEvent.changeText(screen.getByLabelText('IBAN'), 'FR1420041010050500013M02606');
  await fireEvent.changeText(screen.getByLabelText(/^BIC/), 'BNPAFRPP');
  await fireEvent.changeText(screen.getByLabelText('Amount (EUR)'), '2');
  await userEvent.press(await button('Continue'));
  const send = async () => userEvent.press(await button('Confirm and send'));
  // The form is left without knowledge of how the transfer ended, and the refusal below falls into
  // that gap.
  await loseForGood(sandbox, 'POST bank/transfers', 'GET bank/account', send);
  await settle(sandbox);
  await sandbox.settle('ava', 'It is refused');
  if (reference) {
    await fireEvent.changeText(screen.getByLabelText('Reference (optional)'), reference);
    // Editing the reference takes the confirmation away, so the price has to be asked for again
    // before "Confirm and send" is back.
    await userEvent.press(await button('Continue'));
    await settle(sandbox);
  }
  // This press doesn't pay: it learns what became of the earlier transfer and says so. Only the
  // next press sends a new one.
  await send();
  expect(await screen.findByText('Refused')).toBeOnTheScreen();
  await settle(sandbox);
  await send();
  expect(await screen.findByText(/^Transfer received/)).toBeOnTheScreen();
  await settle(sandbox);
});

it('sends the same twice in one visit, and once what a change of account kept from being told', async () => {
  // Signs in each time, since the test changes to another member in between and has to come back
  // to the first.
  async function open() {
    await signInAs(sandbox);
    const view = await render(<BankScreen />, { wrapper: onScreen });
    await userEvent.press(await button('Operations'));
    await userEvent.press(await button('Transfer'));
    await fireEvent.changeText(await screen.findByLabelText('Payee name'), 'zeno');
    await fireEvent.changeText(screen.getByLabelText('IBAN'), 'FR1420041010050500013M02606');
    return view;
  }
  async function send() {
    await fireEvent.changeText(screen.getByLabelText('Amount (EUR)'), '20');
    await userEvent.press(await button('Continue'));
    await settle(sandbox);
    await userEvent.press(await button('Confirm and send'));
  }
  const balances = () => sandbox.read('ledger/balances', { username: 'ava' });

  const { unmount } = await open();
  await send();
  await settle(sandbox);
  // The state after one payment, against which the second is measured.
  const paidOnce = await balances();
  // The bank carries the payment out and only its answer is kept back, which is how money can move
  // without the member hearing of it.
  const release = await sandbox.holdAnswer('POST bank/transfers');
  await send();
  // Makes sure that the second payment has reached the bank before the screen goes; otherwise the
  // unmount could come first.
  await waitFor(async () => expect(await sandbox.requests('POST bank/transfers')).toHaveLength(2));
  await unmount();
  await signInAs(sandbox, 'liam');
  // The answer arrives while another member is signed in, so it can't be told to the one who paid.
  await release();
  const paidTwice = await balances();
  // The same amount to the same payee was sent on purpose after the first was confirmed, so it has
  // to be paid again.
  expect(paidTwice).not.toEqual(paidOnce);

  await open();
  await send();
  expect(await screen.findByText('Transfer sent.')).toBeOnTheScreen();
  await settle(sandbox);
  // The third send is taken for the second, whose end was never told. The form says "Transfer
  // sent." but the balance stays as it was.
  expect(await balances()).toEqual(paidTwice);
});

it('sends a second transfer of the same amount, once the member has left the bank after a lost answer', async () => {
  await signInAs(sandbox);
  const user = userEvent.setup();
  // The first round loses the answer and the second runs undisturbed, with the same payee and
  // amount in both.
  for (const isLost of [true, false]) {
    const { unmount } = await render(<BankScreen />, { wrapper: onScreen });
    await user.press(await button('Operations'));
    await user.press(await button('Transfer'));
    await user.type(await screen.findByLabelText('Payee name'), 'zeno');
    await user.type(screen.getByLabelText('IBAN'), 'FR1420041010050500013M02606');
    await user.type(screen.getByLabelText('Amount (EUR)'), '2');
    await user.press(await button('Continue'));
    // Waits for the price of 2 plus 0.50, so that the loss arranged next can only strike the
    // payment.
    await screen.findByText('2,50 €');
    if (isLost) await sandbox.lose('POST bank/transfers');
    await user.press(await button('Confirm and send'));
    // Settling before leaving lets the form find out how the lost transfer ended. That makes the
    // next round a new payment and not a repeat.
    await settle(sandbox);
    await unmount();
  }
  const sent = await sandbox.requests('POST bank/transfers');
  // Repeats of one transfer would share their requestId and fall together in the set. Two
  // different ids mean two transfers, however many requests were needed for them.
  expect(new Set(sent.map(({ body }) => readRecord(body).requestId)).size).toBe(2);
});

it('keeps what was written of a transfer that failed after the member had left, until it is sent', async () => {
  const send = async () => {
    await fireEvent.changeText(screen.getByLabelText('Amount (EUR)'), '2');
    await userEvent.press(await button('Continue'));
    await settle(sandbox);
    await userEvent.press(await button('Confirm and send'));
  };
  // Leaves only once the payment is on its way, then lets it end. The count covers the whole test,
  // hence 1 for the first payment and 2 for the second.
  const leaveWhile = async (end: () => Promise<unknown>, count: number) => {
    await waitFor(async () => expect(await sandbox.requests('POST bank/transfers')).toHaveLength(count));
    await screen.unmount();
    await end();
  };
  // Returns the fields as payee, IBAN, reference and amount, in that order, which the comparisons
  // below rely on.
  const open = async () => {
    await render(<BankScreen />, { wrapper: onScreen });
    await userEvent.press(await button('Operations'));
    await userEvent.press(await button('Transfer'));
    await screen.findByLabelText('Payee name');
    const labels = ['Payee name', 'IBAN', 'Reference (optional)', 'Amount (EUR)'];
    return labels.map((label): unknown => screen.getByLabelText(label).props.value);
  };
  await signInAs(sandbox);
  expect(await open()).toEqual(['', '', '', '']);
  await fireEvent.changeText(screen.getByLabelText('Payee name'), 'zeno');
  await fireEvent.changeText(screen.getByLabelText('IBAN'), 'FR1420041010050500013M02606');
  await fireEvent.changeText(screen.getByLabelText('Reference (optional)'), 'rent');
  // The function returned here ends the payment in failure, unlike the release of a hold further
  // down, which lets it go through.
  const fail = await sandbox.stall('POST bank/transfers');
  await send();
  await leaveWhile(fail, 1);
  // The form is gone, so the failure is told by an alert.
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));

  // Payee, IBAN and reference return but the amount doesn't, so nothing can be sent again without
  // writing the sum anew.
  expect(await open()).toEqual(['zeno', 'FR1420041010050500013M02606', 'rent', '']);
  // The reference belonged to the failed transfer, so picking another payee clears it.
  await userEvent.press(await button('Kenji Tanaka'));
  expect(screen.getByLabelText('Reference (optional)')).toHaveDisplayValue('');
  const release = await sandbox.hold('POST bank/transfers');
  await send();
  await leaveWhile(release, 2);
  await waitFor(() => expect(device.toasts).toContain('Your payment has gone through.'));
  // Nothing is left once the payment has gone through; details still standing there would invite
  // sending it twice.
  expect(await open()).toEqual(['', '', '', '']);
  await settle(sandbox);
});

it('shows a transfer that is still on its way to whoever comes back, and lets nobody send it again', async () => {
  const open = async () => {
    await render(<BankScreen />, { wrapper: onScreen });
    await userEvent.press(await button('Operations'));
    await userEvent.press(await button('Transfer'));
  };
  await signInAs(sandbox);
  await open();
  await userEvent.press(await button('Kenji Tanaka'));
  await fireEvent.changeText(screen.getByLabelText('Amount (EUR)'), '2');
  await userEvent.press(await button('Continue'));
  await settle(sandbox);
  const release = await sandbox.hold('POST bank/transfers');
  await userEvent.press(await button('Confirm and send'));
  // Leaving before the request is out would test something else, so this waits until the bank has
  // it.
  await waitFor(async () => expect(await sandbox.requests('POST bank/transfers')).toHaveLength(1));
  await screen.unmount();

  await open();
  const payee = await screen.findByLabelText('Payee name');
  expect(payee).toHaveDisplayValue('Kenji Tanaka');
  // The details are shown but locked while the end is open, which keeps a second payment from
  // being started beside the first.
  expect(payee).toBeDisabled();
  await act(async () => release());
  await waitFor(() => expect(device.toasts).toContain('Your payment has gone through.'));
  // The field opens and empties without being rendered anew, so a member who is already looking at
  // it sees the end come.
  await waitFor(() => expect(payee).toBeEnabled());
  expect(payee).toHaveDisplayValue('');
  await settle(sandbox);
});

it('takes neither the scheme nor the reference of a refused transfer over to another payee', async () => {
  await signInAs(sandbox);
  await render(<BankScreen />, { wrapper: onScreen });
  await userEvent.press(await button('Operations'));
  await userEvent.press(await button('Transfer'));
  // Strikes the first payment only, so the first payee is refused and the second goes through.
  await sandbox.fail('POST bank/transfers', { status: 400 });
  for (const payee of ['Kenji Tanaka', 'Immobiliare Navigli']) {
    await userEvent.press(await button(payee));
    const reference = screen.getByLabelText('Reference (optional)');
    // Empty in the first round because the form is new, and in the second because the "gift" of
    // the refused transfer was cleared with the change of payee.
    expect(reference).toHaveDisplayValue('');
    await fireEvent.changeText(reference, 'gift');
    await fireEvent.changeText(screen.getByLabelText('Amount (EUR)'), '2');
    await userEvent.press(await button('Continue'));
    await settle(sandbox);
    await userEvent.press(await button('Confirm and send'));
    await settle(sandbox);
  }
  // An international transfer would read "Transfer received", so this text also shows that the
  // first payee's scheme wasn't carried over.
  expect(screen.getByText('Transfer sent.')).toBeOnTheScreen();
});

it('keeps a reference and the BIC beside an IBAN once typed, but neither BIC nor scheme of a saved payee for the IBAN of another', async () => {
  await signInAs(sandbox);
  await render(<BankScreen />, { wrapper: onScreen });
  await userEvent.press(await button('Operations'));
  await userEvent.press(await button('Transfer'));
  await userEvent.press(await button('Kenji Tanaka'));
  const [iban, bic] = [screen.getByLabelText('IBAN'), screen.getByLabelText(/^BIC/)];
  // The saved payee brings a BIC and the international scheme along; both are needed here for the
  // clearing below to mean anything.
  expect(bic).not.toHaveDisplayValue('');
  expect(await button('International')).toBeSelected();
  // Another IBAN means another account, so what came with the saved payee goes: the BIC empties
  // and the scheme falls back to SEPA.
  await fireEvent.changeText(iban, 'FR1420041010050500013M02606');
  expect(bic).toHaveDisplayValue('');
  expect(await button(/^SEPA/)).toBeSelected();
  await fireEvent.changeText(bic, 'BNPAFRPP');
  // Only the last digit changes. This BIC was typed by hand beside the IBAN and not filled in from
  // a payee, so it stays.
  await fireEvent.changeText(iban, 'FR1420041010050500013M02607');
  expect(bic).toHaveDisplayValue('BNPAFRPP');

  await userEvent.press(await button('Kenji Tanaka'));
  // The payee has already set this scheme, but pressing it makes it the member's own choice, which
  // then outlasts the new IBAN.
  await userEvent.press(await button('International'));
  await fireEvent.changeText(iban, 'TR330006100519786457841326');
  expect(await button('International')).toBeSelected();

  const reference = screen.getByLabelText('Reference (optional)');
  await fireEvent.changeText(reference, 'rent');
  for (const payee of ['Kenji Tanaka', 'Immobiliare Navigli']) {
    await userEvent.press(await button(payee));
    // No transfer was refused here, so a typed reference stays over a change of payee.
    expect(reference).toHaveDisplayValue('rent');
  }
  await settle(sandbox);
});

it.each(['refused', 'sent'])(
  'keeps what belongs to an IBAN while it is corrected, but not for another once it was %s',
  async (end) => {
    await signInAs(sandbox);
    await render(<BankScreen />, { wrapper: onScreen });
    await userEvent.press(await button('Operations'));
    await userEvent.press(await button('Transfer'));
    await userEvent.press(await button('International'));
    const type = (label: string | RegExp, text: string) =>
      fireEvent.changeText(screen.getByLabelText(label), text);
    // Goes through both steps, so Continue has to succeed even with the malformed IBAN of the
    // first call.
    const send = async () => {
      await userEvent.press(await button('Continue'));
      await settle(sandbox);
      await userEvent.press(await button('Confirm and send'));
      await settle(sandbox);
    };
    await userEvent.press(screen.getByRole('switch', { name: 'Save as payee' }));
    await type('Payee name', 'Deniz');
    // The question mark makes the IBAN one that needs correcting, and the first send is made with
    // it.
    await type('IBAN', 'TR3300061005?');
    await type(/^BIC/, 'TGBATRIS');
    await type('Amount (EUR)', '2');
    await send();
    // A correction after a failed try is still about the same account, so the BIC and the scheme
    // have to survive it.
    await type('IBAN', 'TR330006100519786457841326');
    expect(screen.getByLabelText(/^BIC/)).toHaveDisplayValue('TGBATRIS');
    expect(await button('International')).toBeSelected();

    if (end === 'refused') await sandbox.fail('POST bank/transfers', { status: 400 });
    await send();
    // After a proper IBAN has been refused or paid, a different one is taken for another account,
    // and what belonged to the old one is cleared.
    await type('IBAN', 'FR1420041010050500013M02606');
    expect(screen.getByLabelText(/^BIC/)).toHaveDisplayValue('');
    expect(await button(/^SEPA/)).toBeSelected();
  },
);

it('takes no further instalment while it is not known whether the last one was paid', async () => {
  await signInAs(sandbox);
  await render(<Loans />, { wrapper: onScreen });
  const loseConnection = await sandbox.stall('POST wallet-offline/loans/:id/pay');
  await userEvent.press(await button('Pay now'));
  // The connection may only break after the request is out. Before that it would be certain that
  // nothing was paid.
  await waitFor(async () =>
    expect(await sandbox.requests('POST wallet-offline/loans/:id/pay')).toHaveLength(1),
  );
  // Two failed readings keep the app from finding out whether the payment was booked, which leaves
  // it in doubt.
  await sandbox.drop('GET wallet-offline/loans', { times: 2 });
  await act(async () => loseConnection());
  const retry = await button('Try again');
  // In doubt there is only a way to ask again and none to pay, as a second press could pay the
  // next instalment as well.
  expect(screen.queryByRole('button', { name: 'Pay now' })).toBeNull();

  // Holds the new reading so that the state in between can be seen: the button is back but
  // disabled until the loans are known.
  const release = await sandbox.hold('GET wallet-offline/loans');
  await userEvent.press(retry);
  expect(await button('Pay now')).toBeDisabled();
  await act(async () => release());
  await settle(sandbox);
  expect(await button('Pay now')).toBeEnabled();
});

it('says that an instalment is paid although the answer was lost', async () => {
  await signInAs(sandbox);
  await render(<Loans />, { wrapper: onScreen });
  await sandbox.lose('POST wallet-offline/loans/:id/pay');
  await userEvent.press(await button('Pay now'));
  await settle(sandbox);
  // The app has to find out by itself that the payment was booked. It tells of it once, with no
  // alert about the lost answer.
  expect(device.toasts).toEqual(['Installment paid from your CorvantaPay account']);
  expect(device.alerts.open).toEqual([]);
});

it('no longer says that an instalment was refused once it is paid', async () => {
  await signInAs(sandbox);
  await render(<Loans />, { wrapper: onScreen });
  // Refuses a single payment, so the second press goes through.
  await sandbox.fail('POST wallet-offline/loans/:id/pay', { status: 400 });
  await userEvent.press(await button('Pay now'));
  await settle(sandbox);
  expect(screen.getByText('Something went wrong. Try again.')).toBeOnTheScreen();
  await userEvent.press(await button('Pay now'));
  await settle(sandbox);
  expect(device.toasts).toEqual(['Installment paid from your CorvantaPay account']);
  expect(screen.queryByText('Something went wrong. Try again.')).toBeNull();
});

it('pays no second instalment where the one shown has been paid meanwhile', async () => {
  await signInAs(sandbox);
  await render(<Loans />, { wrapper: onScreen });
  // Makes sure that the open instalment is on screen before it is paid elsewhere. Otherwise the
  // screen would load the newer state and have nothing outdated to show.
  await button('Pay now');
  await sandbox.actAs('ava', 'POST', '/api/wallet-offline/loans/1/pay');
  // Read after the payment from elsewhere, so an equal balance below means that this press moved
  // no money, not even for the next instalment.
  const balances = await sandbox.read('ledger/balances', { username: 'ava' });
  await userEvent.press(await button('Pay now'));
  await settle(sandbox);
  expect(await sandbox.read('ledger/balances', { username: 'ava' })).toEqual(balances);
});

it('asks before the next instalment whoever taps on after paying one', async () => {
  await signInAs(sandbox);
  await render(<Loans />, { wrapper: onScreen });
  const payments = () => sandbox.requests('POST wallet-offline/loans/:id/pay');
  // The first tap pays and the second only raises the question, so the count is 1 after both.
  for (let tap = 0; tap < 2; tap += 1) {
    await userEvent.press(await button('Pay now'));
    await settle(sandbox);
    expect(await payments()).toHaveLength(1);
  }
  // Agreeing to the question is what sends the second payment.
  await act(async () => device.alerts.press('Pay now'));
  await settle(sandbox);
  expect(await payments()).toHaveLength(2);

  // Another phone pays the next one while the question stands open.
  await userEvent.press(await button('Pay now'));
  await settle(sandbox);
  await sandbox.actAs('ava', 'POST', '/api/wallet-offline/loans/1/pay');
  await act(async () => device.alerts.press('Pay now'));
  await settle(sandbox);
  expect(await payments()).toHaveLength(3);
});

it('asks before the next instalment whoever never heard that the last one was paid', async () => {
  // Counts only payments that the bank accepted, so a refused try doesn't pass for a paid
  // instalment.
  const paid = async () =>
    (await sandbox.requests('POST wallet-offline/loans/:id/pay')).filter(({ status }) => status === 200)
      .length;
  await signInAs(sandbox);
  const { unmount } = await render(<Loans />, { wrapper: onScreen });
  // The instalment is paid, but its answer stays back while the screen is closed and the account
  // changes.
  await sandbox.holdAnswer('POST wallet-offline/loans/:id/pay');
  await userEvent.press(await button('Pay now'));
  await waitFor(async () =>
    expect(await sandbox.requests('POST wallet-offline/loans/:id/pay')).toHaveLength(1),
  );
  await unmount();
  // The epoch moves on before the change is announced, so the held answer belongs to an earlier
  // one when it comes and nobody is told of it.
  bumpAccountEpoch();
  await act(async () => notifyAccountChange());
  await sandbox.restore();

  await render(<Loans />, { wrapper: onScreen });
  // The new screen has paid nothing itself and still has to ask. Cancel leaves the count at 1 and
  // "Pay now" brings it to 2.
  for (const [answer, count] of [
    ['Cancel', 1],
    ['Pay now', 2],
  ] as const) {
    await userEvent.press(await button('Pay now'));
    await settle(sandbox);
    await act(async () => device.alerts.press(answer));
    await settle(sandbox);
    expect(await paid()).toBe(count);
  }
});

it('takes the consent to one offer of a loan for no other', async () => {
  await signInAs(sandbox, 'sofia');
  await sandbox.actAs('sofia', 'POST', '/api/wallet-offline/loans', {
    amount: 1000,
    months: 12,
    purpose: 'car',
    consent: true,
    termsRead: true,
  });
  await sandbox.settle('sofia', 'Grant it');
  const { cover, uncover } = await renderCoverable(Loans);
  await userEvent.press(await button('Accept and sign'));
  const findConsent = () => screen.findByRole('switch', { name: /^I have read the offer/ });
  await userEvent.press(await findConsent());
  await cover();
  // Takes the real loans and exchanges nothing but the offer, so a lost consent can only come from
  // the new offer.
  const info = await Banking.loans();
  const loans = info.loans.map((loan) => ({ ...loan, offer: { hash: 'other', code: 'LN-0009' } }));
  await sandbox.answer('GET wallet-offline/loans', { data: { ...info, loans } });
  await uncover();
  // Waits for the new offer to be drawn, as the switch of the old one could still be checked.
  await screen.findByText(/LN-0009/);
  expect(await findConsent()).not.toBeChecked();
});

it('shows what the bank did with a card although the answer was lost', async () => {
  await signInAs(sandbox);
  await render(<CardsTab holder="Ava Moretti" sandbox={false} />, { wrapper: onScreen });
  // The card is frozen at the bank though the phone hears nothing, so the screen has to read the
  // card again to show it.
  await sandbox.lose('POST bank/cards/:id/freeze');
  await userEvent.press(await screen.findByRole('switch', { name: 'Freeze card' }));
  expect(await screen.findByText('Frozen: no payments go through')).toBeOnTheScreen();
  await sandbox.lose('DELETE bank/cards/:id');
  await userEvent.press(await button('Terminate card'));
  await act(async () => device.alerts.press('Terminate'));
  await button('Activate the digital card');
  await settle(sandbox);
  // The freeze shows on the card itself and adds no toast, so the termination's is the only one.
  expect(device.toasts).toEqual(['Card terminated.']);
});

it('sets a card back to its old limit after a change whose answer was lost', async () => {
  await signInAs(sandbox);
  await render(<CardsTab holder="Ava Moretti" sandbox={false} />, { wrapper: onScreen });
  await userEvent.press(await button('Spending limits'));
  const save = async (limit: string) => {
    const field = screen.getByLabelText('Per payment (EUR)');
    // Typing appends, so without clearing first the new limit would be written behind the old one.
    await userEvent.clear(field);
    await userEvent.type(field, limit);
    await userEvent.press(await button('Save limits'));
    await settle(sandbox);
  };
  // The bank stores 2500 but its answer is lost, so the form can't take its last known limit for
  // the one in force.
  await sandbox.lose('PUT bank/cards/:id/limits');
  await save('2500');
  expect(
    await screen.findByText(/^2.500,00 € per payment/, { includeHiddenElements: true }),
  ).toBeOnTheScreen();
  // This is the limit from before the lost change. A form that compared it with what it last heard
  // would see no difference, send nothing and leave 2500 in force.
  await save('500');
  expect((await Bank.cardsInfo()).items[0]?.limits.perTransaction).toBe(500);
});

it('leaves a limit alone that another phone has lowered since a try without an answer', async () => {
  await signInAs(sandbox);
  await render(<CardsTab holder="Ava Moretti" sandbox={false} />, { wrapper: onScreen });
  await userEvent.press(await button('Spending limits'));
  const daily = screen.getByLabelText('Per day (EUR)');
  await userEvent.clear(daily);
  await userEvent.type(daily, '1500');
  // The first try stays without an answer, so the form still holds the new daily limit along with
  // the per-payment limit it once read.
  await sandbox.drop('PUT bank/cards/:id/limits');
  await userEvent.press(await button('Save limits'));
  await settle(sandbox);
  const [card] = (await Bank.cardsInfo()).items;
  // Lowers the other limit from elsewhere while the form is open and still shows the old one.
  await sandbox.actAs('ava', 'PUT', `/api/bank/cards/${card?.id}/limits`, { perTransaction: 50 });
  await userEvent.press(await button('Save limits'));
  await settle(sandbox);
  // If the second save sent the form's outdated per-payment limit along, it would undo the 50.
  // Both values together prove that only the daily limit was changed.
  expect((await Bank.cardsInfo()).items[0]?.limits).toMatchObject({ perTransaction: 50, daily: 1500 });
});

it('asks for a loan with the income as the bank writes it, and shows the request without an answer', async () => {
  await signInAs(sandbox);
  await render(<Loans />, { wrapper: onScreen });
  const user = userEvent.setup();
  await user.press(await button('Car'));
  for (const tick of screen.getAllByRole('switch')) await user.press(tick);
  const income = screen.getByLabelText('Monthly income (EUR, optional)');
  // With a single dot this could be one and a half or fifteen hundred, so the request can't be
  // sent yet.
  await user.type(income, '1.500');
  expect(await button('Send the request')).toBeDisabled();
  // Appended, this makes 1.500,00. The comma now marks the decimals, so the sum can only be read
  // as 1500.
  await user.type(income, ',00');

  await sandbox.lose('POST wallet-offline/loans');
  await user.press(await button('Send the request'));
  expect(await button('Cancel')).toBeOnTheScreen();
  expect(await screen.findByText(/^Request sent/)).toBeOnTheScreen();
  // The list has to match in length too, so the lost answer led to no second request.
  expect(await sandbox.requests('POST wallet-offline/loans')).toMatchObject([
    { body: { monthlyIncome: 1500 } },
  ]);
});

it('keeps the request for a loan that is being written over a look at another tab', async () => {
  await signInAs(sandbox);
  await render(<BankScreen />, { wrapper: onScreen });
  await userEvent.press(await button('Investments'));
  await userEvent.press(await button('Car'));
  await userEvent.type(screen.getByLabelText('Monthly income (EUR, optional)'), '1900');
  await userEvent.press(await button('Cards'));
  await userEvent.press(await button('Investments'));
  // Both a typed field and a pressed choice are checked, as each has to be kept.
  expect(await screen.findByDisplayValue('1900')).toBeOnTheScreen();
  expect(await button('Car')).toBeSelected();
  await settle(sandbox);
});

it('shows a request for a loan as cancelled although the answer was lost', async () => {
  await signInAs(sandbox);
  const loan = { amount: 1000, months: 12, purpose: 'car', consent: true, termsRead: true };
  // Made straight at the bank, so that the screen opens with a request that can be cancelled.
  await sandbox.actAs('ava', 'POST', '/api/wallet-offline/loans', loan);
  await render(<Loans />, { wrapper: onScreen });
  await sandbox.lose('POST wallet-offline/loans/:id/cancel');
  await userEvent.press(await button('Cancel'));
  expect(await screen.findByText(/^Cancelled/)).toBeOnTheScreen();
  await settle(sandbox);
  // The cancelling worked, so the lost answer must leave no message of an error beside it.
  expect(screen.queryByText(/error/i)).toBeNull();
});

// The faults are given as functions, so that they are arranged when the test calls for them and
// not when the table is built. In both rows the payee is gone from the bank afterwards.
it.each([
  ['got no answer', () => sandbox.lose(REMOVE_PAYEE)],
  ['came after that of another phone', () => sandbox.fail(REMOVE_PAYEE, { status: 404 })],
])('tells of a payee who could not be removed, and takes off one whose removal %s', async (_, spoil) => {
  await signInAs(sandbox);
  // The hook has to run inside a component, so the tab is wrapped in one that loads the payees for
  // it.
  const Payees = () => <BeneficiariesTab payees={useLoad(['payees'], Bank.beneficiaries, payeeChanges)} />;
  await render(<Payees />, { wrapper: onScreen });
  const payee = await button('Remove Kenji Tanaka');
  // The first removal really fails: the payee stays, and the single toast tells of it.
  await sandbox.fail(REMOVE_PAYEE);
  await userEvent.press(payee);
  await settle(sandbox);
  expect(device.toasts).toHaveLength(1);
  await spoil();
  await userEvent.press(payee);
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Remove Kenji Tanaka' })).toBeNull());
  // Still the toast of the first try, so a removal that reached its goal adds no complaint.
  expect(device.toasts).toHaveLength(1);
});

it('keeps a removed payee away, whichever answer comes last', async () => {
  await signInAs(sandbox);
  const [first, second, ...others] = await Bank.beneficiaries();
  // Leaves each removal open until the test resolves it, so the answers can come in the opposite
  // order to the presses.
  const removals = deferredCalls<BankBeneficiary[]>();
  jest.spyOn(Bank, 'deleteBeneficiary').mockImplementation(removals.fn);
  const Payees = () => <BeneficiariesTab payees={useLoad(['payees'], Bank.beneficiaries, payeeChanges)} />;
  await render(<Payees />, { wrapper: onScreen });
  await userEvent.press(await button(`Remove ${first?.name}`));
  await userEvent.press(await button(`Remove ${second?.name}`));
  // The second removal answers first, with a list that lacks both payees.
  await act(async () => removals.calls[1]?.resolve(others));
  // The older answer comes last and still contains the second payee. Taking its list as it stands
  // would bring that payee back.
  await act(async () => removals.calls[0]?.resolve(second ? [second, ...others] : others));
  expect(screen.queryByRole('button', { name: `Remove ${second?.name}` })).toBeNull();
});

it('hands no document of the account to other apps once the member has moved on', async () => {
  await signInAs(sandbox);
  const { cover } = await renderCoverable(() => <StatementsTab months={['2026-12']} />);
  // Both documents are held so that they arrive only after the screen has been covered.
  const releases = [await sandbox.hold('GET bank/proof'), await sandbox.hold('GET bank/statements/:month')];
  await userEvent.press(await button(/, PDF$/));
  await userEvent.press(await button(/, CSV$/));
  await cover();
  // Released together, so that neither document is left waiting when the list of shared files is
  // checked.
  await act(async () => Promise.all(releases.map((release) => release())));
  await settle(sandbox);
  expect(device.shared).toEqual([]);
});

it('asks for no price of a conversion that can mean two amounts', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<VcvqEurPanel />, { wrapper: onScreen });
  // Read one way this is a thousand, read the other way it is one. The panel asks for clarity
  // instead of guessing.
  await fireEvent.changeText(await screen.findByLabelText('Amount (vCVQ)'), '1,000');
  await screen.findByText(/no separator for thousands/);
  // Gives a request time to go out, so that the empty list below isn't just a check made too
  // early.
  await settle(sandbox);
  expect(await sandbox.requests('GET bank/vcvq-eur/quote')).toEqual([]);
});

it('prices a conversion anew for a member who comes back to it', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<VcvqEurPanel />, { wrapper: onScreen });
  // Typed one digit at a time, yet a single request is expected: there is none for 5 or 50 on the
  // way to 500.
  await userEvent.type(await screen.findByLabelText('Amount (vCVQ)'), '500');
  const expectQuotes = (count: number) =>
    waitFor(async () => expect(await sandbox.requests('GET bank/vcvq-eur/quote')).toHaveLength(count));
  await expectQuotes(1);
  await settle(sandbox);
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
  // The amount hasn't changed, so the second request comes from the return to the app alone. A
  // price from before would be out of date.
  await expectQuotes(2);
  await settle(sandbox);
});
