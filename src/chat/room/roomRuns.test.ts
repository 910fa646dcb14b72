/*
 * Plays random mixes of room actions and network faults against a sandbox server, then checks that
 * the phone lists what the server holds. `run` clears all state, opens a phone with `openPhone`,
 * applies the events in order, calls `settle` and only then compares. The steps share the current
 * room, which leaving and coming back replaces, and a list of started promises that `settle` waits
 * for. Events can therefore overlap with requests still under way.
 */
import { delay, noop } from 'es-toolkit';
import fc from 'fast-check';

import type { ChatMessage } from '@/chat/core/ChatMessage';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { fakes } from '@/testing/device/fakes';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { edit, pin, react, remove } from './actions/messageActions';
import { enterRoom } from './createRoom';
import { forgetRoomCache } from './history/roomCache';
import { openRoom, showRoom } from './openRoom';
import { outbox } from './queue/outbox';
import { sendComposed } from './queue/sendComposed';

const sandbox = setUpSandbox();

/** A group with some pages of messages. */
const ROOM = '511';
const FRIEND = 'amara';
/** The faults name the room as the phone does, so that they leave everybody else alone. */
const ELSEWHERE = `/api/conversation/0${ROOM}/message`;
const PAGE_SIZE = 40;

const MESSAGES = `conversation/${ROOM}/message`;
/**
 * The keys are the second item of a fault, and `isFault` tells faults from steps by them.
 */
const REQUESTS = {
  page: `GET ${MESSAGES}`,
  sending: `POST ${MESSAGES}`,
  edit: `PUT ${MESSAGES}/:messageId`,
  removal: `DELETE ${MESSAGES}/:messageId`,
  reaction: `PUT ${MESSAGES}/:messageId/reaction`,
  pin: `PUT ${MESSAGES}/:messageId/pin`,
};
/**
 * Each is the name of a sandbox method, which `run` calls with a pattern from `REQUESTS`.
 */
const FAULTS = ['lose', 'drop', 'fail', 'hold', 'holdAnswer'] as const;

type Shown = Pick<ChatMessage, 'content' | 'reactions' | 'isPinned'> & { id: string | number };
type Held = Shown & { sender: { username: string } };

/**
 * Levels both sides before comparing: ids become strings, missing reactions equal `{}` and a
 * missing pin equals `false`.
 */
const viewOf = ({ id, content, reactions = {}, isPinned = false }: Shown) => ({
  id: String(id),
  content,
  reactions,
  isPinned,
});

async function readAs(username: string) {
  const path = `${ELSEWHERE}?page=1&limit=500`;
  return (await sandbox.actAs<{ data: { list: Held[] } }>(username, 'GET', path)).data.list;
}

