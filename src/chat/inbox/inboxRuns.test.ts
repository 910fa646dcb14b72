/*
 * Plays random mixes of chat events and network faults against an open inbox and checks that its
 * three tabs end up as the server holds them. openPhone signs ava in, mounts the lists and offers
 * the steps; run plays the events in order, lets the phone settle and compares its rows with those
 * that held reads from the server. The socket is patched to hold, reorder or repeat its events,
 * while the sandbox spoils the requests. When a run fails, fast-check looks for a shorter one that
 * fails as well.
 */
import { renderHook } from '@testing-library/react-native';
import { delay, sumBy } from 'es-toolkit';
import fc from 'fast-check';
import { Socket } from 'socket.io-client';

import { ChatTab } from '@/chat/core/chatKinds';
import { type ChatRoomSummary, readChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { markRoomRead, useUnreadOthers } from '@/chat/core/readState';
import { createReadMark } from '@/chat/room/history/createReadMark';
import { CHAT_READ } from '@/core/socket/socketEvents';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { useSocketEvent } from '@/core/socket/useSocketEvent';
import { readId, readList, readRecord } from '@/lib/read';
import { fakes } from '@/testing/device/fakes';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { roomActions } from './rooms/roomActions';
import { useRoomList } from './rooms/useRoomList';

const sandbox = setUpSandbox();

/** Some direct chats and a group, each with somebody who writes there. */
const ROOMS = [
  ['501', 'liam'],
  ['502', 'maya'],
  ['503', 'sofia'],
  ['508', 'omar'],
  ['512', 'marco'],
] as const;

/** The faults name a room as the phone does, so that they leave everybody else alone. */
const REQUESTS = {
  // The first two name no room, so the place in a fault matters only for the four below them.
  list: () => 'GET conversation',
  pinned: () => 'GET conversation/pinned',
  archive: (id: string) => `PUT conversation/${id}/archive`,
  pin: (id: string) => `PUT conversation/${id}/pin`,
  removal: (id: string) => `DELETE conversation/${id}`,
  seen: (id: string) => `POST conversation/${id}/seen`,
};
/**
 * Names of sandbox methods, which run calls with one of the requests above.
 */
const FAULTS = ['lose', 'drop', 'fail', 'hold', 'holdAnswer'] as const;

/**
 * The tab that the phone opens, next to the query that asks the server for the same rooms.
 */
const TABS = {
  chats: { tab: ChatTab.MESSAGE, query: 'isArchived=false&type=PRIVATE' },
  groups: { tab: ChatTab.GROUP, query: 'isArchived=false&type=GROUP' },
  archive: { tab: ChatTab.ARCHIVE, query: 'isArchived=true' },
};
type Tab = keyof typeof TABS;
const TAB_NAMES = Object.keys(TABS) as Tab[];

/**
 * Two rows count as equal when these four agree, written as one string such as "501 · 2 · false ·
 * Hello 3".
 */
const lookOf = ({ id, unseenCount, isPinned, lastMessage }: ChatRoomSummary) =>
  [id, unseenCount, isPinned, lastMessage?.content].join(' · ');

/**
 * Gives the rows in the order the inbox should show them: the pinned ones, then the others. The
 * list may hold pinned rooms as well, and without the filter they would appear twice.
 */
async function held(tab: Tab) {
  const read = async (path: string) => {
    const { data } = await sandbox.actAs<{ data: { list: unknown } }>('ava', 'GET', path);
    return readList(data.list, readChatRoomSummary);
  };
  const pinned = await read(`/api/conversation/pinned?${TABS[tab].query}`);
  const all = await read(`/api/conversation?${TABS[tab].query}&page=1&limit=50`);
  return [...pinned, ...all.filter(({ isPinned }) => !isPinned)];
}

const useInbox = () => {
  // A payload that yields no id is passed on as an empty one.
  useSocketEvent(CHAT_READ, (payload) =>
    markRoomRead(readId(readRecord(readRecord(payload).data).conversationId) ?? ''),
  );
  return {
    chats: useRoomList(TABS.chats.tab, true),
    groups: useRoomList(TABS.groups.tab, true),
    archive: useRoomList(TABS.archive.tab, true),
    unread: useUnreadOthers(''),
  };
};

/** A network that brings what the socket hears late, twice or in disorder. */
function spoilSocket() {
  // Patched on the prototype, so that a socket made later is covered too.
  const socket = Socket.prototype as unknown as { onevent: (packet: unknown) => void };
  const { onevent } = socket;
  // Undefined lets events through at once; an array, even an empty one, means that they are being
  // held.
  let waiting: (() => void)[] | undefined;
  let last = () => {};
  const spy = jest.spyOn(socket, 'onevent').mockImplementation(function hear(this: unknown, packet) {
    // Copied at each delivery, so that a handler which changes its packet cannot spoil the repeat.
    last = () => onevent.call(this, structuredClone(packet));
    if (waiting) waiting.push(last);
    else last();
  });

  return {
    // Holding again keeps the events that wait already.
    hold: () => void (waiting ??= []),
    release(isInOrder = true) {
      const events = waiting ?? [];
      // Cleared before the replay, so that an event which arrives from now on is delivered and not
      // added to a list that nobody will empty.
      waiting = undefined;
      for (const event of isInOrder ? events : events.toReversed()) event();
    },
    // Brings the latest event again, even one that is still held and so overtakes those waiting
    // before it.
    repeat: () => last(),
    restore: () => spy.mockRestore(),
  };
}

/** Ava's phone with her inbox open, and what happens there and elsewhere. */
async function openPhone() {
  // Comes before connecting, so that no event slips past the patch.
  const socket = spoilSocket();
  await signInAs(sandbox, 'ava');
  await SocketUtil.connect();
  while (!(await sandbox.isConnected())) await delay(5);
  const { result, unmount } = await renderHook(useInbox, { wrapper: onScreen });

  // Quiet means that two looks, 10 ms apart, find the same number of requests and none in work.
  // The number matters because a request can start and end between two looks. Starting from -1
  // forces at least one wait.
  async function untilQuiet() {
    let countBefore = -1;
    for (;;) {
      const requests = await sandbox.requests();
      if (requests.length === countBefore && !requests.some(({ isInWork }) => isInWork)) return;
      countBefore = requests.length;
      await delay(10);
    }
  }

  const at = (place: number) => ROOMS[place]!;
  // The 0 before the id keeps these calls clear of the faults: one set for conversation/501/seen
  // does not match conversation/0501/seen. Errors are swallowed, since an earlier step may have
  // deleted the room.
  const elsewhere = (place: number, method: string, what = '', body?: object) =>
    sandbox.actAs('ava', method, `/api/conversation/0${at(place)[0]}${what}`, body).catch(() => undefined);
  // Numbers the messages, so that no two texts are alike and a stale one shows in the comparison.
  let count = 0;

  // Works on the row as a tab shows it right now. A room that no tab shows is passed over, as
  // nobody could touch it.
  function withRow(place: number, work: (tab: Tab, room: ChatRoomSummary) => void) {
    for (const tab of TAB_NAMES) {
      const room = result.current[tab].items.find(({ id }) => id === at(place)[0]);
      if (room) return work(tab, room);
    }
  }
  const actionsOf = (tab: Tab) => roomActions(result.current[tab], tab === 'archive');

  // Each step that concerns a room takes its place in ROOMS. Deleting from another phone compares
  // ids as strings: "508" is below "510" and may go, "512" is not and stays. On this phone, remove
  // leaves groups alone likewise.
  const steps = {
    'a friend writes': (place: number) =>
      sandbox.actAs(at(place)[1], 'POST', `/api/conversation/0${at(place)[0]}/message`, {
        content: `Hello ${(count += 1)}`,
      }),
    async 'a friend removes'(place: number) {
      const [room, friend] = at(place);
      const path = `/api/conversation/0${room}/message`;
      const { data } = await sandbox.actAs<{ data: { list: { id: number; senderId: number }[] } }>(
        friend,
        'GET',
        path,
      );
      const message = data.list[0];
      // An empty room is passed over, and a refused removal counts as nothing done.
      if (message)
        await sandbox
          .actAs(friend, 'DELETE', `${path}/${message.id}`, { type: 'all' })
          .catch(() => undefined);
    },
    'another phone writes': (place: number) =>
      elsewhere(place, 'POST', '/message', { content: `From there ${(count += 1)}` }),
    'another phone reads': (place: number) => elsewhere(place, 'POST', '/seen'),
    'another phone pins': (place: number) => elsewhere(place, 'PUT', '/pin'),
    'another phone archives': (place: number) => elsewhere(place, 'PUT', '/archive'),
    'another phone deletes': (place: number) =>
      at(place)[0] < '510' ? elsewhere(place, 'DELETE') : undefined,
    // Shows the room just long enough to mark it as seen, then reloads the tabs without waiting,
    // so that the next steps can overlap with the loads.
    async 'look into it'(place: number) {
      const mark = createReadMark(at(place)[0]);
      mark.setShowing(true);
      mark.markSeen();
      await delay(5);
      mark.setShowing(false);
      for (const tab of TAB_NAMES) void result.current[tab].reload();
    },
    pin: (place: number) => withRow(place, (tab, room) => actionsOf(tab).togglePin(room)),
    archive: (place: number) => withRow(place, (tab, room) => actionsOf(tab).toggleArchive(room)),
    remove: (place: number) =>
      withRow(place, (tab, room) => (room.type === 'GROUP' ? undefined : actionsOf(tab).remove(room, false))),
    'the socket drops': () => sandbox.dropSocket(),
    'events wait': socket.hold,
    'events come': () => socket.release(),
    'events come in disorder': () => socket.release(false),
    'an event comes twice': socket.repeat,
    'some time': () => Promise.race([untilQuiet(), delay(100)]),
  };

  return {
    steps,
    result,
    /** The line is back, and what failed to load is asked for again, as the screen does. */
    async settle() {
      // The faults and the held events have to go first, or the waiting below might not come to an
      // end.
      await sandbox.restore();
      socket.release();
      do {
        while (!(await sandbox.isConnected())) await delay(10);
        await untilQuiet();
        for (const tab of TAB_NAMES) if (result.current[tab].error) await result.current[tab].reload();
      } while (TAB_NAMES.some((tab) => result.current[tab].error));
      // An event may still be on its way and start another load after the first quiet.
      await delay(20);
      await untilQuiet();
    },
    async comeBack() {
      for (const tab of TAB_NAMES) await result.current[tab].reload();
      await untilQuiet();
    },
    async close() {
      // The runs share the prototype, so this patch has to go before the next run puts on its own.
      socket.restore();
      await unmount();
      SocketUtil.disconnect();
    },
  };
}

type Phone = Awaited<ReturnType<typeof openPhone>>;
type Step = [what: keyof Phone['steps'], place: number];
type Fault = [kind: (typeof FAULTS)[number], request: keyof typeof REQUESTS, place: number];
/**
 * The second item tells them apart: a fault has a request's name there, a step a number, which is
 * no key of REQUESTS.
 */
const isFault = (event: Step | Fault): event is Fault => event[1] in REQUESTS;

/**
 * An entry that stands here twice is drawn twice as often, 2 times in 19 on average.
 */
const STEPS: Step[0][] = [
  'a friend writes',
  'a friend writes',
  'a friend removes',
  'another phone writes',
  'another phone reads',
  'another phone pins',
  'another phone archives',
  'another phone deletes',
  'look into it',
  'pin',
  'archive',
  'remove',
  'the socket drops',
  'events wait',
  'events come',
  'events come in disorder',
  'an event comes twice',
  'some time',
  'some time',
];

/** No event tells another phone of these, so they show once the member comes back to the list. */
const UNHEARD = new Set<string>(['another phone pins', 'another phone archives', 'pin', 'archive']);

/** Runs after which the inbox once showed something else. */
const PAST_FAULTS: (Step | Fault)[][] = [
  [['another phone archives', 0]],
  [
    ['holdAnswer', 'removal', 1],
    ['remove', 1],
    ['some time', 0],
    ['a friend writes', 1],
  ],
  [
    ['holdAnswer', 'list', 0],
    ['a friend writes', 2],
    ['some time', 0],
    ['another phone reads', 2],
  ],
  [
    ['events wait', 0],
    ['another phone deletes', 1],
    ['a friend writes', 1],
    ['events come in disorder', 0],
  ],
];

/**
 * Starts with a fresh server and empty storage, so that no run depends on the one before it.
 */
async function run(events: (Step | Fault)[]) {
  await sandbox.reset();
  fakes.storage.reset();
  const phone = await openPhone();
  // Lets the lists load before the first event. This step gives up after 100 ms, since later on a
  // held request would keep untilQuiet waiting.
  await phone.steps['some time']();
  for (const event of events) {
    // For example, ['holdAnswer', 'removal', 1] becomes sandbox.holdAnswer('DELETE
    // conversation/502').
    if (isFault(event)) await sandbox[event[0]](REQUESTS[event[1]](ROOMS[event[2]]![0]));
    else await phone.steps[event[0]](event[1]);
  }
  await phone.settle();
  const shown = () => TAB_NAMES.map((tab) => phone.result.current[tab].items.map(lookOf));
  const wanted = await Promise.all(TAB_NAMES.map(async (tab) => (await held(tab)).map(lookOf)));
  try {
    // Where events tell of each change, the tabs must be right before any reload; otherwise only
    // after one.
    if (!events.some(([what]) => UNHEARD.has(what))) expect(shown()).toEqual(wanted);
    await phone.comeBack();
    expect(shown()).toEqual(wanted);
    const { chats, groups, unread } = phone.result.current;
    // Archived rooms do not count towards the unread number.
    expect(unread).toBe(sumBy([...chats.items, ...groups.items], ({ unseenCount }) => unseenCount));
  } finally {
    // Needed after a failed comparison too, because more runs follow while fast-check shortens the
    // failing one.
    await phone.close();
  }
}

it('lists the chats as the server holds them once the line is back, whoever has changed them', async () => {
  jest.spyOn(console, 'warn').mockReturnValue();
  const step = fc.tuple(fc.constantFrom(...STEPS), fc.nat({ max: ROOMS.length - 1 }));
  const fault = fc.tuple(
    fc.constantFrom(...FAULTS),
    fc.constantFrom(...(Object.keys(REQUESTS) as Fault[1][])),
    fc.nat({ max: ROOMS.length - 1 }),
  );
  // Four events in five are steps on average, as a fault without a weight counts as 1.
  const events = fc.array(fc.oneof({ weight: 4, arbitrary: step }, fault), { minLength: 2, maxLength: 12 });
  // The past runs come first and count towards numRuns, so by default there are 4 + 3 = 7. The
  // fixed seed repeats the same runs each time; the two variables widen the search.
  await fc.assert(fc.asyncProperty(events, run), {
    numRuns: PAST_FAULTS.length + Number(process.env.INBOX_RUNS ?? 3),
    seed: Number(process.env.INBOX_SEED ?? 1),
    examples: PAST_FAULTS.map((past) => [past]),
  });
});
