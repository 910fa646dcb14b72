/*
 * Tests a room's state without drawing it: its list, its send queue, and the actions on its
 * messages, against the sandbox's server. Most tests get a room from `open`, act through the
 * functions that the screens would use, and read the list back with `listOf`, newest message
 * first. Requests are held, dropped or refused to force an order of events that would otherwise be
 * a matter of luck. A test that signs in or opens the room a second time plays a new start of the
 * app.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { delay, range } from 'es-toolkit';

import { type ChatMessage, updateOfEvent } from '@/chat/core/ChatMessage';
import { removeRoom } from '@/chat/info/roomChoices';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { startSharing } from '@/maps/liveLocation/liveSharing';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { actionsOf, isBrowsable } from './actions/actionsOf';
import { resumeEdits } from './actions/keptEdits';
import { edit, pin, react, remove, star } from './actions/messageActions';
import { createRoom, enterRoom, type Room } from './createRoom';
import * as historyApi from './history/historyApi';
import { listenToRoom } from './history/listenToRoom';
import { mergePage, restartFrom, upsert, withCopies, withReaction, withUpdate } from './history/messageList';
import { forgetRoomCache, readRoomCache, writeRoomCache } from './history/roomCache';
import { openRoom } from './openRoom';
import { checkPoll } from './poll/checkPoll';
import { sendComposed } from './queue/sendComposed';
import { useOutbox } from './queue/useOutbox';

const sandbox = setUpSandbox();
const POST = 'POST conversation/:id/message';

/**
 * The time follows from the id, so a higher id is also newer: message(9) was written nine seconds
 * after the epoch. By default it belongs to member 1, who is also the member the rooms here are
 * created for.
 */
const message = (id: number, fields?: Partial<ChatMessage>): ChatMessage => ({
  id: String(id),
  conversationId: '503',
  senderId: '1',
  content: 'Hi',
  createdAt: new Date(id * 1000).toISOString(),
  ...fields,
});
const idsOf = (list: readonly ChatMessage[]) => list.map(({ id }) => id);
const listOf = (room: Room) => room.history.state.get().messages;
/**
 * The file is put on the pretended phone first, so that the upload finds something under the path.
 */
const photo = (name: string) => ({
  path: device.files.add(name),
  type: 'image/jpeg',
  fileName: name,
  isVideo: false,
});

/**
 * Reads the newest page once, so tests that count page requests start from one. No socket is
 * connected and nobody listens to the room; a test that needs events must call listenToRoom and
 * connect by itself.
 */
async function open(roomId = '503') {
  await signInAs(sandbox, 'ava');
  const room = createRoom(roomId, '1', false);
  room.queue.follow();
  await room.history.refreshLatest();
  return room;
}

it('heeds a deletion and a reconnection that are heard of while the newest page is under way', async () => {
  const room = await open();
  const GET = 'GET conversation/:id/message';
  // Runs `meanwhile` at a moment when the page has been asked for but cannot have been answered.
  // The count includes all earlier page requests, the one in `open` among them.
  const refreshUntil = async (count: number, meanwhile: () => unknown) => {
    const release = await sandbox.hold(GET);
    const refresh = room.history.refreshLatest();
    await waitFor(async () => expect(await sandbox.requests(GET)).toHaveLength(count));
    void meanwhile();
    await Promise.all([release(), refresh]);
  };
  await refreshUntil(2, () => room.history.patch({ isGone: true }));
  expect(room.history.state.get().isGone).toBe(true);
  // A refresh asked for during another may not simply join it, since that page may have been read
  // too early. So there are four requests: one from `open`, one from each held round, and one that
  // makes up for the second call.
  await refreshUntil(3, room.history.refreshLatest);
  expect(await sandbox.requests(GET)).toHaveLength(4);
});

