/*
 * Plays random sequences of sends, restarts, account switches and passing time against
 * `createMaker`, with a pretended service on a faked clock, and checks that nothing is made twice.
 * `Member` holds both sides: the items of the service, and the wishes that say which items belong
 * to the same thing. Before a send, a queue of lucks is laid out, and each call to the service
 * takes one from its front to decide whether it works, fails or ends the app. A restart swaps the
 * maker but keeps items and storage, so the new one has only what the phone kept. After each act
 * the items are compared with the wishes, and at the end whatever is still wanted is sent on a
 * good line.
 */
import fc from 'fast-check';

import { CodedError } from '@/core/http/CodedError';
import { noteServerTime } from '@/core/http/serverClock';
import { notifyAccountChange } from '@/lib/accountChange';
import { HOUR_MS, MINUTE_MS } from '@/lib/durations';
import { device } from '@/testing/device';

import { AlreadyMadeError } from './AlreadyMadeError';
import { createMaker } from './createMaker';

/** One thing that the member wants, whatever they send for it. */
interface Wish {
  /**
   * Filled by `create`, not when a send begins, so a wish whose tries were all refused or never
   * got that far has none.
   */
  texts: Set<string>;
  /**
   * On the faked clock, and of the last `create` that was not refused. `wishOf` measures the hour
   * of a repeat from it.
   */
  triedAt: number;
  /** The app ended on it, so that nobody knows how long the service may have been at it. */
  isCutOff: boolean;
  isSettled: boolean;
}

interface Item {
  id: string;
  text: string;
  createdAt: string;
  hasEnded: boolean;
  /** Without one it is another phone's. */
  wish?: Wish;
}

/** What the service offers. */
interface Way {
  canEdit: boolean;
  isTraced: boolean;
  isTimed: boolean;
  newestFirst: boolean;
}

/**
 * The fate of one call. "lost" does the work but gives no answer, "never sent" does nothing, and
 * "late" does the work once the send is over.
 */
const LUCKS = [
  'fine',
  'lost',
  'never sent',
  'refused',
  'late',
  'slow',
  'left',
  'app ends',
  'slow as app ends',
] as const;
type Luck = (typeof LUCKS)[number];

const ACTS = [
  'send',
  'send again',
  'leave the form',
  'restart',
  'settle',
  'see the list',
  'another phone makes one',
  'one ends',
  'minutes pass',
  'hours pass',
] as const;
const NO_ANSWER = new CodedError('offline', { kind: 'offline' });
const TIMED_OUT = new CodedError('timeout', { kind: 'timeout' });
/** How long after the time-out a slow server comes to it. Where the app ends before that, it takes twice as long. */
const SLOW_MS = 12_000;

/**
 * The bare arbitrary weighs 1 against `others.length`. With the ten acts, "send" comes from the
 * first branch 10 times in 11, and now and then from the second as well.
 */
const often = <Value>(value: Value, others: readonly Value[]) =>
  fc.oneof({ arbitrary: fc.constant(value), weight: others.length }, fc.constantFrom(...others));
const step = fc.record({
  act: often('send', ACTS),
  name: fc.constantFrom('form', 'other form', 'draft'),
  text: fc.constantFrom('a', 'b'),
  line: fc.array(often('fine', LUCKS), { maxLength: 4 }),
});
type Step = typeof step extends fc.Arbitrary<infer Value> ? Value : never;

let runCount = 0;

class Member {
  private readonly way: Way;
  /**
   * The kind is part of the key under which tries are kept, so a number of its own keeps each run
   * apart from the others.
   */
  private readonly kind = `run ${(runCount += 1)}`;
  private readonly items: Item[] = [];
  private readonly wishes: Wish[] = [];
  private readonly forms = new Map<string, { id: string; text: string; wish?: Wish }>();
  private line: Luck[] = [];
  private late: (() => unknown)[] = [];
  private count = 0;
  private maker: ReturnType<Member['start']>;

