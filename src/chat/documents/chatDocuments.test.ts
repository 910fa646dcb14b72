/*
 * Runs the chat document functions against a sandbox server and checks what ends up stored. A
 * marketplace message has one copy for each member, and each side has a summary for its list, so
 * many tests compare the two sides. Others hold, drop or refuse requests to see what is left after
 * a broken line. Each test starts signed in as ava, whose id is 1; her usual peer is liam, with id
 * 2. Faults are set up after the data that a test needs, or they would hit the preparation
 * instead.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { COLLECTION } from '@/chat/core/chatKinds';
import { noteServerTime } from '@/core/http/serverClock';
import { HOUR_MS } from '@/lib/durations';
import { readRecord } from '@/lib/read';
import { documents } from '@/platform/documents';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { createArchiveItem, unarchiveItem, updatePinRoom } from './chatMarks';
import { archivePath, DIRECT, profilePath, roomPath, ZIBBO } from './chatPaths';
import { checkUserIsActive, useFirebaseUser } from './chatProfiles';
import {
  createGroupNotification,
  createPrivateZibboNotificationIfNeeded,
  resumeChatPushes,
} from './chatPushes';
import {
  createNewConversation,
  createNewZibboConversation,
  leaveDMConversation,
  readDirectZibboMessage,
  sendDirectMessage,
  sendZibboDirectMessage,
} from './conversations';
import { getFollowed, useFollowed } from './followed';
import { addUserToChatRoom, leaveNFTConversation, removeUserFromGroup } from './groupMembers';
import { fetchRoom } from './groupRoomDocs';
import { addNewMessage, createGroupChat, readMessage } from './groupRooms';
import {
  deleteMessage,
  deleteZibboMessage,
  editMessageData,
  editZibboMessageDMs,
  togglePinZibboMessage,
} from './messageChanges';
import { type DirectMessageDoc, senderOf } from './messageDocs';
import { renewSummary } from './renewSummary';

const sandbox = setUpSandbox();
/**
 * The email is here to prove that it does not get into a message: `senderOf` has to leave it out.
 */
const AVA = { id: '1', username: 'ava', firstName: 'Ava', lastName: 'Moretti', email: 'ava@example.com' };
const PUSH = 'POST notification/chat-notification';
const WRITE = 'POST /ext/documents/batch/commit';

const stored = async (path: string) => (await documents.get(path))?.data;
/**
 * The messages as `owner` holds them. Swapping the arguments gives the peer's copies of the same
 * conversation.
 */
const copies = (owner: string, peer: string) => documents.query({ collection: ZIBBO.messages(owner, peer) });
/**
 * The text doubles as the message id, so a test that sends 'Six' can edit the message 'Six'
 * without looking its id up.
 */
const message = (text: string): DirectMessageDoc => ({
  messageId: text,
  message: text,
  type: 'Text',
  attachments: [],
  sender: senderOf(AVA),
  senderId: '1',
  createdAt: new Date(),
  seenAt: null,
});

/**
 * The expected array has exactly two items, so this also fails when a side holds no message or
 * more than one.
 */
async function expectBothCopies(fields: object) {
  expect([...(await copies('1', '2')), ...(await copies('2', '1'))]).toMatchObject([
    { data: fields },
    { data: fields },
  ]);
}

async function expectBothPreviews(recentMessage: string) {
  for (const side of [ZIBBO.side('1', '2'), ZIBBO.side('2', '1')])
    expect(await stored(side)).toMatchObject({ recentMessage });
}

/**
 * An empty result would otherwise surface later as a confusing failure on `room.id`.
 */
async function newRoom(members: string[]) {
  const room = await createGroupChat(members, 'Hikers', '', '', AVA);
  if (!room) throw new Error('No room was made');
  return room;
}

/** Time passes no faster than the sandbox answers, so that nothing times out on a busy machine. */
async function findPushes(count: number) {
  // Up to 300 turns of 100 ms, which is 30 seconds of fake time, for retries to come due. It stops
  // early once enough pushes were asked for.
  for (let turn = 0; turn < 300 && (await sandbox.requests(PUSH)).length < count; turn += 1)
    await jest.advanceTimersByTimeAsync(100);
  // The callers switch to fake timers, and this switches back for what follows.
  jest.useRealTimers();
  return (await sandbox.requests(PUSH)).map(({ body }) => body);
}

beforeEach(() => signInAs(sandbox, 'ava'));

