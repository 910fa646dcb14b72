/*
 * Settles requests by hand in a chosen order to check which of several choices for the same key
 * wins. What counts is both what each caller hears and how often each `send` ran.
 */
import { CodedError } from '@/core/http/CodedError';
import { notifyAccountChange } from '@/lib/accountChange';
import { deferredCalls } from '@/testing/deferred';

import { answerOrRepeat } from './answerOrRepeat';

const LOST = new CodedError('timeout', { kind: 'timeout' });
/**
 * This is no verdict: as the answer to a repeat, it leaves the first failure standing.
 */
const TOO_MANY_REQUESTS = new CodedError('SLOW_DOWN', { status: 429 });
const REFUSED = new CodedError('TOO_BIG', { status: 400 });

/** Two choices of the same thing, the second made while the first is on its way. */
function choose(what: string) {
  // Each choice has its own list of calls, so a test can settle either one first and see whether
  // it was repeated.
  const older = deferredCalls<string>();
  const newer = deferredCalls<string>();
  const results = Promise.allSettled([
    answerOrRepeat([what], older.fn),
    answerOrRepeat([what], newer.fn),
  ]).then((all) => all.map((one) => (one.status === 'fulfilled' ? one.value : (one.reason as unknown))));
  return { older: older.calls, newer: newer.calls, results };
}

test('what got no answer is sent once more, and what was refused is not', async () => {
  const send = jest.fn<Promise<string>, []>().mockRejectedValueOnce(LOST).mockResolvedValueOnce('saved');
  await expect(answerOrRepeat(['photo'], send)).resolves.toBe('saved');
  // The reset also clears the call count, so the single call expected below is the refused one.
  send.mockReset().mockRejectedValue(REFUSED);
  await expect(answerOrRepeat(['photo'], send)).rejects.toBe(REFUSED);
  expect(send).toHaveBeenCalledTimes(1);
  // Nobody has looked at the second, and the first may have arrived.
  send.mockReset().mockRejectedValueOnce(LOST).mockRejectedValueOnce(TOO_MANY_REQUESTS);
  await expect(answerOrRepeat(['photo'], send)).rejects.toBe(LOST);
});

test('a newer choice is neither overwritten by an older one that got lost, nor by its late answer', async () => {
  const lost = choose('lost');
  // The newer choice is registered before the older fails. The older therefore skips its repeat
  // and answers with what the newer came to.
  lost.newer[0]?.resolve('new');
  lost.older[0]?.reject(LOST);
  expect(await lost.results).toEqual(['new', 'new']);
  expect(lost.older).toHaveLength(1);

  const late = choose('late');
  late.newer[0]?.resolve('new');
  late.older[0]?.resolve('old');
  expect(await late.results).toEqual(['new', 'new']);
});

test('the older choice holds where the newer one is refused', async () => {
  const { older, newer, results } = choose('refused');
  // The older waits for the newer even after its own success, and falls back on "old" only once
  // the newer has failed.
  older[0]?.resolve('old');
  newer[0]?.reject(REFUSED);
  expect(await results).toEqual(['old', REFUSED]);
});

// A refused third choice proves that it does not hold, so the second may be sent again. A lost
// third may have arrived, and repeating the second could overwrite it.
test('of three choices the second is sent again where the last was refused, and none where that was lost', async () => {
  const results = async (what: string, last: Error) => {
    const [first, second, third] = [
      deferredCalls<string>(),
      deferredCalls<string>(),
      deferredCalls<string>(),
    ];
    const all = Promise.allSettled([first, second, third].map(({ fn }) => answerOrRepeat([what], fn)));
    first.calls[0]?.reject(LOST);
    second.calls[0]?.reject(LOST);
    third.calls[0]?.reject(last);
    // Lets the repeats go out first; until then `calls[1]` does not exist, and `?.` would skip it
    // silently.
    await new Promise(setImmediate);
    third.calls[1]?.reject(last);
    second.calls[1]?.resolve('second');
    return [(await all).map(({ status }) => status), first.calls.length, second.calls.length];
  };
  expect(await results('refused', REFUSED)).toEqual([['fulfilled', 'fulfilled', 'rejected'], 1, 2]);
  expect(await results('lost', LOST)).toEqual([['rejected', 'rejected', 'rejected'], 1, 1]);
});

test('a newer choice ends the requests of the older one, so that they do not arrive after it', async () => {
  const signals: AbortSignal[] = [];
  const send = async (signal: AbortSignal) => void signals.push(signal);
  await Promise.all([answerOrRepeat(['order'], send), answerOrRepeat(['order'], send)]);
  // The second call aborts the first one's signal as it starts, before either promise has settled.
  expect(signals.map(({ aborted }) => aborted)).toEqual([true, false]);
});

test('whoever signs out hears of no failure of what was on its way', async () => {
  const { fn, calls } = deferredCalls<string>();
  const settled = jest.fn();
  // Both outcomes go to one mock, so an answer of either sort would fail the test.
  answerOrRepeat(['cover'], fn).then(settled, settled);
  // The account now has another map of choices, so the failure below leads to a promise that never
  // settles, and to no repeat.
  notifyAccountChange();
  calls[0]?.reject(LOST);
  await new Promise(setImmediate);
  expect(settled).not.toHaveBeenCalled();
  expect(calls).toHaveLength(1);
});
