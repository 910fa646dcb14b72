/*
 * Drives the talk through a fake room, whose participants the tests change and whose messages they
 * speak themselves. What the talk sends ends in a mock, so the tests can count it or let it fail.
 */
import { createStore } from '@/lib/createStore';
import type { MediaRoom, RoomMessage, RoomParticipant } from '@/platform/mediaRoom/MediaRoom';

import { createMeetTalk } from './createMeetTalk';

/**
 * The local person is the one called 'me'. The host's right sits in the metadata as JSON, as it
 * does for a real participant.
 */
const person = (identity: string, admin = false): RoomParticipant => ({
  identity,
  name: identity,
  metadata: JSON.stringify({ admin }),
  isLocal: identity === 'me',
  isSpeaking: false,
  hasMicrophoneOn: false,
});

/** A room that keeps what is sent, and says what it is told to. */
function setUp() {
  const participants = createStore([person('me'), person('liam'), person('host', true)]);
  let hear: (message: RoomMessage) => void = () => {};
  const send = jest.fn(async () => {});
  const room = {
    participants,
    send,
    onMessage(listener: typeof hear) {
      hear = listener;
      return () => {};
    },
  };
  const talk = createMeetTalk(room as unknown as MediaRoom);
  talk.start();
  // Without a third argument nobody is found and the sender is undefined, which is how a message
  // from the service looks.
  const say = (topic: string, message: object, from?: string) =>
    hear({
      topic,
      text: JSON.stringify(message),
      sender: participants.get().find(({ identity }) => identity === from),
    });
  return { talk, participants, send, say };
}

it('takes a message that did not go out back into the field, before what was typed since', async () => {
  const { talk, send } = setUp();
  send.mockRejectedValueOnce(new Error('offline'));
  talk.draft.set(' Hello ');
  const sending = talk.submitChat();
  // The entry is there before the sending has been awaited, since submitChat appends it before its
  // first pause.
  expect(talk.chat.get()).toMatchObject([{ text: 'Hello', me: true }]);
  talk.draft.set('there');
  await expect(sending).rejects.toThrow('offline');
  expect([talk.chat.get(), talk.draft.get()]).toEqual([[], 'Hello\nthere']);
});

it('keeps within its bounds, and ignores what is no text', () => {
  const { talk, say } = setUp();
  // Of the 210 messages the first ten, 0 to 9, fall out of the list of 200. Each text is cut from
  // 3000 characters to 2000, and the unread count stops at 99.
  for (let id = 0; id < 210; id++) say('cq-meet-chat', { t: 'chat', id, text: 'x'.repeat(3000) }, 'liam');
  for (const text of [7, '  ', null, { e: 1 }]) say('cq-meet-chat', { t: 'chat', id: 'bad', text }, 'liam');
  expect(talk.chat.get()).toHaveLength(200);
  expect(talk.chat.get().at(-1)).toMatchObject({ id: 'liam-209', text: 'x'.repeat(2000) });
  expect(talk.unread.get()).toBe(99);

  for (let count = 0; count < 10; count++) say('meet', { t: 'react', e: '👏' }, 'liam');
  say('meet', { t: 'react', e: { toString: 1 } }, 'liam');
  say('meet', { t: 'react', e: '👏' });
  // Ten reactions take the ids 1 to 10, and the first makes room for the tenth. The one without a
  // readable emoji and the one without a sender took no id, or the list would go on to 12.
  expect(talk.reactions.get().map(({ id }) => id)).toEqual([2, 3, 4, 5, 6, 7, 8, 9, 10]);
});

it('counts the hands of those who are there, and heeds only hosts and the service', () => {
  const { talk, say, participants } = setUp();
  const onFloorInvite = jest.fn();
  talk.onFloorInvite(onFloorInvite);
  say('meet', { t: 'hand', up: true }, 'liam');
  talk.toggleHand();
  expect([...talk.hands.get()]).toEqual(['liam', 'me']);
  // Liam leaves with his hand up, and it goes with him.
  participants.set([person('me')]);
  expect([...talk.hands.get()]).toEqual(['me']);

  participants.set([person('me'), person('liam'), person('host', true)]);
  for (const sender of ['liam', 'host', undefined]) say('cq-meet-mod', { t: 'unmute-invite' }, sender);
  // Liam is no host, so his invitation is ignored; the host's and the service's make two.
  expect(onFloorInvite).toHaveBeenCalledTimes(2);
});

it('takes a hand down that nobody has seen, and shows one that is up to whoever comes', async () => {
  const { talk, send, participants } = setUp();
  send.mockRejectedValueOnce(new Error('offline'));
  talk.toggleHand();
  // The rejection is handled in a microtask, so one turn is enough for the hand to come down.
  await Promise.resolve();
  expect([...talk.hands.get()]).toEqual([]);
  talk.toggleHand();
  participants.update((people) => [...people, person('maya')]);
  // The failed hand, the second hand and its repeat for Maya make three.
  expect(send).toHaveBeenCalledTimes(3);
  participants.set([person('me')]);
  // When people only leave there is no newcomer, so the hand is not sent again.
  expect(send).toHaveBeenCalledTimes(3);
});
