/*
 * Plays random sequences of acts against the outbox and then checks that no message has arrived
 * twice and that none has vanished, save for some whose chat was given up. `mainApi` is answered
 * by a small server in memory, made anew for each run. A step hands it the fate of its next
 * requests, performs one act and lets the mocked clock run on, so an act can fall into the middle
 * of a request from an earlier step. After a long quiet stretch the server's rooms are compared
 * with the outbox's copies by the text of each message.
 */
import { delay, noop } from 'es-toolkit';
import fc from 'fast-check';

import { newClientId } from '@/chat/core/newClientId';
import { removeRoom } from '@/chat/info/roomChoices';
import { mainApi } from '@/core/http/apiClient';
import { CodedError } from '@/core/http/CodedError';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { resetData } from '@/core/store/resetData';
import { updateUser } from '@/core/store/slices/appActions';
import { store } from '@/core/store/store';
import { notifyAccountChange, watchAccount } from '@/lib/accountChange';
import { endWithAccount } from '@/lib/endWithAccount';
import { fakes } from '@/testing/device/fakes';

import { outbox } from './outbox';

const ME = '1';
/**
 * Thrown both when a request never reached the server and when its answer was lost, so the sender
 * can't tell the two apart.
 */
const NO_ANSWER = new CodedError('offline', { kind: 'offline' });
const NOT_FOUND = new CodedError('CONVERSATION_NOT_FOUND', { status: 404 });

interface Message {
  id: number;
  senderId: number;
  content: string;
  clientId: string;
  createdAt: string;
  isDeleted?: boolean;
}

interface Room {
  isGroup: boolean;
  isIn: boolean;
  clearedId: number;
  messages: Message[];
}

/**
 * The second choice has weight 1 and holds 'fine' too: 4/5 + 1/5 × 1/4 makes 85% fine, and 5% for
 * each of the three failures.
 */
const luck = fc.record({
  luck: fc.oneof(
    { weight: 4, arbitrary: fc.constant('fine') },
    fc.constantFrom('fine', 'lost', 'never sent', 'refused'),
  ),
  ms: fc.constantFrom<number>(20, 20, 20, 3000, 14_000),
});
/**
 * Repeats are weights: three acts in ten write, two remove.
 */
const ACTS = [
  'write',
  'write',
  'write',
  'remove',
  'remove',
  'come back',
  'restart',
  'switch',
  'try again',
  'wait',
] as const;
const step = fc.record({
  act: fc.constantFrom(...ACTS),
  roomId: fc.constantFrom('5', '6'),
  /** Until the next one. */
  ms: fc.constantFrom(0, 0, 100, 4000, 30_000),
  line: fc.array(luck, { maxLength: 3 }),
});
type Step = typeof step extends fc.Arbitrary<infer Value> ? Value : never;

/** On a line that is only slow now and then, all that was written before a chat is given up has to arrive. */
const calmed = (one: Step): Step => ({
  ...one,
  act: one.act === 'restart' || one.act === 'switch' ? 'wait' : one.act,
  line: one.line.slice(0, 1).map(({ ms }) => ({ luck: 'fine', ms: Math.min(ms, 1000) })),
});

class World {
  line: Step['line'] = [];
  count = 0;
  readonly senders = new Set<string | undefined>();
  readonly rooms: Record<string, Room> = {
    5: { isGroup: true, isIn: true, clearedId: 0, messages: [] },
    6: { isGroup: false, isIn: true, clearedId: 0, messages: [] },
  };

  /**
   * Takes its fate when it is called, not when it ends. The work is done halfway: with 3000 ms the
   * room changes after 1500 and the answer comes after 3000. So 'lost' leaves the change in place
   * although the caller sees a failure, while 'refused' and 'never sent' change nothing.
   */
  private async serve<Answer>(work: () => Answer): Promise<Answer> {
    const { luck: how, ms } = this.line.shift() ?? { luck: 'fine', ms: 20 };
    const isHere = watchAccount();
    await delay(ms / 2);
    // Nobody can tell what a service still works on after the app has ended.
    if (!isHere()) throw NO_ANSWER;
    if (how === 'refused') throw new CodedError('BUSY', { status: 429 });
    if (how === 'never sent') throw NO_ANSWER;
    const answer = work();
    await delay(ms / 2);
    if (how === 'lost') throw NO_ANSWER;
    return answer;
  }

