/*
 * Checks that news of one moment load a list once, and that steady news neither put off its answer
 * for long nor let a hanging one block the rest.
 */
import { noop, range } from 'es-toolkit';

import { createFollowUp } from './createFollowUp';
import { createLatest } from './createLatest';
import { createRelay } from './createRelay';

/** As the lists of a screen: each load drops the answer before. Tells when it showed something. */
function createList(answerAfter: (look: number) => number) {
  const [latest, relay] = [createLatest(), createRelay()];
  let looks = 0;
  const shownAt: number[] = [];
  const load = async () => {
    const signal = latest.begin();
    const answer = answerAfter(looks++);
    await new Promise<void>((resolve) => {
      setTimeout(resolve, answer);
      signal.addEventListener('abort', () => resolve());
    });
    if (!signal.aborted) shownAt.push(Date.now());
  };
  return { reload: () => relay(load), shownAt };
}

afterEach(() => void jest.useRealTimers());

it('follows up the list that is open by then, once for all news', async () => {
  const followUp = createFollowUp();
  const answer = Promise.withResolvers<void>();
  const [first, other] = [jest.fn(() => answer.promise), jest.fn(async () => {})];
  const end = followUp(first);
  // `first` began in this same tick, so this call returns at once. `other` then waits as `next`
  // until the answer is there.
  void followUp(first);
  void followUp(other);
  answer.resolve();
  await end;
  expect([first, other].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});

it.each([
  ['one look hangs', (look: number) => (look === 2 ? 15_000 : 100), 1500],
  ['the line takes long', () => 2500, 5000],
  ['it takes very long', () => 6000, 11_000],
])('shows news soon and again while they keep coming, also when %s', async (_when, answerAfter, most) => {
  jest.useFakeTimers({ now: 0 });
  const followUp = createFollowUp();
  const list = createList(answerAfter);
  for (const _news of range(100)) {
    followUp(list.reload).catch(noop);
    await jest.advanceTimersByTimeAsync(300);
  }
  // The end of the run counts as a last entry, so a list that stopped showing anything would fail
  // too.
  const pauses = [...list.shownAt, Date.now()].map((at, index) => at - (list.shownAt[index - 1] ?? 0));
  expect(Math.max(...pauses)).toBeLessThanOrEqual(most);
});
