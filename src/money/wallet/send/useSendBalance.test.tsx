/*
 * Runs the send screen against a sandbox server and checks what happens around a transfer: lost
 * answers, locked tokens, the daily limit, unsent notes and balances that change meanwhile. Each
 * test signs in, sets up the server's state, fills the form as a user would and reads the result
 * from the screen, the alerts or the stored user. `settle` is awaited before steps that rely on
 * finished requests, and at the end of the tests.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { getCurrentUser } from '@/core/store/getCurrentUser';
import { DAY_MS } from '@/lib/durations';
import { tickMinuteClock } from '@/lib/minuteClock';
import { navigationRef } from '@/navigation/navigationRef';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { renderCoverable } from '@/testing/renderCoverable';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { WalletSendInternal } from './WalletSendInternal';

const sandbox = setUpSandbox();

// The first Send reaches a server whose answer is dropped, so the form cannot know the outcome and
// the user presses again. The balance must fall by 25 once, to 12375; counted twice it would be
// 12350.
it('takes a transfer off the balance once, although its answer was lost and it is sent again', async () => {
  await signInAs(sandbox);
  await sandbox.lose('POST user/me/transfer-internal');
  await render(<WalletSendInternal />, { wrapper: onScreen });
  await fireEvent.changeText(screen.getByPlaceholderText('Search by username'), 'liam');
  await fireEvent.press(await screen.findByRole('button', { name: /@liam/ }));
  await fireEvent.changeText(screen.getByLabelText(/^Amount/), '25');
  await press('Send');
  await screen.findByText(/^This is taking longer/);
  await settle(sandbox);
  await press('Send');
  await screen.findByText('Sent');
  await settle(sandbox);
  expect(getCurrentUser()?.qvrToken).toBe('12375');
});

// 800 lies below the single limit of 1,000, so only the lock can stand in its way. With the lookup
// working, the form knows that 500 is free and warns while typing. With it down, the form shows
// the full 4,500, and the reason comes only from the server's refusal.
it.each([
  ['offers only what is unlocked', false, '500 vCVQ', 'You can send 500 vCVQ now.'],
  [
    'says why the rest was refused where nobody knew',
    true,
    '4,500 vCVQ',
    /^Part of your vCVQ is still locked/,
  ],
])('%s', async (_, isDown, available, text) => {
  await signInAs(sandbox);
  await sandbox.run('ledger/balance', { token: 'vCVQ', amount: 4500 });
  // Fails without end, so that a retry cannot bring the unlocked figure after all.
  if (isDown) await sandbox.fail('user/me/vcvq-balance', { times: Infinity });
  await render(<WalletSendInternal />, { wrapper: onScreen });
  await screen.findByText(available);
  await fireEvent.changeText(screen.getByPlaceholderText('Search by username'), 'liam');
  await fireEvent.press(await screen.findByRole('button', { name: /@liam/ }));
  await fireEvent.changeText(screen.getByLabelText(/^Amount/), '800');
  if (isDown) await press('Send');
  await screen.findByText(text);
  await settle(sandbox);
});

// 9,990 of the 10,000 are used, which leaves 10, too little for 25. The form lets the first Send
// through and learns of the limit from the refusal; from then on the button is disabled.
it('can be sent on the next day, after the limit of this one', async () => {
  await signInAs(sandbox);
  await sandbox.run('transfers/sent-today', { token: 'vCVQ', amount: 9990 });
  await render(<WalletSendInternal />, { wrapper: onScreen });
  await fireEvent.changeText(screen.getByPlaceholderText('Search by username'), 'liam');
  await fireEvent.press(await screen.findByRole('button', { name: /@liam/ }));
  await fireEvent.changeText(screen.getByLabelText(/^Amount/), '25');
  await press('Send');
  await screen.findByText(/Try again tomorrow/);
  await settle(sandbox);
  expect(screen.getByRole('button', { name: 'Send' })).toBeDisabled();
  // The spy still passes calls through while the argument is worked out, so this is the real time
  // plus one day. It must be set before the tick, which makes the screen look at the clock again.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + DAY_MS);
  await act(async () => tickMinuteClock());
  expect(screen.getByRole('button', { name: 'Send' })).toBeEnabled();
  expect(screen.queryByText(/Try again tomorrow/)).toBeNull();
});

// The note is typed before the recipient is chosen, as picking a member must neither clear it nor
// stop the question from being asked.
it('asks before Back throws away a long note, also one that was written before its recipient was chosen', async () => {
  await signInAs(sandbox);
  await renderCoverable(WalletSendInternal);
  // Puts another page beneath the tested one, so that Back has somewhere to go and would really
  // leave the form.
  await act(async () => navigationRef.dispatch(StackActions.replace('Cover')));
  await act(async () => navigationRef.dispatch(StackActions.push('Tested')));
  const note = 'For the tickets, the cake and the flowers of Saturday';
  await fireEvent.changeText(screen.getByLabelText(/^Note/), note);
  await fireEvent.changeText(screen.getByPlaceholderText('Search by username'), 'liam');
  await fireEvent.press(await screen.findByRole('button', { name: /@liam/ }));
  await act(async () => device.app.pressBack());
  await act(async () => device.alerts.press('Stay'));
  expect(screen.getByLabelText(/^Note/)).toHaveDisplayValue(note);
  await settle(sandbox);
});

// The screen is unmounted while its transfer is still open, then mounted anew. The note must
// outlive the first screen until the outcome is known: a failure keeps it, a success clears it.
describe('the note of a transfer that its sender has left', () => {
  const TRANSFER = 'POST user/me/transfer-internal';

  async function choose() {
    await render(<WalletSendInternal />, { wrapper: onScreen });
    await fireEvent.changeText(screen.getByPlaceholderText('Search by username'), 'liam');
    await fireEvent.press(await screen.findByRole('button', { name: /@liam/ }));
  }

  // Leaves each test with a complete form, so that it only has to press Send.
  beforeEach(async () => {
    await signInAs(sandbox);
    await choose();
    await fireEvent.changeText(screen.getByLabelText(/^Amount/), '25');
    await fireEvent.changeText(screen.getByLabelText(/^Note/), 'For the tickets');
  });

  it('is there again where that failed', async () => {
    const fail = await sandbox.stall(TRANSFER);
    await press('Send');
    // Waits until the request has arrived, or unmounting could come before there is a transfer to
    // fail.
    await waitFor(async () => expect(await sandbox.requests(TRANSFER)).toHaveLength(1));
    await screen.unmount();
    await fail();
    // The form that would have shown the error is gone, so the failure has to appear as an alert.
    await waitFor(() => expect(device.alerts.open).toHaveLength(1));

    await choose();
    expect(screen.getByLabelText(/^Note/)).toHaveDisplayValue('For the tickets');
    // Only the note is brought back; the amount has to be typed again.
    expect(screen.getByLabelText(/^Amount/)).toHaveDisplayValue('');
    await settle(sandbox);
  });

  it('ends with the answer, also when that comes after the app has given up waiting', async () => {
    const wait = setTimeout;
    // Shortens just the 20-second timer to half a second and leaves other delays as they are.
    // `Object.assign` copies the extra properties of the real `setTimeout` onto the replacement.
    // It has to be in place before Send, which starts the wait.
    const hurry = (work: () => void, ms?: number) => wait(work, ms === 20_000 ? 500 : ms);
    globalThis.setTimeout = Object.assign(hurry, wait);
    const answer = await sandbox.holdAnswer(TRANSFER);
    await press('Send');
    // Puts the real timer back whether or not the text appears, so that a failure here does not
    // spill into later tests.
    await screen.findByText(/^This is taking longer/).finally(() => (globalThis.setTimeout = wait));
    await screen.unmount();

    // The outcome is still open at this point, so the new screen shows the note. The late answer
    // then has to clear it on a screen that did not send the transfer itself.
    await choose();
    expect(screen.getByLabelText(/^Note/)).toHaveDisplayValue('For the tickets');
    await answer();
    await waitFor(() => expect(screen.getByLabelText(/^Note/)).toHaveDisplayValue(''));
    await settle(sandbox);
  });
});

// A refusal for lack of balance is out of date once the balance has grown. A lost answer is not
// settled by a top-up, so its message has to stay.
it.each([
  ['no longer says that the balance is too low', 'refused', /^Not enough/, false],
  ['still says that the last one may have gone through', 'lost', /^This is taking longer/, true],
])('%s once it has been topped up', async (_, end, text, stays) => {
  await signInAs(sandbox);
  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 40 });
  await render(<WalletSendInternal />, { wrapper: onScreen });
  await press('rAVUD');
  await fireEvent.changeText(screen.getByPlaceholderText('Search by username'), 'liam');
  await fireEvent.press(await screen.findByRole('button', { name: /@liam/ }));
  await fireEvent.changeText(screen.getByLabelText(/^Amount/), '25');
  // Lets the form read the balance of 40 first. Where it is then cut to 5 on the server alone, the
  // form still allows 25, and the refusal comes from the server.
  await settle(sandbox);
  if (end === 'lost') await sandbox.lose('POST user/me/transfer-internal');
  else await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 5 });
  await press('Send');
  await screen.findByText(text);
  await settle(sandbox);
  // The top-up happens while the app is in the background; coming back to the foreground is what
  // gives the form the chance to notice it.
  await act(async () => device.app.setState('background'));
  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 500 });
  await act(async () => device.app.setState('active'));
  await settle(sandbox);
  // `queryAllByText` returns an empty list instead of throwing, so one line can check both cases.
  expect(screen.queryAllByText(text)).toHaveLength(stays ? 1 : 0);
});
