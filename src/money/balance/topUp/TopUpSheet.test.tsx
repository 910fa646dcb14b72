/*
 * Runs the top-up sheet and the pending card of the wallet screen against a sandbox, with answers
 * that come late, get lost or are refused. Each fault is set up before the press that sends the
 * request, and settle then lets the work finish before the screen is judged. The thread through
 * the cases is that money is asked for once: a lost answer leads to no second request, and a claim
 * that may have been recorded takes the amount off the screen.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import { DEFAULT_PAY_IN_CONFIG, WalletOffline } from '@/money/balance/client/WalletOffline';
import { OfflineWalletScreen } from '@/money/balance/wallet/OfflineWalletScreen';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { TopUpSheet } from './TopUpSheet';

const sandbox = setUpSandbox();

it('keeps its form when a bank order is ready only after it was closed and opened again', async () => {
  await signInAs(sandbox);
  await loadAppConfig();
  const sheet = (visible: boolean) => (
    <TopUpSheet visible={visible} cfg={DEFAULT_PAY_IN_CONFIG} onClose={jest.fn()} onCreated={jest.fn()} />
  );
  await render(sheet(true), { wrapper: onScreen });
  await settle(sandbox);
  await press(/^Bank transfer/);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  // Held before "Continue" sends the order, so that the order is under way while its answer waits
  // for release().
  const release = await sandbox.holdAnswer('POST bank-orders/topup');
  await act(async () => device.alerts.press('Continue'));
  await screen.rerender(sheet(false));
  // Waits until the closed sheet has dropped its content. Opened again any sooner, the old content
  // might still be there, and the late answer would prove nothing about a new opening.
  await waitFor(() => expect(screen.queryByLabelText('USDC')).toBeNull());
  await screen.rerender(sheet(true));
  // The answer now arrives in a sheet that was opened afresh, where it must not push the USDC form
  // aside.
  await act(async () => release());
  await settle(sandbox);
  expect(screen.getByLabelText('USDC')).toBeOnTheScreen();
});

it('asks for the money once when the answer to it was lost', async () => {
  await signInAs(sandbox);
  await loadAppConfig();
  const onClose = jest.fn();
  await render(<TopUpSheet visible cfg={DEFAULT_PAY_IN_CONFIG} onClose={onClose} onCreated={jest.fn()} />, {
    wrapper: onScreen,
  });
  await settle(sandbox);
  // Only the answer is lost, while the pay-in is made. The sheet has to find that out by itself:
  // it closes without an alert, and one pay-in exists at the end instead of two.
  await sandbox.lose('POST wallet-offline/payin');
  await press('Continue');
  await waitFor(() => expect(onClose).toHaveBeenCalled());
  expect(device.alerts.open).toEqual([]);
  expect(await WalletOffline.payIns()).toHaveLength(1);
});

it('tells nobody who has closed it meanwhile that a top-up has gone through, since they have yet to pay', async () => {
  await signInAs(sandbox);
  const sheet = (visible: boolean) => (
    <TopUpSheet visible={visible} cfg={DEFAULT_PAY_IN_CONFIG} onClose={jest.fn()} onCreated={jest.fn()} />
  );
  await render(sheet(true), { wrapper: onScreen });
  await settle(sandbox);
  const release = await sandbox.holdAnswer('POST wallet-offline/payin');
  await press('Continue');
  await screen.rerender(sheet(false));
  await waitFor(() => expect(screen.queryByLabelText('USDC')).toBeNull());
  // The success arrives after the sheet has gone. A toast at this point would read as if the money
  // were there already.
  await act(async () => release());
  await settle(sandbox);
  expect(device.toasts).toEqual([]);
});

it('shows the bank order whose answer got lost, and makes no second one', async () => {
  await signInAs(sandbox);
  await loadAppConfig();
  await render(<TopUpSheet visible cfg={DEFAULT_PAY_IN_CONFIG} onClose={jest.fn()} onCreated={jest.fn()} />, {
    wrapper: onScreen,
  });
  await settle(sandbox);
  // Used twice: the first round loses its answer, the second has to come upon the order that
  // exists by then.
  const agree = async () => {
    await press(/^Bank transfer/);
    await waitFor(() => expect(device.alerts.open).toHaveLength(1));
    await act(async () => device.alerts.press('Continue'));
  };
  await loseForGood(sandbox, 'POST bank-orders/topup', 'GET bank-orders', agree);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('OK'));
  // This goes through the same confirmation again, yet the log still holds a single POST at the
  // end, so "Waiting" belongs to the order of the first round.
  await agree();
  await screen.findByText('Waiting');
  expect(await sandbox.requests('POST bank-orders/topup')).toHaveLength(1);
});

it('closes with a transfer that has been paid', async () => {
  await signInAs(sandbox);
  await loadAppConfig();
  const onClose = jest.fn();
  await render(<TopUpSheet visible cfg={DEFAULT_PAY_IN_CONFIG} onClose={onClose} onCreated={jest.fn()} />, {
    wrapper: onScreen,
  });
  await settle(sandbox);
  await press(/^Bank transfer/);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Continue'));
  await screen.findByText('Waiting');
  // The money arrives while the app is in the background, so the return to active is the occasion
  // on which the sheet learns of it.
  await act(async () => device.app.setState('background'));
  await sandbox.settle('ava', 'The money arrives');
  await act(async () => device.app.setState('active'));
  await waitFor(() => expect(screen.queryByText('Waiting')).toBeNull());
  // More than one button may carry the name "Close", so the last of them is taken.
  await fireEvent.press(screen.getAllByRole('button', { name: 'Close' }).at(-1)!);
  expect(onClose).toHaveBeenCalled();
});

it.each([
  ['the answer was lost', 'lose', 'No answer came, so this may have gone through.'],
  ['another phone was first', 'doFirst', 'This has changed meanwhile. Look again, then decide.'],
] as const)(
  'asks no longer for the money once a claim has brought it, although %s',
  async (_, fault, told) => {
    await signInAs(sandbox);
    await WalletOffline.createPayIn(25);
    await render(<OfflineWalletScreen />, { wrapper: onScreen });
    await screen.findByText('Send EXACTLY');
    await press('Not credited yet? Paste the hash');
    await fireEvent.changeText(screen.getByPlaceholderText('0x…'), `0x${'a'.repeat(64)}`);
    // The second column of the table names the sandbox method itself, which lets one body cover
    // both faults.
    await sandbox[fault]('POST wallet-offline/payin/:id/claim');
    await press('Verify');
    await settle(sandbox);
    // The message may come as an alert or as a toast; the toast counts only where no alert is
    // open.
    expect(device.alerts.open[0]?.message ?? device.toasts[0]).toBe(told);
    await waitFor(() => expect(screen.queryByText('Send EXACTLY')).toBeNull());
  },
);

it('does not call a top-up changed when only the transaction cannot be found', async () => {
  await signInAs(sandbox);
  await WalletOffline.createPayIn(25);
  await render(<OfflineWalletScreen />, { wrapper: onScreen });
  await screen.findByText('Send EXACTLY');
  await press('Not credited yet? Paste the hash');
  await fireEvent.changeText(screen.getByPlaceholderText('0x…'), `0x${'a'.repeat(64)}`);
  // The status alone could be taken for a request that is gone. The code in the body says that
  // just the transaction is unknown, so the test expects an alert with that code and no toast
  // about a change.
  await sandbox.fail('POST wallet-offline/payin/:id/claim', {
    status: 404,
    body: { error: 'TX_NOT_FOUND_YET' },
  });
  await press('Verify');
  await settle(sandbox);
  expect(device.toasts).toEqual([]);
  expect(device.alerts.open[0]?.message).toContain('(TX_NOT_FOUND_YET)');
});

it('asks for no money again while what was sent waits for confirmations, also after a restart', async () => {
  await signInAs(sandbox);
  await WalletOffline.createPayIn(25);
  const { unmount } = await render(<OfflineWalletScreen />, { wrapper: onScreen });
  await screen.findByText('Send EXACTLY');
  await press('Not credited yet? Paste the hash');
  await fireEvent.changeText(screen.getByPlaceholderText('0x…'), `0x0000${'a'.repeat(60)}`);
  // The first claim leaves only a doubt, since its answer is lost, and that already has to hide
  // the amount. The second, after "OK", goes through without this fault, and the amount must stay
  // away.
  await sandbox.lose('POST wallet-offline/payin/:id/claim');
  await press('Verify');
  await settle(sandbox);
  expect(screen.queryByText('Send EXACTLY')).toBeNull();
  await act(async () => device.alerts.press('OK'));
  await press('Verify');
  await settle(sandbox);
  expect(screen.queryByText('Send EXACTLY')).toBeNull();

  // Unmounting throws away the state of the card, so the text found after the new render has to
  // rest on what was stored.
  await unmount();
  await render(<OfflineWalletScreen />, { wrapper: onScreen });
  await screen.findByText('Transaction recorded: waiting for confirmations');
  expect(screen.queryByText('Send EXACTLY')).toBeNull();
  // It would be credited to nobody.
  expect(screen.queryByText('Cancel top-up')).toBeNull();
});
