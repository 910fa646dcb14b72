/*
 * Runs the swap, withdrawal and transfer forms against a sandbox server to see that they follow
 * the balance as it changes. The tests change the balance on the server and then either press a
 * button or send the app to the background and back. What counts is the text on the screen, so the
 * same cases hold for forms that are built differently.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { WalletSendInternal } from '@/money/wallet/send/WalletSendInternal';
import { WalletSwapVToken } from '@/money/wallet/swap/vtoken/WalletSwapVToken';
import { WalletWithdrawVToken } from '@/money/wallet/withdraw/WalletWithdrawVToken';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

const sandbox = setUpSandbox();

it.each<[string, ComponentType]>([
  ['swap', WalletSwapVToken],
  ['withdraw', WalletWithdrawVToken],
])('reads a balance again that the %s could not read', async (_, Form) => {
  await signInAs(sandbox);
  // Set before the render, because the form reads the balance as it mounts. Nothing lifts the
  // failure later, so the test counts on the second read getting an answer.
  await sandbox.fail('user/balances');
  await render(<Form />, { wrapper: onScreen });
  await screen.findByText('Try again');
  await press('Try again');
  await screen.findByText('MAX');
});

it.each<[string, ComponentType, string]>([
  ['swap', WalletSwapVToken, 'rAVUD'],
  ['withdraw', WalletWithdrawVToken, 'USDC'],
  ['transfer', WalletSendInternal, 'vCVQ'],
])('offers for a %s what has arrived while the member was in another app', async (_, Form, token) => {
  await signInAs(sandbox, 'liam');
  // `ledger/balance` sets the balance and does not add to it: 1 and then 777 are shown as 777, not
  // 778.
  await sandbox.run('ledger/balance', { username: 'liam', token, amount: 1 });
  await render(<Form />, { wrapper: onScreen });
  await screen.findByText(`1 ${token}`);
  // The new balance is set between leaving the app and coming back, and nothing is pressed, so the
  // form has to read it again by itself.
  await act(async () => device.app.setState('background'));
  await sandbox.run('ledger/balance', { username: 'liam', token, amount: 777 });
  await act(async () => device.app.setState('active'));
  await screen.findByText(`777 ${token}`);
});

it.each<[string, ComponentType, string, string, RegExp]>([
  ['swap', WalletSwapVToken, 'rAVUD', 'SWAP', /^Not enough/],
  ['withdrawal', WalletWithdrawVToken, 'USDC', 'Request withdrawal', /^Saldo insufficiente/],
])(
  'no longer says after a top-up that the balance is too low for a %s',
  async (_, Form, token, send, text) => {
    await signInAs(sandbox);
    await sandbox.run('ledger/balance', { token, amount: 500 });
    await render(<Form />, { wrapper: onScreen });
    await screen.findByText('MAX');
    await fireEvent.changeText(screen.getByLabelText(/^Amount/), '100');
    // Only a form that asks for an address gets one. The query gives null where there is no such
    // field, and 20 times "aB" makes the 40 hex digits of an address.
    const address = screen.queryByPlaceholderText('0x…');
    if (address) await fireEvent.changeText(address, `0x${'aB'.repeat(20)}`);
    // The balance drops after the form has read 500, so the 100 typed was within what the form
    // knew, and the shortage shows up with the send.
    await sandbox.run('ledger/balance', { token, amount: 5 });
    await press(send);
    await settle(sandbox);
    expect(screen.queryAllByText(text)).not.toEqual([]);
    await act(async () => device.app.setState('background'));
    await sandbox.run('ledger/balance', { token, amount: 500 });
    await act(async () => device.app.setState('active'));
    // The message stays until the new balance has been read, so the check for its absence has to
    // wait for that.
    await settle(sandbox);
    expect(screen.queryAllByText(text)).toEqual([]);
  },
);

it.each<[string, ComponentType]>([
  ['swap', WalletSwapVToken],
  ['withdraw', WalletWithdrawVToken],
  ['transfer', WalletSendInternal],
])('does not take "1,000" for 1 in a %s', async (_, Form) => {
  await signInAs(sandbox);
  await render(<Form />, { wrapper: onScreen });
  // MAX appears only with a known balance, so the text is typed into a form that is ready.
  await screen.findByText('MAX');
  await fireEvent.changeText(screen.getByLabelText(/^Amount/), '1,000');
  await screen.findByText('Use two decimals at most, and no separator for thousands.');
});