/** Ava's phone with the room open, and what happens there and elsewhere. */
async function openPhone() {
  await signInAs(sandbox, 'ava');
  await SocketUtil.connect();
  while (!(await sandbox.isConnected())) await delay(5);
  // Holds the `repeat` of each reported failure until `settle` calls it.
  const unread = new Set<() => unknown>();
  function enter() {
    const entered = enterRoom(ROOM, '1', true);
    const stops = [
      entered.failures.subscribe(({ repeat }) => void unread.add(repeat)),
      openRoom(entered),
      showRoom(entered),
    ];
    return { entered, leave: () => stops.forEach((stop) => stop()) };
  }
  // Both are reassigned on coming back, so `listed` and the steps must read `room` when called,
  // not keep a copy.
  let { entered: room, leave } = enter();
  const acts: Promise<unknown>[] = [];
  const written: string[] = [];

  const listed = () => room.history.state.get().messages;
  // Keeps the promise without waiting, so that later events run while it is pending; a rejection
  // surfaces in `settle`.
  const start = (act: Promise<unknown>) => void acts.push(act);

  /** Does something with one of the newest messages that fit. */
  function withOne(place: number, work: (message: ChatMessage) => Promise<unknown>, isOwn = false) {
    // Messages with a `localStatus` are left out, and `place` counts within what remains. With two
    // fitting messages, place 2 finds none and the step does nothing.
    const fitting = listed().filter(
      ({ localStatus, senderId }) => !localStatus && (!isOwn || senderId === '1'),
    );
    const message = fitting[place];
    if (message) start(work(message));
  }

  async function elsewhere(username: string, place: number, method: string, what = '', body = {}) {
    // Here `place` counts only this member's own messages.
    const own = (await readAs(username)).filter(({ sender }) => sender.username === username);
    // The member may have deleted it just now.
    const path = `${ELSEWHERE}/${own[place]?.id}${what}`;
    if (own[place]) await sandbox.actAs(username, method, path, body).catch(noop);
  }

  // Quiet means two looks in a row with the same number of requests and none in work. Counts of 3,
  // 4, 4 end at the third look; the first look can't end it, as -1 equals no count.
  async function untilQuiet() {
    let countBefore = -1;
    for (;;) {
      const requests = await sandbox.requests();
      if (requests.length === countBefore && !requests.some(({ isInWork }) => isInWork)) return;
      countBefore = requests.length;
      await delay(5);
    }
  }

  const steps = {
    write() {
      // The full stop keeps "Note 1." from matching "Note 10." when `run` searches by the start of
      // the text, while "Note 1. Edited" still matches.
      written.push(`Note ${written.length + 1}.`);
      sendComposed(room, written.at(-1)!, []);
    },
    edit: (place: number) =>
      withOne(place, (message) => edit(room, message, `${message.content} Edited`), true),
    remove: (place: number) => withOne(place, (message) => remove(room, message, message.senderId === '1')),
    react: (place: number) => withOne(place, (message) => react(room, message, '👍')),
    pin: (place: number) => withOne(place, (message) => pin(room, message)),
    'leave and come back'() {
      leave();
      ({ entered: room, leave } = enter());
    },
    'scroll up': () => start(room.history.loadMore()),
    'look for an old one': () => start(room.history.loadBackTo('0', 0)),
    'a friend writes': () => sandbox.actAs(FRIEND, 'POST', ELSEWHERE, { content: 'Hello' }),
    'a friend removes': (place: number) => elsewhere(FRIEND, place, 'DELETE', '', { type: 'all' }),
    // Counts over everybody's messages, unlike `elsewhere`, so the friend may also react to Ava's.
    async 'a friend reacts and pins'(place: number) {
      const message = (await readAs(FRIEND))[place];
      await sandbox.actAs(FRIEND, 'PUT', `${ELSEWHERE}/${message?.id}/reaction`, { emoji: '❤️' });
      await sandbox.actAs(FRIEND, 'PUT', `${ELSEWHERE}/${message?.id}/pin`);
    },
    'another phone edits': (place: number) => elsewhere('ava', place, 'PUT', '', { content: 'Edited there' }),
    'another phone removes': (place: number) => elsewhere('ava', place, 'DELETE', '', { type: 'all' }),
    'the socket drops': () => sandbox.dropSocket(),
    'some time': untilQuiet,
  };

  return {
    steps,
    written,
    listed,
    /** The line is back, and what failed to load is asked for again, as the screen does. */
    async settle() {
      do {
        await sandbox.restore();
        // Copied and cleared before repeating, so that a repeat which fails again lands in the set
        // and brings another round. Clearing afterwards would lose it.
        const again = [...unread];
        unread.clear();
        await Promise.all([...again.map((repeat) => repeat()), ...acts]);
        while (!(await sandbox.isConnected())) await delay(10);
        await untilQuiet();
      } while (unread.size > 0 || listed().some(({ localStatus }) => localStatus === 'sending'));
    },
    close() {
      leave();
      SocketUtil.disconnect();
    },
  };
}

type Step = [what: keyof Awaited<ReturnType<typeof openPhone>>['steps'], place: number];
type Fault = [kind: (typeof FAULTS)[number], request: keyof typeof REQUESTS];

