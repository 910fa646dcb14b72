/*
 * Checks that the swap and withdrawal forms recover from a failed balance read. "Try again" has to
 * appear after the failure, and MAX once a second read has succeeded.
 */
import { render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { WalletSwapVToken } from '@/money/wallet/swap/vtoken/WalletSwapVToken';
import { WalletWithdrawVToken } from '@/money/wallet/withdraw/WalletWithdrawVToken';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

const sandbox = setUpSandbox();

it.each<[string, ComponentType]>([
  ['swap', WalletSwapVToken],
  ['withdraw', WalletWithdrawVToken],
])('reads a balance again that the %s could not read', async (_, Form) => {
  await signInAs(sandbox);
  // Comes before the render, or the first read could succeed and offer no retry.
  await sandbox.fail('user/balances');
  await render(<Form />, { wrapper: onScreen });
  await screen.findByText('Try again');
  await press('Try again');
  await screen.findByText('MAX');
});
