/*
 * Checks which address the receive and withdraw pages offer when the member's record on the phone
 * is older than the server's. Every case starts with the old address known locally and the new one
 * on the server, so seeing the new one proves that the account was read again.
 */
import { act, render, screen } from '@testing-library/react-native';
import { noop } from 'es-toolkit';

import { FailedLoads } from '@/lib/failedLoads';
import { WalletReceive } from '@/money/wallet/receive/WalletReceive';
import { WalletWithdrawVToken } from '@/money/wallet/withdraw/WalletWithdrawVToken';
import { device } from '@/testing/device';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

const sandbox = setUpSandbox();
const OLD = `0x${'ab'.repeat(20)}`;
const NEW = `0x${'cd'.repeat(20)}`;

beforeEach(async () => {
  // The order matters: signing in between the two updates leaves the phone with OLD while the
  // server has NEW.
  await sandbox.updateMember('ava', { smartAccountAddress: OLD });
  await signInAs(sandbox, 'ava');
  await sandbox.updateMember('ava', { smartAccountAddress: NEW });
});

it('has money sent to the address that another phone has replaced this one’s with', async () => {
  await render(<WalletReceive />, { wrapper: onScreenWith({ address: OLD }) });
  expect(await screen.findByText(NEW)).toBeVisible();
  await render(<WalletWithdrawVToken />, { wrapper: onScreenWith() });
  // Read without waiting, so the field must already hold the new address at the first render.
  expect(screen.getByLabelText('Destination address')).toHaveDisplayValue(NEW);
});

it('offers the known address while the account cannot be read', async () => {
  const onFailure = jest.fn((..._failure: [error: unknown, repeat: () => unknown]) => noop);
  await sandbox.fail('GET user/me');
  await render(
    <FailedLoads value={onFailure}>
      <WalletReceive />
    </FailedLoads>,
    { wrapper: onScreenWith({ address: OLD }) },
  );
  expect(await screen.findByText(OLD)).toBeVisible();
  // The second argument of the reported failure repeats the load; this time the read succeeds and
  // the address is replaced.
  await act(async () => onFailure.mock.lastCall?.[1]());
  expect(await screen.findByText(NEW)).toBeVisible();
});

it('keeps the address on the page while it asks again for whoever comes back to it', async () => {
  await sandbox.fail('GET user/me');
  await render(<WalletReceive />, { wrapper: onScreenWith({ address: OLD }) });
  expect(await screen.findByText(OLD)).toBeVisible();
  // Holding the answer keeps the new check pending, so the next expectation sees the page in the
  // middle of it.
  const release = await sandbox.hold('GET user/me');
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
  expect(screen.getByText(OLD)).toBeVisible();
  await act(release);
  expect(await screen.findByText(NEW)).toBeVisible();
});
