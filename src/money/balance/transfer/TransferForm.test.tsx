/*
 * Drives the transfer form through the whole wallet screen: open the sheet, pick a recipient, type
 * an amount, send and confirm. The cases cover what becomes of the note, a recipient whose name
 * has changed hands, a session that has to be renewed, and balances that are unread or out of
 * date. Faults and changes on the server side are made through the sandbox between these steps,
 * and the log of transfer requests shows whether anything was sent.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { OfflineWalletScreen } from '@/money/balance/wallet/OfflineWalletScreen';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

const sandbox = setUpSandbox();

const TRANSFER = 'POST wallet-offline/transfer';

// With "drop" the server never sees the transfer, so the note is still needed for another try.
// With "lose" only the answer is missing, and a note that came back would invite a second
// transfer.
it.each([
  ['is there again where the transfer never arrived', 'drop', 'For the tickets'],
  ['has ended where the history shows the transfer, whose answer was lost', 'lose', ''],
] as const)('the note %s', async (_, fault, expected) => {
  await signInAs(sandbox);
  // Runs once before the transfer and once after it, so the second call sees what a member finds
  // on coming back to the same recipient.
  const open = async () => {
    await render(<OfflineWalletScreen />, { wrapper: onScreen });
    await settle(sandbox);
    await fireEvent.press(screen.getByRole('button', { name: 'Send' }));
    await fireEvent.changeText(await screen.findByPlaceholderText('@username'), 'liam');
    await fireEvent.press(await screen.findByRole('button', { name: /@liam/ }));
    return screen.getByPlaceholderText('Note (optional)');
  };
  await fireEvent.changeText(await open(), 'For the tickets');
  await fireEvent.changeText(screen.getByPlaceholderText('0'), '2');
  await sandbox[fault](TRANSFER);
  const release = await sandbox.holdAnswer(TRANSFER);
  // The button that opened the form is called "Send" as well, so the last one is pressed. It
  // raises an alert, whose own "Send" starts the transfer.
  await fireEvent.press(screen.getAllByRole('button', { name: 'Send' }).at(-1)!);
  await act(async () => device.alerts.press('Send'));
  // The request has to be out before the screen goes; otherwise this would test leaving before the
  // transfer instead of during it.
  await waitFor(async () => expect(await sandbox.requests(TRANSFER)).toHaveLength(1));
  await screen.unmount();
  // The outcome arrives with no form on the screen. The alert awaited next shows that it is
  // reported all the same.
  await release();
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));

  expect(await open()).toHaveDisplayValue(expected);
});

it('asks before a long note goes with its sheet, also one that was written before its recipient was chosen', async () => {
  await signInAs(sandbox);
  await render(<OfflineWalletScreen />, { wrapper: onScreen });
  await settle(sandbox);
  await press('Send');
  const note = 'For the tickets, the cake and the flowers of Saturday';
  // Written while no recipient is chosen; picking one afterwards must not lose the text.
  await fireEvent.changeText(await screen.findByPlaceholderText('Note (optional)'), note);
  await fireEvent.changeText(screen.getByPlaceholderText('@username'), 'liam');
  await fireEvent.press(await screen.findByRole('button', { name: /@liam/ }));
  await press('Close');
  // "Stay" has to keep the note as it was, and "Leave" further down has to clear it for the next
  // opening.
  await act(async () => device.alerts.press('Stay'));
  expect(screen.getByPlaceholderText('Note (optional)')).toHaveDisplayValue(note);
  await press('Close');
  await act(async () => device.alerts.press('Leave'));
  await waitFor(() => press('Send'));
  expect(await screen.findByPlaceholderText('Note (optional)')).toHaveDisplayValue('');
  await settle(sandbox);
});

it.each([
  ['has taken over the name of the member who was chosen', false, 'No user with this username.'],
  ['could not be checked', true, "This didn't go through."],
])('sends nothing to whoever %s', async (_, isDown, text) => {
  await signInAs(sandbox);
  await render(<OfflineWalletScreen />, { wrapper: onScreen });
  await settle(sandbox);
  await press('Send');
  await fireEvent.changeText(await screen.findByPlaceholderText('@username'), 'liam');
  await fireEvent.press(await screen.findByRole('button', { name: /@liam/ }));
  await fireEvent.changeText(screen.getByPlaceholderText('0'), '2');
  // The chosen member gives the name up before the other takes it, so "liam" now leads to somebody
  // other than the one who was picked.
  await sandbox.updateMember('liam', { username: 'liam.old' });
  await sandbox.updateMember('kenji', { username: 'liam' });
  // Here the check of the recipient itself fails, which has to stop the transfer just as a changed
  // name does.
  if (isDown)
    await sandbox.fail('GET wallet-offline/transfer/recipient', { body: { error: 'SERVER_ERROR' } });
  await fireEvent.press(screen.getAllByRole('button', { name: 'Send' }).at(-1)!);
  await act(async () => device.alerts.press('Send'));
  await settle(sandbox);
  expect(await sandbox.requests(TRANSFER)).toEqual([]);
  expect(device.toasts).toEqual([text]);
});

it('sends once the session is renewed, where the server no longer accepts the old one', async () => {
  await signInAs(sandbox);
  await render(<OfflineWalletScreen />, { wrapper: onScreen });
  await settle(sandbox);
  await press('Send');
  await fireEvent.changeText(await screen.findByPlaceholderText('@username'), 'liam');
  await fireEvent.press(await screen.findByRole('button', { name: /@liam/ }));
  await fireEvent.changeText(screen.getByPlaceholderText('0'), '2');
  // Refuses the first attempt only. The log of 401 and then 200 shows that the transfer was
  // repeated after the renewal, without an alert to the member.
  await sandbox.fail(TRANSFER, { status: 401, code: 'stale_session' });
  await fireEvent.press(screen.getAllByRole('button', { name: 'Send' }).at(-1)!);
  await act(async () => device.alerts.press('Send'));
  await settle(sandbox);
  expect(device.alerts.open).toEqual([]);
  expect((await sandbox.requests(TRANSFER)).map(({ status }) => status)).toEqual([401, 200]);
});

it('calls a balance that could not be read neither empty nor too low', async () => {
  await signInAs(sandbox);
  // Keeps the balances failing at every read, so that no later attempt can fill them in during the
  // test.
  await sandbox.fail('GET wallet-offline/balances', { times: Infinity });
  await render(<OfflineWalletScreen />, { wrapper: onScreen });
  await settle(sandbox);
  await press('Send');
  await fireEvent.changeText(await screen.findByPlaceholderText('@username'), 'liam');
  await fireEvent.press(await screen.findByRole('button', { name: /@liam/ }));
  await fireEvent.changeText(screen.getByPlaceholderText('0'), '2');
  // Against an unread balance the 2 can be judged neither covered nor too much, so there is no
  // warning and no zero. The form lets the transfer go, as the single request at the end shows.
  expect(screen.queryByText('Not enough unlocked vCVQ')).toBeNull();
  expect(screen.queryByText('0.00')).toBeNull();
  await fireEvent.press(screen.getAllByRole('button', { name: 'Send' }).at(-1)!);
  await act(async () => device.alerts.press('Send'));
  await settle(sandbox);
  expect(await sandbox.requests(TRANSFER)).toHaveLength(1);
});

it('offers the vCVQ that have arrived while the member was in another app', async () => {
  await signInAs(sandbox);
  // Set before the screen is rendered, so that its first read finds nothing and an amount of 5 is
  // too much.
  await sandbox.run('ledger/balance', { token: 'vCVQ', amount: 0 });
  await render(<OfflineWalletScreen />, { wrapper: onScreen });
  await settle(sandbox);
  await press('Send');
  await fireEvent.changeText(await screen.findByPlaceholderText('0'), '5');
  expect(await screen.findByText('Not enough unlocked vCVQ')).toBeOnTheScreen();
  await act(async () => device.app.setState('background'));
  await sandbox.run('ledger/balance', { token: 'vCVQ', amount: 9000 });
  // The test neither reloads nor reopens anything, so the return to active has to bring in the new
  // balance and clear the warning under the amount that was typed.
  await act(async () => device.app.setState('active'));
  await waitFor(() => expect(screen.queryByText('Not enough unlocked vCVQ')).toBeNull());
  await settle(sandbox);
});
