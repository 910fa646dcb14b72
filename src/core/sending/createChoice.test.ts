/*
 * Plays taps against small servers held in memory, reached through `send` and `read`, and compares
 * what the screen shows with what the server holds. Two tests draw random taps and random line
 * trouble from a fixed seed; the others pin down one order of events each. Time is moved by fake
 * timers, or calls are settled by hand. Tests that fake the timers put the real ones back, because
 * others wait on `setImmediate`.
 */
import { delay } from 'es-toolkit';
import fc from 'fast-check';

import { CodedError } from '@/core/http/CodedError';
import { createKeptEntries } from '@/core/store/createKeptEntries';
import { updateUser } from '@/core/store/slices/appActions';
import { store } from '@/core/store/store';
import { notifyAccountChange, watchAccount } from '@/lib/accountChange';
import { line } from '@/lib/line';
import { readBoolean } from '@/lib/read';
import { deferredCalls } from '@/testing/deferred';

import { createChoice } from './createChoice';

const NO_ANSWER = new CodedError('offline', { kind: 'offline' });
/**
 * Unlike a broken line, a time-out leaves open that the server is still at work and will apply the
 * change later.
 */
const TOO_SLOW = new CodedError('timeout', { kind: 'timeout' });
const RAN_OUT = new CodedError('TOKEN_EXPIRED', { status: 401 });

/**
 * "never sent" fails before the server does the work and "lost" after it, yet both throw the same
 * error, so the choice cannot tell them apart.
 */
const request = fc.record({
  luck: fc.constantFrom('fine', 'fine', 'lost', 'never sent', 'refused'),
  ms: fc.constantFrom(0, 30, 700),
});
/**
 * Pauses of 0 and 20 ms fall within the 500 ms delay and 600 falls outside it. In 9000 ms even
 * three requests of twice 700 ms, 4200 in all, come to an end.
 */
const tap = fc.record({
  emoji: fc.constantFrom('👍', '😂'),
  after: fc.constantFrom(0, 20, 600, 9000),
  line: fc.array(request, { maxLength: 3 }),
  // Only once all is at rest: nobody can say which of two phones is right.
  otherPhone: fc.option(fc.constantFrom('', '👍', '😂'), { freq: 4 }),
});
const setting = fc.record({
  /** The member's own emoji, sent again, is taken back. */
  toggles: fc.boolean(),
  tells: fc.boolean(),
  delayMs: fc.constantFrom(0, 500),
});

test('on any line the screen ends as the server has it, and what failed can be done again', async () => {
  jest.useFakeTimers();
  await fc.assert(
    fc.asyncProperty(fc.array(tap, { maxLength: 6 }), setting, async (taps, { toggles, tells, delayMs }) => {
      // `held` is the server's truth and `shown` the screen's; the test is about these two meeting
      // again.
      let held = '';
      let shown = '';
      let line: (typeof taps)[number]['line'] = [];
      /** The look after a lost answer got none, either. */
      let isRiddle = false;

      async function serve(work: () => string) {
        // Once the drawn outcomes are used up, requests succeed at once.
        const { luck, ms } = line.shift() ?? { luck: 'fine', ms: 0 };
        await delay(ms);
        if (luck === 'refused') throw new CodedError('NO', { status: 400 });
        if (luck === 'never sent') throw NO_ANSWER;
        // The work sits between the two waits, so a lost answer has already changed `held`.
        const answer = work();
        await delay(ms);
        if (luck === 'lost') throw NO_ANSWER;
        return answer;
      }
      const emojis = createChoice<string>({
        // With `toggles`, an empty wish is sent as the emoji to take back: with 👍 held, `wanted`
        // empty and `before` 👍, the two match and `held` becomes empty. Sent twice, it would put 👍
        // back. Without `toggles` the wish simply replaces what is held.
        send: (_, wanted, before = '') =>
          serve(
            () => (held = toggles && held === (wanted || before) ? '' : wanted || (toggles ? before : '')),
          ),
        read: () =>
          serve(() => held).catch((error: unknown) => {
            // With the look failed too, nobody can know the outcome, so the comparison after the
            // taps is skipped.
            isRiddle = true;
            throw error;
          }),
        // Covers both sorts of server: one whose answer says what now holds, and one whose answer
        // says nothing.
        heldAfter: (answer) => (tells ? (answer as string) : undefined),
        neverTwice: toggles,
        delayMs,
      });
      function pick(emoji: string) {
        // Acts as a screen does: it shows the tap at once, clears an emoji that is tapped again,
        // and goes back to the earlier state on failure.
        const before = shown;
        shown = before === emoji ? '' : emoji;
        return emojis.choose('1', shown, { shown: before }).catch(() => void (shown = before));
      }

      for (const { emoji, after, line: next, otherPhone } of taps) {
        await jest.advanceTimersByTimeAsync(after);
        // The other phone changes both values, as if this screen had been refreshed while nothing
        // was on its way.
        if (after === 9000 && otherPhone !== null) held = shown = otherPhone;
        line = [...next];
        void pick(emoji);
      }
      await jest.advanceTimersByTimeAsync(9000);
      if (!isRiddle) expect(shown).toBe(held);
      // The screen is opened again.
      shown = held;
      // From here each request succeeds, so one more tap must bring both sides together, even
      // after a riddle.
      line = [];
      void pick('👍');
      await jest.advanceTimersByTimeAsync(9000);
      expect(held).toBe(shown);
    }),
    { numRuns: 500, seed: 3 },
  );
  jest.useRealTimers();
});

