/*
 * Runs the chat calls against a sandboxed server: messages, reactions, polls, uploads, scheduled
 * messages, invites and group rights. Every test begins signed in as ava, and some switch to
 * another member to see the other side of what she did. Many break the connection on purpose and
 * then check that an action was neither doubled nor wrongly reported as done. The tables check how
 * names and error codes are turned into text.
 */
import { blockErrorText } from '@/chat/embed/blockErrorText';
import { fetchPrivateRoom, fetchRooms } from '@/chat/embed/roomsApi';
import { messageChoices, messageKey, NO_EMOJI, readMessage } from '@/chat/room/actions/messageChoices';
import { Chat } from '@/core/api/Chat';
import { getStrings } from '@/i18n/useStrings';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import {
  closePoll,
  deleteChatMessage,
  openViewOnce,
  reactToMessage,
  sendChatMessage,
  votePoll,
} from './chatApi';
import { chatFeatureError, chatPermError, errCode } from './chatErrors';
import { uploadChatMedia, uploadFile } from './chatUploads';
import { getFilename } from './getFilename';
import { getGroupInvite, joinInvite } from './groupInvites';
import { groupPerms } from './groupPerms';
import { newClientId } from './newClientId';
import { scheduledApi } from './scheduledApi';

const sandbox = setUpSandbox();
/**
 * The private room that ava shares with liam.
 */
const WITH_LIAM = '501';
/**
 * A group that ava owns, so she may set its rules and name its admins.
 */
const OWN_GROUP = '510';

/**
 * Each call makes a new client id, so a test that sends the same message again has to reuse the
 * body.
 */
const text = (content: string) => ({ content, mediaType: 'Text', clientId: newClientId() });
/**
 * Turns a rejection into a value to inspect. A call that succeeds against expectation gives a
 * plain string, which carries no error code and so fails the check.
 */
const failureOf = (call: Promise<unknown>) =>
  call.then(
    () => 'no failure',
    (error: unknown) => error,
  );

beforeEach(() => signInAs(sandbox, 'ava'));

test('a message sent twice is saved once, and an answer without one is a failure', async () => {
  const body = text('Hello');
  const saved = await sendChatMessage(WITH_LIAM, body);
  expect(saved).toMatchObject({ ...body, conversationId: WITH_LIAM, senderId: '1' });
  // The repeated client id leads to the message saved before.
  expect((await sendChatMessage(WITH_LIAM, body)).id).toBe(saved.id);

  // An answer that succeeds but holds no message must not pass for a sent one.
  await sandbox.answer('POST conversation/:id/message', { data: {} });
  await expect(sendChatMessage(WITH_LIAM, text('Lost'))).rejects.toThrow('no message');
});

test('a message and a reaction without an answer are found behind all that was said since', async () => {
  const body = text('The salad is mine');
  await sandbox.lose('POST conversation/:id/message');
  // With the lookup failing too, the first call cannot learn that its message was saved, so it
  // rejects.
  await sandbox.fail('GET conversation/:id/message');
  await expect(sendChatMessage(WITH_LIAM, body)).rejects.toThrow();
  // Puts 41 newer messages in front of the saved one, so a glance at the newest few would miss it.
  for (let count = 0; count < 41; count++)
    await sandbox.actAs('liam', 'POST', `/api/conversation/${WITH_LIAM}/message`, text('Ha'));
  const { id } = await sendChatMessage(WITH_LIAM, body);
  // One record shows that the second call found the saved message instead of adding another.
  expect(await sandbox.countRecords(body.content)).toBe(1);

  const key = messageKey(WITH_LIAM, id);
  // The answer is lost again, yet the choice must resolve and the reaction must stand once, under
  // the user id 1.
  await sandbox.lose('PUT conversation/:id/message/:messageId/reaction');
  await messageChoices.emoji.choose(key, '👍', { shown: NO_EMOJI });
  expect((await readMessage(key))?.reactions).toEqual({ 1: '👍' });
});

test('an id cannot steer a request to another path', async () => {
  // Put into the path as it is, this id would end it at "501/pin" and turn the rest into a query.
  // Only the place where the request arrives matters here, so its failure is ignored.
  await failureOf(reactToMessage('501/pin?', '1', '👍'));
  expect(await sandbox.requests('PUT conversation/:id/pin')).toEqual([]);
  // Escaping cannot help with "..", which would climb one level in the path, so it is refused
  // outright.
  await expect(reactToMessage(WITH_LIAM, '..', '👍')).rejects.toThrow('cannot be part of a path');
});