test('both copies of a message agree after a send, an edit, a pin and a delete', async () => {
  await sendZibboDirectMessage(message('Hi'), '2');
  await expectBothCopies({ message: 'Hi', sender: expect.not.objectContaining({ email: AVA.email }) });
  // The sender has seen their own message, so only the peer's side starts out unread.
  expect(await stored(ZIBBO.side('1', '2'))).toMatchObject({ recentMessage: 'Hi', seenBy: ['1'] });
  expect(await stored(ZIBBO.side('2', '1'))).toMatchObject({ recentMessage: 'Hi', seenBy: [] });
  // The peer comes first and the reader second: here member 2 reads what member 1 wrote.
  await readDirectZibboMessage('1', '2');
  expect(await stored(ZIBBO.side('2', '1'))).toMatchObject({ seenBy: ['2'] });

  const id = (await copies('1', '2'))[0]?.id ?? '';
  await editZibboMessageDMs('Hello', '1', '2', id);
  await togglePinZibboMessage('1', id, '2');
  await expectBothCopies({ message: 'Hello', isEdited: true, pinedAt: expect.any(Date) });
  await expectBothPreviews('Hello');
  // The second toggle takes the pin off again, which the null `pinedAt` below confirms.
  await togglePinZibboMessage('1', id, '2');
  await deleteZibboMessage(id, '1', '2', true);
  // Deleting for everyone sets a flag and names nobody in `deletedIds`. The text stays in the
  // document, as the last check of this test shows.
  await expectBothCopies({ pinedAt: null, isDeleteAll: true, deletedIds: [] });
  await expectBothPreviews('');

  // Without the last argument the delete is for member 2 alone, yet both copies record it.
  await deleteZibboMessage((await copies('2', '1'))[0]?.id ?? '', '2', '1');
  await expectBothCopies({ isDeleteAll: true, deletedIds: ['2'] });
  for (const write of [
    `PATCH /ext/documents/${ZIBBO.messages('1', '2')}/*`,
    'POST /ext/documents/batch/commit',
  ])
    await sandbox.fail(write, { status: 403 });
  // Single updates and batches are both refused by now, so the edit has no way through and must
  // reject instead of seeming to work.
  await expect(editZibboMessageDMs('Lost', '1', '2', id)).rejects.toThrow('403');
  await expectBothCopies({ message: 'Hello' });
});

/**
 * Runs `meanwhile` at the moment when a write of `change` is on its way. `hold` stops the write
 * itself, and `holdAnswer` stops only the reply to a write that is stored.
 */
async function duringWrite(
  kind: 'hold' | 'holdAnswer',
  change: () => Promise<unknown>,
  meanwhile: () => Promise<unknown>,
) {
  // Counted first, because the preparation of a test has already sent batches of its own.
  const before = (await sandbox.requests(WRITE)).length;
  const release = await sandbox[kind](WRITE);
  // Not awaited yet: it cannot finish before the release, so waiting here would hang.
  const changing = change();
  await waitFor(async () => expect(await sandbox.requests(WRITE)).toHaveLength(before + 1));
  await meanwhile();
  await release();
  await changing;
  // Also lifts faults that `meanwhile` set up, such as reads dropped without end.
  await sandbox.restore();
}

test('a change that was stored counts as done, also when the line breaks there', async () => {
  await sendZibboDirectMessage(message('Six'), '2');
  const { id: roomId } = await newRoom(['1', '2']);
  await addNewMessage('At nine', 'Text', [], roomId, AVA, false, 'meeting');
  // Reads break only after the write was stored, so the change cannot look anything up afterwards
  // and still has to resolve.
  const breakAtWrite = (change: () => Promise<unknown>) =>
    duringWrite('holdAnswer', change, () => sandbox.drop('GET /ext/documents/*', { times: Infinity }));
  await breakAtWrite(() => editZibboMessageDMs('Seven', '1', '2', 'Six'));
  await expectBothPreviews('Seven');
  await breakAtWrite(() => editMessageData('At ten', 'meeting'));
  expect((await fetchRoom(roomId))?.lastUser.lastMessage).toBe('At ten');
});