test('sends a burst of taps as one, each record by itself, and nothing for the next account', async () => {
  jest.useFakeTimers();
  const { fn, calls } = deferredCalls<void, [string, boolean]>();
  const likes = createChoice<boolean>({ send: fn, neverTwice: true, delayMs: 500 });
  // Record 7 ends on true and is sent once. Record 8 returns to what was shown at first, so it
  // needs no request; hence one call in all.
  for (const wanted of [true, false, true]) void likes.choose('7', wanted, { shown: false });
  void likes.choose('8', true, { shown: false });
  void likes.choose('8', false, { shown: true });
  await jest.advanceTimersByTimeAsync(500);
  expect(calls).toHaveLength(1);

  void likes.choose('9', true, { shown: false });
  // The like of record 9 is still within its delay when the account changes, and must not be sent
  // for the next member.
  notifyAccountChange();
  await jest.advanceTimersByTimeAsync(500);
  expect(calls).toHaveLength(1);
  jest.useRealTimers();
});

test('a second tap on a screen that does not show the first one yet leaves it as it is', async () => {
  let held = false;
  const likes = createChoice<boolean>({
    send: async () => void (held = !held),
    read: async () => held,
    neverTwice: true,
  });
  // The second tap also claims that nothing was shown. This server toggles, so another request
  // would turn the like off again.
  for (const shown of [false, false]) await likes.choose('7', true, { shown });
  expect(held).toBe(true);

  const sendEmoji = jest.fn(async () => {});
  // A choice that brings its own `send` goes out although true holds already, since it may be of
  // another kind.
  await likes.choose('7', true, { shown: false, send: sendEmoji });
  expect(sendEmoji).toHaveBeenCalled();
});

test('a call of another kind counts, and what was chosen during it follows', async () => {
  const { fn, calls } = deferredCalls<void, [string, boolean]>();
  const emoji = Promise.withResolvers<void>();
  const likes = createChoice<boolean>({ send: fn, neverTwice: true });
  const liked = likes.choose('7', true, { shown: false, send: () => emoji.promise });
  void likes.choose('7', false, { shown: true });
  // The second tap waits for the running call, though that one went through another `send`.
  expect(calls).toHaveLength(0);
  emoji.resolve();
  await new Promise(setImmediate);
  expect(calls).toHaveLength(1);
  calls[0]?.resolve();
  await liked;
});

test('where only the last of two quick taps is refused, the one before it holds', async () => {
  const { fn, calls } = deferredCalls<void, [string, boolean]>();
  const mutes = createChoice<boolean>({ send: fn, neverTwice: true });
  const taps = Promise.allSettled([
    mutes.choose('7', true, { shown: false }),
    mutes.choose('7', false, { shown: true }),
  ]);
  calls[0]?.resolve();
  // Gives the second call time to go out; if it were missing, `?.` would do nothing and the test
  // would hang.
  await new Promise(setImmediate);
  calls[1]?.reject(new CodedError('TOO_FAST', { status: 429 }));
  expect((await taps).map(({ status }) => status)).toEqual(['fulfilled', 'rejected']);
});

test('where the outcome of the last of two quick taps stays unknown, the one before it shows', async () => {
  const { fn, calls } = deferredCalls<void, [string, string]>();
  // The failing `read` keeps the outcome of the second choice unknown; the first was acknowledged
  // and must still count as done.
  const marks = createChoice<string>({ send: fn, read: () => Promise.reject(NO_ANSWER) });
  const taps = Promise.allSettled([marks.choose('7', 'heart'), marks.choose('7', 'thumb')]);
  calls[0]?.resolve();
  await new Promise(setImmediate);
  calls[1]?.reject(NO_ANSWER);
  expect((await taps).map(({ status }) => status)).toEqual(['fulfilled', 'rejected']);
});