  /**
   * Throws for a room the member has left, which is why some callers use it as a check and ignore
   * its result.
   */
  private visible({ isIn, clearedId, messages }: Room) {
    if (!isIn) throw NOT_FOUND;
    return messages.filter(({ id, isDeleted }) => id > clearedId && !isDeleted);
  }

  /**
   * A private chat that was cleared drops out of the list until a message with a higher id
   * arrives. `isIn` is tested first, so `visible` can't throw here.
   */
  private list = () =>
    Object.entries(this.rooms)
      .filter(([, room]) => room.isIn && (room.clearedId === 0 || this.visible(room).length > 0))
      .map(([id, { isGroup }]) => ({ id: Number(id), type: isGroup ? 'GROUP' : 'PRIVATE' }));

  /**
   * The first piece of the path is skipped: 'x/5/message/12' gives room 5, part 'message' and
   * message 12.
   */
  private answer(method: string, path: string, body: Record<string, string>) {
    const [, roomId = '', part, messageId] = path.split('/');
    const room = this.rooms[roomId];
    if (!room)
      return { data: { list: path.endsWith('pinned') ? [] : this.list(), pagination: { lastPage: 1 } } };
    if (part === 'scheduled') return { data: [] };
    if (method === 'GET')
      return { data: { list: this.visible(room).toReversed(), pagination: { lastPage: 1 } } };
    if (messageId) {
      const message = this.visible(room).find(({ id }) => String(id) === messageId);
      if (!message) throw NOT_FOUND;
      message.isDeleted = true;
      return {};
    }
    if (part === 'message') {
      this.visible(room);
      // Nothing here looks for a `clientId` that is already stored, so a second post of the same
      // message shows up as a duplicate. Ids are counted across both rooms.
      const message = {
        id: (this.count += 1),
        senderId: Number(ME),
        content: body.content ?? '',
        clientId: body.clientId ?? '',
        createdAt: new Date().toISOString(),
      };
      room.messages.push(message);
      return { data: message };
    }
    this.visible(room);
    // With four messages stored in all, `clearedId` becomes 4, and the next one, 5, is visible
    // again.
    if (room.isGroup) room.isIn = false;
    else room.clearedId = this.count;
    return {};
  }

  ask = (method: string) => async (path: string, body?: unknown) => {
    this.senders.add(getCurrentUser()?.id);
    return this.serve(() => this.answer(method, path, (body ?? {}) as Record<string, string>));
  };
}

interface Written {
  content: string;
  roomId: string;
  /** Its chat was left or deleted after it. */
  isGivenUp?: boolean;
}

/**
 * Signing in with the same id stands for a restart of the app: the data is reset and the account
 * change announced before `resume` picks up what was kept.
 */
async function signIn(id: string) {
  store.dispatch(resetData());
  notifyAccountChange();
  store.dispatch(updateUser({ id } as never));
  await outbox.resume();
}