describe('the list', () => {
  // A queued copy has its clientId as its id until the server gives it a real one, and is known by
  // its localStatus.
  const queued = message(9, { id: 'c1', clientId: 'c1', localStatus: 'sending' });

  it('keeps, over a first page, only what is queued or has arrived since', () => {
    const list = [queued, message(8), message(7), message(1)];
    // Message 8 stays because the set names it as arrived since. Messages 7 and 1 go: they are
    // neither queued, nor in the set, nor on the page.
    expect(idsOf(restartFrom(list, [message(5), message(4)], new Set(['8'])))).toEqual(['c1', '8', '5', '4']);
  });

  // The clientId alone is no proof, as the same one from member 2 must be added as a second entry.
  it("puts a saved message in its queued copy's place, but not another member's", () => {
    expect(mergePage([queued], [message(9, { clientId: 'c1' })])).toEqual([message(9, { clientId: 'c1' })]);
    expect(upsert([queued], message(9, { clientId: 'c1', senderId: '2' }))).toHaveLength(2);
  });

  // Three copies stand as c3, c2, c1 above message 0. Message 9 carries the clientId c3 and so
  // takes the top place. The second check passes all three copies again, as when the queue has not
  // yet let go of c3: it must not appear beside the message that replaced it.
  it('leaves photos that were sent together in their order, whichever arrives first', () => {
    const copies = [3, 2, 1].map((id) =>
      message(id, { id: `c${id}`, clientId: `c${id}`, localStatus: 'sending' }),
    );
    const shown = withCopies([message(0)], copies);
    const arrived = upsert(shown, message(9, { clientId: 'c3' }));
    expect(idsOf(withCopies(arrived, copies.slice(1)))).toEqual(['9', 'c2', 'c1', '0']);
    expect(idsOf(withCopies(arrived, copies))).toEqual(['9', 'c2', 'c1', '0']);
  });

  // Here the copy's place is not kept. It failed below message 4, and its saved form is newer than
  // that, so it moves to the top, whether it comes alone or with a page.
  it('puts what arrives at last below what has arrived while it could not be sent', () => {
    const failed = message(1, { id: 'c1', clientId: 'c1', localStatus: 'failed' });
    const shown = [message(4), failed, message(0)];
    const saved = message(5, { clientId: 'c1' });
    for (const list of [upsert(shown, saved), mergePage(shown, [saved, message(4)])])
      expect(idsOf(list)).toEqual(['5', '4', '0']);
  });

  // The page holds a new object with the same content as the shown message. toBe demands the old
  // object, which toEqual would not.
  it('keeps the identity of unchanged messages, so their bubbles do not redraw', () => {
    const shown = message(1);
    expect(mergePage([shown], [message(2), message(1)])[1]).toBe(shown);
  });

  it('starts again after a gap, and pages on from there', async () => {
    await signInAs(sandbox, 'ava');
    const room = createRoom('511', '1', true);
    // The first answer is made up and shares nothing with the real newest page that the second
    // refresh reads. Exactly 40 messages therefore means that message 1 was dropped and not kept
    // beyond a gap.
    await sandbox.answer('GET conversation/:id/message', { data: { list: [message(1)] } }, { times: 1 });
    await room.history.refreshLatest();
    await room.history.refreshLatest();
    expect(listOf(room)).toHaveLength(40);
    // The chat holds 100 messages in pages of 40, so the last of the three calls has nothing left
    // to add. The set would be smaller if a page were read twice in place of another.
    for (let page = 0; page < 3; page++) await room.history.loadMore();
    expect(new Set(idsOf(listOf(room))).size).toBe(100);
  });

  it('drops what came in the evening and has disappeared overnight, with all that was shown around it', async () => {
    await signInAs(sandbox, 'ava');
    const room = createRoom('503', '1', false);
    const readPage = async (...list: ChatMessage[]) => {
      // The lastPage of 2 tells the room that there is more than this page, so it cannot take the
      // page for the whole chat.
      await sandbox.answer('GET conversation/:id/message', { data: { list, pagination: { lastPage: 2 } } });
      await room.history.refreshLatest();
    };
    await readPage(message(8), message(7));
    room.history.upsertMessage(message(9));
    // This page has nothing in common with 9, 8 and 7. They must all go, including 9, which came
    // as a single message and not with a page.
    await readPage(message(3), message(2));
    expect(idsOf(listOf(room))).toEqual(['3', '2']);
  });

  it('pages on for whoever has come to its end before the newest page', async () => {
    await signInAs(sandbox, 'ava');
    const room = createRoom('511', '1', true);
    // Older messages are asked for before there is a first page to go on from. The wish must be
    // kept until there is one: 40 from the newest page and 40 from the next make 80.
    await room.history.loadMore();
    await room.history.refreshLatest();
    await waitFor(() => expect(listOf(room)).toHaveLength(80));
  });

  // The second page is read while the server still counts the message. Once it is deleted, every
  // older one moves up a place: the 81st becomes the 80th, and so slips from the third page to the
  // second, which was already read. Asking for the third page by number alone would miss it and
  // end with 98 instead of 99.
  it('leaves no message out when the server deletes one only after older pages were read', async () => {
    await signInAs(sandbox, 'ava');
    const room = createRoom('511', '1', true);
    await room.history.refreshLatest();
    const release = await sandbox.hold('DELETE conversation/:id/message/:messageId');
    const removal = remove(
      room,
      listOf(room).find(({ senderId }) => senderId === '1')!,
      true,
    );
    await room.history.loadMore();
    await release();
    await removal;
    await room.history.loadMore();
    await waitFor(() => expect(listOf(room)).toHaveLength(99));
  });

  it('gets back to a message from two thousand messages ago, and leaves none out when a new one comes meanwhile', async () => {
    // It comes after the fourth page is read, and before the third, which is asked for at the same time.
    const readBefore = new Set([1, 2, 4]);
    jest.spyOn(historyApi, 'fetchMessagePage').mockImplementation(async (_room, page) => {
      // With 4000 messages, page 2 ends at 3921 and page 4 begins at 3880. Page 3 is answered with
      // 4001 and so holds 3921 to 3882: 3921 comes twice, and 3881 is on none of the pages as they
      // were read.
      const total = readBefore.delete(page) ? 4000 : 4001;
      const list = range(40).map((place) => message(total + 40 - page * 40 - place));
      return { list, total, lastPage: 100, peerSeenAt: undefined };
    });
    const { history } = createRoom('503', '1', false);
    await history.refreshLatest();
    // The second argument is the time of message 2000 in milliseconds, in line with how `message`
    // makes its times.
    expect(await history.loadBackTo('2000', 2_000_000)).toBe(true);
    const ids = idsOf(history.state.get().messages);
    // Demands an unbroken row down from 4000, however far back the pages reached. A gap or a
    // double would shift all that follows.
    expect(ids).toEqual(range(ids.length).map((place) => String(4000 - place)));
    jest.restoreAllMocks();
  });

  it('shows every message once when some were deleted before paging on', async () => {
    await signInAs(sandbox, 'ava');
    const room = createRoom('511', '1', true);
    await room.history.refreshLatest();
    // The three are picked before the first is removed, since the list gets shorter with each
    // removal and the same places would then name others.
    const deleted = [0, 1, 2].map((at) => listOf(room)[at]!);
    for (const entry of deleted) await remove(room, entry, false);
    for (let page = 0; page < 3; page++) await room.history.loadMore();
    // 100 less the three. The length shows that none was left out, the set that none came twice.
    expect(listOf(room)).toHaveLength(97);
    expect(new Set(idsOf(listOf(room))).size).toBe(97);
  });

  it('drops what was deleted while the line was down, and only that', async () => {
    const room = await open('511');
    await room.history.loadMore();
    // Two pages are shown, 80 messages. The deletion goes straight to the server and the room does
    // not listen, so only the refresh can tell of it.
    const [newest, ...others] = listOf(room);
    const deleted = others.find(({ senderId }) => senderId === '1')!;
    await sandbox.actAs('ava', 'DELETE', `/api/conversation/511/message/${deleted.id}`, { type: 'all' });
    await room.history.refreshLatest();
    // The newest message must still be the same object, and 79 must be left. Those from the second
    // page stay, although the refreshed page does not hold them all.
    expect(listOf(room)[0]).toBe(newest);
    expect(idsOf(listOf(room))).not.toContain(deleted.id);
    expect(listOf(room)).toHaveLength(79);
  });

  // A field that the event leaves out stays as it is, while a null clears it. That is why the
  // reactions outlive the first event and become undefined with the second.
  it('takes from an edit event only what it names', () => {
    const entry = message(1, { reactions: { 2: '👍' }, isPinned: true });
    const updated = (fields: object) => {
      const update = updateOfEvent({ data: { message: { id: 1, conversationId: 503, ...fields } } });
      return withUpdate(entry, update!);
    };
    expect(updated({ isPinned: false })).toEqual({ ...entry, isPinned: false });
    expect(updated({ content: 'Bye', reactions: null })).toEqual({
      ...entry,
      content: 'Bye',
      reactions: undefined,
    });
  });

  it('leaves no cache for the next account', async () => {
    writeRoomCache('503', [queued, message(1, { localUri: 'file:///a' })], undefined);
    // Neither the queued copy nor the localUri is written to the cache: both mean something only
    // to the running app and this phone.
    expect((await readRoomCache('503'))?.messages).toEqual([message(1)]);
    forgetRoomCache();
    expect(await readRoomCache('503')).toBeUndefined();
  });
});

