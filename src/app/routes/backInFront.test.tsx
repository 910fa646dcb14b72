/*
 * Sends the app to the background and back while a screen is open, and reads from the sandbox's
 * request log what the screen asks for then. The first test looks for a path per screen among the
 * new requests; the second also moves the clock ahead and counts the reads. Both take several
 * screens through one rendered app, so the log keeps growing, and each round has to note where it
 * stood before it leaves.
 */
import { act } from '@testing-library/react-native';

import { HOUR_MS } from '@/lib/durations';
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
    // The log also holds what earlier screens and the opening asked for. Only what lies beyond
    // this length came after the return.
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

it('asks again hours later for what another phone or another admin may have changed meanwhile', async () => {
  // Kept before the spy takes its place. The mock below calls it, and would call itself without
  // end if it used Date.now.
  const now = Date.now;
  const clock = jest.spyOn(Date, 'now');
  await renderApp(sandbox);
  const firstPage = { list: [], pagination: { page: 1, lastPage: 1, total: 0 } };
  const shown = [
    [screens.groupAdmin, { roomId: '515' }, '/api/conversation/515/bans'],
    [
      screens.pinnedMessage,
      { idRoom: '501', pinedMessages: firstPage },
      '/api/conversation/501/pinned-messages',
    ],
    [screens.NotificationPreferences, undefined, '/api/user-setting/notification'],
  ] as const;
  for (const [index, [name, params, source]] of shown.entries()) {
    await openAndSettle(sandbox, name, params);
    const countOfReads = async () =>
      (await sandbox.requests()).filter(({ method, path }) => method === 'GET' && path.includes(source))
        .length;
    const before = await countOfReads();
    await act(async () => device.app.setState('background'));
    // The clock stays ahead from one round to the next, so the offset has to grow: 1, 2, then 3
    // times HOUR_MS. With the same offset each time, no hour would pass for the second screen.
    clock.mockImplementation(() => now() + (index + 1) * HOUR_MS);
    await act(async () => device.app.setState('active'));
    await settle(sandbox, name);
    // Exactly one more: a doubled read fails here just as a missing one does.
    expect({ name, count: await countOfReads() }).toEqual({ name, count: before + 1 });
  }
});
