/*
 * Checks what a member is told when a pull to refresh brings nothing new. Each test signs in,
 * renders a screen and pulls while chosen endpoints answer 503. The order matters: a failure
 * arranged after `settle` meets a screen that has its data, while one arranged before `render`
 * also spoils the first load. The first case calls for a toast, the second for a message on the
 * page itself.
 */
import { render, screen, waitFor } from '@testing-library/react-native';

import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { pull } from '@/testing/pull';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { BankingScreen } from './balance/activity/BankingScreen';
import { OfflineWalletScreen } from './balance/wallet/OfflineWalletScreen';
import { GiftCardsScreen } from './giftCards/store/GiftCardsScreen';
import { BankOrdersScreen } from './payments/bank/list/BankOrdersScreen';
import { WalletTxHistory } from './wallet/history/activity/WalletTxHistory';
import { activityStrings } from './wallet/history/activityStrings';

const sandbox = setUpSandbox();

it.each([
  ['the wallet', OfflineWalletScreen],
  ['gift cards', GiftCardsScreen],
  ['bank transfers', BankOrdersScreen],
])('says of %s that what they show is old after a pull in vain', async (_what, Screen) => {
  await signInAs(sandbox);
  await render(<Screen />, { wrapper: onScreen });
  await settle(sandbox);
  await pull(sandbox);
  // A pull that succeeds stays silent, so the toast expected below can come from the second pull
  // alone.
  expect(device.toasts).toEqual([]);

  // Many requests may fail in one pull, yet the list must hold exactly one toast, not one for each
  // failure.
  await sandbox.fail('/api/*', { status: 503, times: 100 });
  await pull(sandbox);
  await waitFor(() => expect(device.toasts).toEqual([getStrings().loadFailed]));
});

it('says so too when only the balances over the movements could not be read', async () => {
  await signInAs(sandbox);
  await render(<BankingScreen />, { wrapper: onScreen });
  await settle(sandbox);
  await sandbox.fail('wallet-offline/balances', { status: 503 });
  await pull(sandbox);
  await waitFor(() => expect(device.toasts).toEqual([getStrings().loadFailed]));
});

it('names the withdrawals on the page when only they could not be read among the payments', async () => {
  await signInAs(sandbox);
  await render(<WalletTxHistory />, { wrapper: onScreen });
  await settle(sandbox);
  await sandbox.fail('user/payout', { status: 503 });
  await pull(sandbox);
  // Waits for the text, since it may appear some renders after the pull.
  expect(await screen.findByText(getPack(activityStrings).withdrawalsFailed)).toBeOnTheScreen();
});

it('leaves it to the screen to say that a first load has failed again', async () => {
  await signInAs(sandbox);
  await sandbox.fail('/api/*', { status: 503, times: 100 });
  await render(<BankOrdersScreen />, { wrapper: onScreen });
  await settle(sandbox);
  await pull(sandbox);
  expect(screen.getByText(/unreachable/)).toBeOnTheScreen();
  // The page already tells of the failure, so a toast would say it twice.
  expect(device.toasts).toEqual([]);
});
