import { act, render, screen } from '@testing-library/react-native';

import { getStrings } from '@/i18n/useStrings';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { BankingScreen } from './balance/activity/BankingScreen';
import { OfflineWalletScreen } from './balance/wallet/OfflineWalletScreen';
import { GiftCardsScreen } from './giftCards/store/GiftCardsScreen';
import { BankOrdersScreen } from './payments/bank/list/BankOrdersScreen';

const sandbox = setUpSandbox();

async function pull() {
  const [list] = screen.container.queryAll(({ props }) => Boolean(props.refreshControl));
  await act(async () => list?.props.refreshControl.props.onRefresh());
  await settle(sandbox);
}

it.each([
  ['the wallet', OfflineWalletScreen],
  ['gift cards', GiftCardsScreen],
  ['bank transfers', BankOrdersScreen],
])('says of %s that what they show is old after a pull in vain', async (_what, Screen) => {
  await signInAs(sandbox);
  await render(<Screen />, { wrapper: onScreen });
  await settle(sandbox);
  await pull();
  expect(device.toasts).toEqual([]);

  await sandbox.fail('/api/*', { status: 503, times: 100 });
  await pull();
  expect(device.toasts).toEqual([getStrings().loadFailed]);
});

it('says so too when only the balances over the movements could not be read', async () => {
  await signInAs(sandbox);
  await render(<BankingScreen />, { wrapper: onScreen });
  await settle(sandbox);
  await sandbox.fail('wallet-offline/balances', { status: 503 });
  await pull();
  expect(device.toasts).toEqual([getStrings().loadFailed]);
});

it('leaves it to the screen to say that a first load has failed again', async () => {
  await signInAs(sandbox);
  await sandbox.fail('/api/*', { status: 503, times: 100 });
  await render(<BankOrdersScreen />, { wrapper: onScreen });
  await settle(sandbox);
  await pull();
  expect(screen.getByText(/unreachable/)).toBeOnTheScreen();
  expect(device.toasts).toEqual([]);
});
