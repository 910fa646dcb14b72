/*
 * Tests what happens to a call, a form or an open sheet when something else wants the screen. Each
 * test starts the real App, puts something in use, and then moves by arrive, navigate, returnTo or
 * replace, which differ in what they may close. The result is read from the names in the app's
 * stack and from how often the member was asked.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';

import { App } from '@/app/App';
import { hasBooted } from '@/app/boot/bootState';
import { completeSignIn } from '@/app/links/signInLinks';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { constants } from '@/core/storage/constants';
import { setTutorialDisabled } from '@/core/storage/preferences';
import { startSubtitles } from '@/media/video/subtitles/startSubtitles';
import { appLock } from '@/navigation/appLock';
import { arrive } from '@/navigation/clearTheWay';
import { enterInUse, type InUseKind } from '@/navigation/inUse';
import { goBack, navigate, replace, returnTo } from '@/navigation/navigate';
import { navigationRef } from '@/navigation/navigationRef';
import { screens } from '@/navigation/screens';
import { storage } from '@/platform/storage';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { Modal, TextInput } from '@/ui/primitives';

jest.mock('@/app/routes/featureRoutes', () => ({
  topicOf: () => undefined,
  featureRoutes: require('@/testing/plainRoutes').plainRoutes,
}));

const sandbox = setUpSandbox();

const stack = () => navigationRef.getRootState()?.routes[0]?.state?.routes.map(({ name }) => name);

beforeEach(async () => {
  await signInAs(sandbox);
  await storage.setItem(constants.b200ReauthMigrationDone, '1');
  await setTutorialDisabled();
});
afterEach(() => SocketUtil.disconnect());

async function startApp(beside = <></>) {
  hasBooted.set(false);
  await render(
    <>
      <App />
      {beside}
    </>,
  );
  // The boot can end before the tabs are mounted, so a second wait follows for the stack itself.
  await waitFor(() => expect(hasBooted.get()).toBe(true), { timeout: 10_000 });
  await waitFor(() => expect(stack()).toEqual(['BottomTab']));
}

describe('with a chat beneath', () => {
  const ask = jest.fn<Promise<boolean>, []>();
  let leave: () => void;

  async function use(kind: InUseKind) {
    await startApp();
    await act(async () => navigate(screens.chatMessages, { idRoom: '7' }));
    await act(async () => navigate(screens.chatCall, { mode: 'outgoing' } as never));
    // The key is read after the moves above, so it belongs to the chatCall screen on top, whatever
    // the kind. The ask mock plays the member's answer.
    leave = enterInUse({ kind, screenKey: navigationRef.getCurrentRoute()?.key, ask });
  }
  afterEach(() => {
    leave();
    // Also drops answers that were queued but not used, which would otherwise reach the next test.
    ask.mockReset();
  });

  test('what is in use stays under a screen that comes in, and is asked about before a tab', async () => {
    await use('form');
    // Room '7' is already open beneath. Going back to it would close the screen in use, so a
    // second chat is laid on top instead.
    await act(async () => arrive(screens.chatMessages, { idRoom: '7' }));
    expect(stack()).toEqual(['BottomTab', 'ChatMessages', 'ChatCall', 'ChatMessages']);

    // A tab lies below the whole stack and cannot be reached without closing it. After a no, all
    // four screens stay; after a yes, the tabs alone are left.
    ask.mockResolvedValueOnce(false);
    await act(async () => arrive(screens.fennik));
    expect(stack()).toHaveLength(4);

    ask.mockResolvedValueOnce(true);
    await act(async () => arrive(screens.fennik));
    expect(stack()).toEqual(['BottomTab']);
    // Once for each move to the tab, and not for the chat that was merely laid on top.
    expect(ask).toHaveBeenCalledTimes(2);
  });

  test('a call that goes on after a used sign-in link is asked about again', async () => {
    await use('call');
    ask.mockResolvedValueOnce(true);
    // The yes lets completeSignIn go on, but the sign-in fails and it calls stay. That has to put
    // the call back in use, or the next move would close it without a question.
    await act(() => completeSignIn((done) => done(false)));

    ask.mockResolvedValueOnce(false);
    await act(async () => arrive(screens.fennik));
    expect(stack()).toHaveLength(3);
    expect(ask).toHaveBeenCalledTimes(2);
  });

  test("the member's own taps may leave a form, but never a call", async () => {
    await use('call');
    await act(async () => navigate(screens.chatMessages, { idRoom: '7' }));
    expect(stack()).toHaveLength(4);
    // With a call in use, returnTo does not go down to the chat beneath either: the four screens
    // remain.
    await act(async () => returnTo(screens.chatMessages, { idRoom: '8' }));
    expect(stack()).toHaveLength(4);
    leave();

    // The call is over, and the chat now on top counts as a form. The tap on a tab closes it
    // without asking.
    leave = enterInUse({ kind: 'form', screenKey: navigationRef.getCurrentRoute()?.key, ask });
    await act(async () => navigate(screens.fennik));
    expect(stack()).toEqual(['BottomTab']);
    expect(ask).not.toHaveBeenCalled();
  });
});

test('a form whose answer comes beneath the lock is not left open to be sent again', async () => {
  await startApp();
  await act(async () => navigate(screens.editProfile));
  await act(async () => {
    // Leaving at time 0 and returning now makes an absence of decades, far beyond the limit, so
    // the app locks.
    appLock.send({ type: 'left', at: 0 });
    appLock.send({ type: 'returned', at: Date.now() });
  });
  await act(async () => replace(screens.walletReceive));
  // The replacement is held and not dropped: the form stays beneath the lock and gives way once it
  // is unlocked.
  expect(stack()).toEqual(['BottomTab', 'EditProfile']);

  await act(async () => appLock.send({ type: 'unlocked' }));
  await waitFor(() => expect(stack()).toEqual(['BottomTab', 'WalletReceive']));
});

/**
 * Two sheets that are open from the start, each of which goes when it is asked to close.
 */