  constructor(way: Way) {
    // Must come before `start`, which reads it.
    this.way = way;
    this.maker = this.start();
    for (const name of ['form', 'other form', 'draft']) this.open(name);
  }

  private open(name: string, text = 'a') {
    this.forms.set(name, { id: `${name} ${(this.count += 1)}`, text });
  }

  private start() {
    const { canEdit, isTraced, isTimed, newestFirst } = this.way;
    return createMaker<Item, { text: string; wish: Wish }, Item>({
      kind: this.kind,
      newestFirst,
      // Copies, so that what the maker holds does not change when an item is edited or ends later.
      list: () => this.serve(() => this.items.map((item) => ({ ...item }))),
      create: ({ text, wish }) => {
        // Only a peek: the luck stays in the queue for `serve` to take. A refused text never
        // counts as sent.
        if (this.line[0] !== 'refused') {
          wish.triedAt = Date.now();
          wish.texts.add(text);
        }
        if (!this.line[0]?.startsWith('slow')) return this.serve(() => this.add(text, wish));
        const hasTimedOut = this.line.shift() === 'slow';
        // Both come while `keepLooking` still looks. After a time-out that is 15 s, and the item
        // comes at 12 s. Where the app ends, the time-out is assumed 15 s after sending, so it
        // looks until 30 s, and the item comes at 24 s.
        setTimeout(() => this.add(text, wish), hasTimedOut ? SLOW_MS : 2 * SLOW_MS);
        if (hasTimedOut) return Promise.reject(TIMED_OUT);
        this.restart();
        return new Promise(() => undefined);
      },
      edit: canEdit
        ? (made, { text }) =>
            this.serve(() =>
              Object.assign(
                this.items.find(({ id }) => id === made.id)!,
                { text },
              ),
            )
        : undefined,
      // The wish in the body changes with each try, such as its `triedAt`, and would give the same
      // text another hash.
      textOf: ({ text }) => text,
      traceOf: isTraced ? ({ text }) => ({ text }) : undefined,
      // The trace holds the text as it went out. After a restart, the body may hold a newer one.
      isIt: ({ text }, sent, trace) => text === (isTraced ? trace.text : sent.text),
      madeAt: isTimed ? ({ createdAt }) => createdAt : undefined,
      hasEnded: ({ hasEnded }) => hasEnded,
    });
  }

  private async serve<Answer>(work: () => Answer): Promise<Answer> {
    const luck = this.line.shift() ?? 'fine';
    if (luck === 'refused') throw new CodedError('NO', { status: 400 });
    if (luck === 'late') this.late.push(work);
    if (luck === 'late' || luck === 'slow' || luck === 'never sent') throw NO_ANSWER;
    // Whatever gets past this point has changed the service, even where the caller hears of a
    // failure or nothing at all.
    const answer = work();
    if (luck === 'fine') return answer;
    if (luck === 'left') this.leave();
    if (!luck.endsWith('app ends')) throw NO_ANSWER;
    this.restart();
    return new Promise(() => undefined);
  }

  private add(text: string, wish?: Wish) {
    const item = {
      id: String((this.count += 1)),
      text,
      createdAt: new Date().toISOString(),
      hasEnded: false,
      wish,
    };
    // `findAmong` stops at the first known item where the newest come first, so the order has to
    // be true to `newestFirst`.
    this.items[this.way.newestFirst ? 'unshift' : 'push'](item);
    return { ...item };
  }

  private leave() {
    notifyAccountChange();
    // These two get new ids and lose their wish but keep their text. The draft keeps its id, by
    // which its tries are found again.
    for (const name of ['form', 'other form']) this.open(name, this.forms.get(name)!.text);
  }

  private restart() {
    this.maker = this.start();
    this.leave();
  }

  private readonly itemsOf = (wish: Wish) =>
    this.items.filter((item) => item.wish === wish && !item.hasEnded);

