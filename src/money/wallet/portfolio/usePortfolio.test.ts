/*
 * Checks the hook on a rendered screen: that news makes it read again, and that a change of member
 * starts from nothing.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { failedSendings } from '@/lib/lateAnswers';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { usePortfolio } from './usePortfolio';

const sandbox = setUpSandbox();

it('shows what the news of a screen has changed', async () => {
  await signInAs(sandbox);
  const { result } = await renderHook(usePortfolio, { wrapper: onScreen });
  const held = () => result.current.portfolio?.assets.find(({ id }) => id === 'rAVUD')?.balanceNumber;
  await waitFor(() => expect(held()).toBe(248.5));
  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 7 });
  // Nothing else changes here, neither focus nor prices nor address, so only the news can bring
  // the 7.
  await act(async () => failedSendings.emit(undefined));
  await waitFor(() => expect(held()).toBe(7));
});

it('shows nobody the balances of the member before them, where theirs cannot be read', async () => {
  // With no address on either side, only the member's id can tell the two apart.
  for (const member of ['ava', 'liam']) await sandbox.updateMember(member, { smartAccountAddress: null });
  await signInAs(sandbox, 'ava');
  const { result } = await renderHook(usePortfolio, { wrapper: onScreen });
  const held = () => result.current.portfolio?.assets.find(({ id }) => id === 'rAVUD');
  await waitFor(() => expect(held()).toMatchObject({ balanceNumber: 248.5, available: true }));

  await sandbox.fail('user/balances', { times: Infinity });
  await act(async () => signInAs(sandbox, 'liam'));
  // Checked before any waiting: the old balance must be gone with the switch itself, not once the
  // new read has failed.
  expect(held()?.balanceNumber).not.toBe(248.5);
  await waitFor(() => expect(held()).toMatchObject({ balanceNumber: 0, available: false }));
});
