import { waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit';
import { Video } from 'react-native-compressor';

import type { ChatMessage } from '@/chat/core/ChatMessage';
import { removeRoom } from '@/chat/info/roomChoices';
import { createRoom } from '@/chat/room/createRoom';
import { notifyAccountChange } from '@/lib/accountChange';
import { HOUR_MS } from '@/lib/durations';
import { storage } from '@/platform/storage';
import { device } from '@/testing/device';
import { inHaste } from '@/testing/inHaste';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { toast } from '@/ui/toast';

import { outbox } from './outbox';
import { outgoing } from './outgoing';
import { sendComposed } from './sendComposed';

const sandbox = setUpSandbox();
/**
 * The sandbox's names for the two requests that sending makes, used both to hold them up and to
 * count them.
 */
const POST = 'POST conversation/:id/message';
const UPLOAD = 'PUT conversation/file-upload';

/** What the member finds in the room when they come to it. */
async function enter(roomId = '503') {
  // Kept jobs are taken up first, so that follow finds them when it lays their copies over the
  // history.
  await outbox.resume();
  const room = createRoom(roomId, '1', false);
  const leave = room.queue.follow();
  await room.history.refreshLatest();
  // A function and not a value, so that each call reads the room as it is by then.
  return { room, leave, looks: () => room.history.state.get().messages.map(lookOf) };
}
/**
 * A message saved by the server has no localStatus, so undefined as the second entry means
 * delivered.
 */
const lookOf = ({ content, localStatus }: ChatMessage) => [content, localStatus];

/** Nothing but the phone's storage outlives this. */
const restart = () => signInAs(sandbox, 'ava');

it('keeps what did not arrive for its room, also over a restart, and says so elsewhere', async () => {
  await signInAs(sandbox, 'ava');
  const first = await enter();
  const before = first.looks();
  // stall hands back a function that makes the request fail, unlike hold, whose function lets it
  // through.
  const lose = await sandbox.stall(POST);
  sendComposed(first.room, 'Three mugs', []);
  // Left before the failure, so the room is no longer there to show it and a toast has to.
  first.leave();
  await waitFor(async () => expect(await sandbox.requests(POST)).toHaveLength(1));
  // A word about something else takes nothing away from it.
  toast.show('Copied');
  await lose();
  await waitFor(() => expect(device.toasts).toEqual(['Copied', expect.stringContaining('was not sent')]));

  await restart();
  const second = await enter();
  // Lists run from newest to oldest, so the unsent copy stands before what was there already.
  expect(second.looks()).toEqual([['Three mugs', 'failed'], ...before]);
  expect((await enter('502')).looks()).not.toContainEqual(['Three mugs', 'failed']);
  // A copy's id is its client id, which is what retry expects.
  await outbox.retry(second.room.history.state.get().messages[0]!.id);
  expect(second.looks()).toEqual([['Three mugs', undefined], ...before]);
});

it('calls no message unsent that arrived without an answer after its writer had left the chat', async () => {
  await signInAs(sandbox, 'ava');
  const { room, leave } = await enter();
  // The server takes the message, but the answer gets lost.
  await sandbox.lose(POST);
  sendComposed(room, 'Three mugs', []);
  leave();
  // The copy goes although no answer came, so the message must have been recognized as delivered;
  // a failed one would stay.
  await waitFor(() => expect(outbox.copiesIn('503')).toEqual([]));
  expect(device.toasts).toEqual([]);
});

it('goes on after a restart with what was on its way, and nothing of it arrives twice', async () => {
  await signInAs(sandbox, 'ava');
  const { room } = await enter();
  // One of each kind is under way: a text that the server has without having answered, and a file
  // whose upload has not ended.
  await sandbox.holdAnswer(POST);
  await sandbox.hold(UPLOAD);
  sendComposed(room, 'Three mugs', []);
  room.queue.enqueue(
    outgoing.document({ uri: device.files.add('a.pdf'), name: 'a.pdf', mimeType: 'application/pdf' }),
  );
  await waitFor(async () => expect(await sandbox.requests(UPLOAD)).toHaveLength(1));

  await signInAs(sandbox, 'sofia');
  await outbox.resume();
  // The outbox belongs to an account, so another member at the same phone sees nothing of it.
  expect(outbox.copiesIn('503')).toEqual([]);
  await restart();
  await outbox.resume();
  await waitFor(() => expect(outbox.copiesIn('503')).toEqual([]));
  await sandbox.restore();
  const { looks } = await enter();
  // Four are the messages that the room had before and the two sent here, each of them once.
  expect(looks()).toHaveLength(4);
  // Copies under one client id would be one in this room alone.
  expect(await sandbox.countRecords('Three mugs')).toBe(1);
});

it('sends nothing twice that the server still works on when its member is back from another account', async () => {
  await signInAs(sandbox, 'ava');
  const { room } = await enter();
  // Keeps the request open across both changes of account, so the message is neither delivered nor
  // failed when the outbox resumes.
  const release = await sandbox.hold(POST);
  sendComposed(room, 'Three mugs', []);
  await waitFor(async () => expect(await sandbox.requests(POST)).toHaveLength(1));
  await signInAs(sandbox, 'sofia');
  await restart();
  await outbox.resume();
  // Time for a second request to go out wrongly while the first is still open.
  await delay(100);
  await release();
  await waitFor(() => expect(outbox.copiesIn('503')).toEqual([]));
  expect(await sandbox.countRecords('Three mugs')).toBe(1);
});

/** The app ends while "Three mugs" is under way, and starts again. Answers what has it arrive after all. */
async function restartWhileSending(postedAt: number) {
  await signInAs(sandbox, 'ava');
  const { room } = await enter();
  const cut = await sandbox.stall(POST);
  sendComposed(room, 'Three mugs', []);
  await waitFor(async () => expect(await sandbox.requests(POST)).toHaveLength(1));
  // Another run of the app knows nothing of the id.
  const key = (await storage.getAllKeys()).find((name) => name.startsWith('chatOutbox/'))!;
  const { id } = outbox.copiesIn('503')[0]!;
  // Contains the time, so that two calls with different times use different ids.
  const clientId = `earlier${postedAt}`;
  // Read while the job is still under way, so the snapshot holds the state in which the app would
  // have ended. Replacing each occurrence keeps the job's key and its copy in agreement.
  const stored = (await storage.getItem(key))!.replaceAll(id, clientId);
  await cut();
  // The failure has to be through before the snapshot is put back, or this run could still write
  // over it.
  await waitFor(() => expect(outbox.copiesIn('503')).toMatchObject([{ localStatus: 'failed' }]));
  // Sets how long ago the message seems to have gone out, which is what the callers vary.
  await storage.setItem(key, stored.replace(/"postedAt":\d+/, `"postedAt":${postedAt}`));
  await restart();
  await outbox.resume();
  const message = { content: 'Three mugs', mediaType: 'Text', clientId };
  // Posts under the same client id, as if the server had only now finished the first request. The
  // caller decides when.
  return () => sandbox.actAs('ava', 'POST', '/api/conversation/503/message', message);
}

it('sends nothing twice that a slow server still works on when the app is back', async () => {
  // Posted 29 seconds ago, so the first request may still be under way at the server.
  const arrive = await restartWhileSending(Date.now() - 29_000);
  // The resumed outbox gets time to look for the message before it is there.
  await delay(200);
  await arrive();
  await waitFor(() => expect(outbox.copiesIn('503')).toEqual([]));
  expect(await sandbox.countRecords('Three mugs')).toBe(1);
});

it('sends no position as the current one that is hours old, and on a retry the one where its member is', async () => {
  await signInAs(sandbox, 'ava');
  const clientId = 'earlier';
  const { body, local } = outgoing.location({ lat: 45.4642, lng: 9.19 });
  const copy = { id: clientId, clientId, conversationId: '503', senderId: '1', content: '', ...local };
  // No locatedAt is given, so the position's age counts from the copy's createdAt. Three hours are
  // far more than the five minutes for which a position holds.
  outbox.add(clientId, {
    roomId: '503',
    body: { ...body, content: '' },
    copy: { ...copy, createdAt: new Date(Date.now() - 3 * HOUR_MS).toISOString(), localStatus: 'sending' },
  });
  await waitFor(() => expect(device.toasts).toEqual([expect.stringContaining('was not sent')]));

  // The phone finds no position now, so the retry has nothing to replace the old one with and must
  // not post.
  device.location.moveTo(null);
  await outbox.retry(clientId);
  expect(device.toasts).toContainEqual(expect.stringContaining("Couldn't get your location"));
  expect(await sandbox.requests(POST)).toEqual([]);

  device.location.moveTo({ latitude: 45.6, longitude: 9.5 });
  await outbox.retry(clientId);
  // The first request of all, with the new latitude 45.6 in place of 45.4642.
  expect(await sandbox.requests(POST)).toMatchObject([{ body: { meta: { location: { lat: 45.6 } } } }]);
  expect(outbox.copiesIn('503')).toEqual([]);
});

it('keeps nothing waiting behind a message that had arrived when the app ended', async () => {
  // Unlike in the test of the slow server, the message arrives before anything in the room is
  // looked at.
  const arrive = await restartWhileSending(Date.now());
  await arrive();
  const { room } = await enter();
  sendComposed(room, 'And a bowl', []);
  // Waits longer than the usual second, because the second text may go only once the first is
  // settled.
  await waitFor(() => expect(outbox.copiesIn('503')).toEqual([]), { timeout: 10_000 });
});

it('sends nothing that is deleted while a second try still looks for the first, and goes on', async () => {
  await signInAs(sandbox, 'ava');
  const { room } = await enter();
  const cut = await sandbox.stall(POST);
  await inHaste(async () => {
    sendComposed(room, 'Three mugs', []);
    // The message counts as failed while its request still hangs, since cut is called only
    // afterwards.
    await waitFor(() => expect(outbox.copiesIn('503')).toMatchObject([{ localStatus: 'failed' }]));
  });
  await cut();
  const { id } = outbox.copiesIn('503')[0]!;
  // Not awaited, because the message has to be discarded in the middle of this second try.
  void outbox.retry(id);
  await delay(200);
  outbox.discard(id);
  sendComposed(room, 'And a bowl', []);
  await waitFor(() => expect(outbox.copiesIn('503')).toEqual([]), { timeout: 4500 });
  // "Three mugs" stands there once, for the first try, so the retry posted nothing after the
  // discard. The text behind it still went out.
  expect(await sandbox.requests(POST)).toMatchObject([
    { body: { content: 'Three mugs' } },
    { body: { content: 'And a bowl' } },
  ]);
}, 10_000);

it('calls nothing failed that is sent again for a member who signed out and in', async () => {
  await signInAs(sandbox, 'ava');
  const { room } = await enter();
  const cut = await sandbox.stall(POST);
  sendComposed(room, 'Three mugs', []);
  await waitFor(async () => expect(await sandbox.requests(POST)).toHaveLength(1));
  await restart();
  await outbox.resume();
  const release = await sandbox.hold(POST);
  // Ends the request from before the restart only now, when the same message is already being sent
  // again. That late failure must not touch the new try.
  await cut();
  await waitFor(async () => expect(await sandbox.requests(POST)).toHaveLength(2));
  // The old failure left no trace: the copy is still being sent and no toast has come up.
  expect([outbox.copiesIn('503'), device.toasts]).toMatchObject([[{ localStatus: 'sending' }], []]);
  await release();
  await waitFor(() => expect(outbox.copiesIn('503')).toEqual([]));
});

it('goes on with a file whose line the phone cut behind another app', async () => {
  await signInAs(sandbox, 'ava');
  const { room } = await enter();
  const cut = await sandbox.stall(UPLOAD);
  room.queue.enqueue(
    outgoing.document({ uri: device.files.add('a.pdf'), name: 'a.pdf', mimeType: 'application/pdf' }),
  );
  await waitFor(async () => expect(await sandbox.requests(UPLOAD)).toHaveLength(1));
  // It would soon cut the line with the display off, too.
  expect(device.room.awake).toHaveLength(1);
  // Has to come before the cut: a failure counts as the phone's doing only if the app was seen
  // behind others during the request.
  device.app.setState('background');
  await cut();
  // Long enough for the failure to be noticed, so that "sending" below means that it was held
  // back.
  await delay(100);
  expect(outbox.copiesIn('503')).toMatchObject([{ localStatus: 'sending' }]);
  device.app.setState('active');
  await waitFor(() => expect(outbox.copiesIn('503')).toEqual([]));
  // The display is let go again once nothing is left to send.
  expect([device.toasts, device.room.awake]).toEqual([[], []]);
});

it('keeps the order of texts when the phone cuts the line of the first behind another app', async () => {
  await signInAs(sandbox, 'ava');
  const { room } = await enter();
  const cut = await sandbox.stall(POST);
  for (const text of ['one', 'two']) sendComposed(room, text, []);
  // One request for two texts: the second waits for the first even before the line is cut.
  await waitFor(async () => expect(await sandbox.requests(POST)).toHaveLength(1));
  device.app.setState('background');
  await cut();
  await delay(100);
  device.app.setState('active');
  await waitFor(() => expect(outbox.copiesIn('503')).toEqual([]));
  await restart();
  // Read after a restart, so the order is the server's. The newest stands first, hence "two"
  // before "one".
  expect((await enter()).looks().slice(0, 2)).toEqual(['two', 'one'].map((text) => [text, undefined]));
});

it('sends texts in the order in which they were written, however slow the first is', async () => {
  await signInAs(sandbox, 'ava');
  const { room } = await enter();
  const release = await sandbox.hold(POST);
  for (const text of ['one', 'two', 'three']) sendComposed(room, text, []);
  // Three texts are waiting, but only the first has been posted.
  await waitFor(async () => expect(await sandbox.requests(POST)).toHaveLength(1));
  await release();
  await waitFor(() => expect(outbox.copiesIn('503')).toEqual([]));
  await restart();
  expect((await enter()).looks().slice(0, 3)).toEqual(
    ['three', 'two', 'one'].map((text) => [text, undefined]),
  );
});

it('leaves the line free for all else while many files go out', async () => {
  await signInAs(sandbox, 'ava');
  const { room } = await enter();
  // Each of the ten uploads is held, so those that have begun stay open and can be counted.
  const release = await sandbox.hold(UPLOAD, { times: 10 });
  const names = Array.from({ length: 10 }, (_, index) => `${index}.jpg`);
  room.tray.addPending(
    names.map((fileName) => ({
      path: device.files.add(fileName),
      type: 'image/jpeg',
      fileName,
      isVideo: false,
    })),
  );
  sendComposed(room, '', []);
  // Gives as many uploads as are allowed at once the time to begin.
  await delay(500);
  const atOnce = (await sandbox.requests(UPLOAD)).length;
  await release();
  await waitFor(() => expect(outbox.copiesIn('503')).toEqual([]));
  expect(await sandbox.requests(UPLOAD)).toHaveLength(10);
  // They share the line with all else.
  expect(atOnce).toBeLessThan(5);
});

it('sends a voice message while films are still made smaller, and another film once they are thrown away', async () => {
  await signInAs(sandbox, 'ava');
  const { room } = await enter();
  // A promise that never settles, so each film that has to be compressed stays in the works until
  // it is discarded.
  jest.spyOn(Video, 'compress').mockReturnValue(new Promise(() => {}));
  // The size is real: 21 megabytes make a file of 22,020,096 bytes.
  const filmOf = (megabytes: number) => ({
    path: device.files.add('film.mp4', new Uint8Array(megabytes * 1024 * 1024)),
    type: 'video/mp4',
    fileName: 'film.mp4',
    isVideo: true,
  });
  room.tray.addPending([21, 22, 23].map(filmOf));
  sendComposed(room, '', []);
  room.queue.enqueue(outgoing.voice({ uri: device.files.add('a.m4a'), durationMs: 2000, waveform: [] }));
  // Of the three films and the voice message only three copies are left, so the voice message has
  // overtaken the films.
  await waitFor(() => expect(outbox.copiesIn('503')).toHaveLength(3));

  for (const { id } of outbox.copiesIn('503')) outbox.discard(id);
  // Compression still never ends, so this small film must get through without waiting for it, and
  // the discarded ones must no longer block the way.
  room.tray.addPending([filmOf(1)]);
  sendComposed(room, '', []);
  await waitFor(() => expect(outbox.copiesIn('503')).toEqual([]));
});

it('sends photos that were picked together in their order, however slow the first is', async () => {
  await signInAs(sandbox, 'ava');
  const { room } = await enter();
  // Holds the first upload alone; the second photo's goes through.
  const release = await sandbox.hold(UPLOAD, { times: 1 });
  for (const fileName of ['a.jpg', 'b.jpg'])
    room.tray.addPending([
      { path: device.files.add(fileName), type: 'image/jpeg', fileName, isVideo: false },
    ]);
  sendComposed(room, 'Both mugs', []);
  // The second photo is uploaded while the first still hangs, so it is only the messages that wait
  // for their turn.
  await waitFor(async () => expect(await sandbox.countRecords('b.jpg')).toBe(1));
  await release();
  await waitFor(() => expect(outbox.copiesIn('503')).toEqual([]));
  await restart();
  // Newest first: the second photo has no text and stands before the first, which carries "Both
  // mugs".
  expect((await enter()).looks().slice(0, 2)).toEqual([
    ['', undefined],
    ['Both mugs', undefined],
  ]);
});

it('keeps a half-written text and what it answers over a restart, for its member alone', async () => {
  await signInAs(sandbox, 'ava');
  const { room } = await enter();
  const [message] = room.history.state.get().messages;
  room.draft.text.set('Two mugs and');
  room.draft.subject.set({ mode: 'reply', message: message! });

  await signInAs(sandbox, 'sofia');
  // A draft of the same room for another member, kept subscribed while the first member comes
  // back.
  const hers = createRoom('503', '2', false).draft;
  const stop = hers.text.subscribe(() => undefined);
  await signInAs(sandbox, 'ava');
  const mine = createRoom('503', '1', false).draft;
  mine.text.subscribe(() => undefined);
  // The text is not there at once after the restart, so it has to be waited for.
  await waitFor(() => expect(mine.text.get()).toBe('Two mugs and'));
  expect(mine.subject.get()?.message.id).toBe(message!.id);
  stop();
});

it('keeps the photos of a half-written message while its member looks elsewhere, also at another account', async () => {
  await signInAs(sandbox, 'ava');
  const photo = { path: device.files.add('a.jpg'), type: 'image/jpeg', fileName: 'a.jpg', isVideo: false };
  createRoom('503', '1', false).tray.addPending([photo]);
  notifyAccountChange();
  // The same room under another member's id has a tray of its own.
  expect(createRoom('503', '2', false).tray.state.get().items).toEqual([]);
  const { tray } = createRoom('503', '1', false);
  // A new room object finds the photo again, so the tray is not bound to the object that filled
  // it.
  expect(tray.state.get().items).toEqual([photo]);
  tray.clear();
  expect(createRoom('502', '1', false).tray.state.get().items).toEqual([]);
});

it('lets nothing that was not sent yet come back with a chat that its member has deleted', async () => {
  await signInAs(sandbox, 'ava');
  const { room } = await enter();
  await sandbox.fail(POST);
  sendComposed(room, 'Two mugs', []);
  await waitFor(() => expect(outbox.copiesIn('503')).toMatchObject([{ localStatus: 'failed' }]));
  const release = await sandbox.hold(POST);
  sendComposed(room, 'Three mugs', []);
  // The second request is the held one, so the removal meets one message that failed and one still
  // on its way.
  await waitFor(async () => expect(await sandbox.requests(POST)).toHaveLength(2));

  // It takes longer than the removal waits.
  jest.spyOn(outbox, 'whenStill').mockRejectedValueOnce(new Error('Timeout'));
  await removeRoom('503', false);
  expect(outbox.copiesIn('503')).toEqual([]);
  // Lets the message arrive after its chat was removed. Its client id is among the discards by
  // then, so it is deleted on turning up, which the request below shows.
  await release();
  await waitFor(async () =>
    expect(await sandbox.requests('DELETE conversation/:id/message/:messageId')).toHaveLength(1),
  );
});

it('forgets the text and photos that waited in a deleted chat, but none that were added since', async () => {
  await signInAs(sandbox, 'ava');
  const { draft, tray } = (await enter()).room;
  const photoOf = (fileName: string) => ({ path: fileName, type: 'image/jpeg', fileName, isVideo: false });
  draft.text.set('Two mugs');
  tray.addPending([photoOf('a.jpg')]);

  // Holds the removal open, so that the text and a photo can be added while it runs.
  const release = await sandbox.hold('DELETE conversation/:id');
  const removal = removeRoom('503', false);
  await waitFor(async () => expect(await sandbox.requests('DELETE conversation/:id')).toHaveLength(1));
  draft.text.set('Two mugs, after all');
  tray.addPending([photoOf('b.jpg')]);
  await release();
  await removal;
  // The text changed after the removal had begun, so the new one stays. Of the photos only the one
  // from before is gone.
  expect(draft.text.get()).toBe('Two mugs, after all');
  expect(tray.state.get().items).toEqual([photoOf('b.jpg')]);

  // Nothing changes during this second removal, so it takes both.
  await removeRoom('503', false);
  expect(draft.text.get()).toBe('');
  expect(tray.state.get().items).toEqual([]);
});

// Leaving a group adds a notice that becomes its newest message. Giving up a direct chat adds
// none, so the last words come first there.
it.each([
  { chat: 'group', roomId: '511', leaves: true, reader: 'amara', after: ['LEAVE:1'] },
  { chat: 'direct chat', roomId: '503', leaves: false, reader: 'sofia', after: [] },
])(
  'delivers the last words of a member who gives up a $chat right after them on a slow line',
  async (gone) => {
    await signInAs(sandbox, 'ava');
    const { room } = await enter(gone.roomId);
    const release = await sandbox.hold(POST);
    sendComposed(room, 'Bye!', []);
    sendComposed(room, 'Noah has the keys', []);
    // Not awaited yet: the removal has to wait for both texts, and the first of them is still
    // held.
    const leaving = removeRoom(gone.roomId, gone.leaves);
    await waitFor(async () => expect(await sandbox.requests(POST)).toHaveLength(1));
    await release();
    await leaving;
    const path = `/api/conversation/${gone.roomId}/message`;
    // Read as the other member, since the writer has given up the chat.
    const { data } = await sandbox.actAs<{ data: { list: ChatMessage[] } }>(gone.reader, 'GET', path);
    const words = [...gone.after, 'Noah has the keys', 'Bye!'];
    expect(data.list.map(({ content }) => content).slice(0, words.length)).toEqual(words);
  },
);

it('says why a text is refused', async () => {
  await signInAs(sandbox, 'ava');
  const { room } = await enter();
  // 4001 characters are enough to be refused, and the toast has to carry the reason and not only
  // that sending failed.
  sendComposed(room, 'x'.repeat(4001), []);
  await waitFor(() => expect(device.toasts).toEqual([expect.stringContaining('Message is too long')]));
});