describe('the queue', () => {
  // Newest first, the second photo stands on top. It has the empty text and no reply, while the
  // first photo below it has both.
  it('gives the caption and the reply to the first item only', async () => {
    const room = await open();
    room.draft.subject.set({ mode: 'reply', message: listOf(room)[0]! });
    room.tray.addPending([photo('a.jpg'), photo('b.jpg')]);
    sendComposed(room, 'Look', []);
    // A localStatus marks a copy, so the check waits until the server has taken both photos.
    await waitFor(() => expect(listOf(room).filter(({ localStatus }) => localStatus)).toEqual([]));
    expect(
      listOf(room)
        .slice(0, 2)
        .map(({ content, replyTo }) => [content, Boolean(replyTo)]),
    ).toEqual([
      ['', false],
      ['Look', true],
    ]);
  });

  it('fails on an answer without an id, and keeps the job for a retry', async () => {
    const room = await open();
    await sandbox.answer(POST, { data: {} }, { times: 1 });
    sendComposed(room, 'Hi', []);
    // The copy stays in the list under its own id, which is also the name of its job in the queue.
    // That is how runJob finds it.
    await waitFor(() => expect(listOf(room)[0]?.localStatus).toBe('failed'));
    await room.queue.runJob(listOf(room)[0]!.id);
    // Two messages were there from the start, and the third is the one sent. None is marked as
    // sending or failed any longer.
    expect(listOf(room).map(({ localStatus }) => localStatus)).toEqual([undefined, undefined, undefined]);
  });

  it('does not fail a message that the socket has delivered', async () => {
    const room = await open();
    const lose = await sandbox.stall(POST);
    sendComposed(room, 'Hi', []);
    await waitFor(async () => expect(await sandbox.requests(POST)).toHaveLength(1));
    // Plays the socket event: a saved message whose clientId is the id of the waiting copy. The
    // request itself fails only after that.
    room.history.upsertMessage(message(77, { clientId: listOf(room)[0]?.id }));
    await lose();
    // The failure must have reached the app before the check, or the test would pass without
    // having tried anything.
    await waitFor(async () => expect(await sandbox.requests(POST)).toMatchObject([{ isInWork: false }]));
    expect([listOf(room)[0]?.localStatus, device.toasts]).toEqual([undefined, []]);
  });

  it('keeps the tray of a member without a username, and asks once', async () => {
    await signInAs(sandbox, 'user482913');
    const room = createRoom('503', '1', false);
    room.tray.addPending([photo('a.jpg'), photo('b.jpg')]);
    // Refused before the tray is cleared, so both photos remain. One question for two photos,
    // because sendComposed asks once for the whole tray.
    expect(sendComposed(room, 'Look', [])).toBe(false);
    expect([room.tray.state.get().items.length, device.alerts.open.length]).toEqual([2, 1]);
    room.tray.clear();
  });

  it('deletes on the server what was deleted while its request was under way', async () => {
    const room = await open();
    const release = await sandbox.hold(POST);
    sendComposed(room, 'Oops', []);
    await waitFor(async () => expect(await sandbox.requests(POST)).toHaveLength(1));
    // The copy has no id from the server yet, so the deletion can be sent only when the held
    // request is answered. The wait below is for exactly one such deletion, and a successful one.
    await remove(room, listOf(room)[0]!, false);
    await release();
    await waitFor(async () =>
      expect(await sandbox.requests('DELETE conversation/:id/message/:messageId')).toMatchObject([
        { status: 200 },
      ]),
    );
    await room.history.refreshLatest();
    // The two messages from the start. A third would be the one deleted here, back from the
    // server.
    expect(listOf(room)).toHaveLength(2);
  });

  // Unlike the test before, nothing has been posted yet when the copy is removed, so there is
  // nothing to delete on the server and the message request must not go out at all.
  it('sends nothing of a copy that was deleted while it uploaded', async () => {
    const room = await open();
    room.tray.addPending([photo('a.jpg')]);
    sendComposed(room, '', []);
    await remove(room, listOf(room)[0]!, false);
    await room.history.refreshLatest();
    expect(listOf(room)).toHaveLength(2);
    expect(await sandbox.requests(POST)).toEqual([]);
  });
});