  /** The same again is for the same thing, and so is what a form sends until it is made. */
  private wishOf(name: string) {
    const { wish, text } = this.forms.get(name)!;
    const own = wish?.isSettled ? undefined : wish;
    if (own?.texts.has(text) || (this.way.isTraced && own?.texts.size)) return own!;
    // The same rule as in `findEarlier`: what another form sent less than an hour ago is taken
    // over if the text is equal.
    const same = this.wishes.find(
      ({ isSettled, texts, triedAt }) => !isSettled && texts.has(text) && Date.now() - triedAt < HOUR_MS,
    );
    // The tries move to the form that sends now, so the one that had them starts afresh.
    for (const form of this.forms.values()) if (same && form.wish === same) form.wish = undefined;
    const next = same ?? own ?? { texts: new Set(), triedAt: Date.now(), isCutOff: false, isSettled: false };
    if (!this.wishes.includes(next)) this.wishes.push(next);
    return next;
  }

  /** After a restart, only a trace tells which of several texts was made. */
  private readonly mayRestart = () =>
    this.way.isTraced || this.wishes.every(({ isSettled, texts }) => isSettled || texts.size <= 1);

  private async send(name: string, line: readonly Luck[]) {
    const form = this.forms.get(name)!;
    const { id, text } = form;
    const wish = (form.wish = this.wishOf(name));
    const isNewText = !wish.texts.has(text);
    // Without traces, the app must not end on a second text. If "a" got lost and "b" is sent next,
    // an ending becomes "lost", as nothing would tell afterwards which of them was made.
    const mayEnd = this.way.isTraced || (this.mayRestart() && (!isNewText || wish.texts.size === 0));
    this.line = line.map((luck) => (luck.endsWith('app ends') && !mayEnd ? 'lost' : luck));
    // Only a look can tell that another phone was first.
    if (isNewText && this.items.some((item) => !item.wish && item.text === text)) this.line.unshift('fine');
    wish.isCutOff ||= line.some((luck) => luck.endsWith('app ends'));

    let outcome: unknown;
    const end = (result: unknown) => void (outcome = result);
    const { maker } = this;
    void maker.begin(id)({ text, wish }).then(end, end);
    // Whoever left, or closed the app, hears no more of it.
    for (let second = 0; second < 40 && !outcome && maker === this.maker; second++) {
      // `setImmediate` is not faked, so pending promises get their turn before the clock moves on.
      // The 40 seconds outlast the longest search of 30, and also bound a promise that never
      // settles after a switch of the account.
      await new Promise(setImmediate);
      jest.advanceTimersByTime(1000);
    }
    // Lucks that no call has used must not fall on the next act.
    this.line = [];
    // An edit may have carried this text without `create` ever seeing it.
    if (wish.texts.size > 0) wish.texts.add(text);
    for (const work of this.late.splice(0)) work();
    if (outcome instanceof AlreadyMadeError) this.tell(name, wish);
    else if (outcome && !(outcome instanceof Error)) this.tell(name, wish, outcome as Item);
    return wish.isSettled;
  }

  private tell(name: string, wish: Wish, made?: Item) {
    const found = this.items.find(({ id }) => id === made?.id);
    // Two of the member's own can't be told apart where both were to be the same, and needn't be.
    if (found?.wish && !found.wish.isSettled && found.wish.texts.has(found.text)) {
      // The two wishes trade items, so that each still has its own count and neither seems to have
      // been made twice.
      for (const item of this.itemsOf(wish)) item.wish = found.wish;
      found.wish = wish;
    }
    const { text } = this.forms.get(name)!;
    // Exactly one living item, with the text of the form if the maker gave one back. After an
    // `AlreadyMadeError` the text may be an older one.
    expect(this.itemsOf(wish)).toEqual([
      made ? expect.objectContaining({ id: made.id, text }) : expect.anything(),
    ]);
    wish.isSettled = true;
    this.open(name);
  }

