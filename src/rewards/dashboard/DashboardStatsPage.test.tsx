import { act, render, screen } from '@testing-library/react-native';

import { getStrings } from '@/i18n/useStrings';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { DashboardStatsPage } from './DashboardStatsPage';

const sandbox = setUpSandbox();

it('says that a pull was in vain also where nothing could be read before', async () => {
  await signInAs(sandbox);
  await sandbox.fail('*', { status: 503, times: Infinity });
  await render(<DashboardStatsPage />, { wrapper: onScreen });
  await settle(sandbox);
  const [page] = screen.container.queryAll(({ props }) => Boolean(props.refreshControl));
  await act(async () => page?.props.refreshControl.props.onRefresh());
  await settle(sandbox);
  expect(device.toasts).toEqual([getStrings().loadFailed]);
});