describe('looks that overlap', () => {
  const PINNED = 'GET conversation/:id/pinned-messages';
  const countPinned = ({ extras }: Room) => extras.state.get().pinned?.list.length;
  const pinNewest = (room: Room) =>
    sandbox.actAs('ava', 'PUT', `/api/conversation/503/message/${listOf(room)[0]!.id}/pin`);

  // An answer takes 300 ms and a new look starts every 100 ms, so each answer meets a newer look
  // under way. If only the latest look could count, nothing would show here: the last one starts
  // at about 900 ms and is answered at about 1200, after the check.
  it('show what is pinned also while news come faster than the line answers', async () => {
    const room = await open();
    await pinNewest(room);
    await sandbox.delay(PINNED, 300, { times: Infinity });
    for (let news = 0; news < 10; news++) {
      void room.extras.reloadPinned();
      await delay(100);
    }
    expect(countPinned(room)).toBe(1);
  });

  it('end with the newest answer, which waits for no older one', async () => {
    const room = await open();
    // Both older answers are made before the pin and the new setting, and reach the room after the
    // newer ones.
    const releases = [await sandbox.holdAnswer(PINNED), await sandbox.holdAnswer('GET conversation/:id')];
    const looks = [room.extras.reloadPinned(), room.extras.reloadDetail()];
    await waitFor(async () => expect(await sandbox.requests(PINNED)).toHaveLength(1));
    await pinNewest(room);
    await sandbox.actAs('ava', 'PUT', '/api/conversation/503/ephemeral', { seconds: 86_400 });
    await Promise.all([room.extras.reloadPinned(), room.extras.reloadDetail()]);
    const expectNewest = () =>
      expect([countPinned(room), room.history.state.get().detail?.ephemeralSeconds]).toEqual([1, 86_400]);
    // Checked twice: first to show that the newer looks do not queue behind the held ones, then to
    // show that the old answers change nothing when they come in late.
    expectNewest();
    await Promise.all(releases.map((release) => release()));
    await Promise.all(looks);
    expectNewest();
  });

  it('undo nothing that an event has told meanwhile', async () => {
    const room = await open();
    await SocketUtil.connect();
    await waitFor(async () => expect(await sandbox.isConnected()).toBe(true));
    const stops = listenToRoom(room);
    // The detail is read before sofia changes the setting, so the held answer still has the old
    // value.
    const release = await sandbox.holdAnswer('GET conversation/:id');
    const look = room.extras.reloadDetail();
    await waitFor(async () => expect(await sandbox.requests('GET conversation/:id')).toHaveLength(1));
    await sandbox.actAs('sofia', 'PUT', '/api/conversation/503/ephemeral', { seconds: 86_400 });
    // This line in the list proves that the event has been heard. Only then is the outdated answer
    // let through.
    await waitFor(() => expect(listOf(room)[0]?.content).toBe('EPHEMERAL:86400'));
    await Promise.all([release(), look]);
    expect(room.history.state.get().detail?.ephemeralSeconds).toBe(86_400);
    stops.forEach((stop) => stop());
    SocketUtil.disconnect();
  });
});

it('knows who is in the group once somebody has been removed from it', async () => {
  await signInAs(sandbox, 'ava');
  await SocketUtil.connect();
  const room = createRoom('515', '1', true);
  const stops = listenToRoom(room);
  await room.extras.reloadDetail();
  const memberIds = () => room.history.state.get().detail?.userList.map(({ id }) => id);
  // Without this, the last check would also pass if the member had never been in the group.
  expect(memberIds()).toContain('3');
  await waitFor(async () => expect(await sandbox.isConnected('ava')).toBe(true));
  await sandbox.actAs('ava', 'DELETE', '/api/conversation/515/members/3');
  await waitFor(() => expect(memberIds()).not.toContain('3'));
  stops.forEach((stop) => stop());
});

// The poll is posted before the room is opened, so it comes with the first page. The vote and the
// deletion go past the room, straight to the server, and reach it through the socket alone.
it('follows what the member does on another phone: a vote, so that the next tap does not undo it, and the end of the chat', async () => {
  await signInAs(sandbox, 'ava');
  await SocketUtil.connect();
  const options = ['Tea', 'Cake', 'Rum'];
  await sandbox.actAs('ava', 'POST', '/api/conversation/503/message', {
    content: 'What?',
    mediaType: 'POLL',
    meta: { poll: { question: 'What?', options, multi: true, anonymous: false } },
  });
  const room = await open();
  const stops = listenToRoom(room);
  const poll = listOf(room)[0]!;
  await waitFor(async () => expect(await sandbox.isConnected('ava')).toBe(true));
  const vote = `/api/conversation/503/message/${poll.id}/poll/vote`;
  await sandbox.actAs('ava', 'POST', vote, { options: [1, 2] });
  // The room needs to know both votes, as the next tap is judged by them.
  await waitFor(() => expect(room.history.find(poll.id)?.meta?.pollResults?.myVotes).toEqual([1, 2]));
  await sandbox.actAs('ava', 'DELETE', '/api/conversation/503');
  await waitFor(() => expect(listOf(room)).toEqual([]));
  stops.forEach((stop) => stop());
});

// The second message is chosen and not the first, so that one put back at the top or the end would
// be noticed.
it('shows a message again that could not be deleted, in its place', async () => {
  const room = await open();
  const before = idsOf(listOf(room));
  await sandbox.fail('DELETE conversation/:id/message/:messageId', { status: 403 });
  await remove(room, listOf(room)[1]!, true);
  expect(idsOf(listOf(room))).toEqual(before);
  expect(device.toasts).toEqual(['Could not delete']);
});

it('keeps what was deleted and edited while the newest page, which was read before, is on its way', async () => {
  const room = await open();
  const [target, edited] = listOf(room) as [ChatMessage, ChatMessage];
  const GET = 'GET conversation/:id/message';
  // The server has read the page before the deletion and the edit, so the answer still holds the
  // deleted message and the old text. Neither may come back.
  const release = await sandbox.holdAnswer(GET);
  const refresh = room.history.refreshLatest();
  await waitFor(async () => expect(await sandbox.requests(GET)).toHaveLength(2));
  await remove(room, target, true);
  room.history.applyUpdate({ id: edited.id, conversationId: '503', content: 'At nine' });
  await Promise.all([release(), refresh]);
  expect(listOf(room)).toMatchObject([{ id: edited.id, content: 'At nine' }]);
});

