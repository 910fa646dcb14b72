import { render, screen } from '@testing-library/react-native';

import { WalletReceive } from '@/money/wallet/receive/WalletReceive';
import { WalletWithdrawVToken } from '@/money/wallet/withdraw/WalletWithdrawVToken';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

const sandbox = setUpSandbox();
const OLD = `0x${'ab'.repeat(20)}`;
const NEW = `0x${'cd'.repeat(20)}`;

beforeEach(async () => {
  await sandbox.updateMember('ava', { smartAccountAddress: OLD });
  await signInAs(sandbox, 'ava');
  await sandbox.updateMember('ava', { smartAccountAddress: NEW });
});

it('has money sent to the address that another phone has replaced this one’s with', async () => {
  await render(<WalletReceive />, { wrapper: onScreenWith({ address: OLD }) });
  expect(await screen.findByText(NEW)).toBeVisible();
  await render(<WalletWithdrawVToken />, { wrapper: onScreenWith() });
  expect(screen.getByLabelText('Destination address')).toHaveDisplayValue(NEW);
});

it('offers the known address where the account cannot be read', async () => {
  await sandbox.fail('GET user/me');
  await render(<WalletReceive />, { wrapper: onScreenWith({ address: OLD }) });
  expect(await screen.findByText(OLD)).toBeVisible();
});