test('a closed poll takes no vote', async () => {
  const { id } = await sendChatMessage(WITH_LIAM, {
    ...text('Tea?'),
    mediaType: 'POLL',
    meta: { poll: { question: 'Tea?', options: ['Yes', 'No'] } },
  });
  // Votes are indexes: `[1]` chooses "No", so the counts become 0 and 1.
  expect(await votePoll(WITH_LIAM, id, [1])).toMatchObject({ counts: [0, 1], myVotes: [1], closed: false });
  await closePoll(WITH_LIAM, id);
  expect(chatFeatureError(await failureOf(votePoll(WITH_LIAM, id, [0])), getStrings())).toBe(
    'This poll is closed',
  );
});

test('a vote, the end of a poll and a deletion hold whose answer got lost', async () => {
  const { id } = await sendChatMessage(WITH_LIAM, {
    ...text('Tea?'),
    mediaType: 'POLL',
    meta: { poll: { question: 'Tea?', options: ['Yes', 'No'] } },
  });
  // Each of these three calls loses its answer and must still resolve with the state that was
  // reached.
  await sandbox.lose('POST conversation/:id/message/:messageId/poll/vote');
  expect(await votePoll(WITH_LIAM, id, [1])).toMatchObject({ counts: [0, 1], myVotes: [1] });
  await sandbox.lose('POST conversation/:id/message/:messageId/poll/close');
  expect(await closePoll(WITH_LIAM, id)).toMatchObject({ closed: true });
  await sandbox.lose('DELETE conversation/:id/message/:messageId');
  await deleteChatMessage(WITH_LIAM, id, 'all');
  // Here the deletion has to reject, because it must not look done when it could not be confirmed.
  await sandbox.drop('DELETE conversation/:id/message/:messageId', { times: 2 });
  await expect(deleteChatMessage(WITH_LIAM, '9018', 'all')).rejects.toThrow();
});

test('an uploaded view-once photo opens once', async () => {
  const { url } = await uploadChatMedia({
    path: device.files.add('photo'),
    type: 'image/jpeg',
    fileName: 'a.jpg',
    mediaType: 'IMAGE',
  });
  // The address from the upload travels in `file`, while `viewOnce` in the meta limits the
  // opening.
  const { id } = await sendChatMessage(WITH_LIAM, {
    ...text(''),
    mediaType: 'Image',
    file: url,
    meta: { viewOnce: true },
  });
  // The receiver opens it: the first time yields the file, the second only an error code.
  await signInAs(sandbox, 'liam');
  expect((await openViewOnce(WITH_LIAM, id)).file).toBe(url);
  expect(errCode(await failureOf(openViewOnce(WITH_LIAM, id)))).toBe('VIEW_ONCE_ALREADY_OPENED');
});

// The second address is encoded twice: one decoding turns "%2520" into "%20", another turns that
// into a space. In the third, the bare "%" is no valid escape, so the name must come back as it
// stands.
test.each([
  ['https://files.example/7/Weekend%20plan.pdf', 'Weekend plan.pdf'],
  // From a phone, whose upload encodes the name before the server does.
  ['https://files.example/7/%25D0%25B0%2520100%2525.pdf', 'а 100%.pdf'],
  ['file:///cache/100%.pdf', '100%.pdf'],
  [null, ''],
])('the document at %s is called "%s"', (address, name) => {
  expect(getFilename(address)).toBe(name);
});

test('two hosted uploads in one millisecond get two names', async () => {
  const file = { uri: device.files.add('photo'), type: 'image/jpeg' };
  const upload = () => new Promise((onSuccess, onError) => uploadFile({ file, onSuccess, onError }));
  // Both uploads start at the same frozen time, so names built from the clock alone would collide.
  // It is restored before the uploads are awaited, so the rest of their work runs on real time.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(1);
  const uploads = [upload(), upload()];
  clock.mockRestore();
  expect(new Set(await Promise.all(uploads)).size).toBe(2);
});

