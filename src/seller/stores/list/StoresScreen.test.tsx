/*
 * Runs the whole stores screen against the sandbox, for sponsoring a closed store and for the
 * review note on a new one. Each case signs a user in, renders the screen and waits for a store's
 * name before it goes on, because the list loads asynchronously.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';

import { ZibboSponsor } from '@/market/home/sponsored/ZibboSponsor';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { StoresScreen } from './StoresScreen';

const sandbox = setUpSandbox();

it('sells a store that buyers cannot find no days in the sponsored row, unless they follow those that it has', async () => {
  await signInAs(sandbox, 'sofia');
  await sandbox.run('ledger/balance', { username: 'sofia', token: 'rAVUD', amount: 100 });
  // Closed before the first render, so the screen reads the store as closed from the start.
  await sandbox.actAs('sofia', 'PUT', '/market/stores/1/close');
  await render(<StoresScreen />, { wrapper: onScreen });
  await screen.findByText('Terra Ceramics');
  const sponsor = async () => {
    await press('Store actions: Terra Ceramics');
    await press('Sponsor store');
  };
  await sponsor();
  await waitFor(() => expect(device.toasts).toEqual([expect.stringMatching(/^Buyers can’t see this store/)]));
  expect(screen.queryByText('Feature your store')).toBeNull();

  // Bought past the screen, which refuses to sell days for this store. The same two presses now
  // have to open the sheet, as there are days to tell of.
  await ZibboSponsor.buy('1', '30d');
  await sponsor();
  expect(await screen.findByText(/Active until .*: a new plan adds days on top/)).toBeOnTheScreen();
});

it('tells whoever has opened a store that buyers cannot see it yet', async () => {
  await signInAs(sandbox, 'zoe');
  await render(<StoresScreen />, { wrapper: onScreen });
  await screen.findByText('Little Balloon');
  expect(screen.getAllByText(/^Under review/)).toHaveLength(1);
  await sandbox.settle('zoe', 'Approve the store');
  // The approval happens outside the app. Going to the background and coming back is what makes
  // the screen read its stores again.
  for (const state of ['background', 'active'] as const) await act(async () => device.app.setState(state));
  await waitFor(() => expect(screen.queryByText(/^Under review/)).toBeNull());
});