// This chat has no older messages. In the outage loadMore fails and raises the mark for it; once
// the deletion has ended as well, the mark must be gone.
it('calls nothing older missing after a deletion that has failed in an outage', async () => {
  const room = await open();
  const hasOlderFailed = () => Boolean(room.history.state.get().hasOlderFailed);
  await sandbox.drop('conversation/*', { times: Infinity });
  const removing = remove(room, listOf(room)[0]!, true);
  await room.history.loadMore();
  expect(hasOlderFailed()).toBe(true);
  await removing;
  expect(hasOlderFailed()).toBe(false);
});

it('stars and pins the first message where the service leaves out an empty list', async () => {
  const room = await open();
  const first = listOf(room)[0]!;
  // The answers have no `list` at all, not an empty one. Both actions must cope with that, and it
  // must not pass for a failure.
  for (const list of ['starred', 'pinned-messages'])
    await sandbox.answer(`GET conversation/:id/${list}`, { data: {} });
  await star(room, first);
  await pin(room, first);
  expect(device.toasts).toEqual(['Starred']);
  expect(listOf(room)[0]).toMatchObject({ isPinned: true });
});

it('calls no deletion failed that was done without an answer', async () => {
  const room = await open();
  const before = idsOf(listOf(room));
  // The deletion is carried out but its answer gets lost, and so does that of the next try. The
  // message must stay away and no toast may appear.
  await sandbox.lose('DELETE conversation/:id/message/:messageId', { times: 2 });
  await remove(room, listOf(room)[0]!, true);
  expect(idsOf(listOf(room))).toEqual(before.slice(1));
  expect(device.toasts).toEqual([]);
});

it('deletes a message that was being deleted when the app ended, also where the next start finds no line', async () => {
  const room = await open();
  const own = listOf(room).find(({ senderId }) => senderId === '1')!;
  const DELETE = 'DELETE conversation/:id/message/:messageId';
  // Never released, so the first run of the app never learns how its deletion ended.
  await sandbox.hold(DELETE);
  void remove(room, own, true);
  await waitFor(async () => expect(await sandbox.requests(DELETE)).toHaveLength(1));

  // Signing in anew plays the next start, and useOutbox takes up the kept deletions when it
  // mounts. Those tries are dropped, which makes three requests with the held one.
  await signInAs(sandbox, 'ava');
  await sandbox.drop(DELETE, { times: 2 });
  await renderHook(useOutbox);
  await waitFor(async () => expect(await sandbox.requests(DELETE)).toHaveLength(3));
  // The connection is the second occasion on which useOutbox resumes deletions. Sofia's view is
  // read, since it shows what the server holds and not what this phone believes.
  await SocketUtil.connect();
  await waitFor(async () => {
    const { data } = await sandbox.actAs<{ data: object }>('sofia', 'GET', '/api/conversation/503/message');
    expect(JSON.stringify(data)).not.toContain(own.content);
  });
});

it('ends a live location whose message the member deletes', async () => {
  const room = await open();
  await startSharing('503', 900);
  await room.history.refreshLatest();
  // The first stop is refused, so the message must stay: two from the start and the location make
  // three. If it went, the member would have nothing left by which to end the sharing. The second
  // try ends both.
  await sandbox.fail('POST live-location/stop');
  await remove(room, listOf(room)[0]!, false);
  expect(listOf(room)).toHaveLength(3);
  await remove(room, listOf(room)[0]!, false);
  expect(listOf(room)).toHaveLength(2);
  expect(device.location.isReporting()).toBe(false);
});

it('ends a live location whose chat the member deletes, also where no socket gets through, and holds up neither', async () => {
  await signInAs(sandbox, 'ava');
  await startSharing('503', 900);
  // One stop is refused and another is held. removeRoom must return while it is held, or the line
  // that releases it would never be reached. The sharing then ends by a later request that
  // succeeds.
  await sandbox.fail('POST live-location/stop');
  const release = await sandbox.hold('POST live-location/stop');
  await removeRoom('503', false);
  await release();
  await waitFor(() => expect(device.location.isReporting()).toBe(false));
  expect(await sandbox.requests('POST live-location/stop')).toContainEqual(
    expect.objectContaining({ status: 200 }),
  );
});

it("undoes only the member's own refused reaction", async () => {
  const room = await open();
  const target = listOf(room)[0]!;
  await sandbox.fail('PUT conversation/:id/message/:messageId/reaction');
  const refused = react(room, target, '👍');
  // Member 3 reacts while the member's own reaction is under way. Putting back the whole message
  // as it was before the tap would wipe this out.
  room.history.changeMessage(target.id, (entry) => withReaction(entry, '3', '😂'));
  await refused;
  expect(listOf(room)[0]?.reactions).toEqual({ 3: '😂' });
});

it('keeps a reaction that is on its way, whatever the server tells of the message meanwhile', async () => {
  const room = await open();
  const target = listOf(room)[0]!;
  const PUT = 'PUT conversation/:id/message/:messageId/reaction';
  // hearOfOther tells the room of reactions without the member's own, just as a server would that
  // has not yet heard of it.
  const reactions = () => listOf(room)[0]?.reactions;
  const hearOfOther = () =>
    room.history.applyUpdate({ id: target.id, conversationId: '503', reactions: { 3: '😂' } });

  const release = await sandbox.hold(PUT);
  const sent = react(room, target, '❤️');
  hearOfOther();
  // The event's reactions replace the old ones, and the one under way is laid over them.
  expect(reactions()).toEqual({ 1: '❤️', 3: '😂' });
  await room.history.refreshLatest();
  expect(reactions()).toMatchObject({ 1: '❤️' });
  await release();
  await sent;
  expect(reactions()).toMatchObject({ 1: '❤️' });

  await sandbox.fail(PUT);
  const refused = react(room, target, '👍');
  hearOfOther();
  await refused;
  // The undo goes back to what the server told last, not to the heart shown before the tap: the
  // event named member 3 alone.
  expect(reactions()).toEqual({ 3: '😂' });
});

