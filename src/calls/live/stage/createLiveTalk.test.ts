/*
 * Tests the live talk against a small fake room, from the member's draft to what goes out and from
 * raw messages to the stores. Each test gets its own talk through the set-up, which already
 * listens, so messages can be spoken at once.
 */
import { createStore } from '@/lib/createStore';
import type { MediaRoom, RoomMessage, RoomParticipant } from '@/platform/mediaRoom/MediaRoom';

import { createLiveTalk } from './createLiveTalk';

const person = (identity: string, details: Partial<RoomParticipant> = {}): RoomParticipant => ({
  identity,
  name: '',
  metadata: '',
  isLocal: false,
  isSpeaking: false,
  hasMicrophoneOn: false,
  ...details,
});

/** A room that keeps what is sent, and says what it is told to. */
function setUp() {
  // Does nothing until start hands over the talk's listener, so the talk has to be started before
  // anything is said.
  let hear: (message: RoomMessage) => void = () => {};
  const send = jest.fn(async (_topic: string, _text: string) => {});
  const room = {
    participants: createStore([]),
    send,
    onMessage(listener: typeof hear) {
      hear = listener;
      return () => {};
    },
  };
  const talk = createLiveTalk(room as unknown as MediaRoom, 'ava');
  talk.start();
  const say = (topic: string, message: unknown, sender?: RoomParticipant) =>
    hear({ topic, text: JSON.stringify(message), sender });
  return { talk, send, say };
}

// A blank draft returns before anything is stored or sent, and stays in the field. Emoji count as
// two units each, so the last text is cut to 2 + 99 × 2 = 200.
it('cuts what is sent, keeps the last 41, and takes back what did not go out', async () => {
  const { talk, send } = setUp();
  talk.draft.set('   ');
  await talk.submit();
  expect([talk.draft.get(), send.mock.calls]).toEqual(['   ', []]);

  for (let count = 0; count < 45; count++) {
    talk.draft.set(` ${count}${'😀'.repeat(125)} `);
    await talk.submit();
  }
  expect(talk.chat.get()).toHaveLength(41);
  const text = `44${'😀'.repeat(99)}`;
  expect(talk.chat.get().at(-1)).toMatchObject({ user: 'ava', text });
  expect(send).toHaveBeenLastCalledWith('', JSON.stringify({ user: 'ava', text }));

  send.mockRejectedValueOnce(new Error('muted'));
  talk.draft.set('Hello');
  // Submit clears the draft before it first waits, so "there" is typed into an empty field while
  // "Hello" is still on its way. The failure then puts the lost text in front of it.
  const sending = talk.submit();
  talk.draft.set('there');
  await expect(sending).rejects.toThrow('muted');
  expect([talk.chat.get().at(-1)?.text, talk.draft.get()]).toEqual([text, 'Hello there']);
});

// The claimed name "maya" wins only for the sender with neither a username nor a name. An unknown
// reaction becomes the heart, while an emoji that is no text is dropped.
it('believes the room about who speaks and gives, and ignores what is no text', () => {
  const { talk, say } = setUp();
  const liam = person('2', { name: 'Liam Carter', metadata: JSON.stringify({ username: 'liam' }) });
  for (const text of [7, ' ', null, { e: 1 }]) say('', { user: 'maya', text }, liam);
  say('', { user: 'maya', text: 'x'.repeat(300) }, liam);
  say('', { user: 'maya', text: 'Hi' }, person('9', { name: 'Nina' }));
  say('', { user: 'maya', text: 'Hi' }, person('9'));
  expect(talk.chat.get().map(({ user, text }) => [user, text.length])).toEqual([
    ['liam', 200],
    ['Nina', 2],
    ['maya', 2],
  ]);

  for (const e of ['🔥', '🍆', 5]) say('live', { t: 'react', e }, liam);
  expect(talk.hearts.get().map(({ emoji }) => emoji)).toEqual(['🔥', '❤️']);
  for (const e of ['🌹', {}]) say('live', { t: 'gift', e, name: 'Rose', quantity: 3, user: 'maya' }, liam);
  expect(talk.gifts.get()).toMatchObject([
    { emoji: '🌹', name: 'Rose', quantity: 3, from: { username: 'liam' } },
  ]);
});
