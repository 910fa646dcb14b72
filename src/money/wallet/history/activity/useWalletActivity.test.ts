import { act, renderHook, waitFor } from '@testing-library/react-native';

import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { describeActivity } from './describeActivity';
import { useWalletActivity } from './useWalletActivity';

const sandbox = setUpSandbox();
const HISTORY = 'GET user/me/onchain-history';

it('asks for no second page before the first has come, and then keeps twin entries', async () => {
  const twin = {
    type: 'INTERNAL_TRANSFER_IN',
    timestamp: '2026-03-01',
    token: 'vCVQ',
    amount: 5,
    counterpartyId: 7,
  };
  await signInAs(sandbox, 'ava');
  await sandbox.fail(HISTORY, { status: 503 });
  await sandbox.answer('GET user/payout', [{ id: 1, status: 1, amount: 60, createdAt: '2026-04-01' }]);
  const { result } = await renderHook(useWalletActivity);
  await waitFor(() =>
    expect([result.current.entries.status, result.current.ledger.status]).toEqual(['failed', 'ready']),
  );

  await act(() => result.current.entries.loadMore());
  expect(await sandbox.requests(HISTORY)).toHaveLength(1);

  await sandbox.answer(HISTORY, { list: [twin, twin, { type: 'SOMETHING_NEW' }] });
  await act(() => result.current.entries.refresh());
  expect(result.current.items.map((item) => describeActivity(item, 'en').title)).toEqual([
    'Withdrawal',
    'Received 5 vCVQ',
    'Received 5 vCVQ',
  ]);
});