test('a setting with a value is sent again without a look', async () => {
  const sent: number[] = [];
  const timers = createChoice<number>({
    send: async (_, seconds) => {
      sent.push(seconds);
      if (sent.length === 1) throw NO_ANSWER;
    },
  });
  await expect(timers.choose('1', 60)).rejects.toBe(NO_ANSWER);
  // 60 is both wanted and shown, but the first try got no answer. With no `read` to ask, sending
  // again is the way to be sure.
  await timers.choose('1', 60, { shown: 60 });
  expect(sent).toEqual([60, 60]);
});

test('what held before is sent again where a slow server may still take the newer', async () => {
  const sent: string[] = [];
  const texts = createChoice<string>({
    // "new" times out each time, while `read` goes on reporting "old", as a server would that has
    // yet to apply it.
    send: async (_, text) => {
      sent.push(text);
      if (text === 'new') throw TOO_SLOW;
    },
    read: async () => 'old',
  });
  await expect(texts.choose('1', 'new', { shown: 'old' })).rejects.toBe(TOO_SLOW);
  expect(texts.isUnsure('1')).toBe(true);
  // Shown, read and wanted all agree here, and still a request must go out: it is what ends the
  // doubt about "new".
  await texts.choose('1', 'old', { shown: 'old' });
  expect(texts.isUnsure('1')).toBe(false);
  // So it is where the member goes back while the newer is on its way.
  await Promise.all([texts.choose('1', 'new', { shown: 'old' }), texts.choose('1', 'old', { shown: 'new' })]);
  expect(sent).toEqual(['new', 'old', 'new', 'old']);
});

test('a like that is given in a tunnel stands, and is sent as it was last chosen once the line is back', async () => {
  jest.useFakeTimers();
  let isInTunnel = true;
  const sent: boolean[] = [];
  // Both sending and looking fail in the tunnel, so nothing can be settled before it ends.
  const overLine = async (work: () => unknown) => (isInTunnel ? Promise.reject(NO_ANSWER) : work());
  const likes = createChoice<boolean>({
    send: (_, wanted) => overLine(() => sent.push(wanted)),
    read: () => overLine(() => false) as Promise<boolean>,
    neverTwice: true,
    outlastsBreaks: createKeptEntries('likes', readBoolean),
  });
  const settled = jest.fn();
  for (const id of ['7', '8']) likes.choose(id, true, { shown: false }).then(settled, settled);
  // Ten minutes pass without either promise failing; a kept choice waits for the line instead of
  // giving up.
  await jest.advanceTimersByTimeAsync(600_000);
  likes.choose('8', false, { shown: true }).then(settled, settled);
  await jest.advanceTimersByTimeAsync(0);
  expect(settled).not.toHaveBeenCalled();

  isInTunnel = false;
  // Hearing from the server after a loss is the signal that the line is back.
  line.noteLost();
  line.noteHeard();
  await jest.advanceTimersByTimeAsync(0);
  expect(settled.mock.calls).toEqual([[undefined], [undefined], [undefined]]);
  // Record 8 was taken back while waiting and is where it began, so only the like of record 7 is
  // sent.
  expect(sent).toEqual([true]);
  jest.useRealTimers();
});

/** A like whose first call the server is too slow for. */
function slowLike(firstCall: (toggle: () => boolean) => Promise<unknown>) {
  // The server toggles, so one repeat too many would undo the like.
  let held = false;
  const toggle = () => (held = !held);
  const send = jest.fn(async (): Promise<unknown> => toggle());
  // Only the first call is slow; later ones toggle at once.
  send.mockImplementationOnce(async () => {
    await firstCall(toggle);
    throw TOO_SLOW;
  });
  const likes = createChoice<boolean>({
    send,
    read: async () => held,
    neverTwice: true,
    outlastsBreaks: createKeptEntries('slowLikes', readBoolean),
  });
  return { likes, send, isHeld: () => held };
}

