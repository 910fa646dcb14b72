/*
 * Checks the rules for rows and the actions on them. The rules for search, pins, names and
 * previews are fed with objects shaped like server answers, while the actions run against the
 * sandbox server, whose requests can be refused, held back or lost. Most action cases use a plain
 * store as the list; the archive case mounts two real lists to see a room pass from one to the
 * other.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { ChatTab } from '@/chat/core/chatKinds';
import { type ChatRoomSummary, readChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { roomIdentity } from '@/chat/embed/roomIdentity';
import { roomChoices } from '@/chat/info/roomChoices';
import { roomToTarget } from '@/chat/room/forward/ForwardTarget';
import { othersStoreOf, readRoomDetail } from '@/chat/room/history/RoomDetail';
import { roomTitle } from '@/chat/room/history/roomTitle';
import { getStrings } from '@/i18n/useStrings';
import { createStore, type Store } from '@/lib/createStore';
import { readList } from '@/lib/read';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { roomActions } from './roomActions';
import { roomPreview } from './roomLooks';
import { filterChatRooms, withPin } from './roomRules';
import { useRoomList } from './useRoomList';

const sandbox = setUpSandbox();

/**
 * Goes through the same reader as real answers, so numeric ids come out as strings and the cases
 * compare with '1' and not 1.
 */
const roomsOf = (...sent: object[]) => readList(sent, readChatRoomSummary);
/**
 * The reload does nothing here, so what a case sees in the store was done by setItems alone.
 */
const actionsOn = ({ update }: Store<ChatRoomSummary[]>) =>
  roomActions({ setItems: update, reload: async () => undefined });
const ids = (rooms: readonly { id: string }[]) => rooms.map(({ id }) => id).join();

test('the search reads names and last messages, but not those of a locked room', () => {
  const rooms = roomsOf(
    { id: 1, otherUser: { id: 9, fullName: 'ANN Lee' } },
    { roomId: 2, lastMessage: { text: 'Ask Ann' } },
    { id: 3, groupName: 'Crew' },
  );
  // Outer spaces, case and accents do not count. Room 1 fits by its full name and room 2 by its
  // message.
  expect(ids(filterChatRooms(rooms, ' ánn '))).toBe('1,2');
  // With both rooms locked, room 1 is still found by name, but room 2 had nothing but its message
  // to be found by.
  expect(ids(filterChatRooms(rooms, 'ann', new Set(['1', '2'])))).toBe('1');
});

test('a shop chat names the store to the buyer, and the buyer to its owner and staff', async () => {
  const shop = { storeId: 7, storeOwnerId: 3, userId: 4, name: 'Casa Luce' };
  const { data } = await sandbox.actAs<{ data: { id: number } }>(
    'liam',
    'POST',
    '/api/conversation/zibbo',
    shop,
  );
  await sandbox.actAs('sofia', 'POST', `/api/conversation/${data.id}/message`, { content: 'It has come' });
  // Maya, 4, is the buyer, sofia, 3, owns the store, and liam is the colleague who started the
  // chat without being either.
  const members = { maya: '4', sofia: '3', liam: '2' };
  const seen = await Promise.all(
    Object.entries(members).map(async ([username, meId]) => {
      const path = `/api/conversation/${data.id}`;
      const { data: sent } = await sandbox.actAs<{ data: object }>(username, 'GET', path);
      const [room] = roomsOf(sent);
      // The name on the row, the title above the open chat, and the preview, all from the same
      // answer.
      return [
        roomIdentity(room!, meId, getStrings()).name,
        roomTitle(readRoomDetail(sent), meId, false, getStrings()),
        roomPreview(room!, meId, getStrings()),
      ];
    }),
  );
  // Promise.all keeps the order of members, so the rows are the buyer's, the owner's and the
  // colleague's. The buyer's preview names no sender, while the colleague's does, since those
  // words are neither his nor the buyer's.
  expect(seen).toEqual([
    ['Casa Luce', 'Casa Luce', 'It has come'],
    ['Maya Okafor · Casa Luce', '@maya', 'You: It has come'],
    ['Maya Okafor · Casa Luce', '@maya · Casa Luce', 'sofia: It has come'],
  ]);
});

test('a buyer who is given a colleague of the owner still reads whose store it is', () => {
  const liam = { id: 2, username: 'liam', fullName: 'Liam Carter' };
  // The other user is 2 while the owner is 3, so the store cannot be told from the other user
  // alone.
  const sent = { id: 9, type: 'ZIBBO', storeId: 7, ownerId: 3, name: 'Casa Luce', otherUser: liam };
  const [room] = roomsOf(sent);
  const detail = readRoomDetail({ ...sent, userList: [liam, { id: 3, username: 'sofia' }, { id: 4 }] });
  expect([
    roomIdentity(room!, '4', getStrings()).name,
    roomToTarget(room!, '4')?.name,
    roomTitle(detail, '4', false, getStrings()),
    othersStoreOf(detail, '4'),
  ]).toEqual(['Liam Carter · Casa Luce', '@liam · Casa Luce', '@liam · Casa Luce', '7']);
});

