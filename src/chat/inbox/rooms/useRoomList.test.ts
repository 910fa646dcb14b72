/*
 * Runs the mounted room list against the sandbox server and checks that it catches up when news
 * arrives by an unusual road: after a broken line, by push alone, or faster than requests are
 * answered. It also checks that a reload neither revives an unread count nor shortens a list that
 * was scrolled. Each case signs in and mounts its own list, and settle comes before the steps that
 * need a finished load.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit';

import { ChatTab } from '@/chat/core/chatKinds';
import { createReadMark } from '@/chat/room/history/createReadMark';
import { emitForegroundPush } from '@/core/push/foregroundPushes';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { PATIENCE, settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { useRoomList } from './useRoomList';

const sandbox = setUpSandbox();

it('shows what was sent while the line was down, although the first look for it failed', async () => {
  await signInAs(sandbox);
  await SocketUtil.connect();
  await waitFor(async () => expect(await sandbox.isConnected()).toBe(true), PATIENCE);
  const { result } = await renderHook(() => useRoomList(ChatTab.MESSAGE, true), { wrapper: onScreen });
  await settle(sandbox);
  // The failing request is set up before the socket drops, so it is there for the first look after
  // the loss. The message must then arrive by a later one, such as the retry that the hook makes
  // every ten seconds while it is behind.
  await act(async () => {
    await sandbox.drop('GET conversation');
    await sandbox.dropSocket();
    await sandbox.actAs('sofia', 'POST', '/api/conversation/503/message', { content: 'Gate 5' });
  });
  await waitFor(
    () =>
      expect(result.current.items.some(({ lastMessage }) => lastMessage?.content === 'Gate 5')).toBe(true),
    PATIENCE,
  );
  // The socket is shared by the module, and the cases below are to run without it.
  SocketUtil.disconnect();
});

it('shows what a push tells of on a network that lets no socket through', async () => {
  await signInAs(sandbox);
  const { result } = await renderHook(() => useRoomList(ChatTab.MESSAGE, true), { wrapper: onScreen });
  await settle(sandbox);
  await sandbox.actAs('sofia', 'POST', '/api/conversation/503/message', { content: 'Gate 5' });
  // The push carries no message text or count. It just makes the hook load the list again, and the
  // count of 1 comes with that.
  await act(async () => emitForegroundPush({ type: '8', link: 'single/503' }));
  await waitFor(() => expect(result.current.items.find(({ id }) => id === '503')?.unseenCount).toBe(1));
});

it('shows as read what the member has turned back from before the server heard of it, also without a socket', async () => {
  await signInAs(sandbox);
  const { result } = await renderHook(() => useRoomList(ChatTab.MESSAGE, true), { wrapper: onScreen });
  await settle(sandbox);
  const { id } = result.current.items.find(({ unseenCount }) => unseenCount > 0)!;
  // Keeps the server from answering the read mark, so the reload below runs while the mark is
  // still on its way.
  const release = await sandbox.hold('POST conversation/:id/seen');
  const mark = createReadMark(id);
  mark.setShowing(true);
  await act(async () => mark.markSeen());
  // The room is closed again before the reload, so it is not its being open that makes it count as
  // read.
  mark.setShowing(false);
  await act(() => result.current.reload());
  await act(release);
  await waitFor(() => expect(result.current.items.find((room) => room.id === id)?.unseenCount).toBe(0));
});

it('shows the chats also while messages come faster than the line answers', async () => {
  await signInAs(sandbox);
  // An answer takes 300 ms and a push comes every 100 ms, so a list that started over at each push
  // would not get ready during the loop.
  await sandbox.delay('GET conversation', 300, { times: Infinity });
  const { result } = await renderHook(() => useRoomList(ChatTab.MESSAGE, true), { wrapper: onScreen });
  await act(async () => {
    for (let message = 0; message < 20; message++) {
      emitForegroundPush({ type: '8', link: 'single/503' });
      await delay(100);
    }
  });
  // Checked without waiting, since a list that got ready only after the pushes had stopped would
  // not do.
  expect(result.current.status).toBe('ready');
  await settle(sandbox);
});

it('keeps the length of a long list that the member has scrolled through when a message comes', async () => {
  await signInAs(sandbox);
  await sandbox.run('chat/crowd', { member: 'ava', count: 60 });
  const { result } = await renderHook(() => useRoomList(ChatTab.MESSAGE, true), { wrapper: onScreen });
  await settle(sandbox);
  // Raises the limit from 50 to 70, which the reload below has to ask for again.
  await act(() => result.current.loadMore());
  const { length } = result.current.items;
  await act(() => result.current.reload());
  expect(result.current.items).toHaveLength(length);
  // Makes the comparison above mean something: the list had really grown past its first 50 recent
  // rooms.
  expect(length).toBeGreaterThan(60);
});