function Sheets() {
  const [open, setOpen] = useState(['note', 'map']);
  const close = (name: string) => setOpen((now) => now.filter((other) => other !== name));
  return open.map((name) => (
    <Modal key={name} onRequestClose={() => close(name)}>
      <TextInput placeholder={name} />
    </Modal>
  ));
}

test('a screen that comes in closes the sheets above it, and waits for one that holds text', async () => {
  await startApp(<Sheets />);
  await fireEvent.changeText(screen.getByPlaceholderText('note'), 'Dear Liam');
  await act(async () => arrive(screens.walletReceive));
  // The empty sheet closes at once. The one with text stays, and the wallet screen waits for it.
  expect(screen.queryByPlaceholderText('map')).toBeNull();
  expect(stack()).toEqual(['BottomTab']);

  // Emptying the field is enough to let the waiting screen in, and the sheet closes with it.
  await fireEvent.changeText(screen.getByPlaceholderText('note'), '');
  await waitFor(() => expect(stack()).toEqual(['BottomTab', 'WalletReceive']));
  expect(screen.queryByPlaceholderText('note')).toBeNull();
});

test('the subtitles of a video that is up open by themselves over the feed alone', async () => {
  const publish = () => act(async () => startSubtitles('104', { justPublished: true }));
  await startApp(<Sheets />);
  await act(async () => navigate(screens.fennik));
  // The feed is in front here, but the sheets still cover it, so the result is a toast.
  await publish();
  // Besides opening the chat, this closes both empty sheets. That is why the feed lies free after
  // goBack.
  await act(async () => arrive(screens.chatMessages, { idRoom: '7' }));
  await publish();
  expect(stack()).toEqual(['BottomTab', 'ChatMessages']);
  // One toast for the covered feed and one for the chat. The third publish opens the editor.
  expect(device.toasts).toEqual(Array(2).fill('Your post is live. Subtitles are in its … menu.'));

  await act(async () => goBack());
  await publish();
  expect(stack()).toEqual(['BottomTab', 'SubtitleEditor']);
});