test('an answer that comes while an edit is on its way stays in the lists, as read as it was', async () => {
  await sendZibboDirectMessage(message('Six'), '2');
  const { id: roomId } = await newRoom(['1', '2']);
  await addNewMessage('At nine', 'Text', [], roomId, AVA, false, 'meeting');
  // Dates in the form that the raw endpoint takes. An hour ahead makes the answer newer than the
  // edit that is being held.
  const time = { $time: Date.now() + HOUR_MS };
  const answer = { senderId: '2', sender: { id: '2' }, createdAt: time };
  const summary = { recentMessage: 'Fine', recentMessageTime: time, updatedAt: time, seenBy: ['1', '2'] };
  const lastUser = { id: '2', lastMessage: 'Fine', updatedAt: time };
  // Writes as the peer straight to the server, past the client functions, as another phone would.
  const answerWith = (...writes: object[]) =>
    sandbox.actAs('liam', 'POST', '/ext/documents/batch/commit', { writes });

  await duringWrite(
    'hold',
    () => editZibboMessageDMs('Seven', '1', '2', 'Six'),
    () =>
      answerWith(
        { set: `${ZIBBO.messages('1', '2')}/answer`, data: { ...answer, message: 'Fine' } },
        ...[ZIBBO.side('1', '2'), ZIBBO.side('2', '1')].map((update) => ({ update, data: summary })),
      ),
  );
  // The edit may resolve before the lists are put right, hence the wait. The older text 'Seven'
  // must not stay in the preview.
  await waitFor(() => expectBothPreviews('Fine'));
  // The renewal must not reset who has seen the chat: both members had read the answer.
  expect(await stored(ZIBBO.side('1', '2'))).toMatchObject({ seenBy: ['1', '2'] });

  await duringWrite(
    'hold',
    () => editMessageData('At ten', 'meeting'),
    () =>
      answerWith(
        { set: `${COLLECTION.MESSAGES}/answer`, data: { ...answer, text: 'Fine', roomId } },
        { update: roomPath(roomId), data: { lastUser, updatedAt: time } },
      ),
  );
  await waitFor(async () =>
    expect((await fetchRoom(roomId))?.lastUser).toMatchObject({ id: '2', lastMessage: 'Fine' }),
  );
});

test("leaving keeps the peer's side", async () => {
  await sendDirectMessage(message('Hi'), '2');
  await leaveDMConversation('1', '2');
  // Both the side and the messages of the member who left are gone, while the peer keeps a copy.
  expect(await stored(DIRECT.side('1', '2'))).toBeUndefined();
  expect(await documents.query({ collection: DIRECT.messages('1', '2') })).toEqual([]);
  expect(await documents.query({ collection: DIRECT.messages('2', '1') })).toHaveLength(1);
});

test('the two conversations with one peer are archived apart, and a send outlives the copy', async () => {
  const shop = await createNewZibboConversation('1', '2');
  await createArchiveItem('1', shop);
  await createArchiveItem('1', await createNewConversation('1', '2'));
  // What an open room passes with each send. It keeps saying that the chat is archived, even after
  // that has changed.
  const target = { isArchived: true, sender: senderOf(AVA), roomId: '2' };
  await sendZibboDirectMessage(message('First'), '2', target);
  expect(await stored(ZIBBO.archiveCopy('1', '2'))).toMatchObject({ recentMessage: 'First' });
  // While the chat is archived, the new text goes to the archive copy, and the side in the list
  // keeps its old, empty preview.
  expect(await stored(ZIBBO.side('1', '2'))).toMatchObject({ recentMessage: '', isArchived: true });

  await unarchiveItem('1', shop);
  // Unarchiving carries the summary of the copy back, so the text sent in the meantime is not
  // lost.
  expect(await stored(ZIBBO.side('1', '2'))).toMatchObject({ recentMessage: 'First', seenBy: ['1'] });
  // The target is out of date now. The send has to reach the live side instead of a copy that no
  // longer exists.
  await sendZibboDirectMessage(message('Second'), '2', target);
  expect(await stored(ZIBBO.side('1', '2'))).toMatchObject({ recentMessage: 'Second', isArchived: false });
  // The direct conversation with the same peer has an archive copy of its own, which none of these
  // sends touched.
  expect(await stored(DIRECT.archiveCopy('1', '2'))).toMatchObject({ recentMessage: '' });
});

test('without a line, a conversation is in the archive as soon as it is out of the list', async () => {
  const shop = await createNewZibboConversation('1', '2');
  await sandbox.drop('/ext/documents/*', { times: 2 });
  // Not awaited, so that the checks see the state while the line is still down.
  const archiving = createArchiveItem('1', shop);
  await waitFor(async () => expect(await stored(ZIBBO.side('1', '2'))).toMatchObject({ isArchived: true }));
  // Checked without a wait: once the side says archived, the copy must already be there, or the
  // chat would be in neither list.
  expect(await stored(ZIBBO.archiveCopy('1', '2'))).toMatchObject({ isZibbo: true });
  await archiving;
});