it('leaves no reaction that was changed and taken back while the first was on its way', async () => {
  const room = await open();
  const target = listOf(room)[0]!;
  const PUT = 'PUT conversation/:id/message/:messageId/reaction';
  const release = await sandbox.hold(PUT);
  // The third tap repeats the second emoji and so takes it back. Only the first request is out;
  // the outcome of the other taps must still reach the server after it.
  const taps = ['❤️', '😂', '😂'].map((emoji) => react(room, target, emoji));
  await waitFor(async () => expect(await sandbox.requests(PUT)).toHaveLength(1));
  await release();
  await Promise.all(taps);
  await room.history.refreshLatest();
  expect(listOf(room)[0]?.reactions).toEqual(target.reactions);
});

it('sends a reaction that was given in a tunnel once the line is back, also when the app has ended meanwhile', async () => {
  const room = await open();
  const [first, second] = listOf(room) as [ChatMessage, ChatMessage];
  // Read from the server and not from the room, which shows a reaction before it has arrived.
  const reactions = async () => {
    const { list } = await historyApi.fetchMessagePage('503', 1);
    return [first, second].map(({ id }) => list.find((entry) => entry.id === id)?.reactions?.['1']);
  };
  await sandbox.drop('conversation/*', { times: Infinity });
  void react(room, first, '😂');
  // Long enough for a first try to fail. The reaction must still be shown, since an outage is no
  // refusal.
  await new Promise((resolve) => setTimeout(resolve, 500));
  expect(listOf(room)[0]?.reactions).toMatchObject({ 1: '😂' });
  await sandbox.restore();
  await waitFor(async () => expect(await reactions()).toEqual(['😂', undefined]));

  const PUT = 'PUT conversation/:id/message/:messageId/reaction';
  const countBefore = (await sandbox.requests(PUT)).length;
  await sandbox.hold(PUT, { times: 2 });
  // The same emoji again takes the first reaction back, while the second message gets a new one.
  // Both are held for good, so only the next start can send them, and it must keep a removal as
  // well as a reaction.
  void react(room, first, '😂');
  void react(room, second, '🔥');
  await waitFor(async () => expect(await sandbox.requests(PUT)).toHaveLength(countBefore + 2));
  await signInAs(sandbox, 'ava');
  await renderHook(useOutbox);
  await waitFor(async () => expect(await reactions()).toEqual([undefined, '🔥']));
});

// The second tap takes back the heart of the first, and both are refused. An undo that returned to
// what was shown before the second tap would bring back a heart the server never had.
it('shows no heart after two quick taps of which none came through', async () => {
  const room = await open();
  await sandbox.fail('conversation/*', { times: Infinity });
  const target = listOf(room)[0]!;
  await Promise.all([react(room, target, '❤️'), react(room, target, '❤️')]);
  expect(listOf(room)[0]?.reactions).toEqual(target.reactions);
});

it('undoes a refused edit, and hands its text back to the composer', async () => {
  const room = await open();
  const target = listOf(room)[0]!;
  await sandbox.fail('PUT conversation/:id/message/:messageId');
  await edit(room, target, 'Three mugs');
  expect(listOf(room)[0]?.content).toBe(target.content);
  // The subject holds the message with its old content, and the refused text beside it.
  expect(room.draft.subject.get()).toEqual({ mode: 'edit', message: target, text: 'Three mugs' });
});

it('keeps the text of a refused edit for the next one, and lets whoever writes on finish their message', async () => {
  const room = await open();
  const target = listOf(room)[0]!;
  const { subject, text, beginEdit } = room.draft;
  await sandbox.fail('PUT conversation/:id/message/:messageId');
  const sent = edit(room, target, 'Three mugs');
  // Somebody has begun to write before the refusal arrives. Their text must stay, so the refused
  // one is kept aside and not put into the composer.
  text.set('And two pla');
  await sent;
  expect([subject.get(), text.get()]).toEqual([null, 'And two pla']);
  text.set('');
  beginEdit(target);
  // The kept text is handed over when the same message is edited next. Once that edit is closed,
  // it is gone, and a further one starts without it.
  expect(subject.get()?.text).toBe('Three mugs');
  subject.set(null);
  beginEdit(target);
  expect(subject.get()?.text).toBeUndefined();
});

it('keeps what was starred, and what is being taken back, while the earlier ones were on their way', async () => {
  const room = await open();
  const starred = () => room.extras.state.get().starredIds;
  const [first, second] = listOf(room);
  // This answer was read before any star was given and so names none of them. It must neither
  // remove the first star nor bring back the second, whose removal is still under way.
  const answer = await sandbox.holdAnswer('GET conversation/:id/starred');
  const reading = room.extras.reloadStarred();
  await star(room, first!);
  await star(room, second!);
  const release = await sandbox.hold('PUT conversation/:id/message/:messageId/star');
  const takingBack = star(room, second!);
  await answer();
  await reading;
  expect(starred()).toEqual([first!.id]);
  await release();
  await takingBack;
  expect(starred()).toEqual([first!.id]);
});

it('keeps showing an edit that is on its way when the chat is read anew', async () => {
  const room = await open();
  const release = await sandbox.hold('PUT conversation/:id/message/:messageId');
  const sent = edit(room, listOf(room)[0]!, 'Three mugs');
  await room.history.refreshLatest();
  expect(listOf(room)[0]?.content).toBe('Three mugs');
  await release();
  await sent;
  expect(listOf(room)[0]?.content).toBe('Three mugs');
});

