import { act } from '@testing-library/react-native';

import { screens } from '@/navigation/screens';
import { device } from '@/testing/device';
import { openAndSettle, renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';

const sandbox = setUpSandbox();

it('asks anew for what a member finds on the screen after a while in another app', async () => {
  await renderApp(sandbox);
  const shown = [
    ['CorvantaPayHome', '/api/wallet-offline/balances'],
    [screens.notificationScreens, '/api/notification'],
    [screens.yourcart, '/market/cart'],
    [screens.myOrder, '/market/order'],
  ] as const;
  for (const [name, source] of shown) {
    await openAndSettle(sandbox, name);
    const before = (await sandbox.requests()).length;
    await act(async () => device.app.setState('background'));
    await act(async () => device.app.setState('active'));
    await settle(sandbox, name);
    const asked = (await sandbox.requests()).slice(before).map(({ path }) => path);
    expect({ name, asked }).toEqual({
      name,
      asked: expect.arrayContaining([expect.stringContaining(source)]),
    });
  }
});