async function run(chosen: Step[], isCalm: boolean) {
  const steps = isCalm ? chosen.map(calmed) : chosen;
  fakes.storage.reset();
  const world = new World();
  const api = endWithAccount({
    get: world.ask('GET'),
    post: world.ask('POST'),
    delete: world.ask('DELETE'),
  });
  jest.spyOn(mainApi, 'get').mockImplementation(api.get);
  jest.spyOn(mainApi, 'post').mockImplementation(api.post);
  jest.spyOn(mainApi, 'delete').mockImplementation(api.delete);
  await signIn(ME);
  const written: Written[] = [];
  /** How much was written before each chat was given up. */
  const gone = new Map<string, number>();

  for (const { act, roomId, ms, line } of steps) {
    const room = world.rooms[roomId]!;
    // `serve` shifts entries off this array, so a copy keeps the generated step whole for a replay
    // or a failure report.
    world.line = line.slice();
    if (act === 'write' && room.isIn) {
      // The number makes each text unique within the run, and the final checks find messages by
      // it.
      const content = `text ${written.length}`;
      written.push({ content, roomId });
      const clientId = newClientId();
      const createdAt = new Date().toISOString();
      const body = { content, mediaType: 'Text', mentionIds: [], replyToId: null };
      outbox.add(clientId, {
        roomId,
        body,
        copy: {
          ...body,
          id: clientId,
          clientId,
          conversationId: roomId,
          senderId: ME,
          createdAt,
          updatedAt: createdAt,
          localStatus: 'sending',
        } as never,
      });
    }
    if (act === 'remove' && room.isIn) {
      // Both are taken before the removal starts, so what is written while it runs doesn't count
      // as given up. They take effect only if it succeeds, and it isn't awaited, so later acts can
      // overtake it.
      const before = written.filter((one) => one.roomId === roomId);
      const countAtStart = written.length;
      removeRoom(roomId, room.isGroup).then(() => {
        for (const one of before) one.isGivenUp = true;
        gone.set(roomId, countAtStart);
      }, noop);
    }
    if (act === 'come back') {
      room.isIn = true;
      gone.delete(roomId);
    }
    if (act === 'restart') await signIn(ME);
    if (act === 'switch') {
      // The other account stays for `ms`, and the same time passes once more after the return.
      await signIn('2');
      await jest.advanceTimersByTimeAsync(ms);
      await signIn(ME);
    }
    if (act === 'try again')
      for (const { id, localStatus } of outbox.copiesIn(roomId))
        if (localStatus === 'failed') void outbox.retry(id);
    await jest.advanceTimersByTimeAsync(ms);
  }
  // New requests now fall back to a fine answer in 20 ms, and two minutes let open waits run out.
  world.line = [];
  await jest.advanceTimersByTimeAsync(120_000);

  expect([...world.senders].filter((id) => id !== ME)).toEqual([]);
  for (const [roomId, count] of gone) {
    // A message written to the room after the removal began may rightly bring the chat back, so
    // such a room is skipped.
    if (written.slice(count).some((one) => one.roomId === roomId)) continue;
    const room = world.rooms[roomId]!;
    const left = room.messages.filter(({ id, isDeleted }) => id > room.clearedId && !isDeleted);
    expect({ roomId, isListed: room.isIn && (room.isGroup || left.length > 0) }).toEqual({
      roomId,
      isListed: false,
    });
  }
  for (const { content, roomId, isGivenUp } of written) {
    const arrived = world.rooms[roomId]!.messages.filter((message) => message.content === content);
    const waiting = outbox.copiesIn(roomId).filter((copy) => copy.content === content);
    expect(waiting.filter(({ localStatus }) => localStatus !== 'failed')).toEqual([]);
    // None or one passes, while two are compared with 1 and fail. Deleted ones count too, and
    // `content` names the text in the failure.
    expect({ content, arrived: arrived.length }).toEqual({ content, arrived: Math.min(arrived.length, 1) });
    // In a rough run a message whose chat was given up may be gone. In a calm one it too must be
    // there undeleted, or still wait in the outbox.
    if (!isGivenUp || isCalm)
      expect({ content, is: arrived.some(({ isDeleted }) => !isDeleted) || waiting.length > 0 }).toEqual({
        content,
        is: true,
      });
  }
}

// The fixed seed repeats the same sequences each time, and `OUTBOX_RUNS` sets how many are tried.
// The boolean decides whether a run is calm.
test('what is written arrives once, or waits to be sent again, however its chat is left and joined again', async () => {
  jest.useFakeTimers();
  await fc.assert(fc.asyncProperty(fc.array(step, { maxLength: 8 }), fc.boolean(), run), {
    numRuns: Number(process.env.OUTBOX_RUNS ?? 200),
    seed: 1,
  });
});
