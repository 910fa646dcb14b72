/*
 * Makes two swaps in a row on the rendered page, the second without an answer, and checks that the
 * success notice of the first does not outlast it.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { WalletSwapVToken } from './WalletSwapVToken';

const sandbox = setUpSandbox();

it('does not call a swap done that got no answer, right after one that was', async () => {
  await signInAs(sandbox);
  await render(<WalletSwapVToken />, { wrapper: onScreen });
  await screen.findByText('MAX');
  await fireEvent.changeText(screen.getByLabelText(/^Amount/), '100');
  await press('SWAP');
  // 100 less the 1% fee. The notice must be there first, or its absence later would prove nothing.
  await screen.findByText(/^Done — received 99 USDC/);

  await sandbox.drop('POST user/me/swap-vtoken');
  await fireEvent.changeText(screen.getByLabelText(/^Amount/), '100');
  await press('SWAP');
  // The alert marks the end of the second attempt, so the notice is looked for only afterwards.
  await waitFor(() => expect(device.alerts.open).toMatchObject([{ title: 'No answer yet' }]));
  expect(screen.queryByText(/^Done/)).toBeNull();
});