test('a group tells of its members, keeps its archive copy, and forgets who went', async () => {
  const room = await newRoom(['1']);
  // Member 1 is in the room already, so three people are passed but the room tells of two. The
  // space at the end of the name explains the double spaces in the texts below.
  await addUserToChatRoom([{ id: '1' }, { id: '2' }, { id: '3' }], room.id, '1', 'Ava Moretti ');
  await updatePinRoom('2', 'GROUP', room);
  await createArchiveItem('1', room);
  await addNewMessage('Map', 'PDF', [{ url: 'https://a.example/m', type: '', name: 'm' }], room.id, AVA);
  expect(await stored(archivePath('1', room.id))).toMatchObject({
    lastUser: { lastMessage: 'An attachment' },
  });
  // Both read at the same time, and neither may overwrite the other's entry in `reads`.
  await Promise.all([readMessage(room.id, '2'), readMessage(room.id, '3')]);
  await removeUserFromGroup({ id: '2' }, AVA, room.id);
  await leaveNFTConversation('1', room.id, true);
  await leaveNFTConversation('3', room.id);

  // The pin of member 2 and the archive mark of member 1 go with them, while `reads` keeps all
  // three. Member 3 stays listed, because that call came without the last argument.
  expect(await stored(roomPath(room.id))).toMatchObject({
    members: ['3'],
    pined: [],
    archiveIds: [],
    reads: expect.arrayContaining(['1', '2', '3']),
  });
  const messages = await documents.query({
    collection: COLLECTION.MESSAGES,
    where: [['roomId', '==', room.id]],
    orderBy: { field: 'createdAt', direction: 'asc' },
  });
  // The two calls to leave give one line between them.
  expect(messages.map(({ data }) => data.text)).toEqual([
    'ava created group Hikers',
    'Ava Moretti  added 2 members',
    'Map',
    'Ava Moretti  removed 1 member',
    '1 member left group',
  ]);
});

test('a group message that was not stored rejects and leaves the summary', async () => {
  const room = await newRoom(['1', '2']);
  // Set after the room exists, so that it is the message that gets refused.
  await sandbox.fail('POST /ext/documents/batch/commit', { status: 403 });
  await expect(addNewMessage('Lost', 'Text', [], room.id, AVA)).rejects.toThrow('403');
  expect(await stored(roomPath(room.id))).toMatchObject({
    lastUser: { lastMessage: 'ava created group Hikers' },
  });
});

test("a group's summary says what its newest message says", async () => {
  const { id } = await newRoom(['1', '2']);
  await addNewMessage('First', 'Text', [], id, AVA, false, 'first');
  await addNewMessage('At nine', 'Text', [], id, AVA, false, 'second');
  const preview = async () => (await fetchRoom(id))?.lastUser.lastMessage;
  // An older message goes, so the preview has to stay with the newest one.
  await deleteMessage('first', '1', undefined, true);
  expect(await preview()).toBe('At nine');
  await editMessageData('At ten', 'second');
  expect(await preview()).toBe('At ten');
  await deleteMessage('second', '1', undefined, true);
  // The preview turns empty and does not fall back to an earlier line, such as the one about the
  // group's creation.
  expect(await preview()).toBe('');
  const photo = { url: 'https://example.com/a.jpg', type: 'image/jpeg', name: 'a.jpg' };
  await addNewMessage('Our way', 'Image', [photo], id, AVA, true, 'photo');
  // A photo without its caption still needs a preview, so the general wording takes its place.
  await editMessageData('', 'photo');
  expect(await preview()).toBe('An attachment');
});

test('a text that goes out late leaves the newer answer in the lists, unread', async () => {
  const later = new Date(Date.now() + HOUR_MS);
  const answer = { ...message('It costs more now'), senderId: '2', sender: { id: '2' }, createdAt: later };
  await sendZibboDirectMessage(answer, '1');
  // Sent second but dated an hour before the answer, like a text that had waited for a line. By
  // date the answer is still the newest.
  await sendZibboDirectMessage(message('When?'), '2');
  const side = () => stored(ZIBBO.side('1', '2'));
  await waitFor(async () =>
    expect(await side()).toMatchObject({ recentMessage: 'It costs more now', seenBy: [] }),
  );

  const { id } = await newRoom(['1', '2']);
  // A group message keeps its words under `text`, where a direct one has `message`.
  const { message: text, ...rest } = answer;
  // Stored without touching the room, so the summary can only learn of the answer by looking
  // through the messages.
  await documents.set(`${COLLECTION.MESSAGES}/answer`, { ...rest, text, roomId: id });
  await addNewMessage('When?', 'Text', [], id, AVA);
  await waitFor(async () =>
    expect(await fetchRoom(id)).toMatchObject({
      lastUser: { id: '2', lastMessage: 'It costs more now' },
      reads: [],
    }),
  );
});

