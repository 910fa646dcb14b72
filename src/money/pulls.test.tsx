import { render, screen, waitFor } from '@testing-library/react-native';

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
  expect(device.toasts).toEqual([]);

  await sandbox.fail('/api/*', { status: 503, times: 100 });
  await pull(sandbox);
  await waitFor(() => expect(device.toasts).toEqual([getStrings().loadFailed]));
});

it.each([
  ['balances over the movements', BankingScreen, 'wallet-offline/balances'],
  ['withdrawals among the payments', WalletTxHistory, 'user/payout'],
])('says so too when only the %s could not be read', async (_what, Screen, path) => {
  await signInAs(sandbox);
  await render(<Screen />, { wrapper: onScreen });
  await settle(sandbox);
  await sandbox.fail(path, { status: 503 });
  await pull(sandbox);
  await waitFor(() => expect(device.toasts).toEqual([getStrings().loadFailed]));
});

it('leaves it to the screen to say that a first load has failed again', async () => {
  await signInAs(sandbox);
  await sandbox.fail('/api/*', { status: 503, times: 100 });
  await render(<BankOrdersScreen />, { wrapper: onScreen });
  await settle(sandbox);
  await pull(sandbox);
  expect(screen.getByText(/unreachable/)).toBeOnTheScreen();
  expect(device.toasts).toEqual([]);
});
