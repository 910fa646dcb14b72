/*
 * Runs both histories that list withdrawals through the same three situations: a request the
 * service has not listed yet, a list that fails to load, and a list that is still on its way. Each
 * test controls the answer to the payout list and checks what the screen claims meanwhile.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { AssetActivity } from '@/money/wallet/asset/AssetActivity';
import { WalletTxHistory } from '@/money/wallet/history/activity/WalletTxHistory';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { withdrawalRequests } from './payoutApi';

const sandbox = setUpSandbox();
const LIST = 'GET user/payout';
const order = { token: 'USDC', toAddress: `0x${'aB'.repeat(20)}`, amount: '60' } as const;

const HISTORIES = [
  ['activity', () => <WalletTxHistory />],
  ['page of the asset', () => <AssetActivity assetId="USDC" readCount={1} />],
] as const;

it.each(HISTORIES)(
  'the %s shows what was just asked for, whether or not the service tells',
  async (_, History) => {
    await signInAs(sandbox);
    // The answer holds no id and no amount, so the row must be built from the order itself.
    await sandbox.answer('POST user/payout', {});
    await withdrawalRequests.begin()(order);
    // While the list is held back, "-60 USDC" can come only from `payoutChanges`.
    const release = await sandbox.hold(LIST);
    await render(<History />, { wrapper: onScreen });
    expect(await screen.findByText('-60 USDC')).toBeVisible();
    await act(release);
  },
);

it.each(HISTORIES)(
  'the %s says that withdrawals are missing, and asks for them again',
  async (_, History) => {
    await signInAs(sandbox);
    // Filed past the app's own code, so `payoutChanges` knows nothing of it and the row can appear
    // only once the list has loaded.
    await sandbox.actAs('ava', 'POST', '/api/user/payout', {
      ...order,
      tokenAddress: '0xa0b86991c6218b36c1d19d4a2e9eb0ce3606eb48',
    });
    await sandbox.fail(LIST, { status: 503 });
    await render(<History />, { wrapper: onScreen });
    await screen.findByText('Could not load your withdrawals.');
    await settle(sandbox);
    await fireEvent.press(screen.getByText('Retry'));
    expect(await screen.findByText('-60 USDC')).toBeVisible();
    await waitFor(() => expect(screen.queryByText('Could not load your withdrawals.')).toBeNull());
  },
);

it.each(HISTORIES)('the %s claims to be empty only once it knows of no withdrawal', async (_, History) => {
  await signInAs(sandbox);
  // With no on-chain entries, the withdrawals alone decide whether the history is empty.
  await sandbox.answer('GET user/me/onchain-history', { list: [] });
  const release = await sandbox.stall(LIST);
  await render(<History />, { wrapper: onScreen });
  // Waits until the other source has been asked, so that the check below does not pass merely
  // because nothing had started.
  await waitFor(async () => expect(await sandbox.requests('GET user/me/onchain-history')).toHaveLength(1));
  await screen.findByRole('progressbar', { name: 'Loading…' });
  expect(screen.queryByText('No activity yet')).toBeNull();
  await act(release);
  await screen.findByText('Could not load your withdrawals.');
  // A failed load is not an empty list. Only the retry, which gets an answer, may bring the empty
  // text.
  expect(screen.queryByText('No activity yet')).toBeNull();
  await fireEvent.press(screen.getByText('Retry'));
  expect(await screen.findByText('No activity yet')).toBeVisible();
});