test('a room that lay under another of the same chat still has its documents at hand', async () => {
  const path = roomPath((await newRoom(['1'])).id);
  // Two rooms follow the same document, the first lying under the second.
  await renderHook(() => useFollowed([path]));
  const upper = await renderHook(() => useFollowed([path]));
  // Reads the document and counts the requests that this took. Zero means that it came from what
  // is being followed.
  const asked = async () => {
    const before = (await sandbox.requests(`GET /ext/documents/${path}`)).length;
    expect(await getFollowed(path)).toMatchObject({ data: { roomName: 'Hikers' } });
    return (await sandbox.requests(`GET /ext/documents/${path}`)).length - before;
  };
  await waitFor(async () => expect(await asked()).toBe(0));
  await upper.unmount();
  // One follower is left. Closing the upper room must not end the following for the lower one.
  expect(await asked()).toBe(0);
});

test('an answer that was read before a late text arrived stays read', async () => {
  const later = new Date(Date.now() + HOUR_MS);
  await sendZibboDirectMessage(message('When?'), '2');
  const answer = { ...message('At nine'), senderId: '2', sender: { id: '2' }, createdAt: later };
  await sendZibboDirectMessage(answer, '1');
  await readDirectZibboMessage('2', '1');
  // Already settled, so the renewal treats the late text as arrived and starts at once.
  const arrival = Promise.resolve();
  const place = ZIBBO.side('1', '2');
  const sent = {
    createdAt: new Date(),
    senderId: '1',
    places: [place],
    messages: { collection: ZIBBO.messages('1', '2') },
  };
  // The callback would mark the side as unread. As the answer is newer than the sent text and was
  // read, `seenBy` has to keep member 1.
  await renewSummary({ arrival }, sent, () => ({ seenBy: [] }));
  expect(await stored(place)).toMatchObject({ recentMessage: 'At nine', seenBy: ['1'] });
});

test('an answer stays unread that was written before the chat was opened in a tunnel, and came after it', async () => {
  // Its date is set here, before the chat is read below, although it is sent only afterwards.
  // Comparing the two dates alone would wrongly count it as read.
  const answer = { ...message('It costs more now'), senderId: '2', sender: { id: '2' } };
  await createNewZibboConversation('1', '2');
  await readDirectZibboMessage('2', '1');
  await sendZibboDirectMessage(answer, '1');
  // An hour older than the answer, so that it makes the lists look for the newest message again.
  await sendZibboDirectMessage({ ...message('When?'), createdAt: new Date(Date.now() - HOUR_MS) }, '2');
  await waitFor(async () =>
    expect(await stored(ZIBBO.side('1', '2'))).toMatchObject({
      recentMessage: 'It costs more now',
      seenBy: [],
    }),
  );
});

test("what a member deletes for themselves goes from their own lists, and stays in the others'", async () => {
  await sendZibboDirectMessage(message('Hi'), '2');
  await deleteZibboMessage('Hi', '1', '2');
  expect(await stored(ZIBBO.side('1', '2'))).toMatchObject({ recentMessage: '' });
  expect(await stored(ZIBBO.side('2', '1'))).toMatchObject({ recentMessage: 'Hi' });

  const room = await newRoom(['1', '2']);
  await createArchiveItem('1', room);
  await addNewMessage('At nine', 'Text', [], room.id, AVA, false, 'only');
  await deleteMessage('only', '1');
  // The room document is shared, so a delete for oneself may change only the member's own archive
  // copy. The room goes on showing the message to the others.
  expect(await stored(archivePath('1', room.id))).toMatchObject({ lastUser: { lastMessage: '' } });
  expect((await fetchRoom(room.id))?.lastUser.lastMessage).toBe('At nine');
});

/**
 * Each push is for member 2. `isPeerOnline` is what the sender's screen believed, which may be out
 * of date.
 */
const pushFor = (text: string, isPeerOnline = false) =>
  createPrivateZibboNotificationIfNeeded(message(text), { peerId: '2', title: 'Ava', isPeerOnline });