it('shows what is on its way also to a member who has left the chat and come back, and then how it ends', async () => {
  await sandbox.actAs('ava', 'POST', '/api/conversation/503/message', { content: 'Hi', mediaType: 'Text' });
  await signInAs(sandbox, 'ava');
  // Uses enterRoom and openRoom as leaving and coming back need them, where `open` would make an
  // independent room each time.
  async function enter() {
    const room = enterRoom('503', '1', false);
    const close = openRoom(room);
    await Promise.all([room.history.refreshLatest(), room.extras.reloadStarred()]);
    return { room, close };
  }
  const left = await enter();
  const before = listOf(left.room);
  const [deleted, edited, liked] = before as [ChatMessage, ChatMessage, ChatMessage];
  const MESSAGE = 'conversation/:id/message/:messageId';
  const releases = [
    await sandbox.hold(`PUT ${MESSAGE}/reaction`),
    await sandbox.hold(`PUT ${MESSAGE}`),
    await sandbox.stall(`DELETE ${MESSAGE}`),
  ];
  await sandbox.fail(`DELETE ${MESSAGE}`, { status: 403 });
  // Released on its own and before the others, so that the toasts come in a known order.
  const releaseStar = await sandbox.hold(`PUT ${MESSAGE}/star`);
  const starring = star(left.room, liked);
  const acts = [
    react(left.room, liked, '🔥'),
    edit(left.room, edited, 'Three mugs'),
    remove(left.room, deleted, true),
  ];
  left.close();

  const { room, close } = await enter();
  const changed = [{ content: 'Three mugs' }, { reactions: { 1: '🔥' } }];
  // The deleted message is missing, and the other two show their changes, although the server has
  // carried out none of this yet.
  expect(listOf(room)).toMatchObject(changed);
  expect(room.extras.state.get().starredIds).toEqual([liked.id]);
  await Promise.all([releaseStar(), starring]);
  for (const release of releases) await release();
  await Promise.all(acts);
  // Refused, the deleted message returns to the top, while the edit and the reaction stay.
  expect(listOf(room)).toMatchObject([{ id: deleted.id }, ...changed]);
  expect(device.toasts).toEqual(['Starred', 'Could not delete']);
  close();
  // With nothing under way and the room closed, it is no longer kept, and entering gives another.
  expect(enterRoom('503', '1', false)).not.toBe(room);
});

it('shows the second of two quick edits while the server tells of the first, and hands its text back when refused', async () => {
  const room = await open();
  const target = listOf(room).find(({ senderId }) => senderId === '1')!;
  const shown = () => room.history.find(target.id);
  const stops = listenToRoom(room);
  await SocketUtil.connect();
  await waitFor(async () => expect(await sandbox.isConnected()).toBe(true));
  const PUT = 'PUT conversation/:id/message/:messageId';
  // The server has made the first edit and tells of it over the socket, while its answer is kept
  // back and the second edit waits.
  const answerFirst = await sandbox.holdAnswer(PUT);
  const first = edit(room, target, 'Three mugs');
  const second = edit(room, shown()!, 'Four mugs');
  const heard = jest.spyOn(room.history, 'applyUpdate');
  // Proves that the event with the first text has been heard. Without it, the next check might run
  // too early to mean anything.
  await waitFor(() => expect(heard).toHaveBeenCalled());
  expect(shown()?.content).toBe('Four mugs');
  await sandbox.fail(PUT, { status: 403 });
  await answerFirst();
  await Promise.all([first, second]);
  // Back to the first edit, which the server did accept, and not to the text before both.
  expect(shown()?.content).toBe('Three mugs');
  expect(room.draft.subject.get()).toMatchObject({ mode: 'edit', text: 'Four mugs' });
  for (const stop of stops) stop();
  SocketUtil.disconnect();
});

it('takes back an edit of which nobody knows whether it arrived', async () => {
  const room = await open();
  const target = listOf(room)[0]!;
  const PUT = 'PUT conversation/:id/message/:messageId';
  let first: Promise<void> | undefined;
  // The server takes the edit, but the phone learns of it neither from the answer nor from reading
  // the page.
  await loseForGood(
    sandbox,
    PUT,
    'GET conversation/:id/message',
    async () => void (first = edit(room, target, 'Three mugs')),
  );
  await first;
  expect(await sandbox.countRecords('Three mugs')).toBe(1);
  // The phone already shows this text, yet the edit must be sent, because the server may hold
  // another. It does, as the count before shows.
  await edit(room, target, target.content!);
  expect(await sandbox.countRecords('Three mugs')).toBe(0);
  // Now it is known what it says.
  await edit(room, target, target.content!);
  // The lost edit and the one that took it back. The last call changes nothing and is not sent.
  expect(await sandbox.requests(PUT)).toHaveLength(2);
});

it('makes an edit that was on its way when the app ended once its chat is opened again, unless another phone has made a newer one', async () => {
  await sandbox.actAs('ava', 'POST', '/api/conversation/503/message', { content: 'Hi', mediaType: 'Text' });
  const room = await open();
  const [changed, own] = listOf(room).filter(({ senderId }) => senderId === '1');
  const PUT = 'PUT conversation/:id/message/:messageId';
  // Both requests are held for good, so neither edit reaches the server in this run.
  await sandbox.hold(PUT, { times: 2 });
  void edit(room, changed!, 'Three mugs');
  void edit(room, own!, 'Four mugs');
  await waitFor(async () => expect(await sandbox.requests(PUT)).toHaveLength(2));
  const again = await open();
  // Made before the chat is opened again. Resuming must compare with what the message says now, or
  // it would overwrite the newer text with 'Three mugs'.
  await sandbox.actAs('ava', 'PUT', `/api/conversation/503/message/${changed!.id}`, { content: 'Five mugs' });
  const close = openRoom(again);
  await waitFor(async () => expect(await sandbox.countRecords('Four mugs')).toBe(1));
  expect(await sandbox.countRecords('Five mugs')).toBe(1);
  close();
});

