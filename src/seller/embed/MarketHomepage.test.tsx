/*
 * Checks that the wallet card shows no invented worth when balances fail, and that it catches up
 * after the app has been away.
 */
import { act, render, screen } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { MarketHomepage } from './MarketHomepage';

const sandbox = setUpSandbox();

it('does not call holdings worth nothing whose balances did not come', async () => {
  await signInAs(sandbox, 'ava');
  // With this request failing, no text may start with a dollar sign, not even one for zero.
  await sandbox.fail('GET user/balances');
  const { unmount } = await render(<MarketHomepage />, { wrapper: onScreen });
  await settle(sandbox);
  expect(screen.queryAllByText(/^\$/)).toHaveLength(0);

  // A fresh mount asks again, and now a worth that does not begin with 0 must appear.
  await unmount();
  await render(<MarketHomepage />, { wrapper: onScreen });
  expect(await screen.findAllByText(/^\$[1-9]/)).not.toHaveLength(0);
  await settle(sandbox);
});

it.each([
  ['seller', 'rAVUD', '77 rAVUD'],
  ['buyer', 'USDC', '$77'],
])('shows a %s who comes back what they have by then', async (who, token, text) => {
  await signInAs(sandbox, 'sofia');
  await render(<MarketHomepage brand={who === 'seller'} />, { wrapper: onScreen });
  await settle(sandbox);
  // The balance changes while the app is in the background, so only a reload on return can show
  // the 77.
  await act(() => device.app.setState('background'));
  await sandbox.run('ledger/balance', { username: 'sofia', token, amount: 77 });
  await act(() => device.app.setState('active'));
  expect(await screen.findByText(text)).toBeVisible();
  await settle(sandbox);
});
