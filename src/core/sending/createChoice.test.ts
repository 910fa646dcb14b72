import fc from 'fast-check';

import { CodedError } from '@/core/http/CodedError';
import { notifyAccountChange } from '@/lib/accountChange';
import { deferredCalls } from '@/testing/deferred';

import { createChoice } from './createChoice';

const NO_ANSWER = new CodedError('timeout', { kind: 'timeout' });

type Luck = 'fine' | 'lost' | 'never sent' | 'refused';

test('on any line a toggle ends where the member put it, or says that it did not', async () => {
  const tap = fc.record({
    wanted: fc.boolean(),
    luck: fc.array(fc.constantFrom<Luck>('fine', 'lost', 'never sent', 'refused'), { maxLength: 3 }),
    otherPhone: fc.boolean(),
    isUpToDate: fc.boolean(),
    isQuick: fc.boolean(),
  });

  await fc.assert(
    fc.asyncProperty(fc.array(tap, { maxLength: 8 }), fc.boolean(), async (taps, tells) => {
      let isOn = false;
      let luck: Luck[] = [];
      async function serve<Answer>(work: () => Answer): Promise<Answer> {
        const next = luck.shift() ?? 'fine';
        if (next === 'refused') throw new CodedError('NO', { status: 400 });
        if (next === 'never sent') throw NO_ANSWER;
        const answer = work();
        if (next === 'lost') throw NO_ANSWER;
        return answer;
      }
      const mutes = createChoice<boolean>({
        send: () => serve(() => (isOn = !isOn)),
        read: () => serve(() => isOn),
        heldAfter: (answer) => (tells ? (answer as boolean) : undefined),
        neverTwice: true,
      });

      let last: { wanted: boolean; end: Promise<boolean> } | undefined;
      async function check() {
        if (await last?.end) expect(isOn).toBe(last?.wanted);
      }
      for (const { wanted, luck: line, otherPhone, isUpToDate, isQuick } of taps) {
        if (!isQuick) {
          await check();
          if (otherPhone) isOn = !isOn;
          luck = line;
        }
        const shown = !isQuick && isUpToDate ? isOn : undefined;
        const end = mutes.choose('1', wanted, { shown }).then(
          () => true,
          () => false,
        );
        last = { wanted, end };
      }
      await check();
      luck = [];
      await mutes.choose('1', true);
      expect(isOn).toBe(true);
    }),
    { numRuns: 500 },
  );
});

test('sends a burst of taps as one, each record by itself, and nothing for the next account', async () => {
  jest.useFakeTimers();
  const { fn, calls } = deferredCalls<void, [string, boolean]>();
  const likes = createChoice<boolean>({ send: fn, neverTwice: true, delayMs: 500 });
  for (const wanted of [true, false, true]) void likes.choose('7', wanted, { shown: false });
  void likes.choose('8', true, { shown: false });
  void likes.choose('8', false, { shown: true });
  await jest.advanceTimersByTimeAsync(500);
  expect(calls).toHaveLength(1);

  void likes.choose('9', true, { shown: false });
  notifyAccountChange();
  await jest.advanceTimersByTimeAsync(500);
  expect(calls).toHaveLength(1);
  jest.useRealTimers();
});

test('a call of another kind counts, and what was chosen during it follows', async () => {
  const { fn, calls } = deferredCalls<void, [string, boolean]>();
  const emoji = Promise.withResolvers<void>();
  const likes = createChoice<boolean>({ send: fn, neverTwice: true });
  const liked = likes.choose('7', true, { shown: false, send: () => emoji.promise });
  void likes.choose('7', false, { shown: true });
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
  await new Promise(setImmediate);
  calls[1]?.reject(new CodedError('TOO_FAST', { status: 429 }));
  expect((await taps).map(({ status }) => status)).toEqual(['fulfilled', 'rejected']);
});

test('where the outcome of the last of two quick taps stays unknown, the one before it shows', async () => {
  const { fn, calls } = deferredCalls<void, [string, string]>();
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
  await timers.choose('1', 60, { shown: 60 });
  expect(sent).toEqual([60, 60]);
});