it('makes such an edit also of an old message, and after another that never arrived', async () => {
  const room = await open('511');
  await room.history.loadMore();
  const own = listOf(room).filter(({ senderId }) => senderId === '1');
  const PUT = 'PUT conversation/:id/message/:messageId';
  await sandbox.hold(PUT, { times: 2 });
  // The oldest of the member's messages shown, picked after a second page was loaded, so that
  // resuming has to look further than the newest page.
  void edit(room, own.at(-1)!, 'Three mugs');
  void edit(room, own[0]!, 'Four mgs');
  await waitFor(async () => expect(await sandbox.requests(PUT)).toHaveLength(2));
  // Waits behind 'Four mgs', whose request never ends. After the new start this later text is the
  // one that must arrive.
  void edit(room, room.history.find(own[0]!.id)!, 'Four mugs');
  const close = openRoom(await open('511'));
  await waitFor(async () => expect(await sandbox.countRecords('Three mugs')).toBe(1));
  await waitFor(async () => expect(await sandbox.countRecords('Four mugs')).toBe(1));
  close();
});

it('leaves an old message as another phone has edited it while an edit was on its way', async () => {
  const room = await open('511');
  const newest = listOf(room).map(({ id }) => id);
  await room.history.loadMore();
  // Leaves out what the newest page holds, so that the phone must go and find the message before
  // it can tell that its text has changed.
  const old = listOf(room).find(({ id, senderId }) => senderId === '1' && !newest.includes(id))!;
  const PUT = 'PUT conversation/:id/message/:messageId';
  await sandbox.hold(PUT);
  void edit(room, old, 'At 9');
  await waitFor(async () => expect(await sandbox.requests(PUT)).toHaveLength(1));
  const again = await open('511');
  await sandbox.actAs('ava', 'PUT', `/api/conversation/511/message/${old.id}`, { content: 'At 10, final' });
  const close = openRoom(again);
  // Nothing visible happens when an edit is rightly given up, so there is no event to wait for,
  // only time to give a wrong one its chance.
  await new Promise((resolve) => setTimeout(resolve, 500));
  expect(await sandbox.countRecords('At 10, final')).toBe(1);
  close();
});

it('does not go through a whole chat for a new message that was deleted while an edit was on its way', async () => {
  const room = await open('511');
  const PUT = 'PUT conversation/:id/message/:messageId';
  const GET = 'GET conversation/:id/message';
  await sandbox.hold(PUT);
  const own = listOf(room).find(({ senderId }) => senderId === '1')!;
  void edit(room, own, 'At 9');
  await waitFor(async () => expect(await sandbox.requests(PUT)).toHaveLength(1));
  // Deleted on the server without the room hearing of it, while its edit is still held.
  await sandbox.actAs('ava', 'DELETE', `/api/conversation/511/message/${own.id}`, { type: 'me' });
  const before = (await sandbox.requests(GET)).length;
  await resumeEdits('511');
  await new Promise((resolve) => setTimeout(resolve, 300));
  // The message was on the newest page, so one look is enough to know that it is gone. Going
  // through the chat would take up to three requests.
  expect(await sandbox.requests(GET)).toHaveLength(before + 1);
});

it.each([true, false])(
  'keeps the text of an edit whose message is deleted; it hears of it: %s',
  async (isHeard) => {
    const room = await open();
    const target = listOf(room).find(({ senderId }) => senderId === '1')!;
    // Where the room does not listen, it learns of the deletion from the answer to its own edit.
    const stops = isHeard ? listenToRoom(room) : [];
    if (isHeard) await SocketUtil.connect();
    if (isHeard) await waitFor(async () => expect(await sandbox.isConnected()).toBe(true));
    room.draft.text.set('Hello');
    room.draft.subject.set({ mode: 'edit', message: target, text: 'Three mugs' });
    await sandbox.actAs('ava', 'DELETE', `/api/conversation/503/message/${target.id}`, { type: 'all' });
    if (!isHeard) await edit(room, target, 'Three mugs');
    await waitFor(() => expect(room.draft.subject.get()).toBeNull());
    // The unsent edit goes below what was already in the composer, on a line of its own, so
    // neither text is lost.
    expect(room.draft.text.get()).toBe('Hello\nThree mugs');
    expect(idsOf(listOf(room))).not.toContain(target.id);
    expect(device.toasts.at(-1)).toBe('This message was deleted');
    for (const stop of stops) stop();
    SocketUtil.disconnect();
  },
);

it.each<[Partial<ChatMessage>, string]>([
  [{}, 'reply forward copy edit star pin delete'],
  [{ localStatus: 'failed' }, 'copy delete'],
  [{ mediaType: 'CALL' }, 'reply star pin delete'],
  [{ mediaType: 'Image', content: '', meta: { viewOnce: true } }, 'reply star pin delete'],
])('offers for %j: %s', (fields, actions) => {
  // The message belongs to member 1, who is also the one looking, so this is what is offered for
  // one's own. A failed copy can only be copied or deleted, and view-once media lose forward, copy
  // and edit.
  expect(actionsOf(message(1, fields), '1').join(' ')).toBe(actions);
});

// The message is an image with a file, so its view-once mark is what must keep it out.
it('keeps view-once media out of the viewer', () => {
  expect(
    isBrowsable(
      message(1, { mediaType: 'Image', file: 'https://a.example/1.jpg', meta: { viewOnce: true } }),
    ),
  ).toBe(false);
});

// Options are trimmed, blank ones are dropped, and at least two different ones must remain. 'a'
// and 'A' count as two, while ' a ' becomes a second 'a' and leaves no poll.
it.each([
  [
    ['a', '', 'A'],
    ['a', 'A'],
  ],
  [['a', ' a '], undefined],
  [['a', ' '], undefined],
])('makes of the poll options %j: %j', (options, expected) => {
  expect(checkPoll({ question: 'Which?', options }).poll?.options).toEqual(expected);
});