  /** As it is done with drafts when the app starts. */
  private async settle() {
    const { id, text, wish } = this.forms.get('draft')!;
    if (!wish || wish.isSettled || !this.way.isTraced) return;
    const lost = (await this.maker.listSent()).find(({ formId }) => formId === id);
    const made = await this.maker.findSent(id, { text, wish });
    if (!made || made.hasEnded) return;
    // If "a" was sent and the draft now holds "b", it is not done: `noteMade` then keeps the id,
    // and the next send edits that item.
    const isDone = !lost?.madeId && !lost?.traces.some((trace) => trace.text !== text);
    await this.maker.noteMade(id, made.id, { isDone });
    if (isDone) this.tell('draft', wish, made);
  }

  private async see() {
    await this.maker.noteSeen(this.items.map(({ id }) => id));
    for (const { wish, hasEnded } of this.items) if (wish && !hasEnded) wish.isSettled = true;
  }

  /** Unless nobody could tell it from what the member still waits for. */
  private addOther(text: string) {
    // With times, an item made more than two minutes after a failure is taken for another's, and
    // three leave room for that. A try that the app ended on has no such limit.
    const isClear = ({ isSettled, texts, triedAt, isCutOff }: Wish) =>
      isSettled ||
      !texts.has(text) ||
      (this.way.isTimed && !isCutOff && Date.now() - triedAt > 3 * MINUTE_MS);
    if (this.wishes.every(isClear)) this.add(text);
  }

  async act({ act, name: wanted, text, line }: Step) {
    const name = this.way.isTraced ? wanted : wanted.replace('draft', 'form');
    const others = this.items.filter(({ wish }) => !wish).map((item) => ({ ...item }));
    if (act === 'send') this.forms.get(name)!.text = text;
    if (act.startsWith('send')) await this.send(name, line);
    if (act === 'leave the form' && name !== 'draft') this.open(name, text);
    if (act === 'restart' && this.mayRestart()) this.restart();
    if (act === 'settle') await this.settle();
    if (act === 'see the list') await this.see();
    if (act === 'another phone makes one') this.addOther(text);
    if (act === 'minutes pass') jest.advanceTimersByTime(5 * MINUTE_MS);
    if (act === 'hours pass') jest.advanceTimersByTime(2 * HOUR_MS);
    // Compared before "one ends" below, which may change the items of other phones too.
    expect(this.items).toEqual(expect.arrayContaining(others));
    if (act === 'one ends') for (const item of this.items) item.hasEnded ||= item.text === text;
    this.expectOnce();
  }

  private expectOnce() {
    // None is fine here, as the wish may still be waiting for a try that works.
    for (const wish of this.wishes) expect(this.itemsOf(wish).length).toBeLessThan(2);
  }

  /** On a good line, whatever failed is made in the end. */
  async finish() {
    // `send` may set these names anew, but a `Map` keeps the place of an existing key, so each
    // comes up once.
    for (const name of this.forms.keys()) {
      const { wish } = this.forms.get(name)!;
      if (wish && !wish.isSettled) expect(await this.send(name, [])).toBe(true);
    }
    // Lets the slowest `create` arrive, in case it adds a second item after all.
    jest.advanceTimersByTime(2 * SLOW_MS);
    this.expectOnce();
  }
}

test('makes each thing once, as it was told, and takes none of another phone’s for it', async () => {
  // `send` relies on these three being real to let promises run while the clock stands still.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  noteServerTime(Date.now(), Date.now(), Date.now());
  const way = fc.record({
    canEdit: fc.boolean(),
    isTraced: fc.boolean(),
    isTimed: fc.boolean(),
    newestFirst: fc.boolean(),
  });
  // The fixed seed gives the same 200 runs each time, so a failure can be repeated.
  await fc.assert(
    fc.asyncProperty(way, fc.array(step, { minLength: 4, maxLength: 12 }), async (service, steps) => {
      device.storage.values.clear();
      const member = new Member(service);
      for (const one of steps) await member.act(one);
      await member.finish();
    }),
    { numRuns: 200, seed: 4 },
  );
  jest.useRealTimers();
});
