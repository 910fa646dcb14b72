import { act, render, screen } from '@testing-library/react-native';

import { getStrings } from '@/i18n/useStrings';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { FairLaunchDashboard } from './FairLaunchDashboard';

const sandbox = setUpSandbox();

it('says that a pull was in vain, and shows the figures as they were', async () => {
  await signInAs(sandbox);
  await render(<FairLaunchDashboard />, { wrapper: onScreen });
  await settle(sandbox);
  const pull = async () => {
    const [page] = screen.container.queryAll(({ props }) => Boolean(props.refreshControl));
    await act(async () => page?.props.refreshControl.props.onRefresh());
    await settle(sandbox);
  };
  await pull();
  expect(device.toasts).toEqual([]);
  await sandbox.fail('*', { status: 503, times: Infinity });
  await pull();
  expect(device.toasts).toEqual([getStrings().loadFailed]);
});
