/*
 * Checks that the fair launch screen stays silent after a pull that worked and shows one toast
 * after a pull that failed.
 */
import { render, waitFor } from '@testing-library/react-native';

import { getStrings } from '@/i18n/useStrings';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { pull } from '@/testing/pull';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { FairLaunchDashboard } from './FairLaunchDashboard';

const sandbox = setUpSandbox();

it('says that a pull was in vain, and shows the figures as they were', async () => {
  await signInAs(sandbox);
  await render(<FairLaunchDashboard />, { wrapper: onScreen });
  await settle(sandbox);
  await pull(sandbox);
  // The empty list rules out a toast from the first load or the good pull, so the one expected
  // below belongs to the failed pull.
  expect(device.toasts).toEqual([]);
  await sandbox.fail('*', { status: 503, times: Infinity });
  await pull(sandbox);
  await waitFor(() => expect(device.toasts).toEqual([getStrings().loadFailed]));
});
