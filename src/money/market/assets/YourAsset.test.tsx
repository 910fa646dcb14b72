/*
 * Drives the assets screen through the whole app against a sandbox: the way from the menu to a
 * coin and to the top-up, and the refresh of balances when the app comes to the front again.
 */
import { act, screen } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { hurryIntervals } from '@/testing/hurryIntervals';
import { press } from '@/testing/press';
import { openAndSettle, renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';
import { PATIENCE, settle } from '@/testing/settle';

const sandbox = setUpSandbox();

// The second visit goes through the menu row again, because that row supplies the callback which
// opens the top-up.
it('leads from the menu to a coin, and on to a top-up', async () => {
  await renderApp(sandbox);
  await openAndSettle(sandbox, 'MenuTab');
  await press('Your assets');
  await settle(sandbox, 'YourAsset');

  await press(/USDC/);
  await settle(sandbox, 'Market');
  expect(screen.getByRole('heading', { name: 'USD Coin (USDC)' })).toBeOnTheScreen();

  await openAndSettle(sandbox, 'MenuTab');
  await press('Your assets');
  await settle(sandbox, 'YourAsset');
  await press('Pay in');
  await settle(sandbox, 'CorvantaPayHome');
  await screen.findByRole('heading', { name: 'Top up rAVUD' });
});

// The credit lands while the app is in the background and the next request for balances gets a
// 503, so the 77 can only appear through a further request.
it('shows whoever comes back to the app what has arrived meanwhile, also after one failed look', async () => {
  hurryIntervals();
  await renderApp(sandbox);
  await openAndSettle(sandbox, 'YourAsset');
  await act(() => device.app.setState('background'));
  await sandbox.run('ledger/balance', { token: 'USDC', amount: 77 });
  await sandbox.fail('GET user/balances', { status: 503 });
  await act(() => device.app.setState('active'));
  expect(await screen.findByRole('button', { name: /^77 USDC/ }, PATIENCE)).toBeOnTheScreen();
  await settle(sandbox);
});