test('a pinned room goes first, an unpinned one after the pinned', () => {
  const rooms = roomsOf({ id: 1, isPinned: true }, { id: 2, isPinned: true }, { id: 3 }, { id: 4 });
  // Room 4 goes before those already pinned, not after them.
  expect(ids(withPin(rooms, '4', true))).toBe('4,1,2,3');
  // Room 1 leaves the pinned ones, of which 2 remains, and lands right behind it.
  expect(ids(withPin(rooms, '1', false))).toBe('2,1,3,4');
});

test('quick deletes all hold, also of what another phone has deleted, and a refused one leaves its row', async () => {
  await signInAs(sandbox, 'ava');
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  // Of the four deletions this one is refused; 404 stands for the room that is already gone from
  // the server.
  await sandbox.fail('DELETE conversation/503', { status: 403 });
  const list = createStore(roomsOf({ id: 501 }, { id: 404 }, { id: 503 }, { id: 502 }));
  // None is awaited, so all four requests are under way together and each answer meets a list that
  // others may have changed.
  for (const room of list.get()) actionsOn(list).remove(room, false);

  // One warning for four deletions: a room that is already gone counts as deleted and does not
  // disturb the member.
  await waitFor(() => expect([ids(list.get()), warn.mock.calls.length]).toEqual(['503', 1]));
  warn.mockRestore();
});

test('an archived room is in the archive at once, and stays away when a list from before the tap comes late', async () => {
  await signInAs(sandbox, 'ava');
  const { result } = await renderHook(() => useRoomList(ChatTab.MESSAGE, true), { wrapper: onScreen });
  const archive = await renderHook(() => useRoomList(ChatTab.ARCHIVE, true), { wrapper: onScreen });
  await waitFor(() => expect(result.current.items.length).toBeGreaterThan(1));
  // The archive has to be loaded first, because an idle list does not take in archived rooms.
  await waitFor(() => expect(archive.result.current.status).toBe('ready'));
  const [room] = result.current.items;
  // Holds back half of the next load, so the list asked for before the tap can be answered after
  // it.
  const release = await sandbox.hold('GET conversation/pinned');
  let reloading: Promise<void> | undefined;
  // The promise is kept and not awaited, as it cannot settle before release is called.
  await act(async () => {
    reloading = result.current.reload();
  });
  await act(async () => roomActions(result.current).toggleArchive(room!));
  await waitFor(() => expect(ids(result.current.items)).not.toContain(room!.id));
  // The row is there while the held answer is still out, so it came through archivings.
  expect(ids(archive.result.current.items)).toContain(room!.id);
  await act(async () => {
    await release();
    await reloading;
  });
  // Split into whole ids, so that an id which is merely part of a longer one does not count as a
  // match.
  expect(ids(result.current.items).split(',')).not.toContain(room!.id);
});

test('a mark and a deletion whose answers got lost hold, and one that another phone has set is not turned over', async () => {
  await signInAs(sandbox, 'ava');
  const [room] = roomsOf({ id: 501 });
  const list = createStore([room!]);
  // The answer to the request gets lost, so the app cannot tell from it whether the mark was set.
  await sandbox.lose('PUT conversation/:id/archive');
  actionsOn(list).toggleArchive(room!);
  await waitFor(() => expect(list.get()).toEqual([]));
  // Choosing the same value again must settle quietly. The count below shows that no second
  // request went out, which matters where a repeated one could turn the mark over.
  expect(await roomChoices.archived.choose('501', true)).toBeUndefined();
  expect(await sandbox.requests('PUT conversation/:id/archive')).toHaveLength(1);

  const direct = createStore(roomsOf({ id: 502 }));
  await sandbox.lose('DELETE conversation/:id');
  actionsOn(direct).remove(direct.get()[0]!, false);
  await waitFor(() => expect(direct.get()).toEqual([]));

  // The room gets pinned behind the list's back, and the row below still says it is not.
  await sandbox.actAs('ava', 'PUT', '/api/conversation/503/pin');
  const seen = createStore(roomsOf({ id: 503 }));
  actionsOn(seen).togglePin(seen.get()[0]!);
  // The tap asked for a pinned room and must end in one, not in the opposite of what the server
  // had.
  await waitFor(() => expect(seen.get()[0]?.isPinned).toBe(true));
  expect(await sandbox.requests('PUT conversation/:id/pin')).toHaveLength(1);
});

test.each([
  [{ senderId: 2, sender: { id: 2, username: 'bo' }, content: 'Hi\n@[ann](7)' }, 'bo: Hi @ann'],
  [{ senderId: 1, mediaType: 'Audio' }, 'You: 🎤 Voice message'],
  [{ mediaType: 'Image', content: 'Secret', meta: { viewOnce: true } }, 'Photo · view once'],
  [{ content: 'Oops', deleteType: 'all' }, 'Message deleted'],
  [{ isBotMessage: true, content: 'ADD_MEMBER:3', sender: { id: 2, username: 'bo' } }, 'bo added 3 members'],
])('%j is previewed as %p', (lastMessage, preview) => {
  // The member is 1, hence "You" for sender 1. Comparing whole arrays also fails the case if the
  // reader drops the room, which would give an empty list.
  expect(
    roomsOf({ id: 1, isGroup: true, lastMessage }).map((room) => roomPreview(room, '1', getStrings())),
  ).toEqual([preview]);
});