test.each([
  ['comes to late', 18_000, 1],
  ['never comes to', Infinity, 2],
])('a like that a slow server %s holds in the end', async (_, takesMs, calls) => {
  jest.useFakeTimers();
  const { likes, send, isHeld } = slowLike((toggle) => {
    // The timer runs apart from the call, which gives up after 15 seconds. At 18 seconds the like
    // arrives although its caller has already been told of a time-out.
    if (takesMs < Infinity) setTimeout(toggle, takesMs);
    return delay(15_000);
  });
  const settled = jest.fn();
  likes.choose('7', true, { shown: false }).then(settled, settled);
  await jest.advanceTimersByTimeAsync(90_000);
  expect([isHeld(), settled.mock.calls]).toEqual([true, [[undefined]]]);
  // A late like needs no second call, which would take it back; one that never arrives does.
  expect(send).toHaveBeenCalledTimes(calls);
  jest.useRealTimers();
});

test('a like that was found after the time-out is taken back at once', async () => {
  jest.useFakeTimers();
  // The server toggles before the time-out is reported, so the look that follows finds the like in
  // place.
  const { likes, isHeld } = slowLike(async (toggle) => toggle());
  await likes.choose('7', true, { shown: false });
  void likes.choose('7', false, { shown: true });
  // With the like found, nothing is in doubt, and taking it back must not wait as it would after
  // an open time-out.
  await jest.advanceTimersByTimeAsync(100);
  expect(isHeld()).toBe(false);
  jest.useRealTimers();
});

/**
 * No outcome here is a refusal, so the last wish can always be met in the end.
 */
const bumpyTap = fc.record({
  after: fc.constantFrom(0, 600, 9000),
  answers: fc.array(
    fc.record({
      luck: fc.constantFrom('fine', 'lost', 'never sent', 'ran out'),
      ms: fc.constantFrom(0, 30, 700),
    }),
    { maxLength: 5 },
  ),
  /** The app, so long after the tap. */
  endsAfter: fc.option(fc.constantFrom(0, 20, 600, 2000)),
});

test('a like comes to hold, though lines break, the session runs out and the app ends meanwhile', async () => {
  jest.useFakeTimers();
  store.dispatch(updateUser({ id: '1' }));
  let runs = 0;
  await fc.assert(
    fc.asyncProperty(fc.array(bumpyTap), async (taps) => {
      // Each run starts as a new session with a store name of its own, so nothing kept by an
      // earlier run can be resumed.
      notifyAccountChange();
      const kept = createKeptEntries(`likes${++runs}`, readBoolean);
      // `wanted` is the last tap, `shown` the screen and `held` the server; all three must agree
      // at the end.
      let [wanted, shown, held] = [false, false, false];
      let coming: (typeof taps)[number]['answers'] = [];
      async function serve(work: () => boolean) {
        const isStillOpen = watchAccount();
        const { luck, ms } = coming.shift() ?? { luck: 'fine', ms: 0 };
        await delay(ms);
        // An expired session, like a request never sent, leaves the server unchanged.
        const answer = (luck === 'fine' || luck === 'lost') && work();
        await delay(ms);
        // A request from before the app ended still reaches the server, but its answer reaches
        // nobody.
        if (!isStillOpen()) return new Promise<never>(() => {});
        if (luck !== 'fine') throw luck === 'ran out' ? RAN_OUT : NO_ANSWER;
        return answer;
      }
      const likes = createChoice<boolean>({
        send: () => serve(() => (held = !held)),
        read: () => serve(() => held),
        neverTwice: true,
        delayMs: 500,
        outlastsBreaks: kept,
      });

      for (const { after, answers, endsAfter } of taps) {
        await jest.advanceTimersByTimeAsync(after);
        coming = [...answers];
        wanted = !shown;
        void likes.choose('7', wanted, { shown });
        shown = wanted;
        if (endsAfter === null) continue;
        await jest.advanceTimersByTimeAsync(endsAfter);
        // Stands for the app's end: what was in memory is dropped and only `kept` remains.
        notifyAccountChange();
        // A request takes at most 1400 ms, so the server is at rest before the reopened screen
        // reads it.
        await jest.advanceTimersByTimeAsync(3000);
        shown = held;
        // The kept wish is chosen again without `shown`, and the screen shows it at once.
        void likes.resume((id, isOn) => likes.choose(id, (shown = isOn)));
      }
      await jest.advanceTimersByTimeAsync(9000);
      coming = [];
      // The line comes back with no trouble left on it, so whatever still waits can finish.
      line.noteLost();
      line.noteHeard();
      await jest.advanceTimersByTimeAsync(9000);
      // The kept entry must be gone too, or the next start would send a finished like again.
      expect([held, shown, kept.get()['7']]).toEqual([wanted, wanted, undefined]);
    }),
    { numRuns: 300, seed: 3 },
  );
  jest.useRealTimers();
});