test('a scheduled message waits until it is sent', async () => {
  // Five minutes ahead, so the entry is still pending when it is listed.
  await scheduledApi.create(WITH_LIAM, {
    ...text('Later'),
    sendAt: new Date(Date.now() + 300_000).toISOString(),
  });
  const [entry] = await scheduledApi.list(WITH_LIAM);
  expect(entry).toMatchObject({ status: 'pending', payload: { content: 'Later' } });
  expect(await scheduledApi.sendNow(WITH_LIAM, entry?.id ?? '')).toEqual({ status: 'sent' });
  // A sent entry stays in the list with its new status.
  expect(await scheduledApi.list(WITH_LIAM)).toMatchObject([{ status: 'sent' }]);
});

test('a member joins by link, and is held to the rules of the group', async () => {
  const link = await getGroupInvite(OWN_GROUP);
  await groupPerms.set(OWN_GROUP, { permissions: { adminsOnly: true } });
  // Without a code there is nothing to build a link from, so the call must reject.
  await sandbox.answer('POST conversation/:id/invite', { data: {} });
  await expect(getGroupInvite(OWN_GROUP)).rejects.toThrow('no invite code');

  await signInAs(sandbox, 'hana');
  // The code is what follows "/join/" in the link.
  expect(await joinInvite(link.split('/join/')[1] ?? '')).toEqual({ conversationId: OWN_GROUP });
  // Only `adminsOnly` was set, so media stay allowed. As hana is no admin, her message below is
  // refused.
  expect(await groupPerms.info(OWN_GROUP)).toMatchObject({
    permissions: { adminsOnly: true, sendMedia: true },
    me: { isAdmin: false },
  });
  expect(errCode(await failureOf(sendChatMessage(OWN_GROUP, text('Hi'))))).toBe('CHAT_ADMINS_ONLY');
});

test('a protected minor gets no room, and a deleted chat leaves the list', async () => {
  expect(blockErrorText(await failureOf(fetchPrivateRoom('23')), getStrings())).toContain(
    'belongs to a minor',
  );
  // Once the room is deleted, liam is missing from the top of the private list.
  await Chat.DeleteChatRoom(WITH_LIAM);
  const { list } = await fetchRooms({ isArchived: false, type: 'PRIVATE' }, 50);
  expect(list.map(({ otherUser }) => otherUser?.username).slice(0, 2)).toEqual(['maya', 'sofia']);
});

// A wait that is no number reads as 0 rather than NaN. "constructor" exists on every plain object,
// so a careless lookup would find a function instead of no text.
test.each([
  ['CHAT_SLOW_MODE:30', 'Slow mode: you can write again in 30 s'],
  ['CHAT_SLOW_MODE:soon', 'Slow mode: you can write again in 0 s'],
  ['STORE_OWN', "This is your store: you can't write to yourself."],
  ['constructor', null],
])('the code %s reads %p', (code, expected) => {
  expect(chatPermError(code, getStrings())).toBe(expected);
});

// The code may sit in a list under `message`, behind a general `error`. A mute is a refusal too,
// but not a block, so it gives null.
test.each([
  [{ error: 'Forbidden', message: ['CHAT_BLOCKED'] }, "You can't message this account"],
  [{ error: 'CHAT_MUTED' }, null],
])('the refusal %j blocks with %p', (data, expected) => {
  expect(blockErrorText({ response: { status: 403, data } }, getStrings())).toBe(expected);
});

test('a group takes its whole new membership, and its owner names admins', async () => {
  // `userIds` is the full membership, not an addition to it.
  await Chat.UpdateGroupChat(OWN_GROUP, { name: 'Hut crew', userIds: ['1', '2', '3'] });
  await Chat.ToggleGroupAdmin(OWN_GROUP, { userId: '3' });
  expect((await groupPerms.members(OWN_GROUP)).items.map(({ id }) => id)).toEqual(['1', '2', '3']);

  await signInAs(sandbox, 'sofia');
  expect((await groupPerms.info(OWN_GROUP)).me.isAdmin).toBe(true);
  // Being an admin is not enough here: a list without member 1 would remove the owner, and the
  // server refuses that.
  expect(errCode(await failureOf(Chat.UpdateGroupChat(OWN_GROUP, { userIds: ['3'] })))).toBe(
    'CHAT_NOT_ON_OWNER',
  );
});