test('a message that waited for a line gets its push then, unless its peer is there by then', async () => {
  const write = (isPeerOnline: boolean) => pushFor('Hi', isPeerOnline);
  await documents.update(profilePath('2'), { online: true });
  // The screen and the profile both say online, so no push is needed.
  await write(true);
  expect(await sandbox.requests(PUSH)).toHaveLength(0);

  await documents.update(profilePath('2'), { online: false });
  await sandbox.drop('POST /ext/documents/users');
  await sandbox.drop(PUSH);
  jest.useFakeTimers();
  // The screen still says online, but the profile says otherwise, and the profile decides once it
  // can be read.
  void write(true);
  // One read of the profile and one push were dropped. A dropped push counts as a request too, so
  // two stand for the failed try and its repeat.
  expect(await findPushes(2)).toHaveLength(2);
});

test('pushes that waited for a line come in their order, and also once their member is back in the app', async () => {
  const told = async () => (await sandbox.requests(PUSH)).map(({ body }) => readRecord(body).message);
  await sandbox.drop(PUSH, { times: Infinity });
  void pushFor('First');
  void pushFor('Second');
  // The second push is held back while the first has not got through, which keeps them in order.
  await waitFor(async () => expect(await told()).toEqual(['First']));
  // Someone else uses the app in between. The pushes of ava wait until she is signed in again.
  await signInAs(sandbox, 'liam');
  await sandbox.restore();
  await signInAs(sandbox, 'ava');
  await resumeChatPushes();
  // The first 'First' is the dropped try. The other two are what the resume sent, in the order of
  // writing.
  expect(await told()).toEqual(['First', 'First', 'Second']);
  // Nothing is left to send, so a second resume must not repeat a push.
  await resumeChatPushes();
  expect(await told()).toHaveLength(3);
});

test('a group push goes to those who are away once there is a line, and a mention to whom it names', async () => {
  await documents.update(profilePath('2'), { online: true });
  await sandbox.drop('POST /ext/documents/users');
  jest.useFakeTimers();
  // Of the five members, 1 is the sender, 2 is online and 4 is excluded, so the general push is
  // left for 3. Member 5 is mentioned and gets a push with its own wording.
  void createGroupNotification({
    content: 'Hi',
    memberIds: ['1', '2', '3', '4', '5'],
    senderId: '1',
    senderName: 'Ava',
    title: 'Hikers',
    excludedIds: ['4'],
    mentionedIds: ['5'],
    roomId: 'r',
  });
  expect(await findPushes(2)).toEqual(
    expect.arrayContaining([
      expect.objectContaining({ recipients: ['3'], message: 'Ava: Hi', link: 'group/r' }),
      expect.objectContaining({ recipients: ['5'], message: 'Ava mentioned you' }),
    ]),
  );
});

test('a missing profile is asked for once', async () => {
  await documents.delete(profilePath('2'));
  expect(await checkUserIsActive('')).toBeNull();
  expect(await checkUserIsActive('2')).toEqual({ id: '2', uid: '2' });
  expect(await checkUserIsActive('2')).toMatchObject({ username: 'liam' });
  expect(await sandbox.requests('POST conversation/chat-profiles')).toHaveLength(1);
});

test('a watched profile does not pass to the next id', async () => {
  const { result, rerender } = await renderHook((id: string) => useFirebaseUser(id), { initialProps: '2' });
  await waitFor(() => expect(result.current.firebaseUser?.username).toBe('liam'));
  await act(() => rerender('9999'));
  // Checked right after the change of id: the profile of member 2 must not show for another peer,
  // even briefly.
  expect(result.current.firebaseUser).toBeUndefined();
});

test('what a group tells of its members carries the time of the server, as its messages do', async () => {
  const now = Date.now();
  // Both readings put the server an hour ahead of this phone.
  for (let answers = 1; answers <= 2; answers += 1) noteServerTime(now + HOUR_MS, now, now);
  const room = await newRoom(['1']);
  await addUserToChatRoom([{ id: '2' }], room.id, '1', 'Ava');
  const told = await documents.query({
    collection: COLLECTION.MESSAGES,
    where: [['roomId', '==', room.id]],
  });
  // Half an hour lies between the two clocks: a time from the phone falls below it and one from
  // the server above. The two results are for the creation and the added member.
  const times = told.map(({ data }) => Number(data.createdAt) > now + HOUR_MS / 2);
  expect(times).toEqual([true, true]);
});
