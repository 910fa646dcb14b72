/*
 * Renders the swap screen against the sandbox, to cover what the state tests cannot: coming back
 * to the app, the retry button and the text held by the amount field.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { privateKeyToAccount } from '@/money/keys/chain/chainLibrary';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { leaveOldWallet } from '@/testing/walletFixtures';

import { WalletSwapPolForCvq } from './WalletSwapPolForCvq';

const sandbox = setUpSandbox();
const KEY = `0x${'17'.repeat(32)}`;

it('lets a member who comes back with a wallet on a bad line look for it again', async () => {
  const { address } = privateKeyToAccount(KEY);
  await sandbox.updateMember('ava', { smartAccountAddress: address });
  await sandbox.run('chain/fund', { address, POL: '50' });
  await signInAs(sandbox);
  await render(<WalletSwapPolForCvq />, { wrapper: onScreen });
  await screen.findByText(/you don't have one yet/);

  // The wallet's key turns up while the app is in the background, so only the return can find it.
  await act(async () => device.app.setState('background'));
  leaveOldWallet(KEY);
  // With this request lost, the return ends in an error before an address is known, the one case
  // in which the form offers a retry.
  await sandbox.drop('GET wallet/swap-config');
  await act(async () => device.app.setState('active'));
  await screen.findByText(/Tap to retry/);
  await press('Retry');
  await screen.findByText('50.00 POL');
});

// The Arabic thousands separator must survive as a comma. Dropping what follows it would turn
// 1,000 into 1.
it.each([
  ['١،٠٠٠', '1,000'],
  ['١٫٥', '1.5'],
])('reads %j as %j, so that no thousand becomes a one', async (typed, held) => {
  await signInAs(sandbox);
  await render(<WalletSwapPolForCvq />, { wrapper: onScreen });
  const amount = await screen.findByLabelText('How much POL?');
  await fireEvent.changeText(amount, typed);
  expect(amount).toHaveProp('value', held);
});
