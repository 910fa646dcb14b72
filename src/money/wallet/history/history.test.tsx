/*
 * Runs both history screens against the sandbox and checks that a return from the background
 * brings in a transfer made while the app was away. Each row gives a screen with its own wording
 * of the same two amounts, 250 before and 77 after.
 */
import { act, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { WalletTxHistory } from './activity/WalletTxHistory';
import { History } from './payments/History';

const sandbox = setUpSandbox();

it.each<[string, ComponentType, string, string]>([
  ['activity', WalletTxHistory, 'SENT 250 VCVQ', 'SENT 77 VCVQ'],
  ['payments', History, '-250 vCVQ', '-77 vCVQ'],
])('the %s shows whoever comes back to the app what was sent meanwhile', async (_, Screen, before, after) => {
  await signInAs(sandbox);
  await render(<Screen />, { wrapper: onScreen });
  await screen.findByText(before);
  // The transfer has to fall between the two state changes, so that only the return can bring it
  // onto the screen.
  await act(async () => device.app.setState('background'));
  const transfer = { toUserId: 2, token: 'vCVQ', amount: 77 };
  await sandbox.actAs('ava', 'POST', '/api/user/me/transfer-internal', transfer);
  await act(async () => device.app.setState('active'));
  expect(await screen.findByText(after)).toBeVisible();
});
