/*
 * Checks that a failed pull shows a single `loadFailed` toast even where the first load had failed
 * too and left nothing to show.
 */
import { render, waitFor } from '@testing-library/react-native';

import { getStrings } from '@/i18n/useStrings';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { pull } from '@/testing/pull';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { DashboardStatsPage } from './DashboardStatsPage';

const sandbox = setUpSandbox();

it('says that a pull was in vain also where nothing could be read before', async () => {
  await signInAs(sandbox);
  // The failure has no end, so it meets both the first load and the pull after it.
  await sandbox.fail('*', { status: 503, times: Infinity });
  await render(<DashboardStatsPage />, { wrapper: onScreen });
  await settle(sandbox);
  await pull(sandbox);
  await waitFor(() => expect(device.toasts).toEqual([getStrings().loadFailed]));
});