/**
 * The first item can't decide, as "pin" is a step as well as a request: `['pin', 0]` has a number
 * second, `['hold', 'pin']` a request name.
 */
const isFault = (event: Step | Fault): event is Fault => event[1] in REQUESTS;

/**
 * "write" stands twice among the 16 entries, so it is drawn twice as often as another step.
 */
const STEPS: Step[0][] = [
  'write',
  'write',
  'edit',
  'remove',
  'react',
  'pin',
  'leave and come back',
  'scroll up',
  'look for an old one',
  'a friend writes',
  'a friend removes',
  'a friend reacts and pins',
  'another phone edits',
  'another phone removes',
  'the socket drops',
  'some time',
];

/** Runs after which the room once showed something else. */
const PAST_FAULTS: (Step | Fault)[][] = [
  [
    ['holdAnswer', 'sending'],
    ['write', 0],
    ['some time', 0],
    ['a friend reacts and pins', 0],
  ],
  [
    ['holdAnswer', 'pin'],
    ['pin', 0],
    ['some time', 0],
    ['a friend reacts and pins', 0],
  ],
  [
    ['hold', 'page'],
    ['scroll up', 0],
    ['a friend removes', 0],
  ],
];

async function run(events: (Step | Fault)[]) {
  // fast-check calls this many times within one test, so each run must clear the server, the
  // storage and the room cache itself.
  await sandbox.reset();
  fakes.storage.reset();
  forgetRoomCache();
  const phone = await openPhone();
  // The first load finishes before any fault is set, so faults hit what the events cause.
  await phone.steps['some time']();
  for (const event of events) {
    if (isFault(event)) await sandbox[event[0]](REQUESTS[event[1]]);
    else await phone.steps[event[0]](event[1]);
  }
  await phone.settle();

  const held = await readAs('ava');
  const shown = phone.listed().filter(({ localStatus }) => !localStatus);
  // What was changed further up while the line was down shows once the room is opened again.
  const isNew = (_: unknown, index: number) => index < Math.min(shown.length, PAGE_SIZE);
  // With 55 messages shown, the newest 40 are compared in full and the other 15 at most by id,
  // below.
  expect(shown.filter(isNew).map(viewOf)).toEqual(held.filter(isNew).map(viewOf));
  if (events.every(([what]) => what !== 'the socket drops'))
    expect(shown.map(({ id }) => id)).toEqual(held.slice(0, shown.length).map(({ id }) => String(id)));
  const mayBeGone = events.some(([what]) => what === 'remove' || what.startsWith('another phone'));
  for (const text of phone.written) {
    // A written text is either on the server or still in the outbox. Two places would mean a
    // duplicate; none is accepted only where a removal or another phone's edit may have taken the
    // text away.
    const places = [...held, ...outbox.copiesIn(ROOM)].filter(({ content }) => content.startsWith(text));
    expect(mayBeGone ? [0, 1] : [1]).toContain(places.length);
  }
  phone.close();
}

it('shows what the server holds once the line is back, whoever has changed it, and each message once', async () => {
  jest.spyOn(console, 'warn').mockReturnValue();
  const place = fc.nat({ max: 2 });
  const step = fc.tuple(fc.constantFrom(...STEPS), place);
  const fault = fc.tuple(
    fc.constantFrom(...FAULTS),
    fc.constantFrom(...(Object.keys(REQUESTS) as Fault[1][])),
  );
  // Three steps to one fault on average, so 12 events hold about three faults.
  const events = fc.array(fc.oneof({ weight: 3, arbitrary: step }, fault), { minLength: 4, maxLength: 12 });
  // The examples run first and count towards `numRuns`: by default, three past runs and three
  // generated ones. The fixed seed repeats the same runs unless `ROOM_SEED` changes it.
  await fc.assert(fc.asyncProperty(events, run), {
    numRuns: Number(process.env.ROOM_RUNS ?? 6),
    seed: Number(process.env.ROOM_SEED ?? 1),
    examples: PAST_FAULTS.map((past) => [past]),
  });
});
