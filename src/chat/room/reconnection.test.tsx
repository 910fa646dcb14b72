/*
 * Runs the whole app against the sandbox's server and checks that an open room catches up with
 * what it could not hear. Each test waits for its room to be open, and then cuts the line, lets a
 * push arrive or locks the app while another member acts through `actAs`. What counts is what the
 * screen shows in the end, or how many requests were made.
 */
import { act, screen, waitFor } from '@testing-library/react-native';

import { isRoomOpen } from '@/chat/core/readState';
import { emitForegroundPush } from '@/core/push/foregroundPushes';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { setSecurityPin } from '@/core/storage/appLock';
import { appLock } from '@/navigation/appLock';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { device } from '@/testing/device';
import { renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';
import { PATIENCE, settle } from '@/testing/settle';

const sandbox = setUpSandbox();

it('brings an idle room up to date when the line drops after the token has expired', async () => {
  await renderApp(sandbox);
  await waitFor(async () => expect(await sandbox.isConnected()).toBe(true), PATIENCE);
  await act(async () => navigate(screens.chatMessages, { idRoom: 503 }));
  await waitFor(
    async () => expect(await sandbox.requests('POST conversation/:id/seen')).not.toEqual([]),
    PATIENCE,
  );

  // The token expires before the socket drops, so the reconnection starts out with an expired one.
  // The message is written last, after the drop.
  await act(async () => {
    await sandbox.expireTokens('ava');
    await sandbox.dropSocket('ava');
    await sandbox.actAs('sofia', 'POST', '/api/conversation/503/message', { content: 'Still there?' });
  });
  expect(await screen.findByText('Still there?', {}, PATIENCE)).toBeOnTheScreen();
});

it('shows what was sent, pinned and shared while the line was down, although the first look for it failed', async () => {
  await renderApp(sandbox);
  await waitFor(async () => expect(await sandbox.isConnected()).toBe(true), PATIENCE);
  await act(async () => navigate(screens.chatMessages, { idRoom: 503 }));
  await settle(sandbox);
  // The failure of the next history request is set up before the socket drops, so that the first
  // look after the reconnection runs into it. The message, its pin and the live location then all
  // come into being without the room being told.
  await act(async () => {
    await sandbox.drop('GET conversation/:id/message');
    await sandbox.dropSocket('ava');
    const path = '/api/conversation/503/message';
    const sent = await sandbox.actAs<{ data: { id: number } }>('sofia', 'POST', path, { content: 'Gate 5' });
    await sandbox.actAs('sofia', 'PUT', `${path}/${sent.data.id}/pin`);
    const share = { conversationId: 503, durationSec: 900, lat: 45.46, lng: 9.19 };
    await sandbox.actAs('sofia', 'POST', '/api/live-location/start', share);
  });
  // Three things are awaited, since each must come back by itself: the message in the list, the
  // bar with the pinned one, and the shared location.
  expect(await screen.findByText('Gate 5', {}, PATIENCE)).toBeOnTheScreen();
  expect(await screen.findByText('1 pinned · Gate 5', {}, PATIENCE)).toBeOnTheScreen();
  expect(await screen.findByText('Updated just now', {}, PATIENCE)).toBeOnTheScreen();
  await settle(sandbox);
});

// The block is in place before the app starts, so the room opens without a field to write in.
// Waiting for that notice proves the starting point; otherwise the field found at the end might
// have been there all along.
it('lets a member answer what was written while the line was down, once the block is lifted', async () => {
  await sandbox.actAs('liam', 'POST', '/api/user/block/1');
  await renderApp(sandbox);
  await waitFor(async () => expect(await sandbox.isConnected()).toBe(true), PATIENCE);
  await act(async () => navigate(screens.chatMessages, { idRoom: 501 }));
  await screen.findByText("You can't message this account", {}, PATIENCE);
  await settle(sandbox);
  await act(async () => {
    await sandbox.dropSocket('ava');
    await sandbox.actAs('liam', 'DELETE', '/api/user/block/1');
    await sandbox.actAs('liam', 'POST', '/api/conversation/501/message', { content: 'Sorry' });
  });
  expect(await screen.findByLabelText('Message', {}, PATIENCE)).toBeOnTheScreen();
  await settle(sandbox);
});

// The second case lets both the messages and the permissions fail once, so the field can return
// only if the room asks again.
it.each([
  ['at once', []],
  ['although the first look for it failed', ['message', 'permissions']],
])('lets a member answer who was unmuted while the line was down, %s', async (_, failing) => {
  const mute = (seconds: number) =>
    sandbox.actAs('marco', 'PUT', '/api/conversation/512/members/1/restrict', { mute: seconds });
  await mute(3600);
  await renderApp(sandbox);
  await waitFor(async () => expect(await sandbox.isConnected()).toBe(true), PATIENCE);
  await act(async () => navigate(screens.GroupChatMessage, { idRoom: 512 }));
  await screen.findByText('An admin has muted you in this group.', {}, PATIENCE);
  await settle(sandbox);
  // The mute is lifted and the failures are set up while the line still stands. The drop comes
  // last, so that the reconnection meets both.
  await act(async () => {
    await mute(0);
    for (const path of failing) await sandbox.drop(`GET conversation/:id/${path}`);
    await sandbox.dropSocket('ava');
  });
  expect(await screen.findByLabelText('Message', {}, PATIENCE)).toBeOnTheScreen();
  await settle(sandbox);
});

it('reads what a push tells of only on a network that lets no socket through', async () => {
  const PAGE = 'GET conversation/503/message';
  const push = () => act(async () => emitForegroundPush({ type: '8', link: 'single/503' }));
  await renderApp(sandbox);
  await waitFor(async () => expect(await sandbox.isConnected()).toBe(true), PATIENCE);
  await act(async () => navigate(screens.chatMessages, { idRoom: 503 }));
  await settle(sandbox);
  // While the socket is connected, a push must cause no further read of the page, so the count
  // from before it has to stay the same.
  const before = await sandbox.requests(PAGE);
  await push();
  await settle(sandbox);
  expect(await sandbox.requests(PAGE)).toHaveLength(before.length);

  // From here on no socket event can bring the message. If it shows, the push has made the room
  // read the page.
  SocketUtil.disconnect();
  await sandbox.actAs('sofia', 'POST', '/api/conversation/503/message', { content: 'Gate 5' });
  await push();
  expect(await screen.findByText('Gate 5', {}, PATIENCE)).toBeOnTheScreen();
  await settle(sandbox);
});

it('counts a message as seen only once its member has passed the lock over the room', async () => {
  const SEEN = 'POST conversation/503/seen';
  await renderApp(sandbox);
  await setSecurityPin('1234');
  await act(async () => navigate(screens.chatMessages, { idRoom: 503 }));
  await waitFor(async () => expect(await sandbox.requests(SEEN)).not.toEqual([]), PATIENCE);
  await settle(sandbox);
  const before = (await sandbox.requests(SEEN)).length;

  // With the fingerprint or face check cancelled, the lock stays until the test itself sends
  // 'unlocked'.
  device.phone.biometricOutcome = 'user_cancel';
  await act(async () => device.app.setState('background'));
  await sandbox.actAs('sofia', 'POST', '/api/conversation/503/message', { content: 'Gate 5' });
  // The lock hears that the member left before the app turns active, so the room comes back
  // underneath it.
  await act(async () => {
    appLock.send({ type: 'left', at: 0 });
    device.app.setState('active');
  });
  // Under the lock the message is drawn but may be hidden from accessibility, which the query
  // would otherwise skip.
  await screen.findByText('Gate 5', { includeHiddenElements: true }, PATIENCE);
  await settle(sandbox);
  // Drawn is not seen: the number of seen requests has not moved, and the room does not count as
  // open. Unlocking then adds exactly one.
  expect([(await sandbox.requests(SEEN)).length, isRoomOpen('503')]).toEqual([before, false]);

  await act(async () => appLock.send({ type: 'unlocked' }));
  await waitFor(async () => expect(await sandbox.requests(SEEN)).toHaveLength(before + 1), PATIENCE);
});
